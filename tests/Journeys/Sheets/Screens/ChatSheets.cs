/*
 * Shows the lobby's chat: its channels, the friends' side and the notices that run over the lobby.
 * ChatSheet toggles the window on the page given by Tab, waits a moment and calls Use, where
 * derived sheets add lines or press buttons. Lines arrive in two ways: said through a ChatService,
 * or handed straight to the client through Notices. The offline, team and notice sheets start from
 * other bases, because they reach the chat by another way or do not open it.
 */
using static Game.Lobby.ChannelUI.LobbyChat_TAB;

namespace Journeys;

/// <summary>The chat's window over the main screen, on the world's channel. Back hides its views; the window itself stays.</summary>
public class ChatSheet : ScreenSheet
{
    public override bool IsOnline => true;
    public override Type[] Shows => [Page, typeof(LobbyChatLeftUI), typeof(ChannelUI)];

    /// <summary>
    /// The page to be seen once Use is done. It must agree with Tab, except on the friends' side,
    /// where Use itself turns to another page.
    /// </summary>
    protected virtual Type Page => typeof(ChatAllTab);
    protected virtual ChannelUI.LobbyChat_TAB Tab => CHAT;

    protected static LobbyChatLeftUI Chat => LobbyChatLeftUI.Instance!;
    protected static ChatNotiRpc.Client Notices => Server.Player.Notify<ChatNotiRpc.Client>();

    /// <summary>
    /// Sealed, so a derived sheet changes the opening only through Tab and Use. It runs again after
    /// Back, so Use must bear being repeated.
    /// </summary>
    public sealed override IEnumerator Open()
    {
        LobbyChatLeftUI.Toggle(Tab);
        // Gives the window time to open before Use reads its current tab.
        yield return Unseen(Wait.Seconds(0.3f));
        Use();
    }

    protected virtual void Use()
    {
        // Speaks only on a ChatAllTab with fewer than 12 rows. As the sheet is opened again after
        // Back, this limit stops the two lines from piling up: at 11 rows they are still said, at
        // 12 they are not.
        if (Chat.channelUI.curBaseTab is not ChatAllTab { ScrollContent.Count: < 12 }) return;
        Server.Player.Service<ChatService>().Say("I'm in! Give me five minutes to mend my bow.");
        Server.World["Batu"].Service<ChatService>().Say("Good, we wait at the gate.");
    }
}

public sealed class ChatOfflineSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        Live<LobbyMainForm>.Instance!.OnShowChattingForm();
        return base.ShowInLobby();
    }
}

public sealed class ChatChannelsSheet : ChatSheet
{
    public override string[] Meant => ["the button is covered"];

    protected override void Use() => ((ChatAllTab)Chat.channelUI.curBaseTab).ShowOrHideChannelList();
}

/// <summary>Lines that were meant to break the page, read by a player who is muted.</summary>
public sealed class ChatHostileSheet : ChatSheet
{
    public override bool BackLeaves => false;
    public override string[] Meant => ["has a place that nobody filled", "WWW"];

    /// <summary>
    /// The mute ends 26.5 hours from now, so the time left to show is longer than a day.
    /// </summary>
    protected override void Prepare(OfflineAccount saved) =>
        Server.Player.Service<ChatService>().SilencedUntil = Clock.Local.AddHours(26.5);

    protected override void Use()
    {
        // One unbroken word of 10,000 letters, colour markup with a format placeholder, and a real
        // line break next to a written-out one, followed by a character that turns the reading
        // direction.
        foreach (var text in new[] { new string('W', 10_000), "[FFD873]The servers close now[-] {0}", "one\ntwo\\nthree \u202Efour" })
            Notices.OnReceiveChatMessage(ChatService.LineOf(Server.World["Quill"], text, Clock.Local));
        // Built by hand instead of by LineOf, so that it can carry a name of 500 letters, an empty
        // text and a negative picture number.
        Notices.OnReceiveChatMessage(new() { ChatType = ChatType.User, SenderName = new('M', 500), Text = "", ProfileImage = -5 });
    }
}

public sealed class ChatRiderSheet : ChatSheet
{
    /// <summary>
    /// Needs at least one ChatNormalItem on the page, as First throws on an empty list.
    /// </summary>
    protected override void Use() => Chat.channelUI.curBaseTab.ScrollContent.Rows<ChatNormalItem>().First().ShowPlayerInfo();
}

public sealed class ChatGuildSheet : ChatSheet
{
    protected override Type Page => typeof(ChatGuildTab);
    protected override ChannelUI.LobbyChat_TAB Tab => GUILD;

    /// <summary>The third time is held back.</summary>
    protected override void Use()
    {
        for (var i = 0; i < 3; i++) ChattingManager.I.SendGuildMsg("Who rides tonight?", null);
    }

