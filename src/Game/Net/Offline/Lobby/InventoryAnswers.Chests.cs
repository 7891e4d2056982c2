namespace Game.Net;

/// <summary>The arena's chests, which open one or two at a time, or at once for money or with a key, and the star box.</summary>
public sealed partial class InventoryAnswers
{
    /// <summary>The star box is always there, so no item id is spent on it. Its steps of gold are asked for without any.</summary>
    private const long StarBoxId = -1, StarGoldId = 0;

    private ChestShelf Shelf => Rider.Chests;

    private l_ArenaPvpReward ArenaRewards => ArenaAnswers.RewardsOf(Rider);

    public GetTimeBoxResult GetTimeBoxes()
    {
        var starBox = new TimeBox { ItemId = ArenaRewards.StarBoxItemId, Itemuiid = StarBoxId, State = TimeBox.cnst_iBoxStateStarBox };
        var shown = Shelf.Show(starBox.ItemId == 0 ? Shelf.Boxes : [.. Shelf.Boxes, starBox]);
        // What has seconds is shown as standing still.
        shown.Buffs = Rider.RunningBuffs.ConvertAll(buff =>
            new Buff { BuffId = buff.BuffId, BuffUntil = buff.BuffUntil, RemainCount = buff.RemainCount });
        return shown;
    }

    /// <summary>The dialog that announces a full star box starts it like a chest, though it has no time to wait.</summary>
    public void StartTimeBox(long itemuiid)
    {
        if (itemuiid == StarBoxId && Shelf.Stars == ChestShelf.StarsOfAStep * ChestShelf.StarSteps) return;
        var chest = Chest(itemuiid);
        Require(chest.State == TimeBox.cnst_iBoxStateLocked, ContentsErrorCode.AlreadyOpenedBox);
        Require(Shelf.Boxes.Count(other => other.State == TimeBox.cnst_iBoxStateOpening) < Rider.ChestsAtATime,
            ContentsErrorCode.AlreadyOpeningOtherBox);
        (chest.State, chest.OpenTime) = (TimeBox.cnst_iBoxStateOpening, Clock.Local.AddSeconds(l_Item.Find(chest.ItemId)!.CoolTime));
    }

    public List<vt_PlayerItem> OpenTimeBox(long itemuiid)
    {
        if (itemuiid is StarBoxId or StarGoldId) return TakeStarStep();
        var chest = Chest(itemuiid);
        Require(chest.State == TimeBox.cnst_iBoxStateUnLocked, ContentsErrorCode.LockedBox);
        return Open(chest);
    }

    public List<vt_PlayerItem> ChangeTimeBox(long itemuiid, int choice)
    {
        var chest = Chest(itemuiid);
        Require(choice is TimeBox.ByMoney or TimeBox.ByKey);
        // The chest of the lesson needs neither a key nor money.
        var isFree = chest.ItemId == Setting(SystemVariable.ArenaBoxTutorialItemId);
        if (!isFree && choice == TimeBox.ByKey)
        {
            Rider.UseKey();
        }
        else if (!isFree)
        {
            var row = l_Item.Find(chest.ItemId)!;
            var seconds = chest.State switch
            {
                TimeBox.cnst_iBoxStateLocked => row.CoolTime,
                TimeBox.cnst_iBoxStateOpening => (chest.OpenTime - Clock.Local).TotalSeconds,
                _ => 0,
            };
            Spend(row.SellCoinType, TimeBox.PriceOfTime(seconds, row.SellCoinType));
        }

        return Open(chest);
    }

    private TimeBox Chest(long uiid) => Shelf.Boxes.Find(box => box.Itemuiid == uiid) ?? throw Refuse(ContentsErrorCode.NotFoundBox);

    private List<vt_PlayerItem> Open(TimeBox chest)
    {
        Rider.RequireRoomFor(chest.ItemId);
        Shelf.Boxes.Remove(chest);
        Rider.Deeds.Count(AchievementCode.OpenTimeBox);
        return Receive(chest.ItemId);
    }

    /// <summary>Gold for the first steps; the last brings the box and begins the next round.</summary>
    private List<vt_PlayerItem> TakeStarStep()
    {
        var step = ++Shelf.StarStepsTaken;
        Require(Shelf.Stars >= step * ChestShelf.StarsOfAStep, ContentsErrorCode.LockedBox);
        if (step < ChestShelf.StarSteps)
        {
            Pay(ItemSubCategory.Gold, step == 1 ? ArenaRewards.StarGold1 : ArenaRewards.StarGold2);
            return [];
        }

        Rider.RequireRoomFor(ArenaRewards.StarBoxItemId);
        (Shelf.Stars, Shelf.StarStepsTaken) = (0, 0);
        return Receive(ArenaRewards.StarBoxItemId);
    }
}
