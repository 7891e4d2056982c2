using System.Globalization;

namespace Engine;

/// <summary>
/// Reads a controller out of an ".anim" file:
/// <code>
/// controller HN_SkeletonAnimation_Battle HS_SkeletonAnimation_Battle     # one, or the same under several names
/// controller each Bull Boar                            # one for each name, which takes the place of @ in the names of its clips
/// int WeaponType; float ReloadMultiplier=1; trigger Pull Fire
/// call AnimStateBehaviour                              # for every state that follows
/// layer Base                                           # "layer Bottom weight 0" begins unseen, "layer Hits adds" turns what lies below
/// state BattleIdle start                               # plays the clip of its own name, or "clip NAME"; with "clip none" it only chooses
/// state Reload speed ReloadMultiplier call AnimStateRotate rotate=0,90,0
/// state Hit on Hit blend 0.1 back BattleIdle 0.2       # entered from any state by a trigger of that name, left at its end
/// any -> Shoot when Fire WeaponType=1 blend 0.1        # "again": from itself too
/// Shoot -> Reload at end blend 0.15                    # "at 0.5": half-way
/// machine Stand call Foo                               # up to "end": its states; "Stand -> X" leaves any of them, "X -> Stand" enters it
/// </code>
/// "controller Ram like beasts:Bull" begins with all that the other's lines say, with its own clips in place of @. It may go on in the
/// other's layers and machines by naming them again.
/// </summary>
internal sealed partial class ControllerReader
{
    private readonly Func<string, Clip?> findClip;
    private readonly IAssetSource others;
    private readonly List<string> names;
    private readonly AnimatorController controller = new();
    private readonly List<Clip> clips = [];
    private readonly List<HookPlan> always = [];
    private readonly List<(LayerPlan Layer, MachinePlan Machine)> machines = [];
    private readonly Dictionary<string, LayerPlan> layers = [];
    private readonly List<LineWords> lines = [];
    private LayerPlan? layer;
    private MachinePlan? machine;
    /// <summary>The bundle, with its colon, of the controller whose lines are being read; empty for one's own.</summary>
    private string home = "";

    private ControllerReader(List<string> names, Func<string, Clip?> findClip, IAssetSource others) =>
        (this.names, this.findClip, this.others) = (names, findClip, others);

    /// <summary>All of them are to read the lines that follow.</summary>
    public static List<ControllerReader> Begin(LineWords line, Func<string, Clip?> findClip, IAssetSource others)
    {
        bool isEach = line.Take("each");
        var names = new List<string> { line.Word("the controller's name") };
        while (line.HasMore && line.Peek != "like") names.Add(line.Word(""));
        if (line.Take("like"))
        {
            string like = line.Word("a controller");
            var other = others.Find<AnimatorController>(like).OrNull() ?? throw line.Fault($"the controller '{like}' is missing");
            return names.ConvertAll(name => Each(name).Like(other, like[..(like.IndexOf(':') + 1)]));
        }
        return isEach ? names.ConvertAll(Each) : [new(names, findClip, others)];

        ControllerReader Each(string name) => new([name], clip => findClip(clip.Replace("@", name)), others);
    }

    private ControllerReader Like(AnimatorController other, string bundle)
    {
        home = bundle;
        foreach (var line in other.Lines) Read(line.Copy());
        home = "";
        return this;
    }

    public void Read(LineWords line)
    {
        lines.Add(line.Copy());
        while (line.HasMore)
        {
            string word = line.Word("");
            if (Enum.TryParse(word, true, out ParameterKind kind) && char.IsLower(word[0])) ReadParameters(line, kind);
            else if (word == "call") ReadHook(line, always);
            else if (word == "layer") ReadLayer(line);
            else if (word == "state") ReadState(line);
            else if (word == "machine") ReadMachine(line);
            else if (word == "end") machine = machine is null ? throw line.Fault("no machine is open") : machine.Above;
            else if (line.Take("->")) ReadArrow(line, word);
            else throw line.Fault($"'{word}' is not understood here");
            line.Take(";");
        }
    }

    public IEnumerable<AnimatorController> Make()
    {
        foreach (var arrow in arrows)
            try
            {
                Place(arrow);
            }
            catch (ContentFault fault)
            {
                others.Report(fault);
            }
        foreach (var layer in controller.Layers) layer.Start ??= layer.States.FirstOrDefault();
        (controller.Clips, controller.Lines) = (clips, lines);
        return names.Select(controller.As);
    }

