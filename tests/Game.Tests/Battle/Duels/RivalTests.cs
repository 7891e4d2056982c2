namespace Game.Tests.Battle.Duels;

/// <summary>The opposing rider and his decoy, in whole duels with the bot.</summary>
public sealed class RivalTests : DuelTest
{
    private const int WithDecoy = 3;

    private static TheHumanEnemy Rival => (TheHumanEnemy)PlayerManager.I.AnyEnemy!;
    private static TheSummon Decoy => PlayerManager.I.GetSumonList()[0];
    private static bool IsDecoyOut => SummonUtil.IsSummonCloneStarted(Rival.PLAYERID);
    private static SceneObject? WeakPoint => Rival.MyCharacter.Below<PlayerPvpWeakPoint>()!.ActiveWeakGo;

    [Theory]
    [InlineData(1, ItemSubCategory.CompositeBow, "Shoot", "Reload")]
    [InlineData(2, ItemSubCategory.RepeatCrossbow, "Shoot_RCbow", "Reload_RCbow")]
    [InlineData(3, ItemSubCategory.Crossbow, "Shoot_Cbow", "Reload_Cbow")]
    [InlineData(4, ItemSubCategory.LongBow, "Shoot", "Reload")]
    [InlineData(5, ItemSubCategory.HandCrossbow, "Shoot_HCbow_R", "Reload_HCbow")]
    [InlineData(6, ItemSubCategory.ShortBow, "Shoot", "Reload")]
    public void The_bot_rides_shoots_and_reloads_until_an_idle_player_falls(int arena, ItemSubCategory weapon, string shot, string reload)
    {
        Meet(arena);
        // Hurt, he also goes for the weak point, which is closed at first; and the player lasts for several magazines.
        Room.Enemy!.Status!.health -= 20;
        Room.Me!.Status!.health = Room.Me.Ability!.CalcHealth = 1500 * arena;
        var (states, angles) = (new HashSet<int>(), new HashSet<float>());
        var moves = Rival.MyCharacter.RiderInstance!.Require<StateAnimator>();
        var (wind, gusts) = (moves.Transform.ChildStarting("Tailwind")!, new HashSet<float>());
        Assert.Equal(weapon, Room.Enemy.Weapon!.weaponCategory);
        Host.Until(() =>
        {
            states.Add(moves.StateOf(0).NameHash);
            angles.Add(BattleField.I.EnemyMove!.RelativeAngle);
            gusts.Add(Maths.Round(wind.LocalEuler.X));
            Assert.DoesNotContain(Scenes.All<CommonArrow>(), IsInTheEye);
            return Room.BattleArenaResult is not null;
        }, "the defeat", 120);

        Assert.Equal((false, 0), (Room.isWin, Room.Me.Status.health));
        Assert.Superset(new HashSet<int> { Names.Hash(shot), Names.Hash(reload) }, states);
        Assert.True(angles.Max() - angles.Min() > 25);
        Assert.Superset(new HashSet<float> { 5, 10, 20 }, gusts);

        static bool IsInTheEye(CommonArrow arrow) => arrow.Flying && arrow.meshRenderer.Any(part => part.IsOn)
            && Vec3.Distance(arrow.OriginTransform.Position, MainCamera.I.camera.Transform.Position) < 2;
    }

    /// <summary>The arenas' balance counts on seven hits of ten.</summary>
    [Fact]
    public void A_beginners_hand_follows_the_first_opponent_and_mostly_hits_him()
    {
        RideIn();
        Harden(Room.Me!, Room.Enemy!);
        BattleAllEvent.FireEvtDestroyAI();
        var hand = new BeginnersHand(Host, 1);
        Host.Until(() =>
        {
            hand.Move();
            return MyShots().Count == 30;
        }, "thirty shots", 120);
        Assert.InRange(MyShots().Count(shot => !shot.hitPoint.IsMissed()), 18, 30);
    }

