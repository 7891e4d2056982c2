namespace Engine;

internal sealed partial class InterfaceWork
{
    private readonly List<EventCamera> eventCameras = [];
    private readonly Finger[] fingers = [new(0), new(1)];
    /// <summary>What lies under the mouse.</summary>
    private SceneObject? hovered;

    public SceneObject? Selected { get; set; }
    /// <summary>The touch that handlers are being told of.</summary>
    public Touch? Told { get; private set; }

    public void Add(EventCamera camera) => eventCameras.Add(camera);
    public void Remove(EventCamera camera) => eventCameras.Remove(camera);

    /// <summary>Step 1: touches and keys reach their handlers, placed as last drawn.</summary>
    public void HandleInput()
    {
        var input = World.Current.Input;
        BringOrder();
        // Held on to, it would keep the whole scene that it stood in.
        if (!hovered) hovered = null;
        for (var i = 0; i < input.Touches.Count; i++)
        {
            var touch = input.Touches[i];
            Told = touch;
            fingers[touch.Id].Follow(touch, this);
        }
        Told = null;
        if (input.Movement.X != 0 || input.Movement.Y != 0) Hover(input.Touches.Count > 0 ? hovered : TakerAt(input.Pointer, out _, false));
        if (input.Wheel != Vec2.Zero && TakerAt(input.Pointer) is { } under)
        {
            (under.Get<DragForwarder>()?.List ?? under.Above<ScrollView>())?.Roll(input.Wheel);
            under.Get<TextList>()?.Roll(input.Wheel);
        }
        TextInput.HandleKeys(input);
        foreach (var typed in input.Typed)
            if (typed.Kind == InputKind.KeyDown) AnyTouch.TellKey(Selected.OrNull(), typed.Key);
    }

    /// <summary>Who takes a touch at this pixel.</summary>
    public SceneObject? TakerAt(Vec2 pixel) => TakerAt(pixel, out _);

    /// <summary>Cameras are asked from the front; the frontmost collider takes the touch.</summary>
    public SceneObject? TakerAt(Vec2 pixel, out EventCamera? asked, bool alsoSolid = true)
    {
        asked = null;
        foreach (var cover in World.Current.Drawing.Covers)
            if (cover.Contains(pixel)) return null;
        Sorting.By(eventCameras, static (a, b) => DepthOf(b).CompareTo(DepthOf(a)));
        foreach (var events in eventCameras)
        {
            if (events.Get<Camera>() is not { IsEnabled: true } camera || !IsIn(camera.Viewport, pixel)) continue;
            var ray = camera.RayAt(pixel);
            if ((Flat(events, camera, ray) ?? (alsoSolid ? Solid(events, camera, ray) : null)) is not { } taker) continue;
            asked = events;
            return taker;
        }
        return null;
    }

    /// <summary>The pixel at which an object's collider would be touched; none when no event camera shows it.</summary>
    public Vec2? PointOf(SceneObject control)
    {
        if (control.Get<Collider>() is not { } collider) return null;
        // What was made in this frame does not stand in its place yet.
        Place();
        var centre = collider is BoxCollider box ? collider.Transform.ToWorld(box.Centre) : collider.Bounds.Centre;
        return CameraFor(control)?.ToScreen(centre);
    }

    /// <summary>The camera through which the player sees and touches an object.</summary>
    public Camera? CameraFor(SceneObject o)
    {
        foreach (var events in eventCameras)
            if (events.Get<Camera>() is { IsEnabled: true } camera && IsFor(camera, o)) return camera;
        return null;
    }

    /// <summary>Where a pixel lies on the plane of an object, in the object's units.</summary>
    public Vec2? PointOn(Transform plane, Vec2 pixel)
    {
        foreach (var events in eventCameras)
            if (events.Get<Camera>() is { } camera && IsFor(camera, plane.Owner)) return TouchArea.Meet(plane, camera.RayAt(pixel), 0);
        return null;
    }

    /// <summary>Something in a panel: the panels in front first, in each what is drawn last.</summary>
    private SceneObject? Flat(EventCamera events, Camera camera, Ray ray)
    {
        for (var i = order.Count - 1; i >= 0; i--)
        {
            var picture = order[i].Picture;
            if (picture.TouchAreas.Count == 0 || !Shows(camera, OutermostOf(order[i]))) continue;
            SceneObject? found = null;
            var front = int.MinValue;
            foreach (var area in picture.TouchAreas)
            {
                var o = area.Collider.Owner;
                if (!area.Collider.IsEnabled || (events.EventMask >> o.Layer & 1) == 0 || !area.IsHit(ray)
                    || !IsInViews(order[i], ray) || IsFaded(o))
                    continue;
                if (area.DepthIn(picture) is var depth && depth < front) continue;
                (found, front) = (o, depth);
            }
            if (found is not null) return found;
        }
        return null;
    }

    /// <summary>Something that stands in the scene.</summary>
    private static SceneObject? Solid(EventCamera events, Camera camera, Ray ray)
    {
        SceneObject? nearest = null;
        var distance = float.PositiveInfinity;
        foreach (var hit in Physics.RayAll(ray, mask: events.EventMask & camera.CullMask))
            if (hit.Distance < distance && hit.Collider.Above<Panel>(true) is null && IsFor(camera, hit.Collider.Owner))
                (nearest, distance) = (hit.Collider.Owner, hit.Distance);
        return nearest;
    }

    private static bool IsInViews(Panel? panel, Ray ray)
    {
        for (; panel is not null; panel = panel.Picture.Outer)
            if (panel.Clip is not null && (TouchArea.Meet(panel.Transform, ray, 0) is not { } point || !panel.View.Contains(point)))
                return false;
        return true;
    }

    /// <summary>What has faded away wholly takes no touches. A frame without a picture is there to be touched.</summary>
    private static bool IsFaded(SceneObject o)
    {
        for (var t = o.Transform; t is not null; t = t.Parent)
            if (t.Get<Widget>() is { Alpha: <= 0.001f } || t.Get<Panel>() is { Alpha: <= 0.001f }) return true;
        return false;
    }

    private static bool IsIn(Rect viewport, Vec2 pixel) => viewport.Contains(new Vec2(pixel.X / Window.Width, pixel.Y / Window.Height));
    private static float DepthOf(EventCamera events) => events.Get<Camera>() is { } camera ? camera.Depth : 0;

    private void Hover(SceneObject? over)
    {
        var before = hovered.OrNull();
        if (ReferenceEquals(over, before)) return;
        hovered = over;
        if (before is not null) TouchTelling.Tell<IHover>(before, h => h.OnHover(false));
        if (over is not null) TouchTelling.Tell<IHover>(over, h => h.OnHover(true));
    }
}
