namespace ContentBuild.Tables.Checks;

/// <summary>
/// The levels of a stat follow each other from 0, every stat that is raised has its unit, and none is learned or worn for nothing.
/// </summary>
internal sealed class Stats : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var levels in l_StatOption.List.GroupBy(row => row.StatType))
        {
            tables.MustCount(levels, row => row.StatOptionLevel, 0, $"level of {levels.Key}");
            tables.MustCount(levels, row => row.Id, levels.First().Id, $"id of {levels.Key}");
            NeedsUnit(tables, levels.First(), levels.Key);
            foreach (var (low, high) in levels.Zip(levels.Skip(1)))
                if (high.OptionValue < low.OptionValue) tables.Fault(high, $"gives less than level {low.StatOptionLevel}");
        }
        foreach (var node in l_StatOptionGroup.List.Where(node => node.UseEquipBtn != 1))
            if (l_Skill.Find(node.SkillId) is { } skill && !Does(skill, (SkillFunction)node.SkillFunction))
                tables.Fault(node, $"strengthens {(SkillFunction)node.SkillFunction}, which skill {skill.Id} does not do");
        foreach (var item in l_Item.List)
        {
            NeedsUnit(tables, item, item.BaseOptionType);
            NeedsUnit(tables, item, item.NormalOptionType);
            MustCount(tables, item, item.NormalOptionType);
        }
        foreach (var outfit in l_SetItem.List)
            foreach (var bonus in outfit.Bonuses) MustCount(tables, outfit, bonus.Stat);
    }

    private static bool Does(l_Skill skill, SkillFunction function) =>
        skill.SkillFunction == function || (l_Buff.Find(skill.BuffId) is { } buff && BuffHelper.getBuffTarget(buff, function));

    private static void MustCount(TableSet tables, object row, StatOption stat)
    {
        if (stat != StatOption.None && !stat.CountsOnGear()) tables.Fault(row, $"raises {stat}, which does nothing on gear");
    }

    private static void NeedsUnit(TableSet tables, object row, StatOption stat)
    {
        if (stat != StatOption.None && l_StatType.Find((int)stat) is null)
            tables.Fault(row, $"l_StatType has no row {(int)stat} for {stat}");
    }
}
