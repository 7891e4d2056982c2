namespace Engine;

/// <summary>
/// A collider in a panel. It counts where its object's widget is drawn, else with the backmost widget below it, else behind the panel's
/// widgets.
/// </summary>
internal readonly record struct TouchArea(Collider Collider, Widget? Widget, int FirstBelow, int EndBelow)
{
    public int DepthIn(PanelPicture picture)
    {
        if (Widget is not null) return picture.Drawn.IndexOf(Widget);
        var depth = int.MaxValue;
        for (var i = FirstBelow; i < EndBelow; i++)
            if (picture.Drawn.IndexOf(picture.Tree[i]) is >= 0 and var place && place < depth) depth = place;
        return depth == int.MaxValue ? -1 : depth;
    }

    /// <summary>Boxes in panels are flat, whatever their thickness; other shapes belong to models that stand among the widgets.</summary>
    public bool IsHit(Ray ray)
    {
        if (Collider is not BoxCollider box) return Collider.Ray(ray, out _);
        Vec3 centre = box.Centre, size = box.Size;
        return Meet(box.Transform, ray, centre.Z) is { } p && MathF.Abs(p.X - centre.X) * 2 <= size.X
            && MathF.Abs(p.Y - centre.Y) * 2 <= size.Y;
    }

    /// <summary>Where the ray meets the object's own plane at this depth; never when the object has no size on some axis.</summary>
    public static Vec2? Meet(Transform plane, Ray ray, float depth)
    {
        var scale = plane.WorldScale;
        if (scale.X == 0 || scale.Y == 0 || scale.Z == 0) return null;
        var map = plane.ToWorldMatrix.Inverse;
        Vec3 from = map.Point(ray.Origin), along = map.Direction(ray.Direction);
        return MathF.Abs(along.Z) < 1e-6f ? null : (Vec2)(from + along * ((depth - from.Z) / along.Z));
    }
}
