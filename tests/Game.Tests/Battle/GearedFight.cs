namespace Game.Tests.Battle;

/// <summary>Two riders in full gear, whose strength, skills and ten special options each come from tables as in the game.</summary>
internal sealed class GearedFight
{
    private static readonly int[] Arrows = [20002, SkillIds.Fire, SkillIds.Electric, SkillIds.Ice, SkillIds.Poison];
    private static readonly int[] Items = [SkillIds.Dumpling, SkillIds.RiceBall, SkillIds.Spur, SkillIds.Clone];

    private sealed record Option(
        SpOptConditionFunc When, int Value, int Percent, int Run,
        SpOptEffectFunc Effect, int Amount, int Type, int Time, int Cycle, int Count);

    /// <summary>A rider wears ten of them.</summary>
    private static readonly Option[] Options =
    [
        new(SpOptConditionFunc.Hit, 0, 60, 2, SpOptEffectFunc.Attack, 12, 1, 5000, 0, 1),
        new(SpOptConditionFunc.PullingHit, 80, 50, 0, SpOptEffectFunc.Attack, 40, 2, 0, 0, 1),
        new(SpOptConditionFunc.HeadBehit, 0, 70, 0, SpOptEffectFunc.HeadDamage, -15, 1, 8000, 0, 1),
        new(SpOptConditionFunc.Behit, 0, 40, 0, SpOptEffectFunc.DamageToDot, 1, 1, 4000, 1000, 1),
        new(SpOptConditionFunc.Behit, 0, 50, 0, SpOptEffectFunc.DamageToAttackUp, 20, 1, 0, 0, 1),
        new(SpOptConditionFunc.HealthBelow, 30, 35, 0, SpOptEffectFunc.Heal, 20, 1, 0, 0, 1),
        new(SpOptConditionFunc.BattleStart, 0, 100, 0, SpOptEffectFunc.PullingTime, -10, 1, 0, 0, 0),
        new(SpOptConditionFunc.ManduUse, 0, 100, 0, SpOptEffectFunc.Healing, 3, 1, 5000, 1000, 1),
        new(SpOptConditionFunc.PullingEnd, 0, 100, 0, SpOptEffectFunc.AttackPropTime, 4, 1, 3000, 1000, 1),
        new(SpOptConditionFunc.Behit, 0, 30, 0, SpOptEffectFunc.HealingShield, 5, 1, 6000, 1000, 1),
        new(SpOptConditionFunc.NoGroggyShot, 0, 50, 0, SpOptEffectFunc.NoGroggyCountRecover, 1, 2, 0, 0, 1),
        new(SpOptConditionFunc.AllAmmoHit, 0, 80, 0, SpOptEffectFunc.AllSkillAttack, 25, 1, 9000, 0, 1),
        new(SpOptConditionFunc.PullingMiss, 50, 90, 0, SpOptEffectFunc.ReloadTime, -20, 1, 4000, 0, 1),
    ];

    private static readonly HitPoint[] Places =
    [
        HitPoint.Head, HitPoint.Body, HitPoint.HorseHead, HitPoint.HorseBody, HitPoint.MissTopLeft, HitPoint.CloneHit, HitPoint.PvpWeak,
    ];

    private static readonly StatOption[] Mains =
    [
        StatOption.Attack, StatOption.Health, StatOption.Shield, StatOption.Health, StatOption.Shield, StatOption.Attack, StatOption.Health,
    ];

    private static readonly StatOption[] Seconds =
    [
        StatOption.AttackPer, StatOption.HealthPer, StatOption.Defence, StatOption.HeadshotAttackPer, StatOption.PenetratePer,
        StatOption.BuffTimePer, StatOption.DefencePer,
    ];

    private readonly List<(DateTime Due, c_BattleTriggeredBuff Buff)> buffs = [];
    private readonly WRandom choice = new(7);
    private DateTime now = Duel.Start;

    public GearedFight()
    {
        LoadTables();
        Room.BattlePlayerList = [Player(1), Player(2)];
        Room.BattlePlayerAbilityList = [Strength(1), Strength(2)];
        Room.BattlePlayerStatusList = [.. Room.BattlePlayerAbilityList.Select(row => new c_BattlePlayerStatus
        {
            playerId = row.playerId, health = row.CalcHealth, shield = row.CalcShield, nogroggyCount = 20,
        })];
        Room.BattlePlayerWeaponList = [Duel.Weapon(1), Duel.Weapon(2)];
        Room.BattlePlayerWeaponList[1].weaponCategory = ItemSubCategory.RepeatCrossbow;
        Room.BattlePlayerVehicleList = [new() { playerId = 1, speed = 100 }, new() { playerId = 2, speed = 90 }];
        Room.BattlePlayerSkillList =
        [
            .. from player in new[] { 1, 2 }
               from skill in Arrows.Concat(Items)
               select new c_BattlePlayerSkill(player, skill, skill - Arrows[0]),
        ];
        Room.BattlePlayerSpecialOptionList = [.. Wear(1, 0), .. Wear(2, 3)];
        Room.FillDefaultPvpPartsInfo(1, 2);
        Room.UpdateContainer();
        Room.GeneratePlayerBuffList();
        Rules = new(Room, BattleMode.PvP, Random, () => now);
        Rules.BattleStart();
    }

