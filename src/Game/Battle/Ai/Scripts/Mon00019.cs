namespace Game.Battle;

using static Speech;

/// <summary>
/// A giant that is goaded by arrows: each counts as it leaves, and again when it finds a part, a weak point or the mark. It keeps its
/// last skill for two moments, at half and at a tenth of its health.
/// </summary>
public sealed class Mon00019() : AlternatingBoss(greeting: YouAreOnItsLand, greetingPercent: 10)
{
    private const int AttackGoalCount = 17;

    /// <param name="FirstShare">Of the casting time of the first skill.</param>
    private sealed record Phase(int Speed, Speech Speech, int SkyBox, int Buff, double FirstShare, double OtherShare);

    private static readonly Phase[] Phases =
    [
        new(100, default, 0, 0, 1, 1),
        new(120, ArrowsHaveRousedIt, 1, 31009, 0.9, 0.9),
        new(140, FasterAndFaster, 3, 31010, 0.75, 0.8),
        new(160, HoldOn, 4, 31011, 0.6, 0.7),
    ];

    /// <summary>The percentages of health at which the last skill is still to come.</summary>
    private readonly List<int> wipeOuts = [10, 50];
    private int BattleStep, AttackCount;

    public override void CallbackSkillArrow(long sourceId, int skillId, long skillInstId) => AttackCount++;
    public override void CallbackPartsHit(long sourceId, HitPoint parts, BreakablePartsStatus status) => AttackCount++;
    public override void CallbackWeakPointHit(long sourceId, int weakIndex) => AttackCount++;
    public override void CallbackSkillCancelHit(long sourceId, long skillIndex) => AttackCount++;

    protected override void Act()
    {
        if (BattleStep < Phases.Length - 1 && AttackCount >= (BattleStep + 1) * AttackGoalCount) Enter(Phases[++BattleStep]);
        if (wipeOuts.FindIndex(health => MGetPerHP() <= health) is var due and >= 0)
        {
            wipeOuts.RemoveAt(due);
            CastAtTarget(Announce(4, StopThisOne), Rest);
        }
        else base.Act();
    }

    protected override void UseFirstSkill() => CastAtTarget(Announce(1, WatchForItsMark, percent: 10), Rest, Phases[BattleStep].FirstShare);

    protected override bool UseOtherSkill(int draw)
    {
        if (draw > 80) return false;
        var slot = draw <= 40 ? Announce(2, GathersForABlow, percent: 10) : Announce(3, ShakesWithFury, percent: 10);
        CastAtTarget(slot, Rest, Phases[BattleStep].OtherShare);
        return true;
    }

    private void Enter(Phase phase)
    {
        MActionSpeed(phase.Speed);
        MActionSpeech(phase.Speech);
        MActionChangeSkyBox(phase.SkyBox);
        MActionGiveBuff(phase.Buff);
    }
}
