namespace Game.Battle;

/// <summary>
/// What the server tells of the battle. Its records take the place of the client's own. While notices are blocked, before and after the
/// fight, they are lost.
/// </summary>
public sealed partial class ClientBattleController : BattleNotiRpc.Iface
{
    private readonly HashSet<(long SkillInstanceId, long TargetId)> admitted = [];

    /// <summary>
    /// What the blows of monsters leave behind begins with the shot. One sees it when the blow lands, or at the latest when it goes on.
    /// </summary>
    private readonly List<(long SkillInstanceId, Action Show)> comingBuffs = [];

    /// <summary>Blows at a whole party that have not landed yet, each with what it does to everybody.</summary>
    private readonly List<List<c_BattleFiredSkill>> partyBlows = [];

    public void OnCastSkill(long sourceId, long targetId, int skillId, DateTime castTime, int castDuration) => Hear(() =>
    {
        if (roomCache.IsMe(sourceId)) return;
        PlayerManager.I.GetPlayerSurely(targetId);
        Show(battleRuleRunner!.CastSkill(skillId, sourceId, targetId, castTime), [targetId], castDuration);
        CloneOf(sourceId)?.OnCast(sourceId, [targetId], skillId, castDuration, "", null);
    });

    public void OnCastSkillAll(long sourceId, List<long> listTargetId, int skillId, DateTime castTime, int castDuration) => Hear(() =>
        Show(battleRuleRunner!.CastSkillTargetAll(skillId, sourceId, listTargetId, castTime), listTargetId, castDuration));

    public void OnUseItem(long sourceId, long targetId, int slotId, DateTime useTime, c_BattlePlayerStatus playerStatus,
        c_BattleFiredSkill firedSkill, c_BattlePlayerSkill playerItem) => Hear(() =>
    {
        Admit(sourceId, targetId, firedSkill);
        Guard(() =>
        {
            if (!roomCache.IsMe(sourceId)) battleRuleRunner!.CastSkill(playerItem.skillId, sourceId, targetId, useTime);
            StoreSkill(playerItem);
            SyncBattlePlayerStatus(playerStatus);
            Store(firedSkill);
            PlayerManager.I.GetPlayerSurely(sourceId).OnUseItem(firedSkill, playerItem);
            PlayerManager.I.GetPlayerSurely(targetId).OnHitItem(firedSkill);
            CloneOf(targetId)?.OnHitItem(firedSkill);
        });
        BattleAllEvent.FireEvtUseItem(new(sourceId, targetId, slotId, useTime, playerStatus, firedSkill, playerItem));
    });

    public void OnChangeMultiSlot(List<c_BattleMultiSlot> multiSlotList) =>
        Hear(() => MoveUtil.UpdateMultiSlotPosition(roomCache.BattleMultiSlot = multiSlotList));

    public void OnFireBuff(long sourceId, long targetId, int buffId, SkillStatus skillStatus, c_BattlePlayerStatus playerStatus,
        c_BattleFiredBuff firedBuff) => Hear(() =>
    {
        var actor = PlayerManager.I.GetPlayerSurely(playerStatus.playerId);
        var buff = l_Buff.Find(buffId) ?? throw new Orin2ClientException($"l_Buff({buffId}) Not Found");
        firedBuff.Container = roomCache;
        if (firedBuff.isShieldBreak) roomCache.TryEnablePvpWeakPoint(targetId);
        SyncBattlePlayerStatus(playerStatus);
        BattleAllEvent.FireEvtOnFireBuff(new(sourceId, targetId, buffId, skillStatus, playerStatus, firedBuff));
        var shot = LandingOf(firedBuff.skillInstanceId);
        comingBuffs.Add((shot, Show));
        if (firedBuff.status != SkillStatus.Start || !arrowArrivalAndFireNotiSync.IsUnderWay(shot)) ShowComingBuffs(shot);
        if (firedBuff.isDead) TryNotifyBattleEndByDeath(playerStatus.playerId);

        void Show()
        {
            var landing = arrowArrivalAndFireNotiSync.FindArrowArrivalInfo(firedBuff.skillInstanceId)?.targetInfo;
            List<SkillFunction> functions =
                [(SkillFunction)buff.SkillFuncion1, (SkillFunction)buff.SkillFuncion2, (SkillFunction)buff.SkillFuncion3];
            actor.OnHitBuff(sourceId, firedBuff, landing, functions);
            CloneOf(actor.PLAYERID)?.OnHitBuff(sourceId, firedBuff, landing, functions);
        }
    });

    public void OnBattlePlayerKilled(long skillInstanceId, long sourceId, long targetId, bool revivable, int goldReviveCount,
        int goldBarReviveCount) => Hear(() =>
    {
        var info = new PlayerKilledNotiInfo(sourceId, targetId, revivable, goldReviveCount, goldBarReviveCount);
        falling.Add(targetId);
        var isByArrow = skillInstanceId != 0;
        if (!isByArrow || arrowArrivalAndPlayerKilledNotiSync.SetReceivedPlayerDeadNoti(skillInstanceId, info) is not null)
            OnHitSyncPlayerKilled(info);
    });

    /// <summary>A blow at a whole party lands with its first target.</summary>
    private long LandingOf(long skillInstanceId) =>
        partyBlows.Find(blow => blow.Exists(fired => fired.skillInstanceId == skillInstanceId)) is [var first, ..]
            ? first.skillInstanceId : skillInstanceId;

    private void ShowComingBuffs(long skillInstanceId)
    {
        var due = comingBuffs.FindAll(buff => buff.SkillInstanceId == skillInstanceId);
        comingBuffs.RemoveAll(buff => buff.SkillInstanceId == skillInstanceId);
        foreach (var buff in due) Guard(buff.Show);
    }

    private void Show(c_BattleCastedSkill cast, List<long> targets, int castDuration)
    {
        PlayerManager.I.GetPlayerSurely(cast.sourceId)
            .OnCast(cast.sourceId, targets, cast.skillId, castDuration, cast.Skill!.AnimationGroupName, null);
        TryShowSkillCancelPointByMonsterCasting(cast.sourceId, cast.skillId, cast.skillInstanceId);
    }

    /// <summary>
    /// Lets a shot or an item pass once, before it changes anything: told again, it would bring back the health of its time.
    /// </summary>
    /// <exception cref="Orin2ClientException">It names somebody unknown, or was told before.</exception>
    private void Admit(long sourceId, long targetId, c_BattleFiredSkill fired)
    {
        PlayerManager.I.GetPlayerSurely(sourceId);
        PlayerManager.I.GetPlayerSurely(targetId);
        if (!admitted.Add((fired.skillInstanceId, targetId))) throw new EventAlreadyDoneExeption("It has already received a fire noti.");
    }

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
    public void OnUseItemAll(long sourceId, List<long> listTargetId, int slotId, DateTime useTime,
        List<c_BattlePlayerStatus> listPlayerStatus, List<c_BattleFiredSkill> listFiredSkill,
        List<c_BattlePlayerSkill> listPlayerItem) => Hear(static () => throw new NotSupportedException());
    public void OnNotifyPvpSkillCancel(long sourceId, long targetId, int skillId) => Hear(static () => throw new NotSupportedException());
    public void OnBattlePlayerDisconnected(long playerId) =>
        Hear(() => BattleSceneManager.Manager!.SetPlayerLeave(true, playerId));

    public void OnSmartPing(long playerId, int type, int partsIndex) => Hear(() =>
    {
        if (PlayerManager.I.AnyEnemy is { } enemy) PartsUtil.ShowSmartPing(enemy.Creature!, partsIndex);
    });
}
