/*
 * Passes on who joins, leaves, gets ready or takes that back, and when the party's battle starts.
 * A join or start without its record is dropped by Tell, and nothing is kept for a late listener.
 */
namespace Game.Net;

/// <summary>What happens in a party. Each event keeps only its newest listener. The ids are those of accounts.</summary>
public sealed class PvERoomNotiRpcProcessor : PvERoomNotiRpc.Iface
{
    private Action<MatchUserInfo>? joined;
    private Action<long>? quit, ready, unready;
    private Action<GameRoomConnectionInfo>? started;

    /// <summary>
    /// Adding assigns instead of combining: after += A and += B only B is told. A late -= A then
    /// finds nothing to remove and leaves B in place, so the old listener may sign off after the
    /// new one has come.
    /// </summary>
    public event Action<MatchUserInfo> OnPvEMatchUserJoinNoti { add => joined = value; remove => joined -= value; }
    public event Action<long> OnPvEMatchUserQuitNoti { add => quit = value; remove => quit -= value; }
    public event Action<long> OnPvEMatchUserReadyNoti { add => ready = value; remove => ready -= value; }
    public event Action<long> OnPvEMatchUserUnReadyNoti { add => unready = value; remove => unready -= value; }
    public event Action<GameRoomConnectionInfo> OnPvEMatchStartNoti { add => started = value; remove => started -= value; }

    public void PvEMatchUserJoinNoti(MatchUserInfo? userInfo) => joined.Tell(userInfo);
    public void PvEMatchUserQuitNoti(long playerId) => quit?.Invoke(playerId);
    public void PvEMatchUserReadyNoti(long accountId) => ready?.Invoke(accountId);
    public void PvEMatchUserUnReadyNoti(long accountId) => unready?.Invoke(accountId);
    public void PvEMatchStartNoti(GameRoomConnectionInfo? connectionInfo) => started.Tell(connectionInfo);
}
