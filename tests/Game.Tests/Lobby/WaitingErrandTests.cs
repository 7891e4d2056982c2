using Game.Tests.Net.Requests;

namespace Game.Tests;

/// <summary>What screens ask of the lobby's helpers, with answers that take their time or refuse.</summary>
public sealed class WaitingErrandTests : WrapperTest
{
    private const int Bow = 21001;

    private static readonly TimeBox Chest = new() { Itemuiid = 7, ItemId = 14001 };

    private int ends;

    [Theory, InlineData("OpenTimeBox(7)"), InlineData("ChangeTimeBox(7, 1)"), InlineData("ShowAdTimeBox(7)")]
    public void A_chest_ends_only_when_it_has_opened(string call)
    {
        Open();
        Refuse(ContentsErrorCode.LockedBox);
        Assert.Equal((0, 0, true), (ends, Waiting, Box.Alive()));

        Open();
        var bow = vt_PlayerItem.CreateItem(Cache.SelectedPlayerid, Bow, 1, isFirst: true)!;
        Answer(new List<vt_PlayerItem> { bow });
        Host.PassBox();
        Answer(new InventoryResult { ItemList = [.. Me.ListPlayerItem, bow] });
        Assert.Equal([call, call, "GetInventoryItem()"], Heard);
        Assert.Equal((1, 1), (ends, ActionItemHelper.GetUseItemFreeCount(Bow)));

        void Open()
        {
            if (call.StartsWith("Open")) LobbyArenaBoxUtil.OpenBoxRpc(Chest, () => ends++);
            else if (call.StartsWith("Change")) LobbyArenaBoxUtil.OpenBoxCashRpc(0, 1, Chest, () => ends++);
            else LobbyArenaBoxUtil.OpenBoxShowAdRpc(Chest, () => ends++);
        }
    }

    [Fact]
    public void A_timer_that_does_not_start_is_told()
    {
        LobbyArenaBoxUtil.OpenBoxStartTimeRpc(Chest, () => ends++);
        Refuse(ContentsErrorCode.AlreadyOpeningOtherBox);
        Assert.Equal((0, true), (ends, Box.Alive()));
        LobbyArenaBoxUtil.OpenBoxStartTimeRpc(Chest, () => ends++);
        Answer();
        Assert.Equal(1, ends);
    }

    [Fact]
    public void The_star_chest_hears_of_a_full_bag_which_is_asked_for_anew()
    {
        Exception? heard = null;
        LobbyArenaBoxUtil.OpenStarBoxRpc(-1, (_, failure) => heard = failure);
        Refuse(ContentsErrorCode.InventoryIsFull);
        Assert.Equal((true, false), (heard is not null, Box.Alive()));
        Answer(new InventoryResult());
        Assert.Equal(("GetInventoryItem()", true), (Heard[^1], Box.Alive()));
    }

    [Fact]
    public void Two_who_wait_for_chapters_at_once_each_get_their_own()
    {
        List<int> shown = [];
        foreach (var chapter in new[] { 2, 4 }) PVEDataHelper.CallChapterDataWithPrev(chapter, () => shown.Add(chapter), true);
        while (Waiting > 0) Answer(new BattlePVESingleChapter { Stages = [] });
        Assert.Equal([2, 4], shown);
    }
}
