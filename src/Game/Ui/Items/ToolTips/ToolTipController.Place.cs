namespace Game.Ui;

public sealed partial class ToolTipController
{
    /// <summary>In pixels.</summary>
    private const float SideMargin = 100, Margin = 10;

    /// <summary>From the target's point to the panel's corner, in interface units.</summary>
    private static readonly Vec2 DefaultOffset = new(20, 60), DetailOffset = new(-10, 0);

    /// <summary>A point of the target's area; the first four are its <see cref="Widget.Corners"/>.</summary>
    public enum AlignSide { BottomLeft, TopLeft, TopRight, BottomRight, Bottom, Left, Right, Top }

    /// <summary>
    /// Where a panel's upper left corner goes while a finger is on the target: to the far side of the screen. All in pixels.
    /// </summary>
    public static Vec2 AwayFrom(Vec2 point, Vec2 panel, Vec2 screen) =>
        new(point.X > (int)screen.X / 2 ? SideMargin : screen.X - panel.X - SideMargin, TopWithin(point.Y, panel, screen));

    /// <summary>Where it goes for a resting mouse, which hides nothing: to the right of the target, else to its left.</summary>
    public static Vec2 Beside(Vec2 topLeft, Vec2 topRight, Vec2 panel, Vec2 screen) => new(
        topRight.X + panel.X + 2 * Margin <= screen.X ? topRight.X + Margin : Math.Max(topLeft.X - Margin - panel.X, Margin),
        TopWithin(topRight.Y, panel, screen));

    private static float TopWithin(float top, Vec2 panel, Vec2 screen)
    {
        if (top < panel.Y) top = panel.Y + Margin;
        return top > screen.Y ? screen.Y - Margin : top;
    }

    private static Vec3 PointOf(Vec3[] corners, AlignSide side) => side switch
    {
        AlignSide.Bottom => (corners[0] + corners[3]) / 2,
        AlignSide.Left => (corners[0] + corners[1]) / 2,
        AlignSide.Right => (corners[2] + corners[3]) / 2,
        AlignSide.Top => (corners[1] + corners[2]) / 2,
        _ => corners[(int)side],
    };

    private static void Place(Widget panel, SceneObject target, AlignSide align, Vec2 offset)
    {
        var (area, root) = (target.Below<Widget>(), UIManager.BaseScene);
        if (area == null || root == null) return;
        var (camera, unitsPerPixel) = (root.UICam!, root.UIRoot!.UnitsPerPixel);
        var (size, screen) = (panel.Size / unitsPerPixel, new Vec2(Window.Width, Window.Height));
        var point = camera.ToScreen(PointOf(area.Corners, align));
        var corner = Input.Touches.Count > 0
            ? AwayFrom((Vec2)point + offset / unitsPerPixel, size, screen)
            : Beside(camera.ToScreen(area.Corners[1]), camera.ToScreen(area.Corners[2]), size, screen);
        panel.Transform.Position = camera.FromScreen(new(MathF.Round(corner.X), MathF.Round(corner.Y), point.Z));
    }
}
