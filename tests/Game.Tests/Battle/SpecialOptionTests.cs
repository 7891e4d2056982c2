namespace Game.Tests.Battle;

using static SpOptConditionFunc;

public class SpecialOptionTests
{
    private static c_BattlePlayerSpecialOption Run(c_BattlePlayerSpecialOption option, int length)
    {
        (option.Condition.ContinuousOption, option.Condition.ContinuosCount) = (1, length);
        return option;
    }

    private static c_BattlePlayerSpecialOption When(c_BattlePlayerSpecialOption option, int value, int percent = 100, int most = 0)
    {
        (option.Condition.ConditionFuncValue, option.Condition.ConditionInvokePercent, option.Condition.MaxCount) = (value, percent, most);
        return option;
    }

    /// <summary>The battle's notices put what they report into the battle's state, as a copy.</summary>
    private static void KeepReported(Duel duel) => duel.Rules.RuleEvtSpecialBuff += items => duel.Room.BattleFiredSpecialOption.AddRange(
        items.Select(item =>
            ThriftSerialization.Serializer.Deserialize<c_BattleFiredSpecialOption>(ThriftSerialization.Serializer.Serialize(item.Option))));

    /// <summary>Which shots of a series start the shooter's option, and how many numbers each of them draws beside its spread.</summary>
    [Theory]
    [InlineData("runs of three", "Body Head MissTopLeft Body Body Body Body", "0000011", "0000011")]
    [InlineData("last arrow", "Body Body Body/1 Body MissTopLeft Body/1", "001000", "001000")]
    [InlineData("weak points", "PvpWeak PvpWeak Body PvpWeak PvpWeak", "01001", "01001")]
    [InlineData("never", "Body Body", "00", "11")]
    [InlineData("twice", "Body Body Body", "110", "110")]
    [InlineData("drawn", "Body:799 Body:800", "01", "11")]
    [InlineData("misses", "Body MissTopLeft:700 MissTopLeft:800 CloneHit", "0010", "0110")]
    public void Starts_by_condition(string condition, string shots, string starts, string draws)
    {
        var effect = SpOptEffectFunc.CoolTime;
        var option = condition switch
        {
            "runs of three" => Run(Duel.Option(1, Hit, effect, 1), 3),
            "last arrow" => Duel.Option(1, AllAmmoHit, effect, 1),
            "weak points" => Run(Duel.Option(1, WeakHit, effect, 1), 2),
            "never" => When(Duel.Option(1, Hit, effect, 1), 0, percent: 0),
            "twice" => When(Duel.Option(1, Hit, effect, 1), 0, most: 2),
            "drawn" => When(Duel.Option(1, PullingHit, effect, 1), 80),
            _ => When(Duel.Option(1, PullingMiss, effect, 1), 80),
        };
        var duel = new Duel().Arm(option);
        duel.Room.TryEnablePvpWeakPoint(2);
        duel.Target.Status!.health = duel.Target.Ability!.CalcHealth = 1000000;
        var (started, drawn) = ("", "");
        foreach (var shot in shots.Split(' '))
        {
            var parts = shot.Split('/', ':');
            var (count, before) = (duel.Reported.Count, duel.Random.Counter);
            duel.Shoot(Enum.Parse<HitPoint>(parts[0]), shot.Contains(':') ? int.Parse(parts[1]) : 1000, arrows: shot.Contains('/') ? 1 : 0);
            started += duel.Reported.Count > count ? 1 : 0;
            drawn += duel.Random.Counter - before - 1;
        }
        Assert.Equal((starts, draws), (started, drawn));
    }

    [Fact]
    public void Shot_is_corrected_by_both_sides()
    {
        var duel = new Duel().Arm(
            Duel.Option(1, BattleStart, SpOptEffectFunc.Attack, 10, time: 60000),
            Duel.Option(2, BattleStart, SpOptEffectFunc.Damage, 5, increasing: 2, time: 60000));
        var once = Duel.Option(1, BattleStart, SpOptEffectFunc.Attack, 30, valueType: 2);
        duel.Room.BattleFiredSpecialOption.Add(new(1, once.Effect[0], 77, 0, duel.Now));
        duel.Reported.Clear();
        (duel.Target.Status!.shield, duel.Target.Status.health) = (0, 980);
        var fired = new c_BattleFiredSkill
        {
            hitPoint = HitPoint.Body, shieldDamage = 50, realShieldDamage = 200, healthDamage = 20, realhealthDamage = 20,
        };
        var timer = new SpOptEffectTimer(duel.Room, () => duel.Now,
            items => duel.Reported.AddRange(items.Select(item => $"{item.Option.SpecialID} {item.State}")));
        var utility = new SpOptUtility(duel.Room, timer, (_, _) => { });
        utility.Calculation(duel.Shooter, duel.Target, fired, null);
        Assert.Equal("shield 50/200 health 51/20 left 0/949 drawn 0 None break", Duel.Describe(fired));
        Assert.Equal(261, utility.GetTotalRealDamage(fired));
        Assert.Equal(["77 End"], duel.Reported);
    }

