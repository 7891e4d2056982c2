using System.Collections.Concurrent;

namespace Journeys;

/// <summary>Opens the real window for sheets and measurements.</summary>
internal static class Stage
{
    /// <summary>Where the built content, pictures and reports go.</summary>
    public static readonly string Artifacts = Environment.GetEnvironmentVariable("ARTIFACTS") ?? Path.GetFullPath("artifacts");

    /// <summary>The two shapes of the window in which every screen must hold.</summary>
    public static readonly (int Width, int Height) Usual = (1280, 720), Wide = (1600, 720);
    /// <summary>What window managers make of a window: beside another one, in a corner, and so on.</summary>
    public static readonly (int Width, int Height)[] Shapes = [Wide, (960, 1050), (520, 1000), (800, 600), (640, 360), (1900, 540)];

    /// <summary>The language of the sheet that is shown.</summary>
    public static string Language { get; set; } = nameof(LocalLanguage.EN);

    /// <summary>All screens, dialogs and tabs of the game.</summary>
    public static IEnumerable<Type> Screens => typeof(GameManager).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && new[] { typeof(BaseForm), typeof(BaseDialog), typeof(BaseTab) }.Any(type.IsSubclassOf));

    public static int Play(string name) => Registered<Journey>.Make(name) is { } journey ? Play(journey) : Unknown<Journey>(name);

    /// <summary>Ends at the first error that the engine logs.</summary>
    public static int Play(Journey journey)
    {
        var isWell = true;
        InWindow(journey.Scene, Steps());
        return isWell ? 0 : 1;

        IEnumerator Steps()
        {
            EngineLog.Written += (_, _, kind) =>
            {
                if (kind is LogKind.Warning or LogKind.Message) return;
                isWell = false;
                Window.Quit();
            };
            yield return journey.Play();
        }
    }

    /// <summary>Opens the fight that a developer asks for; from then on the game goes on as usual, until the window is closed.</summary>
    /// <param name="settings">As in the console: see <see cref="OfflineProxyBattleLoader"/>.</param>
    public static int Fight(string[] settings)
    {
        var result = 0;
        InWindow("", Steps());
        return result;

        IEnumerator Steps()
        {
            DeveloperBuild.IsOn = true;
            Downloads.Pretend();
            yield return EnterGame();
            try
            {
                InGameConsole.Commands.Run($"fight {string.Join(' ', settings)}", static (_, _) => { });
            }
            catch (ArgumentException e)
            {
                Console.Error.WriteLine(e.Message);
                result = 2;
                yield break;
            }
            DeveloperRoom.Open();
            DeveloperRoom.Current!.Show<OfflineProxyBattleTool>();
            yield return Wait.Until(static () => false);
        }
    }

    /// <summary>As if the player had chosen it at an earlier start.</summary>
    public static void ChooseLanguage()
    {
        OptionInfo.I.Data.ConfirmLang = true;
        LocalSwitch.SetLocalLanguageState(Language);
    }

    /// <summary>Loads the tables and stands where the game stands before a sign-in.</summary>
    public static IEnumerator EnterGame()
    {
        ChooseLanguage();
        var game = GameManager.I;
        game.SetScene(SceneType.LoginNetTest, null);
        yield return new l_TableLoader().LoadData(game, MigrationConfig.URL_Tableinfo());
    }

    /// <summary>From an empty scene into a new rider's first stage, past title and lobby; ends when the fight has begun.</summary>
    public static IEnumerator FirstFight()
    {
        Downloads.Pretend();
        yield return EnterGame();
        PlayerEntry.SignIn();
        CutSceneManager.I.SkipsBattleScenes = true;
        StageStart.Begin(StageStart.Next, static failure => EngineLog.Write(failure, "the first fight"));
        yield return Wait.Until(static () => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
    }

    /// <summary>
    /// Runs the steps in the window, from the scene, and closes it at their end. It does not wait for the screen, which nobody wants to
    /// measure.
    /// </summary>
    public static void InWindow(string scene, IEnumerator steps, bool isStepped = false)
    {
        ContentTypes.Register(typeof(GameManager).Assembly);
        WindowHost.Run("Archery Battle", Path.Combine(Artifacts, "content"), scene, Begin, isStepped);

        void Begin()
        {
            Window.VSync = false;
            Start(ToTheEnd(steps));
        }
    }

    /// <summary>The built game without a window, in a data folder of its own.</summary>
    public static HeadlessHost Headless(int seed = 1)
    {
        ContentTypes.Register(typeof(GameManager).Assembly);
        return new(Path.Combine(Artifacts, "content"), seed: seed);
    }

    /// <summary>Runs the steps on an object that outlasts the scenes. Film and lessons count as seen, unless they take that back.</summary>
    public static StepRoutine Start(IEnumerator steps)
    {
        Preferences.Set(IntroVideoManager.IntroVideoPlayed, 1);
        TutorialManager.I.SkipsLessons = true;
        return (Scenes.First<Runner>() ?? new SceneObject("Stage") { Survives = true }.Add<Runner>()).StartRoutine(steps);
    }

    /// <summary>The sheets that have one of the words in their names, or all; "=NAME" is exactly that one.</summary>
    public static List<string> SheetsWith(string[] words) =>
    [
        .. Registered<Sheet>.All.Keys.Where(name => words.Length == 0
            || words.Any(word => word == "=" + name || name.Contains(word, StringComparison.OrdinalIgnoreCase))),
    ];

    /// <summary>Deals the names out to processes of this program, so many to each, and answers what those printed that failed.</summary>
    public static string SideBySide(IEnumerable<string> names, int share, Func<string[], string[]> command)
    {
        var hands = Math.Max(1, Environment.ProcessorCount * 3 / 4);
        var shares = Partitioner.Create(names.Chunk(share), EnumerablePartitionerOptions.NoBuffering);
        return string.Concat(shares.AsParallel().WithDegreeOfParallelism(hands).Select(some =>
        {
            var output = new StringWriter();
            return OwnProcess.Run(command(some), output) is var status and not 0
                ? $"{output}({string.Join(' ', some)} ended with {status})\n"
                : "";
        }));
    }

    /// <summary>A bundle of the built content, wherever the content server has it.</summary>
    public static ContentBundle Bundle(string name) => ContentBundle.Open(
        Directory.GetFiles(Path.Combine(Artifacts, "content"), name + ".assetbundle", SearchOption.AllDirectories).Single())!;

    /// <summary>Names those that have the word in them, or else all.</summary>
    public static int Unknown<T>(string name) where T : class
    {
        var known = Registered<T>.All.Keys.ToList();
        if (known.FindAll(one => one.Contains(name, StringComparison.OrdinalIgnoreCase)) is { Count: > 0 } alike) known = alike;
        return Unknown(typeof(T).Name.ToLowerInvariant(), name, known);
    }

    /// <param name="name">Empty if none was asked for.</param>
    public static int Unknown(string kind, string name, IEnumerable<string> known)
    {
        var answer = name == "" ? $"Which {kind}?" : $"There is no {kind} '{name}'.";
        Console.Error.WriteLine($"{answer} There are: {string.Join(", ", known)}");
        return 2;
    }

    private static IEnumerator ToTheEnd(IEnumerator steps)
    {
        yield return steps;
        Window.Quit();
    }

    private sealed class Runner : Component;
}
