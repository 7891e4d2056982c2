namespace Game.Core;

/// <summary>A notice that comes and goes.</summary>
public sealed class ChinaSplash : Component
{
    [Filled] private AlphaTween ChinaHelthNotice;

    public Action? EndCallback;

    /// <summary>Showing its object plays the tween.</summary>
    public void PlaySplash()
    {
        ChinaHelthNotice.Finished.Set(() =>
        {
            ChinaHelthNotice.Owner.IsActive = false;
            EndCallback?.Invoke();
        });
        ChinaHelthNotice.Owner.IsActive = true;
    }
}
