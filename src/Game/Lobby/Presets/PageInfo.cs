namespace Game.Lobby;

/// <summary>One stat or skill of a page, and the tab that shows it.</summary>
public sealed record TabInfo(int tabIndex, vt_StatOption vtOption);

/// <summary>What a character has learned on one of its pages: every stat and skill there is, at level 0 when not learned.</summary>
public sealed class PageInfo
{
    public int PageNum;
    public List<TabInfo> TabinfoList = [];

    public static PageInfo Make(int pageNum) => new()
    {
        PageNum = pageNum,
        TabinfoList = [.. l_StatOptionGroup.List.Select(row => new TabInfo(row.Tab, new() { StatType = (StatOption)row.StatType }))],
    };

    public List<TabInfo> GetTabList(int tab) => TabinfoList.FindAll(entry => entry.tabIndex == tab);

    public List<vt_StatOption> GetTab_StatOptionList(int tab) => GetTabList(tab).ConvertAll(entry => entry.vtOption);

    public List<vt_StatOption> GetAllStatOptionList() => TabinfoList.ConvertAll(entry => entry.vtOption);

    /// <summary>One that belongs to no page when there is no such stat.</summary>
    public vt_StatOption GetStatOption(StatOption type) =>
        TabinfoList.FindLast(entry => entry.vtOption.StatType == type)?.vtOption ?? new();

    public int GetTabCount() => TabinfoList.DistinctBy(entry => entry.tabIndex).Count();

    /// <summary>Takes over levels and slots. What the other page does not name stays.</summary>
    public void Take(SkillPage? learned)
    {
        if (learned?.Skills is not { } skills) return;
        foreach (var (_, own) in TabinfoList)
            if (skills.Find(option => option.StatType == own.StatType) is { } known)
                (own.StatOptionLevel, own.Equipped) = (known.StatOptionLevel, known.Equipped);
    }
}