    public RoomCache Room { get; } = new();
    public BRRandom Random { get; } = new(5);
    public BattleRuleRunner Rules { get; }

    /// <summary>The next shot, item or draw of a fixed series, with the time and the buffs between it and the one before.</summary>
    public string Next()
    {
        var (source, target) = choice.Next(2) == 0 ? (1L, 2L) : (2L, 1L);
        Pass((int)choice.Next(1, 20));
        foreach (var status in Room.BattlePlayerStatusList!.Where(row => row.isDead))
            (status.isDead, status.health, status.shield) = (false, 2000, 300);

        c_BattleTriggeredBuff? buff;
        c_BattleFiredSkill fired;
        if (choice.Next(8) == 0)
        {
            var slot = Items[choice.Next(4)] - Arrows[0];
            Rules.UseItem(slot, source, source, now, out fired, out var item, out buff);
            Run(buff);
            return $"{source} uses {item.skillId}: {fired.damage}";
        }
        var at = Places[choice.Next((uint)Places.Length)];
        var weakPoint = Room.BattlePvpWeakPointList!.Find(point => point.PlayerId == target)!;
        if (at == HitPoint.PvpWeak && weakPoint.Status == PvpWeakPointStatus.Inactive) at = HitPoint.Head;
        var skill = Arrows[choice.Next(5)];
        Rules.CastSkill(skill, source, target, now);
        var draw = choice.Next(0, 13);
        Pass((int)draw);
        if (draw > 10) Rules.PullingEnd(source);
        Rules.FireSkill(skill, source, target, now, 0, at, out fired, out buff, choice.Next(5) == 0, (int)choice.Next(4));
        Run(buff);
        return $"{source} shoots {skill} at {at}: {fired.damage}";
    }

    /// <summary>Lets tenths of a second pass.</summary>
    private void Pass(int tenths)
    {
        for (; tenths > 0; tenths--)
        {
            now = now.AddMilliseconds(100);
            Rules.UpdateSpOption();
            foreach (var step in buffs.FindAll(step => step.Due <= now))
            {
                buffs.Remove(step);
                Run(step.Buff);
            }
        }
    }

    private void Run(c_BattleTriggeredBuff? buff)
    {
        if (buff is null) return;
        Rules.ApplyBuff(buff);
        if (Rules.UpdateBuffState(buff)) buffs.Add((now.AddMilliseconds(buff.buffTick), buff));
    }

    private static c_BattlePlayer Player(long id) => new() { playerId = id, areanRank = 12 };

    private static IEnumerable<c_BattlePlayerSpecialOption> Wear(long player, int first) =>
        l_SpecialOption.List.Skip(first).Take(10).Select(option => new c_BattlePlayerSpecialOption(player, option));

    /// <summary>Seven pieces, each with a main stat and a second one, and a page of learned stats.</summary>
    private static c_BattlePlayerAbility Strength(long player)
    {
        var gear = Seconds.Select((second, i) => new vt_PlayerItem
        {
            ItemId = i + 1, BaseStatType = Mains[i], BaseStatValue = 100 + 10 * i,
            NormalOptionType = second, NormalOptionValue = second == StatOption.Defence ? 12 : 4000 + 500 * i,
        }).ToList();
        return new(player, c_PlayerStatus.CalculatePlayerStatus(
            [
                new() { StatType = StatOption.AttackPer, StatOptionLevel = 1 },
                new() { StatType = StatOption.SkillAttackPer, StatOptionLevel = 1 },
            ],
            gear, l_Character.List[0], player == 1 ? BodyType.Normal : BodyType.Big, new() { PullingTime = 1000 }));
    }

