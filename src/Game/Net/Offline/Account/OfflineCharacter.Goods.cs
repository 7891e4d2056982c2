namespace Game.Net;

/// <summary>The bag and the mail.</summary>
public sealed partial class OfflineCharacter
{
    /// <summary>So far ahead that the mail shows no time for a gift.</summary>
    private const int YearsOfAGift = 100;

    public vt_PlayerItem Item(long uiid) =>
        Items.Find(item => item.ItemUiid == uiid) ?? throw Refusal.Of(ContentsErrorCode.ItemDoesNotExist);

    /// <summary>Hands over anything: boxes are opened, and each piece of gear is rolled. Answers what the player is shown.</summary>
    public List<vt_PlayerItem> Receive(int itemId, int count, OfflineAccount account)
    {
        if (itemId == 0) return [];
        var row = l_Item.Find(itemId) ?? throw Refusal.Of(ContentsErrorCode.ItemDoesNotExist);
        var times = Enumerable.Range(0, count);
        if (Rewards.IsBox(row))
        {
            var contents = times.SelectMany(_ => Rewards.Draw(row.RewardGroup, Arena, Player.BodyType));
            return [.. contents.SelectMany(content => Receive(content.ItemID, content.Count, account))];
        }

        return Gear.Is(row) ? [.. times.Select(_ => Give(itemId, 1, account))] : [Give(itemId, count, account)];
    }

    /// <summary>Puts money into its balance and one stack or piece of anything else into the bag.</summary>
    public vt_PlayerItem Give(int itemId, int count, OfflineAccount account)
    {
        var item = vt_PlayerItem.CreateTutorialItem(Player.PlayerId, itemId, count)!;
        if (item.Item.MainCategory == ItemMainCategory.Money)
        {
            Pay(item.Item.SubCategory, count, account);
        }
        else if (item.Item.SubCategory == ItemSubCategory.LimitCount)
        {
            AddBuff(itemId, count);
        }
        else if (item.Item.Stack > 1 && Items.Find(owned => owned.ItemId == itemId) is { } stack)
        {
            stack.Count = Sum(stack.Count, count);
            item.ItemUiid = stack.ItemUiid;
        }
        else
        {
            if (item.IsEquipment) Gear.Roll(item);
            item.ItemUiid = account.NextId();
            // The answer goes on saying what has come when more is put on the same stack.
            Items.Add(item.IsEquipment ? item : ObjectCopier.Clone(item));
        }

        return item;
    }

    /// <summary>Sends a reward by mail, where it waits however full the bag is. Points of the pass count at once.</summary>
    /// <param name="about">Fills the title's place for a value.</param>
    public void Post(int itemId, int count, OfflineAccount account, UI_MESSAGE title, int? about = null)
    {
        if (l_Item.Find(itemId) is not { } row) return;
        if (row.SubCategory == ItemSubCategory.PassExp)
        {
            Pay(row.SubCategory, count, account);
            return;
        }

        Gifts.Add(new()
        {
            GiftId = account.NextId(), AccountId = Player.AccountId, PlayerId = Player.PlayerId, GiftType = GiftType.PlayerGift,
            Title = about is null ? $"{title:D}" : $"{title:D},{about}", SenderName = "", ItemId = itemId, Count = count,
            CreateDt = Clock.Local, ExpireDt = Clock.Local.AddYears(YearsOfAGift),
        });
    }

    /// <summary>No call opens a box that lies in the bag; the mail does when it hands one over.</summary>
    public void PostBoxes(OfflineAccount account)
    {
        foreach (var box in Items.FindAll(item => l_Item.Find(item.ItemId) is { } row && Rewards.IsBox(row)))
        {
            Post(box.ItemId, box.Count, account, UI_MESSAGE.GiftForTheRoad);
            Drop(box, box.Count);
        }
    }

    /// <summary>Refuses what may bring gear while the bag is full. With one free place all of it fits, as the screens expect.</summary>
    public void RequireRoomFor(params IEnumerable<int> itemIds)
    {
        var isFull = Items.Count(item => item.IsEquipment && !Costume.Parts.Contains(item.ItemUiid)) >= Player.Inventory;
        Refusal.Require(!isFull || !itemIds.Any(Rewards.MayBringGear), ContentsErrorCode.InventoryIsFull);
    }

    /// <summary>Uses up so many of a material.</summary>
    public void Take(int itemId, long count)
    {
        Refusal.Require(count > 0);
        foreach (var stack in Items.FindAll(item => item.ItemId == itemId && !item.IsLocked))
        {
            var taken = (int)Math.Min(count, stack.Count);
            Drop(stack, taken);
            count -= taken;
        }

        Refusal.Require(count == 0, ContentsErrorCode.NotEnoughMaterialItem);
    }

    /// <summary>What was eaten and thrown in a battle, an id for each use. It is gone whether the bag still has it or not.</summary>
    public void UseUp(IEnumerable<int> itemIds)
    {
        foreach (var itemId in itemIds)
            if (Items.Find(item => item.ItemId == itemId && !item.IsEquipment) is { } stack) Drop(stack, 1);
    }

    /// <summary>The items that the player wants to part with: each named once, none locked, none worn on any page.</summary>
    public List<vt_PlayerItem> Spare(List<long>? uiids)
    {
        var items = (uiids ?? []).ConvertAll(Item);
        Refusal.Require(items.Distinct().Count() == items.Count);
        Refusal.Require(!items.Exists(item => item.IsLocked || Costumes.Exists(page => page.Parts.Contains(item.ItemUiid))));
        return items;
    }

    /// <summary>The last of a stack leaves the bag, and the slots in which it stood.</summary>
    public void Drop(vt_PlayerItem item, int count)
    {
        if ((item.Count -= count) > 0) return;
        Items.Remove(item);
        foreach (var page in Costumes) vt_PlayerCostume.UnEquip(page, item);
    }
}
