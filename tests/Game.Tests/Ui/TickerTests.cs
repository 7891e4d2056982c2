namespace Game.Tests.Ui;

public class TickerTests : GameTest
{
    private readonly UINotiScroll ticker;
    private readonly List<int> shown = [];

    public TickerTests()
    {
        var (window, row) = (new SceneObject("Ticker"), new SceneObject("Row"));
        window.Add<Panel>().Clip = new(-50, -50, 100, 100);
        row.Add<UIScrollListBase>();
        ticker = window.Add<UINotiScroll>();
        (ticker.TemplatePrefab, ticker.CellHeight) = (row, 30);
    }

    private float[] Places => [.. ticker.Transform.Children.Select(row => MathF.Round(row.LocalPosition.Y)).Order()];

    [Theory]
    [InlineData(false, 2, new[] { -35f, -5 }), InlineData(true, 2, new[] { -5f, 25 }), InlineData(false, 6, new[] { -35f, -5, 25, 55 })]
    public void Entries_come_in_their_order_and_rest_in_whole_cells(bool fromTop, int count, float[] places)
    {
        ticker.FillFromTop = fromTop;
        ticker.Init((_, entry) => shown.Add(entry), count);
        Host.Run(30);
        Assert.Equal(Enumerable.Range(0, count), shown);
        Assert.Equal(places, Places);
    }

    [Fact]
    public void A_loop_begins_again_with_the_first()
    {
        ticker.Loop = true;
        ticker.Init((_, entry) => shown.Add(entry), 6);
        Host.Until(() => shown.Count == 8, "the second round");
        Assert.Equal([0, 1, 2, 3, 4, 5, 0, 1], shown);
    }

    [Fact]
    public void Hidden_in_the_middle_of_a_slide_it_goes_on_afterwards()
    {
        ticker.Init((_, entry) => shown.Add(entry), 0);
        for (var i = 0; i < 3; i++) ticker.Add();
        ticker.Owner.IsActive = false;
        Host.Run(5);
        ticker.Owner.IsActive = true;
        Host.Run(30);
        Assert.Equal([0, 1, 2], shown);
        Assert.Equal([-35f, -5, 25], Places);
    }
}
