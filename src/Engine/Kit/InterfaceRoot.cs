namespace Engine;

/// <summary>
/// The canvas of an interface: origin in the centre, y up. Shows at least 1280 × 720 units; the longer side shows more.
/// Cameras below it draw what stands below it, and no others do; orthographic ones are fitted to it.
/// </summary>
public class InterfaceRoot : Component
{
    public const int DesignWidth = 1280, DesignHeight = 720;

    /// <summary>
    /// How far before and behind the camera things are seen: dialogs stand at different depths, some effects at the camera's own place.
    /// </summary>
    private const float Reach = 4000;

    public bool FitWidth = true, FitHeight = true;
    /// <summary>One unit is one pixel.</summary>
    public bool Pixels;

    public float UnitsPerPixel => Pixels || !FitWidth && !FitHeight ? 1 : Math.Max(
        FitWidth ? DesignWidth / (float)Window.Width : 0, FitHeight ? DesignHeight / (float)Window.Height : 0);

    /// <summary>What is seen, in units.</summary>
    public Vec2 Size => new Vec2(Window.Width, Window.Height) * UnitsPerPixel;

    /// <summary>A movement in pixels, as touches tell it, in the units of the interface that the part stands in.</summary>
    internal static Vec2 ToUnits(Component part, Vec2 pixels) =>
        part.Above<InterfaceRoot>(true) is { } root ? pixels * root.UnitsPerPixel : pixels;

    internal void Fit(Camera camera)
    {
        if (camera.Orthographic) (camera.Half, camera.Near, camera.Far) = (Size.Y / 2 * Transform.WorldScale.Y, -Reach, Reach);
    }

    internal override void Register() => World.Current.Interface.Add(this);
    internal override void Unregister() => World.Current.Interface.Remove(this);
}
