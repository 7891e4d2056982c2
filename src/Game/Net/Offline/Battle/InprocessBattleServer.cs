namespace Game.Net;

/// <summary>
/// A battle's server inside the program. It shares the battle's state and rules with the client, which has computed its own shots already:
/// the server finds the computed rows and tells of them a moment later. Running the rules again would double the damage.
/// </summary>
public abstract partial class InprocessBattleServer :
    BattleRpc.Iface, BattleRoomRpc.Iface, BattleRevivalRpc.Iface, InGameMissionRpc.Iface, BattleEmoticonRPC.Iface,
    SurvivalBattleRoomRPC.Iface
{
    private readonly BattleNotiRpc.Iface notices;
    private readonly BattleEmoticonNotiRPC.Iface emoticons;
    private readonly InprocessSkillNotiHandler skillNotiHandler;
    private readonly InprocessBuffRunner buffRunner;
    private readonly InprocessSpecialOption specialoption;
    private readonly InprocessAINotifyHandler aiNotifyHandler;

    protected InprocessBattleServer(Rpc rpc, ClientRoomCache room)
    {
        Room = room;
        (notices, emoticons) = (rpc.BattleNotiRpc, rpc.BattleEmoticonNotiRpc);
        skillNotiHandler = new(room, notices);
        buffRunner = new(room, TimeScheduler.I);
        buffRunner.OnBuffTick += TellBuffTick;
        specialoption = new(room, TimeScheduler.I);
        specialoption.OnSpecialOptionBuff += notices.OnRuleEvtSpecialOptionBuff;
        aiNotifyHandler = new(room, rpc.AINotiRpc, notices, skillNotiHandler, buffRunner);
        aiNotifyHandler.OnPlayerDead += fired => OnKilled(fired.targetId, fired.skillInstanceId);
    }

    protected ClientRoomCache Room { get; }

    public IAINotifyHandler GetAINotifyHandler() => aiNotifyHandler;

    /// <summary>The battle's rules, made by its controller. Special options begin to pass.</summary>
    public void SetBattleRuleRunner(BattleRuleRunner runner)
    {
        specialoption.SetBattleRuleRunner(runner);
        buffRunner.Rules = aiNotifyHandler.Rules = runner;
    }

    /// <summary>The battle is over, or was left: nothing that was to happen later in it does.</summary>
    public virtual void OnBattleEnd() => TimeScheduler.I.ClearSchedule();

    /// <param name="extraPullTime">
    /// The number of a <see cref="HitType"/>: the client sends the kind of its computed hit in this place.
    /// </param>
    public void FireSkill(
        long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint, int colliderId, int arrowCount,
        bool noGroggyShot) =>
        DoAsync(() =>
        {
            var fired = skillNotiHandler.FireSkill(
                sourceId, targetId, skillId, fireTime, (HitType)extraPullTime, hitPoint, colliderId, noGroggyShot);
            if (fired.isDead) OnKilled(targetId, fired.skillInstanceId);
        });

    public void UseItem(long sourceId, long targetId, int slotId, DateTime useTime, int status) =>
        DoAsync(() =>
        {
            var fired = skillNotiHandler.UseItem(sourceId, targetId, slotId, useTime);
            if (fired.isDead) OnKilled(targetId, fired.skillInstanceId);
            else TryStartBuff(fired.skillInstanceId);
        });

    /// <summary>The shot has landed: only now does its buff begin.</summary>
    public void HitTarget(long sourceId, c_BattleFiredSkill firedSkill, c_BattleFiredParts firedParts) =>
        DoAsync(() => TryStartBuff(firedSkill.skillInstanceId));

    public void PullingEnd(long sourceId, int pullingPercent) => specialoption.OnPullingEnd();

    // The client shows these by itself, and no other player is there to be told.
    public void LoadSkill(long sourceId, int skillId) { }
    public void CastSkill(long sourceId, long targetId, int skillId, DateTime castTime, int castDuration) { }
    public void CastSkillAll(long sourceId, List<long> listTargetId, int skillId, DateTime castTime, int castDuration) { }
    public void FireSkillAll(
        long sourceId, List<long> listTargetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint, int colliderId)
    { }
    public void FireSkillOnCost(
        long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint, int colliderId, int arrowCount,
        bool noGroggyShot)
    { }
    public void GiveBuff(long sourceId, long targetId, int buffId, int castingRate, HitPoint hitPoint) { }
    public void RemoveBuffById(long sourceId, long targetId, int buffId) { }
    public void RemoveBuffByType(long sourceId, long targetId, int buffType) { }
    public void UseItemAll(long sourceId, List<long> listTargetId, int slotId, DateTime useTime) { }
    public void UseItemOnCost(long sourceId, long targetId, int slotId, DateTime useTime, int status) { }
    public void NotifyPvpSkillCancel(long sourceId, long targetId, int skillId) { }

    // The sender sees his ping and his emoticon only when he is told of them like everybody else.
    public void SmartPing(long sourceId, int type, int partsIndex) => notices.OnSmartPing(sourceId, type, partsIndex);
    public void BattleEmoticonBroadcast(long playerId, int emoticonId) => emoticons.BattleEmoticonBroadcast(playerId, emoticonId);

    // Rooms and missions, for a server that has them.
    public virtual BattleJoinResult Join(long playerId, long roomNo) => throw Orin2Exception.NotServed();
    public virtual void Ready(long playerId) => throw Orin2Exception.NotServed();
    public virtual DateTime Ping(DateTime time) => throw Orin2Exception.NotServed();
    public virtual List<c_InGameMission> GetMissions(long playerId) => throw Orin2Exception.NotServed();
    public virtual c_InGameMission Action(long playerId, int missionId, BattleMissionCode code, int count) =>
        throw Orin2Exception.NotServed();

    /// <summary>Seconds until the server answers what the player did; 0 is the next pass of the scheduler, never within the call.</summary>
    protected abstract float NoticeDelay { get; }

    protected virtual void OnKilled(long playerId, long skillInstanceId)
    {
    }

    private void DoAsync(Action action) =>
        TimeScheduler.I.AddSchedule(NoticeDelay, () => ServiceClient.Guard("a battle inside the program", action));

    private void TryStartBuff(long skillInstanceId)
    {
        if (Room.BattleTriggeredBuffList.Last(skillInstanceId, static (row, id) => row.skillInstanceId == id) is { } buff)
            buffRunner.StartBuff(buff);
    }

    private void TellBuffTick(c_BattleTriggeredBuff triggered, c_BattleFiredBuff fired, c_BattlePlayerStatus target)
    {
        if (Room.IsEnemy(triggered.targetId)) Room.GetPlayer(triggered.sourceId)?.totalDamage += Math.Max(fired.damage, 0);
        notices.OnFireBuff(triggered.sourceId, triggered.targetId, triggered.buffId, fired.status, target, fired);
        if (fired.isDead) OnKilled(triggered.targetId, triggered.skillInstanceId);
    }
}
