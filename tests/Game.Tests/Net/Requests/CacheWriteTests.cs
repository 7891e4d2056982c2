/*
 * Checks what single wrappers make of an answer or a refusal: the cached player, the toasts, the
 * dialog box and the callbacks. A test calls a wrapper, which leaves a call waiting, then ends it
 * with Answer or Refuse and reads the result from Me, Cache, Toasts or Box. Waiting calls are
 * ended oldest first, so the order of sending decides which call an answer meets. Waiting tells
 * how many are still open, which also shows that a repeated or needless call was not sent.
 */
namespace Game.Tests.Net.Requests;

/// <summary>The wrappers that do more with an answer than store it.</summary>
public sealed class CacheWriteTests : WrapperTest
{
    private static vt_Player Player => Me.SelectedPlayer!;

    /// <summary>
    /// Nothing is sent here: the sign-in is already done when the test begins, and only its traces
    /// in the cache are read.
    /// </summary>
    [Fact]
    public void Signing_in_fills_what_the_lobby_reads()
    {
        Assert.Equal(LobbyConnectionState.PlayerSelected, NetOrin2.NevlinController.CurrentLobbyConnnectionState);
        Assert.NotNull(Cache.ControlTower);
        Assert.NotNull(PresetDataHelper.GetEquipSkillInfo(false)[0]);
        Assert.Contains(Me.ListPlayerEquipItem, item => item.ItemUiid == Me.SelectedPlayerCostume!.Weapon);
        Assert.True(Me.Attack > 0 && Me.HP > 0);
    }

    [Fact]
    public void A_sign_in_that_failed_can_be_tried_again_from_its_callback()
    {
        var hasEntered = false;
        // The second attempt starts inside the callback of the first, so the first must no longer
        // block it by then. The success callback is set only here, so hasEntered can come only
        // from the retry.
        AuthRpcHelper.AuthenticateFailCallback = _ =>
        {
            AuthRpcHelper.AuthenticateSuccessCallback = () => hasEntered = true;
            SignIn();
        };
        SignIn();
        Refuse();
        Answer(new vCertChina { AccountId = 5, Token = "proof", Cbtnames = ["Ilse"] });
        Assert.Equal((true, 5, "proof", "KR"), (hasEntered, Cache.Status.AcctIdx, Me.recentCertificate!.Token, Cache.Status.country));
        // The names from the answer begin at index 1, behind a blank entry.
        Assert.Equal([" ", "Ilse"], Cache.cncbtPlayerNames!);

        static void SignIn() =>
            AuthRpcHelper.ChinaAuthenticate("", "", "", "KR", "", "", OSType.Android, MarketType.AndroidChina, "", "", "");
    }

    [Fact]
    public void What_is_taken_off_leaves_its_page_and_the_strength()
    {
        var (health, worn) = (Me.HP + Me.Shield, Me.SelectedPlayerCostume!);
        // The copy with another page id stands first in the list, so a wrapper that simply wrote
        // to the first page would fail. The answer's record takes the place of worn instead of
        // being written into it, which is why worn.Chest can still be compared afterwards.
        var other = ObjectCopier.Clone(worn, page => page.PageId = 1);
        Me.ListPlayerCostume.Insert(0, other);
        InventoryRpcHelper.UnEquip(worn.Chest);
        Answer(new EquipResult { PlayerCostume = ObjectCopier.Clone(worn, page => page.Chest = 0) });
        Assert.Equal([worn.Chest, 0], Me.ListPlayerCostume.Select(page => page.Chest));
        Assert.DoesNotContain(Me.ListPlayerEquipItem, item => item.ItemUiid == worn.Chest);
        Assert.True(Me.HP + Me.Shield < health);
    }

    [Fact]
    public void A_bag_that_is_asked_for_anew_tells_of_new_gear()
    {
        var hasNew = false;
        UIManager.I.OnCheckNewItemCallback = told => hasNew = told;
        UIManager.I.CheckNewItem();
        // The answer replaces the bag. Its one item has the id of a known weapon but is not worn,
        // so the list of worn gear, filled at sign-in, ends up empty.
        Answer(new InventoryResult { ItemList = [new() { ItemUiid = 500, ItemId = Me.WeaponLookup!.Id, IsNew = true }] });
        Assert.Equal((true, 0), (hasNew, Me.ListPlayerEquipItem.Count));
    }

