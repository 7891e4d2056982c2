namespace Game.Tests;

public sealed class EventRulesTests
{
    private const string Table = "Id,Count,AssetName\r1,100,a\r\n2, 200 ,b\nnonsense\n3,300\r\r";

    [Theory]
    [InlineData(250, "100 150!"), InlineData(300, "100 200"), InlineData(1000, "100 200 700!"), InlineData(0, "0!"), InlineData(-5, "0!")]
    public void The_days_of_a_returning_player_add_up_to_what_he_bought(int bought, string days) => Assert.Equal(days,
        string.Join(' ', OldPlayerItem.CutTo(OldPlayerItem.Parse(Table), bought).Select(day => $"{day.Count}{(day.IsUpdate ? "!" : "")}")));

    [Theory]
    [InlineData(499, 1), InlineData(500, 2), InlineData(2000, 4), InlineData(5000, 6)]
    public void A_day_that_was_cut_shows_a_heap_of_its_size(int bars, int heap) =>
        Assert.Equal($"shop_icon_goldbar0{heap}", new OldPlayerItem(bars, "own", IsUpdate: true).Picture);

    [Theory]
    [InlineData(150, new[] { 100, 150, 225, 337 }), InlineData(0, new[] { 100, 100, 100, 100 })]
    public void Each_draw_of_a_day_is_dearer(int percent, int[] prices) => Assert.Equal(prices,
        Enumerable.Range(0, 4).Select(new EventDraw(new() { baseCost = 100, extraPercent = percent }, new()).PriceAfter));
}
