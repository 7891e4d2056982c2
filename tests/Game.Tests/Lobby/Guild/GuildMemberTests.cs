/*
 * Checks the guild screen as its members use it: gifts, blessings, levels, rewards, the board, and
 * the management page that deputies and masters get. Open admits the rider with a grade, and the
 * tests then press buttons or call popup methods directly. Other riders act on the server through
 * Do or through the guild object, after which Pass gives the news time to arrive. The amounts
 * compared build on a treasury of 48,000 and on the members that Population has settled.
 */
namespace Game.Tests;

/// <summary>What members see, give and get, and what their leaders may do.</summary>
public sealed class GuildMemberTests : GuildScreenTest
{
    /// <summary>
    /// Holds a colour tag, a format placeholder, the character that turns the writing direction
    /// (U+202E) and five line breaks: four ways in which a foreign text could spoil the labels
    /// around it.
    /// </summary>
    private const string Hostile = "[FF0000]{0}\u202Eevil\n\n\n\n\n";

    [Fact]
    public void An_applicant_marks_the_closed_screen_and_then_its_page()
    {
        // Applicants and yesterday's attendance are cleared so that the mark starts dark.
        // Otherwise its lighting up would not prove that the new request caused it.
        Dawn.Applicants.Clear();
        Dawn.AttendedYesterday = 0;
        Dawn.Admit(Player, Guild.Deputy);
        // Only the lobby is entered, because the mark has to appear while the guild screen is
        // still closed.
        EnterLobby();
        Assert.False(The<LobbyMainForm>().GuildNewMark.IsActive);
        World["Wren"].Do<GuildService>(his => his.SubmitGuildMember(Dawn.Record.GuildId));
        Pass(2);
        Assert.True(The<LobbyMainForm>().GuildNewMark.IsActive);
        Enter();
        Assert.True(View.NewManageTabObj.IsActive);
        Press("Manage");
        var page = The<GuildEditTab>();
        // The mark on the page must name its cause: a request has come in, a level has not become
        // due.
        Assert.Equal((false, true), (page.NewLvUpObj.IsActive, page.NewRequestJoinObj.IsActive));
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
        // One step of OnPlus is worth 1,000: the treasury goes from 48,000 to 49,000, and his own
        // row, the first, shows the same 1,000.
        Assert.Equal(("49,000", "1,000"), (View.GuildCommonInfoObj.FundLabel.Text, Rows().First().BattleGoldLabel.Text));

        Root.ClearDialog();
        // The name is read before the press, to compare the id sent to the server with the rider
        // in that row. His own row comes first but need not offer a match, hence the filter.
        var challenged = World[Rows().First(row => row.FriendlyMatchObj.IsActive).NameLabel.Text];
        Press("FriendlyMatchObj");
        Assert.Equal([challenged.PlayerId], (List<long>)Assert.Single(Server.CallsOf("FriendlyMatchRequest")).Values[0]!);
    }

    [Theory]
    [InlineData(Guild.Ordinary, false, false)]
    [InlineData(Guild.Deputy, true, false)]
    [InlineData(Guild.Master, true, true)]
    public void Only_what_his_grade_allows_is_offered(int grade, bool leads, bool isMaster)
    {
        Open(grade);
        // The third tab is the management page, for deputy and master. The master has no button to
        // leave; he can hand the guild over or disband it.
        Assert.Equal((leads, !isMaster), (View.toggles[2].Owner.IsActive, View.GuildOutBtnObj.IsActive));
        Assert.Equal((isMaster, isMaster), (View.FlagBtnObj.IsActive, View.GuildCommonInfoObj.GuilRenameButton.IsActive));

        Press("BuffInfoObj");
        var blessings = The<GuildBuffManagementPopup>();
        blessings.SelecteItem(new(1, 1));
        Assert.Equal((true, leads), (blessings.SelectBtnObj.IsActive, blessings.EnchantBtnObj.IsActive));
        // Even a leader may not learn (3, 2) here, while (3, 1) is open to him.
        Assert.Equal((leads, false), (MayLearn(new(3, 1)), MayLearn(new(3, 2))));
        // An ordinary member has no management page, so the rest would find nothing to press.
        if (!leads) return;

        Back();
        Press("Manage");
        Assert.Equal(isMaster, The<GuildEditTab>().DeactivateGuildBtnObj.IsActive);
        Assert.Equal(isMaster, Rows().Any(row => row.ManagementBtnObj.IsActive));
        // The list starts in order of experience, so the first row carries the highest value;
        // ByFund changes both the order and the number shown in the same label.
        Assert.Equal($"{Dawn.Seats.Values.Max(seat => seat.Exp):N0}", Rows().First().ExpFundLabel.Text);
        Press("ByFund");
        Assert.Equal($"{Dawn.Seats.Values.Max(seat => seat.Fund):N0}", Rows().First().ExpFundLabel.Text);

        // Moves the selection as a side effect, so checks on an earlier blessing have to come
        // before it.
        bool MayLearn(GuildBlessing blessing)
        {
            blessings.SelecteItem(blessing);
            return blessings.EnableBtnObj.IsOn;
        }
    }

