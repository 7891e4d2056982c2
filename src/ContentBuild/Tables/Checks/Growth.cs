namespace ContentBuild.Tables.Checks;

/// <summary>Levels and stages are reached one after the other, so their rows have no gaps.</summary>
internal sealed class Growth : TableCheck
{
    public override void Run(TableSet tables)
    {
        tables.MustCount(l_Character.List.OrderBy(row => row.Level), row => row.Level, 1, "level");
        tables.MustDiffer(l_Enchant.List, row => (row.EnchantCategory, row.Enchant), "this category and enchant level");
        tables.MustRise(l_BattleGrade.List, row => row.PromotionWinPoint, "PromotionWinPoint");
        tables.MustRise(l_SurvivalReward.List.Where(row => row.RewardType == 1), row => row.RewardValue, "RewardValue");

        var stages = l_Stage.List.Where(stage => stage.ChapterId > 0).ToList();
        tables.MustCount(stages, stage => stage.Id, 1, "stage");
        foreach (var stage in stages.Where(stage => stage.ChapterId != (stage.Id + 9) / 10))
            tables.Fault(stage, "a chapter has ten stages");
        foreach (var (stage, next) in stages.Zip(stages.Skip(1).Append(new())))
            if (stage.NextStage != next.Id && (stage.NextStage != 0 || stage.ChapterId == next.ChapterId))
                tables.Fault(stage, $"NextStage must be {next.Id}: nowhere else does the road go on");
    }
}
