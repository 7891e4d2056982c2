/*
 * Sends server notices through the lobby's clients and checks which events the processors of Rpc.I
 * raise and what becomes of the match, the invitation and the loading view. SendAll and
 * ListenToAll cover notices and events by reflection, so new ones are included without a change
 * here; the other tests send chosen notices in a chosen order. That order is their point: a notice
 * may come before the answer to a call, before a listener exists or before anybody has signed in.
 */
using System.Reflection;

namespace Game.Tests.Net.Requests;

public sealed class NoticeTests : WrapperTest
{
    private const long Rival = 900;

    private readonly List<string> heard = [];

    private static PvPMatchNotiRpcProcessor Matches => Rpc.I.pvPMatchNotiRpcProcessor;

    /// <summary>
    /// Processors are found by the ending of the property's name, so one that is named differently
    /// escapes these tests.
    /// </summary>
    private static IEnumerable<object> Processors => typeof(Rpc).GetProperties().Where(one => one.Name.EndsWith("NotiRpcProcessor"))
        .Select(one => one.GetValue(Rpc.I)!);

    [Fact]
    public void Every_event_is_raised_once_by_the_notices_of_its_service()
    {
        var events = ListenToAll((name, _) => heard.Add(name));
        SendAll(type => type == typeof(ContentsErrorCode) ? ContentsErrorCode.DuplicationAccess : Sample.Of(type));
        // Without this count the comparison would also pass if reflection found no processor, as
        // both lists would be empty. It has to be changed along with the number of processors.
        Assert.Equal(13, Processors.Count());
        Assert.Equal(events.Order(), heard.Order());
    }

    [Fact]
    public void No_listener_is_handed_a_record_that_did_not_come()
    {
        ListenToAll((name, values) =>
        {
            if (values.Contains(null)) heard.Add(name);
        });
        SendAll(type => type.IsValueType ? Sample.Of(type) : null);
        // Not every word of a team is about a player.
        Assert.Equal(["NotifyFromTeamMessage"], heard);
    }

    [Theory, InlineData(true, EMatchingStyle.Friend), InlineData(false, EMatchingStyle.Arena)]
    public void News_of_a_friendly_match_may_overtake_the_answer_to_its_acceptance(bool isOn, EMatchingStyle style)
    {
        var friend = Lobby<FriendlyMatchNotiRpc.Client>();
        friend.FriendlyMatchRequestNoti(new() { player = new() { PlayerId = 77 } });
        // The call is still waiting when the notice arrives. The late answer must neither bring
        // the loading view back nor undo the matching style that the notice has left.
        FriendlyMatcRpcHelper.FriendlyMatchAccept();
        if (isOn) friend.FriendlyMatchAcceptNoti(new());
        else friend.FriendlyMatchCancelNoti();
        Answer();
        Assert.Equal((false, style), (UIManager.I.IsLoadingView(), Me.MatchingStyle));
    }

    [Fact]
    public void A_server_that_says_no_more_of_an_accepted_match_does_not_hold_the_player()
    {
        Lobby<FriendlyMatchNotiRpc.Client>().FriendlyMatchRequestNoti(new() { player = new() { PlayerId = 77 } });
        FriendlyMatcRpcHelper.FriendlyMatchAccept();
        Answer();
        Assert.Equal((true, EMatchingStyle.Friend), (UIManager.I.IsLoadingView(), Me.MatchingStyle));
        // Eleven seconds at thirty steps each. By then the wait for the server's next word has
        // been given up and the style is back to Arena.
        Host.Run(11 * 30);
        Assert.Equal((false, EMatchingStyle.Arena), (UIManager.I.IsLoadingView(), Me.MatchingStyle));
    }

