/*
 * Runs fights with a plain, a repeating and a paired crossbow and checks when a trigger counts,
 * which hand shoots and what the magazine shows. SetOutWith puts the weapon on and starts the
 * stage, AwaitBolt runs frames until the crossbow can fire, and a key, a button or the automatic
 * archer then lets go. The outcome is read from three places that have to agree: the crossbow's
 * state, the room's record of shots and the bolts displayed.
 */
namespace Game.Tests.Battle.Fights;

using SkillState = TheLocalCrossbow.SkillState;

/// <summary>The three kinds of crossbow in running fights.</summary>
public sealed class CrossbowTests : FightTest
{
    private const int Plain = 21057, Repeater = 21076, Pair = 21095;

    private static SkillState Now => Hand.Crossbow.GetCurState();
    private static UIAimZoom Aim => BattleUIManager.BaseScene.AimZoom;
    private static int BoltsShown => Aim.CrossbowBullets.Count(bolt => bolt.InScene);
    private static CharacterHUD Arms => Scenes.All<CharacterHUD>().Single();

    [Theory, InlineData(Plain, false), InlineData(Repeater, true), InlineData(Pair, false)]
    public void Each_kind_wins_a_stage(int weapon, bool usesButton)
    {
        Hand.UsesButton = usesButton;
        SetOutWith(weapon, 2);
        Play(() => State != GameStateManager.GameState.BATTLE, "the end");
        Assert.True(Room.isWin);
        Assert.All(MyShots(), shot => Assert.True(shot.isFullShot));
        // Distinct instance ids show that no shot was recorded twice.
        Assert.Equal(MyShots().Count, MyShots().DistinctBy(shot => shot.skillInstanceId).Count());
        Assert.Equal(MyShots().Count, BattleUIManager.I.ArrowLoader!.ShootTimes.Count);
        PlayToTheEnd();
        GoToLobby();
    }

    /// <summary>What the row below the aim shows before each shot, and the hand that shoots, which is the one that kicks.</summary>
    [Theory]
    [InlineData(Plain, "0L 0L 0L 0L 0L 0L"), InlineData(Repeater, "4L 3L 2L 1L 4L 3L"), InlineData(Pair, "4L 3R 2L 1R 4L 3R")]
    public void A_magazine_is_emptied_and_filled_again(int weapon, string course)
    {
        SetOutWith(weapon);
        var seen = new List<string>();
        // Each entry is the number of bolts shown before the shot and the hand that shot. The pair
        // changes hands while its row falls from 4 to 1, and the fifth shot shows 4 again after
        // the reload. The plain one shows no row at all.
        for (var i = 0; i < 6; i++)
        {
            AwaitBolt();
            Assert.True(Holds(Arms.linkPointCbArrowL));
            var shown = BoltsShown;
            Host.Key(Key.Space);
            // The left groove was full just before, so if it is empty now the left hand has shot,
            // otherwise the right.
            var isLeft = !Holds(Arms.linkPointCbArrowL);
            seen.Add($"{shown}{(isLeft ? 'L' : 'R')}");
            Host.Run();
            var kicked = Arms.Transform.ChildStarting(isLeft ? "Bip001 L Hand" : "Bip001 R Hand")!;
            Assert.True(kicked.ChildStarting("Cord")!.LocalPosition.X > 0.1f, $"the string of shot {i} did not move");
        }
        Assert.Equal(course, string.Join(' ', seen));
    }

