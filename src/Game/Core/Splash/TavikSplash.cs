namespace Game.Core;

/// <summary>The publisher's logo, which comes and goes.</summary>
public sealed class TavikSplash : Component
{
    [Filled] private AlphaTween TavikLogo;

    private Action? EndCallback;

    /// <summary>Showing its object plays the tween.</summary>
    public void PlaySplash(Action? done)
    {
        EndCallback = done;
        TavikLogo.Finished.Set(EndSplash);
        TavikLogo.Owner.IsActive = true;
    }

    public void EndSplash()
    {
        TavikLogo.Owner.IsActive = false;
        EndCallback?.Invoke();
    }
}
