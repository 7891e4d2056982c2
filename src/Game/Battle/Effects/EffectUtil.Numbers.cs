namespace Game.Battle;

using GiveDamageType = Tracking3DPanel.GiveDamageType;
using HPType = HPPanel.HPType;

/// <summary>The numbers that follow a target.</summary>
public static partial class EffectUtil
{
    /// <param name="instId">The id of the target's body, which owns the panel.</param>
    public static void ShowOnHit3DTrackingDamageUI(c_BattleFiredSkill firedSkill, Transform targetTr, Vec3 targetOffset, int instId,
        bool isBlock)
    {
        var amount = firedSkill.shieldDamage > 0 ? firedSkill.shieldDamage : firedSkill.damage;
        var type = isBlock ? GiveDamageType.iShieldSuccess : KindOf(firedSkill);
        DamageUIRoot.I.ShowTracking3DdamageByType(type, amount, targetTr, targetOffset, instId);
        if (isBlock || !IsHeadShot(firedSkill)) return;
        var run = GetHeadshotRepeatedHitCount(firedSkill.sourceId, firedSkill.targetId, firedSkill.skillInstanceId);
        if (run > 0) DamageUIRoot.I.ShowTracking3DHeadshotCombo(run - 1, targetTr, targetOffset, instId);
    }

    public static void ShowOnHitBuff3DTrackingDamageUI(long sourceId, long targetId, c_BattleFiredBuff firedBuff, Transform tr,
        Vec3 localPos, int instId)
    {
        var (shield, health) = (firedBuff.shieldDamage, firedBuff.healthDamage);
        if (shield <= 0 && health <= 0) ShowGain(shield, health, Cache.Room.IsMe(targetId));
        else if (Cache.Room.IsAlly(sourceId))
            DamageUIRoot.I.ShowTracking3DdamageByType(GiveDamageType.allyDot, shield > 0 ? shield : health, tr, localPos, instId);
        else ShowOnSpecialOption3DTrackingDamageUI(shield, health, tr, localPos, instId);
    }

    public static void ShowOnSpecialOption3DTrackingDamageUI(int shieldDamage, int healthDamage, Transform tr, Vec3 localPos, int instId)
    {
        if (shieldDamage > 0) DamageUIRoot.I.ShowTracking3DdamageByType(GiveDamageType.iDotShield, shieldDamage, tr, localPos, instId);
        else if (healthDamage > 0) DamageUIRoot.I.ShowTracking3DdamageByType(GiveDamageType.iDotHP, healthDamage, tr, localPos, instId);
    }

    /// <summary>While a decoy is out, numbers must not give the rider away.</summary>
    public static void SetSummonModeTrackingPanel(bool show) => DamageUIRoot.I.SetSummonModeTrackingPanel(show);

    /// <summary>
    /// How many shots in a row of this shooter hit this target's head, up to the given one; 0 when the battle does not know it.
    /// </summary>
    public static int GetHeadshotRepeatedHitCount(long sourceId, long targetId, long skillInstanceID)
    {
        var fired = Cache.Room.BattleFiredSkillList;
        var count = 0;
        for (var i = fired.FindIndex(shot => shot.skillInstanceId == skillInstanceID); i >= 0; i--)
        {
            if (fired[i].sourceId != sourceId || fired[i].targetId != targetId) continue;
            if (!IsHeadShot(fired[i])) break;
            count++;
        }
        return count;
    }

    private static GiveDamageType KindOf(c_BattleFiredSkill hit)
    {
        var (isAlly, onShield) = (Cache.Room.IsAlly(hit.sourceId), hit.shieldDamage > 0);
        return hit.hitType switch
        {
            HitType.Weak => isAlly ? GiveDamageType.allyWeakPoint : GiveDamageType.iWeakPointHP,
            HitType.SkillCancel => isAlly ? GiveDamageType.allySkillCancelPoint : GiveDamageType.iSkillCancelPoint,
            HitType.DestroyParts => isAlly ? GiveDamageType.allyPartsPoint : GiveDamageType.iPartsPoint,
            HitType.PvpWeak => onShield ? GiveDamageType.iWeakPointShield : GiveDamageType.iWeakPointHP,
            _ when isAlly => GiveDamageType.allyInstant,
            _ when IsHeadShot(hit) => onShield ? GiveDamageType.iHeadshotShield : GiveDamageType.iHeadshotHP,
            _ => onShield && hit.FiredParts?.hitType != HitType.DestroyParts ? GiveDamageType.iInstantShield : GiveDamageType.iInstantHP,
        };
    }

    private static void ShowGain(int shieldDamage, int healthDamage, bool isMe)
    {
        if (shieldDamage < 0) DamageUIRoot.I.ShowHpUpByType(isMe ? HPType.MyShield : HPType.EnemyShield, -shieldDamage);
        else if (healthDamage < 0) DamageUIRoot.I.ShowHpUpByType(isMe ? HPType.MyHp : HPType.EnemyHp, -healthDamage);
    }
}
