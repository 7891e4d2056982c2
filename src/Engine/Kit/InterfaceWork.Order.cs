namespace Engine;

internal sealed partial class InterfaceWork
{
    /// <summary>All panels that are seen: outer ones first, and from the back to the front.</summary>
    private readonly List<Panel> tree = [], order = [];
    private readonly List<Panel> outermost = [];
    private readonly List<Transform> tops = [];
    private readonly List<(InterfaceRoot, Camera)> cameras = [];
    private readonly List<SceneObject> homeless = [];
    private readonly List<IShowsState> controls = [];
    private int treeVersion = -1;
    private bool isOrderStale, areControlsStale;

    /// <summary>A depth or sorting order was set.</summary>
    public static void OrderChanged()
    {
        if (World.Existing is { } world) world.Interface.isOrderStale = true;
    }

    /// <summary>
    /// Inside a panel the sorting order comes first, in which the panel's own widgets have the panel's. With equal order come its widgets,
    /// then its child panels by depth, nearness and time of showing.
    /// </summary>
    private void BringOrder()
    {
        foreach (var panel in tree) isOrderStale |= panel.Transform.Position.Z != panel.Picture.SortedAt;
        if (!isOrderStale && treeVersion == World.Current.TreeVersion) return;
        (isOrderStale, treeVersion) = (false, World.Current.TreeVersion);
        do Collect();
        while (GiveHomes());

        foreach (var panel in tree) panel.Picture.EndOrder();
        order.Clear();
        AddInOrder(outermost);
    }

    private void Collect()
    {
        tree.Clear();
        outermost.Clear();
        tops.Clear();
        cameras.Clear();
        controls.Clear();
        areControlsStale = true;
        foreach (var root in roots) AddTop(root);
        foreach (var panel in panels) AddTop(panel);
        foreach (var widget in widgets) AddTop(widget);
        foreach (var top in tops) Visit(top.Owner, null, null);
    }

    private void AddTop(Component c)
    {
        var top = c.Transform.Root;
        if (tops.Count == 0 || !ReferenceEquals(tops[^1], top) && !tops.Contains(top)) tops.Add(top);
    }

    private void Visit(SceneObject o, Panel? panel, Widget? frame)
    {
        if (!o.IsSeen) return;
        foreach (var part in o.Components)
            if (part is Panel own && own)
            {
                own.Picture.BeginOrder(panel, frame);
                (panel is null ? outermost : panel.Picture.Inner).Add(own);
                tree.Add(own);
                (panel, frame) = (own, null);
            }
        var firstWidget = panel is null ? 0 : panel.Picture.Tree.Count;
        var above = frame;
        Collider? collider = null;
        foreach (var part in o.Components)
            if (part is Widget widget && widget)
            {
                if (panel is null)
                {
                    homeless.Add(o);
                    return;
                }
                widget.Frame = above;
                panel.Picture.Tree.Add(widget);
                frame = widget;
            }
            else if (part is Collider own && own) collider = own;
            else if (part is Camera camera && part && o.Above<InterfaceRoot>() is { } root) cameras.Add((root, camera));
            else if (part is IShowsState control && part) controls.Add(control);
        foreach (var child in o.Transform.Branches) Visit(child.Owner, panel, frame);
        if (panel is not null && collider is not null)
            panel.Picture.TouchAreas.Add(
                new TouchArea(collider, ReferenceEquals(frame, above) ? null : frame, firstWidget, panel.Picture.Tree.Count));
    }

    /// <summary>Widgets that stand in no panel get one at the top of their tree.</summary>
    private bool GiveHomes()
    {
        if (homeless.Count == 0) return false;
        foreach (var o in homeless)
        {
            var home = o.Above<InterfaceRoot>(true) is { } root ? root.Owner : o.Transform.Root.Owner;
            home.GetOrAdd<Panel>();
        }
        homeless.Clear();
        return true;
    }

    private void AddInOrder(List<Panel> siblings, int from = int.MinValue, int to = int.MaxValue)
    {
        foreach (var panel in siblings) panel.Picture.SortedAt = panel.Transform.Position.Z;
        Sorting.By(siblings, static (a, b) =>
        {
            var c = a.SortingOrder.CompareTo(b.SortingOrder);
            if (c == 0) c = a.Depth.CompareTo(b.Depth);
            if (c == 0) c = b.Picture.SortedAt.CompareTo(a.Picture.SortedAt);
            return c == 0 ? a.ShownAs.CompareTo(b.ShownAs) : c;
        });
        foreach (var panel in siblings)
        {
            if (panel.SortingOrder < from || panel.SortingOrder > to || !panel.IsEnabled) continue;
            if (panel.SortingOrder > int.MinValue) AddInOrder(panel.Picture.Inner, int.MinValue, panel.SortingOrder - 1);
            order.Add(panel);
            AddInOrder(panel.Picture.Inner, panel.SortingOrder);
        }
    }
}
