namespace Game.Lobby;

/// <summary>A level that the player thinks of giving one stat of his page: what it would cost, and what stands in its way.</summary>
/// <param name="Saved">The level that the page has.</param>
public sealed record SkillChoice(l_StatOption Saved, l_StatOption Chosen)
{
    public StatOption Stat => Saved.StatType;
    public int Level => Chosen.StatOptionLevel;

    /// <summary>None beyond the stat's levels.</summary>
    public l_StatOption? Below => SkillLook.Level(Stat, Level - 1);

    /// <inheritdoc cref="Below"/>
    public l_StatOption? Above => SkillLook.Level(Stat, Level + 1);

    /// <summary>Below zero when points come back.</summary>
    public int TotalUseSp => CostUpTo(Level) - CostUpTo(Saved.StatOptionLevel);

    /// <summary>The level of another stat that must be reached first.</summary>
    public l_StatOption? Prerequisite => Chosen.NeedStatOptionId == 0 ? null : l_StatOption.Find(Chosen.NeedStatOptionId);

    public bool HasPoints => TotalUseSp <= 0 || PresetDataHelper.GetUseTotalSP(InSurvival) >= TotalUseSp;
    public bool HasLevel => Rider.Level >= Chosen.NeedCharecterLevel;
    public bool HasArenaRank => Rider.TopArenaRank >= Chosen.NeedArenaRank || TutorialManager.I.IsPlaying;
    public bool HasPrerequisite => Chosen.NeedStatOptionId == 0 || Prerequisite is { } first && IsReached(first);

    /// <summary>The survival mode asks only for points.</summary>
    public bool IsAllowed => HasPoints && (InSurvival || HasArenaRank && HasLevel && HasPrerequisite);

    /// <summary>Something learned that needs the chosen level, which therefore cannot be lowered.</summary>
    public l_StatOption? Dependant =>
        l_StatOption.List.Find(row => row.NeedStatOptionId == Chosen.Id && LevelOf(row.StatType) > 0 && IsReached(row));

    private static bool InSurvival => SurvivalUtil.bInnerSurvival;
    private static vt_Player Rider => Cache.Me.SelectedPlayer!;

    private static int LevelOf(StatOption stat) => PresetDataHelper.GetStatData(stat, InSurvival).StatOptionLevel;
    private static bool IsReached(l_StatOption row) => LevelOf(row.StatType) >= row.StatOptionLevel;

    private int CostUpTo(int level) => PresetDataHelper.GetUseSpCount([new() { StatType = Stat, StatOptionLevel = level }]);
}