    [Fact]
    public void Invitations_are_not_for_whoever_signs_in_next()
    {
        var friend = Lobby<FriendlyMatchNotiRpc.Client>();
        friend.FriendlyMatchRequestNoti(new() { player = new() { PlayerId = 77 } });
        FriendlyMatcRpcHelper.FriendlyMatchAccept();
        Answer();
        // A second invitation arrives while the first is already accepted. Creating the lobby
        // services anew must clear both, along with the view and the style.
        friend.FriendlyMatchRequestNoti(new() { player = new() { PlayerId = 78 } });
        Rpc.I.CreateLobbyRpcs(RpcRemoteType.Remote);
        Assert.Equal((false, EMatchingStyle.Arena, null), (UIManager.I.IsLoadingView(), Me.MatchingStyle, Me.friendlyMatchRequester));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Notices_do_no_harm_before_the_sign_in_without_screens_and_listeners(bool isFull)
    {
        Cache.ReplaceMe(new());
        UIManager.I.ClearData();
        SendAll(type => isFull || type.IsValueType ? Sample.Of(type) : null);
        Host.Run(2);
        Assert.Contains(Me, Cache.ListUserCache);
    }

    [Fact]
    public void A_match_brings_its_players_and_its_seed_and_takes_away_who_leaves()
    {
        var worn = Me.SelectedPlayerCostume!;
        // The handler looks the leaving player up in the cache, so the event has to be raised
        // before that player is removed.
        Matches.OnPvPMatchLeaveNoti += account => heard.Add($"{Cache.User(account)!.SelectedPlayer!.PlayerId} left");
        // The player's own entry comes with a costume of another page, yet the cached costume must
        // stay the same object.
        Match(new MatchUserInfo { player = Me.SelectedPlayer, costume = ObjectCopier.Clone(worn, page => page.PageId = 1) });
        Assert.Equal((2, 2, 1, 4711), (Cache.Status.pvpMapId, Cache.Room.mapId, Cache.Room.BattleStartPositionIndex, BRRandom.Random.Seed));
        Assert.Same(worn, Me.SelectedPlayerCostume);

        Lobby<PvPMatchNotiRpc.Client>().PvPMatchCancelNoti(Rival);
        Lobby<PvPMatchNotiRpc.Client>().PvPMatchCancelNoti(Me.Account.AccountId);
        Assert.Equal("901 left", heard[0]);
        Assert.Equal([Me], Cache.ListUserCache);
    }

    /// <summary>
    /// Both notices come before there is a listener and are kept. They are then told in the order
    /// of the match, "who" before "start", although the listener for the start is added first. A
    /// new match replaces the kept start, so only "who" remains; calling off or leaving drops both,
    /// and a cancelled invitation touches neither.
    /// </summary>
    [Theory]
    [InlineData("nothing", "who start"), InlineData("it is called off", ""), InlineData("the player leaves", "")]
    [InlineData("another is made", "who")]
    [InlineData("somebody else takes his invitation back", "who start")]
    public void A_friendly_match_waits_for_its_screen_unless(string happens, string told)
    {
        Me.MatchingStyle = EMatchingStyle.Friend;
        Match();
        Lobby<PvPMatchNotiRpc.Client>().PvPMatchStartNoti(new());
        Host.Run(3);
        if (happens == "it is called off") Lobby<PvPMatchNotiRpc.Client>().PvPMatchCancelNoti(Rival);
        else if (happens == "the player leaves") Me.alreadyFixedMatching = false;
        else if (happens == "another is made") Match();
        else if (happens != "nothing") Lobby<FriendlyMatchNotiRpc.Client>().FriendlyMatchCancelNoti();
        Matches.OnPvPMatchStartNoti += _ => heard.Add("start");
        Matches.OnPvPMatchCompleteNoti += (_, _) => heard.Add("who");
        Host.Run(4);
        Assert.Equal(told, string.Join(' ', heard));
    }

    [Fact]
    public void Who_invites_during_practice_is_refused_until_that_battle_has_ended()
    {
        var invitation = new MatchUserInfo { player = new() { PlayerId = 77 } };
        FriendlyMatcRpcHelper.PracticeMatchRequest(new() { BasicInfo = new(), EnemyInfo = new() });
        Answer();
        Me.MatchingStyle = EMatchingStyle.Practice;
        Lobby<FriendlyMatchNotiRpc.Client>().FriendlyMatchRequestNoti(invitation);
        // Ends the refusal that the invitation set off by itself; the answer before it belonged to
        // the practice request.
        Answer();
        Assert.Equal(("FriendlyMatchReject(77)", null, EMatchingStyle.Practice), (Heard[^1], Me.friendlyMatchRequester, Me.MatchingStyle));

        // Removing the other players counts as the end of the practice battle. The same invitation
        // is now stored, and no call goes out.
        Cache.RemoveAllExceptMe();
        Lobby<FriendlyMatchNotiRpc.Client>().FriendlyMatchRequestNoti(invitation);
        Assert.Equal((0, 77), (Waiting, Me.friendlyMatchRequester!.player.PlayerId));
    }

    [Fact]
    public void A_party_has_one_listener_whom_an_earlier_one_cannot_take_away()
    {
        var party = Rpc.I.pvERoomNotiRpcProcessor;
        Action<long> closed = _ => heard.Add("closed");
        // Adding a listener here replaces the earlier one, unlike an ordinary event. So a screen
        // that closes late and removes its own handler does not take away that of the screen
        // opened since.
        party.OnPvEMatchUserQuitNoti += closed;
        party.OnPvEMatchUserQuitNoti += _ => heard.Add("open");
        Lobby<PvERoomNotiRpc.Client>().PvEMatchUserQuitNoti(1);
        party.OnPvEMatchUserQuitNoti -= closed;
        Lobby<PvERoomNotiRpc.Client>().PvEMatchUserQuitNoti(1);
        Assert.Equal(["open", "open"], heard);
    }

    /// <summary>
    /// The rival comes last, behind any entries given, with account 900 and player 901.
    /// </summary>
    private static void Match(params MatchUserInfo[] others) => Lobby<PvPMatchNotiRpc.Client>().PvPMatchCompleteNoti(
        [.. others, new() { player = new() { AccountId = Rival, PlayerId = 901 }, costume = new() { PlayerId = 901 } }], 2, 1, 1, [], 4711);

    private static void SendAll(Func<Type, object?> argument)
    {
        foreach (var service in CallService.All)
        {
            var notices = service.Type.GetNestedType("Iface")!;
            if (!Processors.Any(notices.IsInstanceOfType)) continue;
            // Set back for each service, since notices sent before may have changed the style, on
            // which the handling of later ones can depend.
            Me.MatchingStyle = EMatchingStyle.Arena;
            foreach (var notice in notices.GetMethods())
                notice.Invoke(Lobby(service), [.. notice.GetParameters().Select(one => argument(one.ParameterType))]);
        }
    }

    /// <returns>The names of all events.</returns>
    private static List<string> ListenToAll(Action<string, object?[]> hear)
    {
        var names = new List<string>();
        foreach (var processor in Processors)
            foreach (var one in processor.GetType().GetEvents(BindingFlags.Instance | BindingFlags.Public))
            {
                // Adapt makes a delegate of the event's own type that passes its arguments on as
                // an array, so one listener fits events of different signatures.
                one.AddEventHandler(processor, Wrapper.Adapt(values => hear(one.Name, values), one.EventHandlerType!));
                names.Add(one.Name);
            }

        return names;
    }
}
