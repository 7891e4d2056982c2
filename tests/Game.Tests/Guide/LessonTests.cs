namespace Game.Tests.Guide;

public sealed class LessonTests() : GuidedTest(isOnline: true)
{
    private static TestServer Server => TestServer.Running!;

    public enum Ending { Finished, Skipped, Refused, Broken }

    [Theory]
    [InlineData(TutorialCode.Enchant, 4, Ending.Finished)]
    [InlineData(TutorialCode.Enchant, 4, Ending.Skipped)]
    [InlineData(TutorialCode.Enchant, 4, Ending.Refused)]
    [InlineData(TutorialCode.Enchant, 6, Ending.Broken)]
    [InlineData(TutorialCode.Evolve, 3, Ending.Finished)]
    [InlineData(TutorialCode.Evolve, 3, Ending.Broken)]
    [InlineData(TutorialCode.Evolve, 4, Ending.Skipped)]
    [InlineData(TutorialCode.Exchange, 9, Ending.Finished)]
    [InlineData(TutorialCode.Exchange, 3, Ending.Broken)]
    [InlineData(TutorialCode.Exchange, 11, Ending.Skipped)]
    [InlineData(TutorialCode.Skill, 4, Ending.Broken)]
    public void However_a_lesson_ends_the_player_has_his_own_things_and_the_screen_back(TutorialCode code, int step, Ending ending)
    {
        EnterLobby();
        var before = Belongings();
        Begin(code);
        FollowLesson(step);
        Host.Key(Key.Escape);
        Host.Press(new Vec2(40, Window.Height - 36));
        Pass(0.5f);
        Assert.True(Lessons.IsPlaying && Lessons.CurStep == step, $"Step {Lessons.CurStep}");
        Assert.DoesNotContain(Root.topHud!.AllBelow<Button>(), way => way.IsOn);

        if (ending == Ending.Refused) Server.Next("FinishedTutorials").Refuse(ContentsErrorCode.UnknownUser);
        if (ending == Ending.Skipped) Host.Press("UI_Basic_Button_Skip_Btn");
        else if (ending == Ending.Broken) SkillNotice.Tell("Something has failed");
        else FollowLesson();
        Pass(3);

        Assert.False(Lessons.IsPlaying || Scenes.First<TutorialPopupSystem>());
        Assert.Equal(ending is Ending.Finished or Ending.Skipped, ((TutorialCode)Account.Account.FinishedTutorial).HasFlag(code));
        Assert.Equal(before, Belongings());
        Assert.True(Scenes.First<ForgeForm>().OrNull()?.Target.ItemUiid is null or > 0);
        Assert.DoesNotContain(Scenes.First<ItemShelf>().OrNull()?.Items ?? [], item => item.ItemUiid < 0);
        Assert.DoesNotContain(Root.topHud!.AllBelow<BoxCollider>(), area => !area.IsOn);
        Assert.DoesNotContain(Root.topHud!.AllBelow<Button>(), way => !way.IsOn);
        Assert.DoesNotContain(Server.Calls, call => call.Name is "Enchant" or "Evolution" or "SellItemList" or "BuyExchangeItem");
    }

    [Theory, InlineData(TutorialCode.Enchant), InlineData(TutorialCode.Evolve), InlineData(TutorialCode.Exchange)]
    public void Who_can_pay_sees_his_own_money_all_through_a_lesson(TutorialCode code)
    {
        (Account.Selected.Player.Gold, Account.Selected.Player.FragmentCount) = (50_000, 500);
        Server.SignIn();
        EnterLobby();
        Begin(code);
        for (var step = 1; Lessons.IsPlaying; step++)
        {
            Assert.Equal((50_000, 500), (Me.SelectedPlayer!.Gold, Me.SelectedPlayer.FragmentCount));
            FollowLesson(step);
        }
    }

    /// <summary>Nothing in a lesson hears but its own control.</summary>
    [Fact]
    public void Whoever_closes_the_window_in_a_lesson_while_the_disk_is_full_can_answer()
    {
        EnterLobby();
        Begin(TutorialCode.Enchant);
        GameManager.I.StartRoutine(GameClosePopup.CreateClosePopup());
        Pass(1);
        Assert.False(Lessons.IsPlaying);
        Host.Press("Stay");
        Host.Until(() => GameClosePopup.closePopup == null, "the answer");
    }

    [Theory, InlineData(TutorialCode.Enchant), InlineData(TutorialCode.Evolve)]
    public void The_smith_teaches_with_the_kind_of_weapon_that_the_player_rides_with(TutorialCode code)
    {
        const int Crossbow = 21057;
        vt_PlayerCostume.Equip(Account.Selected.Costume, Account.Selected.Give(Crossbow, 1, Account));
        Server.SignIn();
        EnterLobby();
        Begin(code);
        Assert.Equal(ItemSubCategory.Crossbow, Scenes.First<ForgeForm>()!.Target.Item.SubCategory);
        FollowLesson();
        Assert.True(Lessons.CheckTutorial(code));
    }

    [Theory]
    [InlineData(TutorialCode.Skill)]
    [InlineData(TutorialCode.Enchant)]
    [InlineData(TutorialCode.Evolve)]
    [InlineData(TutorialCode.Exchange)]
    public void What_a_step_speaks_of_is_framed(TutorialCode code)
    {
        EnterLobby();
        Begin(code);
        foreach (var (step, wanted) in Lessons.CurrentTutorialUIBase!.TutorialInfo.Steps.Index())
        {
            if (wanted.BoxIndicator == "") continue;
            FollowLesson(step);
            Host.Until(
                () => Root.AllBelow<Tutorial_Indicator>().Any(it => it.BoxPanel.Owner.InScene), $"a frame round {wanted.BoxIndicator}", 4);
        }
    }

