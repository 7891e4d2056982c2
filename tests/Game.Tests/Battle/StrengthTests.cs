namespace Game.Tests.Battle;

public class StrengthTests
{
    private static readonly l_Character Level =
        new() { Level = 1, StandardAttack = 100, StandardMaxHp = 1000, StandardMaxShield = 200, SlimAttack = 90 };

    private static readonly l_Weapon Bow = new() { PullingTime = 1500, ReloadTime = 1000, HorseHeadStunTime = 700 };

    public StrengthTests()
    {
        Duel.LoadTables();
        l_Item.List = [new() { Id = 1 }, new() { Id = 2, SetItemId = 9 }];
        l_StatOption.List =
        [
            new() { StatType = StatOption.AttackPer, StatOptionLevel = 2, OptionValue = 3000 },
            new() { StatType = StatOption.AttackPer, StatOptionLevel = 5, OptionValue = 20000 },
            new() { StatType = StatOption.Defence, StatOptionLevel = 2, OptionValue = 7 },
        ];
        l_SetItem.List =
        [
            new()
            {
                Id = 9, SetActiveCount1 = 2, SetEffectType1 = 1, SetEffectOption1 = (int)StatOption.Shield, SetEffectValue1 = 49,
                SetActiveCount2 = 0, SetEffectType2 = 2, SetEffectOption2 = (int)StatOption.Shield, SetEffectValue2 = 1000,
                SetActiveCount3 = 3, SetEffectType3 = 1, SetEffectOption3 = (int)StatOption.Shield, SetEffectValue3 = 1000,
            },
        ];
    }

    private static vt_PlayerItem Item(int id, StatOption main, int value, StatOption second = StatOption.None, int secondValue = 0) =>
        new() { ItemId = id, BaseStatType = main, BaseStatValue = value, NormalOptionType = second, NormalOptionValue = secondValue };

    [Fact]
    public void Level_gear_and_learning_add_up()
    {
        var status = c_PlayerStatus.CalculatePlayerStatus(
            [
                new() { StatType = StatOption.AttackPer, StatOptionLevel = 2 },
                new() { StatType = StatOption.Defence, StatOptionLevel = 2 },
            ],
            [
                Item(1, StatOption.Attack, 20, StatOption.AttackPer, 5000),
                Item(1, StatOption.HealthPer, 99999, StatOption.PullingTime, 100),
                Item(2, StatOption.Health, 10, StatOption.PullingTimePer, 10000),
                Item(2, StatOption.Health, 10, StatOption.Defence, 3),
            ],
            Level, BodyType.Normal, Bow);

        Assert.Equal((129, 8000, 2), (status.CalcAttack, status.AttackPer, status.AttackPerStatLevel));
        Assert.Equal((1020, 249, 1250, 1000, 700),
            (status.CalcHealth, status.CalcShield, status.CalcPullingTime, status.CalcReloadTime, status.CalcStunTime));
        Assert.Equal((3, 0), (status.Defence, status.HealthPer));
        Assert.Equal(0.08f, status.GetStatValueNotMultiplied(StatOption.AttackPer));

        var ability = new c_BattlePlayerAbility(5, status);
        Assert.Equal((5L, 129, 1250, 8000, 2),
            (ability.playerId, ability.CalcAttack, ability.CalcPullingTime, ability.AttackPer, ability.AttackPerStatLevel));
        Assert.Throws<ArgumentException>(() => ability.GetStatValueNotMultiplied(StatOption.Health));
    }

    [Fact]
    public void A_changed_table_changes_the_bare_strength()
    {
        var player = new vt_Player { PlayerId = 5, BodyType = BodyType.Normal };
        var before = new c_BattlePlayerAbility().GetAbilityFromNewMeta(player, Level, Bow);
        var after = before.GetAbilityFromNewMeta(player, null, new() { PullingTime = 900 });
        Assert.Equal((5L, (100, 1000, 200), (900, 0, 0)), (after.playerId, after.BodyOriginal, after.WeaponOriginal));
        player.BodyType = BodyType.None;
        var bodiless = before.GetAbilityFromNewMeta(player, Level, null);
        Assert.Equal((default, (1500, 1000, 700)), (bodiless.BodyOriginal, bodiless.WeaponOriginal));
    }

    [Theory]
    [InlineData(BodyType.Small, 2, 3, 90 + 18)]
    [InlineData(BodyType.All, 2, 0, 0)]
    public void Learned_levels_of_a_stat_make_one(BodyType body, int first, int second, int attack) =>
        Assert.Equal(attack, c_PlayerStatus.CalculatePlayerStatus(
            [
                new() { StatType = StatOption.AttackPer, StatOptionLevel = first },
                new() { StatType = StatOption.AttackPer, StatOptionLevel = second },
            ],
            [], Level, body, Bow).CalcAttack);

