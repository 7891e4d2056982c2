namespace Game.Net;

public static partial class AuthRpcHelper
{
    /// <summary>Signs in again after the connection was lost. The token proves the account and is never logged.</summary>
    public static void Restore(
        long accountId, string deviceModel, string token, string country, long timestamp, string language, string a_ver, string a_bundleid,
        Action<vRestore?, Exception?> callback) =>
        LobbyRequest.WithView.Send<vRestore?>(
            completion => Rpc.I.AuthRpc.Restore(accountId, deviceModel, token, country, timestamp, language, a_ver, a_bundleid, completion),
            callback: (result, failure) =>
            {
                callback(result, failure);
                NetOrin2.NevlinController.SetLobbyConnectionState(LobbyConnectionState.PlayerSelected, failure);
            });
}
