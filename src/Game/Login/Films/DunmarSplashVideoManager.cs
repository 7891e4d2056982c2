namespace Game.Login;

/// <summary>A maker's film: dark until its first picture, then lit at once.</summary>
public sealed class DunmarSplashVideoManager : VideoManager
{
    public Action? EndCallback;

    public override void OnPlayEnd()
    {
        base.OnPlayEnd();
        EndCallback?.Invoke();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Paint(readyColor);
    }

    protected override void UpdatePlay() => Paint(enableColor);
}
