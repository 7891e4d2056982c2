using Game.Tests.Battle;

namespace Game.Tests.Developer;

/// <summary>The cheats as they are typed without a server: the saved account changes, and the client knows.</summary>
public sealed class CheatTests : WholeContent
{
    private readonly InGameConsole console;
    private readonly (long Gold, long Bars) before;

    public CheatTests()
    {
        DeveloperBuild.IsOn = true;
        console = new SceneObject("Console").Add<InGameConsole>();
        PlayerEntry.SignIn();
        MakeRoot();
        before = (Player.Gold, Cache.Me.Account.Cash);
    }

    private static vt_Player Player => Cache.Me.SelectedPlayer!;

    /// <summary>What the client shows.</summary>
    private string[] Facts =>
    [
        $"gold {Player.Gold - before.Gold}", $"bars {Cache.Me.Account.Cash - before.Bars}", $"level {Player.Level}",
        $"stage {PVEDataHelper.LastClearedStage}", $"rank {Player.ArenaRank}", $"tokens {Player.ArenaToken1}",
        $"horns {vt_PlayerItem.GetItemCount(501, Cache.Me.ListPlayerItem)}",
        $"bow level {Cache.Me.ListPlayerItem.Find(item => item.ItemId == 21019)?.Elv}", $"skills {Cache.Me.GetSkillToStatOption().Count}",
    ];

    [Theory]
    [InlineData("item 2 500", "gold 500"), InlineData("goods 7 cash=8", "gold 7"), InlineData("goods 7 cash=8", "bars 8")]
    [InlineData("item 501 40", "horns 40"), InlineData("level 999", "level 50"), InlineData("exp 100", "level 2")]
    [InlineData("clearstage 1 3 111", "stage 3"), InlineData("arenapoint 3002", "rank 3")]
    [InlineData("arenatoken 5", "tokens 5"), InlineData("itemenchant 21019 4 0", "bow level 4"), InlineData("clearstat", "skills 0")]
    public void It_acts_on_the_saved_account(string line, string fact)
    {
        Assert.DoesNotContain(fact, Facts);
        InGameConsole.Run(line);
        Assert.EndsWith(": done", console.Messages.First());
        Assert.Contains(fact, Facts);
    }

    [Fact]
    public void The_whole_road_is_opened_at_once()
    {
        InGameConsole.Run("openstage");
        Assert.Contains($"stage {l_Stage.List.Last(stage => stage.ChapterId > 0).Id}", Facts);
    }

    [Fact]
    public void Goods_are_noted_in_Korean() =>
        Assert.Equal("금화: 7 금괴: 8 은화살: 0", CheatItems.PrintCheatGoodsMessage(new() { Gold = 7, Cash = 8 }));

    [Fact]
    public void An_account_that_is_emptied_begins_at_the_title()
    {
        InGameConsole.Run("reset sure");
        Assert.Empty(new AccountFile(SavedAccount.Folder).Load().Characters);
        Assert.True(Scenes.First<RestartHelper>().Alive());
    }

    [Theory]
    [InlineData("item 99999", "no item '99999'"), InlineData("item 21000 1000000", "refused"), InlineData("item 501 -3", "refused")]
    [InlineData("goods -5", "refused"), InlineData("level 0", "refused"), InlineData("clearstage 1 99 111", "refused")]
    [InlineData("clearstage 1 1 7", "refused"), InlineData("arenapoint -1", "refused"), InlineData("itemenchant 21019 99 0", "refused")]
    [InlineData("exp 2147483647", "refused"), InlineData("arenawin 2147483647", "refused"), InlineData("item \"\"", "no item ''")]
    [InlineData("offline delay=1e30", "60 seconds")]
    [InlineData("reset", "needs 'sure'"), InlineData("reset no", "nothing happens")]
    [InlineData("guildmoney 5", "Not available without a server"), InlineData("battle end win", "There is no battle")]
    public void What_cannot_be_done_is_said_and_changes_nothing(string line, string reason)
    {
        var account = SavedRecords.Write(Rpc.I.LobbyOfflineProxy!.Me);
        InGameConsole.Run(line);
        Assert.Contains(reason, console.Messages.First());
        Assert.Equal(account, SavedRecords.Write(Rpc.I.LobbyOfflineProxy.Me));
    }
}
