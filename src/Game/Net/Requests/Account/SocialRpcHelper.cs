namespace Game.Net;

using static LobbyRequest;

/// <summary>Links the account to those who vouch for a player. Their tokens and the one-time code are never logged.</summary>
public static class SocialRpcHelper
{
    private static SocialRpc.Client Client => Rpc.I.SocialRpc;

    public static void ConnectIOSGameCenterToAccount(string gameCenterId, string publicKeyUrl, string bundleId, string signature,
        string salt, string timestamp, bool isOverwrite, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.ConnectIOSGameCenterToAccount(
            gameCenterId, publicKeyUrl, bundleId, signature, salt, timestamp, isOverwrite, end), callback);

    public static void ConnectChinaToAccount(string authCode, bool isOverwrite, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.ConnectChinaToAccount(authCode, isOverwrite, end), callback);

    public static void FindIOSGameCenterId(string gameCenterId, Action<LoginCode, bool, Exception?>? callback = null) =>
        Find(LoginCode.GameCenter, end => Client.FindIOSGameCenterId(gameCenterId, end), callback);

    public static void FindChinaId(string authCode, Action<LoginCode, bool, Exception?>? callback = null) =>
        Find(LoginCode.China, end => Client.IsExistChinaId(authCode, end), callback);

    public static void FindFacebookId(string facebookId, Action<LoginCode, bool, Exception?>? callback = null) =>
        Find(LoginCode.Facebook, end => Client.IsExistFacebookLinking(facebookId, end), callback);

    public static void CreateFacebookLinking(string facebookId, string facebookToken, long accountId,
        Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.CreateFacebookLinking(facebookId, facebookToken, accountId, end), callback);

    public static void GetOtpLinking(Action<OtpInfo?, Exception?>? callback = null) =>
        WithView.Send(end => Client.GetOtpLinking(end), callback);

    public static void LinkWithFacebook(string idpId, PlatformType platformType, string facebookId, string facebookToken,
        Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.LinkWithFacebook(idpId, platformType, facebookId, facebookToken, end), callback);

    public static void LinkWithOtp(string idpId, PlatformType platformType, string Otp, Action<bool, Exception?>? callback = null) =>
        WithView.Send(end => Client.LinkWithOtp(idpId, platformType, Otp, end), callback);

    /// <param name="callback">Hears who was asked about, and whether the id belongs to an account already.</param>
    private static void Find(LoginCode provider, Action<Action<bool, Exception?>> call, Action<LoginCode, bool, Exception?>? callback) =>
        WithView.Send(call, (isLinked, failure) => callback?.Invoke(provider, isLinked, failure));
}
