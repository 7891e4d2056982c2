/*
 * Runs fired special options on the room's shared state. SpecialOptionTimeCheck gathers the cycles
 * and ends that are due and hands them to OnSpecialBuff, which SpOptUtility also calls to end
 * options that a shot uses up. Each entry goes to End or Apply, which change the state and gather
 * event rows through Add; the rows leave together in one report after the last entry. Options name
 * their owner by id, so that player must be in the room's list.
 */
namespace Rules;

/// <summary>Applies started special options, lets their time pass, and reports all that they do.</summary>
public sealed class SpOptEffectTimer(RoomCache roomCache, Func<DateTime> clock, Action<List<SpecialBuffEventItem>> report)
{
    /// <summary>
    /// Bounds the work of one check after a long gap. CycleCount advances only by what was queued,
    /// so a running option catches up at later checks.
    /// </summary>
    private const int MostCyclesAtOnce = 100;

    private readonly List<(c_BattleFiredSpecialOption, SpOptState)> due = [];
    private readonly List<SpecialBuffEventItem> buffeventitem = [];

    public DateTime Now => clock();

    /// <summary>
    /// Reports the cycles that have passed and the options that are over. Stacked power waits for a shot however long ago its
    /// time ran out.
    /// </summary>
    public void SpecialOptionTimeCheck()
    {
        var now = Now.Ticks;
        due.Clear();
        foreach (var option in roomCache.BattleFiredSpecialOption)
        {
            if (!option.IsActive) continue;
            // Equal start and end mean no time limit, and a passive option ignores its end. Others
            // still run at EndTime itself.
            if (option.IsPassive || option.StartTime == option.EndTime || option.EndTime >= now)
            {
                if (option.EffectCycleMS == 0) continue;
                var cycle = option.EffectCycleMS * TimeSpan.TicksPerMillisecond;
                // A cycle counts once its moment is strictly past. With 1000 ms cycles, CycleCount
                // 0 and 2.5 s since the start, 1 s and 2 s pass but 3 s does not, so the option is
                // queued twice.
                for (var i = 0; i < MostCyclesAtOnce && option.StartTime + cycle * (option.CycleCount + 1) < now; i++)
                {
                    option.CycleCount++;
                    due.Add((option, SpOptState.InProgress));
                }
            }
            else if (option.Effect.EffectFunc != SpOptEffectFunc.AttackPropTime)
            {
                due.Add((option, SpOptState.End));
            }
        }
        if (due.Count > 0) OnSpecialBuff(due);
    }

    /// <summary>Does what the options do at this step of their life. The list may be reused after the call.</summary>
    public void OnSpecialBuff(List<(c_BattleFiredSpecialOption Option, SpOptState State)> items)
    {
        buffeventitem.Clear();
        foreach (var (option, state) in items)
        {
            if (state == SpOptState.End) End(option);
            else if (state != SpOptState.None) Apply(option, state);
        }
        // The receiver gets the reused list itself, which the next call clears; rows to be kept
        // must be copied out.
        if (buffeventitem.Count > 0) report(buffeventitem);
    }

    private void End(c_BattleFiredSpecialOption option)
    {
        Add(option, SpOptState.End);
        // The stored row is matched by player, option, shot and effect, not by reference. Clearing
        // IsActive makes later checks skip it; without a match the end is only reported.
        var stored = roomCache.BattleFiredSpecialOption.First(option, static (row, ended) =>
            row.PlayerID == ended.PlayerID && row.SpecialID == ended.SpecialID
            && row.RecentSkillInstanceId == ended.RecentSkillInstanceId && row.Effect.EffectID == ended.Effect.EffectID);
        if (stored is not null) stored.IsActive = false;
    }

