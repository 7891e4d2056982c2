namespace Game.Tests.Ui;

public sealed class IndicatorTests : PieceTest
{
    [Fact]
    public void PointersLieOverTheirButtonAndGoWithItsClick()
    {
        var button = Make<Button>("""<object> <Panel Depth="5"/> <use template="commonui:ButtonSmall" name="Marked"/> </object>""");
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        var (first, second) = (Tutorial_Indicator.CreateIndicator(button)!, Tutorial_Indicator.CreateIndicator(button)!);
        Host.Run();
        Assert.Equal((25, true, false), (first.IndicatorPanel.Depth, first.Pointer.Owner.InScene, first.BoxSpr.Owner.InScene));
        // It touches the button beside its word.
        var size = button.Require<Widget>().Size;
        Assert.InRange(first.Pointer.Position.X - button.Transform.Position.X, size.X / 4, size.X / 2);

        Host.Press("Marked");
        Assert.Equal((1, false, false, 1), (clicks, first.Alive(), second.Alive(), button.Clicked.Count));
    }

    /// <summary>Near the right edge it turns round, and near the left one, where the menu stands, it comes from above.</summary>
    [Theory, InlineData(1280, 720), InlineData(1900, 540), InlineData(800, 600)]
    public void APointerComesFromTheSameSideInEveryWindow(int width, int height)
    {
        Window.Resize(width, height, false);
        foreach (var (dock, way) in new[] { ("right 80", (1, 1)), ("right 10", (-1, 1)), ("left 10", (1, -1)), ("left 80", (1, 1)) })
        {
            var button = Make<Button>($"""
                <Widget> <Panel/> <use template="commonui:ButtonSmall" Dock="screen {dock} top 200"/> </Widget>
                """);
            Host.Run();
            var pointer = Tutorial_Indicator.CreateIndicator(button)!.Pointer;
            Host.Run();
            Assert.Equal(way, ((int)pointer.LocalScale.X, (int)pointer.LocalScale.Y));
        }
    }

    [Fact]
    public void SparksRestWhileTheirButtonIsAtTheEdgeOfAList()
    {
        var list = Make<UIDraggablePanel2>("""<use template="commonui:List" Size="400 300" TemplatePrefab="commonui:ListRow"/>""");
        var button = Make<Button>(list.Transform, """<use template="commonui:ButtonSmall"/>""");
        var pointer = Tutorial_Indicator.CreateIndicator(button)!;
        foreach (var (height, sparkles) in new[] { (50, true), (140, false), (-100, true), (-400, false) })
        {
            button.Transform.LocalPosition = new(0, height);
            Host.Run(2);
            Assert.Equal(sparkles, pointer.ParticleObject.IsActive);
        }
    }
}
