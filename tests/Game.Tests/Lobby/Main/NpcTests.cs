namespace Game.Tests;

public class NpcTests : GameTest
{
    [Fact]
    public void A_figure_reacts_once_at_a_time_and_then_rests()
    {
        foreach (var npc in new LobbyNpc[] { Make<LobbyNpcHelper>(), Make<LobbyNpcLionKing>() })
        {
            Assert.Equal((true, false), (npc.Reaction(), npc.Reaction()));
            Host.Run(90);
            Assert.True(npc.NPCAnimation.IsPlaying("Idle"));
        }
    }

    [Fact]
    public void The_alchemist_puts_his_pot_away_after_a_greeting_whatever_he_does_next()
    {
        var npc = Make<LobbyNpcAlchemist>();
        (npc.potObj, npc.HelloPotHideTimeSec) = (new("Pot"), 1);
        npc.Hello();
        npc.Stir();
        Assert.True(npc.potObj.IsActive);
        Host.Run(45);
        Assert.False(npc.potObj.IsActive);
    }

    private static T Make<T>() where T : LobbyNpc, new()
    {
        var figure = new SceneObject("Figure");
        var player = figure.Add<ClipPlayer>();
        player.PlayOnShow = false;
        foreach (var name in new[] { "Idle", "Reaction", "Hello", "Stir" })
        {
            var clip = Clip.Make(name, WrapMode.Once);
            clip.SetCurve("", typeof(Transform), "localScale.x", Curve.Straight(0, 1, 0.5f, 2));
            player.AddClip(clip, name);
        }
        return figure.Add<T>();
    }
}
