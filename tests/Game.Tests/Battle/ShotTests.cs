namespace Game.Tests.Battle;

/// <summary>Numbers that the server gives too, bit for bit, and shots that cannot be.</summary>
public class ShotTests
{
    [Theory]
    [InlineData(HitPoint.Head, 1000, "shield 300/1587 health 317/317 left 0/1683 drawn 100 Knock break cancel")]
    [InlineData(HitPoint.Body, 500, "shield 300/499 health 99/99 left 0/1901 drawn 50 Hit break")]
    [InlineData(HitPoint.MissTopLeft, 500, "shield 0/0 health 0/0 left 300/2000 drawn 50 None")]
    public void Arrow_hits(HitPoint at, int drawMs, string expected)
    {
        var duel = new Duel();
        var fired = duel.Shoot(at, drawMs);
        Assert.Equal(expected, Duel.Describe(fired));
        Assert.Equal(fired.isShieldBreak, duel.Room.BattlePvpWeakPointList![1].Status == PvpWeakPointStatus.Active);

        // A miss draws as well: the next number tells how many were taken from the shooter's stream.
        Assert.Equal(1, duel.Random.Counter);
        var stream = new WRandom(1);
        for (var i = at == HitPoint.Head ? 2 : 1; i > 0; i--) stream.Next();
        Assert.Equal(stream.Next(), duel.Shooter.damageRand.Next());
    }

    [Theory]
    [InlineData(ItemSubCategory.LongBow, 799, 0, 79)]
    [InlineData(ItemSubCategory.LongBow, 500, -20, 62)]
    [InlineData(ItemSubCategory.LongBow, 999, 20, 83)]
    [InlineData(ItemSubCategory.LongBow, 0, 0, 0)]
    [InlineData(ItemSubCategory.LongBow, -3600000, 0, 0)]
    [InlineData(ItemSubCategory.HandCrossbow, 0, 0, 100)]
    public void Draw_counts(ItemSubCategory weapon, int drawMs, int pullPercent, int expected)
    {
        var duel = new Duel().Arm(Duel.Option(1, SpOptConditionFunc.BattleStart, SpOptEffectFunc.PullingTime, pullPercent, count: 0));
        duel.Room.BattlePlayerWeaponList![0].weaponCategory = weapon;
        var fired = duel.Shoot(HitPoint.Body, drawMs);
        Assert.Equal((expected, expected == 100), (fired.castingRate, fired.isFullShot));
        Assert.True(fired.damage >= 0);
    }

    [Theory]
    [InlineData(SkillFunction.HealPer, 30000, 1000, 299)]
    [InlineData(SkillFunction.HealPer, 30000, 2000, 599)]
    [InlineData(SkillFunction.HealPer, 50000, 1000, 500)]
    [InlineData(SkillFunction.ShieldRecoveryPer, 50000, 1000, 250)]
    public void Food_is_sized_by_who_eats_it(SkillFunction function, int value, int most, int gained)
    {
        var duel = new Duel();
        duel.Room.BattlePlayerSkillList!.Add(Duel.Skill(1, SkillIds.Dumpling, function, value, slot: 3));
        (duel.Shooter.Ability!.CalcHealth, duel.Shooter.Ability.CalcShield) = (most, 500);
        duel.Shooter.Status!.health = 1;
        duel.Arm().Rules.UseItem(3, 1, 1, duel.Now, out var fired, out _, out _);
        Assert.Equal((-gained, HitType.HitItem), (fired.damage, fired.hitType));
    }

