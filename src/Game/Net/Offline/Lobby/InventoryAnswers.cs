namespace Game.Net;

/// <summary>The bag: wearing, locking, selling, more room, and what fragments buy.</summary>
public sealed partial class InventoryAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), InventoryRpc.Iface
{
    public InventoryResult GetInventoryItem() => new() { PlayerCostume = Rider.Costumes, ItemList = Rider.Items };

    public AccountInventoryResult GetInventoryAccountItems() => new()
    {
        Costumes = [.. Me.Characters.SelectMany(character => character.Costumes)],
        Players = Me.Characters.ConvertAll(character => character.Player),
        Items = [.. Me.Characters.SelectMany(character => character.Items)],
    };

    public StartChargeTime GetStartChargeTime() =>
        new() { Account = Me.Account, Player = Rider.Player, StartTimeForChargeGoldenArrow = Rider.ArrowWait.Next };

    public EquipResult Equip(long itemuiid)
    {
        var item = Rider.Item(itemuiid);
        Require(item.IsEquipment || item.Item.SkillId1 != 0, ContentsErrorCode.UnhandledEquipSlot);
        Require(Gear.Fits(item.ItemId, Rider.Player.BodyType), ContentsErrorCode.BodyTypesDoNotMach);
        vt_PlayerCostume.Equip(Rider.Costume, item);
        return new() { PlayerCostume = Rider.Costume };
    }

    public EquipResult UnEquip(long itemuiid) => new() { PlayerCostume = vt_PlayerCostume.UnEquip(Rider.Costume, Rider.Item(itemuiid)) };

    public vt_Player SetCostumeLook(bool helmet, bool chest, bool arms, bool boots)
    {
        var player = Rider.Player;
        player.ShowHelmetCostume = helmet;
        player.ShowChestCostume = chest;
        player.ShowArmsCostume = arms;
        player.ShowBootsCostume = boots;
        return player;
    }

    public vt_PlayerItem SetItemLock(long itemUiid, bool isLock)
    {
        var item = Rider.Item(itemUiid);
        item.IsLocked = isLock;
        return item;
    }

    public void HideNewMark(List<long> items)
    {
        foreach (var item in Rider.Items.Where(item => items?.Contains(item.ItemUiid) == true)) item.IsNew = false;
    }

    public SellResult SellItem(long itemuiid) => SellItemList([itemuiid]);

    public SellResult SellMaterialItem(int itemId) =>
        SellItemList([.. Rider.Items.Where(item => item.ItemId == itemId && !item.IsEquipment).Select(item => item.ItemUiid)]);

    public SellResult SellItemList(List<long> SellItemList)
    {
        Require(SellItemList is { Count: > 0 }, ContentsErrorCode.ItemDoesNotExist);
        foreach (var item in Rider.Spare(SellItemList))
        {
            Pay(item.Item.SellCoinType, (long)item.Item.SellCoinCount * item.Count);
            Pay(ItemSubCategory.Fragment, (long)item.Item.SellFragmentCount * item.Count);
            if (item.IsEquipment) Rider.Deeds.Count(AchievementCode.SellEquip);
            Rider.Drop(item, item.Count);
        }

        return new() { Account = Me.Account, Player = Rider.Player };
    }

    public vt_Player BuyInventory()
    {
        var more = Setting(SystemVariable.InventoryAddCount);
        Require(Rider.Player.Inventory < Setting(SystemVariable.InventoryCount) + more * Setting(SystemVariable.InventoryAddLimited),
            ContentsErrorCode.MaxInventoryReached);
        Spend(ItemSubCategory.Goldbar, Setting(SystemVariable.InventoryAddPrice));
        Rider.Player.Inventory += more;
        return Rider.Player;
    }

    public List<vt_PlayerItem> BuyExchangeItem(long exchangeid)
    {
        var offer = l_Exchange.List.Find(row => row.Id == exchangeid) ?? throw Refuse(ContentsErrorCode.ItemDoesNotExist);
        Require(offer.Arena <= Rider.Arena, ContentsErrorCode.ShopProductInvalidCondition);
        Rider.RequireRoomFor(offer.ItemId);
        Spend(ItemSubCategory.Fragment, offer.FragmentCount);
        return Receive(offer.ItemId);
    }
}
