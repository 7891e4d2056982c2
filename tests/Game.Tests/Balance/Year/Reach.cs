namespace Game.Tests.Balance.Year;

/// <summary>All that a player without servers and without real money can ever have, by the tables.</summary>
internal sealed class Reach
{
    private readonly HashSet<int> items = [];

    public Reach(OfflineContent content)
    {
        Add(content.Beginner.Worn.Concat(content.Beginner.Bag.Keys));
        Add(l_Stage.List.SelectMany(row => row.RewardRank.Prepend(row.Reward)));
        Add(l_Quest.List.SelectMany(row => new[] { row.RewardItem, row.SpecialRewardItem }));
        Add(l_Achievement.List.Select(row => row.RewardItemId));
        Add(l_BattlePass.List.Select(row => row.ItemId1));
        Add(l_SevenDayEvent.List.SelectMany(row => new[] { row.RewardItemId1, row.RewardItemId2, row.RewardItemId3 }));
        Add(l_SevenDayEventReward.List.Select(row => row.RewardItemId));
        Add(l_ArenaDailyReward.List.Select(row => row.RewardItemId));
        Add(l_Exchange.List.Select(row => row.ItemId));
        Add(l_TabView.List.Where(row => l_Tab.Find(row.TabId)!.ViewPlace is ViewPlace.Normal or ViewPlace.GoldenZone)
            .Select(row => row.Product).Where(product => product.MoneyType != ItemSubCategory.IAP).Select(product => product.ItemId));
        AddPacks(l_ArenaPvpReward.List.Select(row => row.ArenaBoxRewardGroupId));
        AddPacks(l_Chapter.List.SelectMany(row => new[] { row.StarReward1, row.StarReward2, row.StarReward3 }));
        AddGroups(l_Raid.List.Select(row => row.RewardRank[0]));
        AddGroups(l_Attendance.List.Select(row => row.RewardGroup).Concat(l_ReAttendance.List.Select(row => row.RewardGroup)));
    }

    public bool Has(l_Item item) => items.Contains(item.Id);

    /// <summary>With what comes out of it, and what it can be made into.</summary>
    private void Add(IEnumerable<int> given)
    {
        foreach (var id in given)
        {
            if (l_Item.Find(id) is not { } item || !items.Add(id)) continue;
            AddPacks([item.RewardGroup]);
            Add([item.EvolutionItemId, .. RewardText.List(item.ChooseItemID ?? "").Select(option => option.Item.Id)]);
        }
    }

    private void AddPacks(IEnumerable<int> packs) =>
        Add(packs.SelectMany(Rewards.Groups).SelectMany(rows => rows).Select(row => row.ItemID));

    private void AddGroups(IEnumerable<int> groups) =>
        Add(groups.SelectMany(group => l_ItemGroup.List.Where(row => row.RewardGroup == group)).Select(row => row.ItemID));
}
