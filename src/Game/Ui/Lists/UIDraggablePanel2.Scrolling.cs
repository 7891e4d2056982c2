namespace Game.Ui;

/// <summary>Which entries have rows, as the list moves.</summary>
public partial class UIDraggablePanel2
{
    private float scrolledBefore;

    /// <summary>How far the view has gone from the start towards later entries.</summary>
    private float Scrolled => IsVertical ? -Panel.ClipOffset.Y : Panel.ClipOffset.X;

    public override void MoveRelative(Vec3 by)
    {
        base.MoveRelative(by);
        UpdateCurrentPosition();
    }

    public override void SetDragAmount(float x, float y)
    {
        base.SetDragAmount(x, y);
        UpdateCurrentPosition();
    }

    /// <summary>Works on a hidden list too.</summary>
    public override void ResetPosition()
    {
        BoundsKnown = false;
        SetDragAmount(0, 0);
        TestShowListItem();
    }

    /// <summary>Jumps until this line is the first in view, or as near as the end allows. A line that is not there counts as 0.</summary>
    public void StartSetPosition(int line)
    {
        if (line < 0 || line >= ItemCount) line = 0;
        var share = ShareAt(line * Step);
        base.SetDragAmount(share, share);
        scrolledBefore = Scrolled;
        if (Head is not { } head || head.Index == line * PerLine) return;
        Renumber(line * PerLine - 1);
        if (Head is { } first) mNotiHeadtoTail?.Invoke(first.Index);
    }

    /// <summary>Jumps to the line of an entry.</summary>
    public void RelocateWithSeq(int index) => StartSetPosition(PerLine > 0 && index < ItemCount ? index / PerLine : 0);

    /// <summary>Jumps to a line that <see cref="OffsetToIndex"/> has told, in a list that may have become shorter.</summary>
    public void RelocateWithStep(int step, int count) => StartSetPosition(PerLine > 0 ? Math.Min(step, (count - 1) / PerLine) : 0);

    /// <summary>The line that is nearest to the top; a horizontal list tells 0.</summary>
    public int OffsetToIndex() => ItemCount < 1 || !IsVertical ? 0 : Math.Max(0, (int)((1 + Scrolled + Step / 2) / Step));

    public void MoveItemLeft() => MoveBy(-Step);
    public void MoveItemRight() => MoveBy(Step);

    private void MoveBy(float way) => SetDragAmount(ShareAt(Scrolled + way), 0);

    private float ShareAt(float scrolled) =>
        ((Vec2)ContentBounds.Size)[Along] - Inner.Size[Along] is > 0 and var whole ? Maths.Clamp01(scrolled / whole) : 0;

    private void UpdateCurrentPosition()
    {
        var fromTail = IsVertical ? Scrolled >= scrolledBefore : Scrolled <= scrolledBefore;
        scrolledBefore = Scrolled;
        if (Head is not { } head || HeadFor(fromTail) is var wanted && wanted == head.Index) return;
        Renumber(wanted);
        if (mList.Count == 0) return;
        if (fromTail) mNotiTailtoHead?.Invoke(Tail!.Index);
        else mNotiHeadtoTail?.Invoke(Head!.Index);
    }

    /// <summary>The entry of the first row, when the rows end with the last line in view, or else begin with the first.</summary>
    private int HeadFor(bool fromTail)
    {
        var start = Scrolled - Panel.Softness[Along];
        return Limited(fromTail
            ? Math.Min(PerLine * (int)MathF.Ceiling((start + Clip.Size[Along]) / Step), ItemCount) - mList.Count
            : PerLine * (int)(start / Step));
    }

    private int Limited(int head) => Math.Max(0, Math.Min(head, ItemCount - mList.Count));

    /// <summary>Rows whose entries stay keep them: the one under the finger does not change.</summary>
    private void Renumber(int head)
    {
        head = Limited(head);
        var turn = Head is { Index: >= 0 } old ? ((head - old.Index) % mList.Count + mList.Count) % mList.Count : 0;
        UIListItem[] rows = [.. mList[turn..], .. mList[..turn]];
        for (var i = 0; i < rows.Length; i++)
        {
            var item = mList[i] = rows[i];
            (item.Prev, item.Next) = (rows.ElementAtOrDefault(i - 1), rows.ElementAtOrDefault(i + 1));
            item.SetIndex(head + i);
        }
        UpdatePosition();
        // Filling a row may fill the whole list anew.
        foreach (var item in rows)
            if (item.Target && item.Index < ItemCount) item.Fill(() => mCallback!(item, item.Index));
    }
}
