namespace Game.Developer;

/// <summary>Shows the bones of a figure through its skin: their axes, and a line to each from the one before it.</summary>
public static class DisplayBone
{
    private const float AxisLength = 0.05f, Gap = 0.1f;

    /// <summary>For one frame.</summary>
    public static void Draw(Transform figure)
    {
        foreach (var bone in figure.Children)
        {
            var place = bone.Position;
            DebugLines.Draw(place, place + bone.Right * AxisLength, new(1, 0, 0));
            DebugLines.Draw(place, place + bone.Up * AxisLength, new(0, 1, 0));
            DebugLines.Draw(place, place + bone.Forward * AxisLength, new(0, 0, 1));
            DebugLines.Draw(Vec3.Lerp(figure.Position, place, Gap), Vec3.Lerp(figure.Position, place, 1 - Gap), Colour.White);
            Draw(bone);
        }
    }
}
