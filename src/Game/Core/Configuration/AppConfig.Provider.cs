namespace Game.Core;

/// <summary>How the notice services hear who vouches for the player.</summary>
public static partial class AppConfig
{
    public enum NoticePlatformType
    {
        forTavik = 1, withNaver, Facebook = 4, OneAccount, GameCenter, GooglePlay, None = 99,
    }

    public static int GetNoticePlatformCode() => (int)(SocialManager.I.GetConnectIdpType() switch
    {
        LoginCode.GooglePlay or LoginCode.China => NoticePlatformType.GooglePlay,
        LoginCode.GameCenter => NoticePlatformType.GameCenter,
        LoginCode.Tavik => NoticePlatformType.forTavik,
        _ => NoticePlatformType.None,
    });

    /// <summary>His id with that provider. A guest's id is all that it takes to sign in as him, so it stands in no address.</summary>
    public static string GetPusn() => SocialManager.I.GetConnectIdpType() == LoginCode.Guest ? "" : SocialManager.I.GetConnectIdpId();
}
