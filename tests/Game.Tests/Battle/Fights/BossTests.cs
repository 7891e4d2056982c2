/*
 * Puts bosses into single situations and checks both what the player sees and what the room
 * records: zones, marks, blows, breakable parts, navigation arrows and stars. Most tests begin
 * with Meet, which stops the boss's own script, so that it acts on Cast, Fire or a direct call.
 * Arrows come from Hit, which tries up to four times, or from Play with Hand.Goal as the target.
 * Many tests lower a counter or a health value to 1 just before a shot, so that one hit brings the
 * outcome. The two that make a mark swing set its move time back to 0 at the end.
 */
namespace Game.Tests.Battle.Fights;

using RaycastHitType = CrosshairsPosition.RaycastHitType;

public sealed class BossTests : BossFightTest
{
    public static TheoryData<int> All => [9, 10, 19, 20];

    [Theory, MemberData(nameof(All))]
    public void Its_zones_are_numbered_mark_body_parts_weak_points(int stage)
    {
        SetOut(stage);
        var parts = Room.BattleBreakablePartsList!.ConvertAll(part => part.hitPoint);
        var body = Body.BossInstance!.Require<PlayerCollider>().colliders.Select(zone => zone.PartType);
        // Numbers count from 1. With five body zones and two parts, the mark is 1, the body 2 to
        // 6, the parts 7 and 8 and their weak points 9 and 10, while 11 finds nothing. The order
        // of the body zones is that of the collider list.
        HitPoint[] order = [HitPoint.SkillCancelPoint, .. body, .. parts, .. parts.Select(_ => HitPoint.WeakPoint)];
        Assert.Equal(order, order.Select((_, i) => Hand.ZoneOf(Body.FindColliderOnlyIndex(i + 1))));
        Assert.Null(Body.FindColliderOnlyIndex(order.Length + 1));
    }

    /// <summary>A giant's horns are so high that his middle leaves the picture while one aims at them.</summary>
    [Fact]
    public void No_arrow_leads_to_a_giant_on_whom_the_crosshair_lies()
    {
        Meet(Giant);
        var (arrow, frames) = (BattleUIManager.BaseScene.TargetDir!.Below<Sprite>()!, 0);
        Hand.Goal = HitPoint.DestroyParts1;
        Play(() =>
        {
            // A frame counts only while the crosshair is on the boss and its middle is out of the
            // picture. Other frames are passed over without resetting the count, so thirty in all
            // are enough, not thirty in a row.
            if (!CrosshairsPosition.I.IsEnemyTargeted || Body.IsRender()) return false;
            Assert.False(arrow.IsOn);
            return ++frames == 30;
        }, "an aim at the horns", 60);
    }

    [Fact]
    public void Who_looks_aside_is_led_to_the_mark_by_one_arrow_and_to_the_weak_point_by_another()
    {
        Meet(Giant);
        var ui = BattleUIManager.BaseScene;
        AimSpace.I.BaseAngle += new Vec2(0, 70);
        Cast(1);
        Host.Run(20);
        // The first value stands for the arrow to the mark, the second for the one to the weak
        // point.
        Assert.Equal((true, false), Shown());
        // Firing ends the wind-up and takes the mark away, so its arrow must go out while the
        // other lights up.
        Fire(1);
        Boss.OnShowWeakPoint(1);
        Host.Run(20);
        Assert.Equal((false, true), Shown());

        (bool, bool) Shown() => (IsSeen(ui.SkillCancleNavigation!), IsSeen(ui.WeakNavigation!));
        static bool IsSeen(UITargetDir arrow) => arrow.Owner.InScene && arrow.Below<Sprite>()!.IsOn;
    }

    [Theory, InlineData(Beast), InlineData(Giant)]
    public void It_jerks_its_head_when_that_is_hit(int stage)
    {
        Meet(stage);
        var hasJerked = false;
        // The watcher starts before the shot, because Hit runs frames itself and a short jerk
        // could be over by the time it returns.
        Body.StartRoutine(Watch());
        Hit(HitPoint.Head);
        Host.Until(() => hasJerked, "the jerk", 2);

        IEnumerator Watch()
        {
            yield return Wait.Until(() => Plays("HitHead"));
            hasJerked = true;
        }
    }

