/*
 * Turns the options chosen by Check or OnBattleStart into running effects. UpdateSpOpt goes
 * through SpecialOptionList, restarts an effect that is already stored or creates a new one, and
 * collects what has started for the timer. Some effects also act on the spot: they change the
 * fired skill and its target's status, so that a deadly hit can be survived or its damage spread
 * over time. These need the shot, and spreading also needs the values from before it, which only
 * the second look of AfterMakeFiredskill supplies.
 */
namespace Rules;

public sealed partial class SpOptConditionChecker
{
    /// <summary>
    /// One list used for every call and cleared at the start of the next, so its contents are good
    /// only until then.
    /// </summary>
    private readonly List<(c_BattleFiredSpecialOption, SpOptState)> started = [];

    /// <summary>Starts every effect of the chosen options, or starts it anew, and lets the timer apply them.</summary>
    private void UpdateSpOpt(long skillInstanceId, in Shot shot)
    {
        started.Clear();
        foreach (var option in SpecialOptionList)
            foreach (var effect in option.Effect)
            {
                // An effect counts as the same one only if effect, player and option all match, so
                // two players with the same option have separate entries.
                var running = IsAlwaysNew(effect.EffectFunc, shot) ? null : roomCache.BattleFiredSpecialOption.First(
                    (effect.EffectID, option.PlayerID, option.SpecialID), static (row, key) =>
                        (row.Effect.EffectID, row.PlayerID, row.SpecialID) == key);
                if (running is null) Create(option, effect, skillInstanceId, shot);
                else Restart(running, effect, skillInstanceId, shot);
                // Counts effects, not starts: an option with two effects goes up by 2 each time.
                // Check compares this with MaxCount, so a MaxCount of 4 is used up after two
                // starts. An effect that Create gives up on counts as well.
                option.AccrueCount++;
            }
        // Called once after all options, so the timer gets everything that this check started as
        // one batch.
        spOptTimer.OnSpecialBuff(started);
    }

    /// <summary>Effects that act once: a copy that a notice has stored must not keep the next one from acting.</summary>
    private static bool IsAlwaysNew(SpOptEffectFunc function, in Shot shot) =>
        function is SpOptEffectFunc.Heal or SpOptEffectFunc.HealShield
        || (function == SpOptEffectFunc.NoGroggyCountRecover && shot.Fired is null);

    private void Restart(c_BattleFiredSpecialOption running, c_BattleSpecialOptionEffect effect, long skillInstanceId, in Shot shot)
    {
        if (shot.Fired is { } fired)
        {
            // The new shot's share replaces the old one; the two are not added up.
            if (effect.EffectFunc == SpOptEffectFunc.DamageToAttackUp) running.TickValue = Share(effect, fired);
            if (effect.EffectFunc == SpOptEffectFunc.DamageToDot) Spread(running, fired, shot);
        }
        else if (effect.EffectFunc == SpOptEffectFunc.AttackPropTime)
        {
            running.TickValue = 0;
        }
        // An effect that had ended begins without its old overlaps. A running one stacks only with
        // OverlapOption 1 and below its maximum: with a maximum of 3, a count of 2 still rises and
        // a count of 3 stays, but the effect is run anew either way.
        if (!running.IsActive) running.ResetOverlap();
        else if (effect.OverlapOption == 1 && running.OverlapCount < effect.MaxOverlapCount) running.DoOverlap();
        // Must follow Spread, which needs the end time of the earlier run to know how much damage
        // is still owed.
        running.Run(skillInstanceId, spOptTimer.Now);
        // With no shield left there is nothing to heal, so the timer is not told of the restart.
        if (effect.EffectFunc != SpOptEffectFunc.HealingShield || Owner(running).Status!.shield != 0)
            started.Add((running, SpOptState.Start));
    }

    private void Create(c_BattlePlayerSpecialOption option, c_BattleSpecialOptionEffect effect, long skillInstanceId, in Shot shot)
    {
        var made = new c_BattleFiredSpecialOption(option.PlayerID, effect, option.SpecialID, skillInstanceId, spOptTimer.Now);
        var owner = Owner(made);
        var status = owner.Status!;
        var (health, shield) = (owner.Ability!.CalcHealth, owner.Ability.CalcShield);
        // Effects that are used up at once clear this and do not enter the room's list, where a
        // later check would find them and restart them.
        var isStored = true;
        switch (effect.EffectFunc)
        {
            case SpOptEffectFunc.Healing:
                (made.CycleType, made.TickValue) = (SpOptCycleType.GainHPTick, PartOf(health, effect));
                break;
            case SpOptEffectFunc.HealingShield:
                // Leaving here skips both the room's list and the timer, so an owner without a
                // shield gets no effect at all.
                if (status.shield == 0) return;
                (made.CycleType, made.TickValue) = (SpOptCycleType.GainShieldTick, PartOf(shield, effect));
                break;
            case SpOptEffectFunc.Heal:
                (made.CycleType, made.TickValue) = (SpOptCycleType.GainHP, AtOnce(health, effect, shot));
                // After a shot the heal can still avert the death. Without one it is passed on as
                // already inactive.
                if (shot.Fired is { } deadly) LastStand(made, deadly, status);
                else made.IsActive = false;
                isStored = false;
                break;
            case SpOptEffectFunc.HealShield:
                // Without a shot the present shield counts, with one the shield before it. A
                // shield of 30 that this shot broke can therefore be healed, while one that was
                // gone earlier cannot. In the first look Before is null, which counts as 0 and
                // ends here.
                if ((shot.Fired is null ? status.shield : shot.Before?.Shield ?? 0) == 0) return;
                (made.CycleType, made.TickValue) = (SpOptCycleType.GainShield, AtOnce(shield, effect, shot));
                // The shield gets points back, so the shot no longer counts as having broken it.
                if (shot.Fired is { } breaking) (breaking.isShieldBreak, breaking.isSpecialOptionControll) = (false, true);
                else made.IsActive = false;
                isStored = false;
                break;
            // The guards on this and the following cases leave an effect without a matching shot
            // state as it was made: it is stored and started with no cycle type or tick value set
            // here.
            case SpOptEffectFunc.DamageToDot when shot.Fired is { } fired:
                made.CycleType = SpOptCycleType.BeHitedDamage;
                Spread(made, fired, shot);
                break;
            case SpOptEffectFunc.DamageToAttackUp when shot.Fired is { } fired:
                made.TickValue = Share(effect, fired);
                break;
            case SpOptEffectFunc.AttackPropTime when shot.Fired is null:
                made.CycleType = SpOptCycleType.StackOverPower;
                break;
            case SpOptEffectFunc.CoolTime when shot.Fired is null:
                made.CycleType = SpOptCycleType.SkillCooltimeReduce;
                break;
            case SpOptEffectFunc.RemoveAllDebuff when shot.Fired is null:
                made.CycleType = SpOptCycleType.RemoveAllDebuff;
                break;
            case SpOptEffectFunc.NoGroggyCountRecover when shot.Fired is null:
                // Acts directly on the status. The amount comes from the option's first effect of
                // this kind, not from the one being created.
                status.nogroggyCount += option.Effect.First(static first => first.EffectFunc == SpOptEffectFunc.NoGroggyCountRecover).Value;
                isStored = false;
                break;
        }
        if (isStored) roomCache.BattleFiredSpecialOption.Add(made);
        started.Add((made, SpOptState.Start));
    }

