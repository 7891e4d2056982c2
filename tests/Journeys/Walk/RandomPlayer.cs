using Game.Tests.Guide;

namespace Journeys;

/// <summary>
/// Plays without a window and without sense: presses whatever can be reached, twice or for long at times, presses Back, drags, turns the
/// wheel, types noise, changes the window's size, leaves it and closes it. The same seed makes the same moves. With an even one he comes to
/// the title as a new player, with an odd one he has played for weeks; with 3, 7, 11 and so on he does so on the server of the tests. With
/// 7, 15, 23 and so on that server fails him time and again; with 11, 27, 43 and so on it is newer than the game. Every 16 seeds he reads
/// the next language, and is further on the road: near its beginning, in its middle, at its end.
/// </summary>
internal sealed partial class RandomPlayer : IDisposable
{
    private const int FramesOfPatience = 60 * 30, MovesTold = 25, Kinds = 16, NewOnes = 6;

    /// <summary>Soon after the beginning of the road, in its middle, and where it ends.</summary>
    private static readonly int[] lastStages = [14, 45, 80];
    private static readonly string[] languages = ["EN", "KO", "TH", "VI", "UG", "JA", "ZH_TW", "ZH_CN"];

    private static Order AnyCall => new("", true);

    private readonly HeadlessHost host;
    private readonly Random dice;
    private readonly Trail trail;
    private int framesWaited, framesWithoutChoice;
    /// <summary>Until then the server of the tests answers nothing.</summary>
    private double lateUntil;
    /// <summary>Not from a sheet, which shows more than its account has.</summary>
    private bool keepsBooks;

    private RandomPlayer(int seed, Trail trail)
    {
        Stage.Language = languages[seed / Kinds % languages.Length];
        (host, dice, this.trail) = (Stage.Headless(seed), new(seed), trail);
        StaticState.Seed(seed);
        EngineLog.Written += (text, _, kind) =>
        {
            if (kind == LogKind.Warning) trail.Warnings.Add(text);
        };
    }

    /// <summary>
    /// Whenever the game ends, the next seed of the same kind plays on: without a server with what the last one has saved, and in the next
    /// language.
    /// </summary>
    /// <param name="meddle">Called before each move.</param>
    /// <param name="screen">The sheet that he begins with; without one he begins at the title or in the lobby.</param>
    /// <returns>What went wrong, with the way there; none when nothing did.</returns>
    public static string? Play(int moves, int seed, TextWriter report, Action? meddle = null, string? screen = null)
    {
        var trail = new Trail();
        var disk = new Dictionary<string, byte[]>();
        for (var own = seed; trail.Moves.Count < moves; own += Kinds)
            try
            {
                StaticState.Apart(() =>
                {
                    using var player = new RandomPlayer(own, trail);
                    if (screen is not null) player.Await(Registered<Sheet>.Make(screen)!);
                    else if (disk.Count > 0) ComeBack(disk);
                    else
                        player.Begin(own % 2 != 0 ? lastStages[own / Kinds % lastStages.Length] : 0,
                            own % 4 == 3, own % 8 == 7, own % Kinds == 11 ? new(own, NewOnes) : null);
                    player.keepsBooks = screen is null;
                    while (trail.Moves.Count < moves && !player.host.HasQuit)
                    {
                        meddle?.Invoke();
                        player.Move();
                    }
                    if (player.keepsBooks) Leave(disk);
                    return true;
                });
            }
            catch (EngineException fault)
            {
                trail.Tell(seed, report);
                return $"{fault.Message}\nThe last moves:\n  {string.Join("\n  ", trail.Moves.TakeLast(MovesTold))}";
            }
        trail.Tell(seed, report);
        return null;
    }

    public void Dispose()
    {
        Stage.Language = languages[0];
        host.Dispose();
    }

    /// <param name="lastStage">0: he comes to the title as a new player.</param>
    private void Begin(int lastStage, bool isOnline, bool isInTrouble, Novelties? novelties)
    {
        if (lastStage == 0)
        {
            Stage.ChooseLanguage();
            Scenes.Load("Main");
            return;
        }
        Await(new Start(lastStage, isOnline, novelties, dice.Next(3)));
        if (isInTrouble) TestServer.Running!.Trouble = Trouble;
    }

    private static void ComeBack(Dictionary<string, byte[]> disk)
    {
        SavedRun.Bring(disk);
        Scenes.Load("Main");
    }

    private static void Leave(Dictionary<string, byte[]> disk)
    {
        if (Audit.Loss() is { } loss) throw new EngineException(loss);
        if (Rpc.I.LobbyOfflineProxy is not null) SavedRun.Keep(disk);
    }

    private void Await(Sheet sheet)
    {
        Downloads.Pretend();
        var way = Stage.Start(sheet.Show());
        host.Until(() => !way.Running, "the screen to begin with", 60);
    }

    /// <summary>
    /// About every tenth call is refused, never answered, answered late, or takes the line with it. Answers keep the order of their calls.
    /// </summary>
    private Order? Trouble(Call call)
    {
        // Without these the game cannot know what the player has.
        var readsBag = call.Name is nameof(InventoryRpc.Iface.GetInventoryItem) or nameof(InventoryRpc.Iface.GetStartChargeTime);
        var fate = dice.Next(40) switch
        {
            0 when !readsBag => "is refused",
            1 => "finds no answer",
            2 => "is answered late",
            3 => "loses its line",
            _ => "",
        };
        if (fate != "" && trail.Moves.Count > 0) trail.Moves[^1] += $"; {call.Name} {fate}";
        if (fate == "is answered late") lateUntil = Math.Max(lateUntil, Clock.RealNow + dice.Next(1, 8));
        var delay = (float)((lateUntil += 2 * Clock.RealFrameTime) - Clock.RealNow);
        return fate switch
        {
            "is refused" => AnyCall.Refuse(),
            "finds no answer" => AnyCall.StaySilent(),
            "loses its line" => AnyCall.DropLine(),
            _ => delay > 0 ? AnyCall.Late(delay) : null,
        };
    }

    private void Move()
    {
        if (HasPatience()) return;
        Distract();
        if (host.HasQuit) return;
        if (IsInFight && dice.Next(4) > 0) Fight();
        else if (Choose() is not var (control, point)) WaitForChoice();
        else
        {
            framesWithoutChoice = 0;
            Use(control, point);
        }
        Pass(dice.Next(3) == 0 ? 1 : dice.Next(4, 20));
        if (!keepsBooks || host.HasQuit) return;
        if (Books.Saved is { } account && Audit.Flaw(account) is { } flaw) throw new EngineException(flaw);
        if (Books.Difference() is null) return;
        // The lobby may be about to ask what a battle has used up.
        Pass(30);
        if (!host.HasQuit && Books.Difference() is { } difference) throw new EngineException(difference);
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
}
