namespace Game.Battle;

/// <summary>A thrown lance is gone until the next one is at hand.</summary>
public sealed class LanceHideBehaviour : StateHook
{
    /// <summary>Seconds after the state began.</summary>
    public float shootTime, reloadTime;

    private LanceHide? lanceHide;
    private float elapsed;
    private bool hasShot, hasReloaded;

    public override void Entered(StateAnimator animator, AnimatorState state, int layer)
    {
        hasShot = false;
        hasReloaded = false;
        elapsed = 0;
        lanceHide = animator.Get<LanceHide>();
    }

    public override void Updated(StateAnimator animator, AnimatorState state, int layer)
    {
        if (!lanceHide) return;
        elapsed += Clock.FrameTime;
        if (!hasShot && elapsed > shootTime)
        {
            hasShot = true;
            lanceHide.OnHideLance();
        }
        else if (!hasReloaded && elapsed > reloadTime)
        {
            hasReloaded = true;
            lanceHide.OnShowLance();
        }
    }
}
