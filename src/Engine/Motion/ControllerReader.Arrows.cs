/*
 * Reads a controller's transitions in two steps. ReadArrow turns each "A -> B" into an Arrow while
 * lines are being read and resolves the parameters of its conditions at once, so those must
 * already exist, but it keeps both state names as plain words. Once Make runs, Place looks the
 * names up and adds a TransitionPlan to the layer, machine or state that is left.
 */
using System.Globalization;

namespace Engine;

/// <summary>The ways from state to state.</summary>
internal sealed partial class ControllerReader
{
    /// <summary>Transitions may name states that come later.</summary>
    private sealed record Arrow(LineWords Line, LayerPlan Layer, string From, string To, ConditionPlan[] Conditions,
        float? Share, float Blend, bool Again);

    /// <summary>
    /// ReadState adds to this list too, for "on" and "back". Make places the arrows in this order,
    /// so it is also their order within each list of transitions.
    /// </summary>
    private readonly List<Arrow> arrows = [];

    private void ReadArrow(LineWords line, string from)
    {
        string to = line.Word("a state");
        var conditions = new List<ConditionPlan>();
        float? share = null;
        float blend = 0;
        bool again = false;
        while (line.HasMore && line.Peek != ";")
        {
            if (line.Take("when"))
                while (line.HasMore && line.Peek is not (";" or "at" or "blend" or "again")) conditions.Add(ReadCondition(line));
            else if (line.Take("at")) share = line.Take("end") ? 1 : line.Number("a share of the clip, or 'end'");
            else if (line.Take("blend")) blend = line.Number("seconds");
            else if (line.Take("again")) again = true;
            else throw line.Fault($"'{line.Peek}' is nothing that a transition has");
        }
        // Only a state that was read earlier and has a clip is refused; one with "clip none" may
        // go on without 'when' or 'at'.
        if (conditions.Count == 0 && share is null && from != "any" && Layer(line).States.Find(s => s.Name == from)?.Clip is not null)
            throw line.Fault("a transition needs 'when' or 'at', or its state is never seen");
        arrows.Add(new(line, Layer(line), from, to, [.. conditions], share, blend, again));
    }

    private ConditionPlan ReadCondition(LineWords line)
    {
        string word = line.Word("a condition");
        if (word.StartsWith('!')) return new(Parameter(line, word[1..]), Comparison.NotSet, 0);
        int at = word.IndexOfAny(['=', '!', '<', '>']);
        if (at < 0) return new(Parameter(line, word), Comparison.Set, 0);
        // Trimming the number off the end leaves the sign: "WeaponType>=2" gives ">=" and 2,
        // "Height<-1.5" gives "<" and -1.5.
        string sign = word[at..].TrimEnd('.', '-', '0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        if (!float.TryParse(word[(at + sign.Length)..], CultureInfo.InvariantCulture, out float value))
            throw line.Fault($"'{word}' compares with no number");
        return new(Parameter(line, word[..at]), sign switch
        {
            "=" or "==" => Comparison.Equal,
            "!=" => Comparison.Unequal,
            ">" => Comparison.More,
            "<" => Comparison.Less,
            ">=" => Comparison.AtLeast,
            "<=" => Comparison.AtMost,
            _ => throw line.Fault($"'{sign}' compares nothing"),
        }, value);
    }

    private void Place(Arrow arrow)
    {
        var to = StateOrStart(arrow, arrow.To);
        var plan = new TransitionPlan(to, arrow.Conditions, arrow.Share, arrow.Blend, arrow.Again);
        if (arrow.From == "any") arrow.Layer.FromAny.Add(plan);
        else if (MachineOf(arrow.Layer, arrow.From) is { } machine) machine.Transitions.Add(plan);
        else State(arrow, arrow.From).Transitions.Add(plan);
    }

    /// <summary>
    /// A machine's name wins over a state's. It leads to the machine's start or, without one, to
    /// the first state of the layer that it holds.
    /// </summary>
    private StatePlan StateOrStart(Arrow arrow, string name) =>
        MachineOf(arrow.Layer, name) is not { } machine ? State(arrow, name) :
        machine.Start ?? arrow.Layer.States.Find(machine.Holds) ?? throw arrow.Line.Fault($"the machine '{name}' is empty");

    /// <summary>
    /// Without a match Find returns a default tuple, whose Machine is null.
    /// </summary>
    private MachinePlan? MachineOf(LayerPlan layer, string name) =>
        machines.Find(m => m.Layer == layer && m.Machine.Name == name).Machine;

    private static StatePlan State(Arrow arrow, string name) =>
        arrow.Layer.States.Find(s => s.Name == name) ?? throw arrow.Line.Fault($"the layer has no state '{name}'");
}
