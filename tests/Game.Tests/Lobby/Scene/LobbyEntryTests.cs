namespace Game.Tests;

public sealed class LobbyEntryTests : LobbySceneTest
{
    private static readonly string[] StartUpCalls =
    [
        "EnterChatChannel", "PlayerLeaveRaidRoom", "ProductDisplays", "GetInventoryItem", "GetDailyAchievements", "GetAccrueAchievements",
        "EnterSkillStatPage", "GetBattlePassInfo", "GetGifts", "GetFriendState", "GetFriendList", "GetCharacterDetailInfo", "GetArenaInfo",
        "GetArenaRankingInfo", "GetRankings", "GetGuildMember", "EnterGuild",
    ];

    [Fact]
    public void A_stranger_gets_all_that_the_screens_expect_and_is_offered_guilds()
    {
        Enter();
        Assert.All(StartUpCalls, call => Assert.NotEmpty(Server.CallsOf(call)));
        Assert.All<IEnumerable?>([Me.ShopDisplayResult!.Tables, Me.ListPlayerItem, Me.vAchievementDailyList, Me.vAchievementAccumList],
            list => Assert.NotEmpty(list!));
        Assert.All<object?>([Me.SkillBookInfo, Me.BattlePassInfo, Me.CharacterDetailInfo], Assert.NotNull);
        var place = Me.ArenaRankingList!.Single(row => row.Profile.PlayerId == Me.Account.LastPlayerId).Ranking;
        Assert.Equal((place, place), (Me.ArenaInfo!.LocalRanking, Me.ArenaRankingInfo!.LocalRanking));
        Assert.Equal((2, 0), (Me.RecommendGuildList!.Count, Me.ListFriend.Count));
        Assert.Empty(Server.CallsOf("GetGuildMembers"));
        Assert.IsType<LobbyMainForm>(Root.currentForm);
    }

    [Fact]
    public void An_introduced_player_finds_his_friends_and_his_guild()
    {
        Population.Introduce(Server.Player);
        Enter();
        var guild = Me.GetSelectedGuildInfo()!;
        Assert.Equal(("DawnRiders", Me.GuildMemberList!.Count, 1), (guild.Name, guild.MemberCount, Me.GuildRankingInfo!.GlobalRanking));
        Assert.Equal((6, 6), (Me.FriendState!.FriendCount, Me.ListFriend.Count));
        Assert.Equal(["Batu", "Yuki"], Me.ListGift!.Where(gift => gift.SenderPlayerId != 0).Select(gift => gift.SenderName).Order());
    }

    [Theory]
    [InlineData("refused")]
    [InlineData("silent")]
    [InlineData("dropped")]
    public void Whatever_becomes_of_the_requests_the_player_arrives(string fate)
    {
        foreach (var order in StartUpCalls.Select(Server.Every))
            _ = fate switch { "refused" => order.Refuse(), "silent" => order.StaySilent(), _ => order.DropLine() };
        SetOut();
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the lobby", LobbyStartUp.Patience + 3);
        // Until every call has timed out.
        Host.Run(45 * 30);
        Assert.IsType<LobbyMainForm>(Root.currentForm);
        Assert.False(UIManager.I.IsLoadingView());
        if (fate != "refused") Host.PointAt("ReconnectButton");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_selection_that_fails_behind_the_loading_screen_offers_another_start(bool isSilent)
    {
        Host.Expect("The game cannot start");
        _ = isSilent ? Server.Next("SelectPlayer").StaySilent() : Server.Next("SelectPlayer").Refuse(ContentsErrorCode.UnderMaintenance);
        SetOut();
        Host.Until(() => Scenes.First<Popup_LabelOnlyPopup>().Alive(), "the box", 60);
        Host.Run(10);
        Host.Press("PermissionButton/Ok");
        Assert.Equal(SceneType.CI, GameManager.I.nextSceneType);
    }

    [Theory]
    [InlineData(EGameState.WorldMap, EFormType.PVEChapterForm)]
    [InlineData(EGameState.StageReady, EFormType.PVEChapterForm)]
    [InlineData((EGameState)99, EFormType.LobbyMainForm2)]
    public void Back_from_a_battle_the_state_names_the_screen(EGameState state, EFormType screen)
    {
        Enter(state);
        Assert.Equal((screen, EGameState.Lobby), (Root.currentForm!.Type, GameManager.I.CurrentState));
        Assert.Empty(Server.CallsOf("SelectPlayer"));
        Assert.Single(Server.CallsOf("PlayerLeaveRaidRoom"));
    }

    [Theory]
    [InlineData(EGameState.Lobby)]
    [InlineData(EGameState.WorldRaidList)]
    [InlineData(EGameState.WorldMap)]
    [InlineData(EGameState.Ectype)]
    public void A_team_that_took_him_in_during_a_battle_is_found_wherever_he_comes_back(EGameState area)
    {
        // As in every session that began on the title.
        Me.HasLobbyStarted = true;
        _ = new Team(Server.Player, 1);
        Enter(area);
        Assert.True(TeamRoomPopup.IsAlive);
    }

    [Theory]
    [InlineData(1000, 1000)]
    [InlineData(1100, 100)]
    [InlineData(250, 100)]
    public void The_last_chat_channel_is_joined_if_it_exists(int saved, int joined)
    {
        Preferences.Set("RecentChatChannel", saved);
        Enter();
        Assert.Equal(joined, Assert.Single(Server.CallsOf("EnterChatChannel")).Values[0]);
    }
}
