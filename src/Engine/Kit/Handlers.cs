namespace Engine;

/// <summary>
/// The event type of the interface kit. Runs over a snapshot, skips targets that were destroyed, keeps the same target and method only
/// once. What a template binds stands in the list like handlers that code adds, but only it is carried over into copies.
/// </summary>
[Filled]
public sealed class Handlers
{
    [Filled] private readonly List<Entry> entries = [];

    public int Count => Current.Count;

    /// <summary>One of them would really be called.</summary>
    internal bool IsHeard => Current.Exists(e => e.Action is { Target: not EngineObject { IsDead: true } });

    public void Set(Action handler)
    {
        Clear();
        Add(handler);
    }

    public void Add(Action handler, bool once = false)
    {
        if (!Current.Exists(e => e.Action == handler)) entries.Add(new() { Code = handler, Once = once });
    }

    public void Remove(Action handler) => Current.RemoveAll(e => e.Action == handler);
    public void Clear() => entries.Clear();
    public void Reverse() => entries.Reverse();

    public void Call()
    {
        if (entries.Count == 0) return;
        foreach (var entry in Current.ToArray())
        {
            if (entry.Once) entries.Remove(entry);
            if (entry.Action is not { } action)
            {
                EngineLog.Write(LogKind.Warning,
                    $"'{entry.Control!.Owner.Path}' has nobody to call: there is no {entry.Binding!.Component.Name} above it");
                continue;
            }
            if (action.Target is EngineObject { IsDead: true }) continue;
            try
            {
                action();
            }
            catch (Exception e)
            {
                EngineLog.Write(e, $"{action.Method.DeclaringType?.Name}.{action.Method.Name}");
            }
        }
    }

    internal void Bind(Component control, IEnumerable<Binding> bindings) =>
        entries.AddRange(bindings.Select(b => new Entry { Control = control, Binding = b }));

    /// <summary>A copy has empty entries in place of handlers that code added to the original.</summary>
    private List<Entry> Current
    {
        get
        {
            entries.RemoveAll(e => e.Code is null && e.Binding is null);
            return entries;
        }
    }

    [Filled]
    private sealed class Entry
    {
        [Filled] public Component? Control;
        [Filled] public Binding? Binding;
        internal Action? Code;
        internal bool Once;

        /// <summary>
        /// Looked for anew each time, since controls move. None while the component that a template names is nowhere above the control.
        /// </summary>
        public Action? Action => Code ?? Binding?.For(Control!);
    }
}
