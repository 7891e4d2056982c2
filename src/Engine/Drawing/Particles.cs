namespace Engine;

/// <summary>
/// A particle system: a source of short-lived specks. Counted by time, so that effects end without a picture too. Distances are those of
/// the object; specks leave along its up axis.
/// </summary>
public partial class Particles : Renderer
{
    public bool PlayOnShow = true, Loop;
    public float Duration = 1, Speed = 1, StartDelay, StartSize = 0.2f;

    /// <summary>Specks a second.</summary>
    public float Rate = 10;
    /// <summary>Specks at once: "time number; ...".</summary>
    public Curve? Bursts;
    /// <summary>Living at the same time, at most.</summary>
    public int Most = 200;
    /// <summary>Seconds, from and to.</summary>
    public Vec2 Life = new(0.6f, 1);
    /// <summary>Metres a second, from and to.</summary>
    public Vec2 Launch = new(1, 2);
    /// <summary>Degrees around the up axis; 180 is every way.</summary>
    public float Spread = 20;
    /// <summary>Specks begin anywhere in a ball of these half axes.</summary>
    public Vec3 Extent;
    /// <summary>Downwards in the world; below 0 they rise.</summary>
    public float Gravity;
    /// <summary>The share of its movement that a speck loses in a second, roughly.</summary>
    public float Drag;
    /// <summary>Times the start size, from and to.</summary>
    public Vec2 Sizes = new(0.7f, 1.3f);
    /// <summary>Over the share of its life; none: it shrinks away at the end.</summary>
    public Curve? SizeOverLife;
    public Gradient? Colours;
    /// <summary>Degrees a second, from and to.</summary>
    public Vec2 Spin;
    public ParticleFacing Facing;
    /// <summary>Seconds of its flight that a speck shows as its length, when it faces its flight.</summary>
    public float Stretch = 0.05f;
    /// <summary>Specks stay where they were left when the object moves on.</summary>
    public bool InWorld;
    /// <summary>None: a soft glow.</summary>
    public Texture? Texture;
    /// <summary>Adds light; otherwise it covers, like dust and smoke.</summary>
    public bool Additive = true;

    private Speck[] specks = [];
    private int living;
    private float time, owed;
    private bool emits, starts;
    private uint seed;
    private Box around;

    private struct Speck
    {
        public Vec3 Place, Flight;
        public float Age, Life, Size, Turn, Spin;
    }

    /// <summary>False only when emission has ended and no speck lives.</summary>
    public bool IsPlaying => emits || living > 0;
    /// <summary>False for one that was stopped, while its last specks live.</summary>
    public bool IsEmitting => emits;
    public override Box Bounds =>
        living == 0 ? new Box(Transform.Position, Vec3.Zero) : InWorld ? around : Transform.ToWorldMatrix.Around(around);

    public void Play(bool withChildren = true)
    {
        if (!emits && IsOn && Owner.InScene) Begin();
        if (withChildren) ForChildren(p => p.Play(false));
    }

    /// <summary>Ends emission; the living finish.</summary>
    public void Stop(bool withChildren = true)
    {
        emits = false;
        if (withChildren) ForChildren(p => p.Stop(false));
    }

    public void Clear(bool withChildren = true)
    {
        living = 0;
        if (withChildren) ForChildren(p => p.Clear(false));
    }

    internal override void Register()
    {
        base.Register();
        if (!SharedMaterial) SharedMaterial = EffectMaterials.For(Texture, Additive);
        living = 0;
        emits = false;
        if (PlayOnShow) Begin();
    }

    internal override void Unregister()
    {
        base.Unregister();
        emits = false;
        living = 0;
    }

    internal override void Animate()
    {
        if (!IsPlaying) return;
        float passed = starts ? 0 : Clock.FrameTime * Speed;
        Age(passed);
        if (emits) Emit(passed);
        starts = false;
        if (living > 0) Enclose();
    }

    private void Begin()
    {
        time = -StartDelay;
        owed = 0;
        emits = true;
        starts = true;
        seed = (uint)EngineRandom.Range(1, int.MaxValue);
    }

    private void Age(float passed)
    {
        if (living == 0) return;
        var pull = new Vec3(0, -Gravity * passed, 0);
        if (!InWorld) pull = Transform.ToLocalDirection(pull);
        float kept = MathF.Exp(-Drag * passed);
        for (int i = 0; i < living; i++)
        {
            ref var s = ref specks[i];
            s.Age += passed;
            if (s.Age >= s.Life)
            {
                s = specks[--living];
                i--;
                continue;
            }
            s.Flight = (s.Flight + pull) * kept;
            s.Place += s.Flight * passed;
            s.Turn += s.Spin * passed;
        }
    }

    /// <summary>The new ones too: some live for a frame or two only.</summary>
    private void Enclose()
    {
        var most = 0f;
        Vec3 min = new(float.MaxValue, float.MaxValue, float.MaxValue), max = -min;
        for (int i = 0; i < living; i++)
        {
            ref var s = ref specks[i];
            min = new(MathF.Min(min.X, s.Place.X), MathF.Min(min.Y, s.Place.Y), MathF.Min(min.Z, s.Place.Z));
            max = new(MathF.Max(max.X, s.Place.X), MathF.Max(max.Y, s.Place.Y), MathF.Max(max.Z, s.Place.Z));
            most = MathF.Max(most, s.Size + s.Flight.Length * Stretch);
        }
        around = Box.Between(min - new Vec3(most, most, most), max + new Vec3(most, most, most));
    }

    private void ForChildren(Action<Particles> what)
    {
        foreach (var p in Owner.AllBelow<Particles>())
            if (p != this) what(p);
    }
}

/// <summary>How a speck lies: to the camera, along its flight, or flat on the object's ground.</summary>
public enum ParticleFacing { Camera, Flight, Ground }
