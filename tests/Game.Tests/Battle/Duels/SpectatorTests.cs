namespace Game.Tests.Battle.Duels;

public sealed class SpectatorTests : DuelTest
{
    [Fact]
    public void The_people_of_an_arena_leap_when_an_arrow_strikes_and_stand_again()
    {
        RideIn();
        Harden(Room.Me!, Room.Enemy!);
        var groups = MapEngine.I.Spectators!.Transform.Children;
        Assert.Equal(0, Highest());
        Play(() => Highest() > 0.1f, "a leap", 60);
        BattleAllEvent.FireEvtDestroyAI();
        Host.Until(() => Highest() == 0, "the end of it", 5);

        float Highest() => groups.Max(group => group.LocalPosition.Y);
    }
}
