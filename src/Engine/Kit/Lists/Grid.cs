namespace Engine;

/// <summary>Places the children that are there, in their order, from the upper left corner on.</summary>
public class Grid : Component
{
    public int PerLine = 1;
    public Vec2 Cell = new(100, 100);
    /// <summary>Lines run downwards in place of to the right.</summary>
    public bool Vertical;
    /// <summary>The object stands in the middle of the whole in place of on its first cell.</summary>
    public bool Centred;

    public void Arrange()
    {
        var children = Array.FindAll(Transform.Children, c => c.Owner.IsActive);
        var perLine = PerLine <= 0 ? Math.Max(1, children.Length) : PerLine;
        int along = Math.Min(perLine, children.Length), lines = (children.Length + perLine - 1) / perLine;
        var (columns, rows) = Vertical ? (lines, along) : (along, lines);
        var start = Centred ? new Vec2((1 - columns) * Cell.X, (rows - 1) * Cell.Y) / 2 : default;
        for (var i = 0; i < children.Length; i++)
        {
            var (column, row) = Vertical ? (i / perLine, i % perLine) : (i % perLine, i / perLine);
            children[i].LocalPosition = new Vec3(start.X + column * Cell.X, start.Y - row * Cell.Y, children[i].LocalPosition.Z);
        }
        if (this.Above<ScrollView>() is { } list) list.BoundsKnown = false;
    }

    protected override void OnStarted() => Arrange();
}
