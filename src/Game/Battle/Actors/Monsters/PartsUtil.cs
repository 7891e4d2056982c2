namespace Game.Battle;

/// <summary>Opens and closes the points of a large monster, on its body and in the HUD alike.</summary>
public static class PartsUtil
{
    private const float PingSeconds = 2;

    private static BattleSceneUI Scene => BattleUIManager.BaseScene;

    /// <param name="partsIndex">The part that it belongs to, from 1.</param>
    public static void ShowWeakPoint(TheMonster creature, int partsIndex)
    {
        creature.SetWeakPoint(partsIndex);
        if (creature.FindPveWeakPointCollider(partsIndex) is [var first, ..]) Scene.SetWeakTransform(first.Collider.Transform);
    }

    public static void HideWeakPoint(TheMonster creature)
    {
        creature.ClearWeakPoint();
        Scene.SetWeakTransform(null);
    }

    public static void ShowSkillCancelPoint(TheMonster creature, c_BattlePlayerParts parts)
    {
        creature.ShowSkillCancelPoint(parts.skillId);
        if (creature.GetPveSkillCancelPointCollider() is var mark && !mark) return;
        WorldUI.I.InitializeSkillCancelCount(parts.curCancelCount);
        WorldUI.I.ShowSkillCancelRemainCount(mark.Transform);
        Scene.SetSkillCancleTransform(mark.Transform);
    }

    public static void HideSkillCancelPoint(TheMonster creature)
    {
        creature.ClearSkillCancelPoint();
        WorldUI.I.HideSkillCancelRemainCount();
        Scene.SetSkillCancleTransform(null);
    }

    /// <param name="monsterId">Its id in this battle, not that of its row.</param>
    /// <param name="cancelCount">Hits on the mark that break the skill off.</param>
    /// <param name="cancelPartIndex">A monster has one mark.</param>
    /// <returns>False for anybody but a monster, and for a skill that is none of its four.</returns>
    public static bool FindSkillCancelInfo(long monsterId, int skillId, out int cancelCount, out int cancelPartIndex)
    {
        var own = Cache.Room.GetPlayer(monsterId) is { isMonster: true, Monster: { } row }
            ? row.CancelParts.FirstOrDefault(slot => slot.skill == skillId)
            : null;
        (cancelCount, cancelPartIndex) = (own?.cancelCount ?? 0, 0);
        return own is not null;
    }

    /// <summary>The mark that a monster's cast opens, as the rules keep it.</summary>
    public static c_BattlePlayerParts? TryGenerateSkillCancelInfo(long monsterId, int skillId, long skillInstanceId) =>
        !FindSkillCancelInfo(monsterId, skillId, out var count, out var index) ? null : new()
        {
            playerId = monsterId, skillId = skillId, skillInstanceId = skillInstanceId, hitType = HitType.SkillCancel,
            hitPoint = HitPoint.SkillCancelPoint, partsIndex = index, curCancelCount = count,
        };

    /// <param name="index">1 to 5; others name no part.</param>
    public static HitPoint GetDestroyPartHitPointByIndex(int index) =>
        index is >= 1 and <= 5 ? HitPoint.DestroyParts1 + (byte)(index - 1) : HitPoint.None;

    /// <summary>The part may hide a weak point.</summary>
    public static bool GetPartsInUse(l_Monster monster, HitPoint hitPoint) => monster.PartsWeakInUse.Contains(hitPoint);

    /// <summary>Points for a moment at the zone that somebody of the party has named.</summary>
    public static void ShowSmartPing(TheCreature creature, int partsindex) =>
        Scene.ShowSmartPing(creature.FindColliderOnlyIndex(partsindex).OrNull()?.Transform, PingSeconds);

    public static void HideSmartPing() => Scene.SetSmartPingTransform(null);
}
