using Game.Tests.Battle;
using Game.Tests.Login;

namespace Game.Tests;

using static AchievementCode;
using static HitPoint;

/// <summary>Made-up battles, and what the lobby is told of them: the cache counts along with each report that it takes.</summary>
public sealed class AchievementTests : WholeContent
{
    private const long Mine = 1, His = 2;

    private readonly List<l_Achievement> achievements = l_Achievement.List;
    private readonly List<l_Quest> quests = l_Quest.List;

    private static ClientRoomCache Room => Cache.Room;

    public AchievementTests()
    {
        // The lobby then answers an empty list, which leaves the cached counts alone.
        l_Achievement.List = [];
        PlayerEntry.SignIn();
        Cache.Me.vAchievementAccumDic = Enum.GetValues<AchievementCode>().ToDictionary(code => code, _ => new vv_Achievement());
        Record(GetLevel, Cache.Me.SelectedPlayer!.Level);
    }

    public override void Dispose()
    {
        (l_Achievement.List, l_Quest.List) = (achievements, quests);
        base.Dispose();
    }

    [Fact]
    public void A_won_duel_counts_shots_streak_arenas_and_mastery()
    {
        Record(SerialWinArena, 3);
        Record(LongBowWinArena, 9);
        Assert.Equal(
            "FirstJoinArena 1, SerialWinArena 2, LongBowWinArena 1, AllWeaponUse 4, AllWeaponPractice 4, UseSkill 1, SuccessHeadShot 3, "
            + "UseIce 1, SuccessBodyShot 1, JoinArena 1, SuccessDouble 1, PromotedArea1 1, PromotedArea2 1",
            Gained(() => Duel(true, EMatchingStyle.Arena, Shot(Head), Shot(Head, SkillIds.Ice), Shot(Body), Shot(Head))));
    }

    [Theory]
    [InlineData(EMatchingStyle.Arena, "FirstJoinArena 1, AllWeaponUse 4, JoinArena 1, PromotedArea1 1, PromotedArea2 1, LoseArena 1")]
    [InlineData(EMatchingStyle.Friend, ""), InlineData(EMatchingStyle.Practice, ""), InlineData(EMatchingStyle.PvpReplay, "")]
    public void A_lost_duel_counts_only_in_the_arena(EMatchingStyle style, string counts) =>
        Assert.Equal(counts, Gained(() => Duel(false, style)));

    [Theory]
    [InlineData(QuestCode.SuccessHeadShotArena, 5), InlineData(QuestCode.IceHeadShot2, 1), InlineData(QuestCode.ShortHeadShot3, 4)]
    [InlineData(QuestCode.HeadShotComboArena, 1), InlineData(QuestCode.AttackWeakCombo2Arena, 1)]
    [InlineData(QuestCode.ShieldBreakerArena, 1)]
    [InlineData(QuestCode.AttackVehicleHead1Arena, 1), InlineData(QuestCode.UseSkillArena, 3), InlineData(QuestCode.RemainHealth50Arena, 1)]
    [InlineData(QuestCode.AccuracyRate100Arena, 0), InlineData(QuestCode.LightningShot3Arena, 0), InlineData(QuestCode.Clear1by1, 0)]
    public void A_duel_counts_for_the_quest_that_the_player_is_on(QuestCode code, int count)
    {
        Link(code, 100);
        var opener = Shot(Head, SkillIds.Ice);
        opener.isShieldBreak = opener.isFullShot = true;
        Duel(true, EMatchingStyle.Arena, Shot(MissTopLeft, damage: 0), opener, Shot(Head), Shot(Head), Shot(Head), Shot(Head),
            Shot(PvpWeak, SkillIds.Electric), Shot(PvpWeak, SkillIds.Electric), Shot(HorseHead), Shot(PvpWeak));
        QuestRpcHelper.GetQuests();
        Assert.Equal(count, QuestHelper.GetCurrentQuest()!.CurrentCount);
    }

