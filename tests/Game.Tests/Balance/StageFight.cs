namespace Game.Tests.Balance;

/// <summary>The monster of a stage keeps the rhythm of its script: riders shoot every few seconds, beasts rest between skills that can be interrupted.</summary>
internal sealed class StageFight(Archer archer, l_Stage stage, uint seed)
    : Fight(archer, Setup(archer, stage), (BattleMode)(stage.StageMonsterType + 3), seed, l_Monster.Find(stage.MonsterId)!.PartsWeakInUse.Any() ? 0 : -1)
{
    private static readonly (HitPoint At, int Percent)[] OnBeasts = [(HitPoint.Head, 8), (HitPoint.Body, 38), (HitPoint.DestroyParts1, 14), (HitPoint.DestroyParts2, 12), (HitPoint.DestroyParts3, 8)];
    private static readonly (HitPoint At, int Percent)[] OnWeakPoint = [(HitPoint.WeakPoint, 35), (HitPoint.Body, 40)];
    private static readonly (HitPoint At, int Percent)[] OnMark = [(HitPoint.SkillCancelPoint, 45), (HitPoint.Body, 35)];

    private readonly l_Monster monster = l_Monster.Find(stage.MonsterId)!;

    protected override int SecondsAtMost => stage.TotalTime;

    private static BattleSetup Setup(Archer archer, l_Stage stage)
    {
        var setup = new BattleSetup();
        archer.Join(setup);
        setup.Add(l_Monster.Find(stage.MonsterId)!);
        return setup;
    }

    protected override (HitPoint At, int Percent)[] Aims() =>
        monster.SizeType == 2 ? OnRiders
        : Room.BattleSkillCancelPointList.Exists(mark => mark is { isActive: true, curCancelCount: > 0 }) ? OnMark
        : Room.BattleWeakPointList.Exists(point => point.isActive) ? OnWeakPoint
        : OnBeasts;

    protected override IEnumerable<int> Attack()
    {
        var isRider = monster.SizeType == 2;
        yield return isRider ? 1000 : 3000;
        while (true)
        {
            var isLow = Rival.health * 4 <= monster.MaxHP;
            var slot = isRider ? 0 : isLow ? 3 : (int)Chance.Next(0, 3);
            var (skill, cancel) = (monster.CancelParts[slot].skill, monster.CancelParts[slot].cancelCount);
            Rules.CastSkill(skill, Rival.playerId, Archer.Id, Now);
            c_BattlePlayerParts? mark = null;
            if (!isRider) Rules.ActivatePveSkillCancelPoint(mark = new() { playerId = Rival.playerId, hitType = HitType.SkillCancel, hitPoint = HitPoint.SkillCancelPoint, curCancelCount = cancel });
            yield return Math.Max(500, l_Skill.Find(skill)!.CastingTime * 1000);
            if (mark is null || mark.curCancelCount > 0) Strike(skill, !isRider || Chance.Next(1, 101) <= (isLow ? 85 : 70) ? HitPoint.Body : HitPoint.None);
            yield return isRider ? 3500 : isLow ? 6250 : 9250;
        }
    }
}
