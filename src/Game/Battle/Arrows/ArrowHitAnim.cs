namespace Game.Battle;

/// <summary>Lets an arrow quiver when it has struck.</summary>
public sealed class ArrowHitAnim : Component
{
    /// <summary>Where it bends, from where the blow came, and what turns.</summary>
    public Transform animPivot, pivotFromDir, localRotation;
    public float arrowElasticity = 0.5f, shakeSpeed = 0.5f, shakeScale = 0.5f, shakeAttenuationSpeed = 0.5f;

    private float shakeAttenuation, frequencyRandOffset;
    private Vec3 forceDir;
    private MeshRenderer? meshRenderer;

    /// <summary>
    /// It sticks. What it draws comes from the battle's shared source, and only here: how many arrows were made before must not decide over
    /// later draws.
    /// </summary>
    public void OnHitArrow()
    {
        frequencyRandOffset = BRRandom.Random.Rangef(0.00001f, 10000);
        var steps = BRRandom.Random.Range(-3, 1);
        Transform.Turn(new(0, 0, steps == 0 ? 67.5f : steps * 22.5f));
        shakeAttenuation = 1;
    }

    /// <summary>Its next flight begins.</summary>
    public void Reset()
    {
        shakeAttenuation = 0;
        localRotation.LocalRotation = Quat.None;
        if (meshRenderer) meshRenderer.Material!.Set(ShaderPropertyIDs._shakeScaleFactor, 0);
    }

    public float GetShakeFrequency()
    {
        var t = (Clock.Now + frequencyRandOffset) * shakeSpeed * Math.PI;
        return (float)(Math.Cos(t) * Math.Cos(t) * Math.Cos(3 * t) * Math.Cos(5 * t) * 0.5 + Math.Cos(25 * t) * 0.02);
    }

    public float GetShakeAnim() => GetShakeFrequency() * shakeAttenuation * shakeAttenuation / arrowElasticity;

    public float GetShakeScaleFactor() => shakeScale * 0.03f * shakeAttenuation * (float)Math.Cos(Clock.Now * 100 * shakeSpeed);

    protected override void OnCreated()
    {
        meshRenderer = this.Below<MeshRenderer>(true);
        forceDir = (animPivot.LocalPosition - pivotFromDir.LocalPosition).Normalised;
    }

    protected override void OnFrame()
    {
        var material = shakeAttenuation > 0 && Clock.FrameTime > 0 ? meshRenderer.OrNull()?.Material : null;
        if (!material) return;
        localRotation.LocalRotation *= Quat.Axis(-forceDir, GetShakeAnim());
        shakeAttenuation = Math.Max(0, shakeAttenuation - Clock.FrameTime * shakeAttenuationSpeed);
        var time = Clock.Now;
        material.Set(ShaderPropertyIDs._shakePivotPos, Direction(animPivot.LocalPosition));
        material.Set(ShaderPropertyIDs._forceDir, Direction(forceDir));
        material.Set(ShaderPropertyIDs._shakeOffsetDir, new Vec4(2 * (float)Math.Cos(time), 2 * (float)Math.Sin(time), 0, 0));
        material.Set(ShaderPropertyIDs._shakeScaleFactor, GetShakeScaleFactor());
    }

    private static Vec4 Direction(Vec3 v) => new(v.X, v.Y, v.Z, 0);
}
