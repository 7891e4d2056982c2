namespace Game.Battle;

using static Speech;

/// <summary>A giant that grows quicker and more dangerous with time.</summary>
public sealed class Mon00004 : BossScript
{
    private const float AngrySecs = 3;

    /// <param name="Skills">Up to which draw out of 100 each skill is chosen.</param>
    private sealed record Phase(int Speed, Speech Speech, int SkyBox, int Buff, int[] Skills, double CastingShare);

    private static readonly Phase[] Phases =
    [
        new(100, default, 0, 0, [30, 100], 1),
        new(110, FightsInEarnest, 0, 31012, [30, 60, 100], 0.9),
        new(120, HoldOnToYourSaddle, 2, 31013, [20, 40, 75, 100], 0.8),
        new(140, GetsNoFaster, 4, 31014, [20, 40, 75, 100], 0.7),
    ];

    /// <summary>The phase that time has brought, and the one that it has shown.</summary>
    private int BattleStep, shownStep;

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 1, cancelPause: 9);
        MActionAngryAnimation(AngrySecs);
        After(timer: 0, 45000, Grow);
    }

    protected override void Act()
    {
        var phase = Phases[BattleStep];
        if (shownStep != BattleStep)
        {
            shownStep = BattleStep;
            Enter(phase);
            return;
        }

        var draw = CRandom100();
        var slot = Array.FindIndex(phase.Skills, upTo => draw <= upTo) + 1;
        if (slot > 2) MActionSpeech(slot == 3 ? SomethingHeavyComes : PutsAllIntoThis);
        CastAtTarget(slot, rest: 9, phase.CastingShare);
    }

    private void Grow()
    {
        if (++BattleStep < Phases.Length - 1) After(timer: 0, 50000, Grow);
    }

    private void Enter(Phase phase)
    {
        MActionAngryAnimation(AngrySecs);
        MActionSpeed(phase.Speed);
        MActionSpeech(phase.Speech);
        MActionChangeSkyBox(phase.SkyBox);
        MActionGiveBuff(phase.Buff);
    }
}
