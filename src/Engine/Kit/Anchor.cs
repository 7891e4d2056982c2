namespace Engine;

/// <summary>Holds one edge of a widget at a share between the edges of a target, and at an offset from there.</summary>
[Filled]
public sealed class Anchor
{
    /// <summary>A widget, a panel or the interface root; anything else counts as a point.</summary>
    public Transform? Target;
    /// <summary>In place of a target that would have to be named: the whole window, or the object around this one.</summary>
    public bool ToScreen, ToParent;
    /// <summary>0 is the target's left or lower edge, 1 the right or upper one.</summary>
    public float Share;
    public float Offset;

    internal bool IsSet => ToScreen || ToParent || Target;

    internal static bool AnyToParent(Anchor a, Anchor b, Anchor c, Anchor d) => a.ToParent || b.ToParent || c.ToParent || d.ToParent;

    /// <summary>Where the line runs, in units of another object.</summary>
    internal float LineIn(Transform space, Component owner, bool vertical)
    {
        var target = ToScreen ? owner.Above<InterfaceRoot>(true).OrNull()?.Transform : ToParent ? owner.Transform.Parent : Target;
        if (target == null) return 0;
        var area = EdgesOf(target);
        Vec2 low = space.ToLocal(target.ToWorld(new Vec3(area.X, area.Y))),
            high = space.ToLocal(target.ToWorld(new Vec3(area.Right, area.Top)));
        return Offset + (vertical ? Maths.LerpFree(low.Y, high.Y, Share) : Maths.LerpFree(low.X, high.X, Share));
    }

    private static Rect EdgesOf(Transform target)
    {
        if (target.Get<InterfaceRoot>() is { } root) return new Rect(-root.Size.X / 2, -root.Size.Y / 2, root.Size.X, root.Size.Y);
        if (target.Get<Widget>() is { } widget) return widget.Area;
        return target.Get<Panel>() is { } panel ? panel.View : default;
    }
}
