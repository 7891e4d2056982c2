namespace Journeys;

/// <summary>A widget that the player sees, and where.</summary>
/// <param name="View">What its panels let through; none where they cut nothing.</param>
internal sealed record Seen(Widget Widget, Camera Camera, Rect? View)
{
    public Rect Area => InPixels(Widget.Area);
    public string Path => Widget.Owner.Path;

    public Rect InPixels(Rect own) => Sight.InPixels(own.In(Widget.Transform.ToWorldMatrix), Camera);
}

/// <summary>The interface as it stands in the window in this frame. All areas are in pixels.</summary>
internal sealed class Sight
{
    private const float Faint = 0.1f;

    private readonly InterfaceWork work = World.Current.Interface;

    public Sight()
    {
        foreach (var panel in work.Painted())
        {
            if (panel.Above<InterfaceRoot>(true) == null || work.CameraFor(panel.Owner) is not { } camera) continue;
            var view = panel.Picture.WorldView is { } cut ? InPixels(cut, camera) : (Rect?)null;
            Widgets.AddRange(panel.Picture.Drawn
                .Where(widget => widget.FinalAlpha > Faint && widget.Transform.WorldScale is { X: not 0, Y: not 0 })
                .Select(widget => new Seen(widget, camera, view))
                .Where(seen => view?.Overlaps(seen.Area) != false));
            foreach (var area in panel.Picture.TouchAreas)
                if (area.Collider.IsEnabled) Touchable.Add(area.Collider.Owner);
        }
    }

    public static Rect Window => new(0, 0, Engine.Window.Width, Engine.Window.Height);

    /// <summary>From the back to the front.</summary>
    public List<Seen> Widgets { get; } = [];

    /// <summary>All that has a touch area, covered or not.</summary>
    public List<SceneObject> Touchable { get; } = [];

    /// <summary>A pixel at which the object takes the touch: its middle, or near an edge where something of its own lies on that.</summary>
    public Vec2? WhereToPress(SceneObject control)
    {
        if (TouchAreaOf(control) is not { } area) return null;
        foreach (var (x, y) in new[] { (0.5f, 0.5f), (0.15f, 0.5f), (0.85f, 0.5f), (0.5f, 0.15f), (0.5f, 0.85f), (0.03f, 0.03f) })
            if (new Vec2(area.X + area.Width * x, area.Y + area.Height * y) is var point && TakerAt(point) == control) return point;
        return null;
    }

    public SceneObject? TakerAt(Vec2 pixel) => Window.Contains(pixel) ? work.TakerAt(pixel) : null;

    public Rect? TouchAreaOf(SceneObject control) =>
        control.Get<BoxCollider>() is { IsEnabled: true } box && work.CameraFor(control) is { } camera
            ? InPixels(new Rect(box.Centre.X - box.Size.X / 2, box.Centre.Y - box.Size.Y / 2, box.Size.X, box.Size.Y)
                .In(box.Transform.ToWorldMatrix), camera)
            : null;

    public static Rect InPixels(Rect world, Camera camera)
    {
        Vec3 from = camera.ToScreen(new Vec3(world.X, world.Y, 0)), to = camera.ToScreen(new Vec3(world.Right, world.Top, 0));
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    /// <summary>What two areas share; none when that is no more than a pixel wide or high.</summary>
    public static Rect? Shared(Rect a, Rect b)
    {
        float x = Math.Max(a.X, b.X), y = Math.Max(a.Y, b.Y);
        var shared = new Rect(x, y, Math.Min(a.Right, b.Right) - x, Math.Min(a.Top, b.Top) - y);
        return shared is { Width: > 1, Height: > 1 } ? shared : null;
    }

    public static bool Holds(Rect outer, Rect inner) =>
        inner.X >= outer.X - 1 && inner.Y >= outer.Y - 1 && inner.Right <= outer.Right + 1 && inner.Top <= outer.Top + 1;
}
