namespace Engine;

/// <summary>
/// What a panel shows: its widgets in drawing order, put together into few batches that are kept until something changes.
/// </summary>
internal sealed class PanelPicture(Panel panel)
{
    private readonly List<Batch> batches = [], spare = [];
    private readonly Dictionary<Texture, Material> materials = [];
    private readonly List<Widget> before = [];
    private Matrix place, toPanel;
    private int placeVersion = -1, generation;
    private float pixels;
    private bool isPlaced;

    /// <summary>Parents before children.</summary>
    public readonly List<Widget> Tree = [];
    /// <summary>The ones that are on, from the back to the front.</summary>
    public readonly List<Widget> Drawn = [];
    public readonly List<Panel> Inner = [];
    public readonly List<TouchArea> TouchAreas = [];

    public Panel? Outer { get; private set; }
    /// <summary>The widget of the outer panel below which this one stands.</summary>
    public Widget? Frame { get; private set; }
    /// <summary>What the panel and those around it let through, in the world; none: everything.</summary>
    public Rect? WorldView { get; private set; }
    public float FinalAlpha { get; private set; }
    /// <summary>How near the panel was when its order was settled.</summary>
    public float SortedAt { get; set; }

    public void BeginOrder(Panel? outer, Widget? frame)
    {
        (Outer, Frame) = (outer, frame);
        before.Clear();
        before.AddRange(Drawn);
        Tree.Clear();
        Drawn.Clear();
        Inner.Clear();
        TouchAreas.Clear();
    }

    public void EndOrder()
    {
        foreach (var widget in Tree)
            if (widget.IsEnabled) Drawn.Add(widget);
        Sorting.By(Drawn, static (a, b) => a.Depth.CompareTo(b.Depth));
        // What has left the panel and come back, or came from another one, must find its place anew.
        if (!before.SequenceEqual(Drawn)) isPlaced = false;
    }

    /// <summary>Brings the batches up to date; next to no work when nothing has changed. Outer panels come first.</summary>
    public void Build(float unitPixels, Painter painter)
    {
        var moved = Follow(unitPixels * panel.Transform.WorldScale.Y, painter.Glyphs.Generation);
        FinalAlpha = panel.Alpha * (Frame is { } frame ? frame.FinalAlpha : Outer is { } outer ? outer.Picture.FinalAlpha : 1);
        WorldView = Cut(panel.Clip is null ? null : panel.View.In(place), Outer?.Picture.WorldView);
        var shown = panel.Clip is null ? (Rect?)null : panel.View;
        var changed = !isPlaced;
        foreach (var widget in Tree)
        {
            var alpha = widget.Alpha * (widget.Frame is { } above ? above.FinalAlpha : FinalAlpha);
            if (alpha == widget.FinalAlpha) continue;
            widget.FinalAlpha = alpha;
            widget.IsChanged = true;
        }
        foreach (var widget in Drawn) changed |= Update(widget, shown, painter);
        if (changed) Join();
        if (changed || moved)
            foreach (var batch in batches) batch.PlaceIn(OnWholePixels(unitPixels));
    }

    /// <summary>Right before the panel's widgets.</summary>
    public int FirstQueue { get; private set; }

    public void Number(ref int queue)
    {
        FirstQueue = queue + 5;
        foreach (var batch in batches) batch.Queue = queue += 10;
    }

    public void Draw(DrawList list)
    {
        if (WorldView is { } w && (w.Width <= 0 || w.Height <= 0)) return;
        foreach (var batch in batches)
        {
            var material = batch.Alone?.OwnMaterial ?? MaterialFor(batch.Texture!);
            material.Set(InterfaceShader.View, ViewOf(WorldView));
            material.Set(InterfaceShader.Edge, EdgeOf(WorldView));
            batch.Alone?.TellDrawing();
            list.Add(batch.Vertices, batch.Triangles, material, panel.SortingOrder, batch.Queue);
        }
    }

    /// <summary>Takes over where the panel stands; another size or turn means that everything is painted again.</summary>
    private bool Follow(float newPixels, int newGeneration)
    {
        var version = panel.Transform.Version;
        if (version == placeVersion && newPixels == pixels && generation == newGeneration) return false;
        var now = panel.Transform.ToWorldMatrix;
        if (newPixels != pixels || generation != newGeneration || !now.IsSameTurn(place))
            foreach (var widget in Tree) widget.IsChanged = true;
        place = now;
        toPanel = now.Inverse;
        placeVersion = version;
        pixels = newPixels;
        generation = newGeneration;
        return true;
    }

