namespace Rules;

/// <summary>The life of a buff: what each of its steps does, and which one follows.</summary>
public static partial class BattleRule
{
    private const int ShortestTick = 100;

    /// <summary>One step in a buff's life: its options when it starts, its damage while it runs, nothing when it ends.</summary>
    public static c_BattleFiredBuff ApplyBuff(
        c_BattleTriggeredBuff buff, c_BattlePlayerStatus target, c_BattlePlayerAbility ability)
    {
        var fired = new c_BattleFiredBuff { skillInstanceId = buff.skillInstanceId, status = buff.status, buffId = buff.buffId };
        foreach (var part in buff.functionList)
        {
            if (part.function == SkillFunction.NONE) continue;
            var applied = ApplyBuffSkillFunction(part, buff, target, ability);
            fired.healthDamage += applied.healthDamage;
            fired.shieldDamage += applied.shieldDamage;
            fired.isShieldBreak |= applied.isShieldBreak;
            fired.isDead = applied.isDead;
            if (!applied.isDead) continue;
            buff.isTargetDead = true;
            break;
        }
        fired.targetHealth = target.health;
        fired.targetShield = target.shield;
        return fired;
    }

    private static ApplyDamageResult ApplyBuffSkillFunction(
        c_BuffFunction part, c_BattleTriggeredBuff buff, c_BattlePlayerStatus target, c_BattlePlayerAbility ability)
    {
        var isStart = buff.status == SkillStatus.Start;
        switch (part.function)
        {
            case SkillFunction.HealPer:
            case SkillFunction.TakeDotWpnPerToHealth:
            case SkillFunction.TakeDotValToHealth:
            case SkillFunction.TakeDotValToHealthPoison:
                return ApplyBuffDamage(buff, 0, buff.totalBuffDamage, target, ability, canKill: false);
            case SkillFunction.TakeDotWpnPer:
            case SkillFunction.TakeDotVal:
            case SkillFunction.TakeDotValLightning:
                return ApplyBuffDamage(buff, buff.totalBuffDamage, 0, target, ability, canKill: false);
            case SkillFunction.TakeDotValArrowRain:
                return ApplyBuffDamage(buff, buff.totalBuffDamage, 0, target, ability, canKill: true);

            case SkillFunction.IncAimSpeedPer:
                if (isStart) buff.incCrosshairsSensitivityPercent += part.Value;
                break;
            case SkillFunction.DecAimSpeedPer:
            case SkillFunction.DecAimSpeedPerLightning:
                if (isStart) buff.incCrosshairsSensitivityPercent = -part.Value;
                break;
            case SkillFunction.DecMountSpeedPer:
            case SkillFunction.DecMountSpeedPerIce:
                if (isStart) buff.incVehicleSpeedPercent = -part.Value;
                break;
            case SkillFunction.RumbleMainCameraPulse:
            case SkillFunction.RumbleMainCameraPulsePoison:
                if (isStart) (buff.shakeCamera, buff.shakeCameraPowerPer) = (true, part.Value);
                break;
            case SkillFunction.TickFrequency:
                if (isStart) buff.buffTick = (int)Math.Max(buff.buffTick - buff.buffTick * part.Value, ShortestTick);
                break;
            case SkillFunction.DisableAimColor:
                if (isStart) (buff.disableCrosshairsColor, buff.enableIllusion, buff.illusionPercent) = (true, true, part.Value);
                break;
            case SkillFunction.SpurItemEffect:
                if (isStart) (buff.spurMode, buff.spurSpeedMultiplierMs) = (true, part.Value);
                break;
            case SkillFunction.MirrorImageItemEffect:
                if (isStart) buff.mirrorCloneMode = true;
                break;
            case SkillFunction.TakeWpnIncresedDamage:
            case SkillFunction.TakeWpnIncresedDamageFire:
                if (isStart) buff.wpnDamageIncPercent = part.Value;
                break;
            case SkillFunction.TakeWpnDecresedDamage:
                if (isStart) buff.wpnDamageDecPercent = part.Value;
                break;
            case SkillFunction.IncDotLengthPer:
            case SkillFunction.DecSkillCoolPer:
                if (isStart) BattleLog.LogError("{0} is invalid in the Client.", part.function);
                break;

            // These change the damage of hits while the buff runs.
            case SkillFunction.TakeDamageValAddedFire:
            case SkillFunction.TakeDamageValAddedIce:
            case SkillFunction.TakeReduceDamage:
                break;
            default:
                throw new ArgumentException($"Invalid SkillFunction:{part.function}");
        }
        return default;
    }