    [Fact]
    public void Items_lose_their_mark_although_the_screen_has_emptied_its_list_meanwhile()
    {
        var (seen, unseen) = (Me.ListPlayerItem[0], Me.ListPlayerItem[1]);
        seen.IsNew = unseen.IsNew = true;
        // 9999 is in no bag and must be passed over. The list is cleared before the answer comes,
        // so the wrapper has to keep the ids for itself.
        List<long> shown = [9999, seen.ItemUiid];
        InventoryRpcHelper.HideNewMark(shown);
        shown.Clear();
        Answer();
        Assert.Equal((false, true), (seen.IsNew, unseen.IsNew));
    }

    /// <summary>
    /// The amount in the answer is the new balance, not a difference: with Goldbar, cash goes from
    /// 100 to 7, while Gold leaves the 100 alone. Asking for a page one too far still adds just the
    /// next one, at index page.
    /// </summary>
    [Theory, InlineData(ItemSubCategory.Goldbar, 7, 0), InlineData(ItemSubCategory.Gold, 100, 1)]
    public void A_page_is_paid_once_and_begins_with_what_is_worn(ItemSubCategory currency, long cashLeft, int pagesSkipped)
    {
        Me.Account.Cash = 100;
        var (bow, page) = (Me.SelectedPlayerCostume!.Weapon, Me.SkillBookInfo!.Pages.Count);
        SkillStatRpcRpcHelper.ClearSkillStatPage(0);
        SkillStatRpcRpcHelper.BuySkillStatPage(page + pagesSkipped);
        // Ends the clearing of the page, which was sent first. The purchase is still waiting, so
        // buying again must be dropped and one call remains.
        Answer();
        SkillStatRpcRpcHelper.BuySkillStatPage(page);
        Assert.Equal(1, Waiting);

        Answer(new BuySkillPageResult { MoneyDiff = new() { MoneyCategory = currency, MoneyAmount = 7 } });
        Assert.Equal((page + 1, page + 1, cashLeft), (Player.TotalSkillPages, PresetDataHelper.PageInfoList.Count, Me.Account.Cash));
        Assert.Equal((page, bow), (Me.SelectedPlayerCostume.PageId, Me.SelectedPlayerCostume.Weapon));
        Assert.Single(Toasts);
    }

    [Fact]
    public void The_server_tells_its_time_once()
    {
        var told = new List<DateTime>();
        AttendanceRpcHelper.CheckTime();
        Refuse();
        AttendanceRpcHelper.CheckTime((now, _) => told.Add(now));
        Answer(DateTime.SpecifyKind(Clock.Local.AddHours(3), DateTimeKind.Unspecified));
        // Thirty steps make one second. The third check sends nothing and works out the time from
        // the stored interval, local minus server time, here minus three hours. The refused first
        // check has stored nothing that would spare the second its call.
        Host.Run(30);
        AttendanceRpcHelper.CheckTime((now, _) => told.Add(now));
        Assert.Equal((0, TimeSpan.FromHours(-3)), (Waiting, Me.ServerTimeInterval));
        Assert.Equal((1, told[0].Kind), (Math.Round((told[1] - told[0]).TotalSeconds, 2), told[1].Kind));
    }

    [Fact]
    public void Sweeps_are_shared_when_a_known_chapter_is_renewed()
    {
        int[] Ask(int chapter, int sweeps)
        {
            BattlePVESingleRPCHelper.GetChapter(chapter);
            Answer(new BattlePVESingleChapter { ChapterId = chapter, LeftMopUpCount = sweeps });
            return [.. Me.ChapterInfoList.Values.Select(known => known.LeftMopUpCount)];
        }

        // The calls build on each other from left to right. A chapter seen for the first time
        // leaves the others as they are, giving 5 and 4; renewing chapter 2 with 3 writes 3 to
        // chapter 1 as well.
        Assert.Equal([[5], [5, 4], [3, 3]], [Ask(1, 5), Ask(2, 4), Ask(2, 3)]);
    }

    [Fact]
    public void Nothing_is_sent_for_a_stage_that_no_table_has()
    {
        BattlePVESingleRPCHelper.BattlePVESingleStart(1, 9999, [], []);
        PvERoomRpcHelper.PvEMatchCreate(MatchType.PvE, 9999, SummonerGroup.Single, [], []);
        Assert.Equal((0, false), (Waiting, UIManager.I.IsLoadingView()));
    }

