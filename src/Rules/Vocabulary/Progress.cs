/*
 * Numbers the kinds of achievements, guide quests, attendance, event states, reward sources,
 * tutorials and guide pages. There is no logic here: the explicit numbers are what other code and
 * data can rely on, so a new member takes a free number and the existing ones keep theirs. The
 * enums are independent of each other, and the same name can have different numbers, as Accrue is
 * 2 in AchievementType and 0 in AttendanceType.
 */
namespace Rules;

/// <summary>
/// Starts at 1, so a field left at its default of 0 matches no member.
/// </summary>
public enum AchievementType
{
    Daily = 1, Accrue = 2, NewYear = 3, May2018 = 4, Extra = 5, PassDaily = 6, PassWeek = 7, PassCurrent = 8,
}

/// <summary>What an achievement counts; the server knows the actions by these numbers.</summary>
public enum AchievementCode
{
    /// <summary>
    /// The numbers 1, 36 and 37 have no name. Series are not contiguous, so a code can't be
    /// computed from a chapter or an area: Chapter1Star to Chapter6Star are 87 to 92, but
    /// Chapter7Star is 112, and counting on from 87 would reach 93, SuccessWeakHitArena. In the
    /// same way PromotedArea6 is 100 and PromotedArea7 is 114, while 101 is LoseArena.
    /// </summary>
    None = 0, GetLevelForClient = 2, FirstJoinArena = 3, WinArena = 4, SerialWinArena = 5, FirstGetRank = 6, KillNoirang = 7,
    KillFireDragon = 8, KillWhiteTiger = 9, KillMangRyang = 10, KillSamdu = 11, KillGiantDragon = 12, KillGolem = 13, KillBlackTurtle = 14,
    FirstPartyJoinRaid = 15, PartyKillRaid = 16, ShortBowWinArena = 17, CompositeWinArena = 18, LongBowWinArena = 19, CrossBowWinArena = 20,
    RepeatBowWinArena = 21, HandRepeatBowWinArena = 22, AllWeaponUse = 23, AllWeaponPractice = 24, AllWeaponMaster = 25,
    AllWeaponGrandMaster = 26, FirstGetRareWeapon = 27, FirstGetHeroicWeapon = 28, FirstGetRareArmor = 29, FirstGetHeroicArmor = 30,
    AllEquipRare = 31, AllEquipHeroic = 32, FirstGetAccessary = 33, FirstEnchant = 34, MaxEnchant = 35, FirstEquipCostume = 38,
    SetCostumeJoinArena = 39, UseSkill = 40, UseConsumable = 41, SuccessSkillCancel = 42, SuccessWeakHit = 43, SuccessPartsBreak = 44,
    KillNakedBoss = 45, SuccessHeadShot = 46, UseFire = 47, UseIce = 48, UsePoison = 49, UseLightning = 50, UseDumpling = 51,
    UseOnigiri = 52, UseSpur = 53, UseDummy = 54, SuccessBodyShot = 55, SuccessMountHeadShot = 56, SuccessMountBodyShot = 57,
    JoinArena = 58, ClearMissionWinArena = 59, AnyKillMonster = 60, JoinPVE = 61, ShortBowKill = 62, CompositeKill = 63, LongBowKill = 64,
    CrossBowKill = 65, RepeatBowKill = 66, HandRepeatBowKill = 67, AnyKillStageNoirang = 68, AnyKillStageFireDragon = 69,
    AnyKillStageWhiteTiger = 70, AnyKillStageMangRyang = 71, AnyKillStageSamdu = 72, AnyKillStageGiantDragon = 73, AnyKillStageGolem = 74,
    AnyKillStageBlackTurtle = 75, UseAllSkill = 76, ClearDailyMission = 77, SendGiftFriend = 78, UseMagicCard = 79, GetRewardTarad = 80,
    GetRewardRoulette = 81, AttendanceGuild = 82, GetRewardGuildAttendance = 83, SuccessDouble = 84, GetGear = 85, UseCrystal = 86,
    Chapter1Star = 87, Chapter2Star = 88, Chapter3Star = 89, Chapter4Star = 90, Chapter5Star = 91, Chapter6Star = 92,
    SuccessWeakHitArena = 93, DailyGetArenaChest = 94, PromotedArea1 = 95, PromotedArea2 = 96, PromotedArea3 = 97, PromotedArea4 = 98,
    PromotedArea5 = 99, PromotedArea6 = 100, LoseArena = 101, OtherClear = 102, TakeEventModule = 103, GetMoney = 104, ProductBuy = 105,
    UseMoney = 106, RivalReward = 107, not_used_108 = 108, Login = 109, OpenArenaFreeBox = 110, OpenTimeBox = 111, Chapter7Star = 112,
    Chapter8Star = 113, PromotedArea7 = 114, PromotedArea8 = 115, DailyFriendMatch = 116, GetLevel = 117, GetArena = 118,
    MarketReview = 119, CreateChar = 120, JoinContents = 121, FriendMatchWin = 122, KillChapterBoss = 123, RivalTopThree = 124,
    RivalTopOne = 125, EnchantTry = 126, Evolution = 127, GoldEnchant = 128, GetArmor = 129, GetCostume = 130, GetPoint = 131,
    TutorialArenaBox = 132, BestSwin = 133, GetWeapon = 134, GetVehicle = 135, EnchantLevel = 136, IapGetGoldbar = 137,
    SurvivalHeadHit = 138, SurvivalWeakHit = 139, SurvivalBodyHit = 140, SurvivalHorseHeadHit = 141, SurvivalHorseBodyHit = 142,
    SurvivalJoin = 143, SurvivalReward = 144, SurvivalChaseSucceed = 145, SurvivalEscapeSucceed = 146, SurvivalLastSurvivors = 147,
    SurvivalSeasonSurvivedTime = 148, AddArenaScore = 149, GetFeatureNoBox = 150, ChangeFeatureNoBox = 151, AddNewFriend = 152,
    SuccessfullyNormalHunting = 153, FullBodyReachesLevel = 154, CompleteEquipUp = 155, UseCharacteristicSkills = 156, JoinTheGuild = 157,
    RefreshMysteryStore = 158, WearAEquip = 159, HuntingChallenge = 160, ConductTenConsecutive = 161, EquipPurple = 162,
    SuccessfullyDifficultyHunting = 163, EquipBlue = 164, SellEquip = 165,
}