    private void ReadParameters(LineWords line, ParameterKind kind)
    {
        while (line.HasMore && line.Peek != ";")
        {
            var parts = line.Word("").Split('=');
            float start = 0;
            if (parts.Length > 1 && !float.TryParse(parts[1], CultureInfo.InvariantCulture, out start))
                throw line.Fault($"'{parts[1]}' is no number");
            if (NumberOf(parts[0]) >= 0) throw line.Fault($"'{parts[0]}' exists already");
            controller.Parameters.Add(new(parts[0], kind, start));
        }
    }

    private void ReadLayer(LineWords line)
    {
        if (machine is not null) throw line.Fault($"the machine '{machine.Name}' has no end");
        string name = line.Word("the layer's name");
        if (!layers.TryGetValue(name, out layer)) controller.Layers.Add(layers[name] = layer = new());
        while (line.HasMore && line.Peek != ";")
            if (line.Take("adds")) layer.Adds = true;
            else if (line.Take("weight")) layer.Weight = line.Number("its weight");
            else throw line.Fault($"'{line.Peek}' is nothing that a layer has");
    }

    private void ReadState(LineWords line)
    {
        var layer = Layer(line);
        var state = new StatePlan(line.Word("the state's name"), machine);
        if (layer.States.Exists(s => s.Name == state.Name)) throw line.Fault($"the layer has a state '{state.Name}' already");
        layer.States.Add(state);
        state.Hooks.AddRange(always);
        string clip = state.Name;
        float blend = 0;
        string? trigger = null;
        while (line.HasMore && line.Peek != ";")
        {
            string word = line.Word("");
            if (word == "clip") clip = line.Word("the clip's name");
            else if (word == "start") (machine is null ? ref layer.Start : ref machine.Start) = state;
            else if (word == "speed")
            {
                if (line.TryNumber(out float speed)) state.Speed = speed;
                else state.SpeedParameter = Parameter(line, line.Word("a parameter"));
            }
            else if (word == "call") ReadHook(line, state.Hooks);
            else if (word == "on") trigger = line.Word("a trigger");
            else if (word == "blend") blend = line.Number("seconds");
            else if (word == "back")
                arrows.Add(new(line, layer, state.Name, line.Word("the state that follows"), [], 1,
                    line.TryNumber(out float back) ? back : 0.15f, false));
            else throw line.Fault($"'{word}' is nothing that a state has");
        }
        if (trigger is not null)
        {
            if (NumberOf(trigger) < 0) controller.Parameters.Add(new(trigger, ParameterKind.Trigger, 0));
            arrows.Add(new(line, layer, "any", state.Name, [new(NumberOf(trigger), Comparison.Set, 0)], null, blend, true));
        }
        if (clip == "none") return;
        state.Clip = findClip(clip.Contains('@') ? clip : home + clip) ?? throw line.Fault($"there is no clip '{clip}'");
        if (!clips.Contains(state.Clip)) clips.Add(state.Clip);
    }

    private void ReadMachine(LineWords line)
    {
        string name = line.Word("the machine's name");
        if (MachineOf(Layer(line), name) is { } known) machine = known;
        else machines.Add((Layer(line), machine = new(name, machine)));
        while (line.Take("call")) ReadHook(line, machine.Hooks);
    }

    /// <summary>A class that is not written yet is listed like any content that is missing, and the state does without.</summary>
    private void ReadHook(LineWords line, List<HookPlan> hooks)
    {
        string name = line.Word("the class to call");
        var type = ContentTypes.Find(name);
        if (type is null) others.Find(name, typeof(StateHook));
        else if (!type.IsSubclassOf(typeof(StateHook))) throw line.Fault($"{name} is no state hook");
        var values = new List<(FilledField Field, object? Value)>();
        while (line.Peek.Contains('=') && line.Peek[0] != '=')
        {
            var parts = line.Word("").Split('=', 2);
            if (type is null) continue;
            var field = FilledField.Of(type).FirstOrDefault(f => f.Name.Equals(parts[0], StringComparison.OrdinalIgnoreCase))
                ?? throw line.Fault($"{name} has no field '{parts[0]}'");
            values.Add((field, PlainValues.Read(field.Type, new(new(line.File, line.Line, others), field.Name, parts[1], []))));
        }
        if (type is not null) hooks.Add(new(type, hook => values.ForEach(v => v.Field.Set(hook, v.Value))));
    }

    private int NumberOf(string parameter) => controller.Parameters.FindIndex(p => p.Name == parameter);

    private int Parameter(LineWords line, string name) =>
        NumberOf(name) is >= 0 and var i ? i : throw line.Fault($"there is no parameter '{name}'");

    private LayerPlan Layer(LineWords line) => layer ?? throw line.Fault("no layer is open");
}
