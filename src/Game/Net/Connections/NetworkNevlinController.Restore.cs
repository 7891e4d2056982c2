namespace Game.Net;

public sealed partial class NetworkNevlinController
{
    /// <summary>Connects to the lobby again and signs in as before. Answers whether it worked, and the lobby's refusal.</summary>
    public void TryReconnectLobbyServer(Action<bool, Exception?> callback) => RequestConnectToLobby(isConnected =>
    {
        if (!isConnected)
        {
            callback(false, null);
            return;
        }

        AuthRpcHelper.Restore(
            Cache.Me.Account.AccountId, Device.Model, Cache.Me.recentCertificate?.Token ?? "", OptionInfo.I.Country, Clock.Utc.Ticks,
            OptionInfo.I.Language, RpcVersion.MakeVersion(PatchManager.Version), AppConfig.CNST_APP_BUNDLE_ID,
            (_, failure) =>
            {
                if (failure is null) Rpc.I.SendQueued();
                callback(failure is null, failure);
            });
    });
}
