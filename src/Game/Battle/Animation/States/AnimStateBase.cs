namespace Game.Battle;

/// <summary>What the states of a controller call; each is told whose it is before the first one begins.</summary>
public abstract class AnimStateBase : StateHook
{
    public virtual void Initialize(StateAnimator controller)
    {
    }
}
