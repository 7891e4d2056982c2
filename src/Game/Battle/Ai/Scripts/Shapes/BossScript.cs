namespace Game.Battle;

/// <summary>
/// The words in which the scripts of great beasts and giants are written. Times are seconds, but those of timers milliseconds; buffs are
/// rows of l_Buff.Monsters.csv. Every skill goes for the body, and a script moves on whether or not its skill could begin.
/// </summary>
public abstract class BossScript : AIMonsterBehavoiur
{
    private readonly Dictionary<int, Action> timers = [];

    /// <summary>The places of the party. What is given to an empty one goes to the target.</summary>
    protected static IEnumerable<int> Party => Enumerable.Range(1, PartySize);

    protected virtual bool IsBusy => MIsOnSkill() || MIsOnAnimation();

    /// <summary>A step of the loop that finds the boss free.</summary>
    protected abstract void Act();

    protected sealed override void RunLoop()
    {
        if (!IsBusy) Act();
    }

    protected sealed override void CallbackTimer(int idx) => timers[idx]();

    /// <param name="cancelPause">The rest after a skill that was broken off.</param>
    protected void Begin(float loopPeriod, float cancelPause)
    {
        CSetRunLoopByTime(loopPeriod);
        CSetDelayTimeAfterCancelSkill(cancelPause);
    }

    /// <summary>A timer that is running goes on as it was.</summary>
    protected void After(int timer, int ms, Action then)
    {
        if (CActionTimer(timer, ms)) timers[timer] = then;
    }

    /// <summary>When the wind-up of this skill, begun now, is over.</summary>
    protected void AfterCasting(int timer, int slot, Action then) => After(timer, MGetCastingTime(slot) * 1000, then);

    protected static bool Chance(int percent) => CRandom100() <= percent;

    protected void MActionSpeech(Speech speech) => MActionSpeech((int)speech);

    protected void MaybeSay(Speech speech, int percent)
    {
        if (Chance(percent)) MActionSpeech(speech);
    }

    /// <summary>It is busy for the skill's casting time and the rest.</summary>
    /// <param name="castingShare">Of the skill's own time; the outcome is cut off to whole seconds.</param>
    protected void CastAtTarget(int slot, float rest, double castingShare = 1)
    {
        var casting = (int)(MGetCastingTime(slot) * castingShare);
        CastAtTargetFor(slot, casting, casting + rest);
    }

    protected void CastAt(int place, int slot, float rest) => CastAtFor(place, slot, MGetCastingTime(slot) + rest);

    protected void CastAtAll(int slot, float rest) => CastAtAllFor(slot, MGetCastingTime(slot) + rest);

    // Busy for a time that counts from the start of the wind-up.
    protected void CastAtTargetFor(int slot, int casting, float busy) =>
        MActionSkillByAggro(MGetSkillIdByIndex1to4(slot), casting, busy, HitPoint.Body);

    protected void CastAtFor(int place, int slot, float busy) =>
        MActionSkillToUser(MGetSkillIdByIndex1to4(slot), place, MGetCastingTime(slot), busy, HitPoint.Body);

    protected void CastAtAllFor(int slot, float busy) =>
        MActionSkillTargetAll(MGetSkillIdByIndex1to4(slot), MGetCastingTime(slot), busy, HitPoint.Body);

    protected void GiveParty(int buffId)
    {
        foreach (var place in Party) MActionCharacterGiveBuffBySlotId(buffId, place);
    }

    protected void TakeFromParty(int buffId)
    {
        foreach (var place in Party) MActionCharacterRemoveBuffBySlotId(buffId, place);
    }

    protected void GiveThoseWithout(int buffId, int times = 1)
    {
        foreach (var place in Party.Where(place => !MCheckCharacterBuff(buffId, place)))
            for (var i = 0; i < times; i++) MActionCharacterGiveBuffBySlotId(buffId, place);
    }

    /// <summary>Takes the next skill of a rotation, which begins anew when it has run out.</summary>
    protected static int Next(Queue<int> skills, params ReadOnlySpan<int> rotation)
    {
        if (skills.Count == 0)
            foreach (var slot in rotation) skills.Enqueue(slot);
        return skills.Dequeue();
    }
}
