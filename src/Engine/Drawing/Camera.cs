namespace Engine;

public enum CameraClear { Sky, Colour, Depth, Nothing }

public partial class Camera : Component
{
    /// <summary>The first active one with <see cref="IsMain"/>; may be missing in early frames.</summary>
    public static Camera? Main => throw new NotImplementedException();

    public bool IsMain;
    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView = 60;
    public float Near = 0.3f, Far = 1000;
    public bool Orthographic;
    /// <summary>Half the height of an orthographic view.</summary>
    public float Half = 5;
    /// <summary>Cameras are drawn from the lowest to the highest.</summary>
    public float Depth;
    /// <summary>Shares of the target, y from below.</summary>
    public Rect Viewport = new(0, 0, 1, 1);
    public CameraClear Clear;
    public Colour ClearColour;
    public uint CullMask = uint.MaxValue;
    public RenderTexture? Target;
    public event Action<Camera>? Rendered;

    public Vec2 PixelSize => throw new NotImplementedException();
    public void CopyFrom(Camera other) => throw new NotImplementedException();
    /// <summary>Pixels from the lower left corner, z the distance in front: negative behind, always finite.</summary>
    public Vec3 ToScreen(Vec3 world) => throw new NotImplementedException();
    public Vec3 ToViewport(Vec3 world) => throw new NotImplementedException();
    public Vec3 FromScreen(Vec3 screen) => throw new NotImplementedException();
    public Vec3 FromViewport(Vec3 viewport) => throw new NotImplementedException();
    public Ray RayAt(Vec2 screen) => throw new NotImplementedException();

    internal void TellRendered() => Rendered?.Invoke(this);
}
