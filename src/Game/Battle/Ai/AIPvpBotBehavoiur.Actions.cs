namespace Game.Battle;

/// <summary>What he can do. Times are seconds.</summary>
public abstract partial class AIPvpBotBehavoiur
{
    private const int Slots = 10;

    private readonly DateTime[] endBotSkillCoolTime = new DateTime[Slots];
    private DateTime endBotReloadTime;

    /// <summary>From the beginning of a draw until the next arrow is nocked.</summary>
    public bool BIsOnSkill() => Clock.Local <= endBotReloadTime;

    public bool BIsOnSlotSkillCoolTime(int slotId) => slotId < Slots
        ? Clock.Local <= endBotSkillCoolTime[slotId]
        : throw new Orin2ClientException($"Slot id is out of index boundary: slotId={slotId}");

    // These three shoot at his target. False: the fight is not on, he is drawing already, or there is no arrow or nobody to shoot at.
    public bool BActionNormalShot(int skillid, HitPoint hitpoint, float pullingSecToFire, float reloadTime) =>
        Orders is not null && skillid != 0 && !castingCS.IsCastCriticalSection && Aggro.TargetAggroUserId != 0
        && BCastAndFire(Aggro.TargetAggroUserId, skillid, hitpoint, pullingSecToFire, reloadTime);

    public bool BActionWeakPointShot(int skillid, float pullingSecToFire, float reloadTime) =>
        BActionNormalShot(skillid, HitPoint.PvpWeak, pullingSecToFire, reloadTime);

    public bool BActionMissShot(int skillid, float pullingSecToFire, float reloadTime) =>
        BActionNormalShot(skillid, HitPoint.None, pullingSecToFire, reloadTime);

    /// <summary>Draws now and lets go later.</summary>
    public bool BCastAndFire(long targetId, int skillid, HitPoint hitPoint, float pullingSecToFire, float reloadTime)
    {
        endBotReloadTime = Clock.Local.AddSeconds(pullingSecToFire + reloadTime);
        CastAndFire(Cast, pullingSecToFire, hitPoint, Fire);
        return true;

        void Cast() => Orders?.CommandCastSkill(AIPlayerId, targetId, skillid, Clock.Local, (int)pullingSecToFire);

        void Fire(HitPoint point)
        {
            BCheckUseSkillArrow(AIPlayerId, skillid);
            Orders?.CommandFireSkill(AIPlayerId, targetId, skillid, Clock.Local, point.ToHitType(), point, ArrowCount, false);
            DecArrowCount();
        }
    }

    /// <summary>The slot of a skill that he has shot begins to cool down. A fault here does not hold the shot back.</summary>
    public void BCheckUseSkillArrow(long sourceId, int skillId)
    {
        var skill = AiListPlayerSkill.Find(row => row.playerId == sourceId && row.skillId == skillId);
        if (skill is null || !CIsPvpBot(sourceId)) return;
        if (skill.slotId is >= 0 and < Slots) endBotSkillCoolTime[skill.slotId] = Clock.Local.AddMilliseconds(skill.coolTime);
        else BattleLog.LogError("Slot id is out of index boundary: item.slotId={0}", skill.slotId);
    }

    /// <summary>On himself, also in the middle of a draw.</summary>
    public void BActionUseItem(int itemId)
    {
        if (AiListPlayerSkill.Find(row => row.playerId == AIPlayerId && row.skillId == itemId) is { skillCount: > 0 } item)
            Orders?.CommandUseItem(AIPlayerId, AIPlayerId, item.slotId, Clock.Local);
    }

    /// <summary>After the wait, the arrow that he holds drawn leaves at once, for that point.</summary>
    public void BActionForceFire(float waitingSec, HitPoint newHitPoint) => AddScheduler(waitingSec, () =>
    {
        foreach (var shot in listScheduledCastId.ToArray())
        {
            shot.hitPoint = newHitPoint;
            TimeScheduler.I.ForceFireAndRemoveSchedule(shot.schduleId);
        }
        endBotReloadTime = Clock.Local.AddSeconds(delayTimeAfterCancelSkill);
    });
}
