namespace Game.Tests.Battle.Fights;

using SkillState = TheLocalBow.SkillState;

/// <summary>What bow, arrows and items do in a running fight.</summary>
public sealed class ShootingTests : FightTest
{
    private static int Strength(c_BattlePlayer player) => player.Status!.health + player.Status.shield;

    /// <summary>An arrow that does not stick ends up to one step beyond what it met.</summary>
    private static float DistanceFromFlight(Vec3 point, CommonArrow arrow)
    {
        var eyes = MainCamera.I.Transform.Position;
        return Vec3.Cross(point - eyes, (arrow.OriginTransform.Position - eyes).Normalised).Length;
    }

    [Theory, InlineData(1), InlineData(2)]
    public void The_arrow_meets_what_the_crosshair_covered(int stageId)
    {
        SetOut(stageId);
        Collider? covered = null;
        var zone = HitPoint.None;
        BattleAllEvent.EvtBeforeFire += _ => zone = Hand.ZoneOf(covered = Hand.Covered());
        var damage = new Dictionary<HitPoint, int>();
        foreach (var goal in new[] { HitPoint.None, HitPoint.Body, HitPoint.Head })
            // The opponent may move away between the letting go and the shot.
            for (var tries = 0; !damage.ContainsKey(goal); tries++)
            {
                Assert.True(tries < 4, $"no shot went to {goal}");
                var before = Strength(Room.Enemy!);
                var shot = Shoot(goal);
                Assert.Equal((zone, before - shot.damage), (shot.hitPoint, Strength(Room.Enemy!)));
                Assert.Equal(Room.Enemy!.Status!.health, PlayerManager.I.AnyEnemy!.NowHP);
                var arrow = Scenes.All<CommonArrow>().Single(flown => flown.FiredSkill?.skillInstanceId == shot.skillInstanceId);
                if (zone == HitPoint.Body) Assert.Equal(covered!.Transform, arrow.OriginTransform.Parent);
                if (zone == HitPoint.Head)
                    Assert.InRange(DistanceFromFlight(covered!.Bounds.Centre, arrow), 0, covered.Bounds.Size.Length / 2);
                Assert.Equal(zone == HitPoint.None, arrow.Flying);
                damage[zone] = shot.damage;
            }

        Assert.Equal(0, damage[HitPoint.None]);
        Assert.InRange(damage[HitPoint.Body], 1, damage[HitPoint.Head] - 1);
    }

