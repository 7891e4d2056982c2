namespace Game.Tests;

public class ChatWindowTests : ChatTest
{
    private static ChannelUI View => Chat.channelUI;
    private static bool[] Marks => [.. View.NewMarks.Select(mark => mark.IsActive)];

    [Fact]
    public void A_line_comes_back_from_the_server_masked_and_a_refused_one_stays_in_the_field()
    {
        Open();
        Write("what bullshit");
        Assert.Equal(("Maren", "what ********", ""), (Bubbles[0].NameLabel.Text, Bubbles[0].Message.Text, View.msgInput.Value));

        Server.Next("SendChatMessage").Refuse(ContentsErrorCode.UndefinedException);
        Write("again");
        Assert.Equal(("again", true), (View.msgInput.Value, Root.IsAsking()));
    }

    /// <param name="tellsItsZone">Else it tells its own hour, and wants to hear that.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void A_server_in_another_time_zone_understands_when_a_line_was_written(bool tellsItsZone)
    {
        if (!tellsItsZone) (ServerClock.Interval, ServerClock.Kind) = (-ScriptedServer.ZonesAhead, DateTimeKind.Unspecified);
        Open();
        Write("Evening");
        var written = ((ChatMessage)Server.CallsOf("SendChatMessage").Single().Values[0]!).DateTime;
        Assert.InRange((Clock.Local - written).TotalSeconds, 0, 5);
        Assert.Equal(ChatBubble.TimeText(written), Bubbles[0].TimeLabel.Text);
    }

    [Fact]
    public void A_repetition_is_held_back_and_the_player_reads_why()
    {
        Open();
        for (var i = 0; i < 3; i++) Write("hello");
        Assert.Equal(2, Server.CallsOf("SendChatMessage").Count());
        Assert.True(View.BroadCastObj.IsActive);
        Assert.Contains("just said that", View.BroadCastText.Text);
    }

    [Fact]
    public void Lines_mark_a_shut_window_and_the_tabs_that_are_not_in_view()
    {
        Says("Yuki", "anyone there?");
        World.Guilds[0].Say(World["Batu"], "tonight at eight");
        Settle();
        Assert.True(Main.ChatMessageNewMark.IsActive);
        Assert.Contains("Batu: tonight", Main.chatMessageLabel.Text);

        Open();
        Assert.Equal("tonight at eight", Bubbles[0].Message.Text);
        Assert.Equal([true, false, false, false, false], Marks);
        Write("I come");
        Assert.True(View.msgInput.Selected);
        Assert.Equal("I come", Bubbles[0].Message.Text);
        Host.Key(Key.Escape);
        Settle();
        Assert.Equal((false, true, false), (Chat.IsShow, Main.ChatMessageNewMark.IsActive, Root.IsAsking()));

        Open();
        Press("Rail/World", "SlideArrowObj");
        Assert.False(Main.ChatMessageNewMark.IsActive);
    }

    [Fact]
    public void Another_channel_has_other_lines_is_remembered_and_cannot_be_left_at_once()
    {
        Open();
        var page = (ChatAllTab)View.curBaseTab;
        Choose(2);
        Assert.Equal(("Channel 3", 0, 300), (page.channelLabel.Text, Bubbles.Count, Preferences.Number("RecentChatChannel")));
        Choose(0);
        Assert.Equal(300, ChattingManager.I.channelNo);
        Pass(3);
        Press("ChangeChannelOKObj");
        Assert.NotEmpty(Bubbles);

        void Choose(int row)
        {
            Press("ChangeChannelObj");
            Press(page.ChannelScrollContent.Rows<ChannelSelectItem>().ElementAt(row));
            Press("ChangeChannelOKObj");
        }
    }

    [Fact]
    public void After_a_lost_line_the_channel_is_entered_again_and_the_words_are_still_in_the_field()
    {
        Open();
        Server.Next("SendChatMessage").DropLine();
        Write("still there?");
        Host.Until(() => Scenes.Find("ReconnectButton") != null, "the question", 60);
        Settle();
        Server.Calls.Clear();
        Press("ReconnectButton");
        Pass(2);
        Assert.Equal(100, Assert.Single(Server.CallsOf("EnterChatChannel")).Values[0]);
        Says("Yuki", "welcome back");
        Assert.Equal(("welcome back", "still there?"), (ChattingManager.I.AllChatMessageList[0].Text, View.msgInput.Value));
    }

    [Fact]
    public void A_blocked_rider_is_gone_from_the_page_and_marks_nothing()
    {
        Says("Pavo", "buy gold");
        Open();
        Press(Bubbles[0].Profile);
        Chat.TipPlayerInfo.Blocking();
        Settle();
        Assert.DoesNotContain(Bubbles, bubble => bubble.NameLabel.Text == "Pavo");
        Press("Rail/Guild");
        Says("Pavo", "cheap gold");
        Assert.DoesNotContain(true, Marks);
    }

    [Fact]
    public void A_muted_rider_gets_his_field_back_when_the_time_is_over()
    {
        Player.Service<ChatService>().SilencedUntil = Clock.Local.AddSeconds(5);
        Open();
        Press("Rail/World");
        Assert.Equal((false, "You are muted: 1 min"), (View.SendChatMsgObj.IsActive, View.ShutupTime.Text));
        Pass(5);
        Assert.True(View.SendChatMsgObj.IsActive);
    }

