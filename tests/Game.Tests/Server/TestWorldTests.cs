/*
 * Runs whole stories through the real client helpers against the world of the test server, in
 * which other riders act too. Those riders act either through a connection of their own, from
 * Server.Connect, or directly through a service of their member. Ask returns an answer, Do waits
 * for a call without one, and Refused expects an error code. State that would take long to earn,
 * such as gold or guild experience, is set on the member directly. The later tests tie the answers
 * to the game's tables, so that the events and lists of the world fit what the client looks up.
 */
using System.Text.Json.Nodes;

namespace Game.Tests.Server;

/// <summary>The game and a second client in one world.</summary>
public sealed class TestWorldTests : WorldTest
{
    [Fact]
    public void Two_clients_become_friends_and_a_gift_arrives()
    {
        var wren = Server.Connect(World["Wren"]);
        UINewEx? marks = null;
        // Has to listen before the proposal, because the mark is sent while Wren's call is being
        // served.
        Rpc.I.authNotiRpcProcessor.EvtOnUINew += told => marks = told;
        Do(end => wren.Client<FriendRpc.Client>().ProposeFriends(Player.AccountId, Player.PlayerId, end));
        Assert.True(marks!.isNew(EUINewBasic.Friend));

        var asking = Assert.Single(Ask<List<FriendCandidate>>(end => FriendRpcHelper.GetFriendInviteList(0, 20, end))).Player;
        Do(end => FriendRpcHelper.AcceptFriend(asking.AccountId, asking.PlayerId, end));
        // The acceptance sends a notice back to Wren, and it is the one notice he has had so far.
        Assert.Equal("OnUINew", Assert.Single(wren.Notices).Name);
        Ask<List<FriendPresence>>(FriendRpcHelper.GetFriendList);
        Assert.Equal("Wren", Assert.Single(Cache.Me.ListFriend).FriendPlayerName);

        Do(FriendRpcHelper.SendAllGift);
        // SendAllGift has already served this friend, so a second gift to him comes too soon.
        // Wren's list below therefore holds a single gift.
        Refused(ContentsErrorCode.FriendGiftTimeLimit,
            () => Ask<vt_FriendState>(end => FriendRpcHelper.SendGift(asking.AccountId, asking.PlayerId, end)));
        Assert.Equal("Maren", Assert.Single(Ask<List<vt_Gift>>(end => wren.Client<MailRpc.Client>().GetGifts(0, 9, end))).SenderName);
    }

    [Fact]
    public void A_line_of_chat_stays_in_its_channel()
    {
        // Wren joins the player's channel 100 and Tam goes to 200, so that one hears the talk and
        // the other must not.
        var (near, far) = (Server.Connect(World["Wren"]), Server.Connect(World["Tam"]));
        List<string> heard = [];
        Rpc.I.chatNotiRpcProcessor.OnReceiveChatMessage += line => heard.Add($"{line.SenderName}: {line.Text}");
        Ask<int>(end => ChatRpcHelper.EnterChatChannel(100, end));
        foreach (var (guest, channel) in new[] { (near, 100), (far, 200) })
        {
            Ask<int>(end => guest.Client<ChatRpc.Client>().EnterChatChannel(channel, end));
            Do(end => guest.Client<ChatRpc.Client>().SendChatMessage(new() { Text = "Hello" }, end));
        }
        // Bo has no connection here and speaks through his service, yet connected listeners hear
        // him like anyone else.
        World["Bo"].Do<ChatService>(chat => chat.Say("Evening"));
        Do(end => ChatRpcHelper.SendChatMessage(new() { Text = "Hi" }, end));

        Assert.Equal(["Wren: Hello", "Bo: Evening", "Maren: Hi"], heard);
        // Speakers hear themselves: Wren gets his own line, Bo's and Maren's, which makes 3, while
        // Tam gets just his own.
        Assert.Equal((3, 1), (near.Notices.Count, far.Notices.Count));
        // The history comes oldest first, in the same order in which the lines were heard.
        var history = Ask<ChatMessageHistory>(end => ChatRpcHelper.GetAllChatHistory(100, 3, end)).Message;
        Assert.Equal(heard, history.Select(line => $"{line.SenderName}: {line.Text}"));
    }