    private static void LoadTables()
    {
        Duel.LoadTables();
        l_Character.List =
        [
            new()
            {
                StandardAttack = 300, StandardMaxHp = 3000, StandardMaxShield = 600,
                HeavyAttack = 260, HeavyMaxHp = 3600, HeavyMaxShield = 500,
            },
        ];
        l_Item.List = [.. Enumerable.Range(1, 7).Select(id => new l_Item { Id = id, SetItemId = 1 })];
        l_SetItem.List =
        [
            new()
            {
                Id = 1, SetEffectType1 = 1, SetEffectOption1 = (int)StatOption.HealthCriticalPer, SetEffectValue1 = 6000,
                SetActiveCount1 = 5, SetActiveCount2 = 9, SetActiveCount3 = 9,
            },
        ];
        l_StatOption.List =
        [
            new() { StatType = StatOption.AttackPer, StatOptionLevel = 1, OptionValue = 7000 },
            new() { StatType = StatOption.SkillAttackPer, StatOptionLevel = 1, OptionValue = 9000 },
        ];
        SkillFunction[] rates =
        [
            SkillFunction.HealPer, SkillFunction.DecMountSpeedPerIce, SkillFunction.DecAimSpeedPerLightning, SkillFunction.SpurItemEffect,
            SkillFunction.TakeWpnIncresedDamageFire,
        ];
        l_StatOptionGroup.List =
            [.. rates.Select(function => new l_StatOptionGroup { SkillFunction = (int)function, StatType = (int)StatOption.HealthPer })];
        l_SkilledArrowDamageInc.List =
        [
            new()
            {
                SkillFunctionId = (int)SkillFunction.TakeDotValToHealthPoison,
                Head = 130, Body = 100, HorseHead = 80, HorseBody = 70, Weak = 200,
            },
        ];
        l_Skill.List =
        [
            Skill(20002, SkillFunction.FireArrow, 100000, 0), Skill(SkillIds.Fire, SkillFunction.TakeDamageIncWpnPer, 120000, 1),
            Skill(SkillIds.Electric, SkillFunction.TakeDamageIncWpnPer, 90000, 2),
            Skill(SkillIds.Ice, SkillFunction.TakeDamageIncWpnPer, 80000, 3),
            Skill(SkillIds.Poison, SkillFunction.TakeDamageIncWpnPer, 70000, 4), Skill(SkillIds.Dumpling, SkillFunction.HealPer, 15000, 0),
            Skill(SkillIds.RiceBall, SkillFunction.ShieldRecoveryPer, 20000, 0), Skill(SkillIds.Spur, SkillFunction.SpurItemEffect, 0, 5),
            Skill(SkillIds.Clone, SkillFunction.MirrorImageItemEffect, 0, 6),
        ];
        l_Buff.List =
        [
            Buff(1, 4000, SkillFunction.TakeWpnIncresedDamageFire, 10000, SkillFunction.TakeDotVal, 15),
            Buff(2, 3000, SkillFunction.TakeDotValLightning, 25, SkillFunction.DecAimSpeedPerLightning, 20000),
            Buff(3, 5000, SkillFunction.DecMountSpeedPerIce, 30000, SkillFunction.NONE, 0),
            Buff(4, 6000, SkillFunction.TakeDotValToHealthPoison, 30, SkillFunction.NONE, 0),
            Buff(5, 5000, SkillFunction.SpurItemEffect, 50000, SkillFunction.NONE, 0),
            Buff(6, 8000, SkillFunction.MirrorImageItemEffect, 1, SkillFunction.NONE, 0),
        ];
        l_SpecialOption.List = [.. Options.Select((_, i) => new l_SpecialOption { Id = i + 1, ConditionID = i + 1, EffectID1 = i + 1 })];
        l_SpecialOptionCondition.List = [.. Options.Select((option, i) => new l_SpecialOptionCondition
        {
            Id = i + 1, Conditionfunction = option.When.ToString(), ConditionfunctionValue = option.Value, Percent = option.Percent,
            Continuous = option.Run > 0 ? 1 : 0, ContinuosCount = option.Run,
        })];
        l_SpecialOptionEffect.List = [.. Options.Select((option, i) => new l_SpecialOptionEffect
        {
            Id = i + 1, Function = option.Effect.ToString(),
            SpecialValue = Math.Abs(option.Amount), Increasing = option.Amount < 0 ? 2 : 1, ValueType = option.Type,
            TimeMS = option.Time, CycleMS = option.Cycle, Count = option.Count, Overlap = 1, MaxOverlap = 3,
        })];

        static l_Skill Skill(int id, SkillFunction function, int value, int buff) => new()
        {
            Id = id, SkillFunction = function, ActionValue = value, BuffId = buff, Target = id < SkillIds.Dumpling ? 1 : 0,
        };

        static l_Buff Buff(int id, int time, SkillFunction first, int firstValue, SkillFunction second, int secondValue) => new()
        {
            Id = id, BuffType = 1, ActionTime = time, ActionTick = 1000,
            SkillFuncion1 = (int)first, Value1 = firstValue, SkillFuncion2 = (int)second, Value2 = secondValue,
        };
    }
}
