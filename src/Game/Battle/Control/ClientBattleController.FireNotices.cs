namespace Game.Battle;

/// <summary>
/// Shots as the server has decided them. The player's own fly already and take over the decision; everybody else's set out now.
/// </summary>
public sealed partial class ClientBattleController
{
    public void OnFireSkillNonParts(long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint,
        int colliderId, HitType hitType, c_BattlePlayerStatus playerStatus, c_BattleFiredSkill firedSkill, bool noGroggyShot,
        c_BattlePlayerSkill playerSkill, bool isBlock) =>
        Take(new(sourceId, targetId, skillId, fireTime, extraPullTime, hitPoint, colliderId, hitType, playerStatus, firedSkill, playerSkill)
        {
            NoGroggyShot = noGroggyShot,
        }, BattleAllEvent.FireEvtOnFireSkillNonParts, isBlock: isBlock);

    public void OnFireSkillPveBreakableParts(long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime,
        HitPoint hitPoint, int colliderId, HitType hitType, c_BattlePlayerStatus playerStatus, c_BattlePlayerParts parts,
        c_BattleFiredSkill firedSkill, c_BattleFiredParts firedParts, c_BattlePlayerParts weakPoint, c_BattlePlayerSkill playerSkill) =>
        Take(new(sourceId, targetId, skillId, fireTime, extraPullTime, hitPoint, colliderId, hitType, playerStatus, firedSkill, playerSkill)
        {
            Parts = parts, FiredParts = firedParts, OpenedWeakPoint = weakPoint,
        }, BattleAllEvent.FireEvtOnFireSkillPveBreakableParts, roomCache.BattleBreakablePartsList);

    public void OnFireSkillPveSkillCancel(long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime,
        HitPoint hitPoint, int colliderId, HitType hitType, c_BattlePlayerStatus playerStatus, c_BattlePlayerParts parts,
        c_BattleFiredSkill firedSkill, c_BattleFiredParts firedParts, c_BattlePlayerSkill playerSkill) =>
        Take(new(sourceId, targetId, skillId, fireTime, extraPullTime, hitPoint, colliderId, hitType, playerStatus, firedSkill, playerSkill)
        {
            Parts = parts, FiredParts = firedParts,
        }, BattleAllEvent.FireEvtOnFireSkillPveSkillCancel, roomCache.BattleSkillCancelPointList);

    public void OnFireSkillPveWeakPoint(long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint,
        int colliderId, HitType hitType, c_BattlePlayerStatus playerStatus, c_BattlePlayerParts parts, c_BattleFiredSkill firedSkill,
        c_BattleFiredParts firedParts, c_BattlePlayerSkill playerSkill) =>
        Take(new(sourceId, targetId, skillId, fireTime, extraPullTime, hitPoint, colliderId, hitType, playerStatus, firedSkill, playerSkill)
        {
            Parts = parts, FiredParts = firedParts,
        }, BattleAllEvent.FireEvtOnFireSkillPveWeakPoint, roomCache.BattleWeakPointList);

    public void OnFireSkillPvpWeakPoint(long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint,
        int colliderId, HitType hitType, c_BattlePlayerStatus playerStatus, c_BattlePlayerPvpWeakPoint weakPoint,
        c_BattleFiredSkill firedSkill, bool noGroggyShot, c_BattlePlayerSkill playerSkill, bool isBlock) =>
        Take(new(sourceId, targetId, skillId, fireTime, extraPullTime, hitPoint, colliderId, hitType, playerStatus, firedSkill, playerSkill)
        {
            PvpWeakPoint = weakPoint, NoGroggyShot = noGroggyShot,
        }, BattleAllEvent.FireEvtOnFireSkillPvpWeakPoint, isBlock: isBlock);

    public void OnFireSkillM2HTargetOne(long sourceId, long targetId, int skillId, DateTime fireTime, HitPoint hitPoint, HitType hitType,
        c_BattlePlayerStatus playerStatus, c_BattleFiredSkill firedSkill) => Hear(() =>
    {
        Admit(sourceId, targetId, firedSkill);
        BattleAllEvent.FireEvtOnFireSkillM2HTargetOne(
            new(sourceId, [targetId], skillId, fireTime, hitPoint, hitType, [playerStatus], [firedSkill]));
        OnFireSkillImpl(new(sourceId, targetId, skillId, fireTime, 0, hitPoint, 0, hitType, playerStatus, firedSkill, null), false);
        TryHideSkillCancelPointByMonsterFiring(sourceId);
    });

