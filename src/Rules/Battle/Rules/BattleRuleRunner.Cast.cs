/*
 * Runs the shooting side of a battle, from preparing special options at the start to casts, shots
 * and item uses. A shot takes two calls: a cast is stored first, and FireSkill then looks up the
 * newest one for the same source, target and skill and throws when there is none. UseItem makes
 * both calls itself. FireSkill passes the hit to ApplyInstantDamage and TryMakeBuff, with the
 * special option checks placed around them, and leaves its results in the shared roomCache.
 * BattleStart has to run first, because it fills the usable options and the weak-point combos that
 * shots read.
 */
namespace Rules;

public sealed partial class BattleRuleRunner
{
    /// <summary>
    /// Compared with an arrow count that includes the arrow being fired, so 1 means that the
    /// magazine is empty afterwards.
    /// </summary>
    private const int LastOfTheMagazine = 1;

    /// <summary>Leaves every player the special options that work in this battle, and starts those that wait for it.</summary>
    public void BattleStart()
    {
        roomCache.BattleUsableSpecialOption = roomCache.BattlePlayerSpecialOptionList ??= [];
        foreach (var player in roomCache.BattlePlayerList!)
            roomCache.BattleUsableSpecialOption.RemoveAll(option => option.PlayerID == player.playerId
                && l_SpecialOptionActive.List.First(option.SpecialID, static (row, id) => row.SpecialOptionID == id) is { } limits
                && !Works(limits, player));
        SpecialOptionConditionChecker.OnBattleStart();
        foreach (var player in roomCache.BattlePlayerList)
            if (!roomCache.BattleWeakCombo.Exists(combo => combo.userId == player.playerId))
                roomCache.BattleWeakCombo.Add(new(player.playerId));
    }

    /// <summary>Whether a limited option works in this arena, raid or chapter. Where none of them says, it does not.</summary>
    private bool Works(l_SpecialOptionActive limits, c_BattlePlayer player)
    {
        // The arms are tried from the top, so PvP and Survival look at the arena even when a raid
        // id is set, and a raid goes before the chapter. An unknown raid or stage gives 0, which
        // IsSet refuses.
        return battleMode switch
        {
            BattleMode.PvP or BattleMode.Survival => IsSet(limits.Arena, ArenaRanks.ArenaOf(player.areanRank)),
            BattleMode.None => false,
            _ when roomCache.raidId != 0 => IsSet(limits.Raid, l_Raid.Find(roomCache.raidId)?.RaidOpenConditionValue ?? 0),
            _ => IsSet(limits.Campaign, roomCache.Stage?.ChapterId ?? 0),
        };

        // Places count from 1: place 3 reads flags[2]. Place 0 and places beyond the list answer
        // false instead of throwing.
        static bool IsSet(List<bool> flags, int place) => place >= 1 && place <= flags.Count && flags[place - 1];
    }

    /// <summary>
    /// Throws when the caster or the caster's skill is unknown. The target is only noted by its id
    /// here; FireSkill is where it has to exist.
    /// </summary>
    public c_BattleCastedSkill CastSkill(int skillId, long sourceId, long targetId, DateTime castTime) =>
        Cast(Caster(sourceId), Known(SkillOf(sourceId, skillId), skillId), targetId, castTime);

    /// <summary>One cast for each target; answers the first one's.</summary>
    public c_BattleCastedSkill CastSkillTargetAll(int skillId, long sourceId, List<long> listTargetId, DateTime castTime)
    {
        // Without a target there would be no first cast to answer.
        if (listTargetId.Count == 0) throw new ArgumentOutOfRangeException(nameof(listTargetId));
        var caster = Caster(sourceId);
        var skill = Known(roomCache.BattlePlayerSkillList.First(skillId, static (row, id) => row.skillId == id), skillId);
        // Every target costs one cast of its own, so three targets raise the caster's castCount by
        // three. FireSkill later needs the cast that names its target.
        var first = Cast(caster, skill, listTargetId[0], castTime);
        foreach (var targetId in listTargetId.Skip(1)) Cast(caster, skill, targetId, castTime);
        return first;
    }

