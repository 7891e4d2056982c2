namespace Game.Developer;

using FSM;

/// <summary>
/// Through which states the battle, the player's weapon and a large monster go while it is open, and how long each lasts.
/// </summary>
public sealed class StateMachineViewer : DeveloperPanel
{
    private const int Rows = 16;

    private readonly Watch[] machines =
    [
        new("Battle", static () => StateId.From(GameStateManager.I.NowState)),
        new("Weapon", static () => PlayerManager.I.RepPlayer switch
        {
            TheLocalBow bow => StateId.From(bow.StateNow),
            TheLocalCrossbow crossbow => StateId.From(crossbow.StateNow),
            _ => null,
        }),
        new("Giant", static () => PlayerManager.I.AnyEnemy is LargeMonsterActor giant ? StateId.From(giant.State) : null),
    ];
    private Watch shown;

    public StateMachineViewer() => shown = machines[0];

    public override string Title => "States";
    protected override float Width => 400;

    public override void Work()
    {
        foreach (var machine in machines) machine.Look();
    }

    protected override void Fill(Page page)
    {
        shown = page.Choice("Machine", shown, [.. machines.Select(one => (one.Name, one))]);
        var log = shown.Log;
        log.Enable = page.Toggle("Goes on", log.Enable);
        if (log.Logs.Count == 0) page.Text("It has no state yet");
        foreach (var entry in log.Logs.AsEnumerable().Reverse().Take(Rows))
            page.Value($"{entry.Time:0.00} s", entry.Text + (entry.Count > 1 ? $", {entry.Count} times" : ""));
    }

    protected override void OnClosed()
    {
        foreach (var machine in machines) machine.Log.Logs.Clear();
    }

    /// <param name="now">None while there is no such machine.</param>
    private sealed class Watch(string name, Func<StateId?> now)
    {
        private StateId? last;

        public string Name => name;
        public StateMachineLog Log { get; } = new();

        public void Look()
        {
            var next = now();
            if (next is { } state)
            {
                if (last is { } before && !before.Equals(state)) Log.AddStateChanged(before, state);
                Log.AddOnDo(state);
            }
            last = next;
        }
    }
}
