namespace Game.Battle;

/// <summary>The body of a large monster, and the parts that can be shot off it.</summary>
public sealed partial class MonsterFragileSystem : Component
{
    private const float RimPower = 0.5f;

    /// <summary>The dark spot below it.</summary>
    public SceneObject? shadowObj;
    public SkinnedRenderer[] bodyRenders = [];
    /// <summary>The object of a part's collider may carry its mesh.</summary>
    public MonsterColliderData[] fragiles = [];
    /// <summary>They go out when it burns away.</summary>
    public SceneObject[] hideEffects = [];
    /// <summary>A part that is about to break pulses: the colour, and the seconds in which it comes or goes.</summary>
    public Colour damageColor = new(1, 0.1f, 0.1f);
    public float ToggleTime = 0.5f;

    private readonly List<MeshRenderer> damaged = [];
    private readonly Queue<MeshRenderer> breaking = [];
    private Renderer[] renders = [];
    private float pulseTime;
    private bool isExploding;

    public void BreakParts(HitPoint parts, BreakablePartsStatus state)
    {
        foreach (var part in fragiles)
        {
            if (part.PartType != parts) continue;
            // Arrows fly through the place where it was, to the weak point behind.
            if (state == BreakablePartsStatus.Broken) part.Collider.IsOn = false;
            if (part.Collider.Get<MeshRenderer>() is var mesh && mesh) Mark(mesh, state);
        }
    }

    public bool IsFragilePart(Collider collider)
    {
        foreach (var part in fragiles)
            if (part.Collider == collider) return true;
        return false;
    }

    /// <param name="timeRate">1 lets the colour glow, 0 ends it.</param>
    public void ChangeGlowParam(Colour color, float timeRate)
    {
        Paint(ShaderPropertyIDs._Glowcolor, new(color.R, color.G, color.B, color.A));
        Paint(ShaderPropertyIDs._TimeRate, new(timeRate, 0, 0, 0));
    }

    /// <param name="index">The body's meshes count first, then the parts'.</param>
    public void ChangeMaterial(int index, Material mat)
    {
        if (index < renders.Length) renders[index].Material = new(mat);
    }

    /// <summary>Burns the body away, and whatever glows or flies about it: a figure's clips may light again what went out.</summary>
    /// <param name="delayTime">Seconds until nothing is left.</param>
    public void DeathDissolve(float delayTime)
    {
        damaged.Clear();
        Paint(ShaderPropertyIDs._RimPower, default);
        Paint(ShaderPropertyIDs._outline, default);
        shadowObj.OrNull()?.IsActive = false;
        foreach (var renderer in renders) renderer.CastsShadow = false;
        foreach (var effect in hideEffects) effect.IsActive = false;
        var all = this.AllBelow<Renderer>(true);
        foreach (var particles in all.OfType<Particles>()) particles.Stop();
        StartRoutine(Burn(delayTime, all));
    }

    protected override void OnCreated() =>
        renders = [.. bodyRenders, .. fragiles.Select(part => part.Collider.Get<MeshRenderer>()).Where(mesh => mesh)!];

    protected override void OnStarted()
    {
        var hasRealShadow = OptionInfo.I.Quality == 2;
        foreach (var body in bodyRenders) body.CastsShadow = hasRealShadow;
        if (hasRealShadow) shadowObj.OrNull()?.IsActive = false;
    }

    protected override void OnFixedStep()
    {
        if (damaged.Count > 0) Pulse();
        if (!isExploding && breaking.TryDequeue(out var part)) Explode(part);
    }

    private void Mark(MeshRenderer mesh, BreakablePartsStatus state)
    {
        if (state == BreakablePartsStatus.Damaged && !damaged.Contains(mesh)) damaged.Add(mesh);
        if (state != BreakablePartsStatus.Broken) return;
        damaged.Remove(mesh);
        breaking.Enqueue(mesh);
    }

    private void Pulse()
    {
        pulseTime += Clock.StepTime;
        var colour = damageColor with { A = 1 - MathF.Abs(pulseTime / ToggleTime % 2 - 1) };
        foreach (var mesh in damaged)
        {
            mesh.Material.OrNull()?.Set(ShaderPropertyIDs._RimColor, colour);
            mesh.Material.OrNull()?.Set(ShaderPropertyIDs._RimPower, RimPower);
        }
    }

    /// <summary>The exploder bursts one thing at a time.</summary>
    private void Explode(MeshRenderer part)
    {
        // Pieces are open at the back, where a line around them would show as a black face.
        foreach (var look in (int[])[ShaderPropertyIDs._outline, ShaderPropertyIDs._RimPower, ShaderPropertyIDs._AddTint])
            part.Material.OrNull()?.Set(look, 0f);
        // It was aimed at, mostly, and lit up in the colour of that.
        part.Material.OrNull()?.Set(ShaderPropertyIDs._TintColor, Colour.White);
        var exploder = BattleField.Exploder;
        exploder.Radius = 1;
        exploder.Explode(part.Owner, state => isExploding = state == ExplosionState.ExplosionStarted);
    }

    private IEnumerator Burn(float seconds, Renderer[] all)
    {
        for (float passed = 0; passed < seconds;)
        {
            yield return null;
            passed += Clock.FrameTime;
            Paint(ShaderPropertyIDs._SliceAmount, new(MathF.Sin(Math.Min(passed / seconds, 1) * MathF.PI / 2), 0, 0, 0));
        }
        foreach (var renderer in all) renderer.IsOn = false;
    }

    /// <summary>Each renderer's own material: the next monster of this kind finds the shared one as it was made.</summary>
    private void Paint(int property, Vec4 value)
    {
        foreach (var renderer in renders) renderer.Material.OrNull()?.Set(property, value);
    }
}
