using FSM2;

namespace Game.Battle;

/// <summary>The flow of one scene. Its manager steps it once a frame; a change that is asked for comes with the next step.</summary>
public abstract class AbstractStateController
{
    protected readonly StateMachine<SceneStateId> stateMachine = new();

    protected AbstractStateController(Component host)
    {
        stateMachine.AddState(SceneStateId.Reconnect, new ReconnectState(host, () => OnReconnectAction?.Invoke()));
        stateMachine.AddState(SceneStateId.RestoreLobby, new RestoreLobbyState(host));
        stateMachine.AddState(SceneStateId.ExitPureState, new ExitState(host));
    }

    /// <summary>A lost lobby has been found again.</summary>
    public event Action? OnReconnectAction;

    /// <summary>Where it stood when <see cref="ChangeState"/> was last asked.</summary>
    public SceneStateId PrevStateId { get; private set; }

    public abstract void Start();

    public void Update() => stateMachine.Update();

    /// <summary>-1 before the first step.</summary>
    public SceneStateId GetCurrentStateId() => stateMachine.CurentStateID;

    public void ChangeState(SceneStateId state)
    {
        PrevStateId = GetCurrentStateId();
        stateMachine.GotoState(state);
    }

    public void EndBattle()
    {
        BattleUtil.EndClientBattleController();
        BattleUtil.CallbackPlayerOnBattleEnd();
    }

    /// <summary>Leaves the current state at once, for no other: a scene that ends would not let it exit.</summary>
    public void ExitStateFunc() => stateMachine.DiretctFSM((int)SceneStateId.ExitPureState);
}

/// <summary>Where a flow rests until its scene ends.</summary>
public sealed class ExitState(Component host) : RestingState(host, null);

/// <summary>Only tells where a flow stands.</summary>
public abstract class RestingState(Component host, SceneStateId? fallback) : SceneState(host, fallback)
{
    protected override IEnumerator Steps()
    {
        yield break;
    }
}
