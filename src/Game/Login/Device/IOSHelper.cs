namespace Game.Login;

/// <summary>What Game Center hands over to prove who plays.</summary>
public sealed class GameCenterVerification
{
    public string playerID = "", bundleID = "", publicKeyUrl = "", signature = "", salt = "", timestamp = "", error = "";
}

/// <summary>What the game would ask of an iPhone. This program runs on none, so the answers are fixed.</summary>
public static class IOSHelper
{
    public enum ReachabilityStatus
    {
        NotReachable, ReachableViaWiFi, ReachableViaWWAN,
    }

    public static GameCenterVerification GameCenterVerificationResult { get; set; } = new();

    /// <summary>Without Game Center there is no proof: the result is empty afterwards.</summary>
    public static void GameCenterLocalPlayerVerification() => GameCenterVerificationResult = new();

    public static string GetPushToken() => AndroidHelper.GetGCMToken();
    public static bool IsEnablePush() => false;
    public static string GetPhoneLanguage() => "KO";
    public static string GetPhoneLocale() => "KR";
    public static ReachabilityStatus GetCurrentNetworkStatus() => ReachabilityStatus.ReachableViaWWAN;
    public static string GetTimeClock() => "0:0";
}
