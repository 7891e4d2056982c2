/*
 * Covers what a player is taught: the first battle with bow or crossbow, the hints in a real
 * fight, the two training stages and the tips before a first great beast or duel. The tests bring
 * the account into the state that calls for a lesson, let Learn carry the lesson to a given phase,
 * and check there what the player sees or may do. Lesson holds static state that outlasts a
 * battle, so several tests also check that it is reset. Where the disk itself matters, a new
 * AccountFile reads it.
 */
using Game.Tests.Login;
using static Game.Tutorial.BattleTutorial;

namespace Game.Tests.Battle.Fights;

public sealed class FirstLessonTests : LessonTest
{
    [Theory, InlineData("Tradition", OptionInfo.OnlyGyro), InlineData("Simple", OptionInfo.OnlyJoystick)]
    public void ANewPlayerMustChooseAndComesBackTaught(string way, int mode)
    {
        var statistics = new NotingPort();
        ArriveUntaught();
        // Escape must not get round the choice: Choose needs the popup still to be there.
        Host.Key(Key.Escape);
        Choose(way);
        // In place before the first part is announced, since the list at the end begins with
        // Xinshou1_Begin.
        AnalyticsUtil.Service = statistics;
        for (var step = 0; step <= (int)BattleTutorialPhase.HeadShotPullText; step++)
        {
            // The two ways have a phase each. The larger one tells how far the lesson is, and >=
            // accepts a step that has already been passed.
            Learn(() => Math.Max((int)Lesson.TutorialPhase, (int)Lesson.TutorialJoystickPhase) >= step, $"step {step}");
            // Keys that mean something elsewhere must not disturb a step. If one did, the lesson
            // would stall or the five shots counted below would not come out right.
            foreach (var wrong in new[] { Key.Escape, Key.D1, Key.Q, Key.F }) Host.Key(wrong);
        }
        Learn(() => Lesson.TutorialStart && Room.BattleFiredSkillList.Count == 5, "the last shot");
        Assert.Equal(HitPoint.Head, Room.BattleFiredSkillList[^1].hitPoint);
        Assert.All(Room.BattleFiredSkillList, shot => Assert.True(Room.IsMe(shot.sourceId)));
        // The last shot alone does not finish the lesson; the account is marked only after the
        // end.
        Assert.False(Saved.Account.IsFinishedTutorial);

        Learn(() => !Lesson.TutorialStart, "the end");
        AwaitLobby();
        Assert.True(new AccountFile(SavedAccount.Folder).Load().Account.IsFinishedTutorial);
        Assert.Equal((mode, true, null), (OptionInfo.I.Mode, Cache.Me.HasLobbyStarted, Lesson.NavigationArrowOn));
        Assert.Equal(0, Saved.Selected.ArenaWins);
        // His first real fight finds them in the saddlebags.
        Assert.Equal([SkillIds.Dumpling, SkillIds.RiceBall], ActionItemHelper.GetUseItemList());
        var kind = mode == OptionInfo.OnlyJoystick ? "Joystick_" : "";
        // Six parts with a begin and an end each make twelve events, in this order. For the
        // crossbow they run from #Joystick_Xinshou1_Begin to #Joystick_Xinshou6_Completed.
        Assert.Equal(Enumerable.Range(1, 6).SelectMany(part => new[] { $"#{kind}Xinshou{part}_Begin", $"#{kind}Xinshou{part}_Completed" }),
            statistics.Calls.Where(call => call.Contains("Xinshou")).Select(call => call.Split(' ')[1]));
    }

    [Fact]
    public void AWeakShotIsOnlyWarnedOfAndNothingIsSavedHalfWay()
    {
        ArriveUntaught();
        Choose("Tradition");
        Learn(() => Lesson.TutorialPhase == BattleTutorialPhase.UserFullShot, "the first shot");
        // Let go too early for a full draw, the shot must leave the phase where it was and only
        // bring up the warning.
        Host.Hold(Key.Space, true);
        Host.Run(6);
        Host.Hold(Key.Space, false);
        Host.Run(10);
        Assert.Equal((BattleTutorialPhase.UserFullShot, true), (Lesson.TutorialPhase, Scenes.First<StepPanel>()!.WarnObj.IsActive));
        Assert.False(new AccountFile(SavedAccount.Folder).Load().Account.IsFinishedTutorial);
    }

