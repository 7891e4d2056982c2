namespace Engine;

/// <summary>
/// Something flat with a size. Alpha multiplies down the tree; <see cref="Component.IsOn"/> and the object's flag are two switches.
/// By itself it shows nothing and serves as a frame for others, or as the size of a touch area.
/// </summary>
public partial class Widget : Component
{
    [Filled] private Vec2 size = new(100, 100), pivot = new(0.5f, 0.5f);
    [Filled] private int depth;
    [Filled] private Colour colour = Colour.White;
    [Filled] private float alpha = 1;
    private Vec3[]? corners;
    /// <summary>It was just shown: whoever asks for its size gets the anchored one already.</summary>
    internal bool IsAnchoringDue;

    /// <summary>
    /// Offsets from the edges of another object; an empty anchor leaves its edge free. Opposite edges together give the size.
    /// </summary>
    public Anchor Left = new(), Right = new(), Top = new(), Bottom = new();
    /// <summary>Anchors follow every frame, not only when shown and when the window changes.</summary>
    public bool AnchorAlways;

    public Vec2 Size
    {
        get
        {
            if (IsAnchoringDue) UpdateAnchors();
            Measure();
            return size;
        }
        set
        {
            if (size.X == value.X && size.Y == value.Y) return;
            size = value;
            Change();
            Resized();
        }
    }

    /// <summary>Shares of the size: (0.5, 0.5) is the centre.</summary>
    public Vec2 Pivot
    {
        get => pivot;
        set
        {
            pivot = value;
            Change();
        }
    }

    /// <summary>Within its panel, higher ones lie in front; equal ones follow the order of the tree.</summary>
    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value) return;
            depth = value;
            InterfaceWork.OrderChanged();
        }
    }

    public Colour Colour
    {
        get => colour.WithAlpha(Alpha);
        set
        {
            if (Colour == value) return;
            (colour, alpha) = (value, 1);
            Change();
        }
    }

    public float Alpha { get => colour.A * alpha; set => Colour = colour.WithAlpha(value); }

    /// <summary>In the world: 0 bottom left, 1 top left, 2 top right, 3 bottom right. Filled afresh at each reading.</summary>
    public Vec3[] Corners => Area.CornersIn(Transform, corners ??= new Vec3[4]);

    public Panel? Panel => this.Above<Panel>();

    /// <summary>In its own units, around the pivot.</summary>
    internal Rect Area => Size is var s ? new Rect(-pivot.X * s.X, -pivot.Y * s.Y, s.X, s.Y) : default;

    /// <summary>Takes the size of the picture that is shown.</summary>
    public virtual void ToNativeSize() { }

    /// <summary>What it shows is drawn anew.</summary>
    protected void Change() => IsChanged = true;

    /// <summary>For what changes the picture and no size.</summary>
    private protected void SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Change();
    }

    /// <summary>Brings a size that follows the content up to date.</summary>
    private protected virtual void Measure() { }

    private protected Vec2 RawSize => size;
    private protected void SetMeasured(Vec2 measured) => Size = measured;

    internal override void Register() => World.Current.Interface.Add(this);
    internal override void Unregister() => World.Current.Interface.Remove(this);
}
