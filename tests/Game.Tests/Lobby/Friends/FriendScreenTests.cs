namespace Game.Tests;

/// <summary>Maren has six friends; Pavo and Runa ask to be.</summary>
public sealed class FriendScreenTests : WorldLobbyTest
{
    public FriendScreenTests() => Population.Introduce(Player);

    private FriendService Hers => Player.Service<FriendService>();
    private static FriendForm Form => Scenes.First<FriendForm>()!;
    private static FriendListTab List => Scenes.First<FriendListTab>()!;
    private static NoticeFriendPopup Notice => Scenes.First<NoticeFriendPopup>()!;

    [Fact]
    public void A_friend_gets_one_gift_a_day_and_is_removed_only_after_a_question()
    {
        Open();
        Assert.Equal(["Yuki", "WindWalkerXL", "Batu", "Quill", "달빛화살", "Fenn"], Names(List.Friends));
        var (quill, row) = (World["Quill"].Rider.Player, List.Friends.Rows<FriendRow>().ElementAt(3));
        var (arena, login) = (ArenaShowUtil.GetArenaName(quill.ArenaRank), UIHelper.GetLastLoggedString(false, quill.LastLoginDt));
        Assert.Equal(($"Lv. {quill.Level}", arena, login), (row.LevelLabel.Text, row.ArenaLabel.Text, row.LoginLabel.Text));
        Press("MenuButton", of: "Batu");
        Press("giftBtnObj");
        Assert.Equal(("6/50", "19/20"), (List.FriendNumLabel.Text, List.GiftNumLabel.Text));

        Press("MenuButton", of: "Batu");
        Assert.False(Scenes.First<FriendDetailButtonPopup>()!.giftBtnObj.IsActive);
        Press("Remove");
        Press("No");
        Assert.Equal(6, Hers.Friends.Count);
        Press("Remove");
        Press("Yes");
        Assert.DoesNotContain("Batu", Names(List.Friends));
        Press("GiftAll");
        Assert.Equal(("5/50", "14/20"), (List.FriendNumLabel.Text, List.GiftNumLabel.Text));

        Press("MenuButton", of: "Yuki");
        Press("Write");
        Assert.NotNull(Scenes.First<PostSendPopUp>());
        Root.OnBack();
        Press("MenuButton", of: "Yuki");
        Press("Profile");
        Host.Until(() => Scenes.First<CharacterDetail>() is var detail && detail && detail.CharName.Text == "Yuki", "her profile");
    }

    [Fact]
    public void The_list_is_ordered_by_the_last_visit_both_ways_and_by_rank_again()
    {
        foreach (var (i, friend) in Hers.Friends.Keys.Index()) friend.Rider.Player.LastLoginDt = Clock.Local.AddHours(-1 - i);
        List<string> latestFirst = [.. Hers.Friends.Keys.Select(friend => friend.Name)];
        Open();
        foreach (var order in new[] { latestFirst, [.. Enumerable.Reverse(latestFirst)], Names(List.Friends) })
        {
            List.SortFriendClick();
            Pass(0.1f);
            Assert.Equal(order, Names(List.Friends));
        }
    }

    [Fact]
    public void Requests_are_answered_and_their_marks_go_with_the_last()
    {
        Open();
        Assert.True(Form.NewInviteListSpr.IsActive);
        Press("RequestsTab");
        Press("Deny", of: "Runa");
        Press("Agree", of: "Pavo");
        Press("Done");
        Assert.False(Form.NewInviteListSpr.IsActive);
        Press("FriendsTab");
        Assert.Equal(7, List.Friends.ItemCount);
        Root.OnBack();
        Pass(1);
        Assert.False(Root.topHud!.FriendNewMark.IsActive);

        World["Bo"].Do<FriendService>(his => his.ProposeFriends(0, Player.PlayerId));
        Host.Until(() => Root.topHud!.FriendNewMark.IsActive, "the mark on the closed screen");
    }

    [Fact]
    public void A_rider_is_found_and_asked_and_his_answer_shows_at_once()
    {
        Open();
        Search("x");
        Assert.Equal("No rider has a name of this length.", Notice.msgLabel.Text);
        Press("Done");
        Search("Wren");
        foreach (var (full, told) in new[]
            { (ContentsErrorCode.NotEnoughMyFriendList, "Your"), (ContentsErrorCode.TargetUserFriendListFull, "This rider's") })
        {
            Server.Next("ProposeFriends").Refuse(full);
            Press("ApplyButton", of: "Wren");
            Assert.StartsWith($"{told} friend list is full.", Notice.msgLabel.Text);
            Press("Done");
        }
        Press("ApplyButton", of: "Wren");
        Press("Done");
        Assert.Equal(0, Form.SearchList.ItemCount);

        Press("FriendsTab");
        World["Wren"].Do<FriendService>(his => his.AcceptFriend(0, Player.PlayerId));
        Pass(0.5f);
        Assert.Equal((7, "7/50"), (List.Friends.ItemCount, List.FriendNumLabel.Text));
    }

    [Fact]
    public void Asking_one_who_has_asked_first_offers_to_accept_him()
    {
        Open();
        Search("Pavo");
        Press("ApplyButton", of: "Pavo");
        Press("Yes");
        Assert.Contains(World["Pavo"], Hers.Friends.Keys);
        Assert.Equal("You are friends now.", Notice.msgLabel.Text);
    }

