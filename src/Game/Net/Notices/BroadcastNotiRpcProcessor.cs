namespace Game.Net;

/// <summary>The server asks for the recording of a recent battle.</summary>
public sealed class BroadcastNotiRpcProcessor : BroadcastNotiRpc.Iface
{
    /// <param name="isTxid">The id is the battle's room number; else it is the opponent's player id.</param>
    public delegate void ReplayRequest(bool isTxid, long id);

    /// <summary>For the keeper of recordings, who outlives any one connection.</summary>
    public static event ReplayRequest? ReplayWanted;

    public void CollectReplayData(long a_txid) => Collect(true, a_txid);
    public void CollectReplayWho(long a_enemy) => Collect(false, a_enemy);

    private static void Collect(bool isTxid, long id)
    {
        try
        {
            ReplayWanted?.Invoke(isTxid, id);
        }
        catch (Exception)
        {
            // The player has asked for nothing, and the server does without a recording that is broken or gone.
        }
    }
}
