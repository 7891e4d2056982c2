namespace Game.Lobby;

/// <summary>What learning costs: each level its points, on top of those of the levels below it.</summary>
public static partial class PresetDataHelper
{
    public static int GetTotalSp(bool bSurvival)
    {
        if (!bSurvival) return Me.SkillBookInfo?.SkillPoints ?? 0;
        var level = l_SystemVariable.GetData<int>(SystemVariable.SurvivalCharacterLevel);
        return l_SystemVariable.GetData<int>(SystemVariable.CharacterBaseStatPoint)
            + l_Character.List.Where(row => row.Level <= level).Sum(row => row.GiveStatPoint);
    }

    public static int GetAllUseSpCount(bool bSurvival) => GetUseSpCount(GetSelectPageInfo(bSurvival).GetAllStatOptionList());

    /// <summary>The points that are still free.</summary>
    public static int GetUseTotalSP(bool bSurvival) => GetTotalSp(bSurvival) - GetAllUseSpCount(bSurvival);

    public static int GetUseSpCount(int tab, bool bSurvival) => GetUseSpCount(GetTabSkillPage(tab, bSurvival));

    public static int GetUseSpCount(List<vt_StatOption>? options)
    {
        var levels = options?.Where(option => option.StatOptionLevel > 0)
            .ToLookup(option => option.StatType, option => option.StatOptionLevel);
        if (levels is null) return 0;
        return l_StatOption.List.Sum(row => row.NeedSp * levels[row.StatType].Count(level => row.StatOptionLevel <= level));
    }

    /// <summary>What was learned of one tab.</summary>
    public static List<vt_StatOption> GetUseStatOptionList(List<vt_StatOption> options, int tab) => options.FindAll(option =>
        option.StatOptionLevel > 0 && l_StatOptionGroup.List.Exists(row => row.StatType == (int)option.StatType && row.Tab == tab));

    /// <summary>0 for a stat that cannot be learned.</summary>
    public static int GetStatOptionMaxLevel(StatOption type) =>
        l_StatOption.List.Where(row => row.StatType == type).MaxBy(row => row.Id)?.StatOptionLevel ?? 0;
}
