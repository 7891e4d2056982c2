namespace Game.Battle;

/// <summary>Holds a value while the figure is inside a group of states.</summary>
public sealed class AnimStateParamBoolStateMachine : AnimStateBase
{
    public string Parameter = "";
    public bool EnterValue, ExitValue;

    public override void MachineEntered(StateAnimator animator, int machineHash) => animator.Set(Parameter, EnterValue);
    public override void MachineLeft(StateAnimator animator, int machineHash) => animator.Set(Parameter, ExitValue);
}
