using System.Numerics;

namespace Engine;

public enum CameraClear { Sky, Colour, Depth, Nothing }

public class Camera : Component
{
    /// <summary>The first active one with <see cref="IsMain"/>; may be missing in early frames.</summary>
    public static Camera? Main => World.Current.Drawing.Cameras.Find(c => c && c.IsMain);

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

    /// <summary>Of the picture that this camera draws.</summary>
    public Vec2 PixelSize => new(TargetSize.X * Viewport.Width, TargetSize.Y * Viewport.Height);

    /// <summary>Pixels from the lower left corner, z the distance in front: negative behind, always finite.</summary>
    public Vec3 ToScreen(Vec3 world)
    {
        var p = ToViewport(world);
        return new Vec3((Viewport.X + p.X * Viewport.Width) * TargetSize.X, (Viewport.Y + p.Y * Viewport.Height) * TargetSize.Y, p.Z);
    }

    public Vec3 ToViewport(Vec3 world)
    {
        var (away, half) = (world - Transform.Position, HalfView);
        float z = Vec3.Dot(away, Transform.Forward);
        float shrink = Orthographic ? 1 : MathF.Abs(z) < 1e-4f ? MathF.CopySign(1e-4f, z) : z;
        return new Vec3(0.5f + Vec3.Dot(away, Transform.Right) / (half.X * shrink) / 2,
            0.5f + Vec3.Dot(away, Transform.Up) / (half.Y * shrink) / 2, z);
    }

    public Vec3 FromScreen(Vec3 screen) => FromViewport(new Vec3(
        (screen.X / TargetSize.X - Viewport.X) / Viewport.Width, (screen.Y / TargetSize.Y - Viewport.Y) / Viewport.Height, screen.Z));

    public Vec3 FromViewport(Vec3 viewport)
    {
        var half = HalfView * (Orthographic ? 1 : viewport.Z);
        return Transform.Position + Transform.Right * ((viewport.X * 2 - 1) * half.X) + Transform.Up * ((viewport.Y * 2 - 1) * half.Y)
            + Transform.Forward * viewport.Z;
    }

    public Ray RayAt(Vec2 screen)
    {
        var near = FromScreen(new Vec3(screen.X, screen.Y, Near));
        return new Ray(near, Orthographic ? Transform.Forward : near - Transform.Position);
    }

    internal override void Register() => World.Current.Drawing.Cameras.Add(this);
    internal override void Unregister() => World.Current.Drawing.Cameras.Remove(this);

    private Vec2 TargetSize => Target ? new Vec2(Target.Width, Target.Height) : new Vec2(Window.Width, Window.Height);

    /// <summary>Half the width and height of the view, at the distance 1 when it widens.</summary>
    private Vec2 HalfView
    {
        get
        {
            float half = Orthographic ? Half : MathF.Tan(FieldOfView * Maths.Radians / 2);
            return new Vec2(half * MathF.Max(1, PixelSize.X) / MathF.Max(1, PixelSize.Y), half);
        }
    }

    /// <summary>From the world to the picture's own -1..1, as row vectors are multiplied; depth grows away from the camera.</summary>
    internal Matrix4x4 Projection
    {
        get
        {
            var half = HalfView;
            float depth = Far - Near;
            return Orthographic
                ? Projected(Transform.Position, Transform.Right / half.X, Transform.Up / half.Y, Transform.Forward,
                    2 / depth, -(Far + Near) / depth, false)
                : Projected(Transform.Position, Transform.Right / half.X, Transform.Up / half.Y, Transform.Forward, (Far + Near) / depth,
                    -2 * Far * Near / depth, true);
        }
    }

    internal static Matrix4x4 Projected(Vec3 from, Vec3 right, Vec3 up, Vec3 forward, float depth, float depthStart, bool widens)
    {
        var deep = forward * depth;
        var w = widens ? forward : Vec3.Zero;
        return new Matrix4x4(
            right.X, up.X, deep.X, w.X,
            right.Y, up.Y, deep.Y, w.Y,
            right.Z, up.Z, deep.Z, w.Z,
            -Vec3.Dot(from, right), -Vec3.Dot(from, up), depthStart - Vec3.Dot(from, deep), widens ? -Vec3.Dot(from, forward) : 1);
    }
}
