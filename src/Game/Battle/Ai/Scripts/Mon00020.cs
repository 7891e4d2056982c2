namespace Game.Battle;

using static Speech;

/// <summary>A giant that roars between its skills. Each part that breaks heals the party, the last ones most.</summary>
public sealed class Mon00020(int HealBuff_1st, int HealBuff_2nd, int HealBuff_3rd) : ActionStackBoss<Mon00020.Deed>
{
    public enum Deed { Roar, Skill1, Skill2, Skill3, Skill4 }

    protected override IEnumerable<Deed> ActionStack => [Deed.Roar, Deed.Skill2, Deed.Skill2, Deed.Roar, Deed.Skill3, Deed.Skill4];

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 0.5f, cancelPause: 7);
        MActionAngryAnimation(3.5f);
        MActionSpeech(YouAreOnItsLand);
        Actions.Add(Deed.Skill1);
    }

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status) =>
        GiveParty(MGetPartsCount() switch { 4 => HealBuff_1st, 3 or 2 => HealBuff_2nd, _ => HealBuff_3rd });

    protected override void MonAction(Deed deed)
    {
        switch (deed)
        {
            case Deed.Roar:
                MActionAngryAnimation(5.5f);
                break;
            case Deed.Skill1:
                MActionSpeech(HereItComes);
                CastAtAll(1, rest: 5.5f);
                break;
            case Deed.Skill2:
                if (CRandom100() is > 30 and var draw) MActionSpeech(draw > 65 ? WatchForItsMark : GathersForABlow);
                CastAtAll(2, rest: 6.5f);
                break;
            case Deed.Skill3:
                CastAtAll(3, rest: 8);
                break;
            case Deed.Skill4:
                MaybeSay(RearsUp, percent: 50);
                CastAtAll(4, rest: 8);
                break;
        }
    }
}