    [Fact]
    public void A_string_that_is_held_too_long_shakes_and_lets_go_by_itself()
    {
        SetOut();
        var course = new List<SkillState>();
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.IDLE, "an arrow");
        Host.Hold(Key.Space, true);
        Host.Until(() =>
        {
            if (course.LastOrDefault() != Hand.Bow.GetCurState()) course.Add(Hand.Bow.GetCurState());
            return course.Count > 1 && course[^1] == SkillState.IDLE;
        }, "the next arrow", 20);
        Assert.Equal([SkillState.IDLE, SkillState.PULLING, SkillState.MAX_ZOOM, SkillState.OVER_CHARGE, SkillState.UNSTABLE_AIM,
            SkillState.SHOOT, SkillState.RELOAD, SkillState.IDLE], course);
        Assert.Single(MyShots());
    }

    /// <summary>In the frame of the release: a blow that breaks off the aim, or one's own arrow rain, which puts the bow away.</summary>
    [Theory, InlineData(true, 0), InlineData(false, 1)]
    public void Every_shot_that_counts_has_its_arrow(bool isStruck, int shots)
    {
        SetOut();
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.IDLE, "an arrow");
        Host.Hold(Key.Space, true);
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.MAX_ZOOM, "the full draw");
        if (isStruck) Hand.Bow.BreakOffShot();
        BattleUIManager.I.ReleaseBowTrigger();
        if (!isStruck) Hand.Bow.TrySkillCancel();
        Host.Run(2);
        Assert.Equal((shots, shots), (MyShots().Count, Scenes.All<CommonArrow>().Count(arrow => arrow.Flying)));
    }

    [Fact]
    public void A_shot_that_the_rules_refuse_is_told_and_frees_the_bow()
    {
        SetOut();
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.IDLE, "an arrow");
        Host.Hold(Key.Space, true);
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.MAX_ZOOM, "the full draw");
        Room.BattleCastedSkillList.RemoveAll(cast => Room.IsMe(cast.sourceId));
        Host.Hold(Key.Space, false);
        Host.Run(2);
        Assert.Contains("Casted Skill Not Found", Assert.Single(Complaints));
        Complaints.Clear();
        Assert.Single(Scenes.All<SimpleToastPopup>());
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.IDLE, "the next arrow", 3);
        Assert.Equal(CameraZoomState.INIT, CameraEffect.I.GetZoomState());
        Assert.True(Shoot(HitPoint.Body).damage > 0);
    }

    /// <summary>No server counts them in a stage's fight.</summary>
    [Fact]
    public void A_shot_without_a_daze_is_used_up()
    {
        SetOut();
        Room.Me!.Status!.nogroggyCount = 2;
        Play(() =>
        {
            GameManager.I.nogroggyPossible = true;
            return MyShots().Count > 0;
        }, "a shot");
        Assert.Equal(1, Room.Me.Status.nogroggyCount);
    }

    [Fact]
    public void A_skill_arrow_is_shot_once_leaves_its_buff_and_cools_down()
    {
        SetOut(8);
        var fire = Room.Me!.SkillList!.Find(skill => skill.skillId == SkillIds.Fire)!;
        var (count, cooling) = (fire.skillCount, fire.coolTime / 1000f);
        Host.Key(Key.D1);
        Assert.Equal((SkillIds.Fire, HitPoint.Body), Shoot(HitPoint.Body) is var shot ? (shot.skillId, shot.hitPoint) : default);
        Host.Run(2);
        Assert.Contains(Room.BattleTriggeredBuffList,
            buff => buff.buffId == fire.buffId && buff.status is SkillStatus.Start or SkillStatus.Doing);
        Assert.Equal(count - 1, Room.Me.SkillList!.Find(skill => skill.skillId == SkillIds.Fire)!.skillCount);

        Host.Key(Key.D1);
        Assert.Equal(WorkaroundUtil.GetDefaultSkillId(), Shoot(HitPoint.Body).skillId);
        Host.Run((int)(cooling * 30));
        Host.Key(Key.D1);
        Assert.Equal(SkillIds.Fire, Shoot(HitPoint.Body).skillId);
        Assert.Equal(1, AchievementUtil.cachedChapterStarCode[(int)ClearRankCode.KillMonsterWhenBurning]);
    }

    [Fact]
    public void Food_heals_the_wounded_waits_for_its_time_and_is_gone_from_the_bag()
    {
        var bag = Rpc.I.LobbyOfflineProxy!.Me.Selected.Items;
        int Dumplings() => bag.Find(item => item.ItemId == SkillIds.Dumpling)!.Count;
        var owned = Dumplings();
        SetOut();
        Host.Key(Key.Q);
        Assert.Empty(MyShots());

        var full = Room.Me!.Status!.health;
        (Room.Me.Status.health, Room.Me.Status.shield) = (full * 2 / 3, 0);
        Host.Until(() => PlayerManager.I.RepPlayer!.NowHP == Room.Me.Status.health && Room.Me.Status.health < full * 2 / 3, "a wound", 30);
        var wounded = Room.Me.Status.health;
        Host.Key(Key.Q);
        Host.Key(Key.Q);
        Assert.Equal((wounded + full / 4, 1), (PlayerManager.I.RepPlayer!.NowHP, MyShots().Count));

        Room.Me.Status.health = full;
        Host.Run(16 * 30);
        Host.Key(Key.Q);
        PlayToTheEnd();
        Assert.Equal(owned - 2, Dumplings());
    }

    [Fact]
    public void Arrow_rain_takes_the_bow_away_and_gives_it_back()
    {
        SetOutWithArrowRain();
        var before = Strength(Room.Enemy!);
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.IDLE, "an arrow");
        Host.Hold(Key.Space, true);
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.PULLING, "the draw");
        Host.Key(Key.Q);
        Assert.Equal(SkillState.DEAD, Hand.Bow.GetCurState());
        Host.Hold(Key.Space, false);
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.IDLE, "the bow", 20);
        Assert.InRange(Strength(Room.Enemy!), 1, before - 1);
        Assert.True(Shoot(HitPoint.Body).damage > 0);
    }

    [Fact]
    public void Special_options_show_until_they_have_ended_as_often_as_they_began()
    {
        SetOut();
        var option = l_SpecialOption.List.First(row => l_EffectTrigger.Find(row.EffectTriggerId) is { ShotHUD: not "" });
        var name = l_EffectTrigger.Find(option.EffectTriggerId)!.ShotHUD;
        var running = new c_BattleFiredSpecialOption(Room.MyPlayerId, new(), option.Id, 5, Clock.Local) { IsActive = false };
        foreach (var (state, isShown) in new[] { (SpOptState.Start, true), (SpOptState.Start, true), (SpOptState.End, true),
            (SpOptState.End, false) })
        {
            Tell(running, state);
            Assert.Equal(isShown ? 1 : 0, Scenes.All<SpOptEffectItem>().Count(item => item.EffectName == name));
        }
    }

    [Fact]
    public void Special_options_that_begin_with_every_hit_are_told_once()
    {
        SetOut();
        BattleAllEvent.FireEvtDestroyAI();
        var option = l_SpecialOption.List.First(row => l_EffectTrigger.Find(row.EffectTriggerId) is { ShotHUD: not "" });
        foreach (var (pause, isTold) in new[] { (0, true), (4, false), (8, false), (12, true) })
        {
            var next = Clock.Now + pause;
            Host.Until(() => Clock.Now >= next, "the next hit", pause + 1);
            Tell(new(Room.MyPlayerId, new(), option.Id, pause, Clock.Local) { IsActive = false }, SpOptState.Start);
            Assert.Equal((isTold, isTold), (BattleUIManager.BaseScene.RightMode.AllBelow<BattleUISpecialBuff>().Any(),
                Scenes.All<SpOptEffectItem>().Any()));
        }
    }

    /// <summary>As when a hit mends his shield and wakes another option: each ends as it begins, and the second one comes soon.</summary>
    [Fact]
    public void Special_options_that_act_at_once_are_seen_and_their_names_stand_below_each_other()
    {
        SetOut();
        BattleAllEvent.FireEvtDestroyAI();
        var options = l_SpecialOption.List.FindAll(row => row.Level == 1 && row.EffectTriggerId != 0);
        foreach (var row in options[..2])
        {
            var option = new c_BattleFiredSpecialOption(Room.MyPlayerId, new(), row.Id, row.Id, Clock.Local)
            {
                IsActive = false, CycleType = SpOptCycleType.GainShield,
            };
            Tell(option, SpOptState.Start);
            Tell(option, SpOptState.End);
            Host.Run(16);
        }
        Assert.Equal(2, Scenes.All<SpOptEffectItem>().Length);
        var heights = Scenes.All<BattleUISpecialBuff>().Select(name => name.Transform.LocalPosition.Y).Order().ToList();
        Assert.Equal(62, heights[1] - heights[0], 0.1f);

        // As when a fight begins, whose gear does a lot.
        var more = options[2..7].ConvertAll(row => row.Id);
        foreach (var id in more) Tell(new(Room.MyPlayerId, new(), id, id, Clock.Local) { IsActive = false }, SpOptState.Start);
        var told = new HashSet<int>();
        Host.Until(() =>
        {
            var names = Scenes.All<BattleUISpecialBuff>();
            Assert.InRange(names.Length, 1, 3);
            told.UnionWith(names.Select(name => name.SpecialID));
            return told.IsSupersetOf(more);
        }, "the last name", 6);

        BattleUIManager.I.TurnOffUI();
        Host.Run();
        Assert.Empty(Scenes.All<BattleUISpecialBuff>());
    }

    private void Tell(c_BattleFiredSpecialOption option, SpOptState state)
    {
        Rpc.I.BattleNotiRpc.OnRuleEvtSpecialOptionBuff([new() { Option = option, State = state, Status = Room.Me!.Status! }]);
        Host.Run();
    }
}
