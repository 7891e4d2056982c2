namespace ContentBuild.Tables.Checks;

using static ClearRankCode;

/// <summary>The stars of a stage can be won there, and the third ones of stages near each other differ.</summary>
internal sealed class Stars : TableCheck
{
    private const int StagesOfAChapter = 10;

    /// <summary>Kinds of skill arrows that a rider takes along.</summary>
    private const int Quiver = 2;

    public override void Run(TableSet tables)
    {
        foreach (var stage in l_Stage.List)
            foreach (var goal in stage.Goals().Where(goal => goal.Code != None))
                if (l_ClearRankCode.Find((int)goal.Code) is not { } rule)
                    tables.Fault(stage, $"l_ClearRankCode has no row for {goal.Code}");
                else if (!rule.CodeDesc.Contains('{') && goal.Data != 1)
                    tables.Fault(stage, $"{goal.Code} has no number, so its Data must be 1");
                else if (rule.CodeDesc.Contains('{') && goal.Data < 2)
                    tables.Fault(stage, $"{goal.Code} {goal.Data}: its text speaks of two or more");
                else if (l_Monster.Find(stage.MonsterId) is { } met && Limit(goal.Code, stage, met) is var (most, why) && goal.Data > most)
                    tables.Fault(stage, $"{goal.Code} {goal.Data}: {why}");
        foreach (var rule in l_ClearRankCode.List)
            if (StarGoal.TextId((ClearRankCode)rule.Id) is var id && !l_UiMessageEn.List.Exists(text => text.Id == id))
                tables.Fault(rule, $"there is no UiMessage {id} that tells this goal");

        var road = l_Stage.List.FindAll(stage => stage.ChapterId > 0 && stage.ClearCode3 != None);
        tables.MustDiffer(road, stage => (stage.ChapterId, stage.ClearCode3, stage.Data3), "this third star of the chapter");
        foreach (var stage in road)
            if (l_Stage.Find(stage.Id - StagesOfAChapter) is { } neighbour && neighbour.ClearCode3 == stage.ClearCode3)
                tables.Fault(stage, $"{stage.ClearCode3} is the third star of stage {neighbour.Id} too, ten stages before");
    }

    /// <summary>The highest number with which a goal can be reached, and why there is no higher one.</summary>
    private static (int Most, string Why) Limit(ClearRankCode goal, l_Stage stage, l_Monster met) => goal switch
    {
        BattleTime => (stage.TotalTime, "the fight ends earlier"),
        HitRateValue or PassLevelWithHPabove => (100, "this is a share of 100"),
        TargetGetExceptionStatCount => (Quiver, $"a rider takes only {Quiver} kinds of arrows along"),
        TargetGetExceptionDamageValue => (met.MaxHP, $"{met.Name} has less health"),
        SmashAllPartsTargetArmor or Breaktarget =>
            (met.NormalParts.Count(part => part.partsHP > 0), $"{met.Name} does not have that many parts"),
        CompleteWeakCount or KillWeakCountMonster => (met.PartsWeakInUse.Any() ? int.MaxValue : 0, $"{met.Name} has no weak point"),
        BlockSkillsCount or KillAndBlockMonsterSkills =>
            (met.CancelParts.Exists(mark => mark.cancelCount > 0) ? int.MaxValue : 0, $"{met.Name} shows no mark"),
        KillBosswhenNeverCastskills => (0, "nobody counts this"),
        KillMonsterWhenBurning => Opened(StatOption.SkillUseCountFire, stage),
        KillMonsterWhenFrozen => Opened(StatOption.SkillUseCountIce, stage),
        KillMonsterWhenCurrent => Opened(StatOption.SkillUseCountLightning, stage),
        KillMonsterWhenPoisoned => Opened(StatOption.SkillUseCountPoison, stage),
        _ => (int.MaxValue, ""),
    };

    /// <summary>An arena and the chapter of its number are reached at about the same time.</summary>
    private static (int Most, string Why) Opened(StatOption arrow, l_Stage stage) =>
        l_StatOption.List.Find(row => row.StatType == arrow)?.NeedArenaRank is var arena && arena > stage.ChapterId
            ? (0, $"this arrow opens in arena {arena}, later than chapter {stage.ChapterId}")
            : (1, "");
}
