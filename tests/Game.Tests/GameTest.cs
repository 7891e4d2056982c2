namespace Game.Tests;

/// <summary>A test of the running game, without a window.</summary>
/// <param name="content">Built content, where the test loads something.</param>
public abstract class GameTest(string? content = null) : IDisposable
{
    protected HeadlessHost Host { get; } = WithoutLessons(new(content));

    public virtual void Dispose() => Host.Dispose();

    private static HeadlessHost WithoutLessons(HeadlessHost host)
    {
        TutorialManager.I.SkipsLessons = true;
        return host;
    }
}