    [Fact]
    public void A_guild_is_founded_joined_grown_and_handed_over()
    {
        var wren = Server.Connect(World["Wren"]);
        List<string> board = [];
        var id = Ask<vt_Guild>(end => GuildRpcHelper.BuildGuild("Larks", 3, Guild.OnRequest, end)).GuildId;
        // Listening starts after the founding, so the board holds what happened from the
        // acceptance on.
        Rpc.I.chatNotiRpcProcessor.OnReceiveGuildMessage += line => board.Add($"{line.Message} {line.PlayerName}");
        // The guild takes members on request, so the submission returns false and Wren is not in
        // until he is accepted.
        Assert.False(Ask<bool>(end => wren.Client<GuildRpc.Client>().SubmitGuildMember(id, end)));
        Do(end => GuildRpcHelper.AcceptGuildMember(wren.Member.PlayerId, end));

        // Experience is granted first so that the missing fund is the one reason left for the
        // refusal.
        Player.Guild!.Record.Exp = 1000;
        Refused(ContentsErrorCode.GuildFundInsufficient, () => Ask<vt_Guild>(end => GuildRpcHelper.LevelUpGuild(2, end)));
        Ask<int>(end => GuildRpcHelper.GuildContribution(6000, end));
        var grown = Ask<vt_Guild>(end => GuildRpcHelper.LevelUpGuild(2, end));
        // Of the 6000 contributed, 1000 is left in the fund once the level is paid for.
        Assert.Equal((2, 1000, 2, 84_000), (grown.Level, grown.Fund, grown.MemberCount, Player.Rider.Player.Gold));

        // Making Wren the master takes the rank from the player. That is why his notice is refused
        // next and why Wren can banish him.
        Do(end => GuildRpcHelper.ChangeMemberGrade(wren.Member.PlayerId, Guild.Master, end));
        Refused(ContentsErrorCode.GuildRankUnauthorized, () => Do(end => GuildRpcHelper.UpdateGuildNotice("Mine", end)));
        Do(end => wren.Client<GuildRpc.Client>().BanishGuildMember(Player.PlayerId, end));
        Assert.Equal(["128 Wren", "133 Maren", "131 Wren", "130 Maren"], board);
        var entrance = Ask<GuildEntrance>(GuildRpcHelper.EnterGuild);
        // The banished player learns of it on entering: no guild id, and the guild's name as the
        // parameter of a popup.
        Assert.Equal((0, "Larks"), (entrance.GuildId, Assert.Single(entrance.PopupParams)));
    }

    [Fact]
    public void A_team_searches_once_its_guest_is_ready()
    {
        var wren = Server.Connect(World["Wren"]);
        var (his, states) = (wren.Client<BattleBossRaidRPC.Client>(), new List<int>());
        // Collects the notices on the player's own line; those for Wren are kept in wren.Notices.
        Rpc.I.battleBossRaidNotiRpcProcessor.NotifyTeamInfoChangeToPlayer += states.Add;
        var team = Ask<vNewPrivateRaidRoom>(end => TeamRpcHelper.CreateRaidRoomRequest(1, end));
        Assert.True(Ask<bool>(end => his.ApplyEnterRoomRequest(team.TeamId, 1, end)));
        Do(end => TeamRpcHelper.RaidMatchTeamStartRequest(2, end));
        // With the guest not ready, the first start sends the player nothing and notifies Wren
        // instead. After Wren changes his state, the same request leads to the player's one
        // notice.
        Assert.Empty(states);
        Assert.Equal("NotifyTeamInfoChangeToPlayer(3)", $"{wren.Notices[^1]}");
        Do(end => his.RaidMatchChangePlayerState(0, end));
        Do(end => TeamRpcHelper.RaidMatchTeamStartRequest(2, end));
        Assert.Equal([1], states);
    }

