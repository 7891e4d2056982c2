namespace Rules;

/// <summary>Where a shot landed. One byte wide in stored and sent records.</summary>
public enum HitPoint : byte
{
    None, Head, Body, HorseHead = 5, HorseBody, SkillCancelPoint, WeakPoint, DestroyParts1 = 11, DestroyParts2,
    DestroyParts3, DestroyParts4, DestroyParts5, MissTopLeft, MissTopRight, MissBottomLeft, MissBottomRight,
    CloneHit, PvpWeak = 100, HitItem = 200,
}

/// <summary>What kind of hit a shot was.</summary>
public enum HitType
{
    None, Hit, Knock, HorseKnock, Weak, SkillCancel, DestroyParts, PvpWeak = 10, HitItem = 20,
}

/// <summary>The state of a breakable part.</summary>
public enum BreakablePartsStatus
{
    None, Damaged, Broken,
}

/// <summary>The state of a rider's weak point in a battle between players.</summary>
public enum PvpWeakPointStatus
{
    Inactive, Active,
}

public enum PartsType
{
    WeakParts, BreakableParts, CancelParts,
}
