namespace Game.Net;

/// <summary>The requests around a battle against a stage's monster.</summary>
public static class BattlePVESingleRPCHelper
{
    /// <summary>The fight has begun.</summary>
    public static void BattlePVESingleReady(long battleId, Action<Exception?> callback) =>
        LobbyRequest.Plain.Send(completion => Rpc.I.BattlePVESingleRPC.BattlePVESingleReady(battleId, completion), callback: callback);

    /// <param name="clearTime">Seconds.</param>
    public static void BattlePVESingleEnd(long battleId, bool isWin, int remainHealth, int accuracyPercent, List<c_BattlePlayerParts> monsterParts,
        List<int> consumableItems, long clearTime, int getStar, Action<BattlePVESingleResult?, Exception?> callback) =>
        LobbyRequest.WithView.Send<BattlePVESingleResult?>(completion => Rpc.I.BattlePVESingleRPC.BattlePVESingleEnd(
            battleId, isWin, remainHealth, accuracyPercent, monsterParts, consumableItems, clearTime, getStar, completion), callback: callback);
}
