namespace Game.Net;

using static LobbyRequest;

/// <summary>
/// The smith's work. The purse and the pieces of gear are brought up to date; materials are not, until the bag is asked for anew.
/// </summary>
public static class ItemRpcHelper
{
    private static ItemRpc.Client Client => Rpc.I.ItemRpc;

    public static void Enchant(long itemuiid, List<long> itemList, Action<EnchantResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.Enchant(itemuiid, itemList, end), callback, result => TakeEnchanted(result, itemList));

    public static void EnchantImmediately(long itemuiid, Action<EnchantResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.EnchantImmediately(itemuiid, end), callback, result => TakeEnchanted(result, []));

    public static void Evolution(long itemuiid, List<long> materialList, Action<EvolutionResult?, Exception?>? callback = null) =>
        WithView.Send(end => Client.Evolution(itemuiid, materialList, end), callback, result =>
        {
            Cache.Me.Take(result.Account, result.Player);
            TakePiece(result.TargetItem, materialList);
            AchievementUtil.UpdateEvolvedGear(itemuiid);
            // The popup waits for the end of the ceremony.
            AchievementUtil.IncreaseQuestCount(QuestCode.LimitBreak, false, 1, null);
        });

    public static void Mix(int itemID, int itemCount, Action<ItemMixResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.Mix(itemID, itemCount, end), callback, result => Cache.Me.Take(result.Account, result.Player));

    public static void Break(int itemID, int itemCount, Action<ItemBreakResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.Break(itemID, itemCount, end), callback, result => Cache.Me.Take(result.Account, result.Player));

    private static void TakeEnchanted(EnchantResult result, List<long> usedUp)
    {
        Cache.Me.Take(result.Account, result.Player);
        TakePiece(result.TargetItem, usedUp);
        AchievementUtil.UpdateEnchatAchievement(result);
    }

    /// <summary>Should the bag not come afterwards, no screen offers the piece at its old price.</summary>
    private static void TakePiece(vt_PlayerItem? piece, List<long> usedUp)
    {
        Cache.Me.ListPlayerItem.RemoveAll(item => usedUp.Contains(item.ItemUiid));
        if (piece is null) return;
        foreach (var list in new[] { Cache.Me.ListPlayerItem, Cache.Me.ListPlayerEquipItem })
            if (list.FindIndex(item => item.ItemUiid == piece.ItemUiid) is >= 0 and var place) list[place] = piece;
    }
}
