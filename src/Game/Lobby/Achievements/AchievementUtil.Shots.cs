namespace Game.Lobby;

using static AchievementCode;
using static ClearRankCode;

/// <summary>What one shot of the player counts for.</summary>
public static partial class AchievementUtil
{
    private const int LongHeadShotRun = 5, ManyCancels = 3;

    public static void UpdateBattleAchievementCount(c_BattleFiredSkill shot)
    {
        var damage = shot.shieldDamage + shot.healthDamage;
        if (damage > 0) Tally.Hits++;
        else Tally.Misses++;
        CountArrow(shot, damage);
        CountHitPoint(shot.hitPoint);
        CountParts(shot.FiredParts);
        if (InPvE) CountForStars(shot, damage);
        if (InPvP) CountInDuel(shot);
    }

    /// <summary>Shots with this skill count for the star.</summary>
    public static bool Serves(int skillId, ClearRankCode star) =>
        ElementOf(skillId) is { } element && (star == element.Star || star is TargetGetExceptionStatCount or TargetGetExceptionDamageValue);

    private static (AchievementCode Use, ClearRankCode Star)? ElementOf(int skillId) => skillId switch
    {
        SkillIds.Fire => (UseFire, KillMonsterWhenBurning),
        SkillIds.Electric => (UseLightning, KillMonsterWhenCurrent),
        SkillIds.Ice => (UseIce, KillMonsterWhenFrozen),
        SkillIds.Poison => (UsePoison, KillMonsterWhenPoisoned),
        _ => null,
    };

    private static void CountArrow(c_BattleFiredSkill shot, int damage)
    {
        if (ElementOf(shot.skillId) is { } element) CountSkill(element.Use);
        if (shot.skillId == SkillIds.Electric && damage > 0) Tally.LightningHits++;
    }

    private static void CountHitPoint(HitPoint point)
    {
        AchievementCode? code = point switch
        {
            HitPoint.Head => SuccessHeadShot,
            HitPoint.Body => SuccessBodyShot,
            HitPoint.HorseHead => SuccessMountHeadShot,
            HitPoint.HorseBody => SuccessMountBodyShot,
            HitPoint.WeakPoint when InPvE => SuccessWeakHit,
            HitPoint.PvpWeak => SuccessWeakHitArena,
            _ => null,
        };
        if (code is not null) IncreaseBattleAchievement(code.Value);
        if (point == HitPoint.HorseHead) Tally.MountHeadShots++;
        if (point == HitPoint.PvpWeak) IncreaseBattleQuest(QuestCode.SuccessAttackWeakArena);
        if (point != HitPoint.Head) Tally.HeadShotsInARow = 0;
    }

    private static void CountParts(c_BattleFiredParts? parts)
    {
        if (parts is { isSkillCancel: true })
        {
            IncreaseBattleAchievement(SuccessSkillCancel);
            if (Room.stageId == QuestGoal.Of(QuestCode.SuccessSkillCancel1by9).Target)
                IncreaseBattleQuest(QuestCode.SuccessSkillCancel1by9);
            if (InPvE && ++Tally.SkillCancels >= ManyCancels) IncreaseBattleQuest(QuestCode.Skill3CancelCampaign);
        }
        else if (parts is { isPartsBroken: true })
        {
            IncreaseBattleAchievement(SuccessPartsBreak);
            if (Room.stageId == QuestGoal.Of(QuestCode.SuccessBreakParts1by10).Target)
                IncreaseBattleQuest(QuestCode.SuccessBreakParts1by10);
        }
    }

    private static void CountForStars(c_BattleFiredSkill shot, int damage)
    {
        IncreaseBattleChatperStar(KillMonsterShotCount);
        if (ElementOf(shot.skillId) is { } element)
        {
            if (cachedChapterStarCode.TryAdd((int)element.Star, 1)) IncreaseBattleChatperStar(TargetGetExceptionStatCount);
            IncreaseBattleChatperStar(TargetGetExceptionDamageValue, damage);
        }
        if (shot.hitPoint == HitPoint.Head) Count(CompleteHeadShotCount, KillByHeadShotMonster);
        else if (shot.hitPoint == HitPoint.WeakPoint) Count(CompleteWeakCount, KillWeakCountMonster);
        if (shot.FiredParts is { isSkillCancel: true }) Count(BlockSkillsCount, KillAndBlockMonsterSkills);
        else if (shot.FiredParts is { isPartsBroken: true }) IncreaseBattleChatperStar(Breaktarget);

        void Count(ClearRankCode always, ClearRankCode whenItKills)
        {
            IncreaseBattleChatperStar(always);
            if (shot.isDead) IncreaseBattleChatperStar(whenItKills);
        }
    }

    private static void CountInDuel(c_BattleFiredSkill shot)
    {
        if (shot.hitPoint == HitPoint.Head)
        {
            IncreaseBattleQuest(QuestCode.SuccessHeadShotArena);
            if (!shot.isFullShot) IncreaseBattleQuest(QuestCode.ShortHeadShot3);
            if (shot.skillId == SkillIds.Ice) IncreaseBattleQuest(QuestCode.IceHeadShot2);
            if (++Tally.HeadShotsInARow > 1) IncreaseBattleAchievement(SuccessDouble);
            if (Tally.HeadShotsInARow >= LongHeadShotRun) Tally.HadFiveHeadShotsInARow = true;
        }
        Tally.WeakHitsInARow = shot.hitPoint == HitPoint.PvpWeak ? Tally.WeakHitsInARow + 1 : 0;
        if (Tally.WeakHitsInARow > 1) IncreaseBattleQuest(QuestCode.AttackWeakCombo2Arena);
        if (Tally.Hits == 1 && shot.isShieldBreak) IncreaseBattleQuest(QuestCode.ShieldBreakerArena);
    }
}
