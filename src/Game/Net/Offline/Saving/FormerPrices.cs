namespace Game.Net;

/// <summary>
/// The smith asks more for the two last ranks than he once did. Who had saved up for one of them, and could have had it the next day, gets
/// by mail what it lacks now.
/// </summary>
internal static class FormerPrices
{
    private const int GoldItem = 2, LastStep = 4;

    /// <summary>For the dearest of them alone, then and now: he could have paid for only one.</summary>
    public static void MakeUpFor(OfflineCharacter character, OfflineAccount account)
    {
        var items = character.Items.FindAll(item => item is not null && l_Item.Find(item.ItemId) is not null);
        var gear = items.FindAll(ItemGrowth.Grows);
        var savedFor = gear.Where(CouldEvolve).MaxBy(piece => (Of(piece).Gold, ItemGrowth.NextRankOf(piece)!.CoinCount));
        if (savedFor is null || ItemGrowth.NextRankOf(savedFor) is not { } step) return;
        Send(step.MaterialId1, step.MaterialCount1, Owned(step.MaterialId1));
        Send(step.MaterialId2, step.MaterialCount2, Owned(step.MaterialId2));
        Send(GoldItem, step.CoinCount, character.Player.Gold);

        bool CouldEvolve(vt_PlayerItem piece) => piece.Rank >= LastStep - 1 && ItemGrowth.NextRankOf(piece) is { } next
            && Of(piece) is var price && Owned(next.MaterialId1) >= price.Material && Owned(next.MaterialId2) >= price.Wax
            && character.Player.Gold >= price.Gold
            && gear.Count(other => other.Rank == piece.Rank && other.Item.MainCategory == piece.Item.MainCategory) > next.NeedItemCount;

        int Owned(int itemId) => vt_PlayerItem.GetItemCount(itemId, items);

        void Send(int itemId, int needed, long owned)
        {
            if (needed > owned) character.Post(itemId, (int)(needed - owned), account, UI_MESSAGE.GiftOfTheSmith);
        }
    }

    private static (int Material, int Wax, int Gold) Of(vt_PlayerItem piece)
    {
        var isLast = piece.Rank == LastStep;
        var gold = piece.Item.MainCategory switch { ItemMainCategory.Weapon => 30_000, ItemMainCategory.Armor => 18_000, _ => 36_000 };
        return isLast ? (20, 6, 4 * gold) : (14, 5, gold);
    }
}