    [Fact]
    public void Progress_is_counted_on_the_first_open_achievement_of_its_code()
    {
        AchievementRpcHelper.GetAccrueAchievements();
        // The first entry is already rewarded, so the 3 for code 7 goes to the second and the
        // third gets nothing. In the daily list 1 becomes 4 and the 5 stays. Code 8 has no entry,
        // and its 1 is lost.
        Answer(new List<vv_Achievement> { new() { ActionCode = 7, IsReward = true }, new() { ActionCode = 7 }, new() { ActionCode = 7 } });
        Me.vAchievementDailyList = [new() { ActionCode = 7, CurrentCount = 1 }, new() { ActionCode = 7, CurrentCount = 5 }];
        AchievementRpcHelper.ActionList([7, 8], [3, 1]);
        Answer(new List<int>());
        Assert.Equal([0, 3, 0], Me.vAchievementAccumList!.Select(one => one.CurrentCount));
        Assert.Equal([4, 5], Me.vAchievementDailyList.Select(one => one.CurrentCount));
    }

    /// <summary>
    /// With a goal of 5, a count of 4 keeps or returns the guide to LINK, and 5 moves it from LINK
    /// to NOTICE. FINISH waits for the reward before END, and END leads to START only while a later
    /// quest remains. START does not move by itself, even for a completed quest.
    /// </summary>
    [Theory]
    [InlineData(QUEST_STATE.LINK, 4, "", QUEST_STATE.LINK)]
    [InlineData(QUEST_STATE.LINK, 5, "", QUEST_STATE.NOTICE)]
    [InlineData(QUEST_STATE.NOTICE, 4, "", QUEST_STATE.LINK)]
    [InlineData(QUEST_STATE.FINISH, 5, "completed", QUEST_STATE.FINISH)]
    [InlineData(QUEST_STATE.FINISH, 5, "completed rewarded", QUEST_STATE.END)]
    [InlineData(QUEST_STATE.END, 5, "completed rewarded", QUEST_STATE.START)]
    [InlineData(QUEST_STATE.END, 5, "completed rewarded last", QUEST_STATE.END)]
    [InlineData(QUEST_STATE.START, 5, "completed", QUEST_STATE.START)]
    public void The_guide_catches_up_with_its_quest(QUEST_STATE before, int count, string quest, QUEST_STATE after)
    {
        // The words in quest set the flags of the answered quest, and "last" picks 101, the final
        // one of the table. The quest 999 that comes along is in no table and must not change the
        // outcome.
        var (early, guided) = (1, 101);
        l_Quest.List = [new() { Id = early }, new() { Id = guided }];
        QuestHelper.SetCurrentQuestState(before);
        QuestHelper.Meet(new() { QuestId = quest.Contains("last") ? guided : early });
        QuestRpcHelper.CheckOngoingQuest();
        Assert.True(QuestHelper.RequestRpc);
        Answer(new List<vv_Quest>
        {
            new()
            {
                QuestId = quest.Contains("last") ? guided : early, GoalCount = 5, CurrentCount = count,
                Completed = quest.Contains("completed"), IsReward = quest.Contains("rewarded"),
            },
            new() { QuestId = 999 },
        });
        Assert.Equal((after, quest.Contains("last"), false), (QuestHelper.GetCurrentQuestState(), Me.isQuestEmpty, QuestHelper.RequestRpc));
    }

    [Fact]
    public void Each_guild_sync_waits_for_its_own_answers()
    {
        var (mine, other) = (GuildRpcHelper.SyncMyGuildInfo(Player.PlayerId), GuildRpcHelper.SyncMyGuildInfo(99));
        // True from MoveNext means that the sync still waits. The calls go out at the first step,
        // not at creation, so stepping other first makes its call the older one, and the refusal
        // ends other but not mine. Mine then needs two answers, the member and the guild.
        Assert.True(other.MoveNext() && mine.MoveNext());
        Refuse();
        Assert.Equal((false, true), (other.MoveNext(), mine.MoveNext()));
        Answer(new vt_GuildMember { Profile = new() { PlayerId = Player.PlayerId, GuildId = 3 } });
        Assert.True(mine.MoveNext());
        Answer(new vt_Guild { GuildId = 3, Fund = 1000 });
        Assert.False(mine.MoveNext());

        Player.GuildCoin = 120;
        GuildRpcHelper.GuildContributionCoin(50);
        // The answer carries no numbers, so the cache is reckoned on from the amount given: 120
        // coins less 50 leave 70, and the fund of 1000 grows to 1050.
        Answer();
        Assert.Equal((70, 1050), (Player.GuildCoin, Me.GetSelectedGuildInfo()!.Fund));
    }

