namespace Rules;

/// <summary>
/// What running special options add to a shot. A shot consumes the options that wait for one, and ends those that it makes
/// void.
/// </summary>
public sealed class SpOptUtility(RoomCache roomCache, SpOptEffectTimer timer, Action<long, int> removeBuffByType)
{
    private const int Percent = 1;
    private const int Flat = 2;
    private const int Debuff = 1;

    private readonly List<(c_BattleFiredSpecialOption, SpOptState)> needToEnd = [];
    private int buffPercentValue;
    private int buffIntegerValue;

    /// <summary>A player's percent bonus of one kind, without using anything up.</summary>
    public static int GetAllPercent(SpOptEffectFunc function, long playerId, RoomCache roomCache)
    {
        var sum = 0;
        foreach (var option in roomCache.BattleFiredSpecialOption)
            if (IsActive(option, function, playerId) && option.Effect.ValueType == Percent) sum += SignedValue(option);
        return sum;
    }

    /// <summary>Forgets the bonus of the shot before.</summary>
    public void InitCachedBuffValue() => buffPercentValue = buffIntegerValue = 0;

    /// <summary>The damage that a shot was aimed to do, with the bonus of this shot.</summary>
    public int GetTotalRealDamage(c_BattleFiredSkill firedSkill) =>
        firedSkill.realdamage + buffIntegerValue + firedSkill.realdamage * buffPercentValue / 100;

    /// <summary>Gathers the bonus of shooter and target and corrects what the shot did by it.</summary>
    public void Calculation(c_BattlePlayer shooter, c_BattlePlayer target, c_BattleFiredSkill fired, c_BattleTriggeredBuff? triggeredBuff)
    {
        int percent = 0, flat = 0;
        var (shooterId, targetId) = (shooter.playerId, target.playerId);
        GetSkillIncrease(shooterId, targetId, fired, triggeredBuff, ref percent, ref flat);
        if (fired.hitPoint != HitPoint.HitItem)
        {
            flat += GetAllInteger(SpOptEffectFunc.Attack, shooterId);
            percent += GetAllPercent(SpOptEffectFunc.Attack, shooterId);
            flat += GetAllInteger(SpOptEffectFunc.Damage, targetId);
            percent += GetAllPercent(SpOptEffectFunc.Damage, targetId);
            flat += GetDamageToAttackup(shooterId);
            percent += GetAttackPropTime(shooterId);
        }
        else
        {
            percent = flat = 0;
        }
        if (ByHitPoint(shooterId, targetId, fired) is var (function, ownerId))
        {
            percent += GetAllPercent(function, ownerId);
            flat += GetAllInteger(function, ownerId);
        }
        buffPercentValue = percent;
        buffIntegerValue = flat;

        // After a last stand or a mended shield the shot is as it is.
        if (!fired.isSpecialOptionControll)
        {
            if (fired.realhealthDamage != 0) CorrectHealth(target, fired);
            if (fired.realShieldDamage != 0) CorrectShield(target, fired);
        }
        if (target.Status!.isDead) EndAll(target.playerId, null);
    }

    /// <summary>A purge of the target removes its debuffs.</summary>
    public void CheckRemoveAllDebuff(long targetId)
    {
        needToEnd.Clear();
        var purges = false;
        foreach (var option in roomCache.BattleFiredSpecialOption)
        {
            if (!IsActive(option, SpOptEffectFunc.RemoveAllDebuff, targetId)) continue;
            purges = true;
            if (!option.IsPassive) needToEnd.Add((option, SpOptState.End));
        }
        if (purges) removeBuffByType(targetId, Debuff);
        EndGathered();
    }

    /// <summary>Losing its aim costs the target the power that it has stacked.</summary>
    public void SkillCancel(long targetId) => GetAttackPropTime(targetId);

    private int GetDamageToAttackup(long playerId) =>
        TakeStack(SpOptEffectFunc.DamageToAttackUp, playerId, static option => option.IsOneShot);

    private int GetAttackPropTime(long playerId) => TakeStack(SpOptEffectFunc.AttackPropTime, playerId, static option => !option.IsPassive);

    /// <summary>Elements also strengthen the buff that the shot leaves.</summary>
    private void GetSkillIncrease(
        long shooterId, long targetId, c_BattleFiredSkill fired, c_BattleTriggeredBuff? triggeredBuff, ref int percent, ref int flat)
    {
        (SpOptEffectFunc Attack, SpOptEffectFunc Damage)? element = fired.skillId switch
        {
            SkillIds.Fire => (SpOptEffectFunc.FireAttack, SpOptEffectFunc.FireDamage),
            SkillIds.Electric => (SpOptEffectFunc.ElecAttack, SpOptEffectFunc.ElecDamage),
            SkillIds.Ice => (SpOptEffectFunc.IceAttack, SpOptEffectFunc.IceDamage),
            SkillIds.Poison => (SpOptEffectFunc.PoisonAttack, SpOptEffectFunc.PoisonDamage),
            _ => null,
        };
        if (element is not { } functions) return;
        percent += GetAllPercent(functions.Attack, shooterId) + GetAllPercent(SpOptEffectFunc.AllSkillAttack, shooterId);
        flat += GetAllInteger(functions.Attack, shooterId) + GetAllInteger(SpOptEffectFunc.AllSkillAttack, shooterId);
        percent += GetAllPercent(functions.Damage, targetId) + GetAllPercent(SpOptEffectFunc.AllSkillDamage, targetId);
        flat += GetAllInteger(functions.Damage, targetId) + GetAllInteger(SpOptEffectFunc.AllSkillDamage, targetId);
        if (triggeredBuff is null) return;
        triggeredBuff.totalBuffDamage += (int)(percent / 100f * triggeredBuff.totalBuffDamage);
        triggeredBuff.totalBuffDamage += flat;
    }

