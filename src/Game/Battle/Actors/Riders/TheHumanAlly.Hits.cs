namespace Game.Battle;

/// <summary>What blows, buffs and items do to him. His numbers stand beside his bar: he himself is often out of sight.</summary>
public sealed partial class TheHumanAlly
{
    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        body.ShowHit(firedSkill);
        Take(firedSkill);
        theCharacter.TriggerRequestAnimation("HitBody", null);
        DamageUIRoot.I.ShowSlotDamageTextByType(PLAYERID, AllySlot.SlotType.Instant, firedSkill.healthDamage + firedSkill.shieldDamage);
    }

    public override void OnHitBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? targetInfo,
        List<SkillFunction> listSkillFunc)
    {
        EffectUtil.ShowRemoteBuffEffect(
            firedBuff, firedBuff.buffId == BuffIds.ArrowRain ? Transform : body.Spine, RiderBody.Suffix, PLAYERID, body.Spine);
        ShowChange(firedBuff.healthDamage + firedBuff.shieldDamage);
        BattleUIManager.BaseScene.UpdateBuffState(PLAYERID, firedBuff, 0);
    }

    public override void OnHitItem(c_BattleFiredSkill firedSkill)
    {
        body.ShowHit(firedSkill);
        Take(firedSkill);
        ShowChange(firedSkill.healthDamage + firedSkill.shieldDamage);
    }

    public override void OnSpecialOption(int targetHelath, int healthDamage, int targetShield, int shieldDamage, bool shieldBreak) =>
        ShowChange(healthDamage + shieldDamage);

    private void Take(c_BattleFiredSkill hit)
    {
        UpdateHP(hit);
        BattleUIManager.BaseScene.OnHit(hit, PLAYERID);
    }

    /// <param name="damage">Below 0 for a gain.</param>
    private void ShowChange(int damage)
    {
        if (damage == 0) return;
        DamageUIRoot.I.ShowSlotDamageTextByType(PLAYERID, damage < 0 ? AllySlot.SlotType.Hp : AllySlot.SlotType.Dot, Math.Abs(damage));
    }
}
