namespace Game.Battle;

/// <summary>The mark that breaks off a large monster's skill, and the parts that are shot off it.</summary>
public sealed partial class ClientBattleController
{
    private bool IsAgainstLargeMonster => roomCache.BattleMode is BattleMode.CType or BattleMode.DType;

    private void TryShowSkillCancelPointByMonsterCasting(long sourceId, int skillId, long skillInstanceId)
    {
        if (!IsAgainstLargeMonster || PartsUtil.TryGenerateSkillCancelInfo(sourceId, skillId, skillInstanceId) is not { } mark) return;
        battleRuleRunner!.ActivatePveSkillCancelPoint(mark);
        if (mark.curCancelCount > 0) PlayerManager.I.GetEnemySurely(sourceId).OnShowSkillCancelPoint(mark);
    }

    private void TryHideSkillCancelPointByMonsterFiring(long sourceId)
    {
        if (IsAgainstLargeMonster && battleRuleRunner!.TryDeactivatePveSkillCancelPoint(sourceId) is { } mark)
            PlayerManager.I.GetEnemySurely(sourceId).OnHideSkillCancelPoint(mark);
    }

    private void OnHitSyncPveSkillCancel(c_BattleFiredSkill firedSkill, ArrowTargetInfo target)
    {
        var hit = firedSkill.FiredParts!;
        if (hit.isSkillCancel)
        {
            HideSkillCancelPointByCancelation(firedSkill.targetId, hit.skillCancelPartsSkillInstanceId);
            target.TargetPlayer.DoSkillCancel(firedSkill.skillInstanceId, target);
        }
        Scene.SkillCancle_Update(hit.curCancelCount, firedSkill.sourceId);
    }

    private void HideSkillCancelPointByCancelation(long targetId, long skillInstanceId) => PlayerManager.I.GetEnemySurely(targetId)
        .OnHideSkillCancelPoint(roomCache.BattleSkillCancelPointList.FindLast(mark => mark.playerId == targetId)
            ?? throw new Orin2ClientException(
                $"c_BattlePlayerParts(cancel) Not Found. targetId:{targetId}, skillInstanceId:{skillInstanceId}"));

    private void OnHitSyncPveDestroyParts(c_BattleFiredSkill firedSkill, ArrowTargetInfo target)
    {
        var (hit, monster) = (firedSkill.FiredParts!, target.TargetPlayer);
        if (hit.curPartsStatus == BreakablePartsStatus.Damaged || hit.isPartsBroken) monster.DoBreakParts(hit.hitPoint, hit.curPartsStatus);
        if (!hit.isPartsBroken) return;
        if (roomCache.RandomPveWeakInpartsPoint == hit.hitPoint) monster.OnShowWeakPoint(hit.partsIndex);
        Scene.FlyBrokenPart(target.CharAnimationColliderTransform!.Position + target.TargetOffsetPos);
    }
}
