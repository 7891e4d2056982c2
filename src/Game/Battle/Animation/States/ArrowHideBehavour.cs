namespace Game.Battle;

/// <summary>The arrows in the rider's hands are gone once this state begins.</summary>
public sealed class ArrowHideBehavour : StateHook
{
    public override void Entered(StateAnimator animator, AnimatorState state, int layer) =>
        animator.Get<ArrowHide>().OrNull()?.OnHideArrow();
}