    [Theory, MemberData(nameof(All))]
    public void Each_skill_shows_its_mark_and_then_strikes(int stage)
    {
        Meet(stage);
        for (var slot = 1; slot <= 4; slot++)
        {
            Cast(slot);
            // The casting time is cut to whole seconds before it is turned into frames: 2 seconds
            // give 60 frames, of which more than 45 must show the mark.
            var frames = (int)SkillIn(slot).CastingTime * 30;
            var seen = Enumerable.Range(0, frames).Count(_ =>
            {
                Host.Run();
                return IsInSight(Mark);
            });
            Assert.True(seen > frames * 0.75f, $"the mark of skill {slot} was in sight for {seen} of {frames} frames");

            Fire(slot);
            // No frame has run since the order, so the mark must vanish at once, while the blow
            // must still be on its way.
            Assert.False(Mark.Owner.InScene || IsAllFelt);
            Host.Until(() => IsAllFelt, $"the blow of skill {slot}", 2.9f);
            // Distance is taken at the moment the blow is felt: a close skill must have brought
            // the boss within 11, and any other must have left it farther off. AwaitRest then
            // waits for more than 12, so the next skill starts from afar.
            Assert.Equal(SkillIn(slot).RangeType == RangeType.Close, Distance < 11);
            AwaitRest($"skill {slot}");
            Assert.Equal(0, Boss.Transform.Position.Y, 0.5f);
        }
    }

    [Theory, MemberData(nameof(All))]
    public void Enough_arrows_on_the_mark_break_the_skill_off(int stage)
    {
        Meet(stage);
        Cast(3);
        // CancelCount3 belongs to the skill in slot 3, which has just been cast, so the two
        // numbers must change together.
        var needed = Room.Enemy!.Monster!.CancelCount3;
        for (var left = needed; left > 0; left--)
        {
            // The display is read before each hit: if three are needed, it must show 3, 2 and 1.
            Assert.Equal((left, true), (WorldUI.I.CurrentSkillCancelCount, BattleUIManager.BaseScene.SkillCancleUI!.skillCancle.InScene));
            // A giant faces the player only as it begins.
            (Boss as TheMonsterD)?.Mover.DoLookAtAgentCoroutine(true, null);
            Assert.Equal(HitType.SkillCancel, Hit(HitPoint.SkillCancelPoint).hitType);
        }
        // Only lines that are still running and begin with the player's name count, one for each
        // arrow that hit the mark.
        Assert.Equal(needed, BattleUIManager.BaseScene.SkillCancleUI!.AllBelow<UIBattleMessageControler>()
            .Count(line => line.CurTime > 0 && line.CurMessage.StartsWith(Room.Me!.playerName)));
        Host.Until(() => Plays("GroggySkill"), "its stagger", 1);
        // The stagger must not leave the figure displaced from its parent.
        Assert.Equal(Vec3.Zero, Body.BossInstance!.LocalPosition);
        Assert.False(Mark.Owner.InScene || BattleUIManager.BaseScene.SkillCancleUI!.skillCancle.InScene);
    }

    [Theory, InlineData(Beast), InlineData(Giant)]
    public void Its_script_gives_up_a_skill_that_is_broken_off(int stage)
    {
        Meet(stage, isTame: false);
        // Waiting first for the mark to be gone and then for it to appear catches a wind-up at its
        // start, not one already half over.
        Host.Until(() => !Mark.Owner.InScene, "a rest", 10);
        Host.Until(() => Mark.Owner.InScene, "a wind-up", 30);
        var blows = Room.BattleFiredSkillList.Count;
        // With a single count left, one arrow is enough to break the skill off.
        Room.BattleSkillCancelPointList[0].curCancelCount = 1;
        Shoot(HitPoint.SkillCancelPoint);
        Host.Run(200);
        // The one new entry is the arrow itself. A second would mean that the script had fired the
        // broken skill after all.
        Assert.Equal(blows + 1, Room.BattleFiredSkillList.Count);
    }

