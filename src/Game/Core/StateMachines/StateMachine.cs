namespace FSM;

/// <summary>
/// A machine that its owner steps once a frame. A change that is asked for happens in the next step: the old state's exit, the new one's
/// entry, then its work. What fails in them is logged and told through <see cref="OnException"/>, and the machine goes on.
/// </summary>
public sealed class StateMachine
{
    private readonly Dictionary<StateId, State> states = [];
    private State? curState;
    private State? nextState;

    public event Action? OnException;

    public bool IsStarted { get; private set; }

    private State Current => curState ?? throw new InvalidOperationException("[StateMachine] The state machine has not started.");

    public void AddState<EnumType>(EnumType id, Action<EnumType>? onEntry, Action? onDo, Action<EnumType>? onExit, float timeOutSeconds = 0)
        where EnumType : struct
    {
        if (IsStarted) throw new InvalidOperationException("[StateMachine] You can not add a state after the state machine has started.");
        var stateId = StateId.From(id);
        if (!states.TryAdd(stateId, new NormalState(stateId, timeOutSeconds, StateId.BindFrom(onEntry), onDo, StateId.BindFrom(onExit))))
            throw new InvalidOperationException($"[StateMachine] Duplicated StateId '{id}'");
    }

    /// <summary>The first step enters the state.</summary>
    public void StartStateMachine<EnumType>(EnumType id) where EnumType : struct
    {
        if (IsStarted) throw new InvalidOperationException("[StateMachine] The state machine has already started.");
        IsStarted = true;
        states.Add(StateId.Initial, curState = new InitialState());
        states.Add(StateId.Final, new FinalState());
        nextState = null;
        SetState(id);
    }

    /// <summary>The last one asked for before a step counts; an unknown one fails and drops the others.</summary>
    public void SetState<EnumType>(EnumType id) where EnumType : struct
    {
        nextState = states.GetValueOrDefault(StateId.From(id));
        if (nextState is null) throw new InvalidOperationException($"[StateMachine] Invalid StateId '{id}'");
    }

    public void Update()
    {
        if (!IsStarted) return;
        if (nextState is not null) Change(nextState);
        var state = Current.StateId;
        try
        {
            Current.Update();
        }
        catch (Exception e)
        {
            Report("onDo", state, e);
        }
        var (id, limit) = (Current.StateId, Current.TimeOutSeconds);
        if (limit > 0 && GetCurrentStateElapsedTime() > limit)
            Report(FormattableString.Invariant($"Time-out Exception. state:{id}, timeout:{limit}"));
    }

    /// <summary>Changes at once. An unknown state changes nothing, but drops what was asked for; failures reach the caller.</summary>
    public void DirectCurState(int StateID)
    {
        nextState = states.GetValueOrDefault(StateId.From(StateID));
        if (nextState is not { } asked) return;
        Current.Exit(asked.StateId);
        var from = Current.StateId;
        Switch(asked);
        Current.Enter(from);
    }

    /// <summary>-1 before the first step.</summary>
    public EnumType GetCurrentState<EnumType>() where EnumType : struct => Current.StateId.To<EnumType>();

    public float GetCurrentStateElapsedTime() => Clock.Since(Current.EnterTime);

    /// <summary>In the first battle the present state counts its time anew; elsewhere nothing happens.</summary>
    public void SetCurrentStateTimeReset()
    {
        if (BattleTutorial.I.TutorialStart) Current.EnterTimeSet = Clock.Now;
    }

    public void ClearState() => states.Clear();

    private void Change(State asked)
    {
        Guard("onExit", () => Current.Exit(asked.StateId));
        var from = Current.StateId;
        Switch(asked);
        Guard("onEntry", () => Current.Enter(from));
    }

    /// <summary>An exit may have asked for another state; when it asked for an unknown one, the first choice holds.</summary>
    private void Switch(State asked)
    {
        curState = nextState ?? asked;
        nextState = null;
    }

    private void Guard(string stage, Action action)
    {
        var state = Current.StateId;
        try
        {
            action();
        }
        catch (Exception e)
        {
            Report(stage, state, e);
        }
    }

    private void Report(string stage, StateId state, Exception failure) => Report($"Exception {stage}. state:{state} exception:{failure}");

    private void Report(string text)
    {
        EngineLog.Write(new Exception("[StateMachine] " + text));
        OnException?.Invoke();
    }
}
