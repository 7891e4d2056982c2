/*
 * Lets a team take the player in at each step of a match and checks that the team's room is there
 * once he is home.
 */
namespace Game.Tests.Battle.Duels;

public sealed class TeamDuringDuelTests : OnlineDuelTest
{
    public static TheoryData<Step> Steps => [.. Enum.GetValues<Step>()];

    /// <summary>A search is called off for it, a fight is not.</summary>
    [Theory, MemberData(nameof(Steps))]
    public void A_team_that_takes_him_in_stands_before_him_when_he_is_free(Step step)
    {
        GoOnTo(step);
        var team = Server.World["Batu"].Team!;
        team.TakeIn(Player);
        // Lobby and Searching lead home with 0 matches booked, Matched and later with 1.
        var isFought = step > Step.Searching;
        if (isFought)
        {
            GoOnTo(Step.Fighting);
            His.Leave();
            AwaitResult();
        }
        ComeHome(booked: isFought ? 1 : 0);
        Assert.Equal(team.Members.Count, TeamRoomPopup.Instance!.GetTeamNumber());
    }
}
