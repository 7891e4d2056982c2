namespace Engine;

/// <summary>
/// One behaviour of a scene object. The engine calls the hooks in the order that <see cref="World.RunFrame"/> shows.
/// </summary>
public abstract partial class Component : EngineObject
{
    [Filled]
    private bool isOn = true;

    protected Component() => Kind = ComponentKind.Of(GetType());

    public SceneObject Owner { get; internal set; } = null!;
    public Transform Transform => Owner.Transform;

    /// <summary>The component's own switch; it counts together with the activity of its object.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            Switch();
        }
    }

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
    /// <summary>
    /// The window was minimised (true) or restored (false); after a sleep of the computer both are told. Reaches hidden objects too.
    /// </summary>
    protected virtual void OnPaused(bool away) { }
    protected virtual void OnQuit() { }

    /// <summary>
    /// What is wrong with the values that a template has given it; the content build lists it. Asked of the template only.
    /// </summary>
    protected internal virtual string? FaultInTemplate => null;

    /// <summary>
    /// Just before <see cref="OnEnabled"/> and just after <see cref="OnDisabled"/>: the engine's own registers, which a derived class
    /// cannot forget to call.
    /// </summary>
    internal virtual void Register() { }
    internal virtual void Unregister() { }

    /// <summary>
    /// Step 6 of the frame, for the engine's own players of clips, tweens and particles. It comes in the frame in which the component
    /// was enabled too, so the first call after that shows the beginning.
    /// </summary>
    internal virtual void Animate() { }

    /// <summary>Once in the template, when its fields are filled: for names in them that only the component can look up.</summary>
    internal virtual void CheckFields(TextPlace place) { }
}
