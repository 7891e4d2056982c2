namespace FSM2;

/// <summary>A machine whose states are objects.</summary>
public sealed class StateMachine<T> where T : struct, Enum
{
    private readonly FSM.StateMachine fsm = new();

    /// <summary>-1 before the first step.</summary>
    public T CurentStateID => fsm.GetCurrentState<T>();

    public void AddState(T stateId, StateController<T> controller)
    {
        fsm.AddState<T>(stateId, controller.OnEntry, null, controller.OnExit);
        controller.SetStateMachine(this);
    }

    public void Start(T id) => fsm.StartStateMachine(id);

    /// <summary>In the next step.</summary>
    public void GotoState(T id) => fsm.SetState(id);

    /// <summary>At once.</summary>
    public void DiretctFSM(int ID) => fsm.DirectCurState(ID);

    public void Update() => fsm.Update();
}
