using FSM2;

namespace Game.Battle;

/// <summary>
/// One state of a scene's flow. What fails in its steps, behind a barrier or not, leads to <paramref name="fallback"/>: nobody is left
/// behind a loading screen. Steps started with <see cref="Run"/> end when the state is left.
/// </summary>
/// <param name="fallback">None for a state that leads nowhere else: it only logs.</param>
public abstract class SceneState(Component host, SceneStateId? fallback) : StateControllerCoroutineAdapter<SceneStateId>(host)
{
    private readonly List<StepRoutine> running = [];

    /// <summary>How often it was left.</summary>
    private int exits;

    public override void OnException(Exception e)
    {
        EngineLog.Write(e, GetType().Name);
        if (fallback is not { } next) return;
        if (BattleSceneManager.Manager.Alive()) Barrier.Do(FailedRide.Note);
        stateMachine.GotoState(next);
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
        exits++;
    }

    protected StepRoutine Run(IEnumerator steps)
    {
        var routine = host.StartRoutine(Guard(steps));
        running.Add(routine);
        return routine;
    }

    /// <summary>A step for others to call later: it runs behind the barrier, and not at all once the state was left.</summary>
    protected Action Later(Action step)
    {
        var visit = exits;
        return () =>
        {
            if (visit == exits && host) Barrier.Do(step);
        };
    }

    /// <inheritdoc cref="Later(Action)"/>
    protected Action<T> Later<T>(Action<T> step)
    {
        var visit = exits;
        return value =>
        {
            if (visit == exits && host) Barrier.Do(() => step(value));
        };
    }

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