    [Fact]
    public void The_buff_of_the_bots_arrow_begins_once()
    {
        List<BuffStep> steps = [];
        RideIn();
        BattleAllEvent.EvtFireBuff += steps.Add;
        Room.Me!.Status!.health = Room.Me.Ability!.CalcHealth = 100000;
        Room.BattlePlayerAccuracyList![0].TotalPer = 50;
        Host.Until(() => steps.Exists(step => step.SkillStatus == SkillStatus.End), "the end of the fire", 120);
        Host.Run(60);
        BattleAllEvent.EvtFireBuff -= steps.Add;
        var buff = l_Buff.Find(steps[0].BuffId)!;
        Assert.Single(steps, step => step.SkillStatus == SkillStatus.End);
        Assert.InRange(steps.Count, buff.ActionTime / buff.ActionTick, buff.ActionTime / buff.ActionTick + 2);
    }

    [Fact]
    public void A_broken_shield_tears_his_armour_and_opens_a_weak_point_that_can_be_hit()
    {
        RideIn();
        BattleAllEvent.FireEvtDestroyAI();
        var chest = Rival.MyCharacter.MySkeletalModel!.Body.AttachedRenderer!;
        var armour = chest.Mesh;
        Shoot(HitPoint.HorseHead);
        Assert.False(WeakPoint);
        Room.Enemy!.Status!.shield = 1;
        Assert.True(Shoot(HitPoint.Head).isShieldBreak);
        Host.Run(10);
        Assert.NotEqual(armour, chest.Mesh);
        Assert.Equal(Room.Enemy.Status.health, Rival.NowHP);
        Assert.Equal(HitType.PvpWeak, Shoot(HitPoint.PvpWeak).hitType);
    }

    [Fact]
    public void After_a_blow_he_looks_as_fierce_as_before()
    {
        RideIn();
        BattleAllEvent.FireEvtDestroyAI();
        Shoot(HitPoint.Body);
        Pass(2);
        Assert.Equal("Battle", LookOf(Rival.MyCharacter.RiderInstance!.Require<PlayerAnimationFacial>()));
    }

    [Fact]
    public void The_stars_of_quick_hits_go_with_the_last_daze()
    {
        RideIn();
        BattleAllEvent.FireEvtDestroyAI();
        var hit = Shoot(HitPoint.HorseHead);
        Assert.True(hit.isFullShot);
        for (var more = 0; more < 3; more++)
        {
            var target = ProjectileUtil.CreateTargetInfo(hit.sourceId, hit.targetId, hit.colliderId, hit.hitPoint, hit);
            Rival.OnHitSync(hit, target, Vec3.Zero, 0, null, false, Vec3.Zero);
            Pass(0.2f);
        }
        Assert.True(AreStarsThere());
        Pass(3);
        Assert.False(AreStarsThere());

        static bool AreStarsThere() => EffectPlayer.I.IsEffectActive(WorkaroundUtil.RemoteStunEffect, "", 0);
    }

    [Theory, InlineData(SurvivalUtil.SURVIVAL_STATE.NONE), InlineData(SurvivalUtil.SURVIVAL_STATE.BATTLE)]
    public void A_decoy_shoots_along_for_nothing_and_goes_with_the_arrow_that_strikes_it(SurvivalUtil.SURVIVAL_STATE survival)
    {
        Meet(WithDecoy);
        Room.Me!.Status!.health = Room.Me.Ability!.CalcHealth = 100000;
        Host.Until(() => IsDecoyOut, "the decoy", 100);
        Host.Run();
        Assert.Equal("Battle", LookOf(Decoy.Creature!.RiderInstance!.Require<PlayerAnimationFacial>()));
        Host.Until(() => Scenes.All<CommonArrow>().Count(arrow => arrow.Flying) == 2, "two arrows at once", 6);
        Assert.Equal(10, Vec3.Distance(Rival.Transform.Position, Decoy.Transform.Position), 1.5);

        SurvivalUtil.eSurvivalState = survival;
        var strength = Room.Enemy!.Status!.shield;
        var zone = Decoy.Creature!.ContainCollider(HitPoint.HorseBody)!.collider;
        Host.Hold(Key.Space, true);
        for (var frame = 0; frame < 60; frame++)
        {
            var seen = MainCamera.I.camera.Transform.ToLocal(zone.Bounds.Centre);
            AimSpace.I.BaseAngle += new Vec2(-MathF.Atan2(seen.Y, seen.Z), MathF.Atan2(seen.X, seen.Z)) * float.RadiansToDegrees(0.5f);
            Host.Run();
        }
        Host.Hold(Key.Space, false);
        Host.Until(() => !IsDecoyOut, "the decoy's end", 1);
        Host.Run(60);
        Assert.Equal((HitPoint.CloneHit, strength), (MyShots()[^1].hitPoint, Room.Enemy.Status.shield));
        Assert.True(Rival.Transform.LocalPosition.Length < 0.1f);
        Assert.Equal(1u << Layers.Enemy, CrosshairsPosition.I.EnemyLayerMask);
    }