    private static ApplyDamageResult ApplyBuffDamage(
        c_BattleTriggeredBuff buff, int damage, int healthOnlyDamage, c_BattlePlayerStatus target, c_BattlePlayerAbility ability,
        bool canKill)
    {
        if (buff.status != SkillStatus.Doing) return default;
        var health = target.health;
        var applied = ApplyInstantDamage(damage, healthOnlyDamage, 0, target, ability);
        if (canKill || health <= 0 || target.health != 0) return applied;
        target.health = 1;
        target.isDead = applied.isDead = false;
        applied.healthDamage--;
        return applied;
    }

    /// <summary>Sums up what all running buffs do to a player's aim, mount, camera and damage.</summary>
    public static void UpdateBuffOptions(
        List<c_BattleTriggeredBuff> triggeredBuffList, c_BattlePlayerWeapon? weapon, c_BattlePlayerVehicle? vehicle,
        c_BattlePlayerStatus target)
    {
        float aim = 0, mount = 0;
        target.enableShakeCamera = target.disableCrosshairsColor = target.enableIllusion = false;
        target.spurMode = target.mirrorCloneMode = false;
        target.shakeCameraPowerPer = target.illusionPercent = target.spurSpeedMultiplierMs = 0;
        target.wpnDamageIncPercent = target.wpnDamageDecPercent = 0;
        foreach (var buff in triggeredBuffList)
        {
            if (buff.targetId != target.playerId || buff.status is SkillStatus.End or SkillStatus.Remove || buff.isTargetDead) continue;
            aim += buff.incCrosshairsSensitivityPercent;
            mount += buff.incVehicleSpeedPercent;
            target.enableShakeCamera |= buff.shakeCamera;
            target.disableCrosshairsColor |= buff.disableCrosshairsColor;
            target.enableIllusion |= buff.enableIllusion;
            target.spurMode |= buff.spurMode;
            target.mirrorCloneMode |= buff.mirrorCloneMode;
            target.shakeCameraPowerPer += buff.shakeCameraPowerPer;
            target.illusionPercent += buff.illusionPercent;
            target.spurSpeedMultiplierMs += buff.spurSpeedMultiplierMs;
            target.wpnDamageIncPercent += buff.wpnDamageIncPercent;
            target.wpnDamageDecPercent += buff.wpnDamageDecPercent;
        }
        if (vehicle is not null)
        {
            target.speed = (mount + 1) * vehicle.speed;
            target.directionSwitch = mount * -vehicle.directionSwitch + vehicle.directionSwitch;
            target.freezeDuration = mount * -vehicle.freezeDuration + vehicle.freezeDuration;
        }
        if (weapon is null) return;
        target.aimAccelerationX = (aim + 1) * weapon.aimAccelerationX;
        target.aimAccelerationY = (aim + 1) * weapon.aimAccelerationY;
        target.gyroSensMaxZoomX = (aim + 1) * weapon.gyroSensMaxZoomX;
        target.gyroSensMaxZoomY = (aim + 1) * weapon.gyroSensMaxZoomY;
        target.gyroSensMinZoomX = (aim + 1) * weapon.gyroSensMinZoomX;
        target.gyroSensMinZoomY = (aim + 1) * weapon.gyroSensMinZoomY;
    }

    /// <summary>Moves a buff on after an application. True when it is to be applied once more, one tick later.</summary>
    public static bool UpdateBuffState(c_BattleTriggeredBuff buff, bool bForceEnd)
    {
        if (buff.status is SkillStatus.End or SkillStatus.Remove) return false;
        if (buff.isTargetDead)
        {
            buff.status = SkillStatus.End;
            return false;
        }
        buff.buffTime -= buff.buffTick;
        if (buff.buffTime >= 1)
        {
            buff.status = SkillStatus.Doing;
        }
        else if (buff.totalBuffTickCount != 0)
        {
            buff.status = SkillStatus.End;
        }
        else
        {
            // A buff that is over before its second tick still gets one more.
            buff.status = SkillStatus.Doing;
            buff.totalBuffTickCount = -1;
        }
        if (bForceEnd) buff.status = SkillStatus.End;
        return true;
    }
}
