/*
 * Plays the guild screen from both sides: as a rider without a guild who seeks, founds or visits
 * one, and as a member, deputy or master inside. The constructor makes sure of two guilds, dawn
 * and wolves, which the tests change directly on the server's side. Open then admits the rider if
 * a grade is given, enters the lobby and presses on to the guild screen. From there Press, Type,
 * Confirm, Visit and Back do what a player would do and let game time pass, so the checks that
 * follow see a settled screen, cache and server.
 */
using Game.Tests.Server;

namespace Game.Tests;

/// <summary>Maren at the guild screen. The Dawn Riders ask before they take anyone; the Grey Wolves are open to all.</summary>
public class GuildScreenTests : WorldLobbyTest
{
    /// <summary>
    /// Joins a colour tag, a format placeholder, U+202E, which reverses the writing direction, and
    /// five line breaks, to see whether a text can break out of its label.
    /// </summary>
    private const string Hostile = "[FF0000]{0}\u202Eevil\n\n\n\n\n";

    private readonly Guild dawn, wolves;

    public GuildScreenTests()
    {
        // A world that already has guilds is left as it is. The first two are taken by position,
        // so their order matters: the first asks before it admits, the second is open.
        if (World.Guilds.Count == 0) Population.Settle(World);
        (dawn, wolves) = (World.Guilds[0], World.Guilds[1]);
    }

    /// <summary>
    /// Looked up anew at each use, since going back, visiting or leaving can put another form in
    /// its place; it throws if none is open.
    /// </summary>
    private static GuildForm_AfterJoin View => The<GuildForm_AfterJoin>();
    /// <summary>
    /// Boxes that exist but aren't shown are passed over, so null means that no message is waiting.
    /// </summary>
    private static Popup_LabelOnlyPopup? Box => Scenes.All<Popup_LabelOnlyPopup>().FirstOrDefault(box => box.IsShow);
    private static BaseTabForm? Hosted => The<GuildForm>().GuildTabForm;

