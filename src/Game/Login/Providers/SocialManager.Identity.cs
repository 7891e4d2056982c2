namespace Game.Login;

using static LoginCode;

/// <summary>Who the player is with each provider, and which of them speaks for him.</summary>
public sealed partial class SocialManager
{
    /// <summary><see cref="End"/> while there is nobody.</summary>
    public LoginCode GetConnectIdpType() => RequireLogin switch
    {
        { IsAutoGuest: true } => Guest,
        { IsAutoGameCenter: true } => GameCenter,
        { IsAutoChina: true } => China,
        { IsAutoFacebook: true } => Facebook,
        _ => TavikgameHelper.GetPlatformType(),
    };

    public string GetConnectIdpId() => GetID(GetConnectIdpType());

    public PlatformType GetServerPlatformType() => GetConnectIdpType() switch
    {
        GooglePlay => PlatformType.GooglePlus,
        GameCenter => PlatformType.GameCenter,
        Facebook => PlatformType.Facebook,
        Tavik or TavikGuest => PlatformType.Tavik,
        China => PlatformType.Wechat,
        _ => PlatformType.Guest,
    };

    public string GetID(LoginCode code) => Provider(code)?.GetID() ?? TavikgameHelper.GetId() ?? "";

    /// <param name="isFacebook">Else the publisher's.</param>
    public string GetAccessToken(bool isFacebook) => isFacebook ? facebookLogin.GetIDToken() : TavikgameHelper.GetAccessToken() ?? "";

    public string GetTavikUserId() =>
        TavikgameHelper.GetServiceUserID() is var user and not 0 ? $"{GetConnectIdpId()}${user}" : GetConnectIdpId();

    /// <summary>None in an edition without a channel, and before that has answered.</summary>
    public ChannelLoginResult? GetChinaLoginData() => RequireLogin.IsAutoChina ? chinaLogin.LoginData : null;

    public ConnectState GetSocialState(LoginCode code) => code switch
    {
        GooglePlay when OptionInfo.I.IsKorea => TavikgameHelper.GetGoogleGameState(),
        GooglePlay or Tavik or TavikGuest => TavikgameHelper.GetState(code),
        _ => Provider(code)?.GetState() ?? ConnectState.UNDEFINED,
    };

    /// <summary>Of the platform's game services, whose buttons are shown only while they are connected.</summary>
    public ConnectState GetMainPlatformState() => IsInitialize ? GetSocialState(GooglePlay) : ConnectState.UNDEFINED;

    public ConnectState GetIdpPlatformState() =>
        IsInitialize ? GetSocialState(RequireLogin.IsAutoChina ? China : Guest) : ConnectState.UNDEFINED;

    /// <summary>Only the publisher's state can be out of date.</summary>
    public void RefreshConnectState() => TavikgameHelper.RefreshConnectState();

    /// <summary>None for the publisher's sign-ins.</summary>
    private SocialBase? Provider(LoginCode code) => code switch
    {
        GameCenter => gamecenterLogin,
        Facebook => facebookLogin,
        China => chinaLogin,
        Guest => guestLogin,
        _ => null,
    };
}
