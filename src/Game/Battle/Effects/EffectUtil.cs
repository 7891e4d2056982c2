namespace Game.Battle;

/// <summary>Shows what shots and buffs do to a body. The table l_Effect names the effects.</summary>
public static partial class EffectUtil
{
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;
    private const float TintSeconds = 0.3f;

    /// <exception cref="Orin2ClientException">The skill has no row.</exception>
    public static l_Effect GetEffectTable(int skillId) =>
        l_Effect.Find(skillId) ?? throw new Orin2ClientException($"l_Effect({skillId}) Not Found");

    public static string ComposeEffectName(string effectName, string suffix) => effectName + suffix;

    public static bool IsHeadShot(c_BattleFiredSkill firedSkill) => firedSkill.hitPoint == HitPoint.Head;

    /// <summary>In front of the player's own eyes, with a flash of the screen's edge.</summary>
    public static void ShowHudHitEffect(c_BattleFiredSkill? firedSkill)
    {
        if (firedSkill?.CastedSkill is not { } casted || firedSkill.skillId == SkillIds.ArrowRain) return;
        if (l_Effect.Find(casted.skillId) is not { } effect) return;
        EffectPlayer.I.StartHUDEffect(effect.Hudhit);
        if (effect.HudAddColor != "") DamageUIRoot.I.HudColor(MapUtil.ConvertToColor(effect.HudAddColor, '.'), TintSeconds);
    }

    /// <summary>In front of the player's own eyes, as long as the buff lasts.</summary>
    public static void ShowHudBuffEffect(c_BattleFiredBuff firedBuff)
    {
        var effect = l_Effect.Find(firedBuff.buffId);
        if (effect is null && l_Skill.List.Find(skill => skill.BuffId == firedBuff.buffId) is { } skill) effect = l_Effect.Find(skill.Id);
        if (effect is null) return;
        if (firedBuff.status == SkillStatus.Start) EffectPlayer.I.StartHUDEffect(effect.Hudhit);
        else if (firedBuff.status is SkillStatus.End or SkillStatus.Remove) EffectPlayer.I.EndEffect(effect.Hudhit, "", 0);
    }

    /// <param name="hitOffsetPos">From the part that was hit to the effect, along the world's axes.</param>
    /// <param name="instanceId">Effects that last are shared by all who start them with the same id.</param>
    public static void ShowRemoteHitEffect(c_BattleFiredSkill firedSkill, Transform rootTr, Transform? hitPartTr, Vec3 hitOffsetPos,
        string effectSuffix, long instanceId)
    {
        if (firedSkill.skillId == SkillIds.ArrowRain) return;
        var effect = EffectOrFirst(firedSkill.skillId);
        if (firedSkill.hitType == HitType.PvpWeak)
            EffectPlayer.I.StartEffect(WorkaroundUtil.PvpWeakPointHitEffect, hitPartTr, "", hitOffsetPos, instanceId);
        if (firedSkill.isShieldBreak) ShowPvpPartsDestroyEffect(hitPartTr, hitOffsetPos);
        var name = IsHeadShot(firedSkill) ? effect.Headhit : effect.Hit;
        EffectPlayer.I.TryStartEffect(name, hitPartTr, effectSuffix, hitOffsetPos, instanceId);
        if (firedSkill.isShieldBreak) ShowShieldBreak(rootTr, effectSuffix);
    }

    /// <summary>On somebody else, as long as the buff lasts; arrow rain strikes anew at every tick.</summary>
    /// <param name="shieldTr">Where his shield bursts, when the effect itself is on the ground.</param>
    public static void ShowRemoteBuffEffect(c_BattleFiredBuff firedBuff, Transform? rootTr, string effectSuffix, long instanceId,
        Transform? shieldTr = null)
    {
        if (l_Buff.Find(firedBuff.buffId) is not { } buff || l_Effect.Find(buff.EffectId) is not { } effect) return;
        if (firedBuff.status == SkillStatus.Start || firedBuff.status == SkillStatus.Doing && firedBuff.buffId == BuffIds.ArrowRain)
            EffectPlayer.I.TryStartEffect(effect.Hit, rootTr, effectSuffix, Vec3.Zero, instanceId);
        else if (firedBuff.status is SkillStatus.End or SkillStatus.Remove)
            EffectPlayer.I.EndEffect(effect.Hit, effectSuffix, instanceId);
        if (firedBuff.isShieldBreak) ShowShieldBreak(shieldTr.OrNull() ?? rootTr, effectSuffix);
    }

    /// <summary>A decoy may come out in the middle of a buff: any tick begins the effect that it lacks.</summary>
    public static void ShowCloneBuffEffect(c_BattleFiredBuff firedBuff, Transform rootTr, string effectSuffix, long instanceId)
    {
        if (l_Buff.Find(firedBuff.buffId) is not { } buff || l_Effect.Find(buff.EffectId) is not { } effect) return;
        if (firedBuff.status is SkillStatus.End or SkillStatus.Remove) EffectPlayer.I.EndEffect(effect.Hit, effectSuffix, instanceId);
        else if (firedBuff.status != SkillStatus.None && !EffectPlayer.I.IsEffectActive(effect.Hit, effectSuffix, instanceId))
            EffectPlayer.I.TryStartEffect(effect.Hit, rootTr, effectSuffix, Vec3.Zero, instanceId);
        if (firedBuff.isShieldBreak) ShowShieldBreak(rootTr, effectSuffix);
    }

    /// <summary>On a large monster, where the arrow that brought the buff has struck.</summary>
    public static void ShowRemoteBuffEffect(c_BattleFiredBuff firedBuff, Transform hitPartTr, Vec3 hitOffsetPos, long instanceId,
        string effectSuffix)
    {
        if (l_Buff.Find(firedBuff.buffId) is not { } buff) return;
        var effect = EffectOrFirst(buff.EffectId);
        if (firedBuff.status == SkillStatus.Start)
            EffectPlayer.I.TryStartEffect(effect.Hit, hitPartTr, effectSuffix, hitOffsetPos, instanceId);
        else if (firedBuff.status is SkillStatus.End or SkillStatus.Remove) EffectPlayer.I.EndEffect(effect.Hit, effectSuffix, instanceId);
        if (firedBuff.isShieldBreak) ShowShieldBreak(hitPartTr, effectSuffix, hitOffsetPos);
    }

    private static l_Effect EffectOrFirst(int id)
    {
        if (l_Effect.Find(id) is { } effect) return effect;
        BattleLog.LogError("l_Effect({0}) Not Found. Use the first one.", id);
        return l_Effect.List[0];
    }

    private static void ShowShieldBreak(Transform? place, string effectSuffix, Vec3 offset = default) =>
        EffectPlayer.I.TryStartEffect(WorkaroundUtil.RemoteShieldBreakEffect, place, effectSuffix, offset, 0);
}
