/// <summary>An ordinary monster shoots whenever it can, and better when it is close to its end. The figures are percentages.</summary>
public sealed class SteadyArcher(int normalAccuracy, int revisedAccuracy, int lastResistance) : AIMonsterBehavoiur
{
    private const float RestSecs = 3;

    public override void OnBattleStart() => CSetRunLoopByTime(1);

    protected override void RunLoop()
    {
        if (MIsOnSkill || MIsOnAnimation) return;
        var hits = CRandom100() <= (MGetPerHP > lastResistance ? normalAccuracy : revisedAccuracy);
        MActionSkillByAggro(1, RestSecs, 1, hits ? HitPoint.Body : HitPoint.None);
    }
}
