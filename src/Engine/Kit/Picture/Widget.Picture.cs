namespace Engine;

public partial class Widget
{
    /// <summary>Four for each quad, in units of the panel.</summary>
    internal Vertex[] Vertices = [];
    internal int QuadCount;
    internal bool IsChanged = true;
    /// <summary>The nearest widget above it in the same panel, whose alpha it takes over.</summary>
    internal Widget? Frame;
    internal Matrix InPanel;
    internal int SeenVersion;
    internal float FinalAlpha;
    /// <summary>What it covers in its panel.</summary>
    internal Rect Bounds;
    internal bool IsInView;
    /// <summary>A model or particles stand right before it.</summary>
    internal bool HasGuests;
    internal Batch? Batch;

    /// <summary>None: there is nothing to draw.</summary>
    internal virtual Texture? Surface => null;

    /// <summary>Set for what does not share the material of its texture; it is then drawn by itself.</summary>
    internal virtual Material? OwnMaterial => null;

    internal virtual void Paint(Painter painter) { }

    /// <summary>Just before it is drawn with a material of its own.</summary>
    internal virtual void TellDrawing() { }

    internal void MeasureBounds()
    {
        if (QuadCount == 0) return;
        var first = Vertices[0].Position;
        float left = first.X, right = first.X, foot = first.Y, top = first.Y;
        foreach (var vertex in Vertices.AsSpan(1, QuadCount * 4 - 1))
        {
            var p = vertex.Position;
            if (p.X < left) left = p.X;
            else if (p.X > right) right = p.X;
            if (p.Y < foot) foot = p.Y;
            else if (p.Y > top) top = p.Y;
        }
        Bounds = new Rect(left, foot, right - left, top - foot);
    }
}
