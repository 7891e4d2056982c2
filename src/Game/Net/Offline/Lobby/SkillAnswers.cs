namespace Game.Net;

/// <summary>The pages of skills. Each spends from all of the character's points, and has its own set of gear.</summary>
public sealed class SkillAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), SkillStatRpc.Iface
{
    /// <summary>The points of every level up to those that were learned.</summary>
    public static int Cost(List<vt_StatOption> skills) => l_StatOption.List
        .Where(row => skills.Exists(skill => skill.StatType == row.StatType && row.StatOptionLevel <= skill.StatOptionLevel))
        .Sum(row => row.NeedSp);

    /// <summary>His points buy something that he may learn already: a mark for anything else could not be cleared.</summary>
    public static bool CanLearn(OfflineCharacter rider)
    {
        var left = rider.Book.SkillPoints - Cost(rider.Skills);
        return l_StatOption.List.Exists(row => row.StatOptionLevel == LevelOf(row.StatType) + 1 && row.NeedSp <= left
            && row.NeedCharecterLevel <= rider.Player.Level && row.NeedArenaRank <= rider.Player.TopArenaRank
            && (l_StatOption.Find(row.NeedStatOptionId) is not { } first || first.StatOptionLevel <= LevelOf(first.StatType)));

        int LevelOf(StatOption stat) => rider.Skills.Find(skill => skill.StatType == stat)?.StatOptionLevel ?? 0;
    }

    public SkillBook EnterSkillStatPage() => Rider.Book;

    public void SelectSkillStatPage(int pageIndex)
    {
        _ = Page(pageIndex);
        Rider.Player.CurrentSkillPages = pageIndex;
    }

    /// <summary>The new page wears what the last one did, and is the selected one, as the screen shows it.</summary>
    public BuySkillPageResult BuySkillStatPage()
    {
        var (rider, index) = (Rider, Rider.SkillPages.Count);
        Require(index < Setting(SystemVariable.StatPointPageMax), ContentsErrorCode.OverEatingSkillPage);
        Spend((ItemSubCategory)Setting(SystemVariable.BuyStatPointPageCoinType), Setting(SystemVariable.BuyStatPointPageCoinCount));
        var costume = vt_PlayerCostume.CreatePlayerCostume(rider.Player.PlayerId,
            vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items));
        (costume.PageId, costume.ActionItem1, costume.ActionItem2) = (index, rider.Costume.ActionItem1, rider.Costume.ActionItem2);
        rider.Costumes.Add(costume);
        rider.SkillPages.Add([]);
        (rider.Player.CurrentSkillPages, rider.Player.TotalSkillPages) = (index, index + 1);
        // The client takes this amount for the new balance.
        var balance = new DiffMoney { MoneyCategory = ItemSubCategory.Goldbar, MoneyAmount = int.CreateSaturating(Me.Account.Cash) };
        return new() { TotalPages = index + 1, MoneyDiff = balance };
    }

    public SaveSkillPageResult SaveSkillStatPage(int pageIndex, SkillPage page)
    {
        Store(pageIndex, page?.Skills ?? []);
        return new() { SkillPage = new() { Skills = Page(pageIndex) }, MoneyDiff = new() };
    }

    public void SaveSkillStat(int pageIndex, vt_StatOption skill)
    {
        Require(skill is not null);
        Store(pageIndex, [.. Page(pageIndex).Where(known => known.StatType != skill.StatType), skill]);
    }

    /// <summary>Each slot holds one skill.</summary>
    public void SetUsableSkillStat(int pageIndex, vt_StatOption skill)
    {
        var page = Page(pageIndex);
        Require(skill is not null);
        Require(skill.Equipped == 0 || page.Exists(known => known.StatType == skill.StatType), ContentsErrorCode.SkillNotForEquip);
        foreach (var known in page)
            if (known.StatType == skill.StatType) known.Equipped = skill.Equipped;
            else if (known.Equipped == skill.Equipped) known.Equipped = 0;
        Store(pageIndex, page);
    }

    public void ClearSkillStatPage(int pageIndex) => Store(pageIndex, []);

    private static bool IsInTheTable(vt_StatOption skill) =>
        l_StatOption.List.Exists(row => row.StatType == skill.StatType && row.StatOptionLevel == skill.StatOptionLevel);

    private List<vt_StatOption> Page(int index) => Rider.SkillPages.ElementAtOrDefault(index) ?? throw Refuse();

    /// <summary>The client sends every skill there is; only those that were learned are kept.</summary>
    private void Store(int pageIndex, List<vt_StatOption> skills)
    {
        _ = Page(pageIndex);
        var learned = skills.FindAll(skill => skill.StatOptionLevel != 0);
        var slots = learned.Select(skill => skill.Equipped).Where(slot => slot != 0).ToList();
        Require(learned.DistinctBy(skill => skill.StatType).Count() == learned.Count);
        Require(learned.TrueForAll(IsInTheTable), ContentsErrorCode.SkillDoesNotExist);
        Require(slots.TrueForAll(slot => slot is > 0 and <= OfflineOutfitter.SkillSlots) && slots.Distinct().Count() == slots.Count,
            ContentsErrorCode.SkillNotForEquip);
        Require(Cost(learned) <= Rider.Book.SkillPoints, ContentsErrorCode.NotEnoughStatPoint);
        Rider.SkillPages[pageIndex] = learned;
    }
}
