namespace Game.Tests.Support;

/// <summary>What developers draw over the picture, line by line.</summary>
public sealed class FrameDrawingTests
{
    private readonly Sheet sheet = new();

    [Fact]
    public void A_box_is_closed_and_its_corners_can_be_round()
    {
        GLRenderer.DrawBox(sheet, new(10, 20, 100, 60), Colour.White);
        Assert.Equal([(10, 20), (110, 20), (110, 80), (10, 80)], sheet.Corners);
        sheet.Lines.Clear();
        GLRenderer.DrawRoundedBox(sheet, new(10, 20, 100, 60), 20, Colour.White);
        Assert.All(sheet.Lines.Zip(sheet.Lines.Skip(1).Append(sheet.Lines[0])), pair => Assert.Equal(pair.First.To, pair.Second.From));
        Assert.DoesNotContain((10, 20), sheet.Corners);
        Assert.Equal((10, 110), (sheet.Corners.Min(at => at.X), sheet.Corners.Max(at => at.X)));
        Assert.Equal((20, 80), (sheet.Corners.Min(at => at.Y), sheet.Corners.Max(at => at.Y)));
    }

    [Fact]
    public void A_curve_leaves_and_comes_sideways()
    {
        GLRenderer.DrawConnectingCurve(sheet, new(0, 0), new(200, 100), Colour.White);
        Assert.Equal((new(0, 0), new(200, 100)), (sheet.Lines[0].From, sheet.Lines[^1].To));
        Assert.True(Steepness(sheet.Lines[0]) < 0.2f && Steepness(sheet.Lines[^1]) < 0.2f);
        Assert.True(Steepness(sheet.Lines[sheet.Lines.Count / 2]) > 0.5f);
        sheet.Lines.Clear();
        GLRenderer.DrawLine(sheet, new(0, 0), new(9, 0), Colour.White, 2);
        Assert.Equal([-2, -1, 0, 1, 2], sheet.Lines.Select(line => line.From.Y).Order());

        static float Steepness((Vec2 From, Vec2 To) line) => MathF.Abs((line.To.Y - line.From.Y) / (line.To.X - line.From.X));
    }

    private sealed class Sheet : Overlay
    {
        public List<(Vec2 From, Vec2 To)> Lines { get; } = [];
        public IEnumerable<(int X, int Y)> Corners => Lines.Select(line => ((int)MathF.Round(line.From.X), (int)MathF.Round(line.From.Y)));

        public override void Line(Vec2 from, Vec2 to, Colour colour) => Lines.Add((from, to));
        public override void Label(Rect area, string text, Colour? colour = null) => throw new NotSupportedException();
        public override bool Button(Rect area, string text) => throw new NotSupportedException();
        public override bool Toggle(Rect area, bool value, string text) => throw new NotSupportedException();
        public override string TextField(Rect area, string text) => throw new NotSupportedException();
        public override int List(Rect area, IReadOnlyList<string> items, int chosen) => throw new NotSupportedException();
        public override void Group(Rect area, Action content) => throw new NotSupportedException();
        public override Rect Window(int id, Rect area, string title, Action content) => throw new NotSupportedException();
        public override void Quad(Rect area, Colour colour) => throw new NotSupportedException();
    }
}
