/*
 * Picks one step's item and gold from a reward row and shows each in its slot. RowOf finds the row
 * for a level, or null if there is none.
 */
namespace Game.Lobby;

/// <summary>The item and the gold that one of the three steps of a day's attendance pays.</summary>
public sealed class GuildRewardStep : Component
{
    public CardSlot Item, Gold;

    public static l_GuildDailyReward? RowOf(int level) => l_GuildDailyReward.List.Find(row => row.Level == level);

    public void Show(l_GuildDailyReward row, int step)
    {
        // Any step other than 1 or 2 counts as the third.
        var (item, count, gold) = step switch
        {
            1 => (row.RewardItem1, row.RewardItemCount1, row.RewardGold1),
            2 => (row.RewardItem2, row.RewardItemCount2, row.RewardGold2),
            _ => (row.RewardItem3, row.RewardItemCount3, row.RewardGold3),
        };
        Show(Item, item, count);
        Show(Gold, GameConst.GetItemId(ItemSubCategory.Gold), (int)gold);
    }

    private static void Show(CardSlot slot, int itemId, int count)
    {
        // A reward without an item or with a count of 0 hides its slot, so a step that pays no
        // gold shows only the item.
        slot.Owner.IsActive = itemId > 0 && count > 0;
        if (slot.Owner.IsActive) slot.Show(itemId, count);
    }
}