    [Fact]
    public void Element_strengthens_its_buff_and_options_end_in_the_order_of_their_use()
    {
        var duel = new Duel().Arm(
            Duel.Option(2, BattleStart, SpOptEffectFunc.HeadDamage, 1),
            Duel.Option(1, BattleStart, SpOptEffectFunc.FireAttack, 7, valueType: 2),
            Duel.Option(1, BattleStart, SpOptEffectFunc.AllSkillAttack, 50));
        duel.Room.BattlePlayerSkillList!.Add(Duel.Skill(1, SkillIds.Fire, SkillFunction.TakeDamageVal, 100, buff: 5));
        duel.Room.BattlePlayerBuffList!.Add(
            new()
            {
                playerId = 1, buffId = 5, buffTime = 2000, buffTick = 1000,
                functionList = [new() { function = SkillFunction.TakeDotVal, rawValue = 41 }]
            });
        duel.Reported.Clear();
        duel.Shoot(HitPoint.Head, skill: SkillIds.Fire);
        Assert.Equal(41 + 20 + 7, duel.Buff!.totalBuffDamage);
        Assert.Equal(["AllSkillAttack End 0/0", "FireAttack End 0/0", "HeadDamage End 0/0"], duel.Reported);
    }

    [Fact]
    public void Purge_takes_the_debuffs_of_who_is_hit()
    {
        var duel = new Duel().Arm(Duel.Option(2, Behit, SpOptEffectFunc.RemoveAllDebuff, 0));
        duel.Room.BattleTriggeredBuffList.AddRange(
            new (long On, int Type)[] { (2, 1), (2, 2), (1, 1) }.Select((buff, id) => new c_BattleTriggeredBuff
            {
                buffId = id, targetId = buff.On, buffType = buff.Type, status = SkillStatus.Doing, functionList = [],
            }));
        duel.Shoot(HitPoint.Body);
        Assert.Equal([SkillStatus.Remove, SkillStatus.Doing, SkillStatus.Doing],
            duel.Room.BattleTriggeredBuffList.Select(buff => buff.status));
    }

    [Theory, InlineData(SpOptEffectFunc.Healing), InlineData(SpOptEffectFunc.Heal)]
    public void Options_heal_no_dead(SpOptEffectFunc heal)
    {
        var duel = new Duel().Arm(Duel.Option(2, PullingEnd, heal, 10, time: 3000, cycle: 1000));
        (duel.Target.Status!.health, duel.Target.Status.isDead) = (0, true);
        duel.Rules.PullingEnd(2);
        duel.Wait(1100);
        Assert.Equal(0, duel.Target.Status.health);
    }

    [Fact]
    public void Damage_is_spread_over_time()
    {
        var duel = new Duel().Arm(Duel.Option(2, Behit, SpOptEffectFunc.DamageToDot, 1, time: 4000, cycle: 1000));
        duel.Room.BattlePlayerSkillList![0] = Duel.Skill(1, Duel.Arrow, SkillFunction.TakeDamageVal, 500);
        duel.Target.Status!.shield = 0;
        var draws = duel.Random.Counter;
        var fired = duel.Shoot(HitPoint.Body);
        Assert.Equal(2, duel.Random.Counter - draws);
        Assert.Equal((430, 107), (fired.realhealthDamage - 107, fired.healthDamage));

        var health = new List<int> { duel.Target.Status.health };
        for (var second = 0; second < 5; second++)
        {
            duel.Wait(1000);
            health.Add(duel.Target.Status.health);
        }
        duel.Wait(100);
        Assert.Equal([1893, 1893, 1786, 1679, 1572, 1572], health);
        Assert.Equal("DamageToDot End 0/0", duel.Reported[^1]);
        Assert.Equal(428, fired.healthDamage);

        // Of two shots of one cast the first is credited with it.
        duel.Rules.FireSkill(Duel.Arrow, 1, 2, duel.Now, 0, HitPoint.Body, out var again, out _);
        Assert.Equal((428 + 107, 0), (fired.healthDamage, again.healthDamage));
    }

    [Theory]
    [InlineData(0, 1, 0, true)]
    [InlineData(0, 2, 1, false)]
    [InlineData(500, 1, 0, true)]
    public void Spread_damage_spares_all_but_the_last_point_of_health(int shield, int health, int left, bool isDead)
    {
        var duel = new Duel().Arm(Duel.Option(2, Behit, SpOptEffectFunc.DamageToDot, 1, time: 1000, cycle: 1000));
        (duel.Target.Status!.shield, duel.Target.Status.health) = (shield, health);
        duel.Shooter.Ability!.PenetratePer = 0;
        duel.Shoot(HitPoint.Body);
        Assert.Equal((left, isDead), (duel.Target.Status.health, duel.Target.Status.isDead));
    }

