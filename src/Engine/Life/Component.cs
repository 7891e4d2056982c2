namespace Engine;

/// <summary>
/// One behaviour of a scene object. The engine calls the hooks in the order that <see cref="World.RunFrame"/> shows.
/// </summary>
public abstract partial class Component : EngineObject
{
    public SceneObject Owner { get; internal set; } = null!;
    public Transform Transform => Owner.Transform;

    /// <summary>The component's own switch; it counts together with the activity of its object.</summary>
    public bool IsOn { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Inside the creating call, parents before children, also on objects that are switched off.</summary>
    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    /// <summary>Once, before the first frame in which the component is active.</summary>
    protected virtual void OnStarted() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnOverlay(Overlay o) { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }
    /// <summary>The window was minimised (true) or restored (false). Reaches hidden objects too.</summary>
    protected virtual void OnPaused(bool away) { }
    protected virtual void OnQuit() { }

    /// <summary>Just before <see cref="OnEnabled"/> and just after <see cref="OnDisabled"/>: the engine's own registers, which a derived class cannot forget to call.</summary>
    internal virtual void Register() { }
    internal virtual void Unregister() { }

    /// <summary>Step 6 of the frame, for the engine's own players of clips, tweens and particles.</summary>
    internal virtual void Animate() { }

    public StepRoutine StartRoutine(IEnumerator steps) => throw new NotImplementedException();
    public void StopRoutine(StepRoutine? routine) => throw new NotImplementedException();
    public void StopRoutines() => throw new NotImplementedException();

    /// <summary>Calls a method after scaled seconds, then again every <paramref name="every"/> seconds; goes on while the object is off.</summary>
    public void CallLater(Action method, float seconds, float every = 0) => throw new NotImplementedException();
    public void CancelLater(Action? method = null) => throw new NotImplementedException();
}