    /// <summary>True when the batches must be joined anew.</summary>
    private bool Update(Widget widget, Rect? shown, Painter painter)
    {
        var version = widget.Transform.Version;
        if (version != widget.SeenVersion || widget.IsChanged)
        {
            var inPanel = toPanel * widget.Transform.ToWorldMatrix;
            widget.IsChanged |= !inPanel.IsNear(widget.InPanel);
            (widget.InPanel, widget.SeenVersion) = (inPanel, version);
            if (widget.IsChanged) widget.Bounds = widget.Area.In(inPanel);
        }
        var isInView = widget.FinalAlpha > 0 && (shown is not { } s || s.Overlaps(widget.Bounds));
        if (isInView && widget.IsChanged)
        {
            widget.IsChanged = false;
            painter.Begin(widget, pixels);
            widget.Paint(painter);
            painter.End();
            widget.MeasureBounds();
            widget.IsInView = true;
            return true;
        }
        if (isInView == widget.IsInView) return false;
        widget.IsInView = isInView;
        return true;
    }

    private void Join()
    {
        // They are taken from the end: so each gets much the same widgets again, for which it has the room.
        batches.Reverse();
        spare.AddRange(batches);
        batches.Clear();
        foreach (var widget in Drawn)
        {
            if (widget.IsInView && widget.QuadCount > 0 && widget.Surface is not null) BatchFor(widget).Add(widget);
            else if (widget.HasGuests && batches.Count > 0) batches[^1].Close(widget);
            else widget.Batch = null;
        }
        isPlaced = true;
    }

    /// <summary>An earlier batch with the same texture will do as long as the widget covers nothing that comes after it.</summary>
    private Batch BatchFor(Widget widget)
    {
        for (var i = batches.Count - 1; i >= 0; i--)
        {
            if (batches[i].Takes(widget)) return batches[i];
            if (batches[i].IsClosed || widget.HasGuests || batches[i].Covers(widget.Bounds)) break;
        }
        var batch = spare.Count > 0 ? spare[^1] : new Batch();
        if (spare.Count > 0) spare.RemoveAt(spare.Count - 1);
        batch.Begin(widget);
        batches.Add(batch);
        return batch;
    }

    /// <summary>Letters were put pixel by pixel, so the panel as a whole must stand on whole pixels too.</summary>
    private Matrix OnWholePixels(float unitPixels)
    {
        var snapped = place;
        if (unitPixels <= 0 || place.X.Y != 0) return snapped;
        // In a window of odd size the centre lies in the middle of a pixel.
        float x = Window.Width % 2 / 2f, y = Window.Height % 2 / 2f;
        snapped.At = new Vec3((MathF.Round(place.At.X * unitPixels + x) - x) / unitPixels,
            (MathF.Round(place.At.Y * unitPixels + y) - y) / unitPixels, place.At.Z);
        return snapped;
    }

    private Material MaterialFor(Texture texture)
    {
        if (WorldView is null) return World.Current.Interface.PlainMaterial(texture);
        if (materials.TryGetValue(texture, out var material)) return material;
        // Textures that have scrolled away are forgotten now and then; those in view must all have room.
        if (materials.Count > 20 + 2 * batches.Count) materials.Clear();
        return materials[texture] = InterfaceWork.NewMaterial(texture);
    }

    private static Vec4 ViewOf(Rect? worldView) => worldView is not { } v ? InterfaceShader.Everything
        : new Vec4(-v.Centre.X * 2 / v.Width, -v.Centre.Y * 2 / v.Height, 2 / v.Width, 2 / v.Height);

    private Vec4 EdgeOf(Rect? worldView)
    {
        if (worldView is not { } v) return InterfaceShader.Hard;
        var soft = panel.Softness * panel.Transform.WorldScale.Y;
        return new Vec4(soft.X > 0 ? v.Width / 2 / soft.X : InterfaceShader.Hard.X,
            soft.Y > 0 ? v.Height / 2 / soft.Y : InterfaceShader.Hard.Y, 0, 0);
    }

    private static Rect? Cut(Rect? own, Rect? outer)
    {
        if (own is not { } a || outer is not { } b) return own ?? outer;
        float x = Math.Max(a.X, b.X), y = Math.Max(a.Y, b.Y);
        return new Rect(x, y, Math.Min(a.Right, b.Right) - x, Math.Min(a.Top, b.Top) - y);
    }
}
