/*
 * Takes whole fights through their possible ends and checks what the result, the next fight and
 * the lobby make of them. Most tests set out, force one condition by writing to the room, the
 * timer or the battle id, and wait for the game state that must follow. Others break a fight
 * before it begins, compare object counts over ten rounds, or try the player's models without a
 * fight. A logged battle error also fails a test when FightTest is disposed, unless the test
 * clears Complaints.
 */
namespace Game.Tests.Battle.Fights;

using GameState = GameStateManager.GameState;

/// <summary>Whole fights as players have them, from setting out to the lobby.</summary>
public sealed class FightTests : FightTest
{
    [Theory, InlineData("the monster falls"), InlineData("the player falls"), InlineData("time runs out")]
    [InlineData("the player gives up")]
    public void The_result_and_the_next_fight_come_when(string happens)
    {
        SetOut();
        Shoot(HitPoint.Head);
        var isWin = happens == "the monster falls";
        // Only a win needs more arrows. In the other cases the hand rests, and the opponent's next
        // hit, the clock or the pause menu has to end the fight within the 40 seconds allowed
        // below.
        if (isWin) PlayToTheEnd();
        else if (happens == "the player falls") (Room.Me!.Status!.health, Room.Me.Status.shield) = (1, 0);
        else if (happens == "time runs out") BattleUIManager.BaseScene.BattleTimer.UpdateTimerData(6);
        else
        {
            GamePause.I.OnPauseButton();
            Host.Run(10);
            GamePause.I.ExitGame();
        }

        Host.Until(() => State == GameState.RESULT, "the result", 40);
        // Running out of time and giving up are defeats in which the player is not dead.
        Assert.Equal((isWin, happens == "the player falls"), (Room.isWin, Room.Me!.Status!.isDead));
        Assert.True(Scenes.Find(isWin ? "Spoils" : "LoseProposalObj").Alive());
        if (!isWin)
            Assert.Equal(happens == "time runs out", Scenes.First<DefeatAdvice>()!.Remains.Text == $"{(int)UI_MESSAGE.ResultTimeUp}");
        // The first stage asks for haste, health and a sure hand.
        Assert.Equal(isWin ? [1, 1, 1] : [0, 0, 0], Cache.Me.GetStar);
        // It brings his first cap, too.
        Assert.Equal(isWin, Cache.Me.ListEquippedPlayerItem.Exists(static item => item.Item.SubCategory == ItemSubCategory.Helmet));

        Leave(isWin ? "Button3" : "Retry");
        AwaitFight();
        // Button3 leads on from stage 1 to stage 2, while Retry stays at 1.
        Assert.Equal(isWin ? 2 : 1, Room.stageId);
        Assert.Empty(AchievementUtil.cachedChapterStarCode);
        // An opponent may ride out of an arrow's way.
        Assert.Contains(Enumerable.Range(0, 3), _ => Shoot(HitPoint.Body).damage > 0);
    }

    [Fact]
    public void An_opponent_is_heard_by_the_steps_of_his_mount()
    {
        SetOut(2);
        var steps = PlayerManager.I.AnyEnemy!.Creature!.GetVehicleInstance()!.Require<SoundBox>();
        Assert.True(steps.IsOn && steps.SoundName.StartsWith("Ani_Run_Horse"));
    }

