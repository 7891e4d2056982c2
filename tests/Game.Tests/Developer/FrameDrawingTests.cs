namespace Game.Tests.Developer;

/// <summary>What developers draw over the picture, line by line.</summary>
public sealed class FrameDrawingTests
{
    private readonly List<(Vec2 From, Vec2 To)> lines = [];

    private IEnumerable<(int X, int Y)> Corners => lines.Select(line => ((int)MathF.Round(line.From.X), (int)MathF.Round(line.From.Y)));

    [Fact]
    public void A_box_is_closed_and_its_corners_can_be_round()
    {
        GLRenderer.DrawBox(Draw, new(10, 20, 100, 60), Colour.White);
        Assert.Equal([(10, 20), (110, 20), (110, 80), (10, 80)], Corners);
        lines.Clear();
        GLRenderer.DrawRoundedBox(Draw, new(10, 20, 100, 60), 20, Colour.White);
        Assert.All(lines.Zip(lines.Skip(1).Append(lines[0])), pair => Assert.Equal(pair.First.To, pair.Second.From));
        Assert.DoesNotContain((10, 20), Corners);
        Assert.Equal((10, 110), (Corners.Min(at => at.X), Corners.Max(at => at.X)));
        Assert.Equal((20, 80), (Corners.Min(at => at.Y), Corners.Max(at => at.Y)));
    }

    [Fact]
    public void A_curve_leaves_and_comes_sideways()
    {
        GLRenderer.DrawConnectingCurve(Draw, new(0, 0), new(200, 100), Colour.White);
        Assert.Equal((new(0, 0), new(200, 100)), (lines[0].From, lines[^1].To));
        Assert.True(Steepness(lines[0]) < 0.2f && Steepness(lines[^1]) < 0.2f);
        Assert.True(Steepness(lines[lines.Count / 2]) > 0.5f);
        lines.Clear();
        GLRenderer.DrawLine(Draw, new(0, 0), new(9, 0), Colour.White, 2);
        Assert.Equal([-2, -1, 0, 1, 2], lines.Select(line => line.From.Y).Order());

        static float Steepness((Vec2 From, Vec2 To) line) => MathF.Abs((line.To.Y - line.From.Y) / (line.To.X - line.From.X));
    }

    [Fact]
    public void What_leaves_its_group_is_cut_off()
    {
        GLRenderer.BeginGroup(new(100, 50, 40, 20));
        GLRenderer.DrawLine(Draw, new(-20, 10), new(20, 10), Colour.White);
        GLRenderer.DrawLine(Draw, new(0, 30), new(40, 30), Colour.White);
        GLRenderer.EndGroup();
        Assert.Equal([(new(100, 60), new(120, 60))], lines);
        lines.Clear();
        GLRenderer.DrawBezier(Draw, new(0, 0), new(50, 0), new(50, 90), new(90, 90), Colour.White, pieces: 7);
        Assert.Equal(7, lines.Count);
    }

    private void Draw(Vec2 from, Vec2 to, Colour colour) => lines.Add((from, to));
}
