/*
 * Carries out single moves of the random player, with chance taken from the seeded dice. Move
 * first asks HasPatience, which may use up the whole move, then lets Distract disturb the window,
 * and then either fights or has Choose find a control for Use to work on. Each action writes its
 * line into trail.Moves before it acts, so the account of a failure ends with the move that caused
 * it. Time goes by in Pass, which stops early once the game has quit. An added or reordered roll
 * of the dice changes what every seed plays.
 */
using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>What he does in one move.</summary>
internal sealed partial class RandomPlayer
{
    private static readonly string[] noise =
        ["", " ", "Ilse", "0", "-1", "99999999999", "[FF0000]red[-]", "{0}", "../..", "궁수", "🏹", "a\tb\u0007", new('W', 200)];
    private static readonly Key[] fightKeys = [Key.D1, Key.D2, Key.D3, Key.D4, Key.Q, Key.E, Key.F, Key.Escape];
    /// <summary>
    /// Escape is left out because Use has a case of its own for Back.
    /// </summary>
    private static readonly Key[] keys = [.. Enum.GetValues<Key>().Where(key => key is > Key.Escape and < Key.F1)];

    /// <summary>
    /// While the clock stands still a battle does not count as a fight, so Move turns to the
    /// controls on the screen instead.
    /// </summary>
    private static bool IsInFight => ClientBattleController.CheckIsBattleState() && Clock.Scale > 0;
    private static bool IsSearching => MainStorage.PVPMatchingRoomForm || Scenes.First<RaidSearchPopup>();

    /// <summary>
    /// Chance alone would never wait until others have gathered for a fight, nor come back on another day. True when that was the move.
    /// </summary>
    private bool HasPatience()
    {
        var isAlone = SurvivalUtil.bMatchStart && !SurvivalUtil.bInnerBattle;
        // The roll is one in 12 while he waits for others and one in 150 otherwise. Alone in a
        // started match he waits 3,600 frames, else between 60 and 899.
        if (dice.Next(isAlone || IsSearching ? 12 : 150) == 0)
        {
            trail.Moves.Add("wait");
            Pass(isAlone ? 60 * 60 : dice.Next(60, 60 * 15));
            return true;
        }
        // Only a roll of 0 goes on, and only while the main scene is standing. The clock then
        // skips one to seven days before the restart, so the game starts up on the new day.
        if (dice.Next(700) > 0 || MainSceneManager.Instance.OrNull()?.IsStanding != true) return false;
        var days = dice.Next(1, 8);
        trail.Moves.Add($"leave the game for {days} days");
        host.SkipTo(Clock.Local.AddDays(days));
        NetworkExceptionPolicyUtil.RestartApplication();
        return true;
    }

    /// <summary>At times the player puts another window beside the game or before it, lets the computer sleep, or has enough.</summary>
    private void Distract()
    {
        // Of 1000 rolls, 0 to 39 change the window, 40 to 44 minimise it, 45 to 47 sleep and 48
        // closes it; the other 951 do nothing.
        switch (dice.Next(1000))
        {
            case < 40: ChangeWindow(); break;
            case < 45: BeAway(); break;
            case < 48:
                var seconds = dice.Next(2, 4000);
                trail.Moves.Add($"sleep for {seconds} s");
                host.Sleep(seconds);
                break;
            case 48:
                trail.Moves.Add("close the window");
                host.CloseWindow();
                host.Run();
                break;
        }
    }

    private void BeAway()
    {
        trail.Moves.Add("minimise the window for a while");
        host.Minimise();
        // Pass ends early if the game quits; the window is restored all the same.
        Pass(dice.Next(1, 200));
        host.Minimise(false);
    }