    [Fact]
    public void Last_stand_brings_its_player_back_each_time()
    {
        var duel = new Duel().Arm(When(Duel.Option(2, HealthBelow, SpOptEffectFunc.Heal, 50), 30));
        KeepReported(duel);
        for (var i = 0; i < 2; i++)
        {
            (duel.Target.Status!.shield, duel.Target.Status.health) = (0, 10);
            var fired = duel.Shoot(HitPoint.Body);
            Assert.Equal((1500, false, false), (duel.Target.Status.health, duel.Target.Status.isDead, fired.isDead));
        }
        (duel.Target.Status!.health, duel.Target.Status.isDead) = (0, true);
        Assert.True(duel.Shoot(HitPoint.Body).isDead);
        Assert.Equal(0, duel.Target.Status.health);
        Assert.False(duel.Shoot(HitPoint.MissTopLeft).isDead);
    }

    [Fact]
    public void Shots_without_a_daze_come_back()
    {
        var duel = new Duel().Arm(Duel.Option(1, NoGroggyShot, SpOptEffectFunc.NoGroggyCountRecover, 2));
        KeepReported(duel);
        duel.Shooter.Status!.nogroggyCount = 3;
        duel.Shoot(HitPoint.Body, noGroggy: true);
        duel.Shoot(HitPoint.Body, noGroggy: true);
        Assert.Equal(5, duel.Shooter.Status.nogroggyCount);
    }

    [Fact]
    public void Waits_for_its_shot_though_the_clock_moves()
    {
        var duel = new Duel();
        var reading = duel.Now;
        var rules = new BattleRuleRunner(duel.Room, BattleMode.PvP, duel.Random, () => reading = reading.AddTicks(1));
        duel.Room.BattlePlayerSpecialOptionList = [Duel.Option(1, BattleStart, SpOptEffectFunc.Attack, 10)];
        rules.BattleStart();
        rules.UpdateSpOption();
        Assert.True(Assert.Single(duel.Room.BattleFiredSpecialOption).IsActive);
    }

    [Fact]
    public void Power_stacks_until_it_is_shot_or_lost()
    {
        var duel = new Duel().Arm(Duel.Option(1, PullingEnd, SpOptEffectFunc.AttackPropTime, 5, time: 3000, cycle: 1000));
        duel.Rules.PullingEnd(1);
        var stack = Assert.Single(duel.Room.BattleFiredSpecialOption);
        duel.Wait(5000);
        Assert.Equal((15, true), (stack.TickValue, stack.IsActive));
        duel.Shoot(HitPoint.Body);
        Assert.False(stack.IsActive);

        duel.Rules.PullingEnd(1);
        Assert.Equal((5, true), (stack.TickValue, stack.IsActive));
    }

    [Fact]
    public void Overlaps_up_to_its_limit()
    {
        var option = Duel.Option(1, PullingEnd, SpOptEffectFunc.Attack, 5, time: 1000);
        (option.Effect[0].OverlapOption, option.Effect[0].MaxOverlapCount) = (1, 3);
        var duel = new Duel().Arm(option);
        for (var i = 0; i < 4; i++) duel.Rules.PullingEnd(1);
        Assert.Equal(3, duel.Room.BattleFiredSpecialOption.Single().OverlapCount);
        duel.Wait(1200);
        duel.Rules.PullingEnd(1);
        Assert.Equal(1, duel.Room.BattleFiredSpecialOption.Single().OverlapCount);
    }

    [Theory]
    [InlineData(BattleMode.PvP, 11, 0, 0, "1 2")]
    [InlineData(BattleMode.PvP, 1, 0, 0, "1")]
    [InlineData(BattleMode.PvP, 0, 0, 0, "1")]
    [InlineData(BattleMode.BType, 11, 3, 0, "1 2")]
    [InlineData(BattleMode.BType, 11, 11, 0, "1")]
    [InlineData(BattleMode.DType, 11, 3, 4, "1 2")]
    public void Works_only_where_it_may(BattleMode mode, int rank, int chapter, int raid, string left)
    {
        var duel = new Duel(mode);
        l_SpecialOptionActive.List = [new() { SpecialOptionID = 2, Arena2 = true, Campaign3 = true, Raid4 = true }];
        l_Stage.List = [new() { Id = 5, ChapterId = chapter }];
        l_Raid.List = [new() { Id = 6, RaidOpenConditionValue = raid }];
        (duel.Room.stageId, duel.Room.raidId, duel.Shooter.areanRank) = (5, raid == 0 ? 0 : 6, rank);
        duel.Arm(new() { PlayerID = 1, SpecialID = 1 }, new() { PlayerID = 1, SpecialID = 2 });
        Assert.Equal(left, string.Join(' ', duel.Room.BattlePlayerSpecialOptionList!.Select(option => option.SpecialID)));
    }
}
