namespace Game.Support;

/// <summary>
/// Children by their names, and parts that must be there; <see cref="SceneObjectExtension"/> has the same for parts further away.
/// </summary>
public static class SceneObjectExtensions
{
    /// <summary>A child by its name or by a path of names, "A/B".</summary>
    public static Transform FindChildSurely(this Transform self, string name) =>
        self.Child(name).OrNull()
            ?? throw new Orin2ClientException("Transform Not Found. (self:'{0}', name:'{1}')".With(self.Owner.Name, name));

    /// <summary>Hands over the child's component, or none when it lacks it; without the child nothing happens.</summary>
    public static void FindChildComponent<T>(this Transform self, string name, Action<T?> callback) where T : class
    {
        if (self.Child(name) is var child && child.Alive()) callback(child.Get<T>());
    }

    public static T? FindChildComponentOrDefault<T>(this Transform self, string name) where T : class =>
        self.Child(name) is var child && child.Alive() ? child.Get<T>() : null;

    public static T GetComponentSurely<T>(this SceneObject self) where T : class => self.Get<T>() ?? throw Missing<T>(self);
    public static T GetComponentSurely<T>(this Component self) where T : class => self.Owner.GetComponentSurely<T>();
    public static T GetComponentInChildrenSurely<T>(this Component self) where T : class => self.Below<T>() ?? throw Missing<T>(self.Owner);

    /// <summary>The margins that lay a web page over a panel, in pixels of the window as it was at the start.</summary>
    /// <param name="size">Right and bottom.</param>
    /// <param name="point">Left and top.</param>
    public static void GetWebViewWindwosSizeForPanel(this Panel panel, Camera camera, out Vec2 size, out Vec2 point)
    {
        panel.Refresh();
        var window = GameManager.I.OriScreenSize;
        var (across, up) = (window.X / camera.PixelSize.X, window.Y / camera.PixelSize.Y);
        var (topLeft, bottomRight) = (camera.ToScreen(panel.Corners[1]), camera.ToScreen(panel.Corners[3]));
        point = new(topLeft.X * across, window.Y - topLeft.Y * up);
        size = new(window.X - bottomRight.X * across, bottomRight.Y * up);
    }

    private static Orin2ClientException Missing<T>(SceneObject self) =>
        new("Component Not Found. (self:'{0}', type:'{1}')".With(self.Name, typeof(T).Name));
}
