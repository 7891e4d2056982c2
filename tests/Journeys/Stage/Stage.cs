namespace Journeys;

/// <summary>Opens the real window for sheets and measurements.</summary>
internal static class Stage
{
    /// <summary>Where the built content, pictures and reports go.</summary>
    public static readonly string Artifacts = Environment.GetEnvironmentVariable("ARTIFACTS") ?? Path.GetFullPath("artifacts");

    /// <summary>The language of the sheet that is shown.</summary>
    public static string Language { get; private set; } = nameof(LocalLanguage.EN);

    /// <param name="how">"wide" for a longer window, and the name of a language; both become part of the file's name.</param>
    public static int Show(string name, string[] how)
    {
        if (Registered<Sheet>.Make(name) is not { } sheet) return Unknown<Sheet>(name);
        var path = Path.Combine(Artifacts, string.Join('-', how.Prepend(name)) + ".png");
        var size = how.Contains("wide") ? (Width: 1600, Height: 720) : sheet.Size;
        Language = how.FirstOrDefault(word => word != "wide", Language).ToUpperInvariant();
        var taken = 0;
        sheet.Snap = () => File.WriteAllBytes(Path.ChangeExtension(path, $"{++taken}.png"), World.Current.Picture!.Capture());
        InWindow(sheet.Scene, Picture(), sheet.IsStepped);
        Console.WriteLine(path);
        return 0;

        IEnumerator Picture()
        {
            Downloads.Pretend();
            Window.Resize(size.Width, size.Height, false);
            yield return sheet.Show();
            yield return null;
            yield return Wait.FrameEnd;
            File.WriteAllBytes(path, World.Current.Picture!.Capture());
        }
    }

    /// <summary>Ends at the first error that the engine logs.</summary>
    public static int Play(string name)
    {
        if (Registered<Journey>.Make(name) is not { } journey) return Unknown<Journey>(name);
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
    /// <param name="settings">See <see cref="OfflineProxyBattleLoader"/>.</param>
    public static int Fight(string[] settings)
    {
        var result = 0;
        InWindow("", Steps());
        return result;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return EnterGame();
            try
            {
                OfflineProxyBattleLoader.Read(settings).Begin();
            }
            catch (ArgumentException e)
            {
                Console.Error.WriteLine(e.Message);
                result = 2;
                yield break;
            }
            Console.WriteLine(OfflineProxyBattleTool.Keys);
            new SceneObject("Tool") { Survives = true }.Add<OfflineProxyBattleTool>();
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
        l_Item.IntegrateData();
        l_Item.LoadDictionary();
    }

    /// <summary>Runs the steps in the window, from the scene, and closes it at their end.</summary>
    public static void InWindow(string scene, IEnumerator steps, bool isStepped = false)
    {
        ContentTypes.Register(typeof(GameManager).Assembly);
        WindowHost.Run("Archery Battle", Path.Combine(Artifacts, "content"), scene,
            () => new SceneObject("Stage") { Survives = true }.Add<Runner>().StartRoutine(ToTheEnd(steps)), isStepped);
    }

    /// <summary>A bundle of the built content, wherever the content server has it.</summary>
    public static ContentBundle Bundle(string name) => 
        ContentBundle.Open(Directory.GetFiles(Path.Combine(Artifacts, "content"), name + ".assetbundle", SearchOption.AllDirectories).Single())!;

    public static int Unknown<T>(string name) where T : class
    {
        Console.Error.WriteLine($"There is no {typeof(T).Name.ToLowerInvariant()} '{name}'. There are: {string.Join(", ", Registered<T>.All.Keys)}");
        return 2;
    }

    private static IEnumerator ToTheEnd(IEnumerator steps)
    {
        yield return steps;
        Window.Quit();
    }

    private sealed class Runner : Component;
}
