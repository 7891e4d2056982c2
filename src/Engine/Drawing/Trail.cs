namespace Engine;

/// <summary>A trail renderer: the band that a moving object leaves behind.</summary>
public class Trail : Renderer
{
    private const float LeastStep = 0.02f;

    public float Seconds = 0.5f, StartWidth = 0.1f, EndWidth;
    public Colour StartColour = Colour.White, EndColour = Colour.White.WithAlpha(0);

    /// <summary>From the newest to the oldest; the first is where the object is now.</summary>
    private Vec3[] points = new Vec3[16];
    private float[] ages = new float[16];
    private int count;

    public override Box Bounds => Band.Around(points.AsSpan(0, count), Math.Max(StartWidth, EndWidth));

    public void Clear() => count = 0;

    internal override void Register()
    {
        base.Register();
        if (!SharedMaterial) SharedMaterial = EffectMaterials.Plain(true);
        Clear();
    }

    internal override void Animate()
    {
        for (int i = 0; i < count; i++) ages[i] += Clock.FrameTime;
        while (count > 1 && ages[count - 1] > Seconds) count--;
        var here = Transform.Position;
        if (count > 1 && Vec3.Distance(here, points[1]) < LeastStep) (points[0], ages[0]) = (here, 0);
        else Add(here);
    }

    /// <summary>Late hooks have moved the object since the last point was taken.</summary>
    internal override void Draw(DrawList list)
    {
        if (count == 0) return;
        points[0] = Transform.Position;
        Band.Draw(list, this, points.AsSpan(0, count), (StartWidth, EndWidth), (StartColour, EndColour));
    }

    private void Add(Vec3 point)
    {
        if (count == points.Length)
        {
            Array.Resize(ref points, count * 2);
            Array.Resize(ref ages, count * 2);
        }
        Array.Copy(points, 0, points, 1, count);
        Array.Copy(ages, 0, ages, 1, count);
        (points[0], ages[0]) = (point, 0);
        count++;
    }
}