    [Fact]
    public void WhoWasTaughtTheCrossbowIsToldHowABowShootsAndOfHisArrowsUntilHeKnows()
    {
        FightHints.NoteTaught(isCrossbow: true);
        SetOut();
        // Enough health that the four body shots below do not end the fight.
        Room.Enemy!.Status!.health = Room.Enemy.Ability!.CalcHealth = 100_000;
        var hints = Scenes.First<FightHints>()!;
        // He knows the crossbow and now holds a bow, so the hint on drawing shows and the one on
        // the trigger does not.
        Assert.Equal((true, false, true), (hints.Draw.IsActive, hints.Trigger.IsActive, hints.Arrows.IsActive));
        for (var shot = 0; shot < 3; shot++) Shoot(HitPoint.Body);
        // A provision is no arrow.
        Room.BattleFiredSkillList.Add(new() { sourceId = Room.MyPlayerId, skillId = SkillIds.ArrowRain });
        Host.Run(2);
        // Three plain shots prove that he can draw, but not that he knows his special arrows.
        Assert.Equal((false, true), (hints.Draw.IsActive, hints.Arrows.IsActive));
        Assert.Equal(UI_MESSAGE.AdviceArrows, DefeatAdvice.Choose(Room, Room.Stage!, false));

        Host.Key(Key.D1);
        Shoot(HitPoint.Body);
        Assert.False(hints.Arrows.IsActive);
        // Who gives up has not fallen with it.
        Assert.NotEqual(UI_MESSAGE.AdviceFood, DefeatAdvice.Choose(Room, Room.Stage!, false));
        Room.Me!.Status!.health = 0;
        // The advice on food needs both a fallen player and a dumpling left over. Health 0 gives
        // the first; taking one from the count below removes the second.
        Assert.Equal(UI_MESSAGE.AdviceFood, DefeatAdvice.Choose(Room, Room.Stage!, false));
        Room.Me!.SkillList!.Find(row => row.skillId == SkillIds.Dumpling)!.skillCount--;
        Assert.NotEqual(UI_MESSAGE.AdviceFood, DefeatAdvice.Choose(Room, Room.Stage!, false));
    }

    [Fact]
    public void WhoHasPlayedSinceBeforeTheseHintsIsSparedThem()
    {
        // A rewarded quest of this kind marks a player with experience, and the hints are then not
        // created at all.
        Cache.Me.vQuestList = [new() { ActionCode = (int)QuestCode.UseSkillArena, IsReward = true }];
        SetOut();
        Assert.False(Scenes.First<FightHints>());
    }

    [Theory, InlineData(0), InlineData(1)]
    public void HintsLeaveEitherHandItsControls(int leftHandMode)
    {
        OptionInfo.I.LeftHandMode = leftHandMode;
        SetOut();
        var hint = Scenes.First<FightHints>()!.Draw.Require<Widget>();
        var controls = new Component[] { BattleUIManager.BaseScene.SkillSlot, BattleUIManager.I.ArrowLoader! }
            .SelectMany(part => part.AllBelow<Sprite>(inactive: true)).ToList();
        // Without this an empty list of controls would let the next check pass for nothing.
        Assert.True(controls.Count > 5);
        // Selecting the names makes a failure tell which control is covered. Edges that only touch
        // do not count: a hint that ends at X = 100 leaves room for a control that begins there.
        Assert.Empty(controls.Where(control => Overlap(hint.Corners, control.Corners)).Select(control => control.Owner.Name));

        // From the lower left to the upper right.
        static bool Overlap(Vec3[] a, Vec3[] b) => a[0].X < b[2].X && b[0].X < a[2].X && a[0].Y < b[2].Y && b[0].Y < a[2].Y;
    }

