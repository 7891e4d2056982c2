namespace Game.Battle;

/// <summary>What becomes of an arrow that lands: some of it is shown at once, the rest when the server has decided the shot.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>Shots that a shield has caught.</summary>
    private readonly HashSet<long> blockedShots = [];

    /// <summary>Gets a shot ready to leave: its landing will be heard here.</summary>
    private ArrowTargetInfo Watch(ArrowTargetInfo target)
    {
        target.OnArrowArrived = ArrowTargetInfo_OnArrowArrived;
        AttachSpecialOptions(target);
        return target;
    }

    /// <summary>Hears of every landing, whoever shot.</summary>
    private void ArrowTargetInfo_OnArrowArrived(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Vec3 hitPos, int arrowId,
        ColorVal4? hitColor, Vec3 hitDir, ShooterType shooterType) => Guard(() =>
    {
        if (!CheckIsBattleState() || shooterType == ShooterType.SummonClone) return;
        var arrival = new ArrowArrivalInfo(targetInfo, hitPos, arrowId, hitColor, hitDir);
        if (IsTargetMirrorClone(targetInfo))
        {
            HitSummonClone(firedSkill, arrival);
            return;
        }
        var decided = arrowArrivalAndFireNotiSync.SetArrowArrived(firedSkill.skillInstanceId, arrival);
        OnHitNonSync(arrival);
        if (decided is not null) OnHitSync(decided, arrival);
        ShowComingBuffs(firedSkill.skillInstanceId);
        partyBlows.RemoveAll(blow => blow[0].skillInstanceId == firedSkill.skillInstanceId);
        Report(firedSkill);
        // A blow at a whole party may land only once, with its first target.
        if (targetInfo.FiredSkillList is not [var first, _, ..]) Conclude(firedSkill, arrival);
        else if (first.skillInstanceId == firedSkill.skillInstanceId)
            foreach (var blow in targetInfo.FiredSkillList.DistinctBy(blow => blow.skillInstanceId).ToArray()) Conclude(blow, arrival);
        if (firedSkill.isDead) TryNotifyBattleEndByDeath(firedSkill.targetId);
    });

    /// <summary>Deaths and results that have waited for this shot.</summary>
    private void Conclude(c_BattleFiredSkill firedSkill, ArrowArrivalInfo arrival)
    {
        var id = firedSkill.skillInstanceId;
        if (arrowArrivalAndPlayerKilledNotiSync.SetArrowArrived(id, arrival) is { } killed) OnHitSyncPlayerKilled(killed);
        if (arrowArrivalAndAllDeadNotiSync.SetArrowArrived(id, arrival) is { } allDead) OnHitSyncAllDead(allDead);
        if (arrowArrivalAndBattleResultNotiSync.SetArrowArrived(id, arrival) is { } end) OnHitSyncBattleResult(end);
    }

    /// <summary>The shooter's own client tells the server that his arrow has struck; a bot has none, so this one speaks for it.</summary>
    private void Report(c_BattleFiredSkill firedSkill)
    {
        var isMine = roomCache.IsMe(firedSkill.sourceId);
        if (!isMine && roomCache.GetPlayer(firedSkill.sourceId) is not ({ IsPvpBot: true } or { IsRaidBot: true })) return;
        var isLedHere = roomCache.MyMatchType != MatchType.PvERaidBoss || Rpc.I.BattleOfflineProxy is not null;
        if (isMine && isLedHere) Guard(() => BattleAllEvent.FireEvtHit(firedSkill, firedSkill.FiredParts));
        // A room that has given its result may have closed already.
        if (!HasResult) Send(() => Rpc.I.BattleRpc.HitTarget(roomCache.MyPlayerId, firedSkill, firedSkill.FiredParts));
    }

    private static void OnHitNonSync(ArrowArrivalInfo arrival) => ForEachHit(arrival, (player, fired) =>
        player.OnHitNonSync(fired, arrival.targetInfo, arrival.hitPos, arrival.arrowId, arrival.hitColor, arrival.hitDir));

    /// <summary>Landing and decision have both come.</summary>
    private void OnHitSync(c_BattleFiredSkill firedSkill, ArrowArrivalInfo arrival) => Guard(() =>
    {
        foreach (var option in arrival.targetInfo.ListSpecialOptionID) ShowLanding(option, firedSkill);
        var isMonster = roomCache.GetPlayer(firedSkill.sourceId)!.isMonster;
        if (!isMonster && firedSkill.hitType == HitType.None)
        {
            foreach (var player in arrival.targetInfo.ListTargetPlayer) player.OnHitSyncMissed(firedSkill, arrival.targetInfo);
            return;
        }
        if (!isMonster && firedSkill.hitType == HitType.SkillCancel) OnHitSyncPveSkillCancel(firedSkill, arrival.targetInfo);
        else if (!isMonster && firedSkill.hitType == HitType.DestroyParts) OnHitSyncPveDestroyParts(firedSkill, arrival.targetInfo);
        var isBlocked = blockedShots.Contains(firedSkill.skillInstanceId);
        ForEachHit(arrival, (player, fired) =>
            player.OnHitSync(fired, arrival.targetInfo, arrival.hitPos, arrival.arrowId, arrival.hitColor, isBlocked, arrival.hitDir));
        if (!isBlocked && MapEngine.ExistInstance()) MapEngine.I.Spectators.OrNull()?.CheerHit();
    });

    private void OnHitSyncPlayerKilled(PlayerKilledNotiInfo info) => Guard(() =>
    {
        if (!falling.Remove(info.targetId)) return;
        PlayerManager.I.GetPlayerSurely(info.targetId).OnPlayerDead(0);
        OfferRevival(info);
        BattleAllEvent.FireEvtPlayerDie(new(info.sourceId, info.targetId, info.revivable, info.goldReviveCount, info.goldBarReviveCount));
    });

    /// <summary>Everybody whom the arrow struck, each with what it did to him.</summary>
    private static void ForEachHit(ArrowArrivalInfo arrival, Action<TheBasePlayer, c_BattleFiredSkill> show)
    {
        var target = arrival.targetInfo;
        if (target.HitPointResult.IsMissed()) return;
        foreach (var player in target.ListTargetPlayer)
            Guard(() => show(player, target.FiredSkillList.First(player.PLAYERID, static (fired, id) => fired.targetId == id)!));
    }
}
