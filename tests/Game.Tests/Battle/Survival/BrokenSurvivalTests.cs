namespace Game.Tests.Battle.Survival;

/// <summary>Whatever the lines, the server or the other riders do, the player comes home.</summary>
public sealed class BrokenSurvivalTests : SurvivalTest
{
    public static TheoryData<Step> StepsWithALine => [.. Enum.GetValues<Step>().Where(step => step >= Step.Waiting)];

    [Theory, MemberData(nameof(StepsWithALine))]
    public void A_lost_line_to_the_room_leads_home(Step step)
    {
        GoOnTo(step);
        Run.Drop();
        ComeHome();
        GoOnTo(Step.Waiting);
    }

    [Fact]
    public void A_line_to_the_lobby_that_is_lost_while_riders_gather_leads_home()
    {
        GoOnTo(Step.Gathering);
        Server.Drop();
        ComeHome(60);
    }

    [Theory, InlineData(Step.LastSeconds), MemberData(nameof(StepsWithALine))]
    public void A_run_goes_on_to_its_end_without_the_lobby_which_is_asked_for_then(Step step)
    {
        GoOnTo(step);
        Server.Drop();
        GoOnTo(Step.Result);
        Scenes.First<SurvivalResultForm>()!.OnNextButton();
        GoOnTo(Step.Fighting);
        Assert.Equal((false, true), (NetOrin2.NevlinController.LobbyConnected, Run.Mine.Line!.IsOpen));
        Run.Mine.SetStrength(1);
        Run.His.Shoot();
        ComeHome();
    }

    [Theory, MemberData(nameof(StepsWithALine))]
    public void The_end_of_the_run_leads_home(Step step)
    {
        GoOnTo(step);
        Run.CallOff();
        ComeHome();
    }
}
