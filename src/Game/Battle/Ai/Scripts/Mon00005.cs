/*
 * Runs the fight on two tracks: a timer that only marks the next phase as due, and Act, which
 * carries the change out and then attacks. Phase indexes the table of speed, sky, anger and rest,
 * and also counts the damage buffs ordered for the party. Once LastSkill is set, Act returns
 * before it looks at phases, so the phase reached then stays to the end.
 */
namespace Game.Battle;

using static Speech;

/// <summary>
/// A giant that quickens every forty seconds, and the party's arrows grow stronger with it. Its parts guard it until the last one breaks.
/// Below a fifth of its health it repeats its third skill to the end.
/// </summary>
public sealed class Mon00005 : BossScript
{
    private const int BossbuffLastSkill = 31049, BossbuffDefenceUp = 31050, BossbuffDmgUp = 31051, PhaseBuff = 31012;
    private const int PhaseMs = 40000, LastSkillHealth = 19;

    private static readonly (int Speed, int SkyBox, float AngrySecs, float SkillCoolTime)[] Phases =
    [
        (100, 0, 3.5f, 10),
        (110, 2, 4.05f, 9),
        (120, 3, 3.6f, 8.8f),
        (135, 4, 3.15f, 7.7f),
    ];

    private readonly Queue<int> Skill = [];
    private int Phase;

    /// <summary>The next phase is due.</summary>
    private bool PhaseSwitch;
    private bool LastSkill;

    private float SkillCoolTime => Phases[Phase].SkillCoolTime;

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 1, cancelPause: 6);
        MActionAngryAnimation(Phases[0].AngrySecs);
        After(timer: 0, PhaseMs, CallNextPhase);
        MActionGiveBuff(BossbuffDefenceUp);
    }

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        // Called for each part that breaks; only the one that brings the count to 0 takes the
        // guard away.
        if (MGetPartsCount() > 0) return;
        MActionRemoveBuffById(BossbuffDefenceUp);
        MActionSpeech(DropsItsGuard);
    }

    /// <summary>
    /// Makes up for the phases so far: none in the first, three in the last.
    /// </summary>
    public override void CallbackPlayerRevival(long playerId) => GiveThoseWithout(BossbuffDmgUp, times: Phase);

    protected override void Act()
    {
        if (LastSkill)
        {
            CastAtAll(3, SkillCoolTime);
            MActionSpeech(HoldOnToYourSaddle);
            GiveParty(BossbuffLastSkill);
            return;
        }
        if (MGetPerHP() <= LastSkillHealth)
        {
            MActionChangeSkyBox(4);
            MActionSpeech(PutsAllIntoThis);
            MActionAngryAnimation(3.5f);
            LastSkill = true;
        }
        // Also reached in the step that sets LastSkill, so a phase already due is still carried
        // out then.
        if (PhaseSwitch) PhaseChange();
        // The row leaves out slot 3, which is kept for the end.
        if (!IsBusy) Attack(Next(Skill, 2, 1, 2, 4));
    }

    private void Attack(int slot)
    {
        // Only slot 2 aims at a single rider: half the time at the one who has done least damage,
        // otherwise at the current target.
        if (slot != 2) CastAtAll(slot, SkillCoolTime);
        else if (Chance(50)) CastAt(MGetSlotId_LowestDam(), slot, SkillCoolTime);
        else CastAtTarget(slot, SkillCoolTime);
    }

    private void CallNextPhase()
    {
        // Stops the timer at the last phase, which also keeps Phase within the table. With prompt
        // changes the flag is set at 40, 80 and 120 seconds, and the call at 160 ends it.
        if (Phase == Phases.Length - 1) return;
        PhaseSwitch = true;
        After(timer: 0, PhaseMs, CallNextPhase);
    }

    private void PhaseChange()
    {
        PhaseSwitch = false;
        var phase = Phases[++Phase];
        // Uses timer 1, since timer 0 is counting towards the next phase.
        After(timer: 1, 2000, () =>
        {
            MActionSpeech(BothStrikeHarder);
            MActionGiveBuff(PhaseBuff);
            GiveParty(BossbuffDmgUp);
        });
        MActionSpeed(phase.Speed);
        MActionChangeSkyBox(phase.SkyBox);
        MActionAngryAnimation(phase.AngrySecs);
    }
}
