namespace Rules;

public sealed partial class BattleRuleRunner
{
    /// <summary>
    /// What the shot leaves behind. A monster's blow adds none of a kind that the target still has: it strikes every few seconds, and
    /// what slows a mount or an aim would add up to a standstill.
    /// </summary>
    private c_BattleTriggeredBuff? TryMakeBuff(
        HitPoint hitPoint, c_BattleFiredSkill fired, c_BattlePlayer caster, c_BattlePlayer target, c_BattlePlayerSkill playerSkill)
    {
        if (hitPoint.IsMissed()) return null;
        var definition = roomCache.BattlePlayerBuffList.First((caster.playerId, playerSkill.buffId),
            static (row, key) => (row.playerId, row.buffId) == key);
        if (definition is null || caster.isMonster && Running(target.playerId).Exists(buff => buff.buffId == definition.buffId)) return null;
        return Store(
            BattleRule.MakeBuff(fired.skillInstanceId, fired.castingRate, definition, caster, target, hitPoint));
    }

    /// <summary>A buff that no shot has left.</summary>
    public c_BattleTriggeredBuff MakeBuffOnly(
        long sourceId, long targetId, int castingRate, HitPoint hitPoint, c_BattlePlayerBuff playerBuff) =>
        Store(BattleRule.MakeBuff(skillInstanceIdBuffOnly++, castingRate, playerBuff, Caster(sourceId), Target(targetId), hitPoint));

    private c_BattleTriggeredBuff Store(c_BattleTriggeredBuff buff)
    {
        roomCache.BattleTriggeredBuffList.Add(buff);
        return buff;
    }

    /// <summary>Removes the target's first running buff with this id.</summary>
    public c_BattleTriggeredBuff? RemoveBuffById(long targetId, int buffId)
    {
        var buff = roomCache.BattleTriggeredBuffList.First((targetId, buffId),
            static (row, key) => row.status == SkillStatus.Doing && (row.targetId, row.buffId) == key);
        if (buff is not null) roomCache.MarkRemoved(buff);
        return buff;
    }

    /// <summary>Removes all the target's running buffs of a type.</summary>
    public List<c_BattleTriggeredBuff> RemoveBuffByType(long targetId, int type)
    {
        var found = Running(targetId).FindAll(buff => buff.buffType == type);
        found.ForEach(roomCache.MarkRemoved);
        return found;
    }

    /// <summary>Removes the target's running buffs that have a function; answers all that were running.</summary>
    public List<c_BattleTriggeredBuff> RemoveBuffBySkillFunction(long targetId, SkillFunction skillfunc)
    {
        var running = Running(targetId);
        running.FindAll(buff => buff.functionList.Exists(part => part.function == skillfunc)).ForEach(roomCache.MarkRemoved);
        return running;
    }

    private List<c_BattleTriggeredBuff> Running(long targetId) =>
        roomCache.BattleTriggeredBuffList.FindAll(buff => buff.targetId == targetId && buff.status == SkillStatus.Doing);

    /// <summary>One step of a buff, due when it starts, after every tick and at its end. It opens the target's weak point.</summary>
    public c_BattleFiredBuff ApplyBuff(c_BattleTriggeredBuff triggeredBuff)
    {
        var target = roomCache.GetPlayer(triggeredBuff.targetId)
            ?? throw new InvalidOperationException($"c_BattlePlayer(targetId:{triggeredBuff.targetId}) Not Founc");
        var fired = BattleRule.ApplyBuff(triggeredBuff, target.Status!, target.Ability!);
        fired.Container = roomCache;
        if (triggeredBuff.status is SkillStatus.Start or SkillStatus.End or SkillStatus.Remove)
            BattleRule.UpdateBuffOptions(roomCache.BattleTriggeredBuffList, target.Weapon, target.Vehicle, target.Status!);
        roomCache.TryEnablePvpWeakPoint(triggeredBuff.targetId);
        return fired;
    }

    /// <summary>Whether a buff must not wait for its next tick: it is over, removed, or its target is dead.</summary>
    public bool CheckForceBuffEnd(c_BattleTriggeredBuff triggeredBuff)
    {
        var stored = roomCache.BattleTriggeredBuffList.First(
            triggeredBuff.skillInstanceId, static (row, id) => row.skillInstanceId == id);
        return stored is null || stored.status is SkillStatus.End or SkillStatus.Remove || Target(triggeredBuff.targetId).Status!.isDead;
    }

    /// <summary>Moves a buff on after a step; true while another one is due.</summary>
    public bool UpdateBuffState(c_BattleTriggeredBuff triggeredBuff) =>
        BattleRule.UpdateBuffState(triggeredBuff, CheckForceBuffEnd(triggeredBuff));
}
