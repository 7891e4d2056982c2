/*
 * Takes a rider into guilds and out again: by request, by free entry, by founding, from the
 * ranking, and out by his own word, by removal or because the guild is gone. The usual path sets
 * up the server's side through Dawn, Wolves and Player, opens the screen with Open or EnterLobby,
 * and works it with Press, Type, Confirm and Visit. Results are compared on the screen, in the
 * client's cache and in the server's records. What the first screen has to show is set before
 * Open.
 */
namespace Game.Tests;

/// <summary>Guilds that riders seek, found, visit and leave.</summary>
public sealed class GuildEntryTests : GuildScreenTest
{
    [Fact]
    public void A_rider_asks_one_guild_joins_another_and_leaves_it()
    {
        Open();
        Press("RequestJoinBtnObj");
        Confirm("You have asked to join DawnRiders.");
        // After the request the list holds exactly one entry; the request itself is then found on
        // the Asked page.
        Assert.Single(The<GuildRecommendTab>().scrollContent.ItemList);
        Press("Asked", "CancelBtnObj");
        Confirm("Withdraw your request to join DawnRiders?");
        Assert.DoesNotContain(Player, Dawn.Applicants);

        Press("Find", "FreeJoinBtnObj");
        Confirm("Welcome to GreyWolves!");
        Assert.Equal("Maren", Rows().First().NameLabel.Text);

        // The word is compared with its case: "Leave" is turned down and he remains a member, so
        // the same button works again for "leave".
        Press("GuildOutBtnObj");
        Type("Leave");
        Confirm("That isn't the word. You stay in the guild.");
        Press("GuildOutBtnObj");
        Type("leave");
        Confirm("You have left GreyWolves.");
        // Leaving has to clear three places: the hosted form, the cached guild and the lines of
        // its chat.
        Assert.IsType<GuildForm_BeforeJoin>(Hosted);
        Assert.Null(Cache.Me.GetSelectedGuildInfo());
        Assert.Empty(ChattingManager.I.GuildMessageList);
    }

    [Fact]
    public void The_words_that_have_to_be_typed_are_taken_in_every_language()
    {
        EnterLobby();
        Assert.All(Enum.GetValues<LocalLanguage>(), language =>
        {
            LocalSwitch.CurLocal = language;
            // A translation that IsHasSpecial objects to could not be typed, and leaving or
            // disbanding would be blocked in that language.
            foreach (var word in new[] { UI_MESSAGE.GuildWithDraw, UI_MESSAGE.GuildDismiss })
                Assert.False(UIManager.I.IsHasSpecial(LocalSwitch.GetLocalUIString(word)));
        });
    }

    [Fact]
    public void A_founder_names_his_guild_renames_it_and_ends_it()
    {
        Open();
        Press("Found");
        // A single letter, a name with a space and a rude word each raise a box, closed here
        // whatever it says. The missing BuildGuild call proves that they are stopped before the
        // server.
        foreach (var name in new[] { "A", "Two words", "asshole" })
        {
            The<GuildMakeTab>().GuildNameInput.Value = name;
            Press("Make");
            Confirm();
        }
        Assert.Empty(Server.CallsOf("BuildGuild"));

        The<GuildMakeTab>().GuildNameInput.Value = "Larks";
        // The join type is picked before Make, since the record must already carry it as OnRequest
        // once the guild exists.
        Press("JoinTypeToggles/Request", "Make");
        Confirm("Create the guild Larks?");
        Confirm("The guild Larks has been created!");
        Press("FlagBtnObj");
        The<GuildFlagEditPopup>().OnSelectMark(8);
        Press("Confirm", "GuilRenameButton");
        Type("Swifts");
        Confirm();
        Confirm("The guild is called Swifts now.");
        Assert.Equal((8, Guild.OnRequest), (Player.Guild!.Record.FlagId, Player.Guild.Record.JoinType));

        Press("Manage", "DeactivateGuildBtnObj");
        Type("disband");
        Confirm("Swifts has been disbanded.");
        Assert.IsType<GuildForm_BeforeJoin>(Hosted);
    }

    [Fact]
    public void An_old_name_is_proposed_once()
    {
        // Prepared before Open, so that the answer is ready whenever the screen asks for the
        // former name.
        Server.Every("GuildinPastLife").Answer("Larks");
        Open();
        Press("Found", "Make");
        // The first Make only brings up a box. No name is typed in this test, so the "Larks" in
        // the second question can come only from the server's answer.
        Confirm();
        Press("Make");
        Confirm("Create the guild Larks?");
        Assert.Equal("Larks", Player.Guild!.Record.Name);
    }

