namespace Game.Battle;

/// <summary>An ordinary monster shoots whenever it can, and better when it is close to its end. The figures are percentages.</summary>
/// <param name="LastResistance">Health from which on <paramref name="RevisedAccuracy"/> holds.</param>
public sealed class SteadyArcher(int NormalAccuracy, int RevisedAccuracy, int LastResistance) : AIMonsterBehavoiur
{
    private const int Slot = 1;
    private const float RestSecs = 3;

    public override void OnBattleStart() => CSetRunLoopByTime(1);

    protected override void RunLoop()
    {
        if (MIsOnSkill() || MIsOnAnimation()) return;
        var (skill, castDuration) = (MGetSkillIdByIndex1to4(Slot), MGetCastingTime(Slot));
        if (CRandom100() <= (MGetPerHP() > LastResistance ? NormalAccuracy : RevisedAccuracy))
            MActionSkillByAggro(skill, castDuration, castDuration + RestSecs, HitPoint.Body);
        else
            MActionSkillByAggroMiss(skill, castDuration, castDuration + RestSecs);
    }
}
