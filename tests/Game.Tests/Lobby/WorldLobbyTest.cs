namespace Game.Tests;

/// <summary>For screens that are opened from the main screen, with the server behind them.</summary>
public abstract class WorldLobbyTest : WorldTest
{
    /// <summary>With the account as the test has left it.</summary>
    protected void EnterLobby()
    {
        IUiMessage.LoadDictionaries();
        LocalSwitch.SetLocalLanguageState("EN");
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        Server.SignIn();
        GoToMainScreen();
        Root.ClearDialog();
    }

    /// <summary>The rows of a list have one name, so no path tells their controls apart.</summary>
    protected void Press(SceneObject control)
    {
        var name = control.Name;
        Press(control.Name = "TheOneMeant");
        if (control) control.Name = name;
    }
}
