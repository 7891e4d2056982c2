namespace Engine;

public enum ExplosionState { Preprocess, ExplosionStarted, ExplosionFinished }

/// <summary>Breaks the mesh of an object into pieces that fly apart and vanish. The object itself is taken out of view.</summary>
public class MeshExploder : Component
{
    private const int Pieces = 18;
    private const float Duration = 1.4f, Gravity = 9;

    private readonly List<Piece> pieces = [];
    private Action<ExplosionState>? told;
    private float age;

    private readonly record struct Piece(Transform Place, Vec3 Speed, Vec3 Turn);

    /// <summary>How far the pieces fly in their first second.</summary>
    public float Radius = 1;
    /// <summary>The point from which they fly.</summary>
    public Vec3 MainCentroid;

    /// <summary>
    /// <paramref name="progress"/> hears that the pieces are about to be cut, in time to set <see cref="MainCentroid"/>;
    /// <paramref name="explosion"/> that they fly, and that all is over, which it hears even when the exploder dies before.
    /// </summary>
    public void Explode(SceneObject target, Action<ExplosionState>? explosion = null, Action<ExplosionState>? progress = null)
    {
        Finish();
        var renderers = target.AllBelow<Renderer>();
        var bounds = renderers.Length == 0
            ? new Box(target.Transform.Position, Vec3.One)
            : renderers.Select(r => r.Bounds).Aggregate((a, b) => a.With(b));
        MainCentroid = bounds.Centre;
        progress?.Invoke(ExplosionState.Preprocess);
        foreach (var renderer in renderers)
        {
            if (WorldMeshOf(renderer) is { } mesh) Cut(mesh, renderer);
            renderer.IsOn = false;
        }
        (told, age) = (explosion, 0);
        told?.Invoke(ExplosionState.ExplosionStarted);
    }

    protected override void OnFrame()
    {
        if (pieces.Count == 0)
        {
            Finish();
            return;
        }
        age += Clock.FrameTime;
        float left = Maths.Clamp01((Duration - age) / (Duration * 0.4f));
        for (int i = 0; i < pieces.Count; i++)
        {
            var (place, speed, turn) = pieces[i];
            place.Position += speed * Clock.FrameTime;
            place.Turn(turn * Clock.FrameTime);
            place.LocalScale = Vec3.One * left;
            pieces[i] = pieces[i] with { Speed = speed - Vec3.Up * (Gravity * Clock.FrameTime) };
        }
        if (age >= Duration) Finish();
    }

    protected override void OnDisabled() => Finish();

    private void Finish()
    {
        foreach (var piece in pieces)
            if (piece.Place) piece.Place.Owner.Destroy();
        pieces.Clear();
        var hears = told;
        told = null;
        hears?.Invoke(ExplosionState.ExplosionFinished);
    }

    private static Mesh? WorldMeshOf(Renderer renderer) => renderer switch
    {
        SkinnedRenderer { Mesh: { IsDead: false } mesh } skin => Copy(skin, mesh, skin.BentPoints()),
        MeshRenderer { Mesh: { IsDead: false } mesh } =>
            Copy(renderer, mesh, Array.ConvertAll(mesh.Points, renderer.Transform.ToWorldMatrix.Point)),
        _ => null,
    };

    /// <summary>A mirrored one has its faces turned round, which reading all corners backwards mends.</summary>
    private static Mesh Copy(Renderer renderer, Mesh mesh, Vec3[] points) => new()
    {
        Points = points, Uv = mesh.Uv, Colours = mesh.Colours,
        Triangles = renderer.Transform.ToWorldMatrix.Determinant < 0 ? [.. mesh.Triangles.Reverse()] : mesh.Triangles,
    };

    /// <summary>Every triangle goes to the nearest of some points picked from the mesh.</summary>
    private void Cut(Mesh mesh, Renderer renderer)
    {
        if (mesh.Triangles.Length == 0) return;
        var seeds = Enumerable.Range(0, Pieces)
            .Select(_ => mesh.Points[mesh.Triangles[EngineRandom.Range(0, mesh.Triangles.Length)]]).ToArray();
        var parts = seeds.Select(_ => new List<int>()).ToArray();
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var corner = mesh.Points[mesh.Triangles[i]];
            int nearest = 0;
            for (int s = 1; s < seeds.Length; s++)
                if ((seeds[s] - corner).LengthSquared < (seeds[nearest] - corner).LengthSquared) nearest = s;
            parts[nearest].AddRange(mesh.Triangles[i..(i + 3)]);
        }
        for (int s = 0; s < parts.Length; s++)
            if (parts[s].Count > 0) pieces.Add(Fly(mesh, parts[s], seeds[s], renderer));
    }

    private Piece Fly(Mesh mesh, List<int> corners, Vec3 middle, Renderer renderer)
    {
        int[] used = [.. corners.Distinct()];
        var number = used.Index().ToDictionary(p => p.Item, p => p.Index);
        var part = new SceneObject("Piece") { Layer = renderer.Owner.Layer }.Add<MeshRenderer>();
        part.Mesh = new Mesh
        {
            Points = Array.ConvertAll(used, p => mesh.Points[p] - middle),
            Colours = Array.ConvertAll(used, p => p < mesh.Colours.Length ? mesh.Colours[p] : Colour.White),
            Uv = Array.ConvertAll(used, p => p < mesh.Uv.Length ? mesh.Uv[p] : default),
            Triangles = [.. corners.Select(c => number[c])],
        };
        part.SharedMaterial = renderer.SharedMaterial;
        part.Transform.Position = middle;
        var away = (middle - MainCentroid).Normalised + EngineRandom.InBall * 0.5f + Vec3.Up * 0.6f;
        return new Piece(part.Transform, away * (Radius * 2.2f), EngineRandom.InBall * 400);
    }
}
