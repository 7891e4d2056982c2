namespace Journeys;

/// <summary>A sheet of the game itself: its tables are loaded and its bundles downloaded, as after a sign-in.</summary>
public abstract class GameSheet : Sheet
{
    public sealed override IEnumerator Show()
    {
        // Settings that are read only now would bring their own language.
        _ = OptionInfo.I;
        LocalSwitch.SetLocalLanguageState(Stage.Language);
        var game = GameManager.I;
        game.SetScene(SceneType.LoginNetTest, null);
        yield return new l_TableLoader().LoadData(game, MigrationConfig.URL_Tableinfo());
        l_Item.IntegrateData();
        l_Item.LoadDictionary();
        yield return ShowGame();
    }

    /// <inheritdoc cref="Sheet.Show"/>
    protected abstract IEnumerator ShowGame();
}
