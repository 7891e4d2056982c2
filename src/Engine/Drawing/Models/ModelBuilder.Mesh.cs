using System.Xml.Linq;

namespace Engine;

internal sealed partial class ModelBuilder
{
    /// <summary>Land around the player is cut like a cake, as most of it lies behind him.</summary>
    private const int LargestWhole = 2500, Sectors = 24;

    private Mesh MakeMesh()
    {
        var all = groups[0].Shape;
        List<int> starts = [0];
        foreach (var (_, shape) in groups.Skip(1))
        {
            starts.Add(all.Triangles.Count);
            all.Take(shape);
        }
        if (isScenery && groups.Count == 1 && all.Triangles.Count > 3 * LargestWhole) starts = all.IntoSectors(Sectors);
        // Only the bones that carry something are named, so that a glove does not ask for feet.
        var shares = all.Points.Exists(p => p.Bone >= 0) ? all.Points.Select(p => p.Bone < 0 ? default : SharesOf(p)).ToArray() : [];
        int[] used = [.. shares.SelectMany(s => new (int Bone, float Share)[] { (s.Bone0, 1), (s.Bone1, s.Share1), (s.Bone2, s.Share2) })
            .Where(s => s.Share > 0).Select(s => s.Bone).Distinct().Order()];
        var mesh = new Mesh
        {
            Name = recipe.Name,
            Points = [.. all.Points.Select(p => p.Place)],
            Uv = [.. all.Points.Select(p => p.Uv)],
            Colours = [.. all.Points.Select(p => p.Colour)],
            Triangles = [.. all.Triangles],
            Groups = starts.Count > 1 ? [.. starts] : [],
            BoneNames = Array.ConvertAll(used, b => skeleton.Bones[b].Name),
            BonePlaces = Array.ConvertAll(used, PlaceOf),
            Weights = Array.ConvertAll(shares, s => new BoneWeights
            {
                Bone0 = Number(s.Bone0), Bone1 = Number(s.Bone1), Bone2 = Number(s.Bone2),
                Share0 = 1 - s.Share1 - s.Share2, Share1 = s.Share1, Share2 = s.Share2,
            }),
            IsScenery = isScenery,
        };
        mesh.Shapes = [.. blends.GroupBy(b => b.Name).Select(b => MakeBlend(b.Key, [.. b], all.Points))];
        return mesh;

        byte Number(int bone) => (byte)Math.Max(0, Array.IndexOf(used, bone));
    }

    /// <summary>
    /// Near a joint a point moves with both bones: half and half at the joint, with its own alone from the soft distance on.
    /// </summary>
    private (int Bone0, int Bone1, int Bone2, float Share1, float Share2) SharesOf(ShapeMesh.Point p)
    {
        var near = new List<(int Bone, float Share)>();
        for (int b = 0; p.Soft > 0 && b < skeleton.Bones.Count; b++)
        {
            bool isParent = skeleton.Bones[p.Bone].Parent == b, isChild = skeleton.Bones[b].Parent == p.Bone;
            if (!isParent && !isChild || skeleton.Bones[isParent ? p.Bone : b].IsLink) continue;
            float share = 0.5f * (1 - Vec3.Distance(p.Spot, PlaceOf(isParent ? p.Bone : b)) / p.Soft);
            if (share > 0) near.Add((b, share));
        }
        near.Sort((a, b) => b.Share.CompareTo(a.Share));
        if (p.Swaying > 0)
        {
            var (joint, share) = near.Count > 0 ? near[0] : (p.Bone, 0);
            return (p.Bone, p.Wind, joint, p.Swaying, share * (1 - p.Swaying));
        }
        return near.Count switch
        {
            0 => (p.Bone, p.Bone, p.Bone, 0, 0),
            1 => (p.Bone, near[0].Bone, p.Bone, near[0].Share, 0),
            _ => (p.Bone, near[0].Bone, near[1].Bone, near[0].Share / 1.5f, near[1].Share / 1.5f),
        };
    }

    private BlendShape MakeBlend(string name, BlendLine[] lines, List<ShapeMesh.Point> points)
    {
        var moved = new List<int>();
        var moves = new List<Vec3>();
        for (int i = 0; i < points.Count; i++)
        {
            var move = Vec3.Zero;
            foreach (var line in lines)
                if (line.Bone == points[i].Bone)
                    move += line.Move + Vec3.Scale(points[i].Place - PlaceOf(line.Bone), line.Scale - Vec3.One);
            if (move == Vec3.Zero) continue;
            moved.Add(i);
            moves.Add(move);
        }
        return new BlendShape(name, [.. moved], [.. moves]);
    }

    /// <summary>
    /// The bones as objects, with what can be hit, and the mesh that they bend; or just the mesh. Written as templates are, so that others
    /// can use and change it. Parts that others' bones carry have a template only when a "with" line says what the game makes of them.
    /// </summary>
    public XElement? Template()
    {
        var root = new XElement("object", new XAttribute("name", recipe.Name));
        if (mesh is not null && (ownsBones || mesh.Weights.Length == 0))
            root.Add(new XElement(mesh.Weights.Length == 0 ? nameof(MeshRenderer) : nameof(SkinnedRenderer),
                new XAttribute("Mesh", mesh.Name), new XAttribute("SharedMaterial", groups[0].Material.Name),
                groups.Count > 1 ? new XAttribute("SharedMaterials", string.Join("; ", groups.Select(g => g.Material.Name))) : null,
                mesh.Weights.Length > 0 ? new XAttribute("Bones", string.Join("; ", mesh.BoneNames)) : null));
        foreach (var (part, fields) in parts)
            root.Add(new XElement(part,
                fields.Select(field => field.Split('=', 2)).Select(f => new XAttribute(f[0], f[^1].Replace("@", recipe.Name)))));
        if (!ownsBones) return root.HasElements ? root : null;

        var bones = new List<XElement>();
        foreach (var bone in skeleton.Bones)
        {
            bones.Add(Object(bone.Name, bone.Place - PlaceOf(bone.Parent),
                bone.Turn == Vec3.Zero ? [] : [new XAttribute("turn", Text(bone.Turn))]));
            (bone.Parent < 0 ? root : bones[bone.Parent]).Add(bones[^1]);
        }
        foreach (var hit in hits)
            bones[hit.Bone].Add(Object(hit.Name, hit.At, new XAttribute("layer", hit.Layer), hit.IsBall
                ? new XElement(nameof(SphereCollider), new XAttribute("Radius", Text(hit.Size.X)))
                : new XElement(nameof(BoxCollider), new XAttribute("Size", Text(hit.Size)))));
        return root;

        static XElement Object(string name, Vec3 place, params object[] content) =>
            new("object", new XAttribute("name", name), new XAttribute("pos", Text(place)), content);
        static string Text(object value) =>
            value is Vec3 v ? FormattableString.Invariant($"{v.X} {v.Y} {v.Z}") : FormattableString.Invariant($"{value}");
    }
}
