namespace Game.Battle;

/// <summary>One hand after the other shoots, the left one first.</summary>
public sealed class ShootSwitchBehaviour : StateHook
{
    public bool IsLeftFirstShoot = true;

    public override void Entered(StateAnimator animator, AnimatorState state, int layer)
    {
        animator.Set(AnimationConstants.stringHash_CrossBowShootHand, IsLeftFirstShoot);
        IsLeftFirstShoot = !IsLeftFirstShoot;
    }
}
