using FSM2;

/// <summary>The flow of one scene. Its manager steps it once a frame; a change that is asked for comes with the next step.</summary>
public abstract class AbstractStateController
{
    protected readonly StateMachine<SceneStateId> stateMachine = new();

    public abstract void Start();

    public void Update() => stateMachine.Update();
    public SceneStateId GetCurrentStateId() => stateMachine.CurentStateID;
    public void ChangeState(SceneStateId state) => stateMachine.GotoState(state);
}