    [Fact]
    public void Draws_grow_dearer_and_a_day_pays_once()
    {
        // Needs module names to be unique, since ToDictionary throws on a repeated key.
        var events = World.Events.ToDictionary(running => running.Module, running => running.Id);
        Act("Gacha2", """{"box":15001}""");
        // The second draw of the day costs 900 * 1.5 = 1350, so this is one gold short. The first
        // draw of the box in Gacha costs gold bars and still goes through.
        Player.Rider.Player.Gold = 1349;
        Refused(ContentsErrorCode.NotEnoughGold, () => Act("Gacha2", """{"box":15001}"""));
        Assert.True(Act("Gacha").HasReward);

        var day = Act("Attendance").EventElement;
        // After the first reward attDate, the number of days taken, is 1 and the state is Joined
        // until the next day. Another try on the same day is refused.
        Assert.Equal((EEventJoinStatus.Joined, 1), (day.State, (int)JsonNode.Parse(day.Extension)!["attDate"]!));
        Refused(ContentsErrorCode.AlreadyRewardedForAttendance, () => Act("Attendance"));

        Assert.Equal(EEventJoinStatus.BeforeJoin, Shown("AttProduct").State);
        // The product id is read from the event's own settings, as a client would find it. Buying
        // it moves the state from BeforeJoin to Achieved, which means that a reward is ready.
        Ask<ShopResult>(end => Rpc.I.ShopRpc.Buy((int)JsonNode.Parse(Shown("AttProduct").Extension)!["pid"]!, end));
        Assert.Equal(EEventJoinStatus.Achieved, Shown("AttProduct").State);

        // Without json the wish is null, and a draw then takes the first box of the event.
        EventResult Act(string module, string json = null!) =>
            Ask<EventResult>(end => Rpc.I.EventAchievementRpc.ActionEvent(events[module], json, end));

        // Asks for the list anew at each use, so the state is the current one.
        vv_EventElement Shown(string module) =>
            Ask<List<vv_EventElement>>(Rpc.I.EventAchievementRpc.GetEventList).Single(one => one.EventId == events[module]);
    }

    [Fact]
    public void The_second_box_of_a_draw_shows_only_what_it_can_hold()
    {
        var draw = Ask<List<vv_EventElement>>(Rpc.I.EventAchievementRpc.GetEventList).Single(one => one.PrefabName == "EventModule_Gacha2");
        // Index 1 is the second box that Festival gives to Gacha2.
        var box = JsonNode.Parse(draw.Extension)!["gacha"]!["box"]!["list"]![1]!;
        var held = Rewards.Groups(l_Item.find((int)box["boxItemId"]!).RewardGroup).SelectMany(rows => rows)
            .Where(row => row.Arena == 1).Select(row => row.ItemID);
        // The normal preview must match the contents row by row, in the same order. The highlights
        // may be a part of them, so there it is enough that nothing falls outside.
        Assert.Equal(held, Shown("predictNormal"));
        Assert.Empty(Shown("predictChoosen").Except(held));

        IEnumerable<int> Shown(string group) => l_ItemGroup.DicTable![new((int)box[group]!, Arena: 1)].Select(row => row.ItemID);
    }

    [Fact]
    public void The_last_task_of_a_festival_counts_the_others()
    {
        // The task that counts the others is left out of the loop, since it has no deed of its own
        // to perform.
        foreach (var (done, task) in l_AchievementEvent.List.Where(row => row.Code != AchievementCode.OtherClear).Index())
        {
            Player.Rider.Deeds.Count(task.Code, task.Data);
            Do(end => EventAchievementRpcHelper.GetAchieveEventList(task.Evtid, end));
            var all = Cache.Me.vEventAchievementAccumList[^1];
            // The index starts at 0, so done + 1 tasks are finished by now. Adding the counting
            // task itself gives done + 2: with eight rows, the seventh pass has done = 6, and 6 +
            // 2 = 8 completes it.
            Assert.Equal((done + 1, done + 2 == l_AchievementEvent.List.Count), (all.CurrentCount, all.Completed));
        }
    }

    [Fact]
    public void What_waits_for_an_introduced_player_is_paid_once()
    {
        Population.Introduce(Player);
        var tasks = l_AchievementEvent.List[0];
        // One deed makes the first task claimable, and the flag below does the same for the
        // ranking reward. The other rewards come with the introduction.
        Player.Rider.Deeds.Count(tasks.Code, tasks.Data);
        Player.Service<RankingService>().IsRewardWaiting = true;
        var marks = Ask<UINew>(Rpc.I.CharacterRpc.GetUINew);
        Assert.Equal((true, true, true, true, 1, 1),
            (marks.Mail, marks.Friend, marks.Guild, marks.ArenaRankingReward, marks.EventAchievement, marks.RechargeActive));

        Action[] claims =
        [
            () => Ask<GuildAttendanceRewardState>(GuildRpcHelper.GetAttedanceReward),
            () => Ask<vRewardArenaRanking>(Rpc.I.ArenaRpc.RequestRankReward),
            () => Do(end => EventAchievementRpcHelper.RequestCompensateAchieveEvent(tasks.Evtid, tasks.Id, end)),
            () => Ask<bool>(end => RechargeActivityRpcHelper.GetRechargeActivityReward(1, 2, end)),
            () => Ask<bool>(end => RechargeActivityRpcHelper.GetRechargeActivityReward(4, 0, end)),
        ];
        // Goods are measured anew around each claim, so earlier claims do not disturb later ones.
        Assert.All(claims, claim =>
        {
            var before = Goods();
            claim();
            var after = Goods();
            // The second claim may be refused or answered without a reward. Either is accepted, as
            // long as the goods stay the same.
            Record.Exception(claim);
            Assert.NotEqual(before, after);
            Assert.Equal(after, Goods());
        });

        (long, int, int) Goods() => (Player.Rider.Player.Gold, Player.Rider.Gifts.Count, Player.Rider.Items.Sum(item => item.Count));
    }

