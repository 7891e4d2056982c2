namespace Game.Battle;

using static Speech;

/// <summary>A giant that flies into a rage after three skills, and strikes in flurries until a part of it is broken.</summary>
public sealed class Mon00010 : ActionStackBoss<Mon00010.Deed>
{
    public enum Deed { CalmDown, Skill2, Skill3, Skill4, Rage, QuickSkill1, QuickSkill2, Pant }

    private const float SkillCoolTime = 10;
    private const int AngryBuff = 31032;
    private const int UsualSky = 0, RedSky = 4, UsualPace = 100, AngryPace = 200;

    private static readonly Deed[] Flurry = [Deed.QuickSkill1, Deed.QuickSkill2, Deed.QuickSkill1, Deed.QuickSkill2, Deed.Pant];

    private bool Angry, isToCalmDown;

    protected override IEnumerable<Deed> ActionStack =>
        [Deed.CalmDown, Deed.Skill3, Deed.Skill2, Deed.Skill4, Deed.Rage, .. Enumerable.Repeat(Flurry, 10).SelectMany(deeds => deeds)];

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 1, cancelPause: 6);
        MActionAngryAnimation(3.5f);
        MActionSpeech(IsAwake);
    }

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        if (!Angry)
        {
            MActionSpeech(ShakesWithFury);
            return;
        }
        Actions.Clear();
        (Angry, isToCalmDown) = (false, true);
    }

    protected override void MonAction(Deed deed)
    {
        switch (deed)
        {
            case Deed.Skill2:
                CastAtFor(MGetSlotId_LowestHp(), 2, busy: 5);
                break;
            case Deed.Skill3:
                CastAtAll(3, SkillCoolTime);
                MActionSpeech(StopItOrSitItOut);
                break;
            case Deed.Skill4:
                CastAtTarget(4, SkillCoolTime);
                MActionSpeech(HasChosenOneOfYou);
                break;
            case Deed.Rage:
                After(timer: 0, 1500, TurnAngry);
                MActionAngryAnimation(3.5f);
                MActionChangeSkyBox(RedSky);
                MActionSpeed(AngryPace);
                MActionSpeech(MGetPartsCount() > 0 ? BreakAPart : HoldOn);
                break;
            case Deed.QuickSkill1:
                CastAtAllFor(1, busy: 2.5f);
                break;
            case Deed.QuickSkill2:
                CastAtAllFor(2, busy: 3.5f);
                break;
            case Deed.Pant:
                MActionStunAnimation(8);
                MActionSpeech(NowIsYourChance);
                break;
            case Deed.CalmDown when isToCalmDown:
                isToCalmDown = false;
                MActionRemoveBuffById(AngryBuff);
                MActionChangeSkyBox(UsualSky);
                MActionSpeed(UsualPace);
                MActionStunAnimation(5);
                MActionSpeech(HoldsStill);
                break;
        }
    }

    private void TurnAngry()
    {
        Angry = true;
        MActionGiveBuff(AngryBuff);
    }
}
