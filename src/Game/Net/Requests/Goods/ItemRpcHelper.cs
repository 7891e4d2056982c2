namespace Game.Net;

using static LobbyRequest;

/// <summary>The smith's work. The purse is brought up to date; the bag is not, until it is asked for anew.</summary>
public static class ItemRpcHelper
{
    private static ItemRpc.Client Client => Rpc.I.ItemRpc;

    public static void Enchant(long itemuiid, List<long> itemList, Action<EnchantResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.Enchant(itemuiid, itemList, end), callback, TakeEnchanted);

    public static void EnchantImmediately(long itemuiid, Action<EnchantResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.EnchantImmediately(itemuiid, end), callback, TakeEnchanted);

    public static void Evolution(long itemuiid, List<long> materialList, Action<EvolutionResult?, Exception?>? callback = null) =>
        WithView.Send(end => Client.Evolution(itemuiid, materialList, end), callback, result =>
        {
            Cache.Me.Take(result.Account, result.Player);
            AchievementUtil.IncreaseQuestCount(QuestCode.LimitBreak, true, 1, null);
        });

    public static void Mix(int itemID, int itemCount, Action<ItemMixResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.Mix(itemID, itemCount, end), callback, result => Cache.Me.Take(result.Account, result.Player));

    public static void Break(int itemID, int itemCount, Action<ItemBreakResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.Break(itemID, itemCount, end), callback, result => Cache.Me.Take(result.Account, result.Player));

    private static void TakeEnchanted(EnchantResult result)
    {
        Cache.Me.Take(result.Account, result.Player);
        AchievementUtil.UpdateEnchatAchievement(result);
    }
}