    public override bool BackLeaves => false;
}

public sealed class ChatRecruitSheet : ChatSheet
{
    public override bool BackLeaves => false;

    protected override Type Page => typeof(ChatTeamTab);
    protected override ChannelUI.LobbyChat_TAB Tab => TEAMRECRUIT;

    protected override void Use()
    {
        // Each team in the server's world recruits once, with its owner's profile as the sender.
        // The text is put together from the raid's local name, as it would read for that team.
        foreach (var (team, who) in Server.World.Teams.Select(team => (team, team.Owner.Profile)))
            Notices.OnReceiveTeamInviteMessage(new()
            {
                Type = TeamChat.TeamRecruit, TeamId = team.Id, RaidId = team.RaidId, PlayerId = who.PlayerId, PlayerName = who.PlayerName,
                Level = who.Level, ProfileImage = who.ProfileImage, ArenaLevel = who.ArenaRank, MinArenaLevel = 1, MaxArenaLevel = 4,
                RoomTitle = "Fire arrows welcome", DateTime = Clock.Local, Text = UIHelper.GetLocalSwitchUI(
                    UI_MESSAGE.TeamRecruitTxt, LocalSwitch.GetLocalRaidMessage(team.RaidId).Name, 2),
            });
    }
}

/// <summary>
/// Keeps the inherited Use, whose check for ChatAllTab keeps the two spoken lines off other pages.
/// </summary>
public sealed class ChatNoTeamSheet : ChatSheet
{
    protected override Type Page => typeof(ChatTeamTab);
    protected override ChannelUI.LobbyChat_TAB Tab => TEAMCHAT;
}

public sealed class ChatTeamSheet : TeamRoomSheet
{
    /// <summary>
    /// TeamRoomSheet has already made the team, so the chat is entered from its room and the
    /// message has a team to go to.
    /// </summary>
    protected override void Use(Team team)
    {
        Room.OnClickChat();
        ChattingManager.I.SendTeamMsg("Aim for the horns first.", null);
    }
}

public sealed class ChatNewsSheet : ChatSheet
{
    public override bool BackLeaves => false;

    protected override Type Page => typeof(ChatSystemTab);
    protected override ChannelUI.LobbyChat_TAB Tab => SYSTEM;

    protected override void Use()
    {
        Notices.OnReceiveBroadCastMessage(new() { Type = BroadCastType.Get, Name = "Yuki", ItemId = l_Weapon.List[^1].Id });
        // Takes the code from the table's second row instead of writing it out, so it follows the
        // table. With fewer than two rows the index would throw.
        var streak = l_WinStreakBroadcasting.List[1].MessageForm;
        Notices.OnReservedSystemMessage(new() { MessageCode = streak, Parameters = ["21", "Batu", "10"] });
    }
}

public class ChatFriendsSheet : ChatSheet
{
    public override Type[] Shows => [Page, typeof(FriendUI)];

    protected override Type Page => typeof(ChatFriendTab);

    /// <summary>
    /// Tab is left at CHAT: the window opens on the chat side and is then turned to the friends.
    /// </summary>
    protected override void Use() => Chat.ChangeFriendUI();
}

public sealed class ChatRequestsSheet : ChatFriendsSheet
{
    protected override void Use()
    {
        // Must come first, since the page used below belongs to the friends' side that this call
        // opens.
        base.Use();
        var page = (ChatFriendTab)Chat.friendUI.TabControls[0];
        page.GotoSearchClick();
        page.FriendRequest();
    }
}

public sealed class ChatLettersSheet : ChatFriendsSheet
{
    protected override Type Page => typeof(ChatMailTab);

    protected override void Use()
    {
        base.Use();
        // Page 1 holds the letters; page 0 is the friends' page that ChatRequestsSheet works on.
        Chat.friendUI.SelectTab(1);
    }
}

/// <summary>The operator's band, and the world's news running above the chat's line.</summary>
public sealed class ChatNoticeSheet : LobbySheet
{
    public override bool IsOnline => true;
    public override Type[] Shows => [typeof(SystemNoticePopup)];

    protected override IEnumerator ShowInLobby()
    {
        var notices = Server.Player.Notify<ChatNotiRpc.Client>();
        notices.OnReservedSystemMessage(new() { MessageCode = (int)SYSTEM_MESSAGE.UrgentCheckMessage, Parameters = ["21:00", "30 min"] });
        notices.OnReceiveBroadCastMessage(new() { Type = BroadCastType.Get, Name = "Yuki", ItemId = l_Weapon.List[^1].Id });
        // The method has no yield of its own, so both notices go out as soon as it is called and
        // only this wait is left to the caller.
        return Unseen(Wait.Seconds(4));
    }
}
