using ContentBuild;
using Game.Tests.Balance;

namespace Game.Tests.Battle;

/// <summary>A test with everything that players have: the built content as if it were downloaded, and the tables.</summary>
public abstract class WholeContent : GameTest, IClassFixture<ContentTables>
{
    private static readonly Lazy<string> built = new(Build);

    public static string Folder => built.Value;

    protected static BaseFormScene Root => UIManager.BaseScene!;

    protected WholeContent() : base(built.Value)
    {
        var bundle = Directory.GetFiles(built.Value, "character.assetbundle", SearchOption.AllDirectories).Single();
        Directory.CreateSymbolicLink(Path.Combine(Files.Data, "Patch"), Path.GetDirectoryName(bundle)!);
        CutSceneManager.I.SkipsBattleScenes = true;
        // Past its title, the program waits for whoever comes next.
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
    }

    /// <summary>The sound banks lie in a folder of their own, which other tests do without.</summary>
    public static void DownloadSounds()
    {
        Directory.Delete(Path.Combine(Files.Data, "Patch"));
        Downloads.Pretend();
    }

    /// <summary>For whoever counts what stands in the lobby: each return finds another hour, and one of them has mist.</summary>
    protected static void KeepWeatherFair() => l_MapEnvironment.List.ForEach(static row => row.WeatherName = "");

    /// <summary>The root of the lobby's interface without the lobby: what requests show needs one.</summary>
    protected static void MakeRoot() =>
        UIManager.I.FormScenes.Add(SceneObjectAllocator.ResAllocate("Prefab/UI/LobbyRootUI")!.Require<BaseFormScene>());

    protected void Pass(float seconds) => Host.Run((int)MathF.Ceiling(seconds * 30));

    /// <summary>Presses one control after the other, and lets each do its work.</summary>
    protected void Press(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
        {
            Host.Press(path);
            Settle();
        }
    }

    /// <summary>The time between two presses.</summary>
    protected virtual void Settle() => Pass(1);

    protected static Popup_LabelOnlyPopup? OpenBox() => Scenes.All<Popup_LabelOnlyPopup>().FirstOrDefault(box => box.IsShow);

    protected virtual void AwaitLobby()
    {
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the lobby");
        Host.Run(30);
    }

    /// <summary>With what opens by itself there.</summary>
    protected void GoToMainScreen()
    {
        GameManager.I.SetGotoLobby();
        Host.Until(() => Live<LobbyMainForm>.IsAlive, "the main screen");
        Pass(2);
    }

    private static string Build()
    {
        ContentTypes.Register(typeof(GameManager).Assembly);
        // The test script has just built it, and says where; other ways of running tests have not.
        if (Environment.GetEnvironmentVariable("ARTIFACTS") is { } ready) return Path.Combine(ready, "content");
        var folder = ContentTables.Artifacts;
        var faults = new StringWriter();
        Assert.True(ContentBuilder.Run(ContentTables.Content, folder, typeof(GameManager).Assembly, faults), faults.ToString());
        return Path.Combine(folder, "content");
    }
}