    [Fact]
    public void Training_makes_skills_and_their_buffs_stronger()
    {
        l_Skill.List =
        [
            new()
            {
                Id = 20003, SkillFunction = SkillFunction.TakeDamageIncWpnPer, BuffId = 4, CoolTime = 1000, MonToChaHeadDmgIncPercent = 100,
            },
        ];
        l_Buff.List =
        [
            new()
            {
                Id = 4, SkillFuncion1 = (int)SkillFunction.TakeDotVal, Value1 = 1,
                SkillFuncion2 = (int)SkillFunction.TakeDamageValAddedFire, Value2 = 20,
                SkillFuncion3 = (int)SkillFunction.TakeDamageValAddedIce, Value3 = 300,
            },
        ];
        l_StatOptionGroup.List =
        [
            Group(StatOption.DecSkillCoolPerAll, 0, 0),
            Group(StatOption.TakeDamageIncWpnPer, 20003, SkillFunction.TakeDamageIncWpnPer),
            Group(StatOption.TakeDamageValAddedFire, 20003, SkillFunction.TakeDamageValAddedFire),
            Group(StatOption.TakeDamageValAddedIce, 0, SkillFunction.TakeDamageValAddedIce),
            Group(StatOption.SkillUseCountFire, 20003, 0, useEquipBtn: 1),
        ];
        var learned = new List<vt_StatOption>();
        l_StatOption.List = [];
        Learn(StatOption.DecSkillCoolPerAll, 250);
        Learn(StatOption.TakeDamageIncWpnPer, 40);
        Learn(StatOption.TakeDamageValAddedFire, 4000);
        Learn(StatOption.SkillUseCountFire, 3);
        l_StatType.List.Find(row => row.StatType == (int)StatOption.DecSkillCoolPerAll)!.UnitType = 2;

        var skill = new c_BattlePlayerSkill(20003, 1, learned);
        Assert.Equal((750, 40, (int)StatOption.TakeDamageIncWpnPer), (skill.coolTime, skill.addedRawValue, skill.addedRawType));
        Assert.Equal((4320, (int)StatOption.TakeDamageValAddedIce), (skill.addedBuffValue, skill.addedBuffType));
        Assert.Equal((3, 3, 3, 100), (skill.skillCount, skill.maxSkillCount, skill.skillCountForSurvival, skill.MonToChaHeadDmgIncPercent));

        var buff = c_BattlePlayerBuff.CreateWith(1, 20003, learned)!;
        Assert.Equal([1, 4020, 300], buff.functionList.Select(part => part.rawValue));
        Assert.Null(c_BattlePlayerBuff.CreateWith(1, 5, learned));

        static l_StatOptionGroup Group(StatOption type, int skillId, SkillFunction function, int useEquipBtn = 0) =>
            new() { StatType = (int)type, SkillId = skillId, SkillFunction = (int)function, UseEquipBtn = useEquipBtn };

        void Learn(StatOption type, int value)
        {
            learned.Add(new() { StatType = type, StatOptionLevel = 1 });
            l_StatOption.List.Add(new() { StatType = type, StatOptionLevel = 1, OptionValue = value });
        }
    }

    [Fact]
    public void Special_option_has_its_effects_in_the_order_of_their_table()
    {
        l_SpecialOptionCondition.List = [new() { Id = 3, Conditionfunction = "HeadBehit", Percent = 40 }];
        l_SpecialOptionEffect.List =
            [new() { Id = 8, Function = "Heal" }, new() { Id = 7, Function = "Damage" }, new() { Function = "Heal" }];
        var option = new c_BattlePlayerSpecialOption(1, new() { Id = 5, ConditionID = 3, EffectID1 = 7, EffectID3 = 8 });
        Assert.Equal([SpOptEffectFunc.Heal, SpOptEffectFunc.Damage], option.Effect.Select(effect => effect.EffectFunc));
        Assert.Equal((SpOptConditionFunc.HeadBehit, 40), (option.Condition.ConditionFunc, option.Condition.ConditionInvokePercent));
    }

    [Fact]
    public void Counts_shots()
    {
        var shots = new c_BattlePlayerShotStatus(1, 1);
        Assert.Equal(0, shots.AccuracyPercent);
        shots.AddHitCount(HitPoint.Head);
        for (var i = 0; i < 7; i++) shots.AddHitCount(i % 2 == 0 ? HitPoint.MissTopLeft : HitPoint.CloneHit);
        Assert.Equal((8, 1, 12), (shots.TotalShot, shots.HeadShot, shots.AccuracyPercent));
    }

    [Fact]
    public void Battle_rows_travel_with_their_public_fields()
    {
        Assert.Empty(ThriftSerialization.Serializer.Serialize(new c_BattlePlayerShotStatus(1, 1)));
        Assert.Equal((4 * (6 + 72 + 72)) + 8, ThriftSerialization.Serializer.Serialize(new c_BattlePlayerAbility()).Length);
        var sent = new c_BattlePlayer { playerId = 7, playerName = "é", profile = new() { Level = 3 }, castCount = 9 };
        var player = ThriftSerialization.Serializer.Deserialize<c_BattlePlayer>(ThriftSerialization.Serializer.Serialize(sent));
        Assert.Equal((7L, "é", 3, 9), (player.playerId, player.playerName, player.profile.Level, player.castCount));
        Assert.Null(player.Status);
        Assert.Equal(new WRandom(1).Next(), player.damageRand.Next());
    }
}
