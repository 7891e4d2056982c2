namespace Game.Tests.Net;

/// <summary>A small world of its own: two bows, a mount, two stages and one opponent.</summary>
internal static class Realm
{
    public const int Bow = 21000, LongBow = 21038, Mount = 1005, Helmet = 300, Dumpling = 20007, Box = 500, Gold = 13, BigHelmet = 301;
    public const int Arrow = 20002, Fire = 20003, Ice = 20005;

    /// <summary>Writes the content that ships with the program and fills the tables.</summary>
    public static void Open()
    {
        var folder = Path.Combine(Files.Package, "server", "offline");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "beginner.json"), """
            {
              "names": ["Ilse"],
              "beginner": {
                "worn": [21000, 1005, 300, 301], "bag": { "21038": 1, "20007": 3 },
                "skills": { "SkillUseCountFire": 1, "SkillUseCountIce": 1, "AttackPer": 1 }
              },
              "opponents": [{
                "arena": 1, "name": "Corvin", "body": "Big", "level": 2, "worn": [21000, 1005], "skills": {},
                "accuracy": 60, "hits": [10, 60, 10, 10, 10]
              }]
            }
            """);
        SetTables();
    }

    private static void SetTables()
    {
        l_SystemVariable.List =
        [
            Setting(SystemVariable.GiveGold, 3000), Setting(SystemVariable.GiveGoldbar, 50), Setting(SystemVariable.GoldenArrowMax, 100),
            Setting(SystemVariable.CharacterNameStringMin, 2), Setting(SystemVariable.CharacterNameStringMax, 8),
            Setting(SystemVariable.StandardBasicFace, 101), Setting(SystemVariable.StandardBasicHair, 201),
            Setting(SystemVariable.HeavyBasicFace, 102), Setting(SystemVariable.HeavyBasicHair, 202),
            Setting(SystemVariable.InventoryCount, 40),
            Setting(SystemVariable.CharacterBaseStatPoint, 5), Setting(SystemVariable.LeaguePlayTime, 120),
            Setting(SystemVariable.ShieldAttackRate, 10000),
        ];
        l_SystemVariable.TryCache(true);
        l_InvenTabSize.List = [];
        l_Character.List =
        [
            new()
            {
                Level = 1, NeedExp = 100, StandardAttack = 200, StandardMaxHp = 3000, StandardMaxShield = 500,
                HeavyAttack = 200, HeavyMaxHp = 3000, HeavyMaxShield = 500,
            },
            new()
            {
                Level = 2, NeedExp = 1000, GiveStatPoint = 1, StandardAttack = 220, StandardMaxHp = 3200, StandardMaxShield = 520,
                HeavyAttack = 220, HeavyMaxHp = 3200, HeavyMaxShield = 520,
            },
            new() { Level = 3, NeedExp = 100_000 },
        ];
        l_Weapon.List = [NewBow(Bow, ItemSubCategory.ShortBow), NewBow(LongBow, ItemSubCategory.LongBow)];
        l_Vehicle.List =
        [
            new()
            {
                Id = Mount, MainCategory = ItemMainCategory.Vehicle, SubCategory = ItemSubCategory.Horse, Speed = 9000,
                VehiclePatternId = 1, SpecialOption = [0, 0],
            },
        ];
        l_Item.List =
        [
            NewItem(Helmet, ItemMainCategory.Armor, ItemSubCategory.Helmet),
            NewItem(BigHelmet, ItemMainCategory.Armor, ItemSubCategory.Helmet, body: BodyType.Big),
            NewItem(Dumpling, ItemMainCategory.Etc, ItemSubCategory.Buff, stack: 99),
            NewItem(Box, ItemMainCategory.Etc, ItemSubCategory.RandomBox, group: 7),
            NewItem(Gold, ItemMainCategory.Money, ItemSubCategory.Gold, stack: 99),
        ];
        l_Item.IntegrateData();
        l_RewardGroupPack.List = [new() { Id = 7, RewardGroupd1 = 70, RewardGroupd3 = 71 }];
        l_ItemGroup.List =
        [
            new() { Id = 1, RewardGroup = 70, ItemID = Gold, Count = 250, Rate = 1 },
            new() { Id = 2, RewardGroup = 71, ItemID = Dumpling, Count = 2, Rate = 1 },
        ];
        l_Equip.List = [];
        // Nothing is sold here, asked for or grown.
        (l_Prohibited.List, l_ItemClass.List, l_CharacterProfile.List, l_Enchant.List, l_Evolution.List) = ([], [], [], [], []);
        (l_Tab.List, l_TabView.List, l_ProductFreeGacha.List, l_Exchange.List, l_Disassemble.List) = ([], [], [], [], []);
        (l_Achievement.List, l_Quest.List, l_AttendanceMaster.List, l_BattlePass.List) = ([], [], [], []);
        (l_SevenDayEvent.List, l_SevenDayEventReward.List, l_ArenaDailyReward.List) = ([], [], []);
        (l_GuildBuff.List, l_ArenaSeasonReward.List, l_AchievementEvent.List, l_RechargeActivity.List) = ([], [], [], []);
        (l_Guild.List, l_GuildDailyReward.List) = ([new() { Level = 1, GuildMember = 5 }], [new() { Level = 1 }]);
        l_SetItem.List = [];
        l_SpecialOption.List = [];
        l_SpecialOptionActive.List = [];
        l_SkilledArrowDamageInc.List = [];
        l_Buff.List = [];
        l_Skill.List = [.. new[] { Arrow, Fire, Ice, Dumpling, 3001 }.Select(id => new l_Skill
        {
            Id = id, Target = 1, IsArrow = id is Arrow or Fire or Ice ? 1 : 0, SkillFunction = SkillFunction.FireArrow,
            ActionValue = 100000, CoolTime = 1000, MonToChaHeadDmgIncPercent = 100,
        })];
        l_StatType.List = [.. Enum.GetValues<StatOption>().Select(type =>
            new l_StatType { StatType = (int)type, UnitType = type.ToString().EndsWith("Per") ? 1 : 0 })];
        l_StatOptionGroup.List =
        [
            new() { Id = 1, StatType = (int)StatOption.SkillUseCountFire, SkillId = Fire, UseEquipBtn = 1, SkillFunction = -1 },
            new() { Id = 2, StatType = (int)StatOption.SkillUseCountIce, SkillId = Ice, UseEquipBtn = 1, SkillFunction = -1 },
            new() { Id = 3, StatType = (int)StatOption.AttackPer, SkillFunction = -1 },
        ];
        l_StatOption.List =
        [
            Level(1, StatOption.SkillUseCountFire, 1, 3), Level(2, StatOption.SkillUseCountFire, 2, 4),
            Level(3, StatOption.SkillUseCountIce, 1, 3),
            Level(4, StatOption.AttackPer, 1, 5000), Level(5, StatOption.AttackPer, 2, 9000),
            Level(6, StatOption.AttackPer, 3, 12000), Level(7, StatOption.AttackPer, 4, 15000),
        ];
        l_Monster.List = [new() { Id = 1, Name = "Wolf rider", Level = 1, MaxHP = 900, MinDamage = 100, MaxDamage = 140 }];
        l_Monster.List[0].CancelParts[0].skill = 3001;
        l_Stage.List =
        [
            new()
            {
                Id = 1, ChapterId = 1, NextStage = 2, MonsterId = 1, Exp = 120, GoldBar = 5, Reward = Box,
                RewardRank = [Dumpling, Box, 0], Count1 = 1, Count2 = 1, TotalTime = 90,
            },
            new() { Id = 2, ChapterId = 1, MonsterId = 1, Exp = 10, Frequency = 1, RewardRank = [0, 0, 0], TotalTime = 90 },
        ];
        l_Raid.List = [new() { Id = 1, MonsterId = 1, TotalTime = 60 }];
        l_Chapter.List = [new() { Id = 1, StarReward1 = 7 }];
        (l_Map.List, l_ArenaMap.List) = ([new() { Id = 1, StartPointCount = 1 }], [new() { MapId = 1 }]);
        l_MapEnvironment.List = [];
        l_ArenaRank.List =
        [
            new() { ArenaRankId = 1, WinRewardStar = 1, LoseCostStar = 1, PromotionArenaStar = 2 },
            new() { ArenaRankId = 2, WinRewardStar = 1, PromotionArenaStar = 3 },
        ];
        l_ArenaPvpReward.List = [new() { ArenaRank = 1, ExpGrade1 = 30, ExpGrade3 = 10, GoldCountGrade1 = 100, GoldCountGrade3 = 20 }];
        l_PvpMission.List = [new() { Id = 1, MissionCode = BattleMissionCode.CharacterHeadHit, MissionCount = 2, IsContinuous = 1 }];
    }

    private static l_SystemVariable Setting(SystemVariable id, int value) =>
        new() { Id = (int)id, Code = id.ToString(), Data = value.ToString(), Type = "int" };

    private static l_StatOption Level(int id, StatOption type, int level, int value) =>
        new() { Id = id, StatType = type, StatOptionLevel = level, OptionValue = value, NeedSp = 1 };

    private static l_Weapon NewBow(int id, ItemSubCategory kind) => new()
    {
        Id = id, MainCategory = ItemMainCategory.Weapon, SubCategory = kind, BodyType = BodyType.All, MaxMAG = 1, PullingTime = 1000,
        HeadDmgIncPercent = 150, BodyDmgIncPercent = 100, BaseOptionType = StatOption.Attack,
        BaseOptionValueMin = 300, BaseOptionValueMax = 300, SellCoinType = ItemSubCategory.Gold, SellCoinCount = 40,
        SpecialOption = [0, 0],
    };

    private static l_Item NewItem(
        int id, ItemMainCategory kind, ItemSubCategory exact, int stack = 1, int group = 0, BodyType body = BodyType.None) => new()
        {
            Id = id, MainCategory = kind, SubCategory = exact, Stack = stack, RewardGroup = group, BodyType = body,
            SkillId1 = id == Dumpling ? Dumpling : 0,
            SellCoinType = ItemSubCategory.Gold, SellCoinCount = 5, SpecialOption = [0, 0],
        };
}
