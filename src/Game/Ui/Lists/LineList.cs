namespace Game.Ui;

/// <summary>
/// A list whose rows are as tall as their content, and to which entries come at the top all the time. Each entry is measured once, and
/// only those in view have a row. A player who has scrolled down keeps his place.
/// </summary>
public sealed class LineList : ScrollView
{
    /// <summary>A row whose width is open.</summary>
    public SceneObject TemplatePrefab;
    /// <summary>Shown while there is no entry.</summary>
    public SceneObject? Empty;
    public float Gap;

    private readonly Stack<SceneObject> spareRows = [];
    private List<Slot> slots = [];
    private Action<SceneObject, object>? fill;
    private Vec2 placedIn;

    public int Count => slots.Count;

    public override Box ContentBounds =>
        Box.Between(new(Inner.X, Inner.Top - (slots.Count > 0 ? slots[^1].Bottom : 1)), new(Inner.Right, Inner.Top));

    /// <summary>The view before any scrolling, without its soft edges.</summary>
    private Rect Inner => Panel.Clip is { } clip ? new(clip.X, clip.Y + Soft, clip.Width, clip.Height - Soft * 2) : default;

    private float Soft => Panel.Softness.Y;
    private float Scrolled => -Panel.ClipOffset.Y;

    /// <summary>Those in view, from the top.</summary>
    public IEnumerable<TRow> Rows<TRow>() where TRow : class =>
        from slot in slots where slot.Row != null select slot.Row!.Require<TRow>();

    /// <summary>Entries that were shown before are known by their identity, and are not filled again.</summary>
    public void Show<TRow, TEntry>(IReadOnlyList<TEntry> entries, Action<TRow, TEntry> fillRow) where TRow : class where TEntry : class
    {
        fill = (row, entry) => fillRow(row.Require<TRow>(), (TEntry)entry);
        Panel.Settle();
        var read = Scrolled > 1 ? slots.Find(slot => slot.Bottom > Scrolled) : null;
        var (readAt, before) = (read?.Top ?? 0, slots);
        var known = new Dictionary<object, Slot>(ReferenceEqualityComparer.Instance);
        foreach (var slot in before) known.TryAdd(slot.Entry, slot);
        slots = new(entries.Count);
        foreach (var entry in entries) Append(known.Remove(entry, out var slot) ? slot : Measured(entry));
        foreach (var gone in before.Where(slot => slot.Row != null && !slots.Contains(slot))) Release(gone);
        if (Empty) Empty.IsActive = slots.Count == 0;

        if (read is not null && slots.Contains(read)) MoveRelative(new(0, read.Top - readAt));
        else if (read is not null) ResetPosition();
        if (!IsDragging) UpdatePosition();
        PlaceRows();
    }

    public override void MoveRelative(Vec3 by)
    {
        base.MoveRelative(by);
        PlaceRows();
    }

    public override void SetDragAmount(float x, float y)
    {
        base.SetDragAmount(x, y);
        PlaceRows();
    }

    /// <summary>What stands around the list may have given the view another height.</summary>
    protected override void OnLateFrame()
    {
        if (placedIn == Inner.Size) return;
        UpdatePosition();
        PlaceRows();
    }

    private void Append(Slot slot)
    {
        slot.Top = slots.Count > 0 ? slots[^1].Bottom + Gap : 0;
        slots.Add(slot);
    }

    private Slot Measured(object entry)
    {
        var slot = new Slot(entry);
        slot.Height = Bind(slot).Require<Widget>().Size.Y;
        Release(slot);
        return slot;
    }

    private void PlaceRows()
    {
        var inner = Inner;
        placedIn = inner.Size;
        var (from, to) = (Scrolled - Soft, Scrolled + inner.Height + Soft);
        foreach (var slot in slots)
            if (slot.Bottom < from || slot.Top > to) Release(slot);
            else (slot.Row.OrNull() ?? Bind(slot)).Transform.LocalPosition = new(inner.Centre.X, inner.Top - slot.Top - slot.Height / 2);
    }

    private SceneObject Bind(Slot slot)
    {
        if (!spareRows.TryPop(out var row))
        {
            row = TemplatePrefab.Copy(Transform);
            BaseFormScene.LanguageConvert(row.Transform);
        }
        row.IsActive = true;
        row.Require<Widget>().FillOpenWidth(Inner.Width);
        UIListItem.Fill(row, () => fill!(row, slot.Entry));
        return slot.Row = row;
    }

    private void Release(Slot slot)
    {
        if (slot.Row == null) return;
        slot.Row.IsActive = false;
        spareRows.Push(slot.Row);
        slot.Row = null;
    }

    /// <summary>An entry's place, counted down from the top of the list.</summary>
    private sealed class Slot(object entry)
    {
        public float Top, Height;
        public SceneObject? Row;

        public object Entry => entry;
        public float Bottom => Top + Height;
    }
}