    [Theory]
    [InlineData(HitPoint.PvpWeak, "111 121 131 141 151 151 151")]
    [InlineData(HitPoint.WeakPoint, "144 157 170 183 196 196 196")]
    public void Weak_points_pay_more_in_a_row(HitPoint at, string expected)
    {
        var duel = new Duel();
        duel.Room.BattlePlayerSkillList![0] = Duel.Skill(1, Duel.Arrow, SkillFunction.TakeDamageVal, 101);
        duel.Room.BattlePlayerAbilityList![1] = new() { playerId = 2, CalcHealth = 3000, CalcShield = 10000 };
        duel.Target.Status!.shield = 10000;
        duel.Room.TryEnablePvpWeakPoint(2);
        duel.Rules.ActivatePveWeakPoint(
            new() { playerId = 2, hitType = HitType.Weak, hitPoint = HitPoint.WeakPoint, addDamagePercent = 30 });
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 7).Select(_ => duel.Shoot(at).shieldDamage)));
        Assert.Equal(101, duel.Shoot(HitPoint.Body).shieldDamage);
        Assert.Equal(int.Parse(expected[..3]), duel.Shoot(at).shieldDamage);
    }

    [Theory]
    [InlineData(HitPoint.Head, 150, 245)]
    [InlineData(HitPoint.Body, 150, 160)]
    [InlineData(HitPoint.Head, 0, 0)]
    public void Monster_strikes_a_spurred_rider_with_a_clone(HitPoint at, int headPercent, int expected)
    {
        var duel = new Duel(BattleMode.BType);
        duel.Shooter.isMonster = true;
        duel.Shooter.damageRand.SRand(2);
        duel.Room.BattlePlayerWeaponList!.RemoveAt(0);
        duel.Room.BattlePlayerAbilityList![0] = new() { playerId = 1 };
        duel.Room.BattlePlayerAbilityList[1] =
            new() { playerId = 2, CalcHealth = 2000, CalcShield = 3000, DefencePer = 10000, Defence = 20, MobDefencePer = 5000 };
        duel.Target.Status!.shield = 3000;
        duel.Room.BattlePlayerSkillList![0] = Duel.Skill(1, Duel.Arrow, SkillFunction.TakeDamageVal, 400);
        duel.Room.BattlePlayerSkillList[0].MonToChaHeadDmgIncPercent = headPercent;
        foreach (var function in new[] { SkillFunction.SpurItemEffect, SkillFunction.MirrorImageItemEffect })
            duel.Room.BattleTriggeredBuffList.Add(
                new() { targetId = 2, status = SkillStatus.Doing, functionList = [new() { function = function }] });

        // The clone takes every other hit, by the monster's stream: 1, 0, 0, 1.
        var fired = Enumerable.Range(0, 4).Select(_ => duel.Shoot(at)).ToList();
        Assert.Equal([expected, 0, 0, expected], fired.Select(shot => shot.shieldDamage));
        Assert.Equal((0, 0), (fired[0].castingRate, duel.Random.Counter));
    }

    [Fact]
    public void Parts_of_a_monster_break_and_open_its_weak_point()
    {
        var duel = new Duel(BattleMode.CType);
        duel.Target.isMonster = true;
        duel.Target.monsterId = 7;
        l_Monster.List = [new() { Id = 7, PartWeakInUse2 = 1, PartWeakInUse4 = 1, WeakAddDamage = 30 }];
        duel.Room.RandomPveWeakPoint = 1;
        duel.Room.BattlePlayerSkillList![0] = Duel.Skill(1, Duel.Arrow, SkillFunction.TakeDamageVal, 170);
        duel.Room.BattleBreakablePartsList =
        [
            new()
            {
                playerId = 2, hitType = HitType.DestroyParts, hitPoint = HitPoint.DestroyParts4, partsIndex = 3,
                iniPartsHP = 400, curPartsHP = 400,
            },
        ];

        var told = 0;
        duel.Rules.RuleEvtWeakPointCreate += () => told++;
        for (var i = 0; i < 4; i++) duel.Shoot(HitPoint.DestroyParts4);
        Assert.Equal(["133 None", "133 None", "133 Damaged", "1 Broken"],
            duel.Room.BattleFiredPartsList.Select(part => $"{part.takenDamage} {part.curPartsStatus}"));
        var point = Assert.Single(duel.Room.BattleWeakPointList);
        Assert.Equal((3, 30, true, 1), (point.partsIndex, point.addDamagePercent, point.isActive, told));

        duel.Rules.TryDeactivatePveWeakPoint(2);
        Assert.Equal(HitType.Hit, duel.Shoot(HitPoint.WeakPoint).hitType);
    }

    [Fact]
    public void Last_hit_on_a_skill_cancel_point_stops_the_skill()
    {
        var duel = new Duel(BattleMode.CType);
        duel.Target.isMonster = true;
        var vanished = 0;
        duel.Rules.RuleEvtSkillCancelPointVanish += () => vanished++;
        duel.Rules.ActivatePveSkillCancelPoint(new()
        {
            playerId = 2, hitType = HitType.SkillCancel, hitPoint = HitPoint.SkillCancelPoint, curCancelCount = 2, addDamagePercent = 50,
            skillInstanceId = 99,
        });
        for (var i = 0; i < 3; i++) duel.Shoot(HitPoint.SkillCancelPoint);
        Assert.Equal(["1 50 False", "0 50 True", "0 0 False"],
            duel.Room.BattleFiredPartsList.Select(part => $"{part.curCancelCount} {part.addDamagePercent} {part.isSkillCancel}"));
        duel.Shoot(HitPoint.Body, back: true);
        Assert.Equal(1, vanished);
        Assert.Equal(HitType.Hit, duel.Shoot(HitPoint.SkillCancelPoint).hitType);
    }

    /// <summary>
    /// 1000 of attack make 1050 with the long bow; a tenth more for the shooter's shield, a tenth and 20 less for the target's defence.
    /// </summary>
    [Theory]
    [InlineData(SkillFunction.TakeWpnIncresedDamageFire, 2, 1217)]
    [InlineData(SkillFunction.TakeWpnIncresedDamage, 1, 1217)]
    [InlineData(SkillFunction.TakeWpnIncresedDamage, 2, 1019)]
    [InlineData(SkillFunction.TakeWpnDecresedDamage, 1, 821)]
    [InlineData(SkillFunction.TakeReduceDamage, 2, 821)]
    public void Running_buffs_change_the_damage(SkillFunction function, long on, int expected)
    {
        var duel = new Duel();
        duel.Room.BattleTriggeredBuffList.Add(new()
        {
            targetId = on, status = SkillStatus.Doing,
            functionList = [new() { function = function, rawValue = 20000, rawType = (int)StatOption.HealthPer }],
        });
        Assert.Equal(expected, duel.Shoot(HitPoint.Body).realShieldDamage);
    }

    [Fact]
    public void Great_attack_does_not_overflow()
    {
        var duel = new Duel();
        duel.Shooter.Ability!.CalcAttack = 40000;
        Assert.InRange(duel.Shoot(HitPoint.Body).realShieldDamage, 40000, 60000);
    }

    [Fact]
    public void One_use_covers_all_targets_of_a_shot()
    {
        var duel = new Duel().Arm();
        var skill = duel.Room.BattlePlayerSkillList![0];
        skill.skillCount = skill.skillCountForSurvival = 2;
        for (var i = 0; i < 2; i++)
        {
            duel.Now = duel.Now.AddSeconds(1);
            duel.Rules.CastSkillTargetAll(Duel.Arrow, 1, [1, 2], duel.Now);
            duel.Rules.FireSkillTargetAll(Duel.Arrow, 1, [1, 2], duel.Now, 0, HitPoint.Body, out var fired, out _);
            Assert.Equal([1L, 2L], fired.Select(shot => shot.targetId));
        }
        Assert.Equal((0, 0), (skill.skillCount, skill.skillCountForSurvival));
        Assert.Equal("No more item", Assert.Throws<InvalidOperationException>(() => duel.Shoot(HitPoint.Body)).Message);
    }

    [Fact]
    public void Casts_get_numbers_of_their_own()
    {
        var duel = new Duel();
        duel.Room.BattleCastedSkillList = [new() { skillInstanceId = 257 }, new() { skillInstanceId = 258 }];
        Assert.Equal(259, duel.Rules.CastSkill(Duel.Arrow, 1, 2, duel.Now).skillInstanceId);
        Assert.Equal(260, duel.Rules.CastSkill(Duel.Arrow, 1, 2, duel.Now.AddSeconds(1)).skillInstanceId);
        duel.Arm().Rules.FireSkill(Duel.Arrow, 1, 2, duel.Now.AddSeconds(2), 0, HitPoint.Body, out var fired, out _);
        Assert.Equal((260, duel.Room.BattleCastedSkillList[^1]), (fired.skillInstanceId, fired.CastedSkill));
    }

    public static TheoryData<string, string> Faults => new()
    {
        { "Invalid SourceId(9)", "cast 9" },
        { "c_BattlePlayerSkill(5) Not Found.", "cast skill 5" },
        { "Invalid TargetId(9)", "fire at 9" },
        { "Invalid SourceId(9)", "fire from 9" },
        { "Casted Skill Not Found. SourceId:1", "fire uncast" },
        { "Weak Point Not Found. HitPoint:PvpWeak", "hit no weak point" },
        { "Fired Weak Point is NOT Active. HitPoint:PvpWeak", "hit closed weak point" },
        { "PlayerParts(Destroy) Not Found. HitPoint:DestroyParts1", "hit no part" },
        { "c_BattlePlayerItem(slotId:8) Not Found", "use slot 8" },
        { "c_BattlePlayer(targetId:9) Not Founc", "buff on 9" },
        { "No Funciton List", "empty buff" },
    };

    [Theory, MemberData(nameof(Faults))]
    public void Nonsense_is_refused_and_changes_nothing(string message, string what)
    {
        var duel = new Duel().Arm();
        var rules = duel.Rules;
        if (what.StartsWith("hit")) rules.CastSkill(Duel.Arrow, 1, 2, duel.Now);
        if (what == "hit no weak point") duel.Room.BattlePvpWeakPointList = [];
        var state = FightState.Read(duel.Room, duel.Random);
        Action act = what switch
        {
            "cast 9" => () => rules.CastSkill(Duel.Arrow, 9, 2, duel.Now),
            "cast skill 5" => () => rules.CastSkill(5, 1, 2, duel.Now),
            "fire at 9" => () => Fire(1, 9, HitPoint.Body),
            "fire from 9" => () => Fire(9, 2, HitPoint.Body),
            "fire uncast" => () => Fire(1, 2, HitPoint.Body),
            "hit no part" => () => Fire(1, 2, HitPoint.DestroyParts1),
            "use slot 8" => () => rules.UseItem(8, 1, 2, duel.Now, out _, out _, out _),
            "buff on 9" => () => rules.ApplyBuff(new() { targetId = 9 }),
            "empty buff" => () => rules.MakeBuffOnly(1, 2, 100, HitPoint.Body, new()),
            _ => () => Fire(1, 2, HitPoint.PvpWeak),
        };
        Assert.Equal(message, Assert.ThrowsAny<Exception>(act).Message);

        // Only the run of weak-point hits has moved on, as for any shot.
        if (what == "hit closed weak point" || what == "hit no weak point") state["combo 1 ComboCount"] = "1";
        Assert.Equal(state, FightState.Read(duel.Room, duel.Random));

        void Fire(long source, long target, HitPoint at) => rules.FireSkill(Duel.Arrow, source, target, duel.Now, 0, at, out _, out _);
    }
}
