namespace Game.Net;

using static LobbyRequest;

/// <summary>Asks the server of a survival match, once it is connected.</summary>
public static class SurvivalBattleRpcHelper
{
    private static long Match => NetOrin2.NevlinController.Battle.Config.matchNum;

    public static void BattleStartRequset(Action<SurvivalBattleStartRequestResult?, Exception?>? callback = null) =>
        WithView.Send(end => Rpc.I.SurvivalBattleRpc.BattleStartRequset(Match, Cache.SelectedPlayerid, end), callback);
}
