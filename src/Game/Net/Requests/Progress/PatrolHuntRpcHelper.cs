namespace Game.Net;

using static LobbyRequest;

/// <summary>The tasks of a new rider's first days, and their rewards.</summary>
public static class PatrolHuntRpcHelper
{
    private static PatrolHuntRpc.Client Client => Rpc.I.PatrolHuntRpc;

    public static void GetPatrolHuntInfo(Action<PatrolHuntInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetPatrolHuntInfo(end), callback);

    public static void GetPatrolHuntReward(int patrolHuntId, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetPatrolHuntReward(patrolHuntId, end), callback);

    public static void GetPatrolHuntScoreBonus(int id, Action<GetPHScoreBonusResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetPatrolHuntScoreBonus(id, end), callback);

    public static void GetPatrolHuntDayReward(int day, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetPatrolHuntDayReward(day, end), callback);
}
