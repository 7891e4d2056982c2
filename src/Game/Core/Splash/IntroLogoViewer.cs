namespace Game.Core;

/// <summary>Shows a logo for a while; its makers say what happens before and after.</summary>
public sealed class IntroLogoViewer : Component
{
    /// <summary>Seconds.</summary>
    public float CallEndTime;
    public Action? StartCallback;
    public Action? EndCallback;

    private float accuTime;

    protected override void OnStarted() => StartRoutine(Play());

    private IEnumerator Play()
    {
        StartCallback?.Invoke();
        while ((accuTime += Clock.FrameTime) < CallEndTime) yield return null;
        yield return null;
        EndCallback?.Invoke();
    }
}
