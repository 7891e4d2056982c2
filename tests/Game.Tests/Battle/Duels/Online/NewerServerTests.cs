namespace Game.Tests.Battle.Duels;

/// <summary>A server that was updated before the game: nobody there owns a thing that the game's tables know.</summary>
public sealed class NewerServerTests : OnlineDuelTest
{
    private const int NewWayToRide = 99;

    public NewerServerTests()
    {
        Server.World.Novelties = new(1, 1);
        Server.SignIn();
        GoToMainScreen();
    }

    [Fact]
    public void Riders_with_new_gear_fight_a_duel_that_is_kept()
    {
        GoOnTo(Step.Matched);
        His.Status.vehiclePatternId = NewWayToRide;
        His.SetStrength(1);
        GoOnTo(Step.Fighting);
        Play(() => Scenes.First<PVPResultForm>(), "the result", 30);
        ComeHome(booked: 1);
        Assert.Single(RecentBattleRecord.I.GetListWithLoading());
    }

    [Fact]
    public void A_rider_with_new_gear_rides_out_to_a_stage()
    {
        StageStart.Begin(l_Stage.Find(1)!, static failure => throw failure);
        AwaitFight();
        PlayToTheEnd();
    }
}