    [Fact]
    public void Hostile_lines_stay_inside_their_bubbles()
    {
        Open();
        Says("Quill", "[FF0000]a[-] {0}\n\\n\u202Eb");
        Assert.Equal("[FF0000]a[-] {0} \\nb", Markup.Strip(Bubbles[0].Message.Text).Replace("\u2060", ""));
        Says("Quill", new string('W', 10_000));
        Assert.InRange(Bubbles[0].Message.Size.X, 1, 310);
        Assert.InRange(Bubbles[0].Message.Size.Y, 40, 200);
        Assert.EndsWith("...", Main.chatMessageLabel.Shown);
    }

    [Fact]
    public void A_reader_who_has_scrolled_down_keeps_his_place_and_a_flood_is_bounded()
    {
        Open();
        Flood(40);
        Host.Roll("WorldPage/Lines", -5);
        Pass(3);
        var (text, height) = (Bubbles[0].Message.Text, Bubbles[0].Transform.Position.Y);
        Flood(7);
        Assert.Equal(text, Bubbles[0].Message.Text);
        Assert.Equal(height, Bubbles[0].Transform.Position.Y, 0.01);

        Flood(300);
        Assert.Equal(("299", ChatLines<ChatMessage>.Most), (Bubbles[0].Message.Text, View.curBaseTab.ScrollContent.Count));
        Assert.InRange(Chat.AllBelow<ChatNormalItem>(true).Length, 1, 15);

        void Flood(int count)
        {
            for (var i = 0; i < count; i++) Notices.OnReceiveChatMessage(ChatService.LineOf(World["Yuki"], $"{i}", Clock.Local));
            Settle();
        }
    }

    [Fact]
    public void The_team_talks_in_its_room_until_it_ends()
    {
        var team = new Team(Player, 1);
        team.Members.Add(World["Quill"]);
        MainSceneManager.Instance!.CreateTeamRoom(team.Record);
        Settle();
        var room = TeamRoomPopup.Instance!;
        Cache.Me.BlockPlayerIds.Add(7);
        foreach (var (id, text) in new[] { (8, "ready?"), (7, "boo") })
            Notices.OnReceiveTeamInviteMessage(new() { Type = TeamChat.TeamChat, PlayerId = id, PlayerName = "Quill", Text = text });
        Settle();
        Assert.Equal(("Quill: ready?", true), (room.ChatMessageLabel.Text, room.ChatNew.IsActive));

        Press(room.ChatMessageLabel.Above<Button>()!);
        Write("yes");
        Assert.Equal(["yes", "ready?"], Bubbles.Select(bubble => bubble.Message.Text));
        room.LeaveTeam();
        Settle();
        Assert.Equal((0, false), (Bubbles.Count, View.SendChatMsgObj.IsActive));
    }

    [Fact]
    public void Notices_wait_for_their_turn_and_an_emergency_comes_next()
    {
        Notices.OnInstantSystemMessage(new() { Message = "Welcome" });
        Settle();
        Notices.OnReservedSystemMessage(new() { MessageCode = 180, Parameters = ["50", "22:00"] });
        Notices.OnReservedSystemMessage(new() { MessageCode = 178, Parameters = ["too few"] });
        Notices.OnReservedSystemMessage(new() { MessageCode = 174, Parameters = ["21:00", "an hour"] });
        Settle();
        Assert.Equal(3, ChattingManager.I.AllMessageList.Count);
        foreach (var start in new[] { "Welcome", "The servers close at 21:00", "Until 22:00, battles bring 50%" })
        {
            Assert.StartsWith(start, Assert.Single(Scenes.All<SystemNoticePopup>()).m_uiMessage.Text);
            Pass(10.5f);
        }
        Assert.Empty(Scenes.All<SystemNoticePopup>());
    }

    [Fact]
    public void Requests_are_answered_and_letters_read_in_the_other_view()
    {
        Open();
        Press("Rail/Friends", "AddFriend", "Requests", "Agree");
        Root.ClearDialog();
        Press("Deny");
        var page = (ChatFriendTab)Chat.friendUI.TabControls[0];
        Assert.Equal((0, 7), (page.SearchScroll.ItemCount, Cache.Me.ListFriendPresence!.Count));
        Says("Yuki", "hello");
        Assert.Equal((true, true), (Chat.friendUI.NewChannelMark.IsActive, Chat.friendUI.NewMailMark.IsActive));

        Press("Rail/Letters", "ViewButton");
        Scenes.First<PostReceivePopUp>()!.OnDeleteMail();
        Settle();
        Assert.Single(Chat.friendUI.listUserMail);
    }

    [Fact]
    public void Who_wants_can_leave_the_chat_with_its_channel()
    {
        var chat = ChattingManager.I;
        chat.onCallbackLeaveChatChannel += MainSceneManager.Instance!.OnLeaveChatChannel;
        chat.LeaveChatChannel();
        Settle();
        Notices.OnReceiveChatMessage(ChatService.LineOf(World["Yuki"], "hello", Clock.Local));
        Settle();
        Assert.Empty(chat.AllMessageList);
    }
}
