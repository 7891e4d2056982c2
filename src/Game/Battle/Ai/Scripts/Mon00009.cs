namespace Game.Battle;

using static Speech;

/// <summary>A giant whose rage is woken by whoever interrupts its skills.</summary>
public sealed class Mon00009() : AlternatingBoss(greeting: InterruptedItRages, greetingPercent: 50)
{
    private const int AttackSpeed = 150, AngryTime = 20000, AngryBuff = 31015;

    private bool AngrySwitch;

    public override void CallbackSkillCancel(long sourceId, long skillIndex)
    {
        if (AngrySwitch) return;
        AngrySwitch = true;
        After(timer: 2, AngryTime, CalmDown);
        MActionSpeed(AttackSpeed);
        MActionChangeSkyBox(4);
        MActionGiveBuff(AngryBuff);
    }

    protected override void UseFirstSkill() => CastAtTarget(Announce(1, GathersForABlow, percent: 10), Rest);

    protected override bool UseOtherSkill(int draw)
    {
        var slot = draw switch
        {
            <= 40 => Announce(2, GathersForABlow, percent: 10),
            <= 75 => Announce(3, StopItOrSitItOut),
            _ => Announce(4, StopThisOne),
        };
        CastAtTarget(slot, Rest, AngrySwitch ? 0.9 : 1);
        return true;
    }

    private void CalmDown()
    {
        AngrySwitch = false;
        MActionSpeed(100);
        MActionChangeSkyBox(0);
        MActionRemoveBuffById(AngryBuff);
    }
}
