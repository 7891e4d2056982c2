using System.Diagnostics.CodeAnalysis;

namespace Game.Tests.Server;

/// <summary>The fight. Whatever a client has predicted, these rules decide; after the end they decide nothing more.</summary>
public abstract partial class TestRoom
{
    private const float SpecialOptionStep = 0.1f;
    private const int Pressed = 0;

    private InprocessSkillNotiHandler shots;
    private InprocessBuffRunner buffs;

    protected BattleRuleRunner Rules { get; private set; }

    /// <summary>Of buffs, special options and what else stops with the end.</summary>
    protected TimeScheduler FightTime { get; } = new();

    protected bool IsFighting => HasBegun && !HasEnded;

    /// <summary>Shots are numbered by their casts, so every client must hear of each one, also of those before all were ready.</summary>
    public void CastSkill(long sourceId, long targetId, int skillId, DateTime castTime, int castDuration)
    {
        if (HasEnded) return;
        Rules.CastSkill(skillId, sourceId, targetId, castTime);
        if (HasBegun) Tell();
        else heldBack.Add(Tell);

        void Tell() => Notify<BattleNotiRpc.Client>().OnCastSkill(sourceId, targetId, skillId, castTime, castDuration);
    }

    public void PullingEnd(long sourceId, int pullingPercent)
    {
        if (IsFighting) Rules.PullingEnd(sourceId);
    }

    public void FireSkill(long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint,
        int colliderId, int arrowCount, bool noGroggyShot)
    {
        if (!IsFighting) return;
        if (hitPoint == HitPoint.PvpWeak && !State.HasOpenWeakPoint(targetId)) hitPoint = HitPoint.Body;
        Rules.FireSkill(skillId, sourceId, targetId, fireTime, colliderId, hitPoint, out var fired, out _, noGroggyShot, arrowCount);
        shots.FireSkill(sourceId, targetId, skillId, fireTime, fired.hitType, fired.hitPoint, fired.colliderId, noGroggyShot);
        if (fired.isDead) OnKilled(targetId, fired.skillInstanceId);
    }

    /// <summary>The shot has landed: only now does its buff begin.</summary>
    public void HitTarget(long sourceId, c_BattleFiredSkill firedSkill, c_BattleFiredParts firedParts)
    {
        if (IsFighting && State.BattleTriggeredBuffList.FindLast(row => row.skillInstanceId == firedSkill.skillInstanceId) is { } buff)
            buffs.StartBuff(buff);
    }

    public void UseItem(long sourceId, long targetId, int slotId, DateTime useTime, int status)
    {
        if (!IsFighting || status != Pressed) return;
        Rules.UseItem(slotId, sourceId, targetId, useTime, out var fired, out _, out var buff);
        shots.UseItem(sourceId, targetId, slotId, useTime);
        if (fired.isDead) OnKilled(targetId, fired.skillInstanceId);
        else if (buff is not null) buffs.StartBuff(buff);
    }

    /// <summary>A fight of its own, in place of the one before. Who has a line to the room keeps it.</summary>
    [MemberNotNull(nameof(start), nameof(State), nameof(Seats), nameof(Rules), nameof(shots), nameof(buffs))]
    protected void Prepare(BattleSetup setup, params Member[] riders)
    {
        var before = Seats ?? [];
        foreach (var seat in before) seat.HasLeft = true;
        FightTime.ClearSchedule();
        heldBack.Clear();
        (HasBegun, HasEnded, Fought, waited) = (false, false, 0, 0);
        State = new() { roomNo = World.NextId() };
        State.Take(start = setup.ForRoom());
        State.RandSync(new((int)State.roomNo));
        Seats = [.. riders.Select(rider => new Seat(this, rider) { Line = before.FirstOrDefault(seat => seat.Member == rider)?.Line })];
        Rules = new(State, mode, new((int)State.roomNo));
        (shots, buffs) = (new(State, Notify<BattleNotiRpc.Client>()), new(State, FightTime) { Rules = Rules });
        buffs.OnBuffTick += TellBuffTick;
        Rules.RuleEvtSpecialBuff += Notify<BattleNotiRpc.Client>().OnRuleEvtSpecialOptionBuff;
    }

    private void TellBuffTick(c_BattleTriggeredBuff buff, c_BattleFiredBuff fired, c_BattlePlayerStatus target)
    {
        Notify<BattleNotiRpc.Client>().OnFireBuff(buff.sourceId, buff.targetId, buff.buffId, fired.status, target, fired);
        if (fired.isDead) OnKilled(buff.targetId, buff.skillInstanceId);
    }

    private void RunSpecialOptions() => FightTime.AddSchedule(SpecialOptionStep, () =>
    {
        RunSpecialOptions();
        Rules.UpdateSpOption();
    });
}
