namespace Game.Net;

/// <summary>What a battle's server tells the lobby about one player's battle.</summary>
/// <param name="SkillInstanceId">The arrow with which the result is shown; 0 when none has decided.</param>
public sealed record BattleOutcome(bool IsWin, bool IsTimeOut = false, long Seconds = 0, long SkillInstanceId = 0)
{
    /// <summary>An item id for each use.</summary>
    public IReadOnlyList<int> UsedItems { get; init; } = [];

    /// <summary>The battle's small tasks that are paid, by their ids.</summary>
    public IReadOnlyList<int> Missions { get; init; } = [];
}
