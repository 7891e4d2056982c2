/// <summary>
/// What the server tells of the battle. Its records take the place of the client's own. While notices are blocked, before and after the fight, they
/// are lost.
/// </summary>
public sealed partial class ClientBattleController : BattleNotiRpc.Iface
{
    public void OnCastSkill(long sourceId, long targetId, int skillId, DateTime castTime, int castDuration) => Hear(() =>
    {
        if (roomCache.IsMe(sourceId)) return;
        Show(battleRuleRunner!.CastSkill(skillId, sourceId, targetId, castTime), [targetId], castDuration);
    });

    public void OnCastSkillAll(long sourceId, List<long> listTargetId, int skillId, DateTime castTime, int castDuration) => Hear(() =>
        Show(battleRuleRunner!.CastSkillTargetAll(skillId, sourceId, listTargetId, castTime), listTargetId, castDuration));

    public void OnUseItem(long sourceId, long targetId, int slotId, DateTime useTime, c_BattlePlayerStatus playerStatus, c_BattleFiredSkill firedSkill,
        c_BattlePlayerSkill playerItem) => Hear(() =>
    {
        Guard(() =>
        {
            if (!roomCache.IsMe(sourceId)) battleRuleRunner!.CastSkill(playerItem.skillId, sourceId, targetId, useTime);
            StoreSkill(playerItem);
            SyncBattlePlayerStatus(playerStatus);
            Store(firedSkill);
            PlayerManager.I.GetPlayerSurely(sourceId).OnUseItem(firedSkill, playerItem);
            PlayerManager.I.GetPlayerSurely(targetId).OnHitItem(firedSkill);
        });
        BattleAllEvent.FireEvtUseItem(new(sourceId, targetId, slotId, useTime, playerStatus, firedSkill, playerItem));
    });

    public void OnFireBuff(long sourceId, long targetId, int buffId, SkillStatus skillStatus, c_BattlePlayerStatus playerStatus,
        c_BattleFiredBuff firedBuff) => Hear(() =>
    {
        firedBuff.Container = roomCache;
        if (firedBuff.isShieldBreak) roomCache.TryEnablePvpWeakPoint(targetId);
        SyncBattlePlayerStatus(playerStatus);
        BattleAllEvent.FireEvtOnFireBuff(new(sourceId, targetId, buffId, skillStatus, playerStatus, firedBuff));
        var buff = l_Buff.Find(buffId)!;
        PlayerManager.I.GetPlayerSurely(playerStatus.playerId).OnHitBuff(sourceId, firedBuff,
            arrowArrivalAndFireNotiSync.FindArrowArrivalInfo(firedBuff.skillInstanceId)?.targetInfo,
            [(SkillFunction)buff.SkillFuncion1, (SkillFunction)buff.SkillFuncion2, (SkillFunction)buff.SkillFuncion3]);
        if (firedBuff.isDead) TryNotifyBattleEndByDeath(playerStatus.playerId);
    });

    public void OnBattlePlayerKilled(long skillInstanceId, long sourceId, long targetId, bool revivable, int goldReviveCount,
        int goldBarReviveCount) => Hear(() =>
    {
        var info = new PlayerKilledNotiInfo(sourceId, targetId, revivable, goldReviveCount, goldBarReviveCount);
        var isByArrow = skillInstanceId != 0;
        if (!isByArrow || arrowArrivalAndPlayerKilledNotiSync.SetReceivedPlayerDeadNoti(skillInstanceId, info) is not null) OnHitSyncPlayerKilled(info);
    });

    /// <summary>Extra effects of equipment begin, tick and end.</summary>
    public void OnRuleEvtSpecialOptionBuff(List<SpecialBuffEventItem> pption) => Hear(() =>
    {
        foreach (var change in pption ?? []) Apply(change);
    });

    private void Apply(SpecialBuffEventItem change)
    {
        var (option, status) = (change.Option, change.Status);
        SyncBattlePlayerStatus(status);
        roomCache.BattleFiredSpecialOption.Upsert(option, row =>
            row.PlayerID == option.PlayerID && row.SpecialID == option.SpecialID && row.Effect.EffectID == option.Effect.EffectID);
        var isShieldBreak = change.ShieldDamage != 0 && status.shield == 0;
        Scene.OnSpecialOption(option, change.State, option.PlayerID, status.health, change.HealthDamage, status.shield, change.ShieldDamage, isShieldBreak);
        if (isShieldBreak) roomCache.TryEnablePvpWeakPoint(option.PlayerID);

        var isMine = roomCache.IsMe(option.PlayerID);
        if (isMine && change.State == SpOptState.Start && option.Effect.EffectFunc == SpOptEffectFunc.CoolTime)
            Scene.SkillSlot.ReduceCoolTime(option.Effect.Value);

        var actor = PlayerManager.I.GetPlayerSurely(option.PlayerID);
        if (change.State != SpOptState.InProgress && option.Effect.EffectFunc is SpOptEffectFunc.PullingTime or SpOptEffectFunc.ReloadTime)
            (actor as TheHumanHud)?.ChangedReloadtimeOrPullingTime();
        if (change.State is SpOptState.Start or SpOptState.InProgress)
            actor.OnSpecialOption(status.health, change.HealthDamage, status.shield, change.ShieldDamage, isShieldBreak);
    }

    private void Show(c_BattleCastedSkill cast, List<long> targets, int castDuration) => PlayerManager.I.GetPlayerSurely(cast.sourceId)
        .OnCast(cast.sourceId, targets, cast.skillId, castDuration, cast.Skill!.AnimationGroupName, null);

    private static void Hear(Action handle)
    {
        if (!Rpc.I.BlockGameNoti) Guard(handle);
    }

    // Nothing follows from these: the notices of the shot itself say more.
    public void OnStart() { }
    public void OnLoadSkill(long sourceId, int skillId) { }
    public void OnGiveBuff(long sourceId, long targetId, int buffId, HitPoint hitPoint) { }
    public void OnRemoveBuffById(long sourceId, long targetId, int buffId) { }
    public void OnRemoveBuffByType(long sourceId, long targetId, int buffType) { }
    public void OnHitTarget(c_BattleFiredSkill firedSkill, c_BattleFiredParts firedParts) { }
    public void OnRuleEvtSkillCancelPointCreate() { }
    public void OnRuleEvtSkillCancelPointVanish() { }
    public void OnRuleEvtWeakPointCreate() { }

    // Battles with several players on a side bring these.
    public void OnUseItemAll(long sourceId, List<long> listTargetId, int slotId, DateTime useTime, List<c_BattlePlayerStatus> listPlayerStatus,
        List<c_BattleFiredSkill> listFiredSkill, List<c_BattlePlayerSkill> listPlayerItem) => throw new NotSupportedException();
    public void OnNotifyPvpSkillCancel(long sourceId, long targetId, int skillId) => throw new NotSupportedException();
    public void OnChangeMultiSlot(List<c_BattleMultiSlot> multiSlotList) => Hear(() => roomCache.BattleMultiSlot = multiSlotList);
    public void OnBattlePlayerDisconnected(long playerId) { }
    public void OnSmartPing(long playerId, int type, int partsIndex) { }
}