    private void ChangeWindow()
    {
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
        // The lowest weight comes first. A control pressed four times draws from 0 to 5, a fresh
        // one from 0 to 1, so a draw of 0.5 gives 2.5 against 0.5. When he follows gold, the
        // golden buttons come before the others and the weights only order each group.
        var controls = sight.Touchable
            .Where(o => o.Components.Any(part => part is IClick or IPress or IDrag && part.IsEnabled) && !IsQuit(o))
            .OrderByDescending(o => followsGold && IsGolden(o))
            .ThenBy(o => dice.NextSingle() * (1 + trail.Presses.GetValueOrDefault(o.Path)));
        // Touchable also lists covered controls, so the first one with a point that really takes
        // the touch wins. None at all sends Move to WaitForChoice.
        foreach (var control in controls)
            if (sight.WhereToPress(control) is { } point) return (control, point);
        return null;
    }

    private static bool IsQuit(SceneObject control) => control.Name == "Quit" && control.Above<GameClosePopup>() != null;

    private static bool IsGolden(SceneObject control) => control.Get<Sprite>().OrNull()?.Picture == "btn_gold";

    private void Use(SceneObject control, Vec2 point)
    {
        // Both are read before the press, which may take the control off the screen.
        var (path, takesText) = (control.Path, control.Get<TextInput>() != null);
        // The count rises whatever the roll then does, even for Back.
        trail.Presses[path] = trail.Presses.GetValueOrDefault(path) + 1;
        // The rolls give Back 10 in 100, drag 8, double press 12, hold 6, wheel 3, a key 2, and a
        // plain press the remaining 59.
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
                // The first press may have ended the game.
                if (!host.HasQuit) host.Press(point);
                break;
            case < 36:
                trail.Moves.Add($"hold {path}");
                Hold(point);
                break;
            case < 39:
                var steps = dice.Next(-9, 10);
                trail.Moves.Add($"turn the wheel by {steps} over {path}");
                host.Roll(point, steps);
                break;
            case < 41:
                var key = keys[dice.Next(keys.Length)];
                trail.Moves.Add($"press the key {key}");
                host.Key(key);
                break;
            case var roll:
                trail.Moves.Add($"press {path}");
                host.Press(point);
                // A text field is typed into after each plain press; elsewhere only rolls 98 and
                // 99 type, where nothing may be listening.
                if (takesText || roll > 97) Type();
                break;
        }
    }

    /// <summary>The finger stays for a while, and at times something else happens meanwhile.</summary>
    private void Hold(Vec2 point)
    {
        host.PointAt(point);
        host.HoldButton(true);
        Pass(dice.Next(1, 60));
        // Half of the rolls, 4 to 7, just go on holding.
        switch (dice.Next(8))
        {
            case 0:
                // Extending the last line keeps this one move, as Play counts the lines towards
                // its limit.
                trail.Moves[^1] += ", press Back meanwhile";
                host.Key(Key.Escape);
                break;
            case 1:
                trail.Moves[^1] += ", slide away";
                host.PointAt(new Vec2(dice.Next(Window.Width), dice.Next(Window.Height)));
                break;
            case 2:
                trail.Moves[^1] += ", use the other button too";
                host.Steer(new(dice.Next(-200, 200), dice.Next(-200, 200)));
                Pass(2);
                host.EndSteering();
                break;
            case 3: BeAway(); break;
        }
        Pass(dice.Next(1, 20));
        host.HoldButton(false);
        // One more frame lets the game see the release before the next move.
        Pass(1);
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
        var hand = new Hand(host) { Goal = dice.Next(5) == 0 ? HitPoint.None : HitPoint.Head, UsesButton = dice.Next(4) == 0 };
        trail.Moves.Add($"{key}, then shoot at {hand.Goal}");
        trail.FightMoves++;
        // A fight counts as something to do, so the patience of WaitForChoice starts afresh.
        framesWithoutChoice = 0;
        host.Key(key);
        // Now and then he means to win.
        var frames = dice.Next(15) == 0 ? 60 * 90 : dice.Next(10, 240);
        // The key pressed before may pause or leave the battle, which ends the loop at once.
        for (; frames > 0 && !host.HasQuit && IsInFight; frames--)
        {
            hand.Move();
            Pass(1);
        }
        hand.Rest();
    }
}
