namespace Engine;

/// <summary>Widgets of one panel that are drawn in one go, because they share a texture and nothing between them is covered.</summary>
internal sealed class Batch
{
    private readonly List<Rect> areas = [];
    private readonly VertexRoom local = new(), world = new();
    private int count;

    public Texture? Texture { get; private set; }
    /// <summary>Set for a widget with a material of its own, which it does not share.</summary>
    public Widget? Alone { get; private set; }
    /// <summary>Something else is drawn right after this batch: later widgets must not slip beneath it.</summary>
    public bool IsClosed { get; private set; }
    public int Queue { get; set; }

    public ReadOnlySpan<Vertex> Vertices => world.All[..count];
    public ReadOnlySpan<ushort> Triangles => Quads.Triangles(count / 4);

    public void Begin(Widget first)
    {
        Texture = first.Surface;
        Alone = first.OwnMaterial is null ? null : first;
        IsClosed = false;
        count = 0;
        areas.Clear();
    }

    public bool Takes(Widget w) => !IsClosed && Alone is null && ReferenceEquals(Texture, w.Surface) && w.OwnMaterial is null
        && count / 4 + w.QuadCount <= Quads.Most;

    public bool Covers(Rect area)
    {
        foreach (var taken in areas)
            if (taken.Overlaps(area)) return true;
        return false;
    }

    public void Add(Widget w)
    {
        var more = w.QuadCount * 4;
        local.Grow(count + more);
        w.Vertices.AsSpan(0, more).CopyTo(local.All[count..]);
        count += more;
        areas.Add(w.Bounds);
        w.Batch = this;
        if (w.HasGuests) IsClosed = true;
    }

    /// <summary>A frame that shows nothing itself has its guests after this batch.</summary>
    public void Close(Widget frame)
    {
        IsClosed = true;
        frame.Batch = this;
    }

    public void PlaceIn(in Matrix panel)
    {
        world.Grow(count);
        Span<Vertex> from = local.All, to = world.All;
        for (var i = 0; i < count; i++)
        {
            to[i] = from[i];
            to[i].Position = panel.Point(from[i].Position);
        }
    }
}
