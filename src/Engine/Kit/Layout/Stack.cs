namespace Engine;

/// <summary>Where children stand in the room that is left. Start is the left or the top; only along the line can they be spread.</summary>
public enum StackAlign { Start, Centre, End, Spread }

/// <summary>Templates write one number for all, two for the sides and for top and bottom, or all four in this order.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom);

/// <summary>
/// A layout group: places its active children one after the other; docked ones, and objects without a widget, stay where they are. A child
/// with <see cref="Widget.Flex"/> takes the rest of the line, one whose size across is 0 the whole breadth. Where its own size is 0 and
/// nothing gives it one, it is as large as its content. With a picture it is also the ground for them.
/// </summary>
public abstract class Stack : Sprite
{
    private const int X = 0, Y = 1;

    [Filled] private float gap;
    [Filled] private Padding padding;
    [Filled] private StackAlign align, justify;

    private readonly int along;
    private readonly List<Widget> line = [];
    private int arrangedFor = -1;
    private bool isArranging;

    private protected Stack(bool isVertical)
    {
        (along, align) = isVertical ? (Y, StackAlign.Start) : (X, StackAlign.Centre);
        LeaveSizeOpen();
    }

    public float Gap { get => gap; set => Set(ref gap, value); }
    public Padding Padding { get => padding; set => Set(ref padding, value); }
    /// <summary>Across the line.</summary>
    public StackAlign Align { get => align; set => Set(ref align, value); }
    /// <summary>Along the line.</summary>
    public StackAlign Justify { get => justify; set => Set(ref justify, value); }

    /// <summary>How often it has placed its children.</summary>
    internal int Arrangements { get; private set; }

    internal override bool FollowsContent => true;

    /// <summary>A child has changed its size, or will when it is next asked.</summary>
    internal void ChildResized()
    {
        if (!isArranging) Resized();
    }

    private protected override void Resized()
    {
        arrangedFor = -1;
        base.Resized();
    }

    private protected override void Measure()
    {
        if (isArranging || Owner.World is not { } world || arrangedFor == world.TreeVersion) return;
        isArranging = true;
        line.Clear();
        foreach (var child in Transform.Branches)
            if (child.Owner.IsActive && !child.IsMarked && child.Get<Widget>() is { HasAnchors: false } widget && !IsVacant(widget))
                line.Add(widget);
        // Widths first: the height of a text depends on its width.
        var width = along == X ? ShareLength(X) : ShareBreadth(X);
        var height = along == Y ? ShareLength(Y) : ShareBreadth(Y);
        SetMeasured(new Vec2(width, height));
        PlaceChildren();
        Arrangements++;
        (arrangedFor, isArranging) = (world.TreeVersion, false);
    }

    /// <summary>Gives the flexible children their lengths, and answers its own.</summary>
    private float ShareLength(int axis)
    {
        var isOwn = DecidesSize(axis);
        float taken = PaddingOn(axis) + gap * Math.Max(0, line.Count - 1), shares = 0;
        foreach (var child in line)
            if (child.Flex > 0 && !isOwn) shares += child.Flex;
            else
            {
                child.Give(axis, null);
                taken += ExtentOf(child)[axis];
            }
        if (isOwn) return taken;
        foreach (var child in line)
            if (child.Flex > 0) child.Give(axis, Math.Max(0, RawSize[axis] - taken) * child.Flex / shares);
        return RawSize[axis];
    }

    /// <summary>Stretches the children that have no breadth, and answers its own.</summary>
    private float ShareBreadth(int axis)
    {
        var isOwn = DecidesSize(axis);
        var inner = isOwn ? 0 : Math.Max(0, RawSize[axis] - PaddingOn(axis));
        foreach (var child in line)
            if (isOwn && !Stretches(child))
            {
                child.Give(axis, null);
                inner = Math.Max(inner, ExtentOf(child)[axis]);
            }
        foreach (var child in line)
            if (Stretches(child)) child.Give(axis, inner);
        return isOwn ? inner + PaddingOn(axis) : RawSize[axis];

        bool Stretches(Widget child) => child.IsOpen(axis) && !(isOwn && child.FollowsContent);
    }

    private void PlaceChildren()
    {
        var across = 1 - along;
        var free = RawSize[along] - PaddingOn(along) - gap * (line.Count - 1);
        foreach (var child in line) free -= ExtentOf(child)[along];
        var step = gap + (justify == StackAlign.Spread && line.Count > 1 ? Math.Max(0, free) / (line.Count - 1) : 0);
        var corner = new Vec2(padding.Left - Pivot.X * RawSize.X, (1 - Pivot.Y) * RawSize.Y - padding.Top);
        var gone = free * ShareOf(justify);
        foreach (var child in line)
        {
            var extent = ExtentOf(child);
            var aside = (RawSize[across] - PaddingOn(across) - extent[across]) * ShareOf(align);
            var (right, down) = along == X ? (gone, aside) : (aside, gone);
            child.PlaceAt(new Vec2(corner.X + right + child.Pivot.X * extent.X, corner.Y - down - (1 - child.Pivot.Y) * extent.Y));
            if (child is Label label) label.StackShare = along == Y ? ShareOf(align) : 0;
            gone += extent[along] + step;
        }
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        Resized();
    }

    /// <summary>A stack with nothing in it leaves no gap either.</summary>
    private bool IsVacant(Widget child) =>
        child is Stack { Flex: 0, Picture: "" } && child.IsOpen(along) && !child.Transform.Branches.Exists(static t => t.Owner.IsActive);

    private float PaddingOn(int axis) => axis == X ? padding.Left + padding.Right : padding.Top + padding.Bottom;

    private static float ShareOf(StackAlign align) => align switch { StackAlign.Centre => 0.5f, StackAlign.End => 1, _ => 0 };

    private static Vec2 ExtentOf(Widget child)
    {
        var (size, scale) = (child.Size, child.SteadyScale);
        return new Vec2(size.X * Math.Abs(scale.X), size.Y * Math.Abs(scale.Y));
    }
}

/// <summary>From left to right, centred in its height unless told otherwise.</summary>
public class Row() : Stack(false);

/// <summary>From the top down, at its left edge unless told otherwise.</summary>
public class Column() : Stack(true);
