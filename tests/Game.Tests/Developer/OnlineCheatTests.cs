namespace Game.Tests.Developer;

/// <summary>With a server, it is the server that cheats; and it says no to whom it wants.</summary>
public sealed class OnlineCheatTests : WorldTest
{
    private readonly InGameConsole console;

    public OnlineCheatTests() => console = new SceneObject("Console").Add<InGameConsole>();

    [Theory]
    [InlineData("goods 7 cash=8", "SendCheatGoods"), InlineData("item 501 40", "SendCheatItem")]
    [InlineData("level 999", "SendCheatChangeLevel(50)"), InlineData("clearstage 2 13 111", "SendCheatClearStage(2, 13, 111)")]
    [InlineData("itemenchant exp=3 level=2 itemid=21019", "SendCheatItemEnchant(21019, 2, 3)")]
    [InlineData("cheat matching off", "SendCheatTestMatching(False)"), InlineData("arenawinningstreak 5", "SendCheatArenaWinninStreak(5)")]
    [InlineData("bot matching on mirror 77 a b", "SendCheatBotMatching(True, True, 77, a, b)")]
    [InlineData("rivalrankingpoint 9", "SendCheatArenaTotalPoint(9)"), InlineData("timeboxcount 1 2", "SendCheatTimeBoxCount(1, 2)")]
    public void A_cheat_reaches_the_server_as_it_was_typed(string line, string call)
    {
        Server.Every(call.Split('(')[0]).Answer(null);
        InGameConsole.Run(line);
        Server.Settle();
        var heard = Server.Calls[0];
        Assert.StartsWith(call, $"{heard}");
        if (heard.Values[0] is CheatGoods goods) Assert.Equal((7, 8, 0), (goods.Gold, goods.Cash, goods.Honor));
        if (heard.Values[0] is List<CheatItem> items) Assert.Equal((501, 40), (Assert.Single(items).ItemId, items[0].Count));
        Assert.EndsWith(": done", console.Messages.First());
        Assert.False(UIManager.I.IsLoadingView());
    }

    [Fact]
    public void The_server_may_refuse()
    {
        InGameConsole.Run("level 3");
        Server.Settle();
        Assert.Contains("refused, InvalidAuthorization", console.Messages.First());
        Assert.Equal(14, Cache.Me.SelectedPlayer!.Level);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_developers_chat_takes_cheats(bool isDeveloper)
    {
        DeveloperBuild.IsOn = isDeveloper;
        ChattingManager.I.SendChatMsg("/cm 레벨/3, exp, ShortBow/2, cheat matching on", null);
        Server.Settle();
        Assert.Equal(isDeveloper ? 0 : 1, Server.CallsOf("SendChatMessage").Count);
        var cheats = Server.Calls.FindAll(call => call.Service == CheatRpc.Service);
        Assert.Equal(isDeveloper ? 3 : 14, Player.Rider.Player.Level);
        Assert.Equal(isDeveloper ? 4 : 0, cheats.Count);
        if (!isDeveloper) return;
        Assert.Equal(["SendCheatChangeLevel(3)", "SendCheatCharacterExp(1)", "SendCheatTestMatching(True)"],
            cheats.Select(call => $"{call}").Where(call => !call.Contains("Item")));
        var given = (List<CheatItem>)Server.CallsOf("SendCheatItem")[0].Values[0]!;
        Assert.Equal([(ItemSubCategory.ShortBow, 2)], given.Select(item => (l_Item.find(item.ItemId).SubCategory, item.Count)).Distinct());
    }
}