/// <summary>What a quest of the guide chain asks for.</summary>
public enum QuestCode
{
    /// <summary>
    /// The numbers run from 1 to 80 without a gap, and 0 names no quest. They don't follow the
    /// numbers within the names: Clear2by3 is 12, Clear1by4 is 30, and Clear1by9 (77) comes after
    /// Clear8by10 (76). Compare with the members, not with ranges.
    /// </summary>
    EquipAnySkill = 1, UseSkillArena = 2, SuccessHeadShotArena = 3, EnchantAnyGear = 4, EquipPassive = 5, Clear1by1 = 6,
    SuccessSkillCancel1by3 = 7, OpenMail = 8, SuccessBreakParts1by4 = 9, MakeFriendArranged = 10, JoinRaid = 11, Clear2by3 = 12,
    Clear2by4 = 13, Clear3by3 = 14, Clear3by4 = 15, AllPartBreakCampaign = 16, Clear4by3 = 17, Clear4by4 = 18, Skill3CancelCampaign = 19,
    Clear5by3 = 20, Clear5by4 = 21, LimitBreak = 22, Clear6by3 = 23, Clear6by4 = 24, SuccessAttackWeakArena = 25, OpenStarbox = 26,
    AllPartRareEquip = 27, PromoteArena1 = 28, GetArenaChest = 29, Clear1by4 = 30, Clear7by1 = 31, IceHeadShot2 = 32, Steal3 = 33,
    Clear7by2 = 34, WatchAds3 = 35, Emoticon3 = 36, NationalRankPoint10 = 37, Clear7by3 = 38, WatchTv1 = 39, GoldEnchant = 40,
    ShortHeadShot3 = 41, Clear7by4 = 42, PracticeDefeatedBattle3 = 43, ClearHeroRaid1 = 44, AttackWeakCombo2Arena = 45,
    AttackVehicleHead1Arena = 46, Clear8by1 = 47, AccuracyRate100Arena = 48, SetItem5 = 49, Clear8by2 = 50, RemainHealth50Arena = 51,
    HeadShotComboArena = 52, CostumeAllS = 53, Clear8by3 = 54, LightningShot3Arena = 55, ShieldBreakerArena = 56, GoldChestCollector = 57,
    Clear8by4 = 58, Clear6Rank1Raid = 59, RivalRankingRank1 = 60, SuccessSkillCancel1by9 = 61, SuccessBreakParts1by10 = 62, Clear2by9 = 63,
    Clear2by10 = 64, Clear3by9 = 65, Clear3by10 = 66, Clear4by9 = 67, Clear4by10 = 68, Clear5by9 = 69, Clear5by10 = 70, Clear6by9 = 71,
    Clear6by10 = 72, Clear7by9 = 73, Clear7by10 = 74, Clear8by9 = 75, Clear8by10 = 76, Clear1by9 = 77, Clear1by10 = 78, SellGuide = 79,
    TrainingGuide = 80,
}

