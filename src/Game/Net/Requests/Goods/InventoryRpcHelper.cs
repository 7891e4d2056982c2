namespace Game.Net;

using static LobbyRequest;
using static PacketHolder._PACKET_TYPE_;

/// <summary>The bag: what is in it, selling, and the boxes that open with time. Whoever asks tells the player of a failure.</summary>
public static partial class InventoryRpcHelper
{
    private static readonly LobbyRequest Reading = Plain with { OnFailure = static _ => isOutdated = true };

    /// <summary>Bag or purse could not be read: the player lacks what he has bought, and still sees what he has sold.</summary>
    private static bool isOutdated;

    private static InventoryRpc.Client Client => Rpc.I.InventoryRpc;
    private static UserCache Me => Cache.Me;

    /// <summary>What all characters of the account have.</summary>
    public static void GetInventoryAccountItems(Action<Exception?>? callback = null) =>
        Plain.Fetch<AccountInventoryResult>(end => Client.GetInventoryAccountItems(end), callback, all =>
        {
            Me.ListPlayerCostume = all.Costumes ?? Me.ListPlayerCostume;
            Me.ListPlayer = all.Players ?? Me.ListPlayer;
            Me.ListPlayerItem = all.Items ?? Me.ListPlayerItem;
        });

    /// <param name="callback">Without one the player is told of a failure: his bag would stay out of date.</param>
    public static void GetInventoryItem(Action<Exception?>? callback = null) => Reading.Fetch<InventoryResult>(
        end => Client.GetInventoryItem(end), callback ?? (static failure => RpcExceptionHandling.ShowCommonPopup(failure)),
        HandleInventoryResult);

    /// <summary>The server may have changed bag and purse without a word. Outside the lobby they are read on the way back.</summary>
    internal static void ReadAgain()
    {
        isOutdated = true;
        if (MainSceneManager.Instance) ReadWhatWasRefused();
    }

    /// <summary>Tells nobody when it fails again.</summary>
    internal static void ReadWhatWasRefused()
    {
        if (!isOutdated) return;
        isOutdated = false;
        GetInventoryItem(static _ => { });
        GetStartChargeTime();
    }

    public static void GetTutorialItems(List<vt_PlayerItem> items, Action<InventoryResult?, Exception?>? callback = null) =>
        Marking.Send(end => Client.GetTutorialItems(items, end), callback, HandleInventoryResult);

    /// <summary>What was sold stays in the cached bag until that is asked for anew.</summary>
    public static void SellItem(long itemUiid, Action<Exception?>? callback = null) =>
        Marking.Fetch<SellResult>(end => Client.SellItem(itemUiid, end), callback, sale => Me.Take(sale.Account, sale.Player));

    /// <inheritdoc cref="SellItem"/>
    public static void SellItemList(List<long> ItemList, Action<Exception?>? callback = null) =>
        Marking.Fetch<SellResult>(end => Client.SellItemList(ItemList, end), callback, sale => Me.Take(sale.Account, sale.Player));

    /// <summary>Sells every stack of it.</summary>
    public static void SellMaterialItem(int itemid, Action<Exception?>? callback = null) =>
        Marking.Fetch<SellResult>(end => Client.SellMaterialItem(itemid, end), callback, sale =>
        {
            Me.Take(sale.Account, sale.Player);
            Me.ListPlayerItem.RemoveAll(item => item.ItemId == itemid);
        });

    public static void GetStartChargeTime(Action<StartChargeTime?, Exception?>? callback = null) =>
        Reading.Behind(TRYRECONNECT).Send(end => Client.GetStartChargeTime(end), callback, charge =>
        {
            var isKnown = Me.ListPlayer.Exists(player => player.PlayerId == charge.Player?.PlayerId);
            Me.Take(charge.Account, isKnown ? charge.Player : null);
        });

    public static void LockItem(long itemUID, bool bLock, Action<vt_PlayerItem?, Exception?>? callback = null) =>
        Marking.Send(end => Client.SetItemLock(itemUID, bLock, end), callback, locked =>
        {
            Predicate<vt_PlayerItem> isIt = item => item.ItemUiid == locked.ItemUiid;
            Me.ListPlayerItem.Upsert(locked, isIt);
            if (Me.ListPlayerEquipItem.Exists(isIt)) Me.ListPlayerEquipItem.Upsert(locked, isIt);
        });

    /// <summary>Which parts of the costume are shown.</summary>
    public static void ChangeCostumeLook(bool helmet, bool chest, bool arms, bool boots, Action<vt_Player?, Exception?>? callback = null) =>
        Marking.Send(end => Client.SetCostumeLook(helmet, chest, arms, boots, end), callback, player => Me.Take(null, player));

    /// <param name="items">May be emptied as soon as this returns.</param>
    public static void HideNewMark(List<long> items, Action<Exception?>? callback = null)
    {
        List<long> seen = [.. items];
        Plain.Send(end => Client.HideNewMark(seen, end), callback, () =>
        {
            foreach (var uiid in seen) Me.ListPlayerItem.Find(item => item.ItemUiid == uiid)?.IsNew = false;
        });
    }

    public static void BuyInventorySlot(Action<Exception?>? callback = null) =>
        Marking.Fetch<vt_Player>(end => Client.BuyInventory(end), callback, player => Me.Take(null, player));

    public static void BuyExchangeItem(long exchangeid, Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.BuyExchangeItem(exchangeid, end), callback);

    public static void GetTimeBoxes(Action<Exception?>? callback = null) =>
        Plain.Fetch<GetTimeBoxResult>(end => Client.GetTimeBoxes(end), callback, TakeBoxes);

    public static void OpenTimeBox(long itemuiid, Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        Marking.OneOf(OPENTIMEBOX).Send(end => Client.OpenTimeBox(itemuiid, end), callback);

    public static void StartTimeBox(long itemuiid, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.StartTimeBox(itemuiid, end), callback);

    public static void ChangeTimeBox(long itemuiid, int choice, Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.ChangeTimeBox(itemuiid, choice, end), callback);

    public static void ShowAdTimeBox(long itemuiid, Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.ShowAdTimeBox(itemuiid, end), callback);

    /// <summary>What a tab of the bag shows: its items, without those that are worn.</summary>
    public static List<vt_PlayerItem> GetInventoryFilter(
        int mainTabIdx, int subTabIdx, List<vt_PlayerItem> itemList, List<vt_PlayerItem> equipList)
    {
        List<vt_PlayerItem> unworn = [.. itemList];
        foreach (var worn in equipList) unworn.Remove(worn);
        return vt_PlayerItem.InvenFilter(unworn, mainTabIdx, subTabIdx);
    }

    /// <summary>A list that the answer leaves out is an empty one: what was opened or used up is gone.</summary>
    private static void TakeBoxes(GetTimeBoxResult result)
    {
        var boxes = result.Boxes ?? [];
        // A new box is told by the list before it.
        LobbyArenaBoxUtil.CheckNewTimeBox(boxes);
        (Me.ListTimeBox, Me.ExtraList, Me.Buffers) = (boxes, result.Extras ?? [], result.Buffs ?? []);
        (Me.ArenaBoxRewardBattleCount, Me.StarBoxRewardStarCount) = (result.ArenaBoxRewardBattleCount, result.StarBoxRewardStarCount);
        (Me.StarBoxGotRewardCount, Me.StarBoxRewardCoolTimeStamp) = (result.StarBoxGotRewardCount, result.StarBoxRewardCoolTimeStamp);
        LobbyArenaBoxUtil.SetListTimeBoxChecking();
        AchievementUtil.UpdateArenaBoxQuest();
    }
}
