namespace Engine;

/// <summary>An immediate-mode interface on top of everything, for developers. Pixels, y down.</summary>
public abstract class Overlay
{
    public abstract void Label(Rect area, string text, Colour? colour = null);
    /// <summary>True in the frame in which it was pressed and let go.</summary>
    public abstract bool Button(Rect area, string text);
    public abstract bool Toggle(Rect area, bool value, string text);
    /// <param name="isSelected">It takes the keys without being pressed.</param>
    public abstract string TextField(Rect area, string text, bool isSelected = false);
    /// <summary>Steps that the wheel was turned over the area in this frame; down is below 0.</summary>
    public abstract float Wheel(Rect area);

    /// <summary>A row for each item; returns the number of the one that is chosen now.</summary>
    public abstract int List(Rect area, IReadOnlyList<string> items, int chosen);

    /// <summary>What the content draws stands relative to the area.</summary>
    public abstract void Group(Rect area, Action content);
    /// <summary>
    /// Returns the rectangle to which the window was dragged. What the content draws stands relative to the window. Nothing below the
    /// window is touched.
    /// </summary>
    public abstract Rect Window(int id, Rect area, string title, Action content);
    public abstract void Quad(Rect area, Colour colour);
    public abstract void Line(Vec2 from, Vec2 to, Colour colour);
}

public static class DebugLines
{
    /// <summary>For one frame, through everything, as the main camera sees it.</summary>
    public static void Draw(Vec3 from, Vec3 to, Colour colour)
    {
        // Without a picture nobody would ever take them away.
        if (World.Current.Picture is not null) World.Current.Drawing.Lines.Add((from, to, colour));
    }
}
