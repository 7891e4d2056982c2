namespace Game.Battle;

/// <summary>A great beast goes through rows of four skills; close to its end it uses nothing but its last one.</summary>
/// <param name="wipeOutHealth">Percentage of health from which on the last skill follows upon itself.</param>
public sealed class Mon00003(float cancelPause, int wipeOutHealth, float wipeOutRest) : BossScript
{
    private readonly Queue<int> SkillSlot = [];

    public override void OnBattleStart() => Begin(loopPeriod: 0.5f, cancelPause);

    protected override void Act()
    {
        if (MGetPerHP() <= wipeOutHealth) CastAtTarget(4, wipeOutRest);
        if (!IsBusy) CastAtTarget(Next(SkillSlot, 1, CRandom(2, 3), CRandom(1, 3), CRandom(2, 3)), rest: 9);
    }
}
