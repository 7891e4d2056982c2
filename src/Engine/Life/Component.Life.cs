namespace Engine;

public abstract partial class Component
{
    internal ComponentKind Kind { get; }
    /// <summary>Its creation hook has been called, so that the one for its end will be.</summary>
    internal bool IsCreated { get; private set; }
    /// <summary>Everything that came into being with it has been created.</summary>
    internal bool IsReady { get; set; }
    /// <summary>Between its hooks for enabling and disabling.</summary>
    internal bool IsEnabled { get; private set; }
    internal bool IsStarted { get; private set; }
    internal bool IsAnimated { get; set; }
    /// <summary>Its last hooks are running or have run.</summary>
    internal bool IsEnding { get; set; }

    internal void Create()
    {
        if (IsDead)
            return;
        IsCreated = true;
        Call(static c => c.OnCreated());
    }

    /// <summary>
    /// Brings the component in line with its own switch and its object. Each change calls its hook, also several in one frame.
    /// </summary>
    internal void Switch()
    {
        var on = isOn && IsReady && Owner.InScene && (IsEnabled || !IsDead);
        if (on == IsEnabled)
            return;
        if (!on)
        {
            Disable();
            return;
        }
        IsEnabled = true;
        Owner.World!.TreeVersion++;
        Owner.World.Life.Enabled(this);
        Register();
        Call(static c => c.OnEnabled());
    }

    internal void Disable()
    {
        if (!IsEnabled)
            return;
        IsEnabled = false;
        Owner.World!.TreeVersion++;
        Call(static c => c.OnDisabled());
        Unregister();
    }

    internal void BeginStart()
    {
        IsStarted = true;
        Call(static c => c.OnStarted());
    }

    internal void End()
    {
        if (IsCreated)
            Call(static c => c.OnDestroyed());
    }

    internal static readonly Action<Component> FixedStepHook = static c => c.OnFixedStep();
    internal static readonly Action<Component> FrameHook = static c => c.OnFrame();
    internal static readonly Action<Component> LateFrameHook = static c => c.OnLateFrame();
    internal static readonly Action<Component> AnimateHook = static c => c.Animate();
    internal static readonly Action<Component> QuitHook = static c => c.OnQuit();
    internal static readonly Action<Component> AwayHook = static c => c.OnPaused(true);
    internal static readonly Action<Component> BackHook = static c => c.OnPaused(false);
    internal static Action<Component> OverlayHook(Overlay overlay) => c => c.OnOverlay(overlay);

    /// <summary>An exception ends only this call: it is logged, and the next frame calls again.</summary>
    internal void Call(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            EngineLog.Write(e, $"{GetType().Name} of {Owner.Path}");
        }
    }
}
