/*
 * Carries out the decisions of an enemy or bot in the shared battle state and sends the notices
 * that the client listens for. Shots and item uses go through Rules first, which compute the
 * result, then through the skill handler, which finds the computed row and tells of it, and at
 * last any buff is started and any death raised as OnPlayerDead. Casts, sounds and other effects
 * change no state here and are only passed on. Rules must be set before the first command that
 * computes something.
 */
namespace Game.Net;

/// <summary>Carries out what an enemy decides: the rules compute it, and the client hears of it as from a battle server.</summary>
public sealed class InprocessAINotifyHandler(
    RoomCache room, AINotiRpc.Iface show, BattleNotiRpc.Iface notices, InprocessSkillNotiHandler skills,
    InprocessBuffRunner buffs) : IAINotifyHandler
{
    /// <summary>A shot of the enemy has killed.</summary>
    public event Action<c_BattleFiredSkill>? OnPlayerDead;

    /// <summary>
    /// Null until the battle server hands over the runner; it gives the same one to the buff
    /// runner, so a buff made here is stepped by the rules that made it.
    /// </summary>
    public BattleRuleRunner Rules { private get; set; } = null!;

    public void CommandCastSkill(long sourceId, long targetId, int skillId, DateTime castTime, int castDuration) =>
        notices.OnCastSkill(sourceId, targetId, skillId, castTime, castDuration);

    public void CommandCastSkillTargetAll(long sourceId, List<long> listTargetId, int skillId, DateTime castTime, int castDuration) =>
        notices.OnCastSkillAll(sourceId, listTargetId, skillId, castTime, castDuration);

    public void CommandFireSkill(
        long sourceId, long targetId, int skillId, DateTime fireTime, HitType hitType, HitPoint hitPoint, int arrowCount, bool noGroggyShot)
    {
        // A bot picks his point without looking, and others may break it while he draws.
        if (!IsThere(targetId, hitPoint)) hitPoint = HitPoint.Body;
        // Only a PvP bot is deceived, and only after the check above, so a point that fell back to
        // Body can still become a clone hit or a miss.
        var isBot = room.GetPlayer(sourceId) is { IsPvpBot: true };
        if (isBot) hitPoint = Deceive(hitPoint, room.GetPlayer(targetId)!.Status!);
        Rules.FireSkill(skillId, sourceId, targetId, fireTime, 0, hitPoint, out var fired, out var buff, arrowCount: arrowCount);
        // The handler finds the row by exact hit type and hit point, so it must get what the rules
        // wrote into fired, not what the enemy asked for. If the rules turned the shot into
        // another kind, a search by the requested values would find nothing and throw.
        skills.FireSkill(sourceId, targetId, skillId, fireTime, fired.hitType, fired.hitPoint, 0, false);
        // A bot's arrow is reported when it lands, as a person's is, and its buff begins then.
        Finish(fired, isBot || room.GetPlayer(sourceId) is { IsRaidBot: true } ? null : buff);
    }

    /// <summary>A bot has no eyes that a decoy could fool or a spurred mount outrun: every second hit of his goes astray instead.</summary>
    public static HitPoint Deceive(HitPoint hitPoint, c_BattlePlayerStatus target)
    {
        // The point stays as it is when the shot missed already, when the target has neither mode
        // on, or when the draw is 0.
        if (hitPoint.IsMissed() || !target.mirrorCloneMode && !target.spurMode || EngineRandom.Range(0, 2) == 0) return hitPoint;
        // With both modes on the decoy wins: the result is CloneHit, not None.
        return target.mirrorCloneMode ? HitPoint.CloneHit : HitPoint.None;
    }

    public void CommandFireSkillTargetAll(
        long sourceId, List<long> listTargetId, int skillId, DateTime fireTime, HitType hitType, HitPoint hitPoint)
    {
        Rules.FireSkillTargetAll(skillId, sourceId, listTargetId, fireTime, 0, hitPoint, out var fired, out var triggered);
        // The states come in the order of the room's list, not of listTargetId, and a target
        // without a status row is left out without an error.
        var states = room.BattlePlayerStatusList!.FindAll(row => listTargetId.Contains(row.playerId));
        notices.OnFireSkillM2HTargetAll(sourceId, listTargetId, skillId, fireTime, hitPoint, hitType, states, fired);
        // The buffs start before the deaths are told, and OnPlayerDead is raised once for each
        // fired row that is dead, so one attack can raise it several times.
        foreach (var buff in triggered) Start(buff);
        foreach (var shot in fired) TryCallOnPlayerDead(shot);
    }

    public void CommandGiveBuff(long sourceId, long targetId, int buffId, int castingRate, HitPoint hitPoint)
    {
        // An unknown buff id throws here, before any state changes or any notice goes out.
        var definition = l_Buff.Find(buffId) ?? throw new Orin2ClientException("buff is null");
        // StartBuff runs the first step at once, so the client hears of that tick before it hears
        // that the buff was given.
        buffs.StartBuff(Rules.MakeBuffOnly(sourceId, targetId, castingRate, hitPoint, new(targetId, definition)));
        notices.OnGiveBuff(sourceId, targetId, buffId, hitPoint);
    }

    public void CommandRemoveBuffById(long sourceId, long targetId, int buffId)
    {
        // When the target has no such buff to remove, nothing is told. Removal by type differs:
        // its notice goes out even if the list was empty.
        if (Rules.RemoveBuffById(targetId, buffId) is not { } removed) return;
        buffs.RemoveBuff(removed);
        notices.OnRemoveBuffById(sourceId, targetId, buffId);
    }

    public void CommandRemoveBuffByType(long sourceId, long targetId, int buffType)
    {
        foreach (var removed in Rules.RemoveBuffByType(targetId, buffType)) buffs.RemoveBuff(removed);
        notices.OnRemoveBuffByType(sourceId, targetId, buffType);
    }

    public void CommandUseItem(long sourceId, long targetId, int slotId, DateTime useTime)
    {
        Rules.UseItem(slotId, sourceId, targetId, useTime, out var fired, out _, out var buff);
        // This has to follow the rules, because the handler searches for the fired row that they
        // have just made.
        skills.UseItem(sourceId, targetId, slotId, useTime);
        Finish(fired, buff);
    }

    public void CommandPlaySound(int soundIndex) => show.OnPlaySound(soundIndex);
    public void CommandPlayBGM(int bgmIndex) => show.OnPlayBGM(bgmIndex);
    public void CommandPlaySpeech(int speechIndex) => show.OnPlaySpeech(speechIndex);
    public void CommandPlayAnimation(string animationName) => show.OnPlayAnimation(animationName);
    public void CommandVibrate(long playerId, int lengthMs) => show.OnVibrate(AccountOf(playerId), lengthMs);
    public void CommandShakeCamera(long playerId, int patternIndex) => show.OnShakeCamera(AccountOf(playerId), patternIndex);
    public void CommandPlayHUDEffect(long playerId, int effectIndex) => show.OnPlayHUDEffect(AccountOf(playerId), effectIndex);
    public void CommandPlayStunAction(long playerId, int loopSec) => show.OnPlayStunAction(playerId, loopSec);
    public void CommandPlayAngryAction(long playerId) => show.OnPlayAngryAction(playerId);
    public void CommandChangeMonsterSpeed(long playerId, int percent) => show.OnChangeMonsterSpeed(playerId, percent);
    public void CommandChangeSkyBox(int phaseIndex) => show.OnChangeSkyBox(phaseIndex);

    // The program's own riders fall for good, and have nothing to say.
    public void CommandRaidBotRevival(long playerId, int revivalType)
    {
    }

    public void CommandSendEmoticon(long playerId, int emoticon)
    {
    }

    /// <summary>What a player feels is addressed to his account; 0 is nobody.</summary>
    private long AccountOf(long playerId) => room.GetPlayer(playerId)?.accountId ?? 0;

    /// <summary>
    /// Tells whether the aimed point can be struck now. A skill-cancel mark must be active and have
    /// cancels left, and a breakable part must belong to the target and not be broken. A point that
    /// is none of the special kinds passes without a search.
    /// </summary>
    private bool IsThere(long targetId, HitPoint point) => point switch
    {
        HitPoint.PvpWeak => room.HasOpenWeakPoint(targetId),
        HitPoint.WeakPoint => room.BattleWeakPointList.Exists(IsOpen),
        HitPoint.SkillCancelPoint => room.BattleSkillCancelPointList.Exists(mark => IsOpen(mark) && mark.curCancelCount > 0),
        _ => !point.IsDestroyParts() || room.BattleBreakablePartsList!.Exists(part =>
            part.playerId == targetId && part.hitPoint == point && part.curPartsStatus != BreakablePartsStatus.Broken),
    };

    private static bool IsOpen(c_BattlePlayerParts point) => point.isActive;

    /// <summary>
    /// Runs after the notice of the shot, so the client knows of the hit before the first tick of
    /// its buff or the death it caused. A null buff starts nothing.
    /// </summary>
    private void Finish(c_BattleFiredSkill fired, c_BattleTriggeredBuff? buff)
    {
        Start(buff);
        TryCallOnPlayerDead(fired);
    }

    private void Start(c_BattleTriggeredBuff? buff)
    {
        if (buff is not null) buffs.StartBuff(buff);
    }

    private void TryCallOnPlayerDead(c_BattleFiredSkill fired)
    {
        if (fired.isDead) OnPlayerDead?.Invoke(fired);
    }
}
