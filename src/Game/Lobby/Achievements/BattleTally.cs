namespace Game.Lobby;

/// <summary>What the player has done in the running battle.</summary>
public sealed class BattleTally
{
    public Dictionary<AchievementCode, int> Achievements { get; } = [];

    /// <summary>Set when its battle begins; the empty tally that follows a report is none that is owed.</summary>
    public bool IsOwed;

    /// <summary>Those of the guide that he is not on yet, too.</summary>
    public Dictionary<QuestCode, int> Quests { get; } = [];

    /// <summary>His shots with and without damage.</summary>
    public int Hits, Misses;

    public int HeadShotsInARow, WeakHitsInARow, SkillCancels, MountHeadShots, LightningHits;
    public bool HadFiveHeadShotsInARow;
}
