namespace Game.Core;

/// <summary>Pages that screens open in the browser. Without a configured server they lead nowhere, and the browser says so.</summary>
public static partial class AppConfig
{
    private const int KoreanDesk = 1475142365, GlobalDesk = 1487842223;

    public static string GetTermsURL() => Policy("policy/common/ko/info-black.html", "tos");
    public static string GetPrivacyURL() => Policy($"policy/game/{APP_CHINASSN}/ko/privacy-guide-black.html", "privacy");
    public static string GetCommunityURL() => OptionInfo.I.IsKorea ? ServerAddresses.I.KoreanCommunity : ServerAddresses.I.Community;

    public static string GetCrossPromotionURL(int missionId, string playerId) =>
        string.Format(ServerAddresses.I.CrossPromotion, missionId, playerId);

    /// <summary>The help desk learns who asks and on what device.</summary>
    /// <param name="_accountId">0 for the player's own.</param>
    /// <param name="_name">Empty for the player's own.</param>
    public static string GetServiceCenterURL(long _accountId, string _name)
    {
        var player = Cache.Me.SelectedPlayer;
        var query = new (string Key, object? Value)[]
        {
            ("game_name", LocalSwitch.IsLocal("KO") ? KoreanDesk : GlobalDesk),
            ("user_app_id", _accountId == 0 ? player?.AccountId : _accountId),
            ("user_nickname", _name == "" ? player?.PlayerName : _name),
            ("device_info", Device.Model.Replace(' ', '_')),
            ("game_ver", GetBundleVersion()),
            ("os_ver", Device.System.Replace(' ', '_')),
            ("platform", (int)QelServicePlatform),
        };
        return $"{ServerAddresses.I.Pages}?{string.Join('&', query.Select(part => $"{part.Key}={Uri.EscapeDataString($"{part.Value}")}"))}";
    }

    private static string Policy(string korean, string kind)
    {
        var language = LocalSwitch.IsLocal("ZH_CN") ? "cn" : "en";
        return ServerAddresses.I.Pages
            + (LocalSwitch.IsLocal("KO") ? korean : $"policy/game/{APP_CHINASSN}/{language}/{kind}_{language}_black.html");
    }
}
