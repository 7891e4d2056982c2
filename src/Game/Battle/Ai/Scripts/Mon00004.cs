namespace Game.Battle;

/// <summary>A giant that grows quicker and more dangerous with time.</summary>
public sealed class Mon00004 : AIMonsterBehavoiur
{
    private const int FirstPhaseMs = 45000, NextPhaseMs = 50000;
    private const float AngrySecs = 3, RestSecs = 9;

    /// <param name="Skills">Up to which draw out of 100 each skill is chosen.</param>
    private sealed record Phase(int Speed, int Speech, int SkyBox, int Buff, int[] Skills, double CastingShare);

    private static readonly Phase[] Phases =
    [
        new(100, 0, 0, 0, [30, 100], 1),
        new(110, 1, 0, 31012, [30, 60, 100], 0.9),
        new(120, 2, 2, 31013, [20, 40, 75, 100], 0.8),
        new(140, 3, 4, 31014, [20, 40, 75, 100], 0.7),
    ];

    /// <summary>What it says with each skill; 0: nothing.</summary>
    private static readonly int[] Speeches = [0, 0, 4, 6];

    /// <summary>The phase that time has brought, and the one that it has shown.</summary>
    private int battleStep, shownStep;

    public override void OnBattleStart()
    {
        CSetRunLoopByTime(1);
        MActionAngryAnimation(AngrySecs);
        CActionTimer(0, FirstPhaseMs);
        CSetDelayTimeAfterCancelSkill(9);
    }

    protected override void CallbackTimer(int idx)
    {
        if (++battleStep < Phases.Length - 1) CActionTimer(0, NextPhaseMs);
    }

    protected override void RunLoop()
    {
        if (MIsOnSkill() || MIsOnAnimation()) return;
        var phase = Phases[battleStep];
        if (shownStep != battleStep)
        {
            shownStep = battleStep;
            Enter(phase);
            return;
        }

        var draw = CRandom100();
        var skill = Array.FindIndex(phase.Skills, upTo => draw <= upTo);
        if (Speeches[skill] is var speech && speech != 0) MActionSpeech(speech);
        Attack(skill + 1, RestSecs, phase.CastingShare);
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
