/*
 * Passes the lobby's notices of a survival match on as events: who joins or leaves, the two
 * countdowns, expiry and completion. Nothing is stored, so a notice is lost if nobody listens at
 * that moment.
 */
namespace Game.Net;

/// <summary>How a survival match fills.</summary>
public sealed class SurvivalNotiRpcProcessor : SurvivalNotiRPC.Iface
{
    public event Action<List<vt_Profile>, SurviveRoomConnectionInfo>? OnSurviveMatchComplete;
    public event Action<vt_Profile>? OnSurviveUserMatchJoin;
    /// <summary>The player id of one who has left.</summary>
    public event Action<long>? OnSurviveUserMatchOut;
    public event Action? OnSurviveUserMatchExpired;
    /// <summary>When the match begins.</summary>
    public event Action<DateTime>? OnSurviveUserMatchCountDownFirst;
    public event Action? OnSurviveUserMatchCountDownSecond;

    public void SurviveMatchComplete(List<vt_Profile>? matchUsers, SurviveRoomConnectionInfo? cInfo)
    {
        // Without connection info the notice is dropped, while a missing user list only becomes an
        // empty one, so listeners get null for neither.
        if (cInfo is not null) OnSurviveMatchComplete?.Invoke(matchUsers ?? [], cInfo);
    }

    /// <summary>
    /// Tell drops a notice that has come without a profile.
    /// </summary>
    public void SurviveUserMatchJoin(vt_Profile? matchUser) => OnSurviveUserMatchJoin.Tell(matchUser);
    public void SurviveUserMatchOut(long playerId) => OnSurviveUserMatchOut?.Invoke(playerId);
    public void SurviveUserMatchExpired() => OnSurviveUserMatchExpired?.Invoke();
    public void SurviveUserMatchCountDownFirst(DateTime startDate) => OnSurviveUserMatchCountDownFirst?.Invoke(startDate);
    public void SurviveUserMatchCountDownSecond() => OnSurviveUserMatchCountDownSecond?.Invoke();
}