    [Fact]
    public void A_decoy_goes_when_the_rider_himself_is_hit_and_is_gone_after_the_duel()
    {
        Meet(WithDecoy);
        BattleAllEvent.FireEvtDestroyAI();
        var (decoy, figures) = (Decoy.Creature!, ModelManager.I.ModelContainer.Count);
        var options = l_SpecialOption.List.Where(row => row.Level == 1 && row.EffectTriggerId != 0).Take(2).ToList();
        Begin(options[0]);
        Rpc.I.GetAiNotifyHandler!.CommandUseItem(Rival.PLAYERID, Rival.PLAYERID, 2, Clock.Local);
        Assert.True(IsDecoyOut);
        Assert.Equal((true, true), (Steps(Rival).IsOn, Steps(Decoy).IsOn));
        // What his gear does tells the two apart neither as they part nor later.
        Assert.Empty(Scenes.All<SpOptEffectItem>());
        Begin(options[1]);
        Assert.Equal([false, true], Scenes.All<SpOptEffectItem>().Select(item => item.Transform.IsBelow(decoy.Transform)).Order());
        Shoot(HitPoint.HorseBody);
        Host.Run(10);
        Assert.False(IsDecoyOut || Steps(Decoy).IsOn);

        Room.Enemy!.Status!.health = Room.Enemy.Status.shield = 1;
        Play(() => State != GameStateManager.GameState.BATTLE, "the end");
        Host.Run(5);
        Assert.False(decoy);
        Assert.Equal(figures - 1, ModelManager.I.ModelContainer.Count);

        static SoundBox Steps(TheBasePlayer rider) => rider.Creature!.VehicleInstance!.Require<SoundBox>();

        static void Begin(l_SpecialOption option) => Rpc.I.BattleNotiRpc.OnRuleEvtSpecialOptionBuff(
        [
            new()
            {
                Option = new(Rival.PLAYERID, new(), option.Id, 0, Clock.Local) { IsActive = false }, State = SpOptState.Start,
                Status = Room.Enemy!.Status!,
            },
        ]);
    }

    /// <summary>A replay draws less than its match did, and its aim may be a hair off.</summary>
    [Fact]
    public void A_decoy_is_in_a_replay_where_it_was_and_struck_by_the_same_arrow()
    {
        Meet(WithDecoy);
        BattleAllEvent.FireEvtDestroyAI();
        Rpc.I.GetAiNotifyHandler!.CommandUseItem(Rival.PLAYERID, Rival.PLAYERID, 2, Clock.Local);
        var battle = MainStorage.ClientBattleController!;
        var sides = Enumerable.Range(0, 6).Select(seed =>
        {
            battle.EndSummonClone(Rival.PLAYERID);
            BRRandom.Random.Srand(seed);
            battle.StartSummonClone(Rival.PLAYERID);
            Host.Run(5);
            return MathF.Sign(Rival.Transform.LocalPosition.Z);
        });
        Assert.Single(sides.Distinct());
        Assert.Same(Decoy, ProjectileUtil.CreateTargetInfo(Room.MyPlayerId, Rival.PLAYERID, 0, HitPoint.CloneHit, new()).TargetPlayer);
    }

