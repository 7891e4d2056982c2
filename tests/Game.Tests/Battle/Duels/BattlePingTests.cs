/*
 * Checks two kinds of sign over the battle screen: the warning of a slow line, which an answered
 * check has to remove, and the marks of a SmartPingPool, which follow a target for a while.
 */
namespace Game.Tests.Battle.Duels;

public sealed class BattlePingTests : DuelTest
{
    [Fact]
    public void A_room_that_answers_at_once_takes_the_sign_of_a_slow_line_away()
    {
        RideIn();
        Host.Run(15);
        // Forced on first, or its absence at the end would prove nothing.
        PingCheck.I.ShowDisconnect();
        PingCheck.I.BattlePingCheck();
        Host.Run(5);
        Assert.False(PingCheck.I.PingSprite!.IsOn);
    }

    [Fact]
    public void More_marks_than_were_prepared_follow_their_target_and_go_after_two_seconds_even_without_it()
    {
        RideIn();
        var (pool, target) = (new SceneObject("Pool").Add<SmartPingPool>(), new SceneObject("Target").Transform);
        pool.Transform.MoveUnder(BattleUIManager.BaseScene.Transform, false);
        pool.InitObject();
        target.MoveUnder(MainCamera.I.Transform, false);
        // Fixed to the camera, 2 to the right at a depth of 10, so the place on the screen is
        // known.
        target.LocalPosition = new(2, 0, 10);
        for (var i = 0; i < 11; i++) pool.Ping(target);
        Host.Run(30);
        Assert.All(pool.Transform.Children, mark => Assert.InRange(mark.LocalPosition.X, 140, 170));
        target.Owner.Destroy();
        // After 55 frames the marks are still there without their target; after 65 they are gone.
        Host.Run(25);
        Assert.Equal(11, Shown());
        Host.Run(10);
        // A new ping takes one of the hidden marks, so the count of children stays at 11.
        pool.Ping(MainCamera.I.Transform);
        Assert.Equal((1, 11), (Shown(), pool.Transform.ChildCount));

        int Shown() => pool.Transform.Children.Count(mark => mark.Owner.IsActive);
    }
}
