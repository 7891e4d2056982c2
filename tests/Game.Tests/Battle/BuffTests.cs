namespace Game.Tests.Battle;

public class BuffTests
{
    private static c_BattlePlayerBuff Buff(int time, int tick, params (SkillFunction Function, int Value)[] functions) => new()
    {
        playerId = 1, buffId = 5, buffTime = time, buffTick = tick, buffType = 1,
        functionList = functions.Select(part => new c_BuffFunction { function = part.Function, rawValue = part.Value }).ToList(),
    };

    /// <summary>Runs a buff the way the servers do and answers what each step did, and when.</summary>
    private static string Run(Duel duel, c_BattleTriggeredBuff buff)
    {
        var steps = new List<string>();
        for (var time = 0; ; time += buff.buffTick)
        {
            var fired = duel.Rules.ApplyBuff(buff);
            steps.Add($"{fired.status} {time}" + (fired.damage == 0 ? "" : $" ({fired.damage})"));
            if (!duel.Rules.UpdateBuffState(buff)) return string.Join(", ", steps.SkipLast(steps[^1] == steps[^2] ? 1 : 0));
        }
    }

    [Theory]
    [InlineData(3000, 1000, "Start 0, Doing 1000 (40), Doing 2000 (40), End 3000")]
    [InlineData(1500, 1000, "Start 0, Doing 1000 (40), Doing 2000 (40), End 3000")]
    [InlineData(1000, 1000, "Start 0, Doing 1000 (40), End 2000")]
    [InlineData(0, 1000, "Start 0, End 1000")]
    public void Ticks_until_its_time_is_over(int time, int tick, string expected)
    {
        var duel = new Duel();
        var buff = duel.Rules.MakeBuffOnly(1, 2, 100, HitPoint.Body, Buff(time, tick, (SkillFunction.TakeDotVal, 40)));
        Assert.Equal(expected, Run(duel, buff));
        Assert.Equal(PvpWeakPointStatus.Active, duel.Room.BattlePvpWeakPointList![1].Status);
    }

    [Fact]
    public void The_points_that_buffs_would_add_count_once_for_each()
    {
        var duel = new Duel();
        var burning = Buff(3000, 1000, (SkillFunction.TakeDotVal, 40), (SkillFunction.TakeDamageValAddedFire, 7),
            (SkillFunction.TakeDamageValAdded, 9));
        List<c_BattleTriggeredBuff> buffs =
            [.. new[] { (2, SkillStatus.Doing), (2, SkillStatus.Doing), (2, SkillStatus.End), (1, SkillStatus.Doing) }.Select(one =>
                new c_BattleTriggeredBuff { targetId = one.Item1, status = one.Item2, functionList = burning.functionList })];
        Assert.Equal(14, BattleRule.ApplyDamageValAddedBonus(buffs, 2));
    }

    [Fact]
    public void Can_tick_faster()
    {
        var duel = new Duel();
        var definition = Buff(3000, 1000, (SkillFunction.TakeDotVal, 40), (SkillFunction.TickFrequency, 20000));
        definition.functionList[1].rawType = (int)StatOption.HealthPer;
        Assert.Equal("Start 0, Doing 800 (40), Doing 1600 (40), Doing 2400 (40), End 3200",
            Run(duel, duel.Rules.MakeBuffOnly(1, 2, 100, HitPoint.Body, definition)));
    }

    [Fact]
    public void Lasts_longer_or_shorter_by_its_players()
    {
        var duel = new Duel();
        duel.Shooter.Ability!.BuffTimePer = 20000;
        duel.Target.Ability!.DecBuffTimePer = 50000;
        Assert.Equal(2100, Make().buffTime);
        duel.Target.Ability.DecBuffTimePer = 150000;
        Assert.Equal(0, Make().buffTime);

        c_BattleTriggeredBuff Make() => duel.Rules.MakeBuffOnly(1, 2, 100, HitPoint.Body, Buff(3000, 1000, (SkillFunction.TakeDotVal, 1)));
    }

    [Theory]
    [InlineData(SkillFunction.TakeDotVal, 0, 1, false)]
    [InlineData(SkillFunction.TakeDotValToHealth, 0, 1, false)]
    [InlineData(SkillFunction.TakeDotValArrowRain, 0, 0, true)]
    [InlineData(SkillFunction.TakeDotVal, 10, 30, false)]
    [InlineData(SkillFunction.TakeDotValToHealth, 10, 1, false)]
    public void Only_a_rain_of_arrows_kills(SkillFunction function, int shield, int healthLeft, bool isDead)
    {
        var duel = new Duel();
        (duel.Target.Status!.shield, duel.Target.Status.health) = (shield, 30);
        Run(duel, duel.Rules.MakeBuffOnly(1, 2, 100, HitPoint.Body, Buff(1000, 1000, (function, 40))));
        Assert.Equal((healthLeft, isDead), (duel.Target.Status.health, duel.Target.Status.isDead));
    }

