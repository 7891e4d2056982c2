/*
 * Fits a widget to the lines its anchors give in the parent, one axis at a time through Stretch.
 * Reading Size triggers it while IsAnchoringDue is set.
 */
namespace Engine;

public partial class Widget
{
    internal bool HasAnchors => Left.IsSet || Right.IsSet || Top.IsSet || Bottom.IsSet;

    /// <summary>Moves the anchored edges to their places now.</summary>
    public void UpdateAnchors()
    {
        // Cleared first: Area reads Size, whose getter would otherwise call this method again
        // without end.
        IsAnchoringDue = false;
        if (!HasAnchors || Transform.Parent is not { } parent) return;
        var area = Area;
        Vec2 place = Transform.LocalPosition, scale = SteadyScale;
        var (x, width) = Stretch(Left, Right, parent, false, place.X, scale.X, area.X, area.Width, Pivot.X);
        var (y, height) = Stretch(Bottom, Top, parent, true, place.Y, scale.Y, area.Y, area.Height, Pivot.Y);
        if (width != area.Width || height != area.Height) Size = new Vec2(width, height);
        if (x != place.X || y != place.Y) Transform.LocalPosition = new Vec3(x, y, Transform.LocalPosition.Z);
    }

    /// <summary>Place and size along one axis; with one edge held the widget moves, with both it stretches.</summary>
    private (float Place, float Length) Stretch(Anchor low, Anchor high, Transform parent, bool vertical, float place, float scale,
        float start, float length, float pivot)
    {
        // Zero scale keeps the old values, as the length below is divided by it.
        if (!low.IsSet && !high.IsSet || scale == 0) return (place, length);
        var from = low.IsSet ? low.LineIn(parent, this, vertical) : 0;
        var to = high.IsSet ? high.LineIn(parent, this, vertical) : 0;
        if (low.IsSet && high.IsSet)
        {
            // Lines at 10 and 110, scale 2, pivot 0.5: length 50, place 60. Crossed lines give
            // length 0.
            length = Math.Max(0, (to - from) / scale);
            return (from + pivot * length * scale, length);
        }
        return (low.IsSet ? from - start * scale : to - (start + length) * scale, length);
    }
}