    [Fact]
    public void A_master_takes_a_rider_in_and_hands_the_guild_over()
    {
        Open(Guild.Master);
        Press("Manage", "Requests");
        // Idris is welcomed and the others are turned down, which leaves no applicant and must put
        // out the mark on the tab.
        foreach (var row in The<GuildInviteRequestPopup>().scrollContent.Rows<GuildInviteRequestListItem>())
            if (row.NameLabel.Text == "Idris") row.OnWelcome();
            else row.OnRejectGuildMember();
        Pass(0.5f);
        Confirm("Idris is in the guild now.");
        Back();
        Assert.Equal((Dawn.Seats.Count, false), (The<GuildEditTab>().scrollContent.ItemCount, View.NewManageTabObj.IsActive));

        Rows().First().OnManageMember();
        Pass(0.5f);
        Press("Master", "Confirm");
        Confirm("Hand the guild over to Altansarnai?");
        Confirm("Altansarnai leads the guild now.");
        // A deputy would still have the third tab. Its absence shows that the former master is now
        // an ordinary member.
        Assert.Equal((false, false), (View.IsMaster, View.toggles[2].Owner.IsActive));
    }

    [Fact]
    public void What_the_guild_buys_is_paid_once_and_shown_at_once()
    {
        Dawn.Record.Exp = 4100;
        Open(Guild.Master);
        Press("BuffInfoObj");
        var blessings = The<GuildBuffManagementPopup>();
        blessings.SelecteItem(new(3, 1));
        Assert.Equal(("Choose it for 1% more shield.", "For a day, 1.5% more shield instead."),
            (blessings.BasicBuffValueLabel.Text, blessings.EnchantBuffValueLabel.Text));
        Press("EnableBtnObj");
        Confirm("Learn Shield Wall for 1 guild points?");
        Confirm("The guild has learned Shield Wall.");
        Press("SelectBtnObj", "EnchantBtnObj");
        Confirm("Make Shield Wall stronger for 2,000 from the treasury?");
        Confirm();
        Back();
        // A day has 1,440 minutes; a little time has passed, so 1,439 full ones are left: 23 × 60
        // + 59. The icon below shows the same rest in minutes.
        Assert.Equal("23 h 59 min", View.BuffInfoObj.EnchantBuffExpirationTimeLabel.Text);
        var sign = SceneObjectAllocator.AllocatePool("BuffIconItem_Guild", "newui.assetbundle", View.Transform)!;
        Assert.StartsWith("1439:", sign.Require<BuffIconItem_Guild>().RemainTime.Text);

        Press("Manage", "LevelButton");
        var levels = The<GuildLevelManagementPopup>();
        Assert.Equal(("24", "27"), (levels.MemberCountLabel.Text, levels.NextMemberCountLabel.Text));
        // Called twice with no time between, as by a double tap. Only one LevelUpGuild may reach
        // the server.
        levels.OnLevelUp();
        levels.OnLevelUp();
        Pass(0.5f);
        Confirm();
        Back();
        Assert.Single(Server.CallsOf("LevelUpGuild"));
        // 48,000 less 2,000 for the stronger blessing and 20,500 for one level leaves 25,500. A
        // second payment would show here.
        Assert.Equal(("Lv. 5", 48_000 - 2000 - 20_500), (The<GuildEditTab>().GuildLvLabel.Text, View.GuildInfo!.Fund));
    }

