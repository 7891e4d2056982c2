namespace Engine;

/// <summary>
/// Runs the state machine of a controller. Unknown names and layers are ignored. What code asks for between two frames takes place in step
/// 6: time moves on, the running state is updated and its clip's events are told, then at most one change, old state left before the new
/// one is entered.
/// </summary>
public partial class StateAnimator : Component
{
    [Filled] private AnimatorController? controller;
    private AnimatorController? prepared;
    private AnimatorParameter[] parameters = [];
    private readonly Dictionary<int, int> parameterOf = [];
    private Layer[] layers = [];
    private bool ready, stopped;
    /// <summary>Changes whenever everything begins anew, so that a step notices that a called hook did it.</summary>
    private int round;

    /// <summary>Exchanged at any time; values then start at their defaults.</summary>
    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            controller = value;
            Prepare();
            Begin();
        }
    }

    public float Speed { get; set; } = 1;
    /// <summary>
    /// False while the object is off: triggers are dropped then, and switching on starts the default state with default values.
    /// </summary>
    public bool Ready => ready && controller;
    public IReadOnlyList<AnimatorParameter> Parameters { get { Prepare(); return parameters; } }

    public float Number(int hash) => Find(hash) is { } p ? p.Value : 0;
    public void Set(int hash, float value) => Set(hash, ParameterKind.Float, value);
    public void Set(int hash, int value) => Set(hash, ParameterKind.Int, value);
    public void Set(int hash, bool value) => Set(hash, ParameterKind.Bool, value ? 1 : 0);
    public void Set(string name, float value) => Set(Names.Hash(name), value);
    public void Set(string name, int value) => Set(Names.Hash(name), value);
    public void Set(string name, bool value) => Set(Names.Hash(name), value);

    /// <summary>Stays set until a transition uses it or it is reset.</summary>
    public void SetTrigger(int hash)
    {
        if (Ready) Set(hash, ParameterKind.Trigger, 1);
    }

    public void SetTrigger(string name) => SetTrigger(Names.Hash(name));
    public void ResetTrigger(int hash) => Set(hash, ParameterKind.Trigger, 0);
    public void ResetTrigger(string name) => ResetTrigger(Names.Hash(name));

    /// <summary>The share is one of the length of the state that is left.</summary>
    public void CrossFade(int state, float share, int layer = -1) => Ask(state, layer, share, 0);
    public void CrossFade(string state, float share, int layer = -1) => CrossFade(Names.Hash(state), share, layer);
    /// <param name="time">In lengths.</param>
    public void Play(int state, int layer = -1, float time = 0) => Ask(state, layer, 0, time);
    public void Play(string state, int layer = -1, float time = 0) => Play(Names.Hash(state), layer, time);

    /// <summary>
    /// Shows what was asked for now. Who comes into the picture when the frame's movements are made already is else seen in another pose.
    /// </summary>
    public void ShowNow() => Move(0);

    /// <summary>Stands still in its pose until a state is played.</summary>
    public void Stop() => stopped = true;

    public int LayerCount { get { Prepare(); return layers.Length; } }

    public float LayerWeight(int layer) => layer >= 0 && layer < LayerCount ? layers[layer].Weight : 0;

    public void SetLayerWeight(int layer, float weight)
    {
        if (layer >= 0 && layer < LayerCount) layers[layer].Weight = Maths.Clamp01(weight);
    }

    public AnimatorState StateOf(int layer) =>
        layer >= 0 && layer < LayerCount && layers[layer].State is { } state ? Tell(layers[layer], state) : default;
    public bool IsBlending(int layer) => layer >= 0 && layer < LayerCount && layers[layer].IsBlending;

    public T[] Hooks<T>() where T : StateHook
    {
        Prepare();
        return [.. hooks.Values.SelectMany(h => h).OfType<T>()];
    }

    internal override void Register()
    {
        Prepare();
        ready = true;
        Begin();
    }

    internal override void Unregister() => ready = false;

    private AnimatorParameter? Find(int hash)
    {
        Prepare();
        return parameterOf.TryGetValue(hash, out int i) ? parameters[i] : null;
    }

    private void Set(int hash, ParameterKind kind, float value)
    {
        if (Find(hash) is { } p && p.Kind == kind) (p.Value, p.UsedBy) = (value, -1);
    }

    private void Ask(int state, int layer, float share, float time)
    {
        if (!Ready) return;
        for (int i = 0; i < layers.Length; i++)
        {
            if (layer >= 0 && layer != i || layers[i].Plan.States.Find(s => s.Hash == state) is not { } found) continue;
            (layers[i].Asked, layers[i].AskedShare, layers[i].AskedTime) = (found, share, time);
            stopped = false;
            return;
        }
    }

    /// <summary>Makes parameters, layers and hooks for a controller that was not seen before.</summary>
    private void Prepare()
    {
        if (ReferenceEquals(prepared, controller)) return;
        prepared = controller;
        // The next controller must find the children at rest, not in the last pose of this one.
        pose?.Clear();
        pose?.Write(true);
        (rig, pose) = (null, null);
        hooks.Clear();
        parameterOf.Clear();
        parameters = [.. (controller?.Parameters ?? [])
            .Select(p => new AnimatorParameter { Hash = p.Hash, Kind = p.Kind, Value = p.Start })];
        for (int i = 0; i < parameters.Length; i++) parameterOf[parameters[i].Hash] = i;
        layers = [.. (controller?.Layers ?? []).Select(l => new Layer(l))];
        foreach (var layer in layers)
            foreach (var state in layer.Plan.States)
            {
                MakeHooks(state, state.Hooks);
                for (var m = state.Machine; m is not null; m = m.Above) MakeHooks(m, m.Hooks);
            }
    }

    private void Begin()
    {
        round++;
        stopped = false;
        for (int i = 0; i < parameters.Length; i++) (parameters[i].Value, parameters[i].UsedBy) = (controller!.Parameters[i].Start, -1);
        foreach (var layer in layers) layer.Begin();
    }
}
