using Game.Tests;
using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>
/// Plays without a window and without sense: presses whatever can be reached, twice at times, presses Back, drags and types noise.
/// The same seed makes the same moves. With an even one he comes to the title as a new player, with an odd one he has played for weeks;
/// with 3, 7, 11 and so on he does so on the server of the tests, and with 7, 15, 23 and so on that server fails him time and again.
/// </summary>
internal sealed class RandomPlayer : IDisposable
{
    private const int FramesOfPatience = 60 * 30, MovesTold = 25, Kinds = 8;

    private static readonly string[] noise =
        ["", " ", "Ilse", "0", "-1", "99999999999", "[FF0000]red[-]", "{0}", "../..", "궁수", "🏹", "a\tb\u0007", new('W', 200)];
    private static readonly Key[] fightKeys = [Key.D1, Key.D2, Key.D3, Key.D4, Key.Q, Key.E, Key.F, Key.Escape];

    private static Order AnyCall => new("", true);

    private readonly HeadlessHost host;
    private readonly Random dice;
    private readonly Trail trail;
    private int framesWaited, framesWithoutChoice;

    private RandomPlayer(int seed, Trail trail)
    {
        (host, dice, this.trail) = (Stage.Headless(seed), new(seed), trail);
        BRRandom.Random.Srand(seed);
    }

    /// <summary>Whenever the game ends, the next seed of the same kind plays on.</summary>
    /// <param name="meddle">Called before each move.</param>
    /// <returns>What went wrong, with the way there; none when nothing did.</returns>
    public static string? Play(int moves, int seed, TextWriter report, Action? meddle = null)
    {
        var trail = new Trail();
        for (var own = seed; trail.Moves.Count < moves; own += Kinds)
            try
            {
                StaticState.Apart(() =>
                {
                    using var player = new RandomPlayer(own, trail);
                    player.Begin(isSeasoned: own % 2 != 0, isOnline: own % 4 == 3, isInTrouble: own % Kinds == 7);
                    while (trail.Moves.Count < moves && !player.host.HasQuit)
                    {
                        meddle?.Invoke();
                        player.Move();
                    }
                    return true;
                });
            }
            catch (EngineException fault)
            {
                var last = string.Join("\n  ", trail.Moves.TakeLast(MovesTold));
                return $"{fault.Message}\nSeed {seed}, after {trail.Moves.Count} moves. The last ones:\n  {last}";
            }
        var unseen = Stage.Screens.Except(trail.Seen).Select(type => type.Name).Order();
        report.WriteLine($"Seed {seed}: {trail.Moves.Count} moves, {trail.FightMoves} of them in fights, {trail.Presses.Count} controls.");
        report.WriteLine($"Never seen: {string.Join(", ", unseen)}");
        return null;
    }

    public void Dispose() => host.Dispose();

    private void Begin(bool isSeasoned, bool isOnline, bool isInTrouble)
    {
        if (!isSeasoned)
        {
            Scenes.Load("Main");
            return;
        }
        Downloads.Pretend();
        var way = Stage.Start(new Lobby(isOnline).Show());
        host.Until(() => !way.Running, "the lobby", 60);
        if (isInTrouble) TestServer.Running!.Trouble = Trouble;
    }

    /// <summary>About every tenth call is refused, never answered, answered late, or takes the line with it.</summary>
    private Order? Trouble() => dice.Next(40) switch
    {
        0 => AnyCall.Refuse(),
        1 => AnyCall.StaySilent(),
        2 => AnyCall.Late(dice.Next(1, 8)),
        3 => AnyCall.DropLine(),
        _ => null,
    };

    private void Move()
    {
        if (ClientBattleController.CheckIsBattleState() && Clock.Scale > 0 && dice.Next(4) > 0) Fight();
        else if (Choose() is not var (control, point)) WaitForChoice();
        else
        {
            framesWithoutChoice = 0;
            Use(control, point);
        }
        Pass(dice.Next(3) == 0 ? 1 : dice.Next(4, 20));
        if (!host.HasQuit && Books.Difference() is { } difference) throw new EngineException(difference);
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
                host.Press(point);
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

    /// <summary>An impatient player presses Back meanwhile.</summary>
    private void WaitForChoice()
    {
        const int frames = 10;
        if (dice.Next(10) == 0) host.Key(Key.Escape);
        Pass(frames);
        if ((framesWithoutChoice += frames) > FramesOfPatience)
            throw new EngineException($"Nothing is left to press in {UIManager.I.NowScene}");
    }

    private void Pass(int frames)
    {
        for (; frames > 0 && !host.HasQuit; frames--)
        {
            host.Run();
            // What comes from the disk takes as many frames as the computer is busy.
            host.Until(() => host.HasQuit || !World.Current.Side.IsAwaiting, "an answer from outside");
            if (Cover() is not { } cover) framesWaited = 0;
            else if (++framesWaited > FramesOfPatience) throw new EngineException($"The {cover} does not end");
        }
        trail.Seen.UnionWith(from part in Scenes.All<Component>() where part is BaseForm or BaseDialog or BaseTab select part.GetType());
    }

    private static string? Cover() =>
        LoadingViewerUtil.IsBattleLoading ? "loading screen"
        : UIManager.I.IsLoadingView() ? "wait for a request"
        : UIManager.BaseScene is not { } root ? null
        : root.maskTexture is { IsEnabled: true, Alpha: > 0 } ? "mask"
        : root.popupPanel.Below<FadeView>() ? "fade"
        : null;

    /// <summary>What he did and saw, over all starts of the game.</summary>
    private sealed class Trail
    {
        public List<string> Moves { get; } = [];
        public Dictionary<string, int> Presses { get; } = [];
        public HashSet<Type> Seen { get; } = [];
        public int FightMoves { get; set; }
    }

    private sealed class Lobby(bool isOnline) : LobbySheet
    {
        public override bool IsOnline => isOnline;
    }
}