    [Theory, MemberData(nameof(All))]
    public void Every_part_can_be_shot_off_and_its_weak_point_hit(int stage)
    {
        Meet(stage);
        var icons = BattleUIManager.BaseScene.partsBreakGroup!.partsList;
        // The index says how many parts were broken before this one, and so how many icons must
        // already show a break.
        foreach (var (done, part) in Room.BattleBreakablePartsList!.ConvertAll(part => part.hitPoint).Index())
        {
            // One battle draws one of them.
            Boss.OnHideWeakPoint(done);
            Room.RandomPveWeakInpartsPoint = part;
            // One point of health is left, so the next hit breaks the part whatever its damage.
            Room.BattleBreakablePartsList.Find(row => row.hitPoint == part)!.curPartsHP = 1;
            var mesh = Body.ContainCollider(part)!.collider.Require<MeshRenderer>();
            Assert.True(Hit(part).FiredParts!.isPartsBroken);
            // The pieces take a moment to go. For the second part, done is 1 and two icons must be
            // broken, which also proves that the first has stayed so.
            Host.Until(() => !mesh.IsOn && icons.Count(icon => icon.IsBreak) == done + 1, $"the pieces of {part}", 4);

            Assert.Equal(HitType.Weak, Hit(HitPoint.WeakPoint).hitType);
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_burns_on_a_part_does_not_stay_in_the_air_when_that_breaks(bool breaksAtOnce)
    {
        Meet(Giant);
        const HitPoint antler = HitPoint.DestroyParts1;
        Host.Key(Key.D1);
        // In one case the arrow that sets the antler alight also breaks it; in the other it is
        // already burning when the breaking arrow comes.
        if (!breaksAtOnce) Hit(antler);
        Room.BattleBreakablePartsList!.Find(part => part.hitPoint == antler)!.curPartsHP = 1;
        Assert.True(Hit(antler).FiredParts!.isPartsBroken);
        var stump = Body.ContainCollider(antler)!.collider.Transform;
        // Exactly one effect may hang below the stump, and it must lie close to it, not where the
        // tip of the antler used to be.
        Host.Until(() => stump.AllBelow<EffectTriad>() is [var flames] && (flames.Transform.Position - stump.Position).Length < 2.1f,
            "the flames on its head", 1);
    }

    [Theory, InlineData(Beast), InlineData(Giant)]
    public void Broken_skills_and_parts_earn_its_stars(int stage)
    {
        Meet(stage);
        for (var skills = 0; skills < 3; skills++)
        {
            Cast(1);
            while (Mark.Owner.InScene) Hit(HitPoint.SkillCancelPoint);
        }
        // Each part is shot until its collider is switched off, since a hit may land elsewhere or
        // need several arrows.
        foreach (var part in Room.BattleBreakablePartsList!.ToArray())
        {
            part.curPartsHP = 1;
            while (Body.ContainCollider(part.hitPoint)!.collider.IsOn) Hit(part.hitPoint);
        }
        // The beast also asks for a rider without a scratch.
        Room.Me!.Status!.shield = Room.Me.Ability!.CalcShield;
        (Room.Enemy!.Status!.health, Hand.Goal) = (1, HitPoint.Body);
        PlayToTheEnd();
        // The first star is left out of the comparison; the two after it are those that the broken
        // skills and parts must earn.
        Assert.Equal([1, 1], Cache.Me.GetStar[1..]);
    }

    [Fact]
    public void What_speaks_of_a_mark_does_not_hide_it_wherever_it_swings()
    {
        Meet(Giant);
        var skill = SkillIn(2);
        (skill.MonSkillCancelDirection, skill.MonSkillCancelLength, skill.MonSkillCancelMoveTime) = (0, 400, 400);
        Cast(2);
        Host.Until(() => Mark.Owner.InScene, "the mark", 4);
        var panel = Scenes.First<UISkillCancle>()!.Require<Panel>();
        var (root, eyes) = (panel.Above<InterfaceRoot>()!, MainCamera.I.camera);
        // Directly over the mark the panel must fade to 0.2, and 400 aside it must be fully
        // opaque.
        foreach (var (aside, alpha) in new[] { (0, 0.2f), (400, 1f) })
            for (var frame = 0; frame < 30; frame++)
            {
                var mark = eyes.ToViewport(Mark.Transform.Position);
                // Viewport coordinates run from 0 to 1 and the interface has its origin in the
                // middle: 0.75 on a root 1000 wide gives 250. The height is also scaled by the
                // share of the screen that the camera fills.
                var place = new Vec3((mark.X - 0.5f) * root.Size.X + aside, (mark.Y - 0.5f) * root.Size.Y * eyes.Viewport.Height, 0);
                // The mark swings, so the panel is put back over it before each frame.
                panel.Transform.Position = root.Transform.ToWorld(place);
                Host.Run();
                // Frames 0 to 10 are left for the fade; the value must then hold from frame 11 to
                // 29.
                if (frame > 10) Assert.Equal(alpha, panel.Alpha, 0.001f);
            }
        // The row comes from the shared skill table, so a move time left in it would make marks
        // swing in later fights.
        skill.MonSkillCancelMoveTime = 0;
    }

    [Fact]
    public void Neither_a_flash_nor_its_dark_spot_outlives_what_it_belongs_to()
    {
        OptionInfo.I.Quality = 1;
        Meet(Giant);
        Body.ShowHitShaderEffect(new() { R_0To1 = 1, A_0To1 = 1 }, HitPoint.Body);
        Orders.CommandChangeSkyBox(2);
        Host.Run(5);
        // Five frames after the flash, no skin may keep any of its tint.
        Assert.All(Body.ModelRenders, skin => Assert.Equal(0, skin.SharedMaterial!.Number(ShaderPropertyIDs._AddTint)));
        Assert.Equal(2, MapEngine.I.SkyBoxPhase!.Phase);

        // The spot is fetched before the body dissolves, and must go in that same call, without a
        // frame in between.
        var spot = Body.Below<BlobShadow>(true)!.Owner;
        Assert.True(spot.InScene);
        Body.DissolveEffect();
        Assert.False(spot.InScene);
    }

    [Fact]
    public void The_aim_knows_the_mark_also_when_it_has_left_the_body()
    {
        Meet(Beast);
        Cast(4);
        // While the beast aims, its mark is moved out of the body's hierarchy, so a search below
        // the body would miss it.
        Host.Until(() => !Mark.Transform.IsBelow(Body.BossInstance!), "the aim", 4);
        Hand.Goal = HitPoint.SkillCancelPoint;
        Play(() => CrosshairsPosition.I.AimTargetType == RaycastHitType.SkillCancelPoint, "the colour of the mark", 4);
        Fire(4);
        // Firing has to hang the mark back on the body at once; no frame runs before this check.
        Assert.True(Mark.Transform.IsBelow(Body.BossInstance!));
    }

    [Theory, InlineData(Giant, 90, 2), InlineData(Beast, 0, 1)]
    public void A_mark_swings_as_far_as_its_skill_says_until_it_closes(int stage, int direction, int paces)
    {
        Meet(stage);
        var (point, skill) = (Mark.Transform.Parent!, SkillIn(2));
        // The resting place is noted before the cast, as the swing changes this very position.
        var middle = point.LocalPosition;
        (skill.MonSkillCancelDirection, skill.MonSkillCancelLength, skill.MonSkillCancelMoveTime) = (direction, paces * 100, 400);
        Cast(2);
        // A beast's mark leaves the body on the way, and swings on beside it.
        var home = point.Parent;
        if (stage == Beast) Host.Until(() => point.Parent != home, "the aim", 4);
        var count = WorldUI.I.AllBelow<Label>(true).Single().Transform;
        var places = Enumerable.Range(0, 90).Select(_ =>
        {
            Host.Run();
            // The label with the remaining count has to follow the mark in each frame, not only at
            // the ends of the swing.
            Assert.Equal(Mark.Transform.Position.X, count.Position.X, 0.05f);
            return direction == 0 ? point.LocalPosition.Y : point.LocalPosition.X;
        }).ToList();
        Assert.Equal(2 * paces, places.Max() - places.Min(), 0.3f);
        // This holds for the giant alone: the beast's mark has a new parent by now, so its local
        // position cannot be compared with the one noted at the start.
        if (stage == Giant) Assert.Equal(middle.X, (places.Max() + places.Min()) / 2, 0.15f);

        Fire(2);
        Host.Run(10);
        // The blow closes the mark and must put it back exactly at its resting place, or the next
        // swing would start off centre.
        Assert.Equal(middle, point.LocalPosition);
        skill.MonSkillCancelMoveTime = 0;
    }

    [Fact]
    public void The_last_ping_shows_the_way_for_two_seconds_and_the_line_of_the_aim_knows_the_boss()
    {
        Meet(Giant);
        var (arrow, line) = (BattleUIManager.BaseScene.SmartPingNavigation!.Owner, new SceneObject("Aim").Add<Line>());
        line.Owner.Add<PathMaker>();
        Rpc.I.BattleNotiRpc.OnSmartPing(Room.MyPlayerId, 0, 3);
        Host.Run(30);
        // The second ping comes 30 frames after the first and must restart the two seconds. Were
        // the first still counting, the arrow would be gone 30 frames from here; it must still
        // show after 55 and be gone after 65.
        Rpc.I.BattleNotiRpc.OnSmartPing(Room.MyPlayerId, 0, 2);
        Host.Run(55);
        Assert.True(arrow.IsActive);
        Host.Run(10);
        Assert.False(arrow.IsActive);

        Play(() => line.EndColour.R == 1, "a red line", 5);
        // Turning the aim 90 degrees takes it off the boss, and the end of the line must change
        // from red to green.
        AimSpace.I.BaseAngle = new(0, 90);
        Host.Until(() => line.EndColour.G == 1, "a green line", 1);
    }

    [Fact]
    public void A_giant_keeps_the_rider_before_it_and_refuses_orders_that_it_cannot_follow()
    {
        Meet(Giant);
        var (giant, animator) = ((TheMonsterD)Boss, Body.BossInstance!.Require<StateAnimator>());
        for (var frame = 0; frame < 900; frame++)
        {
            Host.Run();
            // For thirty seconds the giant, left without orders, must turn by itself so that the
            // rider stays within 65 degrees.
            Assert.InRange(giant.Mover.AngleFromAgent, 0, 65);
        }

        giant.DoChangeMonsterSpeed(150);
        var blows = Body.BossInstance!.Require<AnimationSystem>().AllEvents<AnimStateFireSkill>().ToArray();
        // Checked first, because the check of all blows would pass on an empty list.
        Assert.NotEmpty(blows);
        // Speed is a percentage: at 150, a blow set for 1.2 seconds falls at 0.8. The original
        // time is kept, so the new one is worked out from that.
        Assert.All(blows, blow => Assert.Equal(blow.OriginalDamagePointTime / 1.5f, blow.time, 0.001f));
        Assert.Throws<Orin2ClientException>(() => giant.DoChangeMonsterSpeed(0));
        // The refused order must leave the earlier speed in force.
        Assert.Equal(1.5f, animator.Speed, 0.001f);
        giant.DoStun(1);
        Assert.Throws<Orin2ClientException>(() => giant.DoStun(1));
        // A stun of one second lasts 30 frames, so after 35 the same order has to be accepted
        // again.
        Host.Run(35);
        giant.DoStun(1);
    }

    [Theory, InlineData(Beast), InlineData(Giant)]
    public void A_blow_that_comes_without_its_wind_up_or_at_everybody_lands(int stage)
    {
        Meet(stage);
        Cast(1);
        // The fire order follows in the same frame, before any of the wind-up has been played.
        Fire(1);
        AwaitRest("a blow in the frame of its cast");

        Orders.CommandCastSkillTargetAll(Boss.PLAYERID, [Room.MyPlayerId], SkillIn(3).Id, Clock.Local, 2);
        Host.Run(60);
        // Sixty frames into the new wind-up, the end of the blow before must not have thrown the
        // boss out of it.
        Assert.True(Plays("Aim3") || Plays("Cast3"), "the blow before has ended this wind-up");
        Orders.CommandFireSkillTargetAll(Boss.PLAYERID, [Room.MyPlayerId], SkillIn(3).Id, Clock.Local, HitType.Hit, HitPoint.Body);
        Assert.False(IsAllFelt || Mark.Owner.InScene);
        AwaitRest("a blow at everybody");
    }

    [Theory, InlineData(Beast), InlineData(Giant)]
    public void Fights_against_it_leave_nothing_behind(int stage)
    {
        KeepWeatherFair();
        var counts = new List<LifeCount>();
        for (var i = 0; i < 3; i++)
        {
            Meet(stage);
            Room.RandomPveWeakInpartsPoint = HitPoint.DestroyParts1;
            Room.BattleBreakablePartsList![0].curPartsHP = 1;
            Hit(HitPoint.DestroyParts1);
            Cast(4);
            // The battle is cut off in the middle of a cast, with a part broken, so that marks and
            // effects still in use must be cleared too.
            BattleSceneManager.Manager!.ForceEndBattle();
            AwaitLobby();
            counts.Add(Host.Census());
        }
        // Only the second and third rounds are compared: what the first creates and keeps for good
        // is in both, so any difference is something left by a fight.
        Assert.Equal(counts[1], counts[2]);
    }
}
