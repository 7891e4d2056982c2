namespace Game.Battle;

/// <summary>
/// How a monster shoots. It winds up for <c>castDuration</c> seconds and is busy for <c>cooltimeSec</c>, both from now, and busy also when
/// there is nobody to shoot at. Each action tells whether a shot has begun.
/// </summary>
public partial class AIMonsterBehavoiur
{
    /// <summary>Great beasts and giants show a mark while they wind up; without it their shot does not come.</summary>
    private bool HasCancelPoint => (CharacterSizeType)MonsterSizeType is CharacterSizeType.Ctype or CharacterSizeType.Dtype;

    public bool MActionSkillByAggro(int skillid, int castDuration, float cooltimeSec, HitPoint hitPoint) =>
        ShootAt(Aggro.TargetAggroUserId, skillid, castDuration, cooltimeSec, hitPoint);

    public bool MActionSkillByAggroMiss(int skillid, int castDuration, float cooltimeSec) =>
        MActionSkillByAggro(skillid, castDuration, cooltimeSec, HitPoint.None);

    public bool MActionSkillToUser(int skillid, int NthPlayer, int castDuration, float cooltimeSec, HitPoint hitPoint) =>
        ShootAt(PlayerInSlot(NthPlayer), skillid, castDuration, cooltimeSec, hitPoint);

    public bool MActionSkillToUserMiss(int skillid, int NthPlayer, int castDuration, float cooltimeSec) =>
        MActionSkillToUser(skillid, NthPlayer, castDuration, cooltimeSec, HitPoint.None);

    public bool MActionSkillTargetAll(int skillid, int castDuration, float cooltimeSec, HitPoint hitPoint) =>
        TryGetBusy(skillid, cooltimeSec) && MCastAndFireTargetAll(skillid, castDuration, hitPoint);

    public bool MCastAndFire(long targetId, int skillid, HitType hitType, HitPoint hitPoint, int castDuration) => Shoot(
        skillid, castDuration, hitPoint,
        orders => orders.CommandCastSkill(AIPlayerId, targetId, skillid, Clock.Played, castDuration),
        orders => orders.CommandFireSkill(AIPlayerId, targetId, skillid, Clock.Played, hitType, hitPoint, 0, false));

    /// <summary>At everybody who lives now, whatever happens to him until the shot.</summary>
    public bool MCastAndFireTargetAll(int skillid, int castDuration, HitPoint hitPoint)
    {
        var targets = AiListBattlePlayer
            .Where(player => !player.isMonster && IsAlive(player.playerId)).Select(player => player.playerId).ToList();
        return targets.Count > 0 && Shoot(skillid, castDuration, hitPoint,
            orders => orders.CommandCastSkillTargetAll(AIPlayerId, targets, skillid, Clock.Played, castDuration),
            orders => orders.CommandFireSkillTargetAll(AIPlayerId, targets, skillid, Clock.Played, hitPoint.ToHitType(), hitPoint));
    }

    public void MSaveSkillCancelPointIndex(int skillId)
    {
        if (CIsOnBattle && HasCancelPoint && MFindSkillCancelInfo(skillId, out _, out var mark)) ActiveSkillCancelPointIndex = mark;
    }

    /// <param name="cancelCount">Hits on the mark that break the skill off.</param>
    /// <param name="cancelPartIndex">A monster has one mark.</param>
    /// <returns>False for a skill that is none of its four.</returns>
    public bool MFindSkillCancelInfo(int skillId, out int cancelCount, out int cancelPartIndex)
    {
        var own = Row?.CancelParts.FirstOrDefault(slot => slot.skill == skillId);
        (cancelCount, cancelPartIndex) = (own?.cancelCount ?? 0, 0);
        return own is not null;
    }

    /// <summary>The hit that breaks off a skill counts when its arrow lands.</summary>
    public override void InternalCallbackHitTarget(c_BattleFiredSkill firedSkill, c_BattleFiredParts? firedParts)
    {
        if (firedSkill.targetId != AIPlayerId || firedParts is not { hitPoint: HitPoint.SkillCancelPoint, curCancelCount: 0 }) return;
        endActionSkillTime = Clock.Played.AddSeconds(delayTimeAfterCancelSkill);
        RemoveScheduleWithoutFire(0);
    }

    /// <summary>Drops the shot that is wound up by then.</summary>
    public void RemoveScheduleWithoutFire(float waitingSec) => EndCastLater(waitingSec, TimeScheduler.I.WithoutFireAndRemoveSchedule);

    /// <summary>Lets go the shot that is wound up by then.</summary>
    public void RemoveScheduleForceFire(float waitingSec) => EndCastLater(waitingSec, TimeScheduler.I.ForceFireAndRemoveSchedule);

    private bool ShootAt(long targetId, int skillid, int castDuration, float cooltimeSec, HitPoint hitPoint) =>
        TryGetBusy(skillid, cooltimeSec) && targetId != 0 && MCastAndFire(targetId, skillid, hitPoint.ToHitType(), hitPoint, castDuration);

    private bool TryGetBusy(int skillid, float cooltimeSec)
    {
        if (Orders is null || skillid == 0 || castingCS.IsCastCriticalSection) return false;
        endActionSkillTime = Clock.Played.AddSeconds(cooltimeSec);
        return true;
    }

    private bool Shoot(int skillid, int castDuration, HitPoint hitPoint, Action<IAINotifyHandler> cast, Action<IAINotifyHandler> fire)
    {
        if (Orders is not { } orders) return false;
        CastAndFire(() =>
        {
            cast(orders);
            MSaveSkillCancelPointIndex(skillid);
        }, castDuration, hitPoint, _ =>
        {
            if (HasCancelPoint && ActiveSkillCancelPointIndex < 0) return;
            CResetSkillCancelPointIndex();
            if (Orders is not null) fire(orders);
        });
        return true;
    }

    private void EndCastLater(float waitingSec, Action<int> end) => AddScheduler(waitingSec, () =>
    {
        foreach (var shot in listScheduledCastId.ToArray()) end(shot.schduleId);
        EndCast();
    });
}
