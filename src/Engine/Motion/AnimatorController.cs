namespace Engine;

/// <summary>An animation state machine: states, transitions and layers, written as text.</summary>
public sealed class AnimatorController : Asset
{
    /// <summary>Each once, in the order in which states name them.</summary>
    public IReadOnlyList<Clip> Clips { get; internal set; } = [];
    internal List<ParameterPlan> Parameters { get; private init; } = [];
    internal List<LayerPlan> Layers { get; private init; } = [];
    /// <summary>What it was read from, for others that are like it.</summary>
    internal IReadOnlyList<LineWords> Lines { get; set; } = [];

    /// <summary>The same under another name.</summary>
    internal AnimatorController As(string name) => new()
    {
        Name = name, Clips = Clips, Parameters = Parameters, Layers = Layers, Lines = Lines,
    };
}

internal sealed record ParameterPlan(string Name, ParameterKind Kind, float Start)
{
    public readonly int Hash = Names.Hash(Name);
}

internal sealed class LayerPlan
{
    public float Weight = 1;
    /// <summary>Turns further what lies below, instead of covering it.</summary>
    public bool Adds;
    public readonly List<StatePlan> States = [];
    /// <summary>From any state, in the order written; asked before the state's own.</summary>
    public readonly List<TransitionPlan> FromAny = [];
    public StatePlan? Start;
}

internal sealed class MachinePlan(string name, MachinePlan? above)
{
    public readonly string Name = name;
    public readonly int Hash = Names.Hash(name);
    public readonly MachinePlan? Above = above;
    public readonly List<HookPlan> Hooks = [];
    public readonly List<TransitionPlan> Transitions = [];
    public StatePlan? Start;

    public bool Holds(StatePlan state)
    {
        for (var m = state.Machine; m is not null; m = m.Above)
            if (m == this) return true;
        return false;
    }
}

internal sealed class StatePlan(string name, MachinePlan? machine)
{
    public readonly string Name = name;
    public readonly int Hash = Names.Hash(name);
    public readonly MachinePlan? Machine = machine;
    /// <summary>None: a state that only chooses the next one, or lets the layers below be seen.</summary>
    public Clip? Clip;
    public float Speed = 1;
    /// <summary>Number of a parameter that multiplies the speed, or -1.</summary>
    public int SpeedParameter = -1;
    public readonly List<HookPlan> Hooks = [];
    public readonly List<TransitionPlan> Transitions = [];
}

internal sealed record HookPlan(Type Type, Action<StateHook> Fill);

/// <param name="Share">Waits until this many lengths of the state have passed.</param>
internal sealed record TransitionPlan(StatePlan To, ConditionPlan[] Conditions, float? Share, float Blend, bool Again);

internal enum Comparison { Set, NotSet, Equal, Unequal, More, Less, AtLeast, AtMost }

internal sealed record ConditionPlan(int Parameter, Comparison Comparison, float Value)
{
    public bool Holds(float now) => Comparison switch
    {
        Comparison.Set => now != 0,
        Comparison.NotSet => now == 0,
        Comparison.Equal => now == Value,
        Comparison.Unequal => now != Value,
        Comparison.More => now > Value,
        Comparison.Less => now < Value,
        Comparison.AtLeast => now >= Value,
        _ => now <= Value,
    };
}
