namespace Game.Battle;

/// <summary>Lays what the camera beside it draws into a texture over the screen, on wish streaming away from the middle.</summary>
public sealed class RadialBlur : Component
{
    /// <summary>The share of the effect for a strength and a width of 1.</summary>
    private const float Unit = 0.25f;

    public bool IsEnabled;
    public float mBlurStrength = 2.2f, mBlurWidth = 1;

    private Picture? screen;

    protected override void OnLateFrame()
    {
        var eye = this.Require<Camera>();
        var blur = this.GetOrAdd<RadialBlurEffect>();
        (blur.IsOn, blur.Density) = (IsEnabled, Math.Min(1, mBlurStrength * mBlurWidth * Unit));
        if (screen == null) screen = MakeScreen(eye.Depth + 1);
        (screen.Owner.IsActive, screen.Texture, screen.Size) = (eye.Target, eye.Target, screen.Above<InterfaceRoot>()!.Size);
    }

    private Picture MakeScreen(float depth)
    {
        var root = new SceneObject("Screen").Add<InterfaceRoot>();
        root.Owner.Add<Panel>();
        var eye = new SceneObject("Eye").Add<Camera>();
        (eye.Orthographic, eye.Clear, eye.Depth) = (true, CameraClear.Nothing, depth);
        var picture = new SceneObject("Picture").Add<Picture>();
        eye.Transform.Parent = picture.Transform.Parent = root.Transform;
        root.Transform.MoveUnder(Transform, false);
        return picture;
    }
}
