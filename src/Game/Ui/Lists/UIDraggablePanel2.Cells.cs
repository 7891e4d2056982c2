namespace Game.Ui;

/// <summary>Where the entries stand. A line runs across the way that the list scrolls.</summary>
public partial class UIDraggablePanel2
{
    public enum EArrangement { Vertical, Horizontal }

    public EArrangement Arrangement;
    /// <summary>Cells in a line.</summary>
    public int LineCount = 1;
    /// <summary>In place of <see cref="LineCount"/>: a wider window shows more cards in a line.</summary>
    public bool AsManyAsFit;
    /// <summary>Between rows whose cells the template does not state.</summary>
    public float Gap;
    /// <summary>The content ends where the widgets of its only row do, in place of with its cell.</summary>
    public bool BoundFlag;

    [Filled] private float cellWidth, cellHeight;
    private bool isCentred;
    private Vec2 laidOutFor;

    /// <summary>Unless they are stated, cells are as long as the row with its gap, and share the breadth of the view.</summary>
    public float CellWidth { get => CellOn(0); set => cellWidth = value; }
    /// <inheritdoc cref="CellWidth"/>
    public float CellHeight { get => CellOn(1); set => cellHeight = value; }

    public int maxCol => IsVertical ? PerLine : LinesInView;
    public int maxRow => IsVertical ? LinesInView : PerLine;

    public override Box ContentBounds
    {
        get
        {
            if (BoundFlag && ItemCount == 1 && mList.Count == 1) return base.ContentBounds;
            var (inner, length) = (Inner, Math.Max(1, Indent + Length));
            return IsVertical
                ? Box.Between(new(inner.X, inner.Top - length), new(inner.Right, inner.Top))
                : Box.Between(new(inner.X, inner.Y), new(inner.X + length, inner.Top));
        }
    }

    private bool IsVertical => Arrangement == EArrangement.Vertical;
    private int Along => IsVertical ? 1 : 0;
    private int Across => 1 - Along;
    private float Step => CellOn(Along);
    private int Lines => PerLine > 0 ? (ItemCount + PerLine - 1) / PerLine : 0;
    private float Length => Lines * Step - Gap;
    private int LinesInView => (int)MathF.Ceiling(Clip.Size[Along] / Step);
    private int mMinShowCount => PerLine * (LinesInView + 1);
    private int PerLine => AsManyAsFit ? Math.Max(1, (int)((Inner.Size[Across] + Gap) / NeededOn(Across))) : LineCount;

    /// <summary>Room before the first cell, which centres a short list.</summary>
    private float Indent => isCentred && !IsVertical ? Math.Max(0, (Inner.Width - Length) / 2) : 0;

    private Rect Clip => Panel.Clip ?? default;
    private Vec2 Soft => Panel.Softness;

    /// <summary>The view before any scrolling, without its soft edges.</summary>
    private Rect Inner => new(Clip.X + Soft.X, Clip.Y + Soft.Y, Clip.Width - Soft.X * 2, Clip.Height - Soft.Y * 2);

    /// <summary>Puts each row in the cell of its entry. A row whose size is open fills the cell.</summary>
    public override void UpdatePosition()
    {
        var (inner, cell, perLine) = (Inner, new Vec2(CellWidth, CellHeight), Math.Max(1, PerLine));
        var (size, indent) = (cell - new Vec2(Gap, Gap), Indent);
        foreach (var item in mList)
        {
            var (line, inLine) = Math.DivRem(item.Index, perLine);
            var (column, row) = IsVertical ? (inLine, line) : (line, inLine);
            var place = new Vec2(inner.X + indent + column * cell.X + size.X / 2, inner.Top - row * cell.Y - size.Y / 2);
            (item.Target.Transform.LocalPosition, item.Target.Name) = (place, $"item index:{item.Index}");
            item.Target.Get<Widget>().OrNull()?.FillOpenSize(size);
        }
        (laidOutFor, BoundsKnown) = (Clip.Size, false);
    }

    /// <summary>Keeps a horizontal list centred while it is shorter than its view, until it is filled anew.</summary>
    public void CenterSetting(Action? onFinished = null)
    {
        isCentred = true;
        UpdatePosition();
        SpringBack(onFinished);
        TestShowListItem();
    }

    /// <summary>The window, or what stands around the list, may have given the view another size.</summary>
    protected override void OnLateFrame()
    {
        if (mList.Count > 0 && laidOutFor != Clip.Size) Refill();
    }

    private float CellOn(int axis) =>
        axis == Across && (AsManyAsFit || Stated(axis) <= 0) ? (Inner.Size[axis] + Gap) / Math.Max(1, PerLine) : NeededOn(axis);

    private float Stated(int axis) => axis == 0 ? cellWidth : cellHeight;

    private float NeededOn(int axis)
    {
        if (Stated(axis) > 0) return Stated(axis);
        if (TemplatePrefab == null) return 1;
        var size = TemplatePrefab.Get<Widget>().OrNull()?.Size[axis] ?? 0;
        if (size <= 0) throw new EngineException($"The list '{Owner.Path}' needs a row with a size, or CellWidth and CellHeight");
        return size * ((Vec2)TemplatePrefab.Transform.LocalScale)[axis] + Gap;
    }
}
