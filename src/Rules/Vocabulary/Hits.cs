namespace Rules;

/// <summary>Where a shot landed. One byte wide in stored and sent records.</summary>
public enum HitPoint : byte
{
    None = 0, Head = 1, Body = 2, HorseHead = 5, HorseBody = 6, SkillCancelPoint = 7, WeakPoint = 8, DestroyParts1 = 11, DestroyParts2 = 12,
    DestroyParts3 = 13, DestroyParts4 = 14, DestroyParts5 = 15, MissTopLeft = 16, MissTopRight = 17, MissBottomLeft = 18,
    MissBottomRight = 19, CloneHit = 20, PvpWeak = 100, HitItem = 200,
}

/// <summary>What kind of hit a shot was.</summary>
public enum HitType
{
    None = 0, Hit = 1, Knock = 2, HorseKnock = 3, Weak = 4, SkillCancel = 5, DestroyParts = 6, PvpWeak = 10, HitItem = 20,
}

public enum BreakablePartsStatus
{
    None = 0, Damaged = 1, Broken = 2,
}

/// <summary>The state of a rider's weak point in a battle between players.</summary>
public enum PvpWeakPointStatus
{
    Inactive = 0, Active = 1,
}

public enum PartsType
{
    WeakParts = 0, BreakableParts = 1, CancelParts = 2,
}
