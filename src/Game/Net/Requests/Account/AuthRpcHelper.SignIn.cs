namespace Game.Net;

using static LobbyRequest;

/// <summary>Signing in, with each of those who vouch for a player. Tokens prove an account: they are never logged.</summary>
public static partial class AuthRpcHelper
{
    /// <summary>Hear of the next sign-in that ends, and are forgotten then.</summary>
    public static Action? AuthenticateSuccessCallback;
    public static Action<Exception>? AuthenticateFailCallback;

    private static string Version => RpcVersion.MakeVersion(PatchManager.Version);

    public static void GuestAuthenticate(
        string uid, string country, string gcmToken, string language, OSType osType, MarketType market, string osVer, string deviceModel) =>
        SignIn(country, end => Client.GuestAuthenticate(
            uid, country, gcmToken, language, osType, market, osVer, deviceModel, Version, end));

    public static void GooglePlayAuthenticate(string googleId, string googleToken, string country, string gcmToken, string language,
        MarketType market, string osVer, string deviceModel) =>
        SignIn(country, end => Client.GooglePlayAuthenticate(
            googleId, googleToken, country, gcmToken, language, market, osVer, deviceModel, Version, end));

    public static void FacebookAuthenticate(string facebookId, string facebookToken, string country, string gcmToken, string language,
        OSType osType, MarketType market, string osVer, string deviceModel) =>
        SignIn(country, end => Client.FacebookAuthenticate(
            facebookId, facebookToken, country, gcmToken, language, osType, market, osVer, deviceModel, Version, end));

    public static void IOSGameCenterAuthenticate(string gameCenterId, string publicKeyUrl, string bundleId, string signature, string salt,
        string timestamp, string country, string pushToken, string language, MarketType market, string osVer, string deviceModel) =>
        SignIn(country, end => Client.IOSGameCenterAuthenticate(gameCenterId, publicKeyUrl, bundleId, signature, salt, timestamp,
            country, pushToken, language, market, osVer, deviceModel, Version, end));

    public static void TavikAuthenticate(string tavikPlayerId, string tavikToken, string country, string pushToken, string language,
        OSType osType, MarketType market, string osVer, string deviceModel) =>
        SignIn(country, end => Client.TavikAuthenticate(
            tavikPlayerId, tavikToken, country, pushToken, language, osType, market, osVer, deviceModel, Version, end));

    public static void IdpAuthenticateWithTavik(string IdpId, PlatformType platformType, string tavikPlayerId, string tavikToken,
        string country, string pushToken, string language, OSType osType, MarketType market, string osVer, string deviceModel) =>
        SignIn(country, end => Client.IdpAuthenticateWithTavik(IdpId, platformType, tavikPlayerId, tavikToken,
            country, pushToken, language, osType, market, osVer, deviceModel, Version, end));

    public static void ChinaAuthenticate(string id, string serverid, string authtoken, string country, string pushToken, string language,
        OSType osType, MarketType market, string osVer, string deviceModel, string bundleid) =>
        WithView.Send<vCertChina>(
            end => Client.ChinaAuthenticateEx(
                id, serverid, authtoken, country, pushToken, language, osType, market, osVer, deviceModel, Version, bundleid, end),
            (china, failure) => AthenticateResult(
                country, china is null ? null : new() { AccountId = china.AccountId, Token = china.Token }, failure, china?.Cbtnames));

    private static void SignIn(string country, Action<Action<vCertificate, Exception?>> call) =>
        WithView.Send(call, (certificate, failure) => AthenticateResult(country, certificate, failure, null));

    /// <param name="keptNames">What the server keeps for this player during a test period.</param>
    private static void AthenticateResult(string country, vCertificate? certificate, Exception? failure, List<string>? keptNames)
    {
        // Forgotten first, so that they can leave new ones for another try.
        var (succeeded, failed) = (AuthenticateSuccessCallback, AuthenticateFailCallback);
        (AuthenticateSuccessCallback, AuthenticateFailCallback) = (null, null);
        if (failure is not null)
        {
            failed?.Invoke(failure);
            return;
        }

        var status = Cache.Status;
        (status.AcctIdx, status.token, status.country) = (certificate!.AccountId, certificate.Token, country);
        Cache.Me.recentCertificate = certificate;
        if (keptNames is { Count: > 0 }) keptNames.Insert(0, " ");
        Cache.cncbtPlayerNames = keptNames;
        succeeded?.Invoke();
    }
}
