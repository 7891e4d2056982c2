namespace Game.Developer;

using FSM;

/// <summary>What a state machine has done, as its watcher tells it. Steps in the same state are one entry that counts them.</summary>
public sealed class StateMachineLog
{
    private LogEntry? LastOnDo;

    public bool Enable { get; set; } = true;
    public List<LogEntry> Logs { get; } = [];

    public sealed record LogEntry(string Text, double Time)
    {
        public int Count { get; set; } = 1;
    }

    /// <summary>The next step will enter that state.</summary>
    public void AddSetState(StateId next)
    {
        if (Enable) (LastOnDo, _) = (null, Add($"SetState: {next.Name}"));
    }

    public void AddStateChanged(StateId prev, StateId next)
    {
        if (Enable) (LastOnDo, _) = (null, Add($"StateChanged: {prev.Name} -> {next.Name}"));
    }

    public void AddOnDo(StateId current)
    {
        if (!Enable) return;
        if (LastOnDo is null) LastOnDo = Add($"OnDo: {current.Name}");
        else LastOnDo.Count++;
    }

    private LogEntry Add(string text)
    {
        Logs.Add(new(text, Clock.Now));
        return Logs[^1];
    }
}
