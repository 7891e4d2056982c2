namespace Game.Tests;

using static SystemVariable;

public class ChestTests : GameTest
{
    private const int Locked = TimeBox.cnst_iBoxStateLocked;

    private static UserCache Me => Cache.Me;

    public ChestTests() => Settings.Use((InstantCompletK, 60), (InstantCompletG, 2), (InstantCompletC, 30), (ArenaBoxSlotMax, 3),
        (ConditionWinCountGetArenaBox, 2), (ConditionCountGetStarBox, 5), (StarBoxRewardStackCount, 2));

    [Theory]
    [InlineData(3600, ItemSubCategory.Goldbar, 120)]
    [InlineData(3601, ItemSubCategory.Goldbar, 121)]
    [InlineData(3600, ItemSubCategory.Gold, 1800)]
    public void Not_waiting_is_paid_rounded_up(int seconds, ItemSubCategory money, int price) =>
        Assert.Equal(price, LobbyArenaBoxUtil.CalcChargeForChagne(ServerClock.Now.AddSeconds(seconds), money).MoneyAmount);

    [Theory]
    [InlineData(90000, false, 473), InlineData(86400, false, 575), InlineData(3660, false, 715), InlineData(3630, false, 716)]
    [InlineData(600, true, 717), InlineData(600, false, 278), InlineData(601, true, 278), InlineData(59, false, 405)]
    public void A_wait_is_told_in_its_two_largest_units(int seconds, bool isLock, int text) =>
        Assert.Contains($"{text}", LobbyArenaBoxUtil.TimeText(TimeSpan.FromSeconds(seconds), isLock));

    [Fact]
    public void Full_slots_are_told_once_and_only_before_the_win_that_brings_a_chest()
    {
        Me.ListTimeBox = [Box(1, Locked), Box(2, TimeBox.cnst_iBoxStateOpening), Box(3, TimeBox.cnst_iBoxStateUnLocked)];
        Assert.False(LobbyArenaBoxUtil.CheckArenaBoxWarning());
        Me.ArenaBoxRewardBattleCount = 1;
        Assert.Equal((true, false), (LobbyArenaBoxUtil.CheckArenaBoxWarning(), LobbyArenaBoxUtil.CheckArenaBoxWarning()));
        Me.ListTimeBox[2].State = TimeBox.cnst_iBoxStateFreeUnLocked;
        Assert.False(LobbyArenaBoxUtil.CheckArenaBoxWarning());
        Me.ListTimeBox[2].State = Locked;
        Assert.True(LobbyArenaBoxUtil.CheckArenaBoxWarning());
    }

    [Fact]
    public void The_newest_chest_is_announced_and_each_arrives_once()
    {
        Receive(Box(1, Locked));
        Assert.Null(Me.newTimeBox);
        Assert.Equal((false, true), (LobbyArenaBoxUtil.GetTimeBoxAnimationChecking(1), LobbyArenaBoxUtil.GetTimeBoxAnimationChecking(1)));
        Receive(Box(1, Locked), Box(2, Locked), Box(3, Locked), Box(4, TimeBox.cnst_iBoxStateOpening));
        Assert.Equal(3, Me.newTimeBox!.Itemuiid);
        // The lobby asks for the list anew before it comes to announcing.
        Receive(Me.ListTimeBox);
        Assert.Equal(3, Me.newTimeBox!.Itemuiid);
        Assert.Equal((true, false), (LobbyArenaBoxUtil.GetTimeBoxAnimationChecking(1), LobbyArenaBoxUtil.GetTimeBoxAnimationChecking(2)));

        static void Receive(params List<TimeBox> boxes)
        {
            LobbyArenaBoxUtil.CheckNewTimeBox(boxes);
            Me.ListTimeBox = boxes;
            LobbyArenaBoxUtil.SetListTimeBoxChecking();
        }
    }

    [Theory, InlineData(6, false), InlineData(7, true), InlineData(10, false)]
    public void The_star_chest_is_new_when_three_stars_fill_it(int had, bool isNew)
    {
        Me.StarBoxRewardStarCount = had;
        LobbyArenaBoxUtil.CheckNewStarBox(3);
        Assert.Equal(isNew, Me.newStarBox);
    }

    private static TimeBox Box(long uiid, int state) => new() { Itemuiid = uiid, State = state };
}
