namespace Game.Tests;

public sealed class AttendanceScreenTests : InLobbyTest
{
    private const int Gold = 2, Horn = 501, FirstDayGroup = 2101;

    private static AttendancePopup_Month? Month => AttendancePopup_Month.Instance;
    private int Gifts => Player.Rider.Gifts.Count;

    [Fact]
    public void A_day_is_paid_once_and_the_next_after_midnight()
    {
        LoadTexts();
        var before = Gifts;
        Cache.Me.newAttendance_Accrue = true;
        Server.Next("GetAttendanceReward").Late(1);
        PressTwice();
        Month!.OnClose();
        Assert.True(Month.Alive());
        Pass(0.8f);
        Month.OnClose();
        Assert.True(Month.Alive());
        Pass(1);
        Assert.Single(Scenes.All<ContinuousToastPopup>());
        Month.OnClose();
        PressTwice();
        Assert.Equal((1, before + 1), (Server.CallsOf("GetAttendanceReward").Count, Gifts));

        Host.SkipTo(Clock.Local.Date.AddDays(1).AddSeconds(5));
        Month.OnClose();
        PressTwice();
        Assert.Equal((2, before + 2), (Server.CallsOf("GetAttendanceReward").Count, Gifts));
        Assert.Equal(("Day 2", "Stamps to a full calendar: 26"), (Month.TitleLabel.Text, Month.ResetLabel.Text));
    }

    [Fact]
    public void Refused_claims_end_the_chain()
    {
        Cache.Me.newAttendance_Accrue = Cache.Me.newAttendance_Continue = true;
        Server.Next("GetAttendanceReward").Refuse();
        Server.Next("ClaimAttendanceReward").Refuse();
        PressTwice();
        Month!.OnClose();
        Pass(2);
        Assert.Equal((false, false), (AttendancePopup_Month.IsAlive, AttendancePopup_Continue.IsAlive));
        Assert.Equal((1, 1), (Server.CallsOf("GetAttendanceReward").Count, Server.CallsOf("ClaimAttendanceReward").Count));
    }

    [Fact]
    public void The_close_button_waits_for_the_last_chest()
    {
        Cache.Me.newAttendance_Continue = true;
        AttendanceReward reward = new() { AttendanceMasterId = 2, Reward = new() { ItemId = Gold, Count = 300 } };
        Server.Next("ClaimAttendanceReward").Answer(new List<AttendanceReward> { reward, reward });
        AttendanceUtil.ShowAttendanceContinue([]);
        Pass(1);
        var dialog = AttendancePopup_Continue.Instance!;
        dialog.chestItemList[0].Click_Open3();
        dialog.chestItemList[0].Click_Open1();
        Assert.False(dialog.obj_CloseButton!.IsActive);
        dialog.chestItemList[1].Click_Open1();
        Assert.True(dialog.obj_CloseButton.IsActive);
        Assert.Equal([false, false, true], ChestChoice.Load(0, reward.Reward)!.Select(chest => chest.IsSelected));
    }

    [Fact]
    public void A_kept_choice_counts_only_for_its_own_reward()
    {
        vt_PlayerItem horns = new() { ItemId = Horn, Count = 2 };
        var key = $"Attendance_{Player.AccountId}_0";
        var contents = ChestChoice.Draw(0, horns, FirstDayGroup);
        ChestChoice.Save(0, contents);
        Assert.Equal(3, contents.DistinctBy(chest => chest.ItemId).Count());
        Assert.StartsWith("""{"0":{"IsSelected":true,"ItemId":501,"ItemCount":2},"1":{"IsSelected":false,""", Preferences.Text(key));
        Assert.Equal(contents, ChestChoice.Load(0, horns));
        Assert.Null(ChestChoice.Load(0, new() { ItemId = Gold, Count = 300 }));
        Preferences.Set(key, """{"0":{"IsSel""");
        Assert.Null(ChestChoice.Load(0, horns));
    }

    [Theory, InlineData(0), InlineData(5)]
    public void The_wheel_locks_its_screen_stops_on_the_prize_and_unlocks_even_if_the_server_then_fails(int slot)
    {
        var screen = Open<AttendancePopup>(EFormType.AttendancePopup);
        var wheel = (Attendance_RulletTab)screen.AttendanceTab[0];
        wheel.bPossible = true;
        Pass(0.5f);
        wheel.OnRulletStartButton();
        Pass(0.5f);
        Assert.False(screen.OnBack());
        var prize = AttendanceUtil.RewardsOf(l_SystemVariable.GetData<int>(SystemVariable.MiniGameRewardGroup5))[slot];
        wheel.SelectRullet(AttendanceUtil.createPlayerItem(prize));
        Server.Next("GetAttendanceList").Refuse();
        Pass(8);
        Assert.Equal(slot * 60, wheel.RulletAni.Transform.LocalEuler.Z, 0.1);
        Assert.True(screen.OnBack());
    }

    [Fact]
    public void A_rest_of_the_wheel_that_ends_asks_once()
    {
        List<vt_Attendance> spun = [new() { Type = AttendanceType.MiniGame, LastRewardTimeStamp = Clock.Local.AddSeconds(-58) }];
        Server.Next("GetAttendanceList").Answer(spun);
        Open<AttendancePopup>(EFormType.AttendancePopup);
        Pass(1);
        Server.Next("GetAttendanceList").Answer(spun);
        Pass(10);
        Assert.Equal(2, Server.CallsOf("GetAttendanceList").Count);
    }

    [Theory, InlineData(5, 7), InlineData(9.5, 12), InlineData(12, 19), InlineData(20, 24 + 7)]
    public void The_next_visiting_hour_is_the_nearest(double now, int next) =>
        Assert.Equal(Clock.Local.Date.AddHours(next), Attendance_Connect.NextStart(Clock.Local.Date.AddHours(now)));

    private void PressTwice()
    {
        AttendanceUtil.ShowAttendancePopup(isButton: true);
        AttendanceUtil.ShowAttendancePopup(isButton: true);
        Pass(0.5f);
    }
}
