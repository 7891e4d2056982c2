namespace Game.Tests;

/// <summary>What the player does about other riders from the chat's window.</summary>
public class ChatRiderTests : ChatTest
{
    private FriendService Hers => Player.Service<FriendService>();
    private static ChatFriendTab Friends => (ChatFriendTab)Chat.friendUI.TabControls[0];

    [Fact]
    public void A_rider_is_found_and_asked_and_his_answer_shows_at_once()
    {
        Open();
        Press("Rail/Friends", "AddFriend");
        Host.Type("SearchName", "Wren ");
        PressIn(Friends, "Find");
        Press(Assert.Single(Friends.SearchScroll.Rows<ChatFriendListItem>()).profileItem);
        Press("NoFriendObj", "Done");
        PressIn(Friends, "Back");
        World["Wren"].Do<FriendService>(his => his.AcceptFriend(0, Player.PlayerId));
        Settle();
        Assert.Equal(7, Friends.FriendScroll.ItemCount);
    }

    [Fact]
    public void Requests_are_answered_and_their_marks_go_with_the_last()
    {
        Open();
        Press("Rail/Friends", "AddFriend");
        PressIn(Friends, "Requests");
        while (Friends.SearchScroll.Rows<ChatFriendListItem>().FirstOrDefault() is { } asking)
        {
            asking.DenyClick();
            Settle();
        }
        PressIn(Friends, "Back");
        Assert.Equal((0, false, false),
            (Hers.Asking.Count, Friends.AddFriendNewMarkObj.IsActive, Root.topHud!.FriendNewMark.IsActive));
    }

    [Fact]
    public void The_card_offers_to_accept_one_who_has_asked_first()
    {
        Says("Pavo", "be my friend");
        Open();
        Press(Bubbles[0].Profile);
        Press("NoFriendObj", "Yes");
        Assert.Contains(World["Pavo"], Hers.Friends.Keys);
    }

    [Fact]
    public void A_friend_gets_a_gift_a_letter_and_a_challenge_and_is_removed()
    {
        Open();
        Press("Rail/Friends");
        OnCard("Gift");
        Assert.Equal(1, Hers.GetFriendState().SendGiftCount);
        OnCard("Duel");
        Assert.NotNull(Player.Service<FriendlyMatchService>().Invited);
        Root.OnBack();
        Settle();
        OnCard("Remove");
        Press("Yes");
        Assert.Equal((5, 5), (Hers.Friends.Count, Friends.FriendScroll.ItemCount));
        OnCard("Write");
        Assert.NotNull(Scenes.First<PostSendPopUp>());

        void OnCard(string button)
        {
            Press(Friends.FriendScroll.Rows<ChatFriendListItem>().First().profileItem);
            PressIn(Chat.TipPlayerInfo, button);
        }
    }

    [Fact]
    public void The_card_leads_to_a_profile_or_guild_also_from_that_of_another_rider()
    {
        foreach (var name in new[] { "Yuki", "Torvald" })
        {
            OnCard(name, "Profile");
            Host.Until(() => Scenes.First<CharacterDetail>() is var detail && detail && detail.CharName.Text == name, "the profile");
        }
        foreach (var name in new[] { "Torvald", "Yuki" })
        {
            OnCard(name, "Guild");
            Assert.False(Chat.IsShow);
            Assert.Contains(Root.currentForm!.AllBelow<Label>(), label => label.Text == World[name].Profile.GuildName);
        }

        void OnCard(string name, string button)
        {
            Says(name, button);
            LobbyChatLeftUI.Toggle(ChannelUI.LobbyChat_TAB.CHAT);
            Settle();
            Press(Bubbles[0].Profile);
            PressIn(Chat.TipPlayerInfo, button);
        }
    }

    [Fact]
    public void A_rider_who_is_blocked_on_the_guilds_page_is_heard_nowhere()
    {
        Says("Batu", "hello");
        World.Guilds[0].Say(World["Batu"], "buy gold");
        Settle();
        Open();
        Press(Bubbles[0].Profile);
        PressIn(Chat.TipPlayerInfo, "More");
        PressIn(Chat.TipPlayerInfo, "Block");
        World.Guilds[0].Say(World["Batu"], "cheap gold");
        Settle();
        Assert.DoesNotContain(Bubbles, bubble => bubble.NameLabel.Text == "Batu");
        Assert.DoesNotContain(ChattingManager.I.AllChatMessageList, said => said.SenderName == "Batu");
    }

    [Fact]
    public void Deleting_all_letters_spares_those_of_the_game()
    {
        Open();
        Press("Rail/Friends", "Rail/Letters", "BtnAllRemove");
        Assert.False(((ChatMailTab)Chat.friendUI.TabControls[1]).BtnAllRemove.IsOn);
        Assert.True(MailText.IsFromTheGame(Assert.Single(Cache.Me.ListMail)));
    }

    [Fact]
    public void An_invitation_is_answered_without_leaving_the_chat()
    {
        Open();
        Player.Notify<FriendlyMatchNotiRpc.Client>().FriendlyMatchRequestNoti(World["Batu"].MatchInfo);
        Settle();
        Press("InvitationInFront/Answer", "Refuse");
        Assert.Equal((1, true), (Server.CallsOf("FriendlyMatchReject").Count(), Chat.IsShow));
    }

    private void PressIn(Component part, string button) => Press(part.AllBelow<Button>().Single(one => one.Owner.Name == button));
}
