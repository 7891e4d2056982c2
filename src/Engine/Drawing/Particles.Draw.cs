/*
 * Turns the living specks into camera-facing, flight-facing or ground-facing quads for one camera.
 * Draw works out size, fading, colour and two half axes for each speck, Put writes its four
 * corners into a shared buffer, and the filled part goes to the draw list in one call. It only
 * reads the specks, which Animate has moved beforehand.
 */
namespace Engine;

public partial class Particles
{
    private const int MostAtOnce = 4000;
    /// <summary>How near the eye a speck is gone, by its size and at most. It begins to fade at twice that distance.</summary>
    private const float GoneAtRadii = 3, FarthestGone = 5;
    /// <summary>
    /// One buffer for all particle systems: each Draw fills it again from the start.
    /// </summary>
    private static readonly Vertex[] corners = new Vertex[MostAtOnce * 4];

    internal override void Draw(DrawList list)
    {
        if (living == 0 || !SharedMaterial) return;
        var camera = list.Camera.Transform;
        Vec3 right = camera.Right, up = camera.Up, eye = camera.Position;
        ref readonly var toWorld = ref Transform.ToWorldMatrix;
        // Specks in the world got the object's scale when they were spawned; applying it here
        // would count it twice.
        float scale = InWorld ? 1 : MathF.Abs(Transform.WorldScale.Y);
        int used = 0, count = Math.Min(living, MostAtOnce);
        bool fadesNearEye = Facing == ParticleFacing.Camera && !list.Camera.Orthographic;
        for (int i = 0; i < count; i++)
        {
            ref var s = ref specks[i];
            float share = s.Age / s.Life;
            // Half the width, since Put goes this far both ways from the centre. Without a curve
            // the size holds until two thirds of the life, then falls: at a share of 0.9 it is 0.3
            // of the full size.
            float size = s.Size * scale * (SizeOverLife is { IsEmpty: false } curve ? curve.At(share) : Math.Min(1, (1 - share) * 3)) / 2;
            if (size <= 0) continue;
            var place = InWorld ? s.Place : toWorld.Point(s.Place);
            // With a half size of 0.5 a speck is gone at 1.5, half shown at 2.25 and whole from 3
            // on.
            float shown = fadesNearEye ? ShownAt(Vec3.Distance(place, eye), size) : 1;
            if (shown <= 0) continue;
            var colour = Colours?.At(share) ?? Colour.White;
            Vec3 x, y;
            if (Facing == ParticleFacing.Camera) (x, y) = s.Turn == 0 ? (right, up) : Turned(right, up, s.Turn);
            else if (Facing == ParticleFacing.Ground) (x, y) = Turned(Transform.Right, Transform.Forward, s.Turn);
            else
            {
                var flight = InWorld ? s.Flight : toWorld.Direction(s.Flight);
                y = flight.Normalised;
                // Square to both the flight and the line of sight, so the quad turns about its
                // flight to show its broad side. Without perspective all lines of sight are
                // parallel.
                x = Vec3.Cross(y, list.Camera.Orthographic ? -camera.Forward : eye - place).Normalised;
                // Adds the stretch to the whole length: half size 0.1, flight 10 and Stretch 0.05
                // give a factor of 3.5, thus 0.7 = 0.2 + 0.5.
                y *= 1 + flight.Length * Stretch / (2 * size);
            }
            Put(corners.AsSpan(used, 4), place, x * size, y * size, colour.WithAlpha(colour.A * shown).Packed());
            used += 4;
        }
        list.Add(corners.AsSpan(0, used), Quads.Triangles(used / 4), SharedMaterial, SortingOrder,
            World.Current.Interface.QueueOf(Owner, SharedMaterial.Queue), Bounds.Centre);
    }

    /// <summary>
    /// A speck close before the eye would cover the whole view, and a missile's tail would do so dozens of times: it fades on its way
    /// there.
    /// </summary>
    private static float ShownAt(float distance, float radius) =>
        Maths.Clamp01(distance / Math.Min(radius * GoneAtRadii, FarthestGone) - 1);

    /// <summary>
    /// The corners go round in the order that the indices of Quads expect.
    /// </summary>
    private static void Put(Span<Vertex> four, Vec3 centre, Vec3 x, Vec3 y, uint colour)
    {
        four[0] = new() { Position = centre - x - y, Uv = new(0, 0), Colour = colour };
        four[1] = new() { Position = centre - x + y, Uv = new(0, 1), Colour = colour };
        four[2] = new() { Position = centre + x + y, Uv = new(1, 1), Colour = colour };
        four[3] = new() { Position = centre + x - y, Uv = new(1, 0), Colour = colour };
    }

    private static (Vec3, Vec3) Turned(Vec3 x, Vec3 y, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
        return (x * cos + y * sin, y * cos - x * sin);
    }
}