    [Fact]
    public void The_choice_of_country_outlasts_the_screen()
    {
        Open();
        Press(TutorialButtonName.AddFriendTabButton);
        Press("Domestic");
        Root.OnBack();
        Pass(1);
        Root.topHud!.OnShowFriend();
        Pass(0.5f);
        Press(TutorialButtonName.AddFriendTabButton);
        var page = Scenes.First<FriendSuggestTab>()!;
        Assert.True(page.Domestic.Value);
        Assert.Equal([Player.Country], Names(page.Suggestions).Select(name => World[name].Country).Distinct());
    }

    [Fact]
    public void A_name_cannot_colour_turn_or_flood_its_row()
    {
        World["Yuki"].Rider.Player.PlayerName = "[FF0000]{0}\u202E\n" + new string('W', 10_000);
        Open();
        Assert.Equal(Markup.Neutral("[FF0000]{0} WWWWWWWWWW…"), Names(List.Friends)[0]);
    }

    [Fact]
    public void A_card_forgets_the_friend_and_the_team_of_the_rider_before()
    {
        EnterLobby();
        var card = UIManager.Allocate(nameof(PlayerInfoTips), SystemResourcePath.NewUIAssetBundle, Root.popupPanel)!
            .Require<PlayerInfoTips>();
        card.SetFriend(() => { }, Hers.GetFriendList(0, 1)[0]);
        card.SetTeamData(new() { PlayerId = World["Yuki"].PlayerId, TeamId = 1 });
        card.OnSetData(World["Yuki"].Profile, true);
        card.OnSetData(World["Wren"].Profile, false);
        Assert.True(card.Owner.IsActive);
        Server.Calls.Clear();
        card.OnClickFriendlyMatch();
        card.ApplyTeam();
        Server.Settle();
        Assert.Empty(Server.Calls);
    }

    [Fact]
    public void A_friends_figure_gives_way_to_a_piece_of_his_gear_and_comes_back()
    {
        EnterLobby();
        var info = Hers.GetFriendInfo(0, World["Batu"].PlayerId);
        var dialog = Root.ShowPopUpType<CharacterStatInfoDetailFriendPopup>(EPopUpType.CharacterStatInfoDetailFriendPopup)!;
        dialog.SetFriendInfo("", info);
        var stage = Scenes.All<Camera>().Single(camera => camera.Target == dialog.Figure.Texture).Owner;
        dialog.RefreshModel(ItemMainCategory.Weapon, true);
        Pass(0.5f);
        dialog.ClickEquip(info.EquipItem[0], null);
        Pass(0.5f);
        Assert.Equal((false, info.EquipItem[0]), (stage.InScene, Scenes.First<ItemDetailInfoPopup_FriendItem2>()!.PlayerItem));
        Press("Top/Close");
        Assert.True(stage.InScene);
    }

    [Fact]
    public void The_panel_of_another_rider_has_a_full_bar_beyond_the_last_level()
    {
        EnterLobby();
        var own = Root.topHud!.profile!;
        var panel = own.Owner.Add<EnemyProfile>();
        (panel.profileNameLabel, panel.profileLevelLabel, panel.profileExpSlider, panel.LobbyExpLabel) =
            (own.profileNameLabel, own.profileLevelLabel, own.profileExpSlider, own.LobbyExpLabel);
        panel.Set(new() { player = new() { Level = 999 } });
        Assert.Equal(("Lv. 999", "100.00%"), (own.profileLevelLabel.Text, own.LobbyExpLabel.Text));
        panel.SetEnemy(new() { PlayerName = "Batu", Level = 3 });
        Assert.Equal(("Batu", "3", 0f), (own.profileNameLabel.Text, own.profileLevelLabel.Text, own.profileExpSlider.Value));
    }

    [Fact]
    public void Gold_for_the_guild_stays_chosen_after_a_refusal_and_never_exceeds_the_purse()
    {
        Player.Rider.Player.Gold = 2500;
        EnterLobby();
        var (fund, dialog) = (Player.Guild!.Record.Fund, Root.ShowPopUpType<GuildContributionPopup>(EPopUpType.GuildContributionPopup)!);
        for (var i = 0; i < 3; i++) dialog.OnPlus();
        Server.Next("GuildContribution").Refuse(ContentsErrorCode.UnKnownError);
        dialog.OnConfirm();
        Server.Settle();
        Assert.Equal(2000, dialog.CurGold);
        dialog.OnConfirm();
        dialog.OnConfirm();
        Pass(0.5f);
        Assert.Equal((fund + 2000, 500, 0), (Player.Guild.Record.Fund, Cache.Me.SelectedPlayer!.Gold, dialog.CurGold));
    }

    [Theory]
    [InlineData(4, 15.5, null)]
    [InlineData(9, 15.5, 13.5)]
    [InlineData(9, 26, 3.0)]
    [InlineData(9, 29, null)]
    public void The_day_of_gifts_begins_at_five(double sentAt, double now, double? hoursLeft) =>
        Assert.Equal(hoursLeft, FriendGifts.Wait(Clock.Local.Date.AddHours(sentAt), Clock.Local.Date.AddHours(now))?.TotalHours);

    private static List<string> Names(UIDraggablePanel2 list) => [.. list.Rows<FriendRow>().Select(row => row.NameLabel.Text)];

    private void Open()
    {
        EnterLobby();
        Root.topHud!.OnShowFriend();
        Pass(0.5f);
    }

    private void Search(string name)
    {
        Form.SearchInput.Value = name;
        Press("Search");
    }

    /// <param name="of">The rider in whose row it is.</param>
    private void Press(string control, string? of = null)
    {
        if (of is not null)
            foreach (var row in Scenes.All<FriendRow>()) row.Owner.Name = row.NameLabel.Text;
        Host.Press(of is null ? control : $"{of}/{control}");
        Pass(0.5f);
    }
}
