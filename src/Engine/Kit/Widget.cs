namespace Engine;

/// <summary>
/// Something flat with a size. Alpha multiplies down the tree; <see cref="Component.IsOn"/> and the object's flag are two switches.
/// </summary>
public abstract partial class Widget : Component
{
    public Vec2 Size { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>Shares of the size: (0.5, 0.5) is the centre.</summary>
    public Vec2 Pivot { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int Depth { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Colour Colour { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float Alpha { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>In the world: 0 bottom left, 1 top left, 2 top right, 3 bottom right.</summary>
    public Vec3[] Corners => throw new NotImplementedException();
    /// <summary>Place under a root with <see cref="InterfaceRoot.Pixels"/>, from the lower left corner.</summary>
    public Vec2 Anchored { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>Offsets from the edges of another object; empty anchors leave the edge free.</summary>
    public Anchor Left = new(), Right = new(), Top = new(), Bottom = new();
    /// <summary>Anchors follow every frame, not only when shown.</summary>
    public bool AnchorAlways;
    public Panel? Panel => throw new NotImplementedException();
    public void UpdateAnchors() => throw new NotImplementedException();
    public void ToNativeSize() => throw new NotImplementedException();
}

/// <summary>A line at a share between the edges of the target, and an offset from it.</summary>
[Filled]
public sealed class Anchor
{
    public Transform? Target;
    public float Share, Offset;
}

/// <summary>Draws its widgets and child panels as one unit.</summary>
public partial class Panel : Component
{
    /// <summary>Centre and size of the view in the panel's own units; none: nothing is cut.</summary>
    public Rect? Clip { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vec2 Softness { get; set; }
    public Vec2 ClipOffset { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int Depth { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int SortingOrder { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float Alpha { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vec3[] Corners => throw new NotImplementedException();
    public event Action<Panel>? ClipMoved { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public void Refresh() => throw new NotImplementedException();
    /// <summary>The smallest move that leaves no gap when the content is larger than the view, or brings it wholly inside when smaller.</summary>
    public Vec2 ConstrainOffset(Vec2 min, Vec2 max) => throw new NotImplementedException();
    public static (int Queue, int SortingOrder) DrawOf(Widget widget) => throw new NotImplementedException();
}

/// <summary>Shows at least 1280 × 720 units: origin in the centre, y up.</summary>
public partial class InterfaceRoot : Component
{
    public const int DesignWidth = 1280, DesignHeight = 720;
    public bool FitWidth = true, FitHeight = true;
    /// <summary>One unit is one pixel.</summary>
    public bool Pixels;
    public float UnitsPerPixel => throw new NotImplementedException();
    /// <summary>What is seen, in units.</summary>
    public Vec2 Size => throw new NotImplementedException();
}
