using FSM2;

/// <summary>
/// One state of a scene's flow. What fails in its steps, behind a barrier or not, leads to <paramref name="fallback"/>: nobody is left behind a
/// loading screen. Steps started with <see cref="Run"/> end when the state is left.
/// </summary>
public abstract class SceneState(Component host, SceneStateId fallback) : StateControllerCoroutineAdapter<SceneStateId>(host)
{
    private readonly List<StepRoutine> running = [];

    public override void OnException(Exception e)
    {
        EngineLog.Write(e, GetType().Name);
        if (!stateMachine.CurentStateID.Equals(fallback)) stateMachine.GotoState(fallback);
    }

    protected abstract IEnumerator Steps();

    protected sealed override IEnumerator OnEntry() => Guard(Steps());

    protected override IEnumerator OnExit()
    {
        yield break;
    }

    protected override void OnDirectExit()
    {
        foreach (var routine in running) host.StopRoutine(routine);
        running.Clear();
    }

    protected void Run(IEnumerator steps) => running.Add(host.StartRoutine(Guard(steps)));

    private IEnumerator Guard(IEnumerator steps)
    {
        while (true)
        {
            try
            {
                if (!steps.MoveNext()) yield break;
            }
            catch (Exception e)
            {
                OnException(e);
                yield break;
            }
            // What is yielded may fail too: it runs as a part of this routine, under the same guard.
            yield return steps.Current is IEnumerator part and not SceneLoad ? Guard(part) : steps.Current;
        }
    }
}
