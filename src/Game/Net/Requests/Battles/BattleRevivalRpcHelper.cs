namespace Game.Net;

using static LobbyRequest;

/// <summary>What a rider who has fallen in a raid can ask of the battle's server.</summary>
public static class BattleRevivalRpcHelper
{
    private static BattleRevivalRpc.Client Client => Rpc.I.BattleRevivalRpc;

    public static void RequestRevival(long sourceId, RevivalType type, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.RequestRevival(sourceId, type, end), callback);

    public static void RequestGiveUp(long sourceId, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.RequestGiveUp(sourceId, end), callback);

    public static void RequestObserver(long sourceId, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.RequestObserver(sourceId, end), callback);
}