    public void OnFireSkillM2HTargetAll(long sourceId, List<long> listTargetId, int skillId, DateTime fireTime, HitPoint hitPoint,
        HitType hitType, List<c_BattlePlayerStatus> listPlayerStatus, List<c_BattleFiredSkill> listFiredSkill) => Hear(() =>
    {
        for (var i = 0; i < listTargetId.Count; i++) Admit(sourceId, listTargetId[i], listFiredSkill[i]);
        BattleAllEvent.FireEvtOnFireSkillM2HTargetAll(
            new(sourceId, listTargetId, skillId, fireTime, hitPoint, hitType, listPlayerStatus, listFiredSkill));
        for (var i = 0; i < listTargetId.Count; i++)
        {
            SyncBattlePlayerStatus(listPlayerStatus[i]);
            Store(listFiredSkill[i]);
        }
        TryCallOnHitSyncByFireNoti(listFiredSkill[0]);
        partyBlows.Add(listFiredSkill);
        var target = ProjectileUtil.CreateTargetAllInfo(listTargetId, hitPoint, listFiredSkill);
        PlayerManager.I.GetPlayerSurely(sourceId).OnFire(listFiredSkill, Watch(target), null);
        TryHideSkillCancelPointByMonsterFiring(sourceId);
    });

    /// <param name="points">Where the struck point is kept; none for the body itself.</param>
    private void Take(FiredShot shot, Action<FiredShot> tell, List<c_BattlePlayerParts>? points = null, bool isBlock = false) => Hear(() =>
    {
        Admit(shot.SourceId, shot.TargetId, shot.FiredSkill);
        tell(shot);
        if (points is not null) Store(points, shot.Parts);
        Store(roomCache.BattleWeakPointList, shot.OpenedWeakPoint);
        roomCache.BattleFiredPartsList.Upsert(shot.FiredParts, row => row.skillInstanceId == shot.FiredParts!.skillInstanceId);
        roomCache.BattlePvpWeakPointList?.Upsert(
            shot.PvpWeakPoint, row => row.PlayerId == shot.TargetId && row.Index == shot.PvpWeakPoint!.Index);
        OnFireSkillImpl(shot, isBlock);
    });

    private void OnFireSkillImpl(FiredShot shot, bool isBlock)
    {
        var fired = shot.FiredSkill;
        SyncBattlePlayerStatus(shot.PlayerStatus);
        Store(fired);
        // A quicker player's arrow can come before the own fight has begun.
        roomCache.BattleWeakCombo.Upsert(fired.WeakCombo, row => row.userId == shot.SourceId);
        ArrowManager.I.RefreshFiredSkill(fired);
        arrowArrivalAndFireNotiSync.FindArrowArrivalInfo(fired.skillInstanceId)?.targetInfo.FiredSkillList
            .UpdateSurely(fired, row => row.skillInstanceId == fired.skillInstanceId);
        if (isBlock) blockedShots.Add(fired.skillInstanceId);
        TryCallOnHitSyncByFireNoti(fired);
        if (!roomCache.IsMe(shot.SourceId)) FireArrowOfRemotePlayer(shot);
        if (shot.PlayerSkill is not { } skill) return;
        StoreSkill(skill);
        if (roomCache.IsMe(shot.SourceId)) Scene.SkillSlot.UpdateSkillData(skill);
    }

    private void TryCallOnHitSyncByFireNoti(c_BattleFiredSkill firedSkill)
    {
        if (arrowArrivalAndFireNotiSync.SetReceivedFireNoti(firedSkill) is { } arrival) OnHitSync(firedSkill, arrival);
    }

    private void FireArrowOfRemotePlayer(FiredShot shot)
    {
        var target = roomCache.GetPlayer(shot.SourceId) is { IsRaidBot: true }
            ? ProjectileUtil.CreateTargetOfRaidBot(shot.SourceId, shot.TargetId, shot.HitPoint, shot.FiredSkill)
            : ProjectileUtil.CreateTargetInfo(shot.SourceId, shot.TargetId, shot.ColliderId, shot.HitPoint, shot.FiredSkill);
        var shooter = PlayerManager.I.GetPlayerSurely(shot.SourceId);
        shooter.OnFire(shot.FiredSkill, Watch(target), null);
        CloneOf(shot.SourceId)?.OnFire(shot.FiredSkill, target, null);
        if (shot.NoGroggyShot && shooter is TheHumanEnemy rider)
            EffectPlayer.I.TryStartEffect(WorkaroundUtil.EnemyNogroggyShot, rider.WeaponTransform, "", Vec3.Zero, 0);
    }

    private void SyncBattlePlayerStatus(c_BattlePlayerStatus status)
    {
        roomCache.BattlePlayerStatusList!.UpdateSurely(status, row => row.playerId == status.playerId);
        NoteAsDecided(status);
    }

    private void StoreSkill(c_BattlePlayerSkill skill) =>
        roomCache.BattlePlayerSkillList!.UpdateSurely(skill, row => row.playerId == skill.playerId && row.slotId == skill.slotId);

    private void Store(c_BattleFiredSkill fired)
    {
        fired.Container = roomCache;
        roomCache.BattleFiredSkillList.Upsert(fired, row => row.skillInstanceId == fired.skillInstanceId && row.targetId == fired.targetId);
    }

    private static void Store(List<c_BattlePlayerParts> parts, c_BattlePlayerParts? part) =>
        parts.Upsert(part, row => row.playerId == part!.playerId && row.hitPoint == part.hitPoint);
}
