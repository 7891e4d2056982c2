namespace Game.Battle;

/// <summary>A giant that may greet the rider, and then uses its first skill every other time.</summary>
public abstract class AlternatingBoss(Speech greeting, int greetingPercent) : BossScript
{
    protected const float Rest = 9;

    /// <summary>The first skill was the last to be picked.</summary>
    private bool Skill1OnOff;

    public sealed override void OnBattleStart()
    {
        Begin(loopPeriod: 1, cancelPause: 9);
        MActionAngryAnimation(3);
        After(timer: 1, 1500, () => MaybeSay(greeting, greetingPercent));
    }

    protected abstract void UseFirstSkill();

    /// <returns>False when it has picked none, and wants another draw.</returns>
    protected abstract bool UseOtherSkill(int draw);

    protected override void Act()
    {
        Skill1OnOff = !Skill1OnOff;
        if (Skill1OnOff) UseFirstSkill();
        else if (!UseOtherSkill(CRandom100())) Skill1OnOff = true;
    }

    /// <returns>The slot, after its speech has had its chance.</returns>
    protected int Announce(int slot, Speech speech, int percent = 100)
    {
        MaybeSay(speech, percent);
        return slot;
    }
}
