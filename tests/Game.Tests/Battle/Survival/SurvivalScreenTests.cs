namespace Game.Tests.Battle.Survival;

using Flight = SurvivalRunaway.eRunawayState;

/// <summary>What the player sees between and in the fights, and what his choices bring.</summary>
public sealed class SurvivalScreenTests : SurvivalTest
{
    private static SurvivalResultForm Result => Scenes.First<SurvivalResultForm>()!;

    [Fact]
    public void He_may_flee_after_a_while_and_is_warned_of_one_who_does()
    {
        GoOnTo(Step.Fighting);
        var (flight, alarm) = (Scenes.First<SurvivalRunaway>()!, Scenes.First<SurvivalRunawayAlarm>()!.obj_RunawayAlarm);
        Pass(1);
        Host.Key(Key.F);
        Assert.Equal(Flight.Casting, flight.State);
        Host.Until(() => flight.State == Flight.Action, "the way out");

        Run.Flee(Run.His);
        Pass(1);
        Assert.Equal((Flight.Action, true), (flight.State, alarm.IsActive));
        Host.Key(Key.F);
        Pass(1);
        Assert.Equal(Flight.Ongoing, flight.State);
        Assert.InRange(flight.slider_On.Value, 0.8f, 0.95f);
    }

    [Fact]
    public void While_he_waits_he_hears_who_falls()
    {
        GoOnTo(Step.Waiting);
        var (room, fallen) = ((SurvivalMatchingRoomForm)Screen!, Run.Others[0]);
        var riders = Run.Others.Count + 1;
        Run.Fall(fallen);
        Run.Tell(ESurvivalToastMsg.UpdateUserCnt);
        Pass(1);
        Assert.Equal($"{riders - 1:00}", room.notiListener.label_SurvivalMember.Text);
        Assert.Equal(fallen.Name, Assert.Single(room.AllBelow<SurvivalLogListItem>()).label_Type2VictimName.Text);
        Assert.Equal($"{riders}", Assert.Single(room.AllBelow<SurvivalRankListItem>(), row => row.obj_Dead.IsActive).label_Rank.Text);
    }

    /// <summary>Who takes the other's gear must say which piece, or he rests.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_he_chose_he_has_in_the_next_fight(bool takesAPiece)
    {
        GoOnTo(Step.Fighting);
        (Run.Mine.Status.health, var worn) = (100, Look());
        GoOnTo(Step.Result);
        Pass(1);
        Result.AllBelow<SurvivalResultListItem>().ElementAt(1).OnClick();
        if (takesAPiece) Result.AllBelow<SurvivalChangeListItem>().First().OnClick();
        Result.OnNextButton();
        Result.OnNextButton();
        GoOnTo(Step.Waiting);
        Assert.Equal(takesAPiece, worn != Look());
        Assert.Equal(takesAPiece, SurvivalUtil.SurvivalMyInfo!.status.health == 100);

        static string Look() => string.Join(' ', SurvivalUtil.CurEquipItemList!.Select(item => item.ItemId));
    }

    [Fact]
    public void Nobody_leaves_before_he_has_seen_the_places()
    {
        GoOnTo(Step.Fighting);
        Run.CallOff();
        Host.Until(() => Result, "the result", 40);
        Host.Run();
        Result.OnExitButton();
        Pass(1);
        Assert.True(Result && Scenes.First<SurvivalRankPopup>() == null);
        Host.Until(() => Scenes.First<SurvivalRankPopup>(), "the places");
        Result.OnExitButton();
        ComeHome();
    }
}