    [Theory, InlineData(QUEST_STATE.LINK, QUEST_STATE.NOTICE), InlineData(QUEST_STATE.START, QUEST_STATE.START)]
    public void A_quest_is_fulfilled_only_after_the_player_has_entered_it(QUEST_STATE before, QUEST_STATE after)
    {
        Link(QuestCode.Clear1by1, 1);
        QuestHelper.SetCurrentQuestState(before);
        Stage(1, 111);
        Assert.Equal((after, after == QUEST_STATE.NOTICE), (QuestHelper.GetCurrentQuestState(), QuestHelper.GetCurrentQuest()!.Completed));
    }

    /// <summary>Stages 1 to 3 have three, two and one star, and six are recorded.</summary>
    [Theory]
    [InlineData(2, 111, "AllWeaponUse 4, AnyKillMonster 1, JoinPVE 1, LongBowKill 1, AnyKillStageNoirang 1, Chapter1Star 1")]
    [InlineData(1, 1, "AllWeaponUse 4, AnyKillMonster 1, JoinPVE 1, LongBowKill 1, AnyKillStageNoirang 1")]
    [InlineData(10, 101,
        "KillNoirang 1, AllWeaponUse 4, KillNakedBoss 1, AnyKillMonster 1, JoinPVE 1, LongBowKill 1, "
        + "AnyKillStageNoirang 1, Chapter1Star 2")]
    public void A_won_stage_counts_the_stars_that_its_chapter_has_gained(int stageId, int stars, string counts)
    {
        Record(Chapter1Star, 6);
        Cache.Me.ChapterInfoList[1] = new()
        {
            Stages =
                [new() { StageId = 1, ClearRank = 111 }, new() { StageId = 2, ClearRank = 11 }, new() { StageId = 3, ClearRank = 100 }],
        };
        Assert.Equal(counts, Gained(() => Stage(stageId, stars)));
    }

    [Fact]
    public void A_raid_is_neither_a_stage_nor_a_duel() => Assert.Equal(
        "FirstPartyJoinRaid 1, PartyKillRaid 1, AllWeaponUse 4, SuccessHeadShot 2, AnyKillMonster 1, LongBowKill 1", Gained(() =>
        {
            Room.BattleBreakablePartsList = [new() { playerId = His, iniPartsHP = 5 }];
            Fight(MatchType.PvERaidBoss, true, Shot(Head), Shot(Head), Shot(WeakPoint));
            Assert.Empty(AchievementUtil.cachedChapterStarCode);
        }));

    /// <summary>The goal is a number of kinds, or the set of all six.</summary>
    [Theory, InlineData(4, 4), InlineData(63, 6)]
    public void A_weapon_that_was_used_before_is_not_another_one(int wanted, int shown)
    {
        Record(AllWeaponUse, 0b100101);
        Stage(1, 0);
        var used = AchievementUtil.GetAchievementAccum(AllWeaponUse)!;
        var (current, goal) = (used.CurrentCount, wanted);
        AchievementUtil.ConvertBitToCount(new() { ActionCode = (int)AllWeaponUse }, ref current, ref goal);
        Assert.Equal((0b100101, 3, shown), (used.CurrentCount, current, goal));
    }

    [Fact]
    public void A_level_is_told_once()
    {
        Cache.Me.SelectedPlayer!.Level += 3;
        Assert.Equal("GetLevel 3", Gained(() => AchievementUtil.UpdateLevelUpAchievement(true)));
        Assert.Equal("", Gained(() => AchievementUtil.UpdateLevelUpAchievement(true)));
    }

    [Theory]
    [InlineData(MatchType.PvE), InlineData(MatchType.PvERaidBoss), InlineData(MatchType.PvPLeague)]
    public void The_store_hears_of_a_new_level(MatchType match)
    {
        var kit = new NotingPort();
        ChannelSdkInterface.Instance = new ChannelSdkInterfaceAndroid(kit);
        foreach (var hasRisen in (bool[])[false, true])
        {
            Room.PvESingleBattleResult = new() { IncreaseLevel = hasRisen ? 1 : 0 };
            Room.PvEBattleResult = new() { IsCharacterLevelUp = hasRisen, Player = new() };
            Room.BattleArenaResult = new() { IsLevelUp = hasRisen, Me = new() };
            Fight(match, false);
        }
        Assert.StartsWith("""submitExtraData {"dataType":4,""", Assert.Single(kit.Calls));
    }

