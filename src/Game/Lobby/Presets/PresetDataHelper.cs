namespace Game.Lobby;

/// <summary>
/// The selected character's pages of skills and stats as the lobby edits them: a screen changes the page here and asks the
/// server; what the server accepted goes into the skill book, and what it refused comes back from there, see
/// <see cref="InitStatData"/>. The survival mode has a page of its own.
/// </summary>
public static partial class PresetDataHelper
{
    private const float cPer = 0.001f;

    /// <summary>The tab that the skill screen shows.</summary>
    public static int TabNum = 1;

    /// <summary>One for each page that the character owns. Only the selected one has been filled.</summary>
    public static List<PageInfo> PageInfoList { get; private set; } = [];
    public static PageInfo PageInfoSurvival { get; private set; } = new();

    private static UserCache Me => Cache.Me;

    /// <summary>Builds all pages anew from the skill book.</summary>
    public static void InitStatData()
    {
        PageInfoList = [.. Enumerable.Range(0, Me.SkillBookInfo?.Pages?.Count ?? 0).Select(PageInfo.Make)];
        RefreshStatData();
    }

    public static void InitSurvivalStatData()
    {
        PageInfoSurvival = PageInfo.Make(0);
        PageInfoSurvival.Take(Me.SurvivalSkillPage);
    }

    /// <summary>Fills the selected page from the skill book.</summary>
    public static void RefreshStatData()
    {
        if (Me.SelectPresetPage < PageInfoList.Count)
            PageInfoList[Me.SelectPresetPage].Take(Me.SkillBookInfo?.Pages.ElementAtOrDefault(Me.SelectPresetPage));
    }

    /// <summary>Writes the page into the skill book. The copy does not see later changes, which may be refused.</summary>
    public static void SetSkillBookData(bool bSurvival)
    {
        var page = new SkillPage
        {
            Skills = GetSkillPage(bSurvival).Skills.ConvertAll(option => new vt_StatOption
            {
                StatType = option.StatType, StatOptionLevel = option.StatOptionLevel, Equipped = option.Equipped,
            }),
        };
        if (bSurvival) Me.SurvivalSkillPage = page;
        else if (Me.SelectPresetPage < Me.SkillBookInfo?.Pages.Count) Me.SkillBookInfo.Pages[Me.SelectPresetPage] = page;
    }

    /// <summary>An empty page when the selected one is not owned.</summary>
    public static PageInfo GetSelectPageInfo(bool bSurvival) =>
        bSurvival ? PageInfoSurvival : PageInfoList.ElementAtOrDefault(Me.SelectPresetPage) ?? new();

    public static SkillPage GetSkillPage(bool bSurvival) => new() { Skills = GetSelectPageInfo(bSurvival).GetAllStatOptionList() };
    public static int GetTabChildCount(bool bSurvival) => GetSelectPageInfo(bSurvival).GetTabCount();
    public static List<vt_StatOption> GetTabSkillPage(int tab, bool bSurvival) => GetSelectPageInfo(bSurvival).GetTab_StatOptionList(tab);
    public static vt_StatOption GetStatData(StatOption type, bool bSurvival) => GetSelectPageInfo(bSurvival).GetStatOption(type);
    public static void SetLevelData(StatOption type, int level, bool bSurvival) => GetStatData(type, bSurvival).StatOptionLevel = level;
    public static bool IsAlreadyEquipped(StatOption type, bool bSurvival) => GetStatData(type, bSurvival).Equipped != 0;
    public static bool IsAlreadyEquipped(StatOption type, int slot, bool bSurvival) => GetStatData(type, bSurvival).Equipped == slot;

    /// <summary>Puts a skill into slot 1 or 2, from which another one goes; slot 0 takes it out.</summary>
    public static void SetEquipData(StatOption type, int slot, bool bSurvival)
    {
        foreach (var option in GetSelectPageInfo(bSurvival).GetAllStatOptionList())
            if (option.Equipped == slot) option.Equipped = 0;
        GetStatData(type, bSurvival).Equipped = slot;
    }

    /// <summary>The skills in slot 1 and slot 2.</summary>
    public static vt_StatOption?[] GetEquipSkillInfo(bool bSurvival)
    {
        var options = GetSelectPageInfo(bSurvival).GetAllStatOptionList();
        return [options.Find(option => option.Equipped == 1), options.Find(option => option.Equipped == 2)];
    }

    public static void ResetPageStat(bool bSurvival)
    {
        foreach (var option in GetSelectPageInfo(bSurvival).GetAllStatOptionList()) (option.StatOptionLevel, option.Equipped) = (0, 0);
    }

    /// <summary>A value of a stat as it is shown.</summary>
    public static float GetOptionValue(StatOption type, int value) => GetOptionValue((int)type, value);

    public static float GetOptionValue(int type, int value) => l_StatType.Find(type)?.UnitType switch
    {
        0 => value,
        1 or 2 => value * cPer,
        _ => 0,
    };
}