/// <summary>
/// A value left at 0 reads as Accrue, since there is no member for "none".
/// </summary>
public enum AttendanceType
{
    Accrue = 0, Continue = 1, D_Day = 2, MiniGame = 3, PartTime = 4,
}

/// <summary>
/// The default value 0 is Normal, so a user counts as New or Comeback only when that is set.
/// </summary>
public enum AttendanceUserType
{
    Normal = 0, New = 1, Comeback = 2,
}

/// <summary>
/// The default value 0 is Date.
/// </summary>
public enum AttendanceResetType
{
    Date = 0, Day = 1, Time = 2,
}

/// <summary>
/// The numbers rise from BeforeJoin to Completed, but CannotJoin (4) stands above them all. A test
/// such as "at least Joined" would let it through, so it has to be excluded by name.
/// </summary>
public enum EEventJoinStatus
{
    BeforeJoin = 0, Joined = 1, Achieved = 2, Completed = 3, CannotJoin = 4,
}

/// <summary>
/// Unlike the attendance enums above, this one keeps 0 for None, so an unset value can be told from
/// a real source.
/// </summary>
public enum ERewardTable
{
    None = 0, Item = 1, RewardGroup = 2, Product = 3, Complex = 4,
}

/// <summary>The tutorials that an account has finished are kept as bits. The last two share bits with others.</summary>
public enum TutorialCode
{
    /// <summary>
    /// Skill to PVE have one bit each, from 1 to 1024, and can be combined: Skill, Enchant and
    /// Battle make 1 + 4 + 32 = 37. UseShield (3) consists of the bits of Skill and Arena, and
    /// Exchange (5) of those of Skill and Enchant, so setting either sets these too. The enum lacks
    /// the Flags attribute, so a combination without a member of its own prints as a number.
    /// </summary>
    Skill = 1, Arena = 2, Enchant = 4, ArenaBox = 8, Evolve = 16, Battle = 32, SkillCancel = 64, PartsDestroy = 128,
    RivalRanking = 256, Guild = 512, PVE = 1024, UseShield = 3, Exchange = 5,
}

/// <summary>The pages of the guide.</summary>
public enum GuideCode
{
    /// <summary>
    /// These are plain running numbers and not bits, unlike those of TutorialCode, although names
    /// recur: Enchant is 5 here and 4 there, and Arena is 7 here and 2 there. Don't cast between
    /// the two.
    /// </summary>
    None = 0, Control = 1, Character = 2, Weapon = 3, OtherTool = 4, Enchant = 5, Skill = 6, Arena = 7, BeginOfWar = 8, MysteryCrystal = 9,
    Achievement = 10, Friend = 11, Chatting = 12, Advance = 13, Guild = 14, Passive = 15,
    Raid = 16, Chest = 17, Exchange = 18, Outfit = 19,
}
