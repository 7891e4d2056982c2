namespace Rules;

/// <summary>The kind of a battle; B to D are the stages, by the kind of their monster.</summary>
public enum BattleMode
{
    None = 0, PvP = 1, AType = 2, BType = 3, CType = 4, DType = 5, Survival = 6,
}

public enum GameBattleType
{
    Pvp = 0, Pve = 1, PveBoss = 2, Default = 3,
}

/// <summary>The kind of a stage's monster.</summary>
public enum ModeMonsterType
{
    Monster = 0, MiddleBoss = 1, BigBoss = 2,
}

/// <summary>The kind of a match.</summary>
public enum MatchType
{
    None = 0, PvPLeague = 1, PvE = 2, PvERaidBoss = 3, Survival = 4,
}

/// <summary>How a battle between players came about.</summary>
public enum EMatchingStyle
{
    Arena = 0, Fixed = 100, Friend = 101, Practice = 102, PvpReplay = 103,
}

/// <summary>Who may join a room.</summary>
public enum SummonerGroup
{
    Single = 0, Guild = 1, Friend = 2, Random = 3,
}

/// <summary>The currency of a revival.</summary>
public enum RevivalType
{
    Gold = 0, GoldBar = 1,
}

/// <summary>The life stage of a buff.</summary>
public enum SkillStatus
{
    None = 0, Start = 1, Doing = 2, End = 3, Remove = 4,
}

/// <summary>The weapons of characters and the projectiles of monsters.</summary>
public enum WeaponType
{
    None = 0, Bow = 1, Crossbow = 2, Melee = 3, Projectile = 4, Etc = 5,
}

/// <summary>The weapon families that have animations of their own.</summary>
public enum AnimationWeaponType
{
    None = 0, Bow = 1, Crossbow = 2, RepeatCrossbow = 3, HandCrossbow = 4,
}

/// <summary>What a mission inside a battle counts.</summary>
public enum BattleMissionCode
{
    None = 0, PartsDestroy = 1, CharacterHeadHit = 2, CharacterBodyHit = 3, VehicleHeadHit = 4, VehicleBodyHit = 5, WeakHit = 6,
    MissShot = 7,
}

/// <summary>The conditions of the stars of a stage.</summary>
public enum ClearRankCode
{
    None = 0, BattleTime = 1, KillMonsterShotCount = 2, WinMonsterDamageCount = 3, WinNoDamage = 4, WinNotRunOutSelfAirValue = 5,
    HitRateValue = 6, KillByHeadShotMonster = 7, BlockSkillsCount = 8, SmashAllPartsTargetArmor = 9, CompleteHeadShotCount = 10,
    CompleteWeakCount = 11, KillAndBlockMonsterSkills = 12, TargetGetExceptionStatCount = 13, TargetGetExceptionDamageValue = 14,
    KillBosswhenNeverCastskills = 15, PassLevelWithHPabove = 16, KillWeakCountMonster = 17, Breaktarget = 18, KillMonsterWhenBurning = 19,
    KillMonsterWhenPoisoned = 20, KillMonsterWhenCurrent = 21, KillMonsterWhenFrozen = 22,
}

/// <summary>What an entry of a survival's feed tells.</summary>
public enum ESurvivalToastMsg
{
    KillMsg = 0, TimeMsg = 1, UpdateUserCnt = 2,
}

/// <summary>How a duel of a survival ended.</summary>
public enum ESurvivialResultType
{
    Defeat = 0, Win = 1, TimeOut = 2, Runaway = 3, EnermyRunaway = 4, MatchTimeout = 5,
}

/// <summary>How a duel of a survival was matched.</summary>
public enum ESurvivialMatchRequestType
{
    None = 0, TraceSuccess = 1, TraceFailed = 2, Chased = 3,
}

/// <summary>What a survival reward is given for.</summary>
public enum SurviveRewardType
{
    Rank = 1, Kill = 2, Record = 3, Point = 4, End = 5,
}

/// <summary>The sets of animations that a human figure can play.</summary>
public enum AnimationControllerType
{
    INVALID = 0, LOBBY = 1, BATTLE = 2, CUT_SCENE_PVP_WIN_RAND1 = 3, CUT_SCENE_PVP_WIN_RAND2 = 4, CUT_SCENE_PVP_WIN_RAND3 = 5,
    CUT_SCENE_PVP_LOSE_BOW = 6, CUT_SCENE_PVP_LOSE_CROSSBOW = 7, CUT_SCENE_PVP_LOSE_HCROSSBOW = 8,
}
