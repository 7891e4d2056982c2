namespace Journeys;

/// <summary>Gear side by side before a plain wall, lit as on the meadow.</summary>
public abstract class GearSheet : FiguresSheet
{
    /// <summary>The wall stands high above the map.</summary>
    protected static readonly Vec3 Middle = new(0, 100, 0);

    /// <summary>In paces.</summary>
    protected abstract float Height { get; }

    protected override void Arrange(Camera camera)
    {
        (camera.Orthographic, camera.Half) = (true, Height / 2);
        // Not as far as the map's own hills and clouds.
        (camera.Clear, camera.ClearColour, camera.Far) = (CameraClear.Colour, Colour.Parse("5A6890"), 20);
        camera.Transform.Position = Middle + new Vec3(0, 0, -10);
        Arrange();
    }

    protected abstract void Arrange();

    protected static void Put(SceneObject figure, float x, float y, float turn) =>
        (figure.Transform.Position, figure.Transform.Euler) = (Middle + new Vec3(x, y, 0), new(0, turn, 0));
}
