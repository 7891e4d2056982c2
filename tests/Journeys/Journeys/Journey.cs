namespace Journeys;

/// <summary>
/// Plays the real program in a real window, from its first scene. Found by itself: make a class, and <c>./test</c> plays it in a process
/// of its own. Whatever the engine logs as an error fails it.
/// </summary>
public abstract class Journey
{
    private const float Patience = 120;

    public virtual string Scene => "Main";
    /// <summary>See <see cref="OwnProcess"/>.</summary>
    public virtual bool HasCard => false;
    public abstract IEnumerator Play();

    /// <summary>Waits for a state, never for a time; gives up after two minutes, which a busy computer may need.</summary>
    protected static IEnumerator Until(Func<bool> test, string what) => Until(() => test() ? null : $"{what} did not come");

    /// <summary>Waits until the control can be pressed, then presses it as a player does.</summary>
    protected static IEnumerator Press(string path) => Hold(path, () => true, "");

    /// <summary>Presses the control like <see cref="Press"/>, and lets go when the test holds.</summary>
    protected static IEnumerator Hold(string path, Func<bool> test, string what)
    {
        var point = default(Vec2);
        yield return Until(() => Obstacle(path, out point));
        yield return Happen(new InputEvent(InputKind.ButtonDown, point));
        yield return Until(test, what);
        yield return Happen(new InputEvent(InputKind.ButtonUp, point));
    }

    /// <summary>What keeps a player from pressing the control now; it may just be coming in. Without any, the place to press.</summary>
    protected static string? Obstacle(string path, out Vec2 point)
    {
        point = default;
        try
        {
            point = Reach.PointOf(path);
            return null;
        }
        catch (EngineException obstacle)
        {
            return obstacle.Message;
        }
    }

    protected static IEnumerator Type(string text) => Happen(new InputEvent(InputKind.Text, Text: text));
    protected static IEnumerator Hit(Key key) => Happen(new(InputKind.KeyDown, Key: key), new(InputKind.KeyUp, Key: key));

    protected static void Check(bool holds, string what)
    {
        if (!holds) throw new EngineException($"It does not hold that {what}");
    }

    /// <summary>One a frame.</summary>
    private protected static IEnumerator Happen(params InputEvent[] events)
    {
        foreach (var e in events)
        {
            World.Current.Sent.Enqueue(e);
            yield return null;
        }
    }

    /// <param name="obstacle">Tells what is in the way; none when there is nothing left to wait for.</param>
    private static IEnumerator Until(Func<string?> obstacle)
    {
        var end = Clock.RealNow + Patience;
        while (obstacle() is { } what)
        {
            if (Clock.RealNow > end) throw new EngineException($"After {Patience} s: {what}");
            yield return null;
        }
    }
}
