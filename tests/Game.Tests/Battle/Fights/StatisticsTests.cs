using Game.Tests.Login;

namespace Game.Tests.Battle.Fights;

/// <summary>A service for statistics, where there is one.</summary>
public sealed class StatisticsTests : FightTest
{
    private readonly NotingPort service = new();

    private List<string> Heard => service.Calls;

    protected override void FillDataFolder() => AnalyticsUtil.Service = service;

    [Fact]
    public void It_hears_who_plays_and_how_a_stage_ends()
    {
        var me = Cache.Me.SelectedPlayer!;
        var name = $"SetName {me.PlayerName}";
        Assert.Equal([name, $"SetUser {me.PlayerId}", name, "SetLevel 1", "SetServer Live"], Heard);
        Heard.Clear();
        SetOut();
        Win();
        Host.Until(() => Heard[^1] == Event("Stage_Completed"), "the last of it", 20);
        var result = Room.PvESingleBattleResult!;
        var reward = $$"""TrackEvent #Reward_Pve {"#amount":{{result.IncreaseGoldbar}}}""";
        Assert.Equal([Event("Stage_Begin"), reward, $"SetLevel {result.Level}"], Heard.SkipLast(1));
    }

    [Fact]
    public void What_is_given_and_sold_is_told_by_its_kind()
    {
        var (gold, wood) = (l_Item.List.First(item => item.SubCategory == ItemSubCategory.Goldbar).Id, 531);
        AnalyticsUtil.TrackEvent("Box",
            [new() { ItemId = gold, Count = 100 }, new() { ItemId = wood, Count = 7 }, new() { ItemId = gold, Count = 50 }]);
        AnalyticsUtil.TrackEvent("Box", null);
        AnalyticsUtil.TrackEvent("Revival", 1, 30);
        Assert.Equal(["""TrackEvent #Box {"#amount":100}""", """TrackEvent #Box {"#amount":50}""",
            """TrackEvent #Revival {"#item":"Revival","#itemNum":1,"#price":30}"""], Heard.TakeLast(3));
    }

    [Theory, InlineData("30", 3000), InlineData("6.5", 0)]
    public void A_payment_is_told_in_hundredths(string price, int told)
    {
        var sold = ProductInfo.StoreRows.First();
        (var before, sold.DefaultPrice) = (sold.DefaultPrice, price);
        AnalyticsUtil.OnChargeSuccess("7", new(l_Product.Find(sold.ProductId)!, sold.MarketPid, "Gold", "", "USD", 0, ""));
        sold.DefaultPrice = before;
        Assert.Equal($$"""OnChargeSuccess 7 Gold {{told}} USD Sarvi {"on_sell":true}""", Heard[^1]);
    }

    /// <summary>The stage is lost without its answer, but not the fight.</summary>
    [Fact]
    public void Its_failure_stops_nothing()
    {
        service.Answers["TrackEvent"] = new IOException("no line");
        SetOut();
        Assert.True(Shoot(HitPoint.Body).damage > 0);
    }

    private static string Event(string name) => $$"""TrackEvent #{{name}} {"#state":1}""";
}
