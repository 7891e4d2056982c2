namespace Game.Lobby;

/// <summary>What is counted in a battle and told to the server with its result.</summary>
public static partial class AchievementUtil
{
    /// <summary>Own shots of this battle with and without damage.</summary>
    public static int attCount;
    public static int missCount;

    /// <summary>What counts towards the stars of a stage, by <see cref="ClearRankCode"/>.</summary>
    public static Dictionary<int, int> cachedChapterStarCode { get; } = [];

    public static void IncreaseBattleChatperStar(ClearRankCode code, int count) =>
        cachedChapterStarCode[(int)code] = cachedChapterStarCode.GetValueOrDefault((int)code) + count;

    /// <summary>A battle that was lost or left must not count towards the next one.</summary>
    public static void ClearStarCounts()
    {
        (attCount, missCount) = (0, 0);
        cachedChapterStarCode.Clear();
    }

    /// <summary>Counts a shot of the player.</summary>
    public static void UpdateBattleAchievementCount(c_BattleFiredSkill shot)
    {
        var damage = shot.shieldDamage + shot.healthDamage;
        if (damage > 0) attCount++;
        else missCount++;
        if (Cache.Room.MyMatchType != MatchType.PvE) return;

        IncreaseBattleChatperStar(ClearRankCode.KillMonsterShotCount, 1);
        if (ElementOf(shot.skillId) is { } element)
        {
            if (cachedChapterStarCode.TryAdd((int)element, 1)) IncreaseBattleChatperStar(ClearRankCode.TargetGetExceptionStatCount, 1);
            IncreaseBattleChatperStar(ClearRankCode.TargetGetExceptionDamageValue, damage);
        }
        if (shot.hitPoint == HitPoint.Head) Count(ClearRankCode.CompleteHeadShotCount, ClearRankCode.KillByHeadShotMonster);
        else if (shot.hitPoint == HitPoint.WeakPoint) Count(ClearRankCode.CompleteWeakCount, ClearRankCode.KillWeakCountMonster);
        if (shot.FiredParts is { isSkillCancel: true }) Count(ClearRankCode.BlockSkillsCount, ClearRankCode.KillAndBlockMonsterSkills);
        else if (shot.FiredParts is { isPartsBroken: true }) IncreaseBattleChatperStar(ClearRankCode.Breaktarget, 1);

        void Count(ClearRankCode always, ClearRankCode whenItKills)
        {
            IncreaseBattleChatperStar(always, 1);
            if (shot.isDead) IncreaseBattleChatperStar(whenItKills, 1);
        }
    }

    private static ClearRankCode? ElementOf(int skillId) => skillId switch
    {
        SkillIds.Fire => ClearRankCode.KillMonsterWhenBurning,
        SkillIds.Electric => ClearRankCode.KillMonsterWhenCurrent,
        SkillIds.Ice => ClearRankCode.KillMonsterWhenFrozen,
        SkillIds.Poison => ClearRankCode.KillMonsterWhenPoisoned,
        _ => null,
    };
}
