namespace Game.Login;

/// <summary>What Game Center hands over to prove who plays.</summary>
public sealed class GameCenterVerification
{
    public string playerID = "", bundleID = "", publicKeyUrl = "", signature = "", salt = "", timestamp = "";
}

/// <summary>What the game would ask of an iPhone. This program runs on none, so the answers are fixed.</summary>
public static class IOSHelper
{
    public static GameCenterVerification GameCenterVerificationResult { get; set; } = new();

    public static string GetPushToken() => AndroidHelper.GetGCMToken();
    public static string GetPhoneLocale() => "KR";
}