    [Theory]
    [InlineData(ItemRank.Rare, 0, "FirstGetRareWeapon 1"), InlineData(ItemRank.Rare, 9, "FirstGetRareWeapon 1, AllEquipRare 1")]
    [InlineData(ItemRank.High, 9, "FirstGetRareWeapon 1")]
    public void A_whole_outfit_needs_one_rank_and_an_accessory(ItemRank armour, long accessory, string counts)
    {
        List<vt_PlayerItem> worn = [Piece(1, ItemMainCategory.Weapon, ItemRank.Rare), Piece(2, ItemMainCategory.Armor, armour)];
        Assert.Equal(counts, Gained(() => AchievementUtil.UpdateEquipItemAchievement(new() { Accessory = accessory }, worn, 1)));

        static vt_PlayerItem Piece(long uiid, ItemMainCategory kind, ItemRank rank) =>
            new() { ItemUiid = uiid, ItemId = l_Item.List.First(row => row.MainCategory == kind && row.Rank == (int)rank).Id };
    }

    private static c_BattleFiredSkill Shot(HitPoint point, int skillId = 0, int damage = 1) =>
        new() { hitPoint = point, skillId = skillId, healthDamage = damage };

    private static void Duel(bool isWin, EMatchingStyle style, params c_BattleFiredSkill[] shots)
    {
        Room.BattleArenaResult = new() { MatchStyle = style, IsWin = isWin, Me = new() { ArenaRank = 11 }, WinningStreakCount = 5 };
        Fight(MatchType.PvPLeague, isWin, shots);
    }

    private static void Stage(int stageId, int stars)
    {
        (Room.stageId, Room.PvESingleBattleResult) = (stageId, new() { Rank = stars });
        Fight(MatchType.PvE, true);
    }

    private static void Fight(MatchType match, bool isWin, params c_BattleFiredSkill[] shots)
    {
        (Room.MyMatchType, Room.MyPlayerId, Room.isWin) = (match, Mine, isWin);
        Room.BattlePlayerList = [new() { playerId = Mine }, new() { playerId = His, teamId = 1 }];
        Room.BattlePlayerWeaponList = [new() { playerId = Mine, weaponCategory = ItemSubCategory.LongBow }];
        Room.BattlePlayerStatusList = [new() { playerId = Mine, health = 50 }];
        Room.BattlePlayerAbilityList = [new() { playerId = Mine, CalcHealth = 100 }];
        Room.BattlePlayerSkillList = [];
        Room.UpdateContainer();
        AchievementUtil.UpdateBattleStartAchievement();
        foreach (var shot in shots) AchievementUtil.UpdateBattleAchievementCount(shot);
        AchievementUtil.BattleResult(null);
    }

    private static void Link(QuestCode code, int goal)
    {
        l_Quest.List = [new() { Id = 100, QuestCode = (int)code, Data = goal }];
        QuestRpcHelper.CheckOngoingQuest();
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
    }

    private static void Record(AchievementCode code, int count) => AchievementUtil.GetAchievementAccum(code)!.CurrentCount = count;

    /// <summary>By the order of the codes.</summary>
    private static string Gained(Action deed)
    {
        var before = Recorded();
        deed();
        var gained = Recorded().Where(now => now.Value != before[now.Key]).OrderBy(now => now.Key).ToList();
        Assert.All(gained, now => Assert.Contains(now.Key, AchievementUtil.Reported));
        return string.Join(", ", gained.Select(now => $"{now.Key} {now.Value - before[now.Key]}"));

        static Dictionary<AchievementCode, int> Recorded() =>
            Cache.Me.vAchievementAccumDic.ToDictionary(entry => entry.Key, entry => entry.Value.CurrentCount);
    }
}