    [Theory, InlineData(Plain), InlineData(Repeater), InlineData(Pair)]
    public void A_trigger_pulled_too_early_or_in_the_pause_does_no_harm(int weapon)
    {
        SetOutWith(weapon);
        var magazine = Room.arrowMaxMagazine;
        var refused = new HashSet<SkillState>();
        // Goes on for one shot more than the magazine holds, so that a reload is passed on the
        // way: a magazine of 4 gives five shots.
        while (MyShots().Count <= magazine)
        {
            // Add is true only the first time a state is met, so the triggers are tried once in
            // each state that is not ready.
            if (Now != SkillState.READY_TO_FIRE && refused.Add(Now)) AssertNoShot(PullEveryTrigger);
            else if (Hand.Crossbow.CanFire) Host.Press("featherBtn");
            else Host.Run();
        }
        // Without this the test could pass without having tried a trigger while zooming in or
        // reloading.
        Assert.Superset(new HashSet<SkillState> { SkillState.ZOOMIN, SkillState.RELOAD }, refused);

        AwaitBolt();
        GamePause.I.OnPauseButton();
        Host.Run(2);
        AssertNoShot(() =>
        {
            Host.Key(Key.Space);
            BattleUIManager.I.ArrowLoader!.Below<Button>()!.Pressed.Call();
            GamePause.I.OnResumeButton();
            // These frames after the pause would bring out a press that had been stored during it.
            Host.Run(20);
        });
        Assert.True(Shoot(HitPoint.Body).damage > 0);

        void PullEveryTrigger()
        {
            Assert.False(BattleUIManager.I.TouchCrossbowTrigger(false));
            BattleUIManager.I.InvokeInputByReplay(ReplayManager.EUiKind.CrossBow, 0);
            Host.Key(Key.Space);
        }
    }

    [Fact]
    public void A_key_that_is_held_early_shoots_once()
    {
        SetOutWith(Pair);
        Host.Hold(Key.Space, true);
        // The key goes down before the crossbow is ready and stays down for three seconds: it may
        // release the first bolt, but not the second.
        Host.Run(90);
        Assert.Single(MyShots());
    }

    /// <summary>
    /// The pair holds four bolts. After the first shot a blow breaks the movement off and three
    /// remain; after the fourth the state stays SHOOT and the reload brings back four.
    /// </summary>
    [Theory, InlineData(1, SkillState.SKILL_CANCEL), InlineData(4, SkillState.SHOOT)]
    public void A_blow_breaks_off_any_shot_but_the_last(int shots, SkillState after)
    {
        SetOutWith(Pair);
        for (var i = 0; i < shots; i++)
        {
            AwaitBolt();
            Host.Key(Key.Space);
        }
        Hand.Crossbow.BreakOffShot();
        Assert.Equal(after, Hand.Crossbow.StateNow);
        AwaitBolt();
        Assert.True(Holds(Arms.linkPointCbArrowL) && Holds(Arms.linkPointCbArrowR));
        Assert.Equal(shots == 4 ? 4 : 3, BoltsShown);
    }

    [Fact]
    public void A_bolt_that_is_let_go_in_the_frame_of_the_blow_still_leaves()
    {
        SetOutWith(Pair);
        AwaitBolt();
        Assert.True(BattleUIManager.I.TouchCrossbowTrigger(false));
        // The trigger has been accepted but no frame has run, so the blow strikes between the
        // decision and the flight of the bolt.
        Hand.Crossbow.BreakOffShot();
        Host.Run(2);
        Assert.Single(Scenes.All<CommonArrow>(), bolt => bolt.Flying);
    }

    [Theory, InlineData(SkillState.SHOOT), InlineData(SkillState.RELOAD)]
    public void Arrow_rain_after_the_last_bolt_gives_a_full_crossbow_back(SkillState moment)
    {
        Wear(Repeater);
        SetOutWithArrowRain();
        AutoAttack.I.PlayAutoAttack(true);
        // The automatic archer empties the magazine of four, and the skill is then used either in
        // the last shot or in the reload that follows.
        Host.Until(() => MyShots().Count == 4 && Now == moment, "the empty magazine", 20);
        AutoAttack.I.PlayAutoAttack(false);
        Host.Key(Key.Q);
        Assert.Equal(SkillState.DEAD, Now);
        AwaitBolt();
        // Nothing of the interrupted reload may remain: a full row, a bolt in the groove and a
        // reload share of 0.
        Assert.Equal((4, true, 0f), (BoltsShown, Holds(Arms.linkPointCbArrowL), Aim.ReloadShare));
        Assert.True(Shoot(HitPoint.Body).damage > 0);
    }

