namespace Game.Battle;

/// <summary>A value that a search has met, and how far from its beginning.</summary>
public readonly record struct WeightNodeInfo<T>(int Dist, T Value);

/// <summary>A node may know its parent without being one of its children: no search comes down to it then.</summary>
public sealed class TreeNode<T>(T value)
{
    private readonly List<TreeNode<T>> children = [];
    private TreeNode<T>? rootNode;
    private int updistance, downdistance;
    /// <summary>Steps upwards count until a search has once reached the root.</summary>
    private bool upDir = true;

    public T Value { get; } = value;
    public TreeNode<T>? Parent { get; set; }
    /// <summary>What the last search on this node has found; the next one fills the same list.</summary>
    public List<WeightNodeInfo<T>> ListWeightedNode { get; } = [];

    /// <summary>Not a second one of the same value.</summary>
    public void AddChild(TreeNode<T> node)
    {
        if (!children.Exists(child => child.Holds(node.Value))) children.Add(node);
    }

    public bool RemoveChild(TreeNode<T> node) => children.Remove(node);

    /// <summary>Tells of every node of this value, and looks no further below it.</summary>
    public void Find(T wanted, Action<TreeNode<T>> found)
    {
        if (Holds(wanted)) found(this);
        else children.ForEach(child => child.Find(wanted, found));
    }

    public void Traverse(Action<T> visit)
    {
        visit(Value);
        children.ForEach(child => child.Traverse(visit));
    }

    /// <summary>Lists the tree from one node on: up to the root first, then down the other branches.</summary>
    public void FindNodesFrom(TreeNode<T> node, TreeNode<T> rnode)
    {
        ListWeightedNode.Clear();
        (updistance, downdistance, rootNode) = (0, 0, rnode);
        FindNodesWithDistance(node);
    }

    private bool Holds(T other) => EqualityComparer<T>.Default.Equals(Value, other);

    private void FindNodesWithDistance(TreeNode<T> node)
    {
        if (ListWeightedNode.Exists(seen => node.Holds(seen.Value))) return;
        ListWeightedNode.Add(new(updistance + downdistance, node.Value));
        if (node.Parent is { } parent)
        {
            if (upDir) updistance++;
            FindNodesWithDistance(parent);
        }
        else if (node.Holds(rootNode!.Value)) upDir = false;
        foreach (var child in node.children)
        {
            downdistance++;
            FindNodesWithDistance(child);
            downdistance = DepthOf(node);
        }
    }

    private int DepthOf(TreeNode<T> node) => node.Holds(rootNode!.Value) || node.Parent is null ? 0 : DepthOf(node.Parent) + 1;
}
