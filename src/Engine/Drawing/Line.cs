/*
 * Passes its points through Placed into world space and gives them to Band, for the bounds as well
 * as for drawing.
 */
namespace Engine;

/// <summary>A line renderer: a band through points of local space that always faces the camera.</summary>
public class Line : Renderer
{
    public List<Vec3> Points = [];
    public float StartWidth = 0.1f, EndWidth = 0.1f;
    public Colour StartColour = Colour.White, EndColour = Colour.White;
    public bool InWorld;

    private Vec3[] placed = [];

    public override Box Bounds => Band.Around(Placed(), Math.Max(StartWidth, EndWidth));

    internal override void Draw(DrawList list) => Band.Draw(list, this, Placed(), (StartWidth, EndWidth), (StartColour, EndColour));

    internal override void Register()
    {
        base.Register();
        if (!SharedMaterial) SharedMaterial = EffectMaterials.Plain(false);
    }

    private ReadOnlySpan<Vec3> Placed()
    {
        // A view of the list's own storage: adding points while it is in use could leave it
        // looking at an old array.
        if (InWorld) return CollectionsMarshal.AsSpan(Points);
        // The buffer only grows, so it may be longer than Points and is cut to length below. The
        // next call overwrites it.
        if (placed.Length < Points.Count) placed = new Vec3[Points.Count];
        for (int i = 0; i < Points.Count; i++) placed[i] = Transform.ToWorld(Points[i]);
        return placed.AsSpan(0, Points.Count);
    }
}
