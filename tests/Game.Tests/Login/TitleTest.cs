using Game.Tests.Balance;
using Game.Tests.Battle;

namespace Game.Tests.Login;

/// <summary>The program from its start, led to a <see cref="TestServer"/>.</summary>
public abstract class TitleTest : GameTest, IClassFixture<ContentTables>
{
    protected const string Start = "SelectServerUI/Start";

    protected TitleTest() : base(WholeContent.Folder) => Server = TestServer.Start();

    protected TestServer Server { get; }

    protected static SocialConnectView Title => Scenes.First<SocialConnectView>()!;
    protected static bool IsStartOffered => Title && Title.SelectServerUI.IsActive;
    protected static bool HasEntered => GameManager.I.nextSceneType == SceneType.LobbyNew;
    protected static string? Toast => Scenes.First<SimpleToastPopup>().OrNull()?.MessageLabel.Text;
    protected static Popup_LabelOnlyPopup Box => Scenes.First<Popup_LabelOnlyPopup>()!;

    /// <param name="prepare">Runs when the application object is there.</param>
    protected void ReachTitle(Action? prepare = null)
    {
        Preferences.Set(IntroVideoManager.IntroVideoPlayed, 1);
        Scenes.Load("Main");
        Host.Run(2);
        prepare?.Invoke();
        FolderServer.Await(Host, () => Title);
    }

    protected void AwaitStart()
    {
        Host.Until(() => IsStartOffered && Toast is null, "the start button", 40);
        Host.Run(10);
    }

    protected void PressStart()
    {
        AwaitStart();
        Host.Press(Start);
    }

    protected void Enter()
    {
        PressStart();
        Host.Until(() => HasEntered, "the way into the lobby");
    }
}
