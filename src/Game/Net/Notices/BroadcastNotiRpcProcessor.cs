namespace Game.Net;

/// <summary>The server asks for the recording of a recent battle: by its room's number, or by the opponent's player id.</summary>
public sealed class BroadcastNotiRpcProcessor : BroadcastNotiRpc.Iface
{
    public void CollectReplayData(long a_txid) => RecentBattleRecord.I.BeginTransferReplay(true, a_txid);
    public void CollectReplayWho(long a_enemy) => RecentBattleRecord.I.BeginTransferReplay(false, a_enemy);
}
