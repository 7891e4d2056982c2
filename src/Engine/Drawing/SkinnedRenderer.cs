/*
 * Bends a mesh on the processor and hands the result to the draw list. Draw calls Bend, which
 * takes the points from Shaped with blend shapes added, lets SetPose fill the bone matrices, and
 * writes world points and normals into the frame's buffer. The frame number and first index are
 * remembered, so later draws in the same frame reuse the work. BentPoints takes the same path with
 * a frame of its own, and Bounds needs only the bones.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A skinned mesh: one bent by bones. Parts can be put together at run time: an empty entry of <see cref="Bones"/> moves with the root
/// bone.
/// </summary>
public class SkinnedRenderer : Renderer
{
    private BoneMatrix[] pose = [];
    private float[] blendWeights = [];
    private Vec3[] shaped = [];
    /// <summary>
    /// The frame last bent and where its points begin in that frame's buffer; -1 stands for none.
    /// </summary>
    private int bentFrame = -1, bentFirst;

    public Mesh? Mesh;
    public Transform? RootBone;
    /// <summary>
    /// A template may leave them out: they are then found by the mesh's names, in the figure that this object belongs to.
    /// </summary>
    public Transform?[] Bones = [];

    public int BlendShapeCount => Mesh ? Mesh.Shapes.Length : 0;

    /// <summary>0 to 100.</summary>
    public float BlendWeight(int index) => index < blendWeights.Length ? blendWeights[index] : 0;

    public void SetBlendWeight(int index, float weight)
    {
        // Without a mesh the count is 0, so the call does nothing. Weights set earlier survive the
        // resize below.
        if (index < 0 || index >= BlendShapeCount) return;
        if (blendWeights.Length < BlendShapeCount) Array.Resize(ref blendWeights, BlendShapeCount);
        blendWeights[index] = weight;
    }

    /// <summary>Around all bones, with the reach of the points that hang on each.</summary>
    public override Box Bounds
    {
        get
        {
            if (!Mesh) return new Box(Transform.Position, Vec3.Zero);
            if (Mesh.Weights.Length == 0) return Root.ToWorldMatrix.Around(Mesh.Bounds);
            var reach = Mesh.BoneReach;
            var (min, max) = (Vec3.One * float.MaxValue, Vec3.One * float.MinValue);
            for (int i = 0; i < reach.Length; i++)
            {
                if (reach[i] < 0) continue;
                var world = BoneWorld(i);
                // The longest axis gives the largest scale, so the box holds however the bone is
                // turned: reach 0.5 under scale (1, 2, 1) gives 1 to each side.
                var size = Vec3.One * (reach[i] * MathF.Max(world.X.Length, MathF.Max(world.Y.Length, world.Z.Length)));
                min = Vec3.Min(min, world.At - size);
                max = Vec3.Max(max, world.At + size);
            }
            return Box.Between(min, max);
        }
    }

    protected override void OnCreated()
    {
        if (!Mesh || Bones.Length > 0) return;
        var figure = RootBone ? RootBone : Transform.Parent ?? Transform;
        // One entry for each bone name, in the mesh's order, because weights and places refer to
        // bones by index.
        Bones = Array.ConvertAll(Mesh.BoneNames, figure.ChildStarting);
    }

    internal override void Draw(DrawList list)
    {
        if (!Mesh || MaterialOf(0) is null) return;
        int first = Bend(list.Frame);
        var root = Root.ToWorldMatrix;
        // A mesh without groups is still drawn once, as group 0. All groups share the range that
        // was bent above.
        for (int group = 0; group < Math.Max(1, Mesh.Groups.Length); group++)
            if (MaterialOf(group) is { } material) list.AddBent(Mesh, first, root, material, this, group);
    }

    /// <summary>Where the points of the mesh stand in the world now.</summary>
    internal Vec3[] BentPoints()
    {
        var frame = new FrameData();
        // Forgotten before, so that Bend does not skip the new frame, and again after, so that the
        // next Draw does not use an index into this one.
        bentFrame = -1;
        Bend(frame);
        bentFrame = -1;
        return [.. frame.Bent.ToArray().Select(p => p.Position)];
    }

    private Transform Root => RootBone ? RootBone : Transform;

    /// <summary>Points and smooth normals in the world, made once a frame for shadow, surface and outline of all cameras.</summary>
    private int Bend(FrameData frame)
    {
        if (bentFrame == frame.Number) return bentFirst;
        bentFrame = frame.Number;
        var mesh = Mesh!;
        var points = Shaped(mesh);
        var normals = mesh.Normals;
        var target = frame.AddBent(points.Length, out bentFirst);
        SetPose(mesh);
        if (mesh.Weights.Length == 0)
        {
            for (int i = 0; i < points.Length; i++) pose[0].Move(points[i], normals[i], ref target[i]);
            return bentFirst;
        }
        for (int i = 0; i < points.Length; i++)
        {
            ref readonly var w = ref mesh.Weights[i];
            // With no second share the first bone moves the point alone: its matrix is taken
            // whole, and mixing is spared.
            if (w.Share1 == 0) pose[w.Bone0].Move(points[i], normals[i], ref target[i]);
            else BoneMatrix.Mix(pose, w).Move(points[i], normals[i], ref target[i]);
        }
        return bentFirst;
    }

    private void SetPose(Mesh mesh)
    {
        int count = Math.Max(1, mesh.BonePlaces.Length);
        if (pose.Length < count) pose = new BoneMatrix[count];
        if (mesh.BonePlaces.Length == 0) pose[0] = new BoneMatrix(Root.ToWorldMatrix);
        for (int i = 0; i < mesh.BonePlaces.Length; i++)
        {
            var world = BoneWorld(i);
            // Brings the bone's place in the mesh onto the bone: with place (0, 1, 0) and an
            // unturned, unscaled bone at (5, 3, 0), At becomes (5, 2, 0), and mesh point (0, 1, 0)
            // lands on (5, 3, 0).
            world.At -= world.Direction(mesh.BonePlaces[i]);
            pose[i] = new BoneMatrix(world);
        }
    }

    /// <summary>A missing bone stands still in the model that hangs on the root.</summary>
    private Matrix BoneWorld(int index)
    {
        if (index < Bones.Length && Bones[index] is { IsDead: false } bone) return bone.ToWorldMatrix;
        var world = Root.ToWorldMatrix;
        // SetPose takes this offset off again, so points on a missing or dead bone follow the
        // plain root matrix.
        world.At = world.Point(Mesh!.BonePlaces[index]);
        return world;
    }

    private Vec3[] Shaped(Mesh mesh)
    {
        // With all weights at 0 this is the mesh's own array, not a copy: callers may only read
        // it.
        if (!blendWeights.AsSpan().ContainsAnyExcept(0)) return mesh.Points;
        if (shaped.Length != mesh.Points.Length) shaped = new Vec3[mesh.Points.Length];
        // Starts from the resting points each time, since the shapes are added on top and would
        // otherwise pile up.
        mesh.Points.CopyTo(shaped, 0);
        for (int s = 0; s < Math.Min(blendWeights.Length, mesh.Shapes.Length); s++)
        {
            if (blendWeights[s] == 0) continue;
            var (_, moved, moves) = mesh.Shapes[s];
            // Weight 25 and a move of 0.4 shift the point by 0.1; several shapes add up.
            for (int i = 0; i < moved.Length; i++) shaped[moved[i]] += moves[i] * (blendWeights[s] / 100);
        }
        return shaped;
    }

    /// <summary>A matrix in the processor's own vectors.</summary>
    private struct BoneMatrix(in Matrix m)
    {
        private Vector4 x = Wide(m.X), y = Wide(m.Y), z = Wide(m.Z), at = Wide(m.At);

        private static Vector4 Wide(Vec3 v) => new(v.X, v.Y, v.Z, 0);

        /// <summary>
        /// The casts need Vec3 to be laid out as three floats, like Vector3. A normal is a
        /// direction, so it leaves out the shift.
        /// </summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public readonly void Move(in Vec3 point, in Vec3 normal, ref BentPoint target)
        {
            Unsafe.As<Vec3, Vector3>(ref target.Position) = (x * point.X + y * point.Y + z * point.Z + at).AsVector3();
            Unsafe.As<Vec3, Vector3>(ref target.Normal) = (x * normal.X + y * normal.Y + z * normal.Z).AsVector3();
        }

        /// <summary>
        /// Sums the matrices by share: 0.75 of a bone at X 4 and 0.25 of one at X 8 give 5. Shares
        /// are not evened out here, so they should add up to 1.
        /// </summary>
        public static BoneMatrix Mix(BoneMatrix[] pose, in BoneWeights w)
        {
            var mix = default(BoneMatrix);
            mix.Add(pose[w.Bone0], w.Share0);
            mix.Add(pose[w.Bone1], w.Share1);
            if (w.Share2 != 0) mix.Add(pose[w.Bone2], w.Share2);
            if (w.Share3 != 0) mix.Add(pose[w.Bone3], w.Share3);
            return mix;
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        private void Add(in BoneMatrix m, float share)
        {
            x += m.x * share;
            y += m.y * share;
            z += m.z * share;
            at += m.at * share;
        }
    }
}
