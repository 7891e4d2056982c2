namespace Rules;

public enum AchievementType
{
    Daily = 1, Accrue, NewYear, May2018, Extra, PassDaily, PassWeek, PassCurrent,
}

/// <summary>What an achievement counts; the server knows the actions by these numbers.</summary>
public enum AchievementCode
{
    None, GetLevelForClient = 2, FirstJoinArena, WinArena, SerialWinArena, FirstGetRank, KillNoirang,
    KillFireDragon, KillWhiteTiger, KillMangRyang, KillSamdu, KillGiantDragon, KillGolem, KillBlackTurtle,
    FirstPartyJoinRaid, PartyKillRaid, ShortBowWinArena, CompositeWinArena, LongBowWinArena, CrossBowWinArena,
    RepeatBowWinArena, HandRepeatBowWinArena, AllWeaponUse, AllWeaponPractice, AllWeaponMaster,
    AllWeaponGrandMaster, FirstGetRareWeapon, FirstGetHeroicWeapon, FirstGetRareArmor, FirstGetHeroicArmor,
    AllEquipRare, AllEquipHeroic, FirstGetAccessary, FirstEnchant, MaxEnchant, FirstEquipCostume = 38,
    SetCostumeJoinArena, UseSkill, UseConsumable, SuccessSkillCancel, SuccessWeakHit, SuccessPartsBreak,
    KillNakedBoss, SuccessHeadShot, UseFire, UseIce, UsePoison, UseLightning, UseDumpling, UseOnigiri, UseSpur,
    UseDummy, SuccessBodyShot, SuccessMountHeadShot, SuccessMountBodyShot, JoinArena, ClearMissionWinArena,
    AnyKillMonster, JoinPVE, ShortBowKill, CompositeKill, LongBowKill, CrossBowKill, RepeatBowKill,
    HandRepeatBowKill, AnyKillStageNoirang, AnyKillStageFireDragon, AnyKillStageWhiteTiger, AnyKillStageMangRyang,
    AnyKillStageSamdu, AnyKillStageGiantDragon, AnyKillStageGolem, AnyKillStageBlackTurtle, UseAllSkill,
    ClearDailyMission, SendGiftFriend, UseMagicCard, GetRewardTarad, GetRewardRoulette, AttendanceGuild,
    GetRewardGuildAttendance, SuccessDouble, GetGear, UseCrystal, Chapter1Star, Chapter2Star, Chapter3Star,
    Chapter4Star, Chapter5Star, Chapter6Star, SuccessWeakHitArena, DailyGetArenaChest, PromotedArea1,
    PromotedArea2, PromotedArea3, PromotedArea4, PromotedArea5, PromotedArea6, LoseArena, OtherClear,
    TakeEventModule, GetMoney, ProductBuy, UseMoney, RivalReward, not_used_108, Login, OpenArenaFreeBox,
    OpenTimeBox, Chapter7Star, Chapter8Star, PromotedArea7, PromotedArea8, DailyFriendMatch, GetLevel, GetArena,
    MarketReview, CreateChar, JoinContents, FriendMatchWin, KillChapterBoss, RivalTopThree, RivalTopOne,
    EnchantTry, Evolution, GoldEnchant, GetArmor, GetCostume, GetPoint, TutorialArenaBox, BestSwin, GetWeapon,
    GetVehicle, EnchantLevel, IapGetGoldbar, SurvivalHeadHit, SurvivalWeakHit, SurvivalBodyHit,
    SurvivalHorseHeadHit, SurvivalHorseBodyHit, SurvivalJoin, SurvivalReward, SurvivalChaseSucceed,
    SurvivalEscapeSucceed, SurvivalLastSurvivors, SurvivalSeasonSurvivedTime, AddArenaScore, GetFeatureNoBox,
    ChangeFeatureNoBox, AddNewFriend, SuccessfullyNormalHunting, FullBodyReachesLevel, CompleteEquipUp,
    UseCharacteristicSkills, JoinTheGuild, RefreshMysteryStore, WearAEquip, HuntingChallenge,
    ConductTenConsecutive, EquipPurple, SuccessfullyDifficultyHunting, EquipBlue, SellEquip,
}

/// <summary>What a quest of the guide chain asks for.</summary>
public enum QuestCode
{
    EquipAnySkill = 1, UseSkillArena, SuccessHeadShotArena, EnchantAnyGear, EquipPassive, Clear1by1,
    SuccessSkillCancel1by3, OpenMail, SuccessBreakParts1by4, MakeFriendArranged, JoinRaid, Clear2by3, Clear2by4,
    Clear3by3, Clear3by4, AllPartBreakCampaign, Clear4by3, Clear4by4, Skill3CancelCampaign, Clear5by3, Clear5by4,
    LimitBreak, Clear6by3, Clear6by4, SuccessAttackWeakArena, OpenStarbox, AllPartRareEquip, PromoteArena1,
    GetArenaChest, Clear1by4, Clear7by1, IceHeadShot2, Steal3, Clear7by2, WatchAds3, Emoticon3,
    NationalRankPoint10, Clear7by3, WatchTv1, GoldEnchant, ShortHeadShot3, Clear7by4, PracticeDefeatedBattle3,
    ClearHeroRaid1, AttackWeakCombo2Arena, AttackVehicleHead1Arena, Clear8by1, AccuracyRate100Arena, SetItem5,
    Clear8by2, RemainHealth50Arena, HeadShotComboArena, CostumeAllS, Clear8by3, LightningShot3Arena,
    ShieldBreakerArena, GoldChestCollector, Clear8by4, Clear6Rank1Raid, RivalRankingRank1, SuccessSkillCancel1by9,
    SuccessBreakParts1by10, Clear2by9, Clear2by10, Clear3by9, Clear3by10, Clear4by9, Clear4by10, Clear5by9,
    Clear5by10, Clear6by9, Clear6by10, Clear7by9, Clear7by10, Clear8by9, Clear8by10, Clear1by9, Clear1by10,
    SellGuide, TrainingGuide,
}

public enum AttendanceType
{
    Accrue, Continue, D_Day, MiniGame, PartTime,
}

public enum AttendanceUserType
{
    Normal, New, Comeback,
}

public enum AttendanceResetType
{
    Date, Day, Time,
}

public enum EEventJoinStatus
{
    BeforeJoin, Joined, Achieved, Completed, CannotJoin,
}

public enum ERewardTable
{
    None, Item, RewardGroup, Product, Complex,
}

/// <summary>The tutorials that an account has finished are kept as bits. The last two share bits with others.</summary>
public enum TutorialCode
{
    Skill = 1, Arena, Enchant = 4, ArenaBox = 8, Evolve = 16, Battle = 32, SkillCancel = 64, PartsDestroy = 128,
    RivalRanking = 256, Guild = 512, PVE = 1024, UseShield = 3, Exchange = 5,
}

/// <summary>The pages of the guide.</summary>
public enum GuideCode
{
    None, Control, Character, Weapon, OtherTool, Enchant, Skill, Arena, BeginOfWar, MysteryCrystal, Achievement,
    Friend, Chatting, Advance, Guild, Passive,
}
