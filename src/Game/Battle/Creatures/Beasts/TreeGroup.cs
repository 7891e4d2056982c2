namespace Game.Battle;

/// <summary>A skeleton of only those bones that carry a collider. What is hidden when it is built does not count.</summary>
public sealed class TreeGroup
{
    /// <summary>In the names of the body's own bones. Others, such as a weapon's, are not shaken from above.</summary>
    private const string BodyBone = "Bip001";

    private readonly Dictionary<Transform, TreeNode<Transform>> nodes = [];
    private Transform? rootBoneTr;

    /// <summary>None for a model without colliders.</summary>
    public TreeNode<Transform>? RootTreeNode { get; private set; }

    /// <summary>The highest bone that carries a collider, the first of equals.</summary>
    public void SetRootBone(Transform top) => rootBoneTr = CarriersBelow(top).MinBy(bone => Above(bone).Count());

    public void BuildingBoneTree(Transform top)
    {
        if (!rootBoneTr) return;
        RootTreeNode = NodeOf(rootBoneTr);
        var carriers = CarriersBelow(top).ToHashSet();
        foreach (var bone in top.AllBelow<Transform>().Where(bone => carriers.Contains(bone) && Above(bone).Contains(rootBoneTr)))
        {
            var parent = NodeOf(bone).Parent = NodeOf(Above(bone).First(carriers.Contains));
            if (bone.Owner.Name.Contains(BodyBone)) parent.AddChild(NodeOf(bone));
        }
    }

    /// <returns>None for a bone that is not in the tree. The list is filled anew by the next search.</returns>
    public List<WeightNodeInfo<Transform>>? FindBonesByImpact(Transform bone)
    {
        TreeNode<Transform>? struck = null;
        RootTreeNode?.Find(bone, node => struck = node);
        if (struck is null) return null;
        RootTreeNode!.FindNodesFrom(struck, RootTreeNode);
        return RootTreeNode.ListWeightedNode;
    }

    private TreeNode<Transform> NodeOf(Transform bone) => nodes.TryGetValue(bone, out var node) ? node : nodes[bone] = new(bone);

    private static IEnumerable<Transform> CarriersBelow(Transform top) =>
        top.AllBelow<Collider>().Where(zone => zone.Transform != top).Select(zone => zone.Transform.Parent!);

    private static IEnumerable<Transform> Above(Transform bone)
    {
        for (var parent = bone.Parent; parent; parent = parent.Parent) yield return parent;
    }
}
