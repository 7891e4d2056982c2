using Game.Tests.Battle;

namespace Game.Tests.Developer;

public sealed class TiltTests : WholeContent
{
    [Fact]
    public void The_rider_turns_with_the_hand_and_stands_as_before_when_the_panel_closes()
    {
        PlayerEntry.SignIn();
        var rider = ModelManager.I.MyCharacter!.SkeletalSceneObject.Transform;
        var (panel, rest) = (new LobbyGyroTest(), rider.LocalRotation);
        panel.Show(true, Vec2.Zero);
        Input.Lean = Vec2.Zero;
        panel.Work();
        Assert.True(Quat.Angle(rest, rider.LocalRotation) < 0.1f);
        Input.Lean = new(1, 0);
        for (var i = 0; i < 100; i++) panel.Work();
        Assert.Equal(10, Quat.Angle(rest, rider.LocalRotation), 0.1f);
        panel.Show(false, Vec2.Zero);
        Assert.Equal(rest, rider.LocalRotation);
    }
}
