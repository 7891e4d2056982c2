namespace Game.Tests.Battle.Survival;

public sealed class TeamDuringSurvivalTests : SurvivalTest
{
    /// <summary>Who only waits for others leaves them for it, a run that has begun goes on.</summary>
    [Theory]
    [InlineData(Step.Gathering)]
    [InlineData(Step.LastSeconds)]
    [InlineData(Step.Waiting)]
    [InlineData(Step.Fighting)]
    public void A_team_that_takes_him_in_stands_before_him_when_he_is_free(Step step)
    {
        GoOnTo(step);
        var team = Server.World["Batu"].Team!;
        team.TakeIn(Player);
        if (step > Step.Gathering)
        {
            GoOnTo(Step.Fighting);
            Run.Mine.SetStrength(1);
            Run.His.Shoot();
        }
        ComeHome();
        Assert.Equal(team.Members.Count, TeamRoomPopup.Instance!.GetTeamNumber());
    }
}