    [Fact]
    public void The_developers_hook_makes_a_bot_use_what_lies_in_his_first_slot()
    {
        // The hook knows only the id that the fourth arena's opponent has; he carries a dumpling.
        Meet(4);
        BattleAllEvent.FireEvtDestroyAI();
        var slots = Room.BattlePlayerSkillList!.FindAll(row => row.playerId == Rival.PLAYERID);
        var (arrow, food) = (slots.Single(row => row.slotId == 0), slots.Single(row => row.skillId == SkillIds.Dumpling));
        (arrow.slotId, food.slotId, Room.Enemy!.Status!.health) = (food.slotId, 0, 100);
        MainStorage.ClientBattleController!.SummonTest();
        Host.Until(() => Room.Enemy.Status.health > 100, "the healing", 3);
    }

    [Fact]
    public void A_shot_that_he_lets_go_in_spite_of_a_daze_flashes_at_his_weapon()
    {
        RideIn();
        BattleAllEvent.FireEvtDestroyAI();
        var (he, me, arrow) = (Room.Enemy!, Room.Me!, WorkaroundUtil.GetDefaultSkillId());
        var fired = new c_BattleFiredSkill
        {
            skillInstanceId = 9000, skillId = arrow, sourceId = he.playerId, targetId = me.playerId, hitPoint = HitPoint.MissTopLeft,
        };
        Rpc.I.BattleNotiRpc.OnFireSkillNonParts(he.playerId, me.playerId, arrow, Clock.Local, 0, fired.hitPoint, 0, HitType.None,
            me.Status!, fired, true, Room.BattlePlayerSkillList!.Find(row => row.playerId == he.playerId)!, false);
        Host.Run(2);
        Assert.Contains(Rival.WeaponTransform.AllBelow<Particles>(),
            flash => flash.Transform.Parent!.Owner.Name.StartsWith(WorkaroundUtil.EnemyNogroggyShot, StringComparison.Ordinal));
    }

    /// <summary>His figure moves until the frame's end, and his last shot may be over in just that frame.</summary>
    [Fact]
    public void He_nocks_his_next_arrow_also_while_the_battle_is_taken_down()
    {
        RideIn();
        var moves = Rival.MyCharacter.RiderInstance!.Require<AnimationSystem>();
        PlayerManager.I.EvtChangeGameState += state =>
        {
            if (state == GameStateManager.GameState.DESTROYED) moves.StateExit(AnimationConstants.stringHash_Shoot);
        };
        BattleSceneManager.Manager!.ForceEndBattle();
        AwaitLobby();
    }

    /// <summary>The server has a clock of its own, which may be hours ahead.</summary>
    [Fact]
    public void A_bonus_to_the_aim_that_the_server_has_ended_counts_for_one_more_blow()
    {
        RideIn();
        BattleAllEvent.FireEvtDestroyAI();
        var effect = new c_BattleSpecialOptionEffect { EffectFunc = SpOptEffectFunc.AimCancelTime, TimeMS = 2000, InvokeCount = 1 };
        var (he, me, arrow, now) = (Rival.PLAYERID, Room.MyPlayerId, WorkaroundUtil.GetDefaultSkillId(), Clock.Played);
        var bonus = new c_BattleFiredSpecialOption(me, effect, l_SpecialOption.List[0].Id, 0, now.AddHours(9)) { IsActive = false };
        Room.BattleFiredSpecialOption.Add(bonus);
        Rpc.I.GetAiNotifyHandler!.CommandCastSkill(he, me, arrow, now, 0);
        Rpc.I.GetAiNotifyHandler.CommandFireSkill(he, me, arrow, now, HitType.Hit, HitPoint.Body, 1, false);
        Host.Until(() => !bonus.IsNeedToSecondEffect, "the blow", 5);
    }

    [Fact]
    public void A_double_by_camera_looks_aside_of_the_players_view()
    {
        RideIn();
        var twin = new TheSummonEnemy();
        twin.Update();
        var (eyes, second) = (MainCamera.I.camera, Scenes.First<CameraCloneBehaviour>()!);
        Assert.Equal(second.CloneDistance, Quat.Angle(eyes.Transform.LocalRotation, second.Transform.LocalRotation), 1.0);
        twin.DestroyClone();
        Host.Run();
        Assert.False(second);
    }

    private void Meet(int arena)
    {
        DuelStart.ClimbTo(arena);
        RideIn();
    }
}
