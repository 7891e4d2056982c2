namespace Engine;

/// <summary>Draws its widgets and child panels as one unit, and may clip them at a view.</summary>
public class Panel : Component
{
    [Filled] private Rect? clip;
    [Filled] private Vec2 clipOffset;
    [Filled] private int depth, sortingOrder;
    private Vec3[]? corners;

    public Panel() => Picture = new PanelPicture(this);

    public float Alpha = 1;

    /// <summary>Width of the soft edge inside the view.</summary>
    public Vec2 Softness;

    /// <summary>Hold edges of the view, as those of widgets do.</summary>
    public Anchor Left = new(), Right = new(), Top = new(), Bottom = new();

    public event Action<Panel>? ClipMoved;

    /// <summary>
    /// The view in the panel's own units, before <see cref="ClipOffset"/>; none: nothing is cut. Templates write "left bottom width
    /// height".
    /// </summary>
    public Rect? Clip
    {
        get
        {
            if (IsAnchoringDue) UpdateAnchors();
            return clip;
        }
        set
        {
            clip = value;
            TellClipMoved();
        }
    }

    public Vec2 ClipOffset
    {
        get => clipOffset;
        set
        {
            if (clipOffset.X == value.X && clipOffset.Y == value.Y) return;
            clipOffset = value;
            TellClipMoved();
        }
    }

    /// <summary>Among the panels of one parent, higher ones lie in front.</summary>
    public int Depth { get => depth; set => SetOrder(ref depth, value); }

    /// <summary>Comes before every depth; applies within the parent panel.</summary>
    public int SortingOrder { get => sortingOrder; set => SetOrder(ref sortingOrder, value); }

    /// <summary>Of the view, in the world: 0 bottom left, 1 top left, 2 top right, 3 bottom right. Without a clip, of the window.</summary>
    public Vec3[] Corners => View.CornersIn(clip is null && Root is { } root ? root.Transform : Transform, corners ??= new Vec3[4]);

    /// <summary>Where the panel shows its content, in its own units.</summary>
    internal Rect View => Clip is { } c ? new Rect(c.X + clipOffset.X, c.Y + clipOffset.Y, c.Width, c.Height)
        : Root is { } root ? new Rect(-root.Size.X / 2, -root.Size.Y / 2, root.Size.X, root.Size.Y) : default;

    internal PanelPicture Picture { get; }
    internal bool IsAnchoringDue;
    /// <summary>Grows with each showing: of equals, the one shown last lies in front.</summary>
    internal int ShownAs { get; private set; }

    private InterfaceRoot? Root => this.Above<InterfaceRoot>(true).OrNull();

    /// <summary>Draws everything anew.</summary>
    public void Refresh()
    {
        foreach (var widget in this.AllBelow<Widget>()) widget.IsChanged = true;
    }

    public void UpdateAnchors()
    {
        IsAnchoringDue = false;
        if (!Left.IsSet && !Right.IsSet && !Top.IsSet && !Bottom.IsSet) return;
        var view = View;
        float left = Left.IsSet ? Left.LineIn(Transform, this, false) : view.X,
            right = Right.IsSet ? Right.LineIn(Transform, this, false) : view.Right;
        float foot = Bottom.IsSet ? Bottom.LineIn(Transform, this, true) : view.Y,
            top = Top.IsSet ? Top.LineIn(Transform, this, true) : view.Top;
        Clip = new Rect(left - clipOffset.X, foot - clipOffset.Y, Math.Max(0, right - left), Math.Max(0, top - foot));
    }

    /// <summary>Gives the view its size now, which it would get at the end of the frame, or when it is next shown.</summary>
    public void Settle()
    {
        SettleFromTop(Transform);
        if (IsAnchoringDue || !Owner.IsSeen) UpdateAnchors();

        static void SettleFromTop(Transform place)
        {
            if (place.Parent is { } parent) SettleFromTop(parent);
            if (place.Get<Widget>() is not { } widget) return;
            widget.IsAnchoringDue |= !place.Owner.IsSeen;
            widget.Settle();
        }
    }

    /// <summary>
    /// The smallest move that leaves no gap when the content is larger than the view, or brings it wholly inside when smaller.
    /// </summary>
    public Vec2 ConstrainOffset(Vec2 min, Vec2 max)
    {
        var view = View.Inset(Softness);
        return new Vec2(Fit(view.X, view.Right, min.X, max.X), Fit(view.Y, view.Top, min.Y, max.Y));

        static float Fit(float viewFrom, float viewTo, float from, float to)
        {
            // To the view's edges: a smaller content may lie between them, a larger one must reach both.
            float toStart = viewFrom - from, toEnd = viewTo - to;
            return Math.Clamp(0, Math.Min(toStart, toEnd), Math.Max(toStart, toEnd));
        }
    }

    /// <summary>Where in the picture the widget is drawn, for effects that stand before or behind it.</summary>
    public static (int Queue, int SortingOrder) DrawOf(Widget widget) => World.Current.Interface.DrawOf(widget);

    internal override void Register() => ShownAs = World.Current.Interface.Add(this);
    internal override void Unregister() => World.Current.Interface.Remove(this);

    private void TellClipMoved() => Call(static c => ((Panel)c).ClipMoved?.Invoke((Panel)c));

    private static void SetOrder(ref int field, int value)
    {
        if (field == value) return;
        field = value;
        InterfaceWork.OrderChanged();
    }
}
