namespace Game.Battle;

/// <summary>A giant whose rage is woken by whoever interrupts its skills.</summary>
public sealed class Mon00009 : AIMonsterBehavoiur
{
    private const int GreetingTimer = 1, CalmingTimer = 2;
    private const int AngryMs = 20000, AngrySpeed = 150, AngrySkyBox = 4, AngryBuff = 31015;
    private const float RestSecs = 9;

    /// <summary>The first skill comes every other time.</summary>
    private bool wasFirstSkill;
    private bool isAngry;

    public override void OnBattleStart()
    {
        CSetRunLoopByTime(1);
        MActionAngryAnimation(3);
        CActionTimer(GreetingTimer, 1500);
        CSetDelayTimeAfterCancelSkill(9);
    }

    public override void CallbackSkillCancel(long sourceId, long skillIndex)
    {
        if (isAngry) return;
        isAngry = true;
        CActionTimer(CalmingTimer, AngryMs);
        MActionSpeed(AngrySpeed);
        MActionChangeSkyBox(AngrySkyBox);
        MActionGiveBuff(AngryBuff);
    }

    protected override void CallbackTimer(int idx)
    {
        if (idx == GreetingTimer) Say(23, 50);
        else
        {
            isAngry = false;
            MActionSpeed(100);
            MActionChangeSkyBox(0);
            MActionRemoveBuffById(AngryBuff);
        }
    }

    protected override void RunLoop()
    {
        if (MIsOnSkill() || MIsOnAnimation()) return;
        wasFirstSkill = !wasFirstSkill;
        var (slot, speech, percent) = !wasFirstSkill ? CRandom100() switch { <= 40 => (2, 14, 10), <= 75 => (3, 16, 100), _ => (4, 15, 100) } : (1, 13, 10);
        Say(speech, percent);
        Attack(slot, RestSecs, isAngry && slot > 1 ? 0.9 : 1);
    }

    private void Say(int speech, int percent)
    {
        if (CRandom100() <= percent) MActionSpeech(speech);
    }
}
