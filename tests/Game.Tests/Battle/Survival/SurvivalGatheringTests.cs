namespace Game.Tests.Battle.Survival;

/// <summary>The wait for a survival, which may end in many ways.</summary>
public sealed class SurvivalGatheringTests : SurvivalTest
{
    private static int Arrows => Player.Rider.Player.GoldenArrow;

    [Fact]
    public void A_match_that_is_left_gives_its_arrows_back_and_another_can_be_joined()
    {
        var arrows = Arrows;
        GoOnTo(Step.Gathering);
        Assert.True(Arrows < arrows);
        Press("LeaveOthers", "PermissionButton/Ok");
        AwaitTheEnd();
        Assert.Equal(arrows, Arrows);
        RideOutAgain();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_decides_to_leave_in_the_last_seconds_is_held_to_his_word_as_long_as_the_match_holds(bool fallsApart)
    {
        GoOnTo(Step.Gathering);
        Press("LeaveOthers");
        GoOnTo(Step.LastSeconds);
        Press("PermissionButton/Ok");
        OpenBox()!.OnBack();
        if (!fallsApart)
        {
            GoOnTo(Step.Fighting);
            return;
        }
        Mine.Gathering!.Expire();
        AwaitTheEnd();
        RideOutAgain();
    }

    [Fact]
    public void A_start_that_is_pressed_twice_asks_once()
    {
        Press("Adventure", "Body/Survival");
        Server.Next("MatchRequest").Late(3);
        var form = (SurvivalForm)Screen!;
        for (var i = 0; i < 3; i++)
        {
            form.Click_Start();
            OpenBox().OrNull()?.Click_ButtonCancel();
            Pass(0.5f);
        }
        Host.Until(() => SurvivalUtil.bMatchStart, "the others");
        Assert.Single(Server.CallsOf("MatchRequest"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_request_that_is_refused_or_forgotten_leaves_the_player_in_the_survivals_lobby(bool isRefused)
    {
        var order = Server.Next("MatchRequest");
        _ = isRefused ? order.Refuse() : order.Answer(null);
        Press("Adventure", "Body/Survival", "obj_StartButtonStart", "PermissionButton/Cancel");
        AwaitTheEnd(70);
        RideOutAgain();
    }

    [Fact]
    public void A_request_that_nobody_hears_leads_home()
    {
        Server.Next("MatchRequest").StaySilent();
        Press("Adventure", "Body/Survival", "obj_StartButtonStart", "PermissionButton/Cancel");
        ComeHome(60);
        GoOnTo(Step.Gathering);
    }

    [Fact]
    public void When_the_mode_closes_over_those_who_wait_they_ride_another_time()
    {
        GoOnTo(Step.Gathering);
        Settings.Change(SystemVariable.SurvivalCloseTimeM, 0);
        Pass(2);
        Assert.True(((SurvivalForm)Screen!).LeaveOthers.Owner.InScene);
        Mine.Gathering!.Expire();
        AwaitTheEnd();
        Assert.True(((SurvivalForm)Screen!).obj_StartButtonOff.InScene);
        Settings.Change(SystemVariable.SurvivalCloseTimeM, 60);
        Pass(2);
        RideOutAgain();
    }

    private void RideOutAgain()
    {
        Press("obj_StartButtonStart", "PermissionButton/Cancel");
        Host.Until(() => SurvivalUtil.bMatchStart, "the others");
    }

    private void AwaitTheEnd(float seconds = 5) => Host.Until(() =>
    {
        OpenBox().OrNull()?.OnBack();
        return Screen is SurvivalForm && !UIManager.I.IsLoadingView()
            && (SurvivalUtil.eSurvivalState, SurvivalUtil.IsMatchingAlreadyRequested) == (SurvivalUtil.SURVIVAL_STATE.LOBBY_JOIN, false);
    }, "the survival's lobby", seconds);
}
