/*
 * Builds a battle room from hand-made rows and runs the battle rules on it, without a host or
 * screen. A test changes rows first, then calls Arm to set special options and start the battle,
 * Shoot to cast and fire one arrow, and Wait to let time pass for the options. Shoot arms the duel
 * itself if nobody has. Describe turns a shot into one line of text to compare. The tables are
 * static lists, so each new Duel replaces them for the whole process.
 */
namespace Game.Tests.Battle;

/// <summary>
/// Player 1 with a long bow against player 2, with tables, clock and random sources of their own. Every test changes the rows
/// that it is about.
/// </summary>
internal sealed class Duel
{
    /// <summary>
    /// The fire arrow that both players own, and the first of the ids that LoadTables puts into
    /// l_Skill.
    /// </summary>
    public const int Arrow = 20002;

    public static readonly DateTime Start = new(2026, 5, 1, 12, 0, 0);

    public Duel(BattleMode mode = BattleMode.PvP)
    {
        LoadTables();
        Room.BattlePlayerList = [Shooter, Target];
        Room.BattlePlayerAbilityList =
        [
            new()
            {
                // With 100,000 as the whole, 10000 is 10 %, 5000 is 5 %, 20000 is 20 % and 30000
                // is 30 %.
                playerId = 1, CalcAttack = 1030, CalcHealth = 3700, CalcShield = 600, HeadshotAttackPer = 10000, LongBowAttackper = 5000,
                PenetratePer = 20000, HealthCriticalPer = 30000,
            },
            new()
            {
                playerId = 2, CalcHealth = 3000, CalcShield = 500, DefencePer = 10000, Defence = 20, HeadshotDefencePer = 5000,
                HeadshotDefence = 5,
            },
        ];
        // Both start below their full values, player 2 with 2000 of 3000 health and 300 of 500
        // shield, so a value can rise as well as fall.
        Room.BattlePlayerStatusList =
        [
            new() { playerId = 1, shield = 100, health = 1000 },
            new() { playerId = 2, shield = 300, health = 2000 },
        ];
        Room.BattlePlayerWeaponList = [Weapon(1), Weapon(2)];
        Room.BattlePlayerVehicleList = [];
        Room.BattlePlayerSkillList = [Skill(1, Arrow, SkillFunction.FireArrow, 100000), Skill(2, Arrow, SkillFunction.FireArrow, 100000)];
        Room.BattlePlayerBuffList = [];
        Room.FillDefaultPvpPartsInfo(1, 2);
        // Called when the lists are filled and before the rules receive the room; keep new lists
        // above this line.
        Room.UpdateContainer();
        // The delegate reads Now at each call, so a test that assigns Now moves the clock of the
        // rules too.
        Rules = new(Room, mode, Random, () => Now);
        // Each report becomes a line of function, state and health/shield damage, in the order in
        // which the rules raise them.
        Rules.RuleEvtSpecialBuff += items => Reported.AddRange(items.Select(item =>
            $"{item.Option.Effect.EffectFunc} {item.State} {item.HealthDamage}/{item.ShieldDamage}"));
    }

    public RoomCache Room { get; } = new();
    public BattleRuleRunner Rules { get; }
    /// <summary>
    /// A fixed seed gives the same draws in each run, so exact damage can be expected.
    /// </summary>
    public BRRandom Random { get; } = new(1);
    public DateTime Now { get; set; } = Start;
    public c_BattlePlayer Shooter { get; } = new() { playerId = 1, areanRank = 1 };
    public c_BattlePlayer Target { get; } = new() { playerId = 2, areanRank = 1 };

    /// <summary>What special options told of themselves.</summary>
    public List<string> Reported { get; } = [];

    /// <summary>
    /// PullingTime equals the default drawMs of Shoot, so a shot without further arguments is drawn
    /// for the full time.
    /// </summary>
    public static c_BattlePlayerWeapon Weapon(long playerId) => new()
    {
        playerId = playerId, weaponCategory = ItemSubCategory.LongBow, RandomDmgRate = 20, BaseOptionValueMax = 300, PullingTime = 1000,
        HeadDmgIncPercent = 150, BodyDmgIncPercent = 100, HorseHeadDmgIncPercent = 120, HorseBodyDmgIncPercent = 80, AimCancelRate = 25,
        AimCancelDefRate = 20, MaxMag = 3,
        WeakDmgIncPercent1 = 10, WeakDmgIncPercent2 = 20, WeakDmgIncPercent3 = 30, WeakDmgIncPercent4 = 40, WeakDmgIncPercent5 = 50,
    };

    public static c_BattlePlayerSkill Skill(long playerId, int id, SkillFunction function, int value, int slot = 0, int buff = 0) => new()
    {
        playerId = playerId, skillId = id, function = function, value = value, slotId = slot, buffId = buff,
        MonToChaHeadDmgIncPercent = 100,
    };