    [Fact]
    public void An_invitation_to_a_guild_comes_by_mail()
    {
        // The inviter needs no connection. The letter's contents are the id of the guild as plain
        // digits, which is what accepting the invitation takes.
        World["Altansarnai"].Do<GuildService>(guild => guild.InviteGuildMember(Player.PlayerId));
        var letter = Assert.Single(Ask<List<vt_Mail>>(end => Rpc.I.MailRpc.GetMails(0, 9, end)));
        Do(end => GuildRpcHelper.AcceptInvitedGuild(int.Parse(letter.Contents), end));
        Assert.Equal("DawnRiders", Ask<vt_GuildMember>(end => GuildRpcHelper.SelectGuildBuff(1, 2, end)).Profile.GuildName);
    }

    /// <summary>No screen of a player who has been introduced is to be empty.</summary>
    [Fact]
    public void Every_list_of_the_world_has_rows()
    {
        Population.Introduce(Player);
        // Read after the introduction, because the player has no guild before it.
        var (guild, other) = (Player.Guild!.Record.GuildId, World["Yuki"].PlayerId);
        string[] lists =
        [
            "GetFriendList", "GetFriendInviteList", "GetFriendCandidateList", "GetMails", "GetGifts", "GetGuildList", "GetGuildMembers",
            "GetRequestedMembers", "GetGuildBoard", "GetGuildRankings", "GetChatMessageHistory", "GetRankings", "GetWeaponRankings",
            "GetNationalRankings", "GetNationalWeaponRankings", "GetNationRankings", "GetSurvivalRankings", "GetRivalRankingInfo",
            "GetRewardArenaStreak", "GetRewardArenaAccure", "GetRaidRoomListRequest", "BattleBossRaidEnterEx", "GetEventList",
            "GetEventBuffList", "GetAchieveEventList", "GetEventProductDisplays", "GetRechargeActivityList", "GetFriendInfo",
            "GetCharacterDetailInfo", "GetBattleStatisticsInfo",
        ];
        // Assert.All goes on after a failure, so one run names every list that is empty.
        Assert.All(lists, name =>
        {
            // Finds the client by the service's Iface: the generated Client is nested in the
            // service class, and so is the interface that declares the call.
            var client = typeof(Rpc).GetProperties()
                .First(one => one.PropertyType.DeclaringType?.GetNestedType("Iface")?.GetMethod(name) != null);
            // The client may have several methods of that name; the one wanted takes a callback as
            // its last parameter.
            var call = client.PropertyType.GetMethods().Single(one => one.Name == name && IsCallback(one.GetParameters().LastOrDefault()));
            // One callback taking object serves these calls, because Action is contravariant for
            // answers that are reference types.
            var answer = Ask<object>(end => call.Invoke(client.GetValue(Rpc.I), [.. call.GetParameters().Select(one => Value(one, end))]));
            // The answer is a list itself or an object with lists among its properties. OfType
            // passes over null ones, and First throws if none is left.
            var rows = answer as IList ?? answer.GetType().GetProperties().Select(one => one.GetValue(answer)).OfType<IList>().First();
            Assert.NotEmpty(rows);
        });

        static bool IsCallback(System.Reflection.ParameterInfo? last) => last?.ParameterType.IsAssignableTo(typeof(Delegate)) == true;

        // Chooses an argument by the parameter's name. An unknown name gets false, so a new call
        // with an unlisted parameter of another type fails in Invoke until it has a case here.
        object Value(System.Reflection.ParameterInfo wanted, Action<object?, Exception?> end) => wanted.Name switch
        {
            "offset" or "roomType" => 0,
            "count" or "length" => 50,
            "guildId" => guild,
            "channelNo" => ChatService.FirstChannel,
            "type" => 1,
            "playerId" or "accountId" => other,
            "evtid" or "eventId" => l_AchievementEvent.List[0].Evtid,
            "weapon" => BattleSetup.WeaponOf(Player.Rider).SubCategory,
            _ => IsCallback(wanted) ? end : false,
        };
    }
}
