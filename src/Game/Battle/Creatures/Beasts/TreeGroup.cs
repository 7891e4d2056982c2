namespace Game.Battle;

/// <summary>A skeleton of only those bones that carry a collider.</summary>
public sealed class TreeGroup
{
    /// <summary>Each bone with the nearest of them above it; none for the root.</summary>
    private readonly Dictionary<Transform, Transform?> parents = [];

    public TreeGroup(Transform model)
    {
        var bones = model.AllBelow<Collider>().Where(zone => zone.Transform != model).Select(zone => zone.Transform.Parent!).ToHashSet();
        RootBone = bones.MinBy(bone => Above(bone).Count());
        foreach (var bone in model.AllBelow<Transform>().Where(bones.Contains))
            if (bone == RootBone || Above(bone).Contains(RootBone)) parents[bone] = bone == RootBone ? null : Above(bone).First(bones.Contains);
    }

    /// <summary>The highest of them; none for a model without colliders.</summary>
    public Transform? RootBone { get; }

    /// <summary>
    /// All bones, from the struck one up to the root and then down the other branches. The way up counts as no distance, every other bone as far
    /// as it is below the root. Empty for a bone that carries no collider.
    /// </summary>
    public List<(int Dist, Transform Bone)> FindBonesByImpact(Transform struck)
    {
        var wayUp = new List<Transform>();
        for (var bone = parents.ContainsKey(struck) ? struck : null; bone; bone = parents[bone]) wayUp.Add(bone);
        var found = wayUp.ConvertAll(bone => (0, bone));
        for (var depth = 0; depth < wayUp.Count; depth++) AddBelow(wayUp[^(depth + 1)], depth);
        return found;

        void AddBelow(Transform parent, int depth)
        {
            foreach (var (bone, above) in parents)
            {
                if (above != parent || wayUp.Contains(bone)) continue;
                found.Add((depth + 1, bone));
                AddBelow(bone, depth + 1);
            }
        }
    }

    private static IEnumerable<Transform> Above(Transform bone)
    {
        for (var parent = bone.Parent; parent; parent = parent.Parent) yield return parent;
    }
}
