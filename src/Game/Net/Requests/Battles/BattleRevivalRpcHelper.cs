namespace Game.Net;

using static LobbyRequest;

/// <summary>What a rider who has fallen in a raid can ask of the battle's server.</summary>
public static class BattleRevivalRpcHelper
{
    private static BattleRevivalRpc.Client Client => Rpc.I.BattleRevivalRpc;

    public static void RequestRevival(long sourceId, RevivalType type, Action<Exception?>? callback = null) =>
        Ask(end => Client.RequestRevival(sourceId, type, end), callback);

    public static void RequestGiveUp(long sourceId, Action<Exception?>? callback = null) =>
        Ask(end => Client.RequestGiveUp(sourceId, end), callback);

    public static void RequestObserver(long sourceId, Action<Exception?>? callback = null) =>
        Ask(end => Client.RequestObserver(sourceId, end), callback);

    /// <summary>A call that is lost with its battle fails late: the callback would take the next battle for the lost one.</summary>
    private static void Ask(Action<Action<Exception?>> call, Action<Exception?>? callback)
    {
        var room = Cache.Room;
        WithView.Send(call, failure =>
        {
            if (room == Cache.Room) callback?.Invoke(failure);
        });
    }
}
