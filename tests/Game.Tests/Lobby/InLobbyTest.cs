namespace Game.Tests;

/// <summary>The lobby's real root, with a screen open that has a top bar and asks nothing by itself.</summary>
public abstract class InLobbyTest : WorldTest
{
    protected InLobbyTest()
    {
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Root.Initialize();
        Root.ShowFormType(EFormType.LeisureModeForm, true);
        Pass(0.5f);
    }

    /// <summary>Without this a text is its number.</summary>
    protected static void LoadTexts()
    {
        IUiMessage.LoadDictionaries();
        IItemMessage.LoadDictionaries();
        LocalSwitch.SetLocalLanguageState("EN");
    }

    protected T Open<T>(EFormType type) where T : BaseForm => Assert.IsType<T>(Root.ShowFormType(type, false));
}
