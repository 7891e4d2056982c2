namespace Game.Net;

using static LobbyRequest;

/// <summary>The rewards for having bought gold bars.</summary>
public static class RechargeActivityRpcHelper
{
    private static RechargeActivityRpc.Client Client => Rpc.I.RechargeActivityRpc;

    public static void GetRechargeActivityList(int type, Action<RechargeActivityList?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetRechargeActivityList(type, end), callback);

    public static void GetRechargeActivityReward(int activityId, int day, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetRechargeActivityReward(activityId, day, end), callback);
}