    private void Apply(c_BattleFiredSpecialOption option, SpOptState state)
    {
        switch (option.CycleType)
        {
            case SpOptCycleType.GainHP:
                // Gains are reported as negative damage.
                Add(option, state, healthDamage: -Heal(option));
                Add(option, SpOptState.End);
                break;
            case SpOptCycleType.GainHPTick:
                Add(option, state, healthDamage: -Heal(option));
                break;
            case SpOptCycleType.GainShield:
                Add(option, state, shieldDamage: -Mend(option));
                Add(option, SpOptState.End);
                break;
            // Ticks cannot rebuild an empty shield: the end is reported instead. This guarded case
            // must precede the plain one.
            case SpOptCycleType.GainShieldTick when Owner(option).Status!.shield < 1:
                Add(option, SpOptState.End);
                break;
            case SpOptCycleType.GainShieldTick:
                Add(option, state, shieldDamage: -Mend(option));
                break;
            case SpOptCycleType.BeHitedDamage:
                DealConvertedDamage(option, state);
                break;
            case SpOptCycleType.SkillCooltimeReduce:
                Add(option, state);
                Add(option, SpOptState.End);
                break;
            case SpOptCycleType.StackOverPower:
                var effect = option.Effect;
                // The stack grows by Value per cycle up to what the whole duration yields: Value
                // 5, 10000 ms and 2000 ms cycles give 25, reached after five steps from 0.
                var most = option.EffectCycleMS == 0 ? 0 : effect.Value * effect.TimeMS / option.EffectCycleMS;
                if (option.TickValue < most) option.TickValue += effect.Value;
                Add(option, state);
                break;
            case SpOptCycleType.None:
            case SpOptCycleType.RemoveAllDebuff:
                Add(option, state);
                break;
        }
    }

    /// <summary>What the owner gained. The dead gain nothing.</summary>
    private int Heal(c_BattleFiredSpecialOption option)
    {
        var owner = Owner(option);
        var status = owner.Status!;
        if (status.isDead) return 0;
        var before = status.health;
        // Only what fits counts: at 90 of 100 health, a tick of 10 with overlap 2 heals 10, not
        // 20.
        status.health = Math.Min(before + option.TickValue * option.OverlapCount, owner.Ability!.CalcHealth);
        return status.health - before;
    }

    private int Mend(c_BattleFiredSpecialOption option)
    {
        var owner = Owner(option);
        var status = owner.Status!;
        var before = status.shield;
        status.shield = Math.Min(before + option.TickValue * option.OverlapCount, owner.Ability!.CalcShield);
        return status.shield - before;
    }

    /// <summary>
    /// One part of a shot's damage that was spread over time. It breaks the owner's clone, counts as damage of that shot, and
    /// never kills.
    /// </summary>
    private void DealConvertedDamage(c_BattleFiredSpecialOption option, SpOptState state)
    {
        var damage = option.TickValue;
        if (damage != 0 && roomCache.BattleTriggeredBuffList.First(option.PlayerID,
                static (buff, owner) => buff.targetId == owner && buff.mirrorCloneMode) is { } clone)
            roomCache.MarkRemoved(clone);

        var player = Owner(option);
        var status = player.Status!;
        var shot = roomCache.BattleFiredSkillList.First(option.RecentSkillInstanceId, static (fired, id) => fired.skillInstanceId == id)!;
        // A standing shield takes the whole part and nothing spills into health. Shield 10 against
        // damage 30 drops to 0, adds 30 to shieldDamage but 10 to realShieldDamage, and opens a
        // weak point.
        if (status.shield != 0)
        {
            var shield = status.shield;
            status.shield = Math.Min(Math.Max(shield - damage, 0), player.Ability!.CalcShield);
            shot.shieldDamage += damage;
            shot.realShieldDamage += shield - status.shield;
            if (status.shield == 0) roomCache.TryEnablePvpWeakPoint(option.PlayerID);
            Add(option, state, shieldDamage: damage);
            return;
        }
        var health = status.health;
        status.health = Math.Min(Math.Max(health - damage, 0), player.Ability!.CalcHealth);
        shot.healthDamage += damage;
        shot.realhealthDamage += health - status.health;
        // Health that this part brings to 0 is set back to 1: 20 minus 30 leaves 1 and isDead
        // false. Only an owner already at 0 stays there and is marked dead.
        if (status.health == 0)
        {
            status.isDead = health == 0;
            status.health = health == 0 ? 0 : 1;
        }
        Add(option, state, healthDamage: damage);
    }

    private c_BattlePlayer Owner(c_BattleFiredSpecialOption option) => roomCache.GetPlayer(option.PlayerID)!;

    private void Add(c_BattleFiredSpecialOption option, SpOptState state, int healthDamage = 0, int shieldDamage = 0) =>
        buffeventitem.Add(new()
        {
            Option = option,
            State = state,
            HealthDamage = healthDamage,
            ShieldDamage = shieldDamage,
            Status = Owner(option).Status!,
        });
}
