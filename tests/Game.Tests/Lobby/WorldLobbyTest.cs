using Game.Tests.Server;

namespace Game.Tests;

/// <summary>For screens that are opened from the main screen, with the server behind them.</summary>
public abstract class WorldLobbyTest : WorldTest
{
    protected static BaseFormScene Root => UIManager.BaseScene!;

    /// <summary>With the account as the test has left it.</summary>
    protected void EnterLobby()
    {
        IUiMessage.LoadDictionaries();
        LocalSwitch.SetLocalLanguageState("EN");
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        Server.SignIn();
        GameManager.I.SetGotoLobby();
        Host.Until(() => Live<LobbyMainForm>.IsAlive, "the main screen");
        Pass(2);
        Root.ClearDialog();
    }
}
