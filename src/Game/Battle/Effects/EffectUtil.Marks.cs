namespace Game.Battle;

/// <summary>Signs of a body's state, and hits on the special points of great monsters.</summary>
public static partial class EffectUtil
{
    // Settings that name effects.
    private const SystemVariable WeakPointHit = SystemVariable.EffectWeakPointHit, SkillCancelHit = SystemVariable.EffectSkillCancelHit,
        SkillCancelBreak = SystemVariable.EffectSkillCancelBreak, PartsHit = SystemVariable.EffectPartsHit;

    private const float HeadHeight = 0.7f;

    /// <summary>Stars around the head of a mount. All who are stunned share one effect.</summary>
    public static void ShowStunEffect(bool show, Transform rootTr, Transform vehicleHeadTr, Vec3 addVector, float scale) =>
        ShowLasting(show, WorkaroundUtil.RemoteStunEffect, rootTr, vehicleHeadTr.Position - rootTr.Position + addVector, 0)
            .OrNull()?.LocalScale = Vec3.One * scale;

    /// <summary>The same around a rider who has lost his mount.</summary>
    public static void ShowStunHumanHeadEffect(bool show, Transform rootTr) =>
        ShowLasting(show, WorkaroundUtil.RemoteStunEffect, rootTr, Vec3.Up * HeadHeight, 0);

    public static void HideStunEffect() => EffectPlayer.I.EndEffect(WorkaroundUtil.RemoteStunEffect, "", 0);

    public static void ShowSpurEffect(bool show, Transform rootTr, long instId) =>
        ShowLasting(show, WorkaroundUtil.RemoteSpurEffect, rootTr, Vec3.Zero, instId);

    public static void ShowCastingEffect(bool show, Transform? arrowTr)
    {
        if (!arrowTr) BattleLog.LogError("arrowTr is null");
        else if (show) arrowTr.Owner.GetOrAdd<ArrowCastingEffect>();
        else arrowTr.Get<ArrowCastingEffect>().OrNull()?.Destroy();
    }

    /// <summary>A rider's armour breaks.</summary>
    public static void ShowPvpPartsDestroyEffect(Transform? hitPartTr, Vec3 hitOffsetPos) =>
        EffectPlayer.I.StartEffect(WorkaroundUtil.PvpPartsDestroyEffect, hitPartTr, "", hitOffsetPos, 0);

    public static void ShowBossWeakPointHitEffect(Transform hitPartTr, Vec3 hitOffsetPos, string effectSuffix) =>
        EffectPlayer.I.StartEffect(NameIn(WeakPointHit), hitPartTr, effectSuffix, hitOffsetPos, 0);

    public static void ShowBossSkillCancelHitEffect(Transform hitPartTr, Vec3 hitOffsetPos, string effectSuffix) =>
        EffectPlayer.I.StartEffect(NameIn(SkillCancelHit), hitPartTr, effectSuffix, hitOffsetPos, 0);

    public static void ShowBossSkillCancelBreakEffect(Transform hitPartTr, Vec3 hitOffsetPos, string effectSuffix) =>
        EffectPlayer.I.StartEffect(NameIn(SkillCancelBreak), hitPartTr, effectSuffix, hitOffsetPos, 0);

    public static void ShowBossBreakablePartsHitEffect(Transform hitPartTr, Vec3 hitOffsetPos, string effectSuffix) =>
        EffectPlayer.I.StartEffect(NameIn(PartsHit), hitPartTr, effectSuffix, hitOffsetPos, 0);

    private static string NameIn(SystemVariable setting) => l_SystemVariable.GetData<string>(setting);

    private static Transform? ShowLasting(bool show, string effectName, Transform rootTr, Vec3 offset, long instanceId)
    {
        if (show) return EffectPlayer.I.StartEffect(effectName, rootTr, "", offset, instanceId);
        EffectPlayer.I.EndEffect(effectName, "", instanceId);
        return null;
    }
}
