namespace Engine;

public enum ScrollMovement { Horizontal, Vertical, Free }

/// <summary>
/// Sits with its panel on one object. Moving by v changes its local position by v and the panel's clip offset by -v.
/// Drag amount 0 puts the content's start edge (left, top) on the view's, 1 the end edges; smaller content stays at the start.
/// </summary>
public partial class ScrollView : Component
{
    public ScrollMovement Movement = ScrollMovement.Vertical;
    public readonly Handlers DragStarted = new(), Stopped = new();
    /// <summary>Shows where the view stands, and moves it when dragged.</summary>
    public Slider? Bar;

    private Box bounds;

    public Panel Panel => this.Require<Panel>();

    /// <summary>Of all widgets below it, in its own units; kept until <see cref="BoundsKnown"/> is taken back.</summary>
    public virtual Box ContentBounds
    {
        get
        {
            if (BoundsKnown) return bounds;
            BoundsKnown = true;
            return bounds = BoundsOf(this.AllBelow<Widget>(), Transform);
        }
    }

    /// <summary>Content that changes its size takes this back, so that it is measured again.</summary>
    public bool BoundsKnown { get; set; }
    public bool IsDragging { get; private set; }

    public virtual void MoveRelative(Vec3 by)
    {
        Transform.LocalPosition += by;
        Panel.ClipOffset -= (Vec2)by;
        ShowOnBar();
    }

    /// <summary>Shares of the way from the start (left, top) to the end.</summary>
    public virtual void SetDragAmount(float x, float y)
    {
        StopMoving();
        var (content, view) = (ContentBounds, View);
        if (content.IsEmpty) return;
        float left = content.Min.X + Math.Max(0, content.Size.X - view.Width) * x;
        float top = content.Max.Y - Math.Max(0, content.Size.Y - view.Height) * y;
        var by = new Vec2(Movement == ScrollMovement.Vertical ? 0 : view.X - left,
            Movement == ScrollMovement.Horizontal ? 0 : view.Top - top);
        Transform.LocalPosition += (Vec3)by;
        Panel.ClipOffset -= by;
        ShowOnBar();
    }

    /// <summary>Back to the start; the content is measured anew.</summary>
    public virtual void ResetPosition()
    {
        if (!IsEnabled) return;
        Panel.Settle();
        BoundsKnown = false;
        // The first time may bring in content that counts for the second.
        SetDragAmount(0, 0);
        SetDragAmount(0, 0);
    }

    /// <summary>After the content has changed: measures it anew and brings it back into the view.</summary>
    public virtual void UpdatePosition()
    {
        BoundsKnown = false;
        if (Correction() is { LengthSquared: > 0 } by) MoveRelative(by);
        ShowOnBar();
    }

    /// <summary>Where content is shown at full strength.</summary>
    internal Rect View => Panel.View.Inset(Panel.Softness);

    /// <summary>The move that leaves no gap, and puts smaller content at the start.</summary>
    private Vec2 Correction()
    {
        var (content, view) = (ContentBounds, View);
        if (content.IsEmpty) return default;
        var by = Panel.ConstrainOffset(content.Min, content.Max);
        if (content.Size.X <= view.Width) by.X = view.X - content.Min.X;
        if (content.Size.Y <= view.Height) by.Y = view.Top - content.Max.Y;
        return Allowed(by);
    }

    private Vec2 Allowed(Vec2 by) => new(Movement == ScrollMovement.Vertical ? 0 : by.X, Movement == ScrollMovement.Horizontal ? 0 : by.Y);

    private static Box BoundsOf(Widget[] widgets, Transform space)
    {
        var all = default(Box);
        foreach (var widget in widgets)
            if (widget.IsOn && !ReferenceEquals(widget.Transform, space))
                foreach (var corner in widget.Corners)
                    all = all.IsEmpty ? new Box(space.ToLocal(corner), new Vec3(1e-4f, 0)) : all.With(space.ToLocal(corner));
        return all;
    }
}