    /// <summary>The fight runs on behind the box that offers to try again.</summary>
    [Fact]
    public void A_fight_that_ends_a_second_time_is_told_once()
    {
        SetOut();
        var id = PVEDataHelper.BattleId;
        // With a battle id that does not match, the attempt to end the fight leads to the box
        // instead of the result. The right id is put back below, so that the timer's end goes
        // through.
        PVEDataHelper.BattleId = id + 1;
        MainStorage.ClientBattleController!.TryPveSingleEnd();
        var offer = Assert.Single(Scenes.All<Popup_LabelOnlyPopup>(), box => box.IsShow);
        PVEDataHelper.BattleId = id;
        BattleUIManager.BaseScene.BattleTimer.UpdateTimerData(1);
        Host.Until(() => State != GameState.BATTLE, "the end");
        // The second end has to close the box by itself. A late OK on the closed box must neither
        // show it again nor keep the result from coming.
        Assert.False(offer.IsShow);
        offer.Click_ButtonOK();
        Assert.False(offer.IsShow);
        Host.Until(() => State == GameState.RESULT, "the result", 20);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_face_answers_to_a_key_for_developers_only(bool isDeveloper)
    {
        DeveloperBuild.IsOn = isDeveloper;
        var face = ModelManager.I.MyCharacter!.SkeletalSceneObject;
        // Taken from its parent and switched on, so that the model is active in the scene when the
        // key comes.
        face.Transform.MoveUnder(null, false);
        face.IsActive = true;
        Host.Key(Key.U);
        Assert.Equal(isDeveloper, face.Require<PlayerAnimationFacial>().CurrentClip == "face1anim");
    }

    [Theory, InlineData(1, true), InlineData(2, false)]
    public void A_mount_with_a_real_shadow_loses_its_painted_one(int quality, bool isKept)
    {
        OptionInfo.I.Quality = quality;
        var mount = ModelManager.I.MyCharacter!.vehicleModel!.SkeletalSceneObject;
        var spot = mount.Require<VehicleRunEffect>().ShadowFx!;
        // Switched on first, so that a spot found off afterwards was switched off by SetVehicle.
        spot.IsActive = true;
        new SceneObject("Rider").Add<TheCharacter>().SetVehicle(mount.Transform);
        Assert.Equal(isKept, spot.IsActive);
    }

    /// <summary>Whoever plays on finds nothing left of the fights before.</summary>
    [Fact]
    public void Ten_fights_in_a_row_leave_nothing_behind()
    {
        KeepWeatherFair();
        var counts = new List<LifeCount>();
        for (var i = 0; i < 10; i++)
        {
            SetOut();
            PlayToTheEnd();
            GoToLobby();
            counts.Add(CensusOfTheLobby());
        }
        // The first round counts too. One object left behind per fight would give ten different
        // counts instead of one.
        Assert.Single(counts.Distinct());
    }

    [Fact]
    public void A_fight_that_cannot_be_loaded_leads_back_to_the_lobby()
    {
        var arrows = Cache.Me.SelectedPlayer!.GoldenArrow;
        StageStart.Begin(l_Stage.Find(1)!, static failure => throw failure);
        // No monster has this id, so creating the players fails while the fight loads. SetOut
        // would not do here, because it waits for a BATTLE state that does not come.
        Cache.Me.PVESingleStartInfo!.BattlePlayerList.Find(player => player.isMonster)!.monsterId = 7000;
        Host.Expect("l_Monster(7000) Not Found");
        AwaitLobby();
        Assert.Contains(Complaints, text => text.Contains("CreatePlayers Error"));
        // Dispose fails the test on any complaint left, so the expected ones are cleared once they
        // have been checked.
        Complaints.Clear();
        Assert.Equal((RpcExceptionHandling.GetErrorString(1), arrows), (OpenBox()!.Label1Basic.Text, Cache.Me.SelectedPlayer.GoldenArrow));
        OpenBox()!.Click_ButtonOK();

        SetOut();
        // An opponent may ride out of an arrow's way.
        Assert.Contains(Enumerable.Range(0, 3), _ => Shoot(HitPoint.Body).damage > 0);
    }

    [Fact]
    public void A_fight_that_is_broken_off_before_its_banner_ends_never_begins_and_stays_paid()
    {
        StageStart.Begin(l_Stage.Find(1)!, static failure => throw failure);
        // The opponent exists and the loading screen is gone, but the battle has not started: the
        // gap in which it is broken off.
        Host.Until(() => PlayerManager.I.AnyEnemy is not null && !LoadingViewerUtil.IsBattleLoading, "the banner");
        var hasBegun = false;
        BattleAllEvent.EvtBattleStart += () => hasBegun = true;
        BattleSceneManager.Manager!.ForceEndBattle();
        AwaitLobby();
        Assert.False(hasBegun);

        // The ride that fails next gives back what it has cost itself, and a duel costs none.
        var arrows = Cache.Me.SelectedPlayer!.GoldenArrow;
        DuelStart.Begin();
        // Set after Begin, so that the duel is already under way when its map cannot be found.
        Cache.Status.pvpMapId = 999;
        Host.Expect("No Map0");
        AwaitLobby();
        // The arrows were counted after the broken stage had been paid for. Were its price given
        // back by mistake now, the number would be higher.
        Assert.Equal(arrows, Cache.Me.SelectedPlayer.GoldenArrow);
        Assert.True(OpenBox());
    }
}
