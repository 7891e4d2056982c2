/*
 * Plays the start of the lobby for two kinds of player, one without friends or guild and one whom
 * Population has introduced. StartLobby sends the requests together, checks that they ended well
 * and that the cache was filled, and returns the answer to EnterGuild. The tests then ask for what
 * depends on the guild and read the cache. Whatever the player is to have must be in the world
 * before StartLobby runs.
 */
namespace Game.Tests.Server;

/// <summary>What the lobby asks for when it starts, all under way at once, and what the cache then holds.</summary>
public sealed class TestWorldStartTests : WorldTest
{
    private static UserCache Me => Cache.Me;

    [Fact]
    public void A_stranger_is_offered_guilds()
    {
        // A GuildId of 0 means that the player has no guild.
        Assert.Equal(0, StartLobby().GuildId);
        Ask<List<vt_Guild>>(GuildRpcHelper.GetGuildList);
        Assert.Null(Me.GetSelectedGuildInfo());
        Assert.Empty(Me.ListFriend);
        Assert.Equal(2, Me.RecommendGuildList!.Count);
    }

    [Fact]
    public void An_introduced_player_finds_his_friends_and_his_guild()
    {
        // Comes before StartLobby, whose requests copy the state of the world into the cache.
        Population.Introduce(Player);
        var id = StartLobby().GuildId;
        Ask<List<vt_GuildMember>>(end => GuildRpcHelper.GetGuildMembers(id, false, 0, 100, end));
        Ask<vGuildRankingInfo>(end => GuildRpcHelper.GetGuildRankingInfo(id, end));
        var guild = Me.GetSelectedGuildInfo()!;
        // The member count in the guild's record has to agree with the number of members listed.
        Assert.Equal(("Dawn Riders", Me.GuildMemberList!.Count, 1), (guild.Name, guild.MemberCount, Me.GuildRankingInfo!.GlobalRanking));
        Assert.Equal((6, 6), (Me.FriendState!.FriendCount, Me.ListFriend.Count));
        // Gifts with a sender id of 0 come from no player and are left out.
        var gifts = Me.ListGift!.Where(gift => gift.SenderPlayerId != 0);
        Assert.Equal(["Batu", "Yuki"], gifts.Select(gift => gift.SenderName).Order());
    }

    private GuildEntrance StartLobby()
    {
        var id = Me.Account.LastPlayerId;
        // Brings the calls to one shape that reports just the failure. Where a helper's callback
        // already has that shape the method is passed as it is; elsewhere a lambda drops the
        // result.
        Action<Action<Exception?>>[] requests =
        [
            end => ChatRpcHelper.EnterChatChannel(100, (_, failure) => end(failure)),
            end => TeamRpcHelper.PlayerLeaveRaidRoom((_, failure) => end(failure)),
            end => ShopRpcHelper.ProductDisplays((_, failure) => end(failure)),
            InventoryRpcHelper.GetInventoryItem, AchievementRpcHelper.GetDailyAchievements, AchievementRpcHelper.GetAccrueAchievements,
            end => SkillStatRpcRpcHelper.EnterSkillStatPage((_, failure) => end(failure)),
            end => PassBattelRpcHelper.GetBattlePassInfo((_, failure) => end(failure)),
            MailRpcHelper.GetGifts, FriendRpcHelper.GetFriendState,
            end => FriendRpcHelper.GetFriendList((_, failure) => end(failure)),
            end => CharacterRpcHelper.GetCharacterDetailInfo(id, false, (_, failure) => end(failure)),
            end => ArenaRpcHelper.GetArenaInfo((_, failure) => end(failure)),
            end => ArenaRpcHelper.GetArenaRankingInfo((_, failure) => end(failure)),
            end => ArenaRpcHelper.GetRankings(0, 100, false, false, true, (_, failure) => end(failure)),
        ];
        List<Exception?> ends = [];
        foreach (var request in requests) request(ends.Add);
        // SyncMyGuildInfo is an enumerator that the test steps by hand, letting the server settle
        // after each step.
        for (var guild = GuildRpcHelper.SyncMyGuildInfo(id); guild.MoveNext();) Server.Settle();
        // A new array holds nulls, so this checks two things at once: as many ends as requests,
        // and no failure among them.
        Assert.Equal(new Exception?[requests.Length], ends);

        Assert.All<IEnumerable?>([Me.ShopDisplayResult!.Tables, Me.ListPlayerItem, Me.vAchievementDailyList, Me.vAchievementAccumList],
            list => Assert.NotEmpty(list!));
        Assert.All<object?>([Me.SkillBookInfo, Me.BattlePassInfo, Me.CharacterDetailInfo], Assert.NotNull);
        // The player's place must be the same in the list of rankings and in the two separate
        // answers.
        var place = Me.ArenaRankingList!.Single(row => row.Profile.PlayerId == id).Ranking;
        Assert.Equal((place, place), (Me.ArenaInfo!.LocalRanking, Me.ArenaRankingInfo!.LocalRanking));
        Assert.NotEmpty(Ask<ChatMessageHistory>(end => ChatRpcHelper.GetAllChatHistory(100, 20, end)).Message);
        return Ask<GuildEntrance>(GuildRpcHelper.EnterGuild);
    }
}
