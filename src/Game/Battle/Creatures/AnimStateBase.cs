/// <summary>A state's call that needs to know the figure.</summary>
public abstract class AnimStateBase : StateHook
{
    public virtual void Initialize(StateAnimator controller)
    {
    }
}
