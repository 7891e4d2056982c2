namespace Game.Tests;

public sealed class ApplicationTests : GameTest
{
    public ApplicationTests() : base(BuiltContent.Folder)
    {
        Scenes.Load("Main");
        Host.Run();
    }

    private sealed class Manager : SceneManager
    {
        public static readonly List<string> Calls = [];
        public override void Run(float frameTime) => Calls.Add($"run {Scenes.Active.Name}");
        protected override void OnDestroyed() => Calls.Add("end");
    }

    [Fact]
    public void ScenesFollowEachOtherAndLeaveNothingBehind()
    {
        var game = GameManager.I;
        var asked = new List<SceneType>();
        game.EvtChangeSceneState += asked.Add;
        game.EvtChangeSceneState += asked.Add;
        Assert.Equal((SceneType.CI, SceneType.Main), (game.GetCurrentScene(), game.GetPrevSceneType()));
        Host.Until(() => Scenes.Find("Guest").Alive(), "the first scene");
        Scenes.Find("SceneManager")!.Add<Manager>();
        Host.Run();
        var first = Host.Census();
        Assert.Empty(Manager.Calls);
        Host.Run();
        Assert.Equal(["run CI"], Manager.Calls);

        game.SetNextScene(SceneType.Pvp);
        game.SetNextScene(SceneType.LobbyNew);
        Host.Run(2);
        Assert.Equal((SceneType.LobbyNew, SceneType.CI, false),
            (game.GetCurrentScene(), game.GetPrevSceneType(), game.GetSceneManager().Alive()));
        Assert.Equal(["run CI", "end"], Manager.Calls);
        game.SetGotoLobby();
        Assert.Equal([SceneType.Pvp, SceneType.LobbyNew], asked);

        game.nextSceneType = SceneType.CI;
        Host.Run(2);
        Scenes.Find("SceneManager")!.Add<Manager>();
        Host.Run(2);
        Assert.Equal(first, Host.Census());
        Manager.Calls.Clear();
    }

    [Fact]
    public void PostedActionsRunOneAFrameAndFailAlone()
    {
        var calls = new List<int>();
        Host.Expect("posted");
        GameManager.SendOrPostCallback(() => throw new InvalidOperationException("posted"));
        GameManager.SendOrPostCallback(() => calls.Add(Clock.Frame));
        GameManager.SendOrPostCallback(() => calls.Add(Clock.Frame));
        var now = Clock.Frame;
        Host.Run(4);
        Assert.Equal([now + 2, now + 3], calls);
    }

    [Fact]
    public void AFrameHasItsOrderAndAnEarlyWishActsInIt()
    {
        Host.Until(() => Scenes.Find("Guest").Alive(), "the first scene");
        var calls = new List<string>();
        Events.EventManager.AddListener<Events.EnvResetEvent>(_ => calls.Add($"event in {GameManager.I.GetCurrentScene()}"));
        Events.EventManager.DelayEvent(0, new Events.EnvResetEvent());
        TimeScheduler.I.AddSchedule(0, () =>
        {
            calls.Add("schedule");
            GameManager.I.SetGotoLobby();
        });
        GameManager.SendOrPostCallback(() => calls.Add("posted"));
        Host.Run();
        Assert.Equal(["posted", "schedule", "event in LobbyNew"], calls);
    }

    [Fact]
    public void TheGameInfoIsAppliedButCannotTouchSettingsOrSafety()
    {
        Assert.Equal("1.95.5", GameManager.I.ZarnPatchVersion);
        Host.Run();
        new SceneObject("Info").Add<AppCdnDataManager>();
        Host.Run(2);
        Assert.Equal(("Here", 3),
            (AppCdnDataManager.ServerListData!.Single().ServerName, AppCdnDataManager.ServerListData![0].ServerIndex));
        Assert.Equal([true, true, false, true], AppCdnDataManager.NoticeListData!.Select(notice => notice.IsNew));
        Assert.Equal(["Two new bows", "", "Two new bows", "1"], AppCdnDataManager.NoticeListData!.Select(AppCdnDataManager.TextOf));
        Assert.Equal(("2", "0", false),
            (Preferences.Text("NoticeVersion-7"), Preferences.Text("NoticeVersion-8", "0"), Preferences.Has("Permission")));
        Assert.StartsWith("file:", AppConfig.GetZARNCheckURL());

        // A restart comes through the first scene again, and by then there may be news.
        Preferences.Delete("NoticeText-news.txt");
        Preferences.Delete("NoticeVersion-7");
        new SceneObject("Info").Add<AppCdnDataManager>();
        Host.Run(2);
        Assert.Equal("Two new bows", AppCdnDataManager.TextOf(AppCdnDataManager.NoticeListData![0]));
        Assert.True(AppCdnDataManager.IsUpdateNotice);

        Preferences.Set("NoticeVersion-8", "2");
        new SceneObject("Info").Add<AppCdnDataManager>();
        Host.Run(2);
        Assert.False(AppCdnDataManager.IsUpdateNotice);
    }

    [Fact]
    public void OnlySignedCodeIsLoaded()
    {
        List<byte[]> loaded = [];
        AppCdnDataManager.CodeLoader = path => loaded.Add(File.ReadAllBytes(path));
        using var key = System.Security.Cryptography.ECDsa.Create(System.Security.Cryptography.ECCurve.NamedCurves.nistP256);
        byte[] code = [1, 2, 3];
        byte[] patch = [.. code, .. key.SignData(code, System.Security.Cryptography.HashAlgorithmName.SHA256)];
        var publicKey = key.ExportSubjectPublicKeyInfoPem();
        AppCdnDataManager.TakePatch(patch, publicKey);
        AppCdnDataManager.TakePatch(patch, null);
        AppCdnDataManager.TakePatch([9, .. patch[1..]], publicKey);
        AppCdnDataManager.TakePatch(code, publicKey);
        AppCdnDataManager.CodeLoader = null;
        Assert.Equal([patch], loaded);
    }
}