    [Fact]
    public void Heals_no_dead()
    {
        var duel = new Duel();
        var heal = duel.Rules.MakeBuffOnly(1, 2, 100, HitPoint.HitItem, Buff(3000, 1000, (SkillFunction.HealPer, 1)));
        duel.Rules.ApplyBuff(heal);
        duel.Rules.UpdateBuffState(heal);
        (duel.Target.Status!.health, duel.Target.Status.isDead) = (0, true);
        duel.Rules.ApplyBuff(heal);
        Assert.Equal(0, duel.Target.Status.health);
    }

    [Theory]
    [InlineData(HitPoint.Body, 50, 150)]
    [InlineData(HitPoint.HorseBody, 50, 90)]
    [InlineData(HitPoint.HitItem, 50, 100)]
    [InlineData(HitPoint.Body, 0, 0)]
    public void Grows_with_the_draw_and_the_place_of_the_hit(HitPoint at, int castingRate, int expected)
    {
        l_SkilledArrowDamageInc.List = [new() { SkillFunctionId = (int)SkillFunction.TakeDotVal, Body = 150, HorseBody = 90 }];
        Assert.Equal(expected, BattleRule.CalcBuffDamageForHitPoint(SkillFunction.TakeDotVal, at, 200, castingRate, false));
        Assert.Equal(200, BattleRule.CalcBuffDamageForHitPoint(SkillFunction.TakeDotWpnPer, at, 200, castingRate, false));
    }

    [Fact]
    public void Changes_aim_and_mount_while_it_runs()
    {
        var duel = new Duel();
        duel.Room.BattlePlayerVehicleList!.Add(new() { playerId = 2, speed = 100, directionSwitch = 50, freezeDuration = 10 });
        duel.Room.BattlePlayerWeaponList![1].aimAccelerationX = 200;
        var slow = new[] { 2, 3 }.Select(tenth =>
            duel.Rules.MakeBuffOnly(1, 2, 100, HitPoint.Body, Buff(1000, 1000, (SkillFunction.DecMountSpeedPer, tenth)))).ToList();
        foreach (var buff in slow) buff.functionList[0].rawValue *= 10000;
        foreach (var buff in slow) buff.functionList[0].rawType = (int)StatOption.HealthPer;
        foreach (var buff in slow) duel.Rules.ApplyBuff(buff);
        var status = duel.Target.Status!;
        Assert.Equal((50f, 75f, 15f, 200f), (status.speed, status.directionSwitch, status.freezeDuration, status.aimAccelerationX));

        foreach (var buff in slow) buff.status = SkillStatus.Doing;
        Assert.Equal(slow, duel.Rules.RemoveBuffByType(2, 1));
        Assert.False(duel.Rules.UpdateBuffState(slow[0]));
        duel.Rules.ApplyBuff(slow[1]);
        Assert.Equal(100, status.speed);
    }

    [Theory]
    [InlineData(HitPoint.Body, true)]
    [InlineData(HitPoint.MissTopLeft, false)]
    [InlineData(HitPoint.CloneHit, false)]
    public void Stays_after_a_hit(HitPoint at, bool leavesBuff)
    {
        var duel = new Duel();
        duel.Room.BattlePlayerSkillList![0].buffId = 5;
        duel.Room.BattlePlayerBuffList!.Add(Buff(1000, 1000, (SkillFunction.TakeDotVal, 40)));
        var fired = duel.Shoot(at);
        Assert.Equal(leavesBuff, duel.Buff is not null);
        Assert.Same(duel.Buff, fired.TriggeredBuff);

        duel.Target.Status!.health = 1;
        duel.Target.Status.shield = 0;
        duel.Shoot(HitPoint.Body);
        Assert.Null(duel.Buff);
    }

    [Fact]
    public void Unknown_function_is_refused()
    {
        var duel = new Duel();
        var buff = duel.Rules.MakeBuffOnly(1, 2, 100, HitPoint.Body, Buff(1000, 1000, (SkillFunction.FireArrow, 1)));
        Assert.Equal("Invalid SkillFunction:FireArrow", Assert.Throws<ArgumentException>(() => duel.Rules.ApplyBuff(buff)).Message);
    }
}
