namespace Engine;

/// <summary>Called by the states that name it; one object per state and animator.</summary>
public abstract class StateHook
{
    public virtual void Entered(StateAnimator animator, AnimatorState state, int layer) { }
    /// <summary>Once a frame, from the frame after entering.</summary>
    public virtual void Updated(StateAnimator animator, AnimatorState state, int layer) { }
    public virtual void Left(StateAnimator animator, AnimatorState state, int layer) { }
    public virtual void MachineEntered(StateAnimator animator, int machineHash) { }
    public virtual void MachineLeft(StateAnimator animator, int machineHash) { }
}
