namespace Rules;

/// <summary>The kind of a battle; B to D are the stages, by the kind of their monster.</summary>
public enum BattleMode
{
    None, PvP, AType, BType, CType, DType, Survival,
}

public enum GameBattleType
{
    Pvp, Pve, PveBoss, Default,
}

/// <summary>The kind of a stage's monster.</summary>
public enum ModeMonsterType
{
    Monster, MiddleBoss, BigBoss,
}

/// <summary>The kind of a match.</summary>
public enum MatchType
{
    None, PvPLeague, PvE, PvERaidBoss, Survival,
}

/// <summary>How a battle between players came about.</summary>
public enum EMatchingStyle
{
    Arena, Fixed = 100, Friend, Practice, PvpReplay,
}

/// <summary>Who may join a room.</summary>
public enum SummonerGroup
{
    Single, Guild, Friend, Random,
}

/// <summary>The currency of a revival.</summary>
public enum RevivalType
{
    Gold, GoldBar,
}

/// <summary>The life stage of a buff.</summary>
public enum SkillStatus
{
    None, Start, Doing, End, Remove,
}

/// <summary>The weapons of characters and the projectiles of monsters.</summary>
public enum WeaponType
{
    None, Bow, Crossbow, Melee, Projectile, Etc,
}

/// <summary>The weapon families that have animations of their own.</summary>
public enum AnimationWeaponType
{
    None, Bow, Crossbow, RepeatCrossbow, HandCrossbow,
}

/// <summary>What a mission inside a battle counts.</summary>
public enum BattleMissionCode
{
    None, PartsDestroy, CharacterHeadHit, CharacterBodyHit, VehicleHeadHit, VehicleBodyHit, WeakHit, MissShot,
}

/// <summary>The conditions of the stars of a stage.</summary>
public enum ClearRankCode
{
    None, BattleTime, KillMonsterShotCount, WinMonsterDamageCount, WinNoDamage, WinNotRunOutSelfAirValue,
    HitRateValue, KillByHeadShotMonster, BlockSkillsCount, SmashAllPartsTargetArmor, CompleteHeadShotCount,
    CompleteWeakCount, KillAndBlockMonsterSkills, TargetGetExceptionStatCount, TargetGetExceptionDamageValue,
    KillBosswhenNeverCastskills, PassLevelWithHPabove, KillWeakCountMonster, Breaktarget, KillMonsterWhenBurning,
    KillMonsterWhenPoisoned, KillMonsterWhenCurrent, KillMonsterWhenFrozen,
}

/// <summary>What an entry of a survival's feed tells.</summary>
public enum ESurvivalToastMsg
{
    KillMsg, TimeMsg, UpdateUserCnt,
}

/// <summary>How a duel of a survival ended.</summary>
public enum ESurvivialResultType
{
    Defeat, Win, TimeOut, Runaway, EnermyRunaway, MatchTimeout,
}

/// <summary>How a duel of a survival was matched.</summary>
public enum ESurvivialMatchRequestType
{
    None, TraceSuccess, TraceFailed, Chased,
}

/// <summary>What a survival reward is given for.</summary>
public enum SurviveRewardType
{
    Rank = 1, Kill, Record, Point, End,
}

/// <summary>The sets of animations that a human figure can play.</summary>
public enum AnimationControllerType
{
    INVALID, LOBBY, BATTLE, CUT_SCENE_PVP_WIN_RAND1, CUT_SCENE_PVP_WIN_RAND2, CUT_SCENE_PVP_WIN_RAND3, CUT_SCENE_PVP_LOSE_BOW,
    CUT_SCENE_PVP_LOSE_CROSSBOW, CUT_SCENE_PVP_LOSE_HCROSSBOW,
}