    [Fact]
    public void The_automatic_archer_shoots_the_marked_skill_and_stops_when_told()
    {
        SetOutWith(Repeater, 8);
        AutoAttack.I.PlayAutoSkill(0, true);
        AutoAttack.I.PlayAutoAttack(true);
        Host.Until(() => MyShots().Count == 2, "two shots");
        // The marked skill goes with the first shot only; the second falls back to the default
        // one.
        Assert.Equal([SkillIds.Fire, WorkaroundUtil.GetDefaultSkillId()], MyShots().Select(shot => shot.skillId));
        AutoAttack.I.PlayAutoAttack(false);
        AssertNoShot(() => Host.Run(60));
    }

    [Fact]
    public void The_rider_has_his_bolt_in_the_hand_that_holds_the_crossbow()
    {
        SetOutWith(Plain);
        var (model, body) = (ModelManager.I.MyCharacter!, PlayerManager.I.MyPlayerCharacter!.Character);
        AssertSameHand(ArrowUtil.InitNonHudArrowInstaller(Room.MyPlayerId, body, BodyType.Normal, ItemSubCategory.Crossbow));
        MainStorage.ClientBattleController!.TryPveSingleEnd();
        GoToLobby();
        AssertSameHand(ModelManager.I.MyArrow);

        void AssertSameHand(ArrowInstaller bolts)
        {
            // Exactly one of the two crossbows may be visible, and the bolt must hang below the
            // same parent. This is checked in battle and again in the lobby, where the bolts have
            // another installer.
            var held = Assert.Single(new[] { model.CrossbowL, model.CrossbowR }, place => place.AttachedRenderer!.IsOn);
            Assert.Same(held.Transform.Parent, bolts.ActiveLinkPoint.Transform.Parent);
        }
    }

    /// <summary>
    /// Removing takes 0.4 and reloading 0.8, together 1.2. In 1 second both shrink in proportion,
    /// to 0.333 and 0.667, and nothing is left for lowering; in 2 seconds both keep their length
    /// and lowering gets the remaining 0.8.
    /// </summary>
    [Theory, InlineData(1, 0.333f, 0, 0.667f), InlineData(2, 0.4f, 0.8f, 0.8f)]
    public void The_movements_share_the_reload_time(float seconds, float remove, float down, float reload)
    {
        var lengths = CrossbowAnimationTimeHelper.AdjustLengthImpl(seconds, 0.4f, 0.8f);
        Assert.Equal(remove, lengths.RemoveAnimationLength, 0.001f);
        Assert.Equal(down, lengths.DownAnimationLength, 0.001f);
        Assert.Equal(reload, lengths.ReloadAnimationLength, 0.001f);
    }

    /// <summary>
    /// A bolt that is linked but not in the scene does not count as held.
    /// </summary>
    private static bool Holds(LinkPoint groove) => groove.LinkedObject && groove.LinkedObject.Owner.InScene;

    private static void AssertNoShot(Action doing)
    {
        // Shots and remaining bolts are compared together, so a pull that only used up a bolt
        // would be noticed as well.
        var before = (MyShots().Count, Room.arrowCount);
        doing();
        Assert.Equal(before, (MyShots().Count, Room.arrowCount));
    }

    private void AwaitBolt() => Host.Until(() => Hand.Crossbow.CanFire, "a bolt", 20);

    private void SetOutWith(int weapon, int stageId = 1)
    {
        // The weapon is put on before the stage starts, since the fight begins with what the rider
        // wears.
        Wear(weapon);
        SetOut(stageId);
    }
}