    /// <summary>Every stat; rates are kept per 100,000.</summary>
    public static void LoadTables()
    {
        // The unit comes from the name alone: HealthCriticalPer would get 1, and CalcHealth 0.
        // Case is ignored, so names ending in "per" count as well.
        l_StatType.List = Enum.GetValues<StatOption>().Select(type => new l_StatType
        {
            StatType = (int)type,
            UnitType = type.ToString().EndsWith("per", StringComparison.OrdinalIgnoreCase) ? 1 : 0,
        }).ToList();
        l_SystemVariable.List =
            [new() { Id = (int)SystemVariable.ShieldAttackRate, Code = "ShieldAttackRate", Data = "10000", Type = "int" }];
        // Has to follow the assignment, since the cache can only take up rows that are in the list
        // by then.
        l_SystemVariable.TryCache(true);
        // Nine skills, 20002 to 20010. A test that casts another id has to add its row.
        l_Skill.List = [.. Enumerable.Range(20002, 9).Select(id => new l_Skill { Id = id, Target = 1 })];
        // Emptied rather than left alone, because static lists may still hold the rows of another
        // test.
        l_SkilledArrowDamageInc.List = [];
        l_SpecialOptionActive.List = [];
    }

    /// <summary>Starts the battle with these special options.</summary>
    public Duel Arm(params c_BattlePlayerSpecialOption[] options)
    {
        // Replaces earlier options, and without arguments leaves none. The list is set before
        // BattleStart so that the start already sees it.
        Room.BattlePlayerSpecialOptionList = [.. options];
        Rules.BattleStart();
        return this;
    }

    /// <summary>An option that starts each time, with one effect; its id is its effect's function.</summary>
    public static c_BattlePlayerSpecialOption Option(
        long playerId, SpOptConditionFunc condition, SpOptEffectFunc effect, int value, int valueType = 1, int increasing = 1,
        int time = 0, int cycle = 0, int count = 1) => new()
        {
            PlayerID = playerId, SpecialID = (int)effect + 1, Condition = new() { ConditionFunc = condition, ConditionInvokePercent = 100 },
            Effect =
        [
            new()
            {
                // The id is the function's number plus one, so function 0 does not get id 0. Two
                // options with the same effect share their ids.
                EffectID = (int)effect + 1, EffectFunc = effect, Value = value, ValueType = valueType, Increasing = increasing,
                TimeMS = time, CycleMS = cycle, InvokeCount = count,
            },
        ],
        };

    /// <summary>Lets time pass, with the special options looked at every 0.1 seconds.</summary>
    public void Wait(int ms)
    {
        // Time moves in whole steps: Wait(250) takes three and advances 300 ms, while zero or less
        // does nothing.
        for (; ms > 0; ms -= 100)
        {
            Now = Now.AddMilliseconds(100);
            Rules.UpdateSpOption();
        }
    }

    /// <summary>Casts and shoots; the time moves on by the draw.</summary>
    public c_BattleFiredSkill Shoot(
        HitPoint at, int drawMs = 1000, int skill = Arrow, bool back = false, bool noGroggy = false, int arrows = 0)
    {
        // An empty weak combo list is taken as the sign that the battle has not started. A test
        // that has armed its own options keeps them.
        if (Room.BattleWeakCombo.Count == 0) Arm();
        var (source, target) = back ? (2, 1) : (1, 2);
        // Cast and shot get different times, and their distance, drawMs, is all that the rules
        // learn about the draw.
        Rules.CastSkill(skill, source, target, Now);
        Now = Now.AddMilliseconds(drawMs);
        // Buff is overwritten by each shot, so it has to be read before the next one.
        Rules.FireSkill(skill, source, target, Now, 0, at, out var fired, out Buff, noGroggy, arrows);
        return fired;
    }

    /// <summary>The buff that the last shot has left.</summary>
    public c_BattleTriggeredBuff? Buff;

    /// <summary>
    /// Pairs give the calculated damage before the real one, as in "shield 80/80 health 120/100";
    /// "left" is what the target still has. The words break, cancel and dead appear only when their
    /// flags are set.
    /// </summary>
    public static string Describe(c_BattleFiredSkill fired) => string.Join(' ',
        $"shield {fired.shieldDamage}/{fired.realShieldDamage} health {fired.healthDamage}/{fired.realhealthDamage}",
        $"left {fired.targetShield}/{fired.targetHealth} drawn {fired.castingRate} {fired.hitType}")
        + (fired.isShieldBreak ? " break" : "") + (fired.isPvpSkillCancel ? " cancel" : "") + (fired.isDead ? " dead" : "");
}