    [Theory, InlineData(1, 1, true), InlineData(0, 0, true), InlineData(0, 1, false)]
    public void New_post_is_a_present_or_an_unread_letter(int gifts, int readFlag, bool isNew)
    {
        // Starts from the opposite value, so the check proves that the flag was written. Letters
        // are asked for only when there is no present, hence the second answer.
        Me.newPostFlag = !isNew;
        MailRpcHelper.CheckNewPost(0, 10);
        Answer(Enumerable.Repeat(new vt_Gift(), gifts).ToList());
        if (gifts == 0) Answer(new List<vt_Mail> { new() { ReadFlag = readFlag } });
        Assert.Equal((isNew, 0), (Me.newPostFlag, Waiting));
    }

    [Theory, InlineData(3, false, "took 3"), InlineData(0, false, "nothing"), InlineData(0, true, "robbed bare")]
    public void A_theft_is_told_and_uses_up_a_try(int count, bool isRobbedBare, string told)
    {
        // One toast joins two texts: what became of the theft, then the tries left, 4 less 1.
        // Being robbed bare has its own text, chosen over the one for a count of zero.
        Write("1751,{0} left\n1752,took {1}\n1753,nothing\n1770,robbed bare");
        Player.StealCount = 4;
        ThiefRpcHelper.Steal(9, false, EGamePlace.ArenaResult, "Corvin", true);
        Answer(new StealResult { StolenItemId = Me.ListPlayerItem[0].ItemId, StolenItemCount = count, Victim_Excess = isRobbedBare });
        Assert.Equal([$"{told} 3 left"], Toasts);
    }

    /// <summary>
    /// Twelve hours and one minute lead from noon on the test's clock to one minute past midnight
    /// of the next day. The smallest int stands for a ban without end and must not be reckoned as a
    /// time.
    /// </summary>
    [Theory, InlineData(12 * 3600 + 60, "2026 6 2 0 1 0"), InlineData(int.MinValue, "for ever")]
    public void A_banned_player_reads_until_when_and_can_copy_whom_to_ask(int seconds, string end)
    {
        Write("1540,{0}\n1544,{0} {1} {2} {3} {4} {5}\n1562,for ever");
        UserBan.CheckBan(new Orin2Exception { ErrorCode = ContentsErrorCode.InvalidToken });
        // Of the two checks only one leads to a call, since a single answer leaves nothing
        // waiting.
        UserBan.CheckBan(new Orin2Exception { ErrorCode = ContentsErrorCode.AbusingUserPopup });
        Answer(new vBanned { PlayerName = "[FF0000]Ilse", RemainTime = seconds });
        Assert.Equal(0, Waiting);
        Assert.EndsWith(end, Box!.LabelTip4.Text);
        Assert.Contains(Markup.Neutral("[FF0000]Ilse"), Box.Label4Basic.Text);
        Box.Click_ButtonOK();
        Box.Click_ButtonOK();
        Assert.Equal($"{l_SystemVariable.GetData<int>(SystemVariable.ChinaCustomerCenterQQid)}", Clipboard.Text);
    }

    [Theory, InlineData("", false), InlineData("Live", false), InlineData("QA", true)]
    public void Only_testers_are_shown_an_exception(string server, bool isShown)
    {
        OptionInfo.I.Server = server;
        // Read only for its effect: the handler has to exist before the exception is logged, or
        // nothing would react to it.
        _ = UnhandledExceptionHandler.I;
        Host.Expect("a string broke");
        EngineLog.Write(new IOException("a string broke"), "the bow");
        Host.Run();
        Assert.Equal(isShown, Box.Alive());
    }

    /// <summary>
    /// Takes rows of id and text without the header, which is added here. The dictionary is built
    /// after the rows have been loaded.
    /// </summary>
    private static void Write(string texts)
    {
        l_UiMessageEn.LoadFromCSV($"Id,Text\n{texts}");
        l_UiMessageEn.LoadDictionary();
    }
}