    [Fact]
    public void PlayedAgainItKeepsTheOptionsAndCanBeLeft()
    {
        EnterLobby(EGameState.Login);
        AwaitLobby();
        // Kept to show at the end that playing the lesson again did not replace the player's data.
        var me = Cache.Me;
        UIManager.BaseScene!.ShowPopUpType(EPopUpType.BattleTutorialChoosePopup);
        Choose("Simple");
        Learn(() => Lesson.TutorialJoystickPhase == BattleTutorialJoystickPhase.UserThreeShot, "three bolts");
        Host.Until(() => Lesson.needToArrowLoader, "the trigger");
        var hud = BattleUIManager.BaseScene;
        Assert.Equal((false, true), (hud.BowAim.Owner.InScene, hud.CrossBowAim.Owner.InScene));
        var before = AccelerometerCamera.I.LocalRotation.Y;
        Host.Drag("DragObj", new(200, 0));
        Host.Run(15);
        Assert.True(AccelerometerCamera.I.LocalRotation.Y > before + 3, "the left button drags the view, whatever the options say");
        Host.Press("NoTutorialReady");
        Host.Run(10);
        OpenBox()!.Click_ButtonOK();
        AwaitLobby();
        // The crossbow lesson ran with the joystick, so finding OnlyGyro again shows that the
        // player's own option came back. The view must be free as well, or the next fight could
        // not be aimed.
        Assert.Equal((me, OptionInfo.OnlyGyro, false), (Cache.Me, OptionInfo.I.Mode, Lesson.StopCameraMove));
        SetOut();
        Assert.NotNull(Shoot(HitPoint.Body));
    }

    [Fact]
    public void AFirstBattleThatCannotBeBuiltLeadsIntoTheLobby()
    {
        ArriveUntaught();
        Host.Expect("No Map");
        Choose("Tradition");
        // Comes after Choose, which sets the battle going, and before the map is looked up, so
        // that building it fails.
        Cache.Status.pvpMapId = 999;
        Host.Until(() => !Lesson.TutorialStart, "the way back");
        AwaitLobby();
    }

    [Theory, InlineData("Bow", 81), InlineData("Crossbow", 82)]
    public void ATrainingStageLendsItsWeaponAndGivesWhatItShows(string weapon, int stageId)
    {
        var stage = l_Stage.Find(stageId)!;
        var before = Prizes();
        EnterLobby(EGameState.Ectype);
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the training screen");
        Host.Run(10);
        Host.Press(weapon);
        Host.Press(TutorialButtonName.StarTutorialBattle);
        Learn(() => Scenes.First<StepPanel>().OrNull()?.SubTitle.key == "TuTorialTip_59", "the last step");
        // Checked at the last step, while the lent weapon is still in the player's hands.
        Assert.Equal(weapon == "Bow", PlayerManager.I.RepPlayer is TheLocalBow);
        Learn(() => State == GameStateManager.GameState.RESULT, "the result");
        // The two rewards the stage shows are counted together, so one of each makes two more than
        // before.
        Assert.Equal(before + 2, Prizes());

        Host.Until(() => Scenes.First<PVEResultForm>(), "the result's screen");
        Scenes.First<PVEResultForm>()!.OnButton1();
        Assert.Equal(0, Cache.Me.DirectGoStageId);

        int Prizes() => Saved.Selected.Items
            .Where(item => item.ItemId == stage.RewardShow1 || item.ItemId == stage.RewardShow2).Sum(item => item.Count);
    }

    [Fact]
    public void ATrainingThatWasBrokenOffLendsNothingToTheNextStage()
    {
        Lesson.IsBowEctype = false;
        SetOut(82);
        // Makes the map the place to return to, which is where the wait below expects the player
        // after the break.
        GameManager.I.SetGameState(EGameState.WorldMap);
        BattleSceneManager.Manager!.ForceEndBattle();
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the map");
        SetOut();
        // Stage 82 lent a crossbow. An ordinary stage must give the bow back and show no panel of
        // lesson steps.
        Assert.Equal((true, false), (PlayerManager.I.RepPlayer is TheLocalBow, Scenes.First<StepPanel>().Alive()));
    }

    [Fact]
    public void NewArmsHoldAFullDrawForAsLongAsTheLessonWants()
    {
        Lesson.StartBattleTutorial();
        Learn(() => Lesson.TutorialPhase == BattleTutorialPhase.FullShot, "the page on drawing");
        var old = PlayerManager.I.RepPlayer;
        PlayerManager.I.TutorialSetting();
        Learn(() => Lesson.TutorialPhase == BattleTutorialPhase.UserFullShot, "the first shot");
        // New arms mean a new player object. The old one must take its display along, or two
        // CharacterHUDs would remain.
        Assert.NotSame(old, PlayerManager.I.RepPlayer);
        Assert.Single(Scenes.All<CharacterHUD>());

        Lesson.DidntUnstable = true;
        Host.Run(10);
        Host.Hold(Key.Space, true);
        // Fifteen seconds on the game's clock; the limit of 20 on the wait leaves room for them.
        var end = Clock.Now + 15;
        Host.Until(() => Clock.Now > end, "a long hold", 20);
        Assert.Empty(MyShots());
        // Space is still held, so the shot that follows comes from the arm giving way and not from
        // letting go.
        Lesson.DidntUnstable = false;
        Host.Until(() => MyShots().Count == 1, "the arm to give way");
    }

