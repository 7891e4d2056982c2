namespace Game.Battle;

/// <summary>How actors reach the controller, which leads an opponent's double.</summary>
public static class SummonUtil
{
    private static ClientBattleController Controller => MainStorage.ClientBattleController!;

    /// <summary>The double is out as long as its buff lasts.</summary>
    public static void ApplySummonParameters(SkillStatus status, long sourceId)
    {
        if (status == SkillStatus.Start) Controller.StartSummonClone(sourceId);
        else if (status is SkillStatus.End or SkillStatus.Remove) Controller.EndSummonClone(sourceId);
    }

    public static bool IsSummonCloneStarted(long summonPlayerId) => MainStorage.ClientBattleController?.CloneOf(summonPlayerId) is not null;

    /// <summary>Before its time: the buff goes too.</summary>
    public static void StopSummonClone(long playerId) => Controller.StopSummonClone(playerId);
}
