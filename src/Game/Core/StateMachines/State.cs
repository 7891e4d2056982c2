namespace FSM;

/// <param name="timeOutSeconds">Staying longer is reported; 0 for no end.</param>
public class State(StateId stateId, float timeOutSeconds)
{
    public StateId StateId { get; } = stateId;
    public double EnterTime { get; private set; }
    public double EnterTimeSet { set => EnterTime = value; }
    public float TimeOutSeconds { get; } = timeOutSeconds;

    public virtual void Enter(StateId from) => EnterTime = Clock.Now;
    public virtual void Update() { }
    public virtual void Exit(StateId to) { }
}

public sealed class InitialState() : State(StateId.Initial, 0);

public sealed class FinalState() : State(StateId.Final, 0);

/// <summary>A state whose work was handed over as actions, each of which may be missing.</summary>
public sealed class NormalState(StateId stateId, float timeOutSeconds, Action<StateId>? onEntry, Action? onDo, Action<StateId>? onExit)
    : State(stateId, timeOutSeconds)
{
    public override void Enter(StateId from)
    {
        base.Enter(from);
        onEntry?.Invoke(from);
    }

    public override void Update() => onDo?.Invoke();
    public override void Exit(StateId to) => onExit?.Invoke(to);
}