    [Fact]
    public void A_deputy_gives_his_last_coins_hides_the_members_and_invites_a_rider()
    {
        Dawn.Admit(Player, Guild.Deputy);
        Player.Rider.Player.GuildCoin = 19;
        Open();
        Press("_guildCoinButtonObj");
        Confirm();
        // Of 19 coins 10 are given and 9 are left, too few for another gift, so the button goes.
        Assert.Equal(("9/1,000", "48,010"), (View._guildCoinLabel.Text, View.GuildCommonInfoObj.FundLabel.Text));
        Assert.False(View._guildCoinButtonObj.IsActive);

        Press("Manage", "IsPrivateGuildToggle");
        Confirm("Only members can see who is in the guild now.");
        Press("Invite");
        The<GuildInvitePopup>().searchNameInput.Value = "Wren";
        Press("Search", "InviteBtnObj");
        Confirm("Wren is invited.");
        Assert.Equal((true, World["Wren"]), (Dawn.Record.IsPrivateGuild, Assert.Single(Dawn.Invited)));
        // The invited rider leaves the search result, so he can't be invited again from it.
        Assert.Equal(0, The<GuildInvitePopup>().scrollContent.ItemCount);
    }

    [Fact]
    public void Waiting_messages_come_one_by_one_and_unknown_ones_are_skipped()
    {
        // Queued before the screen opens. The unknown key stands in the middle, to show that it
        // neither opens a box nor holds up the one after it.
        Player.Service<GuildService>().Popups.AddRange(
            [("GuildPopupDelegateExplain", ""), ("Unheard", ""), ("GuildPopupViceDelegateExplain", "")]);
        Open(Guild.Ordinary);
        Confirm("You lead the guild now.");
        Confirm("You are the leader's deputy now.");
        Assert.Null(OpenBox());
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
        // The reward belongs to yesterday's attendance; today's stays unclaimed.
        Assert.Equal((true, false), (days.Yesterday.Received.IsActive, days.Today.Received.IsActive));
        Assert.Equal(($"Yesterday: {Dawn.AttendedYesterday}", $"Today: {Dawn.Record.AttendanceCount}"),
            (days.Yesterday.CountLabel.Text, days.Today.CountLabel.Text));
        Assert.False(View.NewAttendanceRewardObj.IsActive);
    }

    [Fact]
    public void News_changes_the_open_screen_but_not_what_he_types_and_a_refused_setting_springs_back()
    {
        Open(Guild.Deputy);
        Press("Manage");
        var office = The<GuildEditTab>();
        (office.NoticeInput.Value, office.IntroduceInput.Value) = ("No bullshit", "Bring bread");
        // The server changes the guild while two texts are half written. The member list must
        // grow, yet the inputs keep what he typed.
        Dawn.Admit(World["Wren"]);
        Pass(1);
        Assert.Equal((Dawn.Seats.Count, "No bullshit"), (office.scrollContent.ItemCount, office.NoticeInput.Value));
        Press("Notice/Save", "Introduce/Save");
        // The server keeps the words as typed, and only the display is cleaned. The second text
        // must also outlive the saving of the first.
        Assert.Equal(("No bullshit", "Bring bread"), (Dawn.Record.Notice, Dawn.Record.Introduce));
        Assert.DoesNotContain("bullshit", office.NoticeInput.Value + View.GuildCommonInfoObj.GuildTextLabel.Text);

        Pass(3);
        // The refusal is set up before the press, as it applies to the next such call.
        Server.Next("ChangeGuildJoinType").Refuse(ContentsErrorCode.GuildRankUnauthorized);
        Press("JoinTypeToggles/Closed");
        Assert.Equal([false, false, true], office.JoinTypeToggles.AllBelow<Toggle>().Select(part => part.Value));
    }

    [Fact]
    public void Other_peoples_words_stay_in_their_place()
    {
        var flood = Hostile + new string('W', 10_000);
        Dawn.Record.Name = Dawn.Record.Notice = flood;
        Open(Guild.Ordinary);
        Press("Board");
        Dawn.Say(World["Batu"], flood);
        The<GuildBoardTab>().MsgInput.Value = "Hello";
        Press("Send");
        var (card, board) = (View.GuildCommonInfoObj, The<GuildBoardTab>().GuildMessageTextLst.Label!);
        Assert.All([card.GuildNameLabel, card.GuildTextLabel, board], label =>
        {
            // The tag must appear as text, the placeholder unfilled and U+202E removed. The
            // comparison is ordinal because one by culture may ignore that character and pass
            // while it is still there.
            Assert.Contains("FF0000]{0}evil", Markup.Strip(label.Text), StringComparison.Ordinal);
            Assert.True(label.Text.Length < 1500);
        });
        Assert.EndsWith("Maren: Hello", Markup.Strip(board.Text));

        // Rolled back by one, the board no longer holds the newest line.
        Host.Roll("GuildMessageTextLst", 1);
        Pass(0.1f);
        Assert.DoesNotContain("Hello", board.Text);
        Press("Log");
        Assert.DoesNotContain("Hello", board.Text);
    }
}