    /// <summary>
    /// Resolves a shot at one target. Damage, special options and buff come in an order that decides which random numbers
    /// each of them draws. A shot that cannot be resolved may have counted for the weak-point combo and the skill's uses.
    /// </summary>
    /// <param name="arrowCount">Arrows in the magazine, this one included; 0 when it does not matter.</param>
    public void FireSkill(
        int skillId, long sourceId, long targetId, DateTime fireTime, int colliderId, HitPoint hitPoint,
        out c_BattleFiredSkill firedSkill, out c_BattleTriggeredBuff? triggeredBuff, bool noGroggyshot = false, int arrowCount = 0)
    {
        var target = Target(targetId);
        var targetStatus = target.Status ?? throw new InvalidOperationException($"No Status. TargetId:{targetId}");
        // Copied before the damage, because the second look at the target's conditions compares
        // with these values and Spread puts them back.
        var before = (targetStatus.health, targetStatus.shield);
        var combo = roomCache.BattleWeakCombo.First(sourceId, static (row, id) => row.userId == id)
            ?? throw new InvalidOperationException($"Invalid SourceId({sourceId})");
        combo.SetData(hitPoint);

        var caster = Caster(sourceId);
        // Old casts stay in the list, so the search runs from the end to find the current one.
        var casted = roomCache.BattleCastedSkillList.Last((sourceId, targetId, skillId),
                static (row, key) => (row.sourceId, row.targetId, row.skillId) == key)
            ?? throw new InvalidOperationException($"Casted Skill Not Found. SourceId:{sourceId}");
        var playerSkill = SkillOf(sourceId, skillId)
            ?? throw new InvalidOperationException($"No Player Skill. sourceId:{sourceId}, skillID:{skillId}");
        // The field is passed by reference and belongs to the runner, not to one player, so what
        // one call leaves in it reaches the next shot, whoever fires it.
        BattleRule.UseSkill(playerSkill, fireTime, ref lastCountedUse);

        if (hitPoint == HitPoint.CloneHit) SpecialOptionConditionChecker.ShadowBehit(targetId, casted.skillInstanceId);
        if (noGroggyshot)
        {
            // The count goes down before the options are checked, so that NoGroggyCountRecover
            // adds to the lowered number: 3 becomes 2, and a recovery of 1 makes it 3 again.
            caster.Status!.nogroggyCount--;
            SpecialOptionConditionChecker.NoGroggyShot(sourceId, casted.skillInstanceId);
        }
        SpecialOptionConditionChecker.OnFire(hitPoint, playerSkill, casted, fireTime, caster, arrowCount);
        // Read after OnFire, so that a PullingTime effect which this very shot has started is
        // already included when the damage is worked out.
        caster.Status!.pullingSpOptPercent = SpOptUtility.GetAllPercent(SpOptEffectFunc.PullingTime, sourceId, roomCache);

        var fired = ApplyInstantDamage(
            new(casted, caster, target, hitPoint, colliderId, fireTime, roomCache.BattleTriggeredBuffList, random));
        // With the default arrowCount of 0 a shot does not ask for a reload.
        fired.needReload = arrowCount == LastOfTheMagazine;
        // Decided on the death that the damage alone caused. A target that a special option saves
        // further down still gets no buff from this shot.
        triggeredBuff = fired.isDead ? null : TryMakeBuff(hitPoint, fired, caster, target, playerSkill);

        specialOptions.InitCachedBuffValue();
        // First look, with null for the earlier values: effects that convert damage and the health
        // and shield thresholds are left for the second look, after Calculation has worked on the
        // shot.
        SpecialOptionConditionChecker.AfterMakeFiredskill(targetId, hitPoint, fired, null);
        specialOptions.Calculation(caster, target, fired, triggeredBuff);
        specialOptions.CheckRemoveAllDebuff(targetId);
        if (fired.isPvpSkillCancel) specialOptions.SkillCancel(targetId);
        SpecialOptionConditionChecker.AfterMakeFiredskill(targetId, hitPoint, fired, before);
        // Has to follow the second look, since a HealShield or DamageToDot effect started there
        // takes the shield break back.
        if (!caster.isMonster && !target.isMonster && fired.isShieldBreak) roomCache.TryEnablePvpWeakPoint(targetId);
        fired.WeakCombo = combo;
        firedSkill = fired;
    }