    [Fact]
    public void A_rider_asks_one_guild_joins_another_and_leaves_it()
    {
        Open();
        Press("RequestJoinBtnObj");
        Confirm("You have asked to join Dawn Riders.");
        // One entry remains on offer after the request, which has to be looked for under Asked
        // from now on.
        Assert.Single(The<GuildRecommendTab>().scrollContent.ItemList);
        Press("Asked", "CancelBtnObj");
        Confirm("Take back your request to join Dawn Riders?");
        // Checked in the server's guild, not on the page, so a row that merely vanished would not
        // be enough.
        Assert.DoesNotContain(Player, dawn.Applicants);

        Press("Find", "FreeJoinBtnObj");
        Confirm("Welcome to Grey Wolves!");
        Assert.Equal("Maren", Rows().First().NameLabel.Text);

        Press("GuildOutBtnObj");
        // A capital letter is enough to be refused. He is still a member afterwards, and a second
        // try with the exact word succeeds.
        Type("Leave");
        Confirm("That is not the word. You stay in the guild.");
        Press("GuildOutBtnObj");
        Type("leave");
        Confirm("You have left Grey Wolves.");
        // The screen, the cached guild and the chat must all let go of the guild he left.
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
            // Both words are typed by the player to leave or to disband. If one held a character
            // that the check refuses, that could not be done in its language.
            foreach (var word in new[] { UI_MESSAGE.GuildWithDraw, UI_MESSAGE.GuildDismiss })
                Assert.False(UIManager.I.IsHasSpecial(LocalSwitch.GetLocalUIString(word)));
        });
    }

    [Fact]
    public void A_founder_names_his_guild_renames_it_and_ends_it()
    {
        Open();
        Press("Found");
        // Three names that may not pass: one letter, two words, a rude word. The text of the boxes
        // is left open; what counts is that BuildGuild is not called.
        foreach (var name in new[] { "A", "Two words", "asshole" })
        {
            The<GuildMakeTab>().GuildNameInput.Value = name;
            Press("Make");
            Confirm();
        }
        Assert.Empty(Server.CallsOf("BuildGuild"));

        The<GuildMakeTab>().GuildNameInput.Value = "Larks";
        // The toggle comes before Make, because founding sends the choice along; it is found in
        // the record as OnRequest.
        Press("JoinTypeToggles/Request", "Make");
        Confirm("Found the guild Larks?");
        Confirm("The guild Larks is founded!");
        Press("FlagBtnObj");
        The<GuildFlagEditPopup>().OnSelectMark(8);
        Press("Confirm", "GuilRenameButton");
        // Two boxes follow the new name: the first is accepted whatever it says, the second must
        // name the guild as it is called now.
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
        // The server answers with a former name. It has to be in place before the screen opens and
        // asks.
        Server.Every("GuildinPastLife").Answer("Larks");
        Open();
        Press("Found", "Make");
        // The box after the first Make is closed unread. The second Make goes straight to the
        // question, with a name that this test has not typed.
        Confirm();
        Press("Make");
        Confirm("Found the guild Larks?");
        Assert.Equal("Larks", Player.Guild!.Record.Name);
    }

    [Fact]
    public void A_rider_joins_from_the_ranking_and_comes_back_to_it_as_a_member()
    {
        EnterLobby();
        Press("Ranking", "LeftGlobalTabList1");
        // The row's own method is called, not a press, because the row is chosen by the guild's
        // name.
        Root.AllBelow<GuildRankingListItem_Big>().Single(row => row.NameLabel.Text == "Grey Wolves").ShowGuildDetailInfo();
        Pass(1);
        Press("JoinBtnObj");
        Pass(1);
        Confirm("Welcome to Grey Wolves!");
        // Back at the ranking, the row for his own guild must have appeared with the name of the
        // guild he just joined.
        var own = The<RankingBoard>().myGuildRankingItem;
        Assert.Equal((true, "Grey Wolves"), (own.Owner.IsActive, own.NameLabel.Text));
    }

    [Fact]
    public void An_applicant_marks_the_closed_screen_and_then_its_page()
    {
        // Old applicants and an attendance from yesterday could light the mark as well, so both
        // are taken away before the lobby opens.
        dawn.Applicants.Clear();
        dawn.AttendedYesterday = 0;
        dawn.Admit(Player, Guild.Deputy);
        EnterLobby();
        Assert.False(The<LobbyMainForm>().GuildNewMark.IsActive);
        // Another rider applies on the server while the guild screen is closed; two seconds are
        // given for the news.
        World["Wren"].Do<GuildService>(his => his.SubmitGuildMember(dawn.Record.GuildId));
        Pass(2);
        Assert.True(The<LobbyMainForm>().GuildNewMark.IsActive);
        Enter();
        Assert.True(View.NewManageTabObj.IsActive);
    }

    [Fact]
    public void A_gift_of_gold_shows_in_the_fund_and_in_his_row_and_a_row_challenges_its_rider()
    {
        Player.Rider.Player.Gold = 2500;
        Open(Guild.Ordinary);
        Press("DonationBtnObj");
        The<GuildContributionPopup>().OnPlus();
        The<GuildContributionPopup>().OnConfirm();
        Pass(3);
        // A single plus stands for 1,000 gold, so 48,000 in the treasury become 49,000 and his row
        // shows 1,000.
        Assert.Equal(("49,000", "1,000"), (View.GuildCommonInfoObj.FundLabel.Text, Rows().First().BattleGoldLabel.Text));

        Root.ClearDialog();
        // The first row that offers a match is remembered by name, as the press gives no hint of
        // whom it challenged.
        var challenged = World[Rows().First(row => row.FriendlyMatchObj.IsActive).NameLabel.Text];
        Press("FriendlyMatchObj");
        // One call with one id: a challenge from a row must not go to several riders.
        Assert.Equal([challenged.PlayerId], (List<long>)Assert.Single(Server.CallsOf("FriendlyMatchRequest")).Values[0]!);
    }

    [Theory]
    [InlineData(Guild.Ordinary, false, false)]
    [InlineData(Guild.Deputy, true, false)]
    [InlineData(Guild.Master, true, true)]
    public void Only_what_his_grade_allows_is_offered(int grade, bool leads, bool isMaster)
    {
        Open(grade);
        // Whoever leads sees the third tab. The button to leave is missing for the master alone.
        Assert.Equal((leads, !isMaster), (View.toggles[2].Owner.IsActive, View.GuildOutBtnObj.IsActive));
        Assert.Equal((isMaster, isMaster), (View.FlagBtnObj.IsActive, View.GuildCommonInfoObj.GuilRenameButton.IsActive));

        Press("BuffInfoObj");
        var blessings = The<GuildBuffManagementPopup>();
        blessings.SelecteItem(new(1, 1));
        Assert.Equal((true, leads), (blessings.SelectBtnObj.IsActive, blessings.EnchantBtnObj.IsActive));
        // Of the two steps (3, 1) and (3, 2) only the first can be learned now, and only by a
        // leader.
        Assert.Equal((leads, false), (MayLearn(new(3, 1)), MayLearn(new(3, 2))));
        // Without the management page there is nothing more to check for an ordinary member.
        if (!leads) return;

        Back();
        Press("Manage");
        Assert.Equal(isMaster, The<GuildEditTab>().DeactivateGuildBtnObj.IsActive);
        Assert.Equal(isMaster, Rows().Any(row => row.ManagementBtnObj.IsActive));

        // Selecting is part of the question: the button shows the state of the blessing selected
        // last.
        bool MayLearn(GuildBlessing blessing)
        {
            blessings.SelecteItem(blessing);
            return blessings.EnableBtnObj.IsOn;
        }
    }

    [Fact]
    public void A_visitor_sees_the_members_whatever_page_he_came_from()
    {
        // The request is planted before Open, so that the Asked page has a row from which the
        // visit can start.
        dawn.Applicants.Add(Player);
        Open();
        Press("Asked");
        Visit();
        // Wherever he came from, the visit starts on the members and offers no other tab.
        Assert.Equal([true, false, false], View.toggles.Select(tab => tab.Owner.IsActive));
        Assert.Equal("We ride early and aim high.", View.GuildCommonInfoObj.GuildTextLabel.Text);
        Assert.DoesNotContain(Rows(), row => row.FriendlyMatchObj.IsActive);
        // The visit must not fill the place where the members of his own guild are kept.
        Assert.Null(Cache.Me.GuildMemberList);
    }

    [Fact]
    public void A_private_guild_stays_closed_also_to_who_comes_by_a_riders_card()
    {
        dawn.Record.IsPrivateGuild = true;
        Open();
        // Goes in without a row of the list, so the refusal can't depend on the list hiding the
        // guild.
        GuildForm_AfterJoin.Visit(dawn.Record.GuildId);
        Pass(2);
        Confirm("This guild does not show its members.");
        Assert.IsType<GuildForm>(Root.currentForm);
    }

    [Fact]
    public void A_master_takes_a_rider_in_and_hands_the_guild_over()
    {
        Open(Guild.Master);
        Press("Manage", "Requests");
        // One applicant is taken and the others are refused, so the queue is empty and the mark on
        // the tab goes out.
        foreach (var row in The<GuildInviteRequestPopup>().scrollContent.Rows<GuildInviteRequestListItem>())
            if (row.NameLabel.Text == "Idris") row.OnWelcome();
            else row.OnRejectGuildMember();
        Pass(0.5f);
        Confirm("Idris is in the guild now.");
        Back();
        // The open list is compared with the server's seats, which already count the new member.
        Assert.Equal((dawn.Seats.Count, false), (The<GuildEditTab>().scrollContent.ItemCount, View.NewManageTabObj.IsActive));

        Rows().First().OnManageMember();
        Pass(0.5f);
        Press("Master", "Confirm");
        Confirm("Hand the guild over to Altansarnai?");
        Confirm("Altansarnai leads the guild now.");
        // Deputies keep the third tab, so its loss shows that he has become an ordinary member.
        Assert.Equal((false, false), (View.IsMaster, View.toggles[2].Owner.IsActive));
    }

    [Fact]
    public void What_the_guild_buys_is_paid_once_and_shown_at_once()
    {
        // Set before Open. The guild needs this experience in place for the level bought further
        // down.
        dawn.Record.Exp = 4100;
        Open(Guild.Master);
        Press("BuffInfoObj");
        The<GuildBuffManagementPopup>().SelecteItem(new(3, 1));
        Press("EnableBtnObj");
        Confirm("Learn Shield Wall for 1 guild points?");
        Confirm("The guild has learned Shield Wall.");
        Press("SelectBtnObj", "EnchantBtnObj");
        Confirm("Make Shield Wall stronger for 2,000 guild coins?");
        Confirm();
        Back();
        // A full day is 1,440 minutes. Some seconds have passed since the purchase, so 1,439 whole
        // minutes are shown, here and on the icon from the pool.
        Assert.Equal("1439 min left", View.BuffInfoObj.EnchantBuffExpirationTimeLabel.Text);
        var sign = SceneObjectAllocator.AllocatePool("BuffIconItem_Guild", "newui.assetbundle", View.Transform)!;
        Assert.StartsWith("1439:", sign.Require<BuffIconItem_Guild>().RemainTime.Text);

        Press("Manage", "LevelButton");
        // Two calls without any time between them stand for a double tap; the server may see only
        // one.
        The<GuildLevelManagementPopup>().OnLevelUp();
        The<GuildLevelManagementPopup>().OnLevelUp();
        Pass(0.5f);
        Confirm();
        Back();
        Assert.Single(Server.CallsOf("LevelUpGuild"));
        // 48,000 − 2,000 − 20,500 = 25,500. Paying for the level twice would take another 20,500.
        Assert.Equal(("Lv. 5", 48_000 - 2000 - 20_500), (The<GuildEditTab>().GuildLvLabel.Text, View.GuildInfo!.Fund));
    }

    [Fact]
    public void A_deputy_gives_his_last_coins_hides_the_members_and_invites_a_rider()
    {
        // Admitted here and not through Open, whose grade of 0 then leaves his seat untouched.
        dawn.Admit(Player, Guild.Deputy);
        Player.Rider.Player.GuildCoin = 19;
        Open();
        Press("_guildCoinButtonObj");
        Confirm();
        // Ten of the 19 coins go to the treasury, 48,000 to 48,010. With 9 left there is no
        // further gift, and the button disappears.
        Assert.Equal(("9/1000", "48,010"), (View._guildCoinLabel.Text, View.GuildCommonInfoObj.FundLabel.Text));
        Assert.False(View._guildCoinButtonObj.IsActive);

        Press("Manage", "IsPrivateGuildToggle");
        Confirm("Only members can see who is in the guild now.");
        Press("Invite");
        The<GuildInvitePopup>().searchNameInput.Value = "Wren";
        Press("Search", "InviteBtnObj");
        Confirm("Wren is invited.");
        Assert.Equal((true, World["Wren"]), (dawn.Record.IsPrivateGuild, Assert.Single(dawn.Invited)));
        // Once invited, he is taken out of the search result.
        Assert.Equal(0, The<GuildInvitePopup>().scrollContent.ItemCount);
    }

    [Fact]
    public void Waiting_messages_come_one_by_one_and_unknown_ones_are_skipped()
    {
        // The middle key is unknown. Two boxes and then none show that it was skipped and did not
        // stop the queue.
        Player.Service<GuildService>().Popups.AddRange(
            [("GuildPopupDelegateExplain", ""), ("Unheard", ""), ("GuildPopupViceDelegateExplain", "")]);
        Open(Guild.Ordinary);
        Confirm("You lead the guild now.");
        Confirm("You are the leader's deputy now.");
        Assert.Null(Box);
    }

    [Fact]
    public void The_days_reward_is_claimed_and_then_shown_as_claimed()
    {
        Open(Guild.Ordinary);
        Assert.True(View.NewAttendanceRewardObj.IsActive);
        Press("RewardBtnObj");
        Pass(3);
        Press("RewardBtnObj");
        var days = The<GuildAttendancePopup>();
        // The reward claimed is the one for yesterday; today's must stay open.
        Assert.Equal((true, false), (days.Yesterday.Received.IsActive, days.Today.Received.IsActive));
        Assert.False(View.NewAttendanceRewardObj.IsActive);
    }

    [Fact]
    public void News_changes_the_open_screen_but_not_what_he_types_and_a_refused_setting_springs_back()
    {
        Open(Guild.Deputy);
        Press("Manage");
        var office = The<GuildEditTab>();
        office.NoticeInput.Value = "No bullshit";
        // A member joins while the notice is half written. The list has to follow, the input must
        // not be overwritten.
        dawn.Admit(World["Wren"]);
        Pass(1);
        Assert.Equal((dawn.Seats.Count, "No bullshit"), (office.scrollContent.ItemCount, office.NoticeInput.Value));
        Press("Notice/Save");
        // The record holds the words as he typed them; what is shown, in the input as on the card,
        // is filtered.
        Assert.Equal("No bullshit", dawn.Record.Notice);
        Assert.DoesNotContain("bullshit", office.NoticeInput.Value + View.GuildCommonInfoObj.GuildTextLabel.Text);

        Pass(3);
        Server.Next("ChangeGuildJoinType").Refuse(ContentsErrorCode.GuildRankUnauthorized);
        Press("JoinTypeToggles/Closed");
        // Closed was pressed, but the server refused, so the third toggle is lit again.
        Assert.Equal([false, false, true], office.JoinTypeToggles.AllBelow<Toggle>().Select(part => part.Value));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_who_is_thrown_out_is_told_and_may_seek_another(bool isOpen)
    {
        Open(Guild.Ordinary);
        // Both ways to hear of it: with a popup over the guild screen, or from the lobby on the
        // next entry.
        if (isOpen) Press("BuffInfoObj");
        else Back();
        World["Altansarnai"].Do<GuildService>(his => his.BanishGuildMember(Player.PlayerId));
        Pass(1);
        if (!isOpen) Enter();
        Confirm("You were removed from Dawn Riders.");
        Assert.IsType<GuildForm_BeforeJoin>(Hosted);
        Assert.IsType<GuildForm>(Root.currentForm);
    }

    [Fact]
    public void A_guild_that_has_vanished_leads_members_and_visitors_back_to_the_list()
    {
        Open(Guild.Ordinary);
        // Taken away behind the back of the open screen, which notices it only when a blessing is
        // chosen.
        World.Guilds.Remove(dawn);
        Press("BuffInfoObj");
        The<GuildBuffManagementPopup>().SelecteItem(new(1, 1));
        Press("SelectBtnObj");
        Confirm("This guild is no longer there.");

        // The list still shows this guild, as it was drawn before the removal; the visit fails and
        // he stays on the list.
        World.Guilds.Remove(wolves);
        Visit();
        Confirm("This guild is no longer there.");
        Assert.IsType<GuildForm_BeforeJoin>(Hosted);
    }

    [Fact]
    public void Other_peoples_words_stay_in_their_place()
    {
        var flood = Hostile + new string('W', 10_000);
        dawn.Record.Name = dawn.Record.Notice = flood;
        Open(Guild.Ordinary);
        Press("Board");
        dawn.Say(World["Batu"], flood);
        The<GuildBoardTab>().MsgInput.Value = "Hello";
        Press("Send");
        var (card, board) = (View.GuildCommonInfoObj, The<GuildBoardTab>().GuildMessageTextLst.Label!);
        Assert.All([card.GuildNameLabel, card.GuildTextLabel, board], label =>
        {
            // The opening of the tag is readable text, {0} is not filled in, and nothing stands
            // before "evil". Ordinal, because a comparison by culture can overlook U+202E.
            Assert.Contains("FF0000]{0}evil", Markup.Strip(label.Text), StringComparison.Ordinal);
            // Over 10,000 characters came in, so the labels must have cut them.
            Assert.True(label.Text.Length < 1500);
        });
        Assert.EndsWith("Maren: Hello", Markup.Strip(board.Text));

        // One step back and the newest line is no longer part of the label's text.
        Host.Roll("GuildMessageTextLst", 1);
        Pass(0.1f);
        Assert.DoesNotContain("Hello", board.Text);
        Press("Log");
        Assert.DoesNotContain("Hello", board.Text);
    }

    /// <summary>
    /// Names the missing type when nothing is open, so a failed step is easier to place than with a
    /// null reference.
    /// </summary>
    private static T The<T>() where T : Component =>
        Scenes.First<T>().OrNull() ?? throw new EngineException($"No {typeof(T).Name} is open");

    private static IEnumerable<GuildListItem_MemberList> Rows() => View.AllBelow<GuildListItem_MemberList>();

    /// <param name="grade">That he is given in the Dawn Riders; 0: none.</param>
    private void Open(int grade = 0)
    {
        // Altansarnai becomes a deputy before the rider is admitted as master, so that one master
        // remains. Both happen before the lobby opens and the client first learns of his guild.
        if (grade == Guild.Master) dawn.Seats[World["Altansarnai"]].Grade = Guild.Deputy;
        if (grade > 0) dawn.Admit(Player, grade);
        EnterLobby();
        Enter();
    }

    private void Enter()
    {
        Live<LobbyMainForm>.Instance!.OnGuild();
        Pass(1);
    }

    /// <summary>
    /// Presses one path after the other with 0.7 seconds after each, because a later path may lie
    /// on a page that the earlier press opens.
    /// </summary>
    private void Press(params string[] paths)
    {
        foreach (var path in paths)
        {
            Host.Press(path);
            Pass(0.7f);
        }
    }

    /// <summary>
    /// Needs the list of guilds to be open and takes the first row found there.
    /// </summary>
    private void Visit()
    {
        The<GuildListItem_BeforeJoin>().OnGuildDetail();
        Pass(2);
    }

    private void Back()
    {
        Root.HearBack();
        Pass(1);
    }

    /// <summary>
    /// Presses OK, which on a question means yes. No time passes between the check and the click,
    /// so the box that was read is the one answered; the second afterwards lets the next one open.
    /// </summary>
    private void Confirm(string? message = null)
    {
        Assert.NotNull(Box);
        if (message is not null) Assert.Equal(message, Box.Label1Basic.Text);
        Box.Click_ButtonOK();
        Pass(1);
    }

    private void Type(string word)
    {
        The<Popup_LabelMessageInput>().CheckInput.Value = word;
        The<Popup_LabelMessageInput>().OnOk();
        Pass(1);
    }
}
