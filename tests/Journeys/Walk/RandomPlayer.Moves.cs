using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>What he does in one move.</summary>
internal sealed partial class RandomPlayer
{
    private static readonly string[] noise =
        ["", " ", "Ilse", "0", "-1", "99999999999", "[FF0000]red[-]", "{0}", "../..", "궁수", "🏹", "a\tb\u0007", new('W', 200)];
    private static readonly Key[] fightKeys = [Key.D1, Key.D2, Key.D3, Key.D4, Key.Q, Key.E, Key.F, Key.Escape];

    /// <summary>
    /// Chance alone would never wait until a survival has gathered its riders, nor come back on another day. True when that was the move.
    /// </summary>
    private bool HasPatience()
    {
        if (SurvivalUtil.bMatchStart && !SurvivalUtil.bInnerBattle && dice.Next(20) == 0)
        {
            trail.Moves.Add("wait for the other riders");
            Pass(60 * 60);
            return true;
        }
        if (dice.Next(700) > 0 || MainSceneManager.Instance.OrNull()?.IsStanding != true) return false;
        var days = dice.Next(1, 8);
        trail.Moves.Add($"leave the game for {days} days");
        host.SkipTo(Clock.Local.AddDays(days));
        NetworkExceptionPolicyUtil.RestartApplication();
        return true;
    }

    /// <summary>At times the player puts another window beside the game, or has more room for it.</summary>
    private void ChangeWindow()
    {
        if (dice.Next(25) > 0) return;
        var (width, height) = dice.Next(3) == 0 ? Stage.Usual : Stage.Shapes[dice.Next(Stage.Shapes.Length)];
        trail.Moves.Add($"a window of {width} x {height}");
        Window.Resize(width, height, false);
    }

    /// <summary>
    /// What he has pressed seldom draws him more, so that he gets around. At times he follows the golden buttons, which lead to the fights.
    /// Asked whether to quit, he stays.
    /// </summary>
    private (SceneObject, Vec2)? Choose()
    {
        var sight = new Sight();
        var followsGold = dice.Next(6) == 0;
        var controls = sight.Touchable
            .Where(o => o.Components.Any(part => part is IClick or IPress or IDrag && part.IsEnabled) && !IsQuit(o))
            .OrderByDescending(o => followsGold && IsGolden(o))
            .ThenBy(o => dice.NextSingle() * (1 + trail.Presses.GetValueOrDefault(o.Path)));
        foreach (var control in controls)
            if (sight.WhereToPress(control) is { } point) return (control, point);
        return null;
    }

    private static bool IsQuit(SceneObject control) => control.Name == "Quit" && control.Above<GameClosePopup>() != null;

    private static bool IsGolden(SceneObject control) => control.Get<Sprite>().OrNull()?.Picture == "btn_gold";

    private void Use(SceneObject control, Vec2 point)
    {
        var (path, takesText) = (control.Path, control.Get<TextInput>() != null);
        trail.Presses[path] = trail.Presses.GetValueOrDefault(path) + 1;
        switch (dice.Next(100))
        {
            case < 10:
                trail.Moves.Add("Back");
                host.Key(Key.Escape);
                break;
            case < 18:
                var by = new Vec2(dice.Next(-400, 400), dice.Next(-400, 400));
                trail.Moves.Add($"drag {path} by {by}");
                host.Drag(point, by);
                break;
            case < 30:
                trail.Moves.Add($"press twice {path}");
                host.Press(point);
                if (!host.HasQuit) host.Press(point);
                break;
            case var roll:
                trail.Moves.Add($"press {path}");
                host.Press(point);
                if (takesText || roll > 97) Type();
                break;
        }
    }

    private void Type()
    {
        var text = noise[dice.Next(noise.Length)];
        trail.Moves[^1] += $", type '{text[..Math.Min(text.Length, 20)]}'";
        host.Type(text);
        if (dice.Next(2) == 0) host.Key(Key.Return);
    }

    /// <summary>Well enough to win some fights.</summary>
    private void Fight()
    {
        var key = fightKeys[dice.Next(fightKeys.Length)];
        var hand = new Hand(host) { Goal = dice.Next(5) == 0 ? HitPoint.None : HitPoint.Head };
        trail.Moves.Add($"{key}, then shoot at {hand.Goal}");
        trail.FightMoves++;
        framesWithoutChoice = 0;
        host.Key(key);
        for (var frames = dice.Next(10, 240); frames > 0 && !host.HasQuit; frames--)
        {
            hand.Move();
            Pass(1);
        }
        hand.Rest();
    }
}
