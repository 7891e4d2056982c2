namespace Engine;

/// <summary>
/// Calls the hooks of components at their time. Order: that of starting, and the application object's frame hook before all.
/// </summary>
internal sealed partial class LifeWork(World world)
{
    private readonly List<Component> waiting = [];
    private readonly List<Component> fixedSteps = [], frames = [], lateFrames = [], overlays = [], animated = [];
    private readonly LentLists<Component> lists = new();

    /// <summary>Creation hooks of whole new trees, parents before children, then the enabling of what is active in them.</summary>
    public void Begin(params ReadOnlySpan<SceneObject> roots)
    {
        var parts = lists.Take();
        foreach (var root in roots)
            Collect(root, parts);
        Begin(parts);
        lists.Return(parts);
    }

    public void Begin(List<Component> parts)
    {
        world.TreeVersion++;
        foreach (var part in parts)
            part.Create();
        foreach (var part in parts)
            part.IsReady = true;
        foreach (var part in parts)
            part.Switch();
    }

    /// <summary>Called for each showing; the first one leads to the start.</summary>
    public void Enabled(Component part)
    {
        if (!part.IsStarted)
            waiting.Add(part);
        if (part.Kind.Hooks.HasFlag(Hooks.Animate) && !part.IsAnimated)
        {
            part.IsAnimated = true;
            animated.Add(part);
        }
    }

    /// <summary>
    /// Starts what became active, in that order, until none is left. One that was switched off meanwhile waits for its next showing.
    /// </summary>
    public void Start()
    {
        for (var i = 0; i < waiting.Count; i++)
        {
            var part = waiting[i];
            if (!part.IsEnabled || part.IsDead || part.IsStarted)
                continue;
            var hooks = part.Kind.Hooks;
            if (hooks.HasFlag(Hooks.FixedStep))
                fixedSteps.Add(part);
            if (hooks.HasFlag(Hooks.Frame))
                frames.Insert(part.Kind.IsFirst ? 0 : frames.Count, part);
            if (hooks.HasFlag(Hooks.LateFrame))
                lateFrames.Add(part);
            if (hooks.HasFlag(Hooks.Overlay))
                overlays.Add(part);
            part.BeginStart();
        }
        waiting.Clear();
    }

    public void FixedStep() => Call(fixedSteps, Component.FixedStepHook);
    public void Frame() => Call(frames, Component.FrameHook);
    public void Animate() => Call(animated, Component.AnimateHook);
    public void LateFrame() => Call(lateFrames, Component.LateFrameHook);

    public void Overlay(Overlay overlay)
    {
        if (overlays.Count > 0)
            Call(overlays, Component.OverlayHook(overlay));
    }

    /// <summary>For pause and quit: reaches hidden objects too.</summary>
    public void CallAll(Action<Component> hook)
    {
        var parts = lists.Take();
        foreach (var root in world.Scenes.AllRoots())
            Collect(root.Owner, parts);
        foreach (var part in parts)
            if (!part.IsDead)
                part.Call(hook);
        lists.Return(parts);
    }

    /// <summary>
    /// Who was switched off or destroyed meanwhile is skipped; who joins during the loop is called from the next time on.
    /// </summary>
    private static void Call(List<Component> parts, Action<Component> hook)
    {
        for (int i = 0, count = parts.Count; i < count; i++)
            if (parts[i] is { IsEnabled: true, IsDead: false } part)
                part.Call(hook);
    }

    public static void Collect(SceneObject o, List<Component> parts)
    {
        parts.AddRange(o.Components);
        foreach (var child in o.Transform.Branches)
            Collect(child.Owner, parts);
    }
}
