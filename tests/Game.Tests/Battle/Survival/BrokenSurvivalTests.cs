namespace Game.Tests.Battle.Survival;

/// <summary>Whatever the lines, the server or the other riders do, the player comes home.</summary>
public sealed class BrokenSurvivalTests : SurvivalTest
{
    public static TheoryData<Step> Steps => [.. Enum.GetValues<Step>().Where(step => step > Step.Lobby)];
    public static TheoryData<Step> StepsWithALine => [.. Enum.GetValues<Step>().Where(step => step >= Step.Waiting)];

    [Theory, MemberData(nameof(StepsWithALine))]
    public void A_lost_line_to_the_room_leads_home(Step step)
    {
        GoOnTo(step);
        Run.Drop();
        ComeHome();
        GoOnTo(Step.Waiting);
    }

    [Theory, MemberData(nameof(Steps))]
    public void A_lost_line_to_the_lobby_leads_home(Step step)
    {
        GoOnTo(step);
        Server.Drop();
        Pass(5);
        if (step == Step.Gathering) SurvivalManager.I.LeaveSurvival();
        else Run.CallOff();
        ComeHome(150);
    }

    [Theory, MemberData(nameof(StepsWithALine))]
    public void The_end_of_the_run_leads_home(Step step)
    {
        GoOnTo(step);
        Run.CallOff();
        ComeHome();
    }
}
