namespace Game.Core;

public static partial class AppConfig
{
    private const int ZoneCode = 1;

    private const string ServerCheck = "api/ServerInfo";
    private const string NOTICE_API_CHECK = "/api/baseinfo?ssn={0}&market={1}&zone={2}&country={3}&lang={4}";
    private const string BoardQuery =
        "?ssn={0}&market={1}&zone={2}&lang={3}&country={4}&qel_ptype={5}&qel_pusn={6}&qel_world=1&qel_gusn={7}&qel_fp={8}";
    private const string NOTICE_API_BOARD = "/list" + BoardQuery;
    private const string NOTICE_API_LOBBYBOARD = "/lobbylist" + BoardQuery;

    public static string CDNAddress => ServerAddresses.I.Content;
    public static string BundleAddress => CDNAddress + "bundle";
    public static string BundleInfoAddress => CDNAddress + "_vask2";
    public static string GameInfoAddress => CDNAddress + "game";
    public static string ZARN_SERVER => ServerAddresses.I.Directory;
    public static string CLIENT_LOGGING_URL => ServerAddresses.I.Log + "Clientlogs/Add/";
    public static string USER_AGREEMENT => ServerAddresses.I.Pages + "UserAgreement.html";
    public static string PRIVACY_POLICY => ServerAddresses.I.Pages + "privacypolicy.html";

    /// <summary>Where bundles are fetched; the server directory may name another place.</summary>
    public static string GetBundleAddress() => Area("bundle");
    /// <summary>Where tables and patch lists are fetched.</summary>
    public static string GetBundleInfoAddress() => Area("_vask2");

    public static string GetZARNCheckURL() => AppCdnDataManager.ZarnPath + ServerCheck;
    /// <summary>There is one server directory.</summary>
    public static bool ZARNHasAltURL => false;
    public static string GetZARNAltURL() => ZARN_SERVER + ServerCheck;

    public static bool NoticeHasAltURL => false;
    public static string GetNoticeCheckURL() => ServerAddresses.I.Notices + NOTICE_API_CHECK;
    /// <summary>With places for game, market, zone, language, country, provider, its user id, account and digest.</summary>
    public static string GetNoticeBoadURL() => ServerAddresses.I.Notices + NOTICE_API_BOARD;
    public static string GetLobbyBoardURL() => ServerAddresses.I.Notices + NOTICE_API_LOBBYBOARD;

    public static string GetNoticeBoardCheckURL() =>
        string.Format(GetNoticeCheckURL(), APP_SSN, (int)GameMarketType, ZoneCode, GetCountryCode().ToLowerInvariant(),
            GetNoticeLanguageCode());

    public static string deprecated_GetNoticeURL() =>
        $"{ServerAddresses.I.Pages}API/GetNoticeList.aspx?zone={ZoneCode}&lang={(int)GetLanguageCodeForOutgame()}"
        + $"&country={GetCountryCode()}&ssn={APP_SSN}&market={(int)GameMarketType}";

    public static string GetEndingURL() => $"{ServerAddresses.I.Pages}API/GetEndingInfo.aspx?ssn={APP_SSN}&market={ServicePlatformByOS}";

    /// <summary>The player's own id stays out of the address: with it anybody could sign in.</summary>
    public static string GetReviewURL() =>
        string.Format(l_SystemVariable.GetData<string>(SystemVariable.SurveyURL), (int)GetLanguageCodeForOutgame(), APP_SSN, "");

    private static string Area(string folder) =>
        GameManager.I.ZarnCDNAddress is { Length: > 0 } named ? named + folder : CDNAddress + folder;
}
