namespace Game.Tests.Login;

using static MarketingBase;

/// <summary>Tools that want to know what has brought a player.</summary>
public sealed class MarketingTests : GameTest
{
    private readonly NotingPort reporters = new();

    [Fact]
    public void Each_tool_hears_of_its_steps_and_of_the_installation_once()
    {
        GoogleAdWords.Reporters = reporters;
        var tools = new SceneObject("Tools");
        tools.Add<GoogleAdWords>().Actions = [ActionName.Install, ActionName.Open, ActionName.Purchase];
        var manager = tools.Add<MarketingToolManager>();
        foreach (var isOn in new[] { false, true })
        {
            manager.IsOn = isOn;
            foreach (var step in new[] { ActionName.Install, ActionName.Install, ActionName.Open, ActionName.Login, ActionName.Purchase })
                manager.UserAction(step);
        }
        const string Open = "d3X7MBsq8baR1lnpfnX";
        Assert.Equal(["Conversion 319039450  0.00 True", "Remarketing 958554772",
            $"Conversion 319039450 {Open} 0.00 True", "Remarketing 958554772", $"Conversion 319039450 {Open} 0.00 True"],
            reporters.Calls.Select(call => call.Split("AdWords")[1].Replace("Reporter.reportWithConversionId", "").Split(" System")[0]));
    }

    /// <summary>Its address is a setting, which is empty in the game that players get.</summary>
    [Theory, InlineData(ActionName.Nickname, "2-7"), InlineData(ActionName.Level5, "1-")]
    public void Another_game_of_the_house_hears_of_its_player(ActionName step, string told)
    {
        using var house = new FolderServer(Files.Data);
        (Cache.Me.Account.LastPlayerId, Cache.Me.ListPlayer) = (7, [new() { PlayerId = 7 }]);
        var tool = new SceneObject("Tool").Add<CrossPromotionScript>();
        tool.UserAction(step);
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "crossPromotion": "{{house.Address}}{0}-{1}" }""");
        ServerAddresses.ReleaseInstance();
        tool.UserAction(step);
        FolderServer.Await(Host, () => house.Asked.Count > 0);
        Assert.Equal([told], house.Asked);
    }
}
