namespace Game.Net;

public static class OfflineProxyUtil
{
    /// <summary>A battle that was started without a sign-in gets the lobby inside the program.</summary>
    public static void TryInitLobbyOfflineProxy()
    {
        if (!Rpc.I.IsBuilt(PvPMatchRpc.Service)) Rpc.I.CreateLobbyRpcs(RpcRemoteType.OfflineProxy);
    }
}