    [Fact]
    public void TheLessonCanTakeTheCrossbowAwayAndFireANewPad()
    {
        Lesson.TutorialIsBow = false;
        Lesson.StartBattleTutorial();
        Learn(() => Lesson.needToArrowLoader, "the trigger");
        var crossbow = (TheLocalCrossbow)PlayerManager.I.RepPlayer!;
        Host.Until(() => crossbow.CanFire, "the bolt");
        PlayerManager.I.TutorialCrossBowStateReset();
        BattleUIManager.I.ChangeArrowLoaderForTutorial();
        // Time enough for a new bolt, which must not come until the lesson zooms in again.
        Host.Run(120);
        Assert.False(crossbow.CanFire);

        PlayerManager.I.TutorialCrossbowZoomIn();
        Host.Until(() => crossbow.CanFire, "the next bolt");
        // Single also proves that the old pad is gone and not merely covered by the new one.
        var (panel, pad) = (Scenes.First<FirstBattlePanel>()!, Assert.Single(Scenes.All<UIArrowLoaderCrossBow>()));
        var place = pad.Transform.Position;
        panel.PutLoader(pad.Owner);
        panel.PutSlot(pad.Owner);
        // The pad has to be drawn above the panel without being moved from its place.
        Assert.True(pad.Require<Panel>().Depth > panel.Require<Panel>().Depth && pad.Transform.Position == place);
        pad.TutorialFire();
        Host.Until(() => MyShots().Count == 1, "the shot");
    }

    [Fact]
    public void TheFirstGreatBeastWaitsForItsTips()
    {
        // Lessons are skipped unless a test asks for them.
        TutorialManager.I.SkipsLessons = false;
        // Only presses start: SetOut would wait for a battle that the tips hold back.
        PressStart(9);
        Host.Until(() => Scenes.First<Tutorial_Popup_BossBattle>().OrNull()?.TutorialObj.IsActive == true, "the tips", 30);
        Host.Key(Key.Escape);
        for (var page = 0; page < 6; page++)
        {
            Host.Run(30);
            // Checked before each press, so the fight may begin only after the sixth page, and
            // Escape has not closed the tips.
            Assert.NotEqual(GameStateManager.GameState.BATTLE, State);
            Host.Press("Foot/Next");
        }
        AwaitFight();
        Assert.True(TutorialManager.I.CheckTutorial(TutorialCode.SkillCancel));
    }

    [Theory, InlineData((TutorialCode)0), InlineData(TutorialCode.Skill | TutorialCode.Arena | TutorialCode.Enchant)]
    public void TheFirstDuelWaitsForItsTipsWhichTakeNoOtherLessonsPlace(TutorialCode had)
    {
        const int LongReading = 4000;
        // Saved and cached account get the same flags, so that neither brings back a lesson the
        // other counts as done.
        Saved.Account.FinishedTutorial = Cache.Me.Account.FinishedTutorial = (int)had;
        TutorialManager.I.SkipsLessons = false;
        DuelStart.Begin();
        Host.Until(() => Scenes.First<Tutorial_Popup_UseShield>().OrNull()?.TutorialObj.IsActive == true, "the tips", 30);
        // However long he reads, the tips must still be there for the three presses that follow.
        Host.Run(LongReading);
        for (var page = 0; page < 3; page++) Host.Press("Foot/Next");
        AwaitFight();
        // The flags are combined, not replaced: from 0 only Battle is set, and from Skill, Arena
        // and Enchant those three remain beside it.
        Assert.Equal((had | TutorialCode.Battle, false), ((TutorialCode)Saved.Account.FinishedTutorial, Tutorial_Popup_UseShield.IsDue));
    }

    /// <summary>
    /// Clears the mark in the saved and the cached account and saves it before entering the lobby,
    /// which offers the choice only to the untaught.
    /// </summary>
    private void ArriveUntaught()
    {
        Saved.Account.IsFinishedTutorial = Cache.Me.Account.IsFinishedTutorial = false;
        Saved.Save();
        EnterLobby(EGameState.Login);
        Host.Until(() => Scenes.First<BattleTutorialChoosePopup>(), "the choice");
    }
}