    [Fact]
    public void A_team_that_takes_him_in_during_a_lesson_waits_for_its_end()
    {
        EnterLobby();
        Begin(TutorialCode.Arena);
        var team = Server.World["Batu"].Team!;
        team.TakeIn(Server.Player);
        Pass(1);
        Assert.Equal((true, false), (Lessons.IsPlaying, TeamRoomPopup.IsAlive));
        Lessons.TutorialPopupSystemObj!.Stop();
        Pass(3);
        Assert.True(TeamRoomPopup.IsAlive);
    }

    [Fact]
    public void A_card_takes_a_slow_click_in_a_lesson_too()
    {
        EnterLobby();
        Begin(TutorialCode.Enchant);
        FollowLesson(2);
        Host.Until(() => Shown.OrNull()?.Get<ClickController>() is var card && card, "the card");
        Host.PointAt(PlaceOf(Shown!));
        Host.HoldButton(true);
        Pass(0.5f);
        Host.HoldButton(false);
        Pass(0.4f);
        Assert.Equal(3, Lessons.CurStep);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_arrow_that_is_learned_in_the_lesson_stays_learned_beside_the_one_that_he_had(bool hasArrows)
    {
        if (!hasArrows) Account.Selected.SkillPages = [[]];
        Server.SignIn();
        EnterLobby();
        var second = ArrowsInSlots[1];
        Begin(TutorialCode.Skill);
        FollowLesson();
        Server.SignIn();
        Assert.True(Lessons.CheckTutorial(TutorialCode.Skill));
        Assert.Equal([TutorialUISkill.Taught, second], ArrowsInSlots);
    }

    [Fact]
    public void Whoever_skips_the_lesson_about_arrows_keeps_those_that_he_had()
    {
        EnterLobby();
        var before = ArrowsInSlots;
        Assert.DoesNotContain(null, before);
        Begin(TutorialCode.Skill);
        Host.Press("UI_Basic_Button_Skip_Btn");
        Pass(3);
        Assert.Equal(before, ArrowsInSlots);
        Server.SignIn();
        Assert.Equal(before, ArrowsInSlots);
    }

    [Theory]
    [InlineData(TutorialCode.Guild, EFormType.GuildForm)]
    [InlineData(TutorialCode.RivalRanking, EFormType.RivalRankingViewPopup)]
    public void A_lesson_that_follows_an_announcement_leads_to_its_screen(TutorialCode code, EFormType screen)
    {
        WantLessons(code);
        Account.Selected.QuestsDone = l_Quest.List.ConvertAll(quest => quest.Id);
        Account.Selected.Player.Level = Me.SelectedPlayer!.Level = UIHelper.GetSystemVariable(SystemVariable.GuildJoinNeedLevel);
        if (code == TutorialCode.Guild) Me.OpenGuild = true;
        else
        {
            Me.CachedRivalRankingInfo = new() { State = RivalRankingState.Join };
            Server.Player.Service<RankingService>().RivalState = RivalRankingState.Start;
        }
        EnterLobby();
        Host.Until(() => Root.currentForm is ContentsEventPopup or RivalRankingStartPopup, "the announcement");
        Pass(3);
        Host.Key(Key.Escape);
        Host.Until(() => Shown != null, "the first step");
        FollowLesson();
        Assert.Equal(screen, Root.currentForm!.Type);
        Assert.True(((TutorialCode)Account.Account.FinishedTutorial).HasFlag(code));
        Pass(1);
        Host.Key(Key.Escape);
        Pass(1);
        Host.Press(TutorialButtonName.ArenaButton);
        Host.Until(() => BattleSettingPopup.IsAlive, "an answer to the press");
    }

    [Fact]
    public void A_screen_that_opens_while_the_end_is_reported_does_not_bring_the_lesson_back()
    {
        EnterLobby();
        Begin(TutorialCode.Arena);
        Lessons.TutorialPopupSystemObj!.Stop();
        Lessons.PlayTutorial();
        Pass(1);
        Assert.False(Lessons.IsPlaying || Scenes.First<TutorialPopupSystem>());
    }

    [Fact]
    public void A_lesson_whose_control_does_not_come_gives_up()
    {
        EnterLobby();
        Begin(TutorialCode.RivalRanking);
        FollowLesson(1);
        LobbyPopupController.MainForm!.RivalRankingObj.IsActive = false;
        Pass(10);
        Assert.False(Lessons.IsPlaying || Lessons.CheckTutorial(TutorialCode.RivalRanking));
    }

    [Fact]
    public void A_mask_gives_back_what_it_has_lifted()
    {
        EnterLobby();
        var bag = Root.GetButton(TutorialButtonName.InvenButton)!;
        var (menu, ended) = (bag.Transform.Parent!, 0);
        var order = menu.Children.ToList();
        TutorialMask.CreateMask(new() { objs = [new() { Obj = bag.Owner }], TouchNext = true }, () => ended++);
        Pass(0.2f);
        Assert.False(bag.IsOn || bag.Transform.Parent == menu);
        Host.Press(new Vec2(640, 360));
        Assert.True(ended == 1 && bag.IsOn && menu.Children.SequenceEqual(order));
    }
}
