using Game.Tests.Battle;

namespace Game.Tests;

/// <summary>The lobby's scene, entered as after a sign-in to the server of the tests.</summary>
public abstract class LobbySceneTest : WholeContent
{
    protected LobbySceneTest()
    {
        Server = TestServer.Start();
        Server.SignIn();
        Server.Calls.Clear();
    }

    protected TestServer Server { get; }
    protected static MainSceneManager Lobby => MainSceneManager.Instance!;
    protected static UserCache Me => Cache.Me;

    /// <summary>What the message box says; none while it is closed.</summary>
    protected static string? Message => Scenes.First<Popup_LabelOnlyPopup>().OrNull()?.Label1Basic.Text;

    protected static void SetOut(EGameState state = EGameState.Login)
    {
        GameManager.I.SetGameState(state);
        GameManager.I.SetGotoLobby();
    }

    protected void Enter(EGameState state = EGameState.Login)
    {
        SetOut(state);
        AwaitLobby();
    }

    /// <summary>The popups that greet the player are closed.</summary>
    protected override void AwaitLobby()
    {
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the lobby", LobbyStartUp.Patience + 3);
        for (var quiet = 0; quiet < 20; quiet++)
        {
            Host.Run();
            if (!Root.IsDialog() && !Root.IsBasePopup()) continue;
            Root.OnBack();
            quiet = 0;
            Assert.True(Clock.RealNow < 120, "The popups do not end");
        }
    }
}
