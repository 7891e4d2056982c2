namespace Journeys;

/// <summary>A sheet of the game itself: its tables are loaded and its bundles downloaded, as after a sign-in.</summary>
public abstract class GameSheet : Sheet
{
    public sealed override IEnumerator Show()
    {
        yield return Stage.EnterGame();
        yield return ShowGame();
    }

    /// <inheritdoc cref="Sheet.Show"/>
    protected abstract IEnumerator ShowGame();
}
