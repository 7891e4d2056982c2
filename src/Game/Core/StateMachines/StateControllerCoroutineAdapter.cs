namespace FSM2;

/// <summary>
/// A state whose entry and exit are step routines on a host. Leaving it ends an entry that is still under way; the exit may go on while the
/// next state begins, but <see cref="OnDirectExit"/> has run before.
/// </summary>
public abstract class StateControllerCoroutineAdapter<T>(Component host) : StateControllerUtilityAdapter<T> where T : struct, Enum
{
    private StepRoutine? onEnterCoroutine;
    /// <summary>Counts entries and exits, to notice an entry whose first step leaves the state again.</summary>
    private int changes;

    protected Component host { get; } = host;

    /// <summary>What failed in the first step is in the log already; the routine then counts as ended.</summary>
    public override void OnEntry(T prevStateId)
    {
        var change = ++changes;
        onEnterCoroutine = host.StartRoutine(OnEntry());
        if (change != changes) host.StopRoutine(onEnterCoroutine);
    }

    public override void OnExit(T nextStateId)
    {
        changes++;
        host.StopRoutine(onEnterCoroutine);
        host.StartRoutine(OnExit());
        OnDirectExit();
    }

    /// <summary>Makes the services of a battle behind the loading screen, so that the first shot does not wait for them.</summary>
    protected virtual void InitSingletons() =>
        _ = (EffectPlayer.I, DamageUIRoot.I, ArrowSettings.I, CameraEffect.I, RecoilWeapon.I, SoundController.I, ArrowManager.I,
            GamePauseControl.I);

    protected abstract IEnumerator OnEntry();
    protected abstract IEnumerator OnExit();
    protected abstract void OnDirectExit();
}
