namespace Game.Net;

public sealed partial class OfflineCharacter
{
    /// <summary>Puts goods into the balances and everything else into the bag. Answers what the player sees in the result.</summary>
    public vt_PlayerItem Give(int itemId, int count, OfflineAccount account)
    {
        var item = vt_PlayerItem.CreateItem(Player.PlayerId, itemId, count, false)!;
        if (item.Item.MainCategory == ItemMainCategory.Money)
        {
            Pay(item.Item.SubCategory, count, account);
            return item;
        }

        if (item.Item.Stack > 1 && Items.Find(owned => owned.ItemId == itemId) is { } stack)
        {
            stack.Count += count;
            item.ItemUiid = stack.ItemUiid;
            return item;
        }

        item.ItemUiid = account.NextId();
        Items.Add(item);
        return item;
    }

    public void Pay(ItemSubCategory goods, int amount, OfflineAccount account)
    {
        switch (goods)
        {
            case ItemSubCategory.Goldbar: account.Account.Cash += amount; break;
            case ItemSubCategory.Gold: Player.Gold += amount; break;
            case ItemSubCategory.FreeCash: Player.FreeMarketPoint += amount; break;
            case ItemSubCategory.GoldenArrow: Player.GoldenArrow += amount; break;
            case ItemSubCategory.ArenaToken1: Player.ArenaToken1 += amount; break;
            case ItemSubCategory.LuckyBag: Player.EventCoin += amount; break;
            case ItemSubCategory.GuildCoin or ItemSubCategory.Honor: Player.GuildCoin += amount; break;
            case ItemSubCategory.Fragment: Player.FragmentCount += amount; break;
        }
    }

    /// <summary>Answers how many levels the experience has brought; the highest level takes no more.</summary>
    public int Learn(int experience)
    {
        var before = Player.Level;
        while (experience > 0 && l_Character.IsLevelUp(Player.Level, Player.Exp, experience))
        {
            var missing = l_Character.GetNeedExp(Player.Level) - Player.Exp;
            vt_Player.ProcessForExp(Player, missing);
            experience -= missing;
        }

        if (Player.Level < l_Character.List.Max(row => row.Level)) Player.Exp += experience;
        if (Player.Level > before) Player.LastLevelupDt = Clock.Local;
        return Player.Level - before;
    }

    /// <summary>Stars of the arena rank: enough of them bring the next rank, lost ones never the one before.</summary>
    public void MoveInArena(bool isWin)
    {
        const int pointsOfRank = 1000;
        var rank = l_ArenaRank.Find(Player.ArenaRank);
        if (rank is null) return;
        var stars = Math.Max(0, ArenaPoint % pointsOfRank + (isWin ? rank.WinRewardStar : -rank.LoseCostStar));
        if (rank.PromotionArenaStar > 0 && stars >= rank.PromotionArenaStar && l_ArenaRank.Find(Player.ArenaRank + 1) is not null)
        {
            (Player.ArenaRank, stars) = (Player.ArenaRank + 1, 0);
            Player.TopArenaRank = Math.Max(Player.TopArenaRank, Player.ArenaRank);
        }

        ArenaPoint = Player.ArenaRank * pointsOfRank + stars;
    }
}