    [Fact]
    public void A_rider_joins_from_the_ranking_and_comes_back_to_it_as_a_member()
    {
        EnterLobby();
        Press("Ranking", "LeftGlobalTabList1");
        // Single also fails if the guild is listed twice.
        Root.AllBelow<GuildRankingListItem_Big>().Single(row => row.NameLabel.Text == "GreyWolves").ShowGuildDetailInfo();
        Pass(1);
        Press("JoinBtnObj");
        Pass(1);
        Confirm("Welcome to GreyWolves!");
        var own = The<RankingBoard>().myGuildRankingItem;
        Assert.Equal((true, "GreyWolves"), (own.Owner.IsActive, own.NameLabel.Text));
    }

    [Fact]
    public void A_visitor_sees_the_members_whatever_page_he_came_from()
    {
        // He must be an applicant before the screen opens, or the Asked page would have no row to
        // visit from.
        Dawn.Applicants.Add(Player);
        Open();
        Press("Asked");
        Assert.Equal($"{Dawn.Seats.Count}/{Dawn.Record.MemberMaxCount}", The<GuildListItem_BeforeJoin>().NumberCountLabel.Text);
        Visit();
        // A visitor gets the first tab alone, although he came from another page of the list.
        Assert.Equal([true, false, false], View.toggles.Select(tab => tab.Owner.IsActive));
        var card = View.GuildCommonInfoObj;
        Assert.Equal(("We ride early and aim high.", $"Lv. {Dawn.Record.Level}", $"Lv. {Dawn.Record.MasterLevel}"),
            (card.GuildTextLabel.Text, card.GuildLvLabel.Text, card.GuildMasterLvLabel.Text));
        Assert.DoesNotContain(Rows(), row => row.FriendlyMatchObj.IsActive);
        // The visited members are shown without being stored as those of his own guild, which he
        // doesn't have.
        Assert.Null(Cache.Me.GuildMemberList);
    }

    [Fact]
    public void A_visited_guild_stays_what_it_is_behind_the_own_one()
    {
        Open(Guild.Ordinary);
        Back();
        GuildForm_AfterJoin.Visit(Wolves.Record.GuildId);
        Pass(2);
        // His own guild now lies on top of the visited one. Going back must bring out the text of
        // the GreyWolves, not that of the guild just closed.
        Root.ShowFormType(EFormType.GuildForm, false);
        Pass(2);
        Back();
        Assert.Equal("Everyone is welcome at our fire.", View.GuildCommonInfoObj.GuildTextLabel.Text);
    }

    [Fact]
    public void A_private_guild_stays_closed_also_to_who_comes_by_a_riders_card()
    {
        Dawn.Record.IsPrivateGuild = true;
        Open();
        GuildForm_AfterJoin.Visit(Dawn.Record.GuildId);
        Pass(2);
        Confirm("This guild doesn't show its members.");
        Assert.IsType<GuildForm>(Root.currentForm);
    }

    [Fact]
    public void What_a_guild_had_to_tell_one_account_is_not_for_the_next()
    {
        Open(Guild.Ordinary);
        Cache.Me.CachedGuildEnterance = new() { PopupMsgs = [nameof(UI_MESSAGE.GuildPopupExileExplain)], PopupParams = ["DawnRiders"] };
        (World["Batu"].Device, Player.Device) = (Player.Device, "another computer");
        // The right side of the swap is read first, so Batu gets the rider's old device. Signing
        // in from it yields another account, and the message planted above must be gone.
        Server.SignIn();
        Assert.Equal((false, null), (Cache.Me.Account.AccountId == Player.AccountId, Cache.Me.CachedGuildEnterance));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_who_is_thrown_out_is_told_and_may_seek_another(bool isOpen)
    {
        Open(Guild.Ordinary);
        if (isOpen) Press("BuffInfoObj");
        else Back();
        World["Altansarnai"].Do<GuildService>(his => his.BanishGuildMember(Player.PlayerId));
        Pass(1);
        // With the screen closed, the news is confirmed only after he enters again; with a popup
        // open, it reaches him there.
        if (!isOpen) Enter();
        Confirm("You were removed from DawnRiders.");
        Assert.IsType<GuildForm_BeforeJoin>(Hosted);
        Assert.IsType<GuildForm>(Root.currentForm);
    }

    [Fact]
    public void A_guild_that_has_vanished_leads_members_and_visitors_back_to_the_list()
    {
        Open(Guild.Ordinary);
        // The open screen still shows the guild. Only choosing a blessing brings out that it is
        // gone.
        World.Guilds.Remove(Dawn);
        Press("BuffInfoObj");
        The<GuildBuffManagementPopup>().SelecteItem(new(1, 1));
        Press("SelectBtnObj");
        Confirm("This guild is no longer there.");

        // Removed after the list was drawn, so its row can still be pressed.
        World.Guilds.Remove(Wolves);
        Visit();
        Confirm("This guild is no longer there.");
        Assert.IsType<GuildForm_BeforeJoin>(Hosted);
    }
}
