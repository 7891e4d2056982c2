using System.Linq.Expressions;
using System.Reflection;

namespace Game.Tests.Net;

/// <summary>A player's way through the lobby, with the same results whether the lobby is in the program or across a connection.</summary>
public sealed class LobbyTests : ServerTest
{
    private static Rpc Calls => Rpc.I;

    [Theory, InlineData(false), InlineData(true)]
    public void A_new_player_signs_in_and_makes_a_character(bool isRemote)
    {
        Connect(isRemote);
        var certificate = Ask<vCertificate>(end =>
            Calls.AuthRpc.GuestAuthenticate("me", "KR", "", "En", OSType.Android, MarketType.Google, "", "", "1", end));
        Assert.Empty(Ask<vJoin>(end => Calls.AuthRpc.Join(certificate.AccountId, "", certificate.Token, "KR", 0, "En", end)).Players);
        Assert.Equal(ContentsErrorCode.PlaerNameMismatchLengthRule,
            Refusal<vPlayer>(end => Calls.AuthRpc.CreatePlayer(BodyType.Normal, "x", end)).ErrorCode);

        var made = MakeRider();
        Assert.Equal((1, 3000L, 100, 40), (made.Player.Level, made.Player.Gold, made.Player.GoldenArrow, made.Player.Inventory));
        Assert.Equal([Realm.Bow, Realm.Mount, Realm.Helmet, Realm.LongBow, Realm.Dumpling], made.Items.Select(item => item.ItemId));
        Assert.Equal(made.Items[0].ItemUiid, made.Costume.Weapon);
        Assert.Equal(ContentsErrorCode.PlayernameAlreadyExists,
            Refusal<vPlayer>(end => Calls.AuthRpc.CreatePlayer(BodyType.Normal, "Maren", end)).ErrorCode);

        var selected = Ask<SelectPlayerResult>(end => Calls.AuthRpc.SelectPlayer(made.Player.PlayerId, end));
        Assert.Equal((1, 0), (selected.LastStage.ChapterId, selected.LastStage.StageId));
        Assert.Equal([1, 2, 0], Assert.Single(selected.SkillBook.Pages).Skills.Select(skill => skill.Equipped));
        Assert.Equal(ContentsErrorCode.UnknownUser, Refusal<SelectPlayerResult>(end => Calls.AuthRpc.SelectPlayer(99, end)).ErrorCode);
        // The refusal has taken back the choice that came before it.
        Assert.Equal(made.Player.PlayerId, Ask<vJoin>(end => Calls.AuthRpc.Join(1, "", "", "KR", 0, "En", end)).Account.LastPlayerId);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Items_skills_and_mail_are_kept(bool isRemote)
    {
        Connect(isRemote);
        var items = MakeRider().Items;
        var (bow, longBow) = (items[0].ItemUiid, items[3].ItemUiid);

        Assert.Equal(longBow, Ask<EquipResult>(end => Calls.InventoryRpc.Equip(longBow, end)).PlayerCostume.Weapon);
        Assert.Equal(0, Ask<EquipResult>(end => Calls.InventoryRpc.UnEquip(longBow, end)).PlayerCostume.Weapon);
        var sold = Ask<SellResult>(end => Calls.InventoryRpc.SellItemList([longBow, items[4].ItemUiid], end));
        Assert.Equal((3000 + 40 + 3 * 5, 50), (sold.Player.Gold, sold.Account.Cash));
        Assert.Equal(ContentsErrorCode.ItemDoesNotExist,
            Refusal<SellResult>(end => Calls.InventoryRpc.SellItemList([bow, longBow], end)).ErrorCode);
        var bag = Ask<InventoryResult>(end => Calls.InventoryRpc.GetInventoryItem(end));
        Assert.Equal([Realm.Bow, Realm.Mount, Realm.Helmet], bag.ItemList.Select(item => item.ItemId));
        Assert.Equal(0, Assert.Single(bag.PlayerCostume).Weapon);

        Do(end => Calls.SkillStatRpc.SaveSkillStat(0, new() { StatType = StatOption.AttackPer, StatOptionLevel = 3 }, end));
        Do(end => Calls.SkillStatRpc.SetUsableSkillStat(0, new() { StatType = StatOption.SkillUseCountIce, Equipped = 1 }, end));
        Assert.Equal(ContentsErrorCode.NotEnoughStatPoint,
            Refusal<bool>(end => Calls.SkillStatRpc.SaveSkillStat(0, new() { StatType = StatOption.AttackPer, StatOptionLevel = 4 },
                failure => end(false, failure))).ErrorCode);
        var page = Ask<SkillBook>(end => Calls.SkillStatRpc.EnterSkillStatPage(end)).Pages[0].Skills.ToDictionary(skill => skill.StatType);
        Assert.Equal((3, 0, 1), (page[StatOption.AttackPer].StatOptionLevel, page[StatOption.SkillUseCountFire].Equipped,
            page[StatOption.SkillUseCountIce].Equipped));

        Lobby.Me.Mails.AddRange([new() { MailId = 1 }, new() { MailId = 2 }, new() { MailId = 3 }]);
        Do(end => Calls.MailRpc.ReadMail(2, end));
        Do(end => Calls.MailRpc.DeleteMail(1, end));
        Do(end => Calls.MailRpc.DeleteMultiMails((int)EMailTab.GM, true, end));
        Assert.Equal([3], Ask<List<vt_Mail>>(end => Calls.MailRpc.GetMails(0, 10, end)).Select(mail => mail.MailId));
        Assert.Empty(Ask<List<vt_Mail>>(end => Calls.MailRpc.GetMails(1, 10, end)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_stage_is_fought_once_and_paid_by_the_tables(bool isRemote)
    {
        Connect(isRemote);
        var bow = MakeRider().Costume.Weapon;
        Assert.Equal(ContentsErrorCode.DiscordModeClearCondition,
            Refusal<BattlePVESingleStartData>(end => Calls.BattlePVESingleRPC.BattlePVESingleStart(1, 2, [], [], end)).ErrorCode);
        Ask<EquipResult>(end => Calls.InventoryRpc.UnEquip(bow, end));
        l_Equip.List = [new() { BodyType = BodyType.Normal, ItemId = Realm.LongBow }];
        var unarmed = Ask<BattlePVESingleStartData>(end => Calls.BattlePVESingleRPC.BattlePVESingleStart(1, 1, [], [], end));
        Assert.Equal(Realm.LongBow, unarmed.BattlePlayerWeaponList[0].WeaponId);
        Ask<EquipResult>(end => Calls.InventoryRpc.Equip(bow, end));

        var start = Ask<BattlePVESingleStartData>(end => Calls.BattlePVESingleRPC.BattlePVESingleStart(1, 1, [], [Realm.Dumpling], end));
        Assert.Equal([(1, false), (-1, true)], start.BattlePlayerList.Select(player => (player.teamId, player.isMonster)));
        Assert.Equal([(Realm.Arrow, 0, -1), (Realm.Fire, 1, 3), (Realm.Ice, 2, 3), (Realm.Dumpling, 3, 3), (3001, 1, -1)],
            start.BattlePlayerSkillList.Select(skill => (skill.skillId, skill.slotId, skill.skillCount)));
        Do(end => Calls.BattlePVESingleRPC.BattlePVESingleReady(start.BattleId, end));
        var won = End(start.BattleId, true, 110);
        Assert.Equal((20, 2, 1, 55, 5), (won.Experience, won.Level, won.IncreaseLevel, won.Goldbar, won.IncreaseGoldbar));
        Assert.Equal([(Realm.Gold, 250), (Realm.Dumpling, 2)], won.Rewards.Select(item => (item.ItemId, item.Count)));
        Assert.Equal((1, 2, 0), (won.Rewards1.Count, won.Rewards2.Count, won.Rewards3.Count));
        Assert.IsType<Orin2Exception>(Fail<BattlePVESingleResult>(end =>
            Calls.BattlePVESingleRPC.BattlePVESingleEnd(start.BattleId, true, 0, 0, [], [], 60, 111, end)));

        // The second star, whatever it asks for by now, is not paid again.
        var again = End(Start(1), true, 11);
        Assert.Equal((0, 0), (again.Rewards.Count, again.Rewards2.Count));
        var chapter = Ask<BattlePVESingleChapter>(end => Calls.BattlePVESingleRPC.BattlePVESingleGetChapter(1, end));
        Assert.Equal((3, 111, 2), (chapter.TotalStar, chapter.Stages[0].ClearRank, chapter.Stages[0].ClearCount));
        End(Start(2), false, 0);
        End(Start(2), true, 0);
        Assert.IsType<Orin2Exception>(Fail<BattlePVESingleStartData>(end =>
            Calls.BattlePVESingleRPC.BattlePVESingleStart(1, 2, [], [], end)));
        Assert.Equal(2, Ask<BattlePVESingleStage>(end => Calls.BattlePVESingleRPC.BattlePVESingleGetLastClearStage(end)).StageId);

        long Start(int stage) =>
            Ask<BattlePVESingleStartData>(end => Calls.BattlePVESingleRPC.BattlePVESingleStart(1, stage, [], [], end)).BattleId;
        BattlePVESingleResult End(long id, bool isWin, int stars) =>
            Ask<BattlePVESingleResult>(end =>
                Calls.BattlePVESingleRPC.BattlePVESingleEnd(id, isWin, 100, 80, [], [Realm.Dumpling], 60, stars, end));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_match_is_told_in_notices(bool isRemote)
    {
        Connect(isRemote);
        MakeRider();
        if (isRemote)
            foreach (var call in new[] { "PvPMatchRequest", "PvPMatchRequestCancel" }) Line.Every(call).AnswerAsOffline();
        var (told, matches) = (new List<string>(), Calls.pvPMatchNotiRpcProcessor);
        matches.OnPvPMatchCompleteNoti += (users, _) => told.Add(string.Join(", ", users.Select(user => user.player.PlayerName)));
        matches.OnPvPMatchLeaveNoti += _ => told.Add("left");
        matches.OnPvPMatchStartNoti += room => told.Add($"{room.Ip}:{room.Port}");

        Do(end => Calls.PvPMatchRpc.PvPMatchRequest([], "0", end));
        Pass(2.9f);
        Assert.Empty(told);
        Pass(0.2f);
        Until(() => told.Count == 1);
        Pass(3);
        Until(() => told.Count == 2);
        Assert.Equal(["Maren, Corvin", "localhost:20100"], told);

        Do(end => Calls.PvPMatchRpc.PvPMatchRequest([], "0", end));
        Pass(1);
        Assert.True(Ask<bool>(end => Calls.PvPMatchRpc.PvPMatchRequestCancel(end)));
        Pass(9);
        Assert.Equal(2, told.Count);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_companion_comes_into_a_raid_room_and_gets_ready(bool isRemote)
    {
        Connect(isRemote);
        MakeRider();
        var (told, party) = (new List<string>(), Calls.pvERoomNotiRpcProcessor);
        party.OnPvEMatchUserJoinNoti += _ => told.Add("joined");
        party.OnPvEMatchUserReadyNoti += _ => told.Add("ready");
        party.OnPvEMatchStartNoti += _ => told.Add("start");
        Assert.Equal([(0, 1), (1, 2)],
            Ask<List<PvERoomInfo>>(end => Calls.PvERoomRpc.PvEMatchRoomList(0, end)).Select(room => (room.RoomId, room.ModeId)));
        Refusal<MatchRoomInfo>(end => Calls.PvERoomRpc.PvEMatchJoin(2, 0, end));

        var own = Ask<MatchRoomInfo>(end => Calls.PvERoomRpc.PvEMatchCreate(MatchType.PvERaidBoss, 1, SummonerGroup.Random, [], [], end));
        Assert.Equal(("Maren", 1), (own.Room.keeperName, own.UserList.Count));
        Pass(4.1f);
        Do(end => Calls.PvERoomRpc.PvEMatchReady(end));
        Pass(4.1f);
        Until(() => told.Count == 4);
        Assert.Equal(["joined", "ready", "ready", "start"], told);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Asking_for_the_marks_is_answered_by_a_notice(bool isRemote)
    {
        Connect(isRemote);
        var told = Listener.To(AuthNotiRPC.Service, Calls.RegisterLobbyNotificationHandler);
        Calls.CharacterRpc.GetUINewEx();
        Until(() => told.Count > 0);
        Assert.Equal("OnUINew", Assert.Single(told).Name);
    }

    /// <summary>Whatever a screen asks for ends at once, and what only a server can do says so.</summary>
    [Fact]
    public void What_is_not_served_is_refused_at_once()
    {
        Connect(false);
        var refusal = Refusal<bool>(end => Calls.FriendlyMatchRpc.FriendlyMatchRequest([1], [], true, failure => end(false, failure)));
        Assert.Equal((ContentsErrorCode.ErrorWithMessage, "Not available without a server"), (refusal.ErrorCode, refusal.Why));
        Assert.Equal(refusal.Why, Refusal<bool>(end => Calls.GuildRpc.SubmitGuildMember(1, end)).Why);
        Assert.Empty(Ask<List<vArenaRanking>>(end => Calls.ArenaRpc.GetRankings(0, 10, false, false, true, end)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Every_call_to_the_lobby_is_answered_or_refused_in_words(bool isRemote)
    {
        Connect(isRemote);
        MakeRider();
        var clients = typeof(Rpc).GetProperties()
            .Where(client => RpcServices.Lobby.Any(service => service.Type == client.PropertyType.DeclaringType));
        var calls = clients.SelectMany(client => client.PropertyType.GetMethods()
            .Where(call => call.GetParameters() is [.., { ParameterType: var last }] && last.IsAssignableTo(typeof(Delegate)))
            .Select(call => (Client: client.GetValue(Calls), Call: call))).ToList();
        Assert.True(calls.Count > 300);
        foreach (var (client, call) in calls)
        {
            var failure = Fail<bool>(end =>
                call.Invoke(client,
                    [.. call.GetParameters().SkipLast(1).Select(argument => Blank(argument.ParameterType)), Ending(call, end)]));
            // The word for "no team" is none at all.
            var isInWords = failure is null or Orin2Exception
                || isRemote && (failure.Message == Orin2Exception.NotServed().Why || call.Name == "GetMyTeamInfoRequest");
            Assert.True(isInWords, $"{call.Name}: {failure}");
        }

        static object? Blank(Type type) =>
            type == typeof(string) ? "" : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0) : Activator.CreateInstance(type);

        static Delegate Ending(MethodInfo call, Action<bool, Exception?> end)
        {
            var callback = call.GetParameters()[^1].ParameterType;
            var values = Array.ConvertAll(callback.GenericTypeArguments, type => Expression.Parameter(type));
            return Expression.Lambda(callback, Expression.Invoke(Expression.Constant(end), Expression.Constant(true), values[^1]), values)
                .Compile(true);
        }
    }

    private Orin2Exception Refusal<T>(Action<Action<T, Exception?>> call) => Assert.IsType<Orin2Exception>(Fail(call));
}
