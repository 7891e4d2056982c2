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

    /// <summary>Lets frames pass that nobody looks at, without drawing them.</summary>
    protected static IEnumerator Unseen(object? steps)
    {
        var picture = World.Current.Picture;
        World.Current.Picture = null;
        try
        {
            yield return steps;
        }
        finally
        {
            World.Current.Picture = picture;
        }
    }

    protected static void Hold(Key key, bool isDown) =>
        World.Current.Sent.Enqueue(new(isDown ? InputKind.KeyDown : InputKind.KeyUp, Key: key));

    protected static IEnumerator Tap(Key key)
    {
        Hold(key, true);
        yield return Wait.Seconds(0.1f);
        Hold(key, false);
    }
}
