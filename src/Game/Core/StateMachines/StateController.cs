namespace FSM2;

/// <summary>A state as an object.</summary>
public abstract class StateController<T> where T : struct, Enum
{
    protected StateMachine<T> stateMachine { get; private set; } = null!;

    public void SetStateMachine(StateMachine<T> owner) => stateMachine = owner;

    public abstract void OnEntry(T prevStateId);
    public abstract void OnExit(T nextStateId);

    /// <summary>Hears of what failed behind the state's barrier.</summary>
    public abstract void OnException(Exception e);
}

public abstract class StateControllerUtilityAdapter<T> : StateController<T> where T : struct, Enum
{
    protected StateControllerUtilityAdapter() => Barrier = new(e => OnException(e));

    protected ExceptionBarrier Barrier { get; }
}