    /// <summary>One shot that strikes several targets. Each needs its own cast; the skill is used once.</summary>
    public void FireSkillTargetAll(
        int skillId, long sourceId, List<long> listTargetId, DateTime fireTime, int colliderId, HitPoint hitPoint,
        out List<c_BattleFiredSkill> firedSkills, out List<c_BattleTriggeredBuff?> triggeredBuffs)
    {
        firedSkills = [];
        triggeredBuffs = [];
        foreach (var targetId in listTargetId)
        {
            // Leaves arrowCount at 0, so these shots neither ask for a reload nor meet AllAmmoHit.
            // Both result lists keep the order of listTargetId. If one target throws, the shots
            // before it have already taken effect.
            FireSkill(skillId, sourceId, targetId, fireTime, colliderId, hitPoint, out var fired, out var buff);
            firedSkills.Add(fired);
            triggeredBuffs.Add(buff);
        }
    }

    /// <summary>Uses an item: it is cast and lands at the same moment.</summary>
    public void UseItem(
        int slotId, long sourceId, long targetId, DateTime useTime,
        out c_BattleFiredSkill firedSkill, out c_BattlePlayerSkill item, out c_BattleTriggeredBuff? triggeredBuff)
    {
        item = roomCache.BattlePlayerSkillList.First((slotId, sourceId), static (row, key) => (row.slotId, row.playerId) == key)
            ?? throw new InvalidOperationException($"c_BattlePlayerItem(slotId:{slotId}) Not Found");
        // FireSkill would not find a cast without this call. HitItem then makes OnFire check the
        // item's own condition instead of the hit conditions.
        CastSkill(item.skillId, sourceId, targetId, useTime);
        FireSkill(item.skillId, sourceId, targetId, useTime, 0, HitPoint.HitItem, out firedSkill, out triggeredBuff);
    }

    private c_BattlePlayer Caster(long sourceId) =>
        roomCache.GetPlayer(sourceId) ?? throw new InvalidOperationException($"Invalid SourceId({sourceId})");

    private c_BattlePlayer Target(long targetId) =>
        roomCache.GetPlayer(targetId) ?? throw new InvalidOperationException($"Invalid TargetId({targetId})");

    private c_BattlePlayerSkill? SkillOf(long playerId, int skillId) => roomCache.BattlePlayerSkillList.First(
        (playerId, skillId), static (row, key) => (row.playerId, row.skillId) == key);

    /// <summary>
    /// Turns a failed lookup into an exception, so that Cast can rely on having a skill.
    /// </summary>
    private static c_BattlePlayerSkill Known(c_BattlePlayerSkill? skill, int skillId) =>
        skill ?? throw new InvalidOperationException($"c_BattlePlayerSkill({skillId}) Not Found.");

    private c_BattleCastedSkill Cast(c_BattlePlayer caster, c_BattlePlayerSkill skill, long targetId, DateTime castTime)
    {
        // Raised before the rule is called: a caster at 4 hands on 5. The rule sees the list
        // without the new cast, which is added only afterwards.
        caster.castCount++;
        var cast = BattleRule.CastSkill(
            caster.playerId, targetId, skill, castTime, caster.castCount, roomCache.BattleCastedSkillList);
        roomCache.BattleCastedSkillList.Add(cast);
        return cast;
    }
}