    /// <summary>The heal comes between a deadly shot and its victim. Who was dead before stays dead.</summary>
    private static void LastStand(c_BattleFiredSpecialOption heal, c_BattleFiredSkill shot, c_BattlePlayerStatus owner)
    {
        // Only a shot that took health can be undone. A player who was dead before loses none to
        // it and is not revived. The health itself is not raised here.
        if (owner.isDead && shot.healthDamage > 0 && heal.TickValue > 0) owner.isDead = false;
        // Can only clear the shot's death, not set it: the shot stays deadly only if its victim is
        // still dead.
        shot.isDead &= owner.isDead;
        shot.isSpecialOptionControll = true;
    }

    /// <summary>Takes a shot back and deals its damage over the option's time, together with what is left of an earlier one.</summary>
    private void Spread(c_BattleFiredSpecialOption option, c_BattleFiredSkill fired, in Shot shot)
    {
        // The share of one tick. The cast to float keeps the division from ending at 0: a cycle of
        // 500 ms in 5000 ms gives 0.1, so 200 damage makes 20 a tick.
        var part = (float)option.Effect.CycleMS / option.Effect.TimeMS;
        // Has to be read before the damage fields are set to 0 below.
        var damage = part * utility.GetTotalRealDamage(fired);
        var left = option.EndTime - spOptTimer.Now.Ticks;
        // What an earlier shot still owes is spread anew over the full time. With 2500 ms left,
        // cycles of 500 ms and 20 a tick, 5 ticks or 100 damage remain; a tenth of it adds 10 to
        // each new tick.
        if (option.TickValue != 0 && left > 0)
            damage += (float)left / TimeSpan.TicksPerMillisecond / option.Effect.CycleMS * option.TickValue * part;
        option.TickValue = (int)damage;

        // Throws without the earlier values. IsDue keeps DamageToDot out of the first look, where
        // they are missing.
        var before = shot.Before!.Value;
        var status = Owner(option).Status!;
        fired.shieldDamage = fired.healthDamage = 0;
        fired.isShieldBreak = fired.isDead = false;
        (fired.targetHealth, fired.targetShield) = before;
        (status.health, status.shield) = before;
        // At 0 or less neither case applies, and a target that was dead before the shot keeps its
        // isDead.
        switch (before.Health)
        {
            case 1:
                // The last point of health cannot be spread.
                fired.healthDamage = 1;
                fired.isDead = status.isDead = true;
                fired.targetHealth = status.health = 0;
                break;
            case > 1:
                // The damage rule may have marked the target dead already; with its health
                // restored, that must be undone too.
                status.isDead = false;
                break;
        }
    }

    /// <summary>
    /// Value is a percentage of the shot's damage, and the fraction is dropped: 15 percent of 250
    /// make 37.
    /// </summary>
    private static int Share(c_BattleSpecialOptionEffect effect, c_BattleFiredSkill fired) =>
        (int)(effect.Value * fired.damage / 100f);

    /// <summary>
    /// With ValueType 0 the value is a fixed amount; otherwise it is a percentage of the maximum.
    /// Multiplying first matters in whole numbers, since 15 / 100 alone would be 0.
    /// </summary>
    private static int PartOf(int most, c_BattleSpecialOptionEffect effect) =>
        effect.ValueType == 0 ? effect.Value : most * effect.Value / 100;

    /// <summary>As <see cref="PartOf"/>, but being hit rounds like the server does: 53 percent of 100 make 52.</summary>
    private static int AtOnce(int most, c_BattleSpecialOptionEffect effect, in Shot shot) =>
        shot.Fired is null || effect.ValueType == 0 ? PartOf(most, effect) : (int)(effect.Value / 100f * most);

    /// <summary>
    /// The option's player has to be in the room; callers use the result without a null check.
    /// </summary>
    private c_BattlePlayer Owner(c_BattleFiredSpecialOption option) => roomCache.GetPlayer(option.PlayerID)!;
}