    private static (SpOptEffectFunc Function, long OwnerId)? ByHitPoint(
        long shooterId, long targetId, c_BattleFiredSkill fired) => fired.hitPoint switch
        {
            HitPoint.Head => (SpOptEffectFunc.HeadDamage, targetId),
            HitPoint.WeakPoint => (SpOptEffectFunc.AttackWeakPvE, shooterId),
            HitPoint.PvpWeak => (SpOptEffectFunc.AttackWeakPvP, shooterId),
            HitPoint.HitItem when fired.skillId == SkillIds.Dumpling => (SpOptEffectFunc.ManduBonus, shooterId),
            HitPoint.HitItem when fired.skillId == SkillIds.RiceBall => (SpOptEffectFunc.BabBonus, shooterId),
            _ when fired.hitPoint.IsDestroyParts() => (SpOptEffectFunc.PartsAttack, shooterId),
            _ => null,
        };

    /// <summary>Takes the aimed damage with its bonus off the health from before the shot. Who was dead then stays dead.</summary>
    private void CorrectHealth(c_BattlePlayer target, c_BattleFiredSkill fired)
    {
        var status = target.Status!;
        if (status.isDead && fired.healthDamage == 0) return;
        var health = status.health;
        status.health = Corrected(health, fired.healthDamage, fired.realhealthDamage, target.Ability!.CalcHealth);
        fired.healthDamage += health - status.health;
        fired.targetHealth = status.health;
        status.isDead = fired.isDead = status.health == 0;
    }

    private void CorrectShield(c_BattlePlayer target, c_BattleFiredSkill fired)
    {
        var status = target.Status!;
        var shield = status.shield;
        status.shield = Corrected(shield, fired.shieldDamage, fired.realShieldDamage, target.Ability!.CalcShield);
        fired.shieldDamage += shield - status.shield;
        fired.targetShield = status.shield;
        fired.isShieldBreak = status.shield == 0;
        if (fired.isShieldBreak) EndAll(target.playerId, SpOptEffectFunc.HealingShield);
    }

    private int Corrected(int now, int taken, int aimed, int most) =>
        Math.Min(Math.Max(now + taken - aimed - buffIntegerValue - buffPercentValue * aimed / 100, 0), most);

    private int GetAllPercent(SpOptEffectFunc function, long playerId) => Take(Percent, function, playerId);

    private int GetAllInteger(SpOptEffectFunc function, long playerId) => Take(Flat, function, playerId);

    /// <summary>
    /// Sums up the values of one kind and uses up the options that wait for one shot. Their ends are told in the order of these calls.
    /// </summary>
    private int Take(int valueType, SpOptEffectFunc function, long playerId)
    {
        var sum = 0;
        needToEnd.Clear();
        foreach (var option in roomCache.BattleFiredSpecialOption)
        {
            if (!IsActive(option, function, playerId) || option.Effect.ValueType != valueType) continue;
            sum += SignedValue(option);
            if (option.IsOneShot) needToEnd.Add((option, SpOptState.End));
        }
        EndGathered();
        return sum;
    }

    /// <summary>Sums up what options have gathered over time, and uses them up.</summary>
    private int TakeStack(SpOptEffectFunc function, long playerId, Func<c_BattleFiredSpecialOption, bool> isUsedUp)
    {
        var sum = 0;
        needToEnd.Clear();
        foreach (var option in roomCache.BattleFiredSpecialOption)
        {
            if (!IsActive(option, function, playerId)) continue;
            sum += option.TickValue * option.OverlapCount;
            if (isUsedUp(option)) needToEnd.Add((option, SpOptState.End));
        }
        EndGathered();
        return sum;
    }

    /// <summary>Ends the player's options of a kind, or all, passive ones too.</summary>
    private void EndAll(long playerId, SpOptEffectFunc? function)
    {
        needToEnd.Clear();
        foreach (var option in roomCache.BattleFiredSpecialOption)
            if (IsActive(option, function ?? option.Effect.EffectFunc, playerId)) needToEnd.Add((option, SpOptState.End));
        EndGathered();
    }

    private void EndGathered()
    {
        if (needToEnd.Count > 0) timer.OnSpecialBuff(needToEnd);
    }

    private static bool IsActive(c_BattleFiredSpecialOption option, SpOptEffectFunc function, long playerId) =>
        option.IsActive && option.PlayerID == playerId && option.Effect.EffectFunc == function;

    private static int SignedValue(c_BattleFiredSpecialOption option) => option.Effect.Increasing switch
    {
        1 => option.Effect.Value * option.OverlapCount,
        2 => -option.Effect.Value * option.OverlapCount,
        _ => 0,
    };
}
