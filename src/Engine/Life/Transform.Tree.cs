namespace Engine;

public sealed partial class Transform
{
    private Transform? parent;
    /// <summary>The list in which this one stands: that of its parent or scene. None for the root of a template.</summary>
    private List<Transform>? siblings;
    private int markedChildren;

    /// <summary>All children in their order, with those that are marked for removal.</summary>
    internal List<Transform> Branches { get; } = [];

    public Transform? Parent { get => parent; set => MoveUnder(value, true); }
    public Transform Root => parent is null ? this : parent.Root;

    /// <summary>Children that are not marked for removal.</summary>
    public int ChildCount => Branches.Count - markedChildren;
    public Transform ChildAt(int index) => markedChildren == 0 ? Branches[index] : Branches.Where(c => !c.IsMarked).ElementAt(index);
    /// <summary>The children as they are now: they may be moved or destroyed while a loop runs over this.</summary>
    public Transform[] Children => markedChildren == 0 ? [.. Branches] : [.. Branches.Where(c => !c.IsMarked)];

    /// <summary>Place among its siblings, from 0.</summary>
    public int Place
    {
        get => siblings?.Where(s => !s.IsMarked || s == this).TakeWhile(s => !ReferenceEquals(s, this)).Count() ?? 0;
        set
        {
            if (siblings == null)
                return;
            siblings.Remove(this);
            var others = siblings.Where(s => !s.IsMarked).ToArray();
            TellOfMove();
            siblings.Insert(value < others.Length ? siblings.IndexOf(others[Math.Max(value, 0)]) : siblings.Count, this);
        }
    }

    /// <summary>Destroyed by a call of its own, and so no longer counted among the children.</summary>
    internal bool IsMarked { get; private set; }

    /// <summary>With <paramref name="keepWorld"/> the object stays where it is seen; without it keeps its local values.</summary>
    public void MoveUnder(Transform? to, bool keepWorld)
    {
        Owner.RefuseRemoved("moved");
        if (to is not null)
        {
            to.Owner.RefuseRemoved("given a child");
            if (ReferenceEquals(to, this) || to.IsBelow(this))
                throw new EngineException($"'{Owner.Path}' cannot be moved below itself");
            if (to.Owner.World != Owner.World)
                throw new EngineException($"'{Owner.Path}' cannot be moved to '{to.Owner.Path}': one of them is a template. Copy it");
        }
        if (ReferenceEquals(to, parent))
            return;

        var (worldPosition, turn, size) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Leave();
        Enter(to);
        MarkStale();
        if (keepWorld)
            StandAt(worldPosition, turn, size);
        Owner.Refresh();
    }

    public bool IsBelow(Transform other)
    {
        for (var above = parent; above is not null; above = above.parent)
            if (ReferenceEquals(above, other))
                return true;
        return false;
    }

    internal void Enter(Transform? to)
    {
        parent = to;
        siblings = to is not null ? to.Branches : Owner.World?.Scenes.NewRoots;
        siblings?.Add(this);
        TellOfMove();
        if (IsMarked && parent is not null)
            parent.markedChildren++;
    }

    /// <summary>The parent stays readable, since late holders may still ask where a removed object stood.</summary>
    internal void Leave()
    {
        siblings?.Remove(this);
        siblings = null;
        if (IsMarked && parent is not null)
            parent.markedChildren--;
    }

    private void TellOfMove()
    {
        if (Owner.World is { } world)
            world.TreeVersion++;
    }

    internal void Mark()
    {
        IsMarked = true;
        if (parent is not null)
            parent.markedChildren++;
    }

    /// <summary>Roots of a scene that ends go on in another.</summary>
    internal void MoveTo(List<Transform> roots)
    {
        Leave();
        siblings = roots;
        roots.Add(this);
    }
}
