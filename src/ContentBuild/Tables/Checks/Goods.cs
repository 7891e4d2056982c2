using Game.Net;

namespace ContentBuild.Tables.Checks;

/// <summary>
/// Boxes end somewhere, the arena's chests are chests, the calendar has every day, nothing sells for more than it costs, and what lets
/// the player choose comes by mail, where alone it can be opened.
/// </summary>
internal sealed class Goods : TableCheck
{
    /// <summary>The arena of what calendars give, which comes by mail.</summary>
    private const int Calendar = -1;

    public override void Run(TableSet tables)
    {
        foreach (var box in l_Item.List.Where(item => Holds(item, item, []))) tables.Fault(box, "holds itself");

        foreach (var row in l_ItemGroup.List.Where(row => row.Arena != Calendar)) MustOpenInTheBag(row, row.ItemID);
        foreach (var stage in l_Stage.List)
        {
            MustOpenInTheBag(stage, [stage.Reward, .. stage.RewardRank]);
            if (stage.RewardShow1 != stage.Reward) tables.Fault(stage, $"shows {stage.RewardShow1}, but gives {stage.Reward}");
        }
        // Bundles with such gifts are offered by servers, which can send them.
        foreach (var product in l_Product.List.Where(product => product.ProductType != ProductType.Package))
            MustOpenInTheBag(product, product.ItemId);
        foreach (var offer in l_Exchange.List) MustOpenInTheBag(offer, offer.ItemId);

        foreach (var arena in l_ArenaPvpReward.List)
            if (Contents(arena.ArenaBoxRewardGroupId).Any(item => item.SubCategory != ItemSubCategory.ArenaBox))
                tables.Fault(arena, "ArenaBoxRewardGroupId must draw nothing but chests");

        foreach (var calendar in l_AttendanceMaster.List)
        {
            var days = l_Attendance.List.FindAll(day => day.AttendanceGroup == calendar.AttendanceGroup
                && l_ItemGroup.List.Count(row => row.RewardGroup == day.RewardGroup && row.Arena == Calendar) == 1);
            var gap = Enumerable.Range(1, calendar.ResetValue).Except(days.Select(day => day.CountValue)).FirstOrDefault();
            if (gap > 0) tables.Fault(calendar, $"day {gap} needs a group with one reward of arena -1");
        }

        foreach (var product in l_Product.List.Where(product => product.ProductType == ProductType.Normal))
            if (l_Item.Find(product.ItemId) is { } item && item.SellCoinType == product.MoneyType
                && item.SellCoinCount * product.ItemCount > product.MoneyAmount)
                tables.Fault(product, "sells for more than it costs");

        void MustOpenInTheBag(object row, params ReadOnlySpan<int> given)
        {
            foreach (var id in given)
                if (l_Item.Find(id) is { SubCategory: ItemSubCategory.ChooseBox })
                    tables.Fault(row, $"{id} lets the player choose, and opens only where it comes by mail");
        }
    }

    private static IEnumerable<l_Item> Contents(int packId) =>
        Rewards.Groups(packId).SelectMany(rows => rows).Select(row => l_Item.Find(row.ItemID)).OfType<l_Item>();

    private static bool Holds(l_Item box, l_Item wanted, HashSet<int> seen) =>
        seen.Add(box.Id) && Contents(box.RewardGroup).Any(item => item == wanted || Holds(item, wanted, seen));
}
