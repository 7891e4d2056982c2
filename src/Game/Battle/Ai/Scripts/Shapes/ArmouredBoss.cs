namespace Game.Battle;

using static Speech;

/// <summary>
/// A giant in five layers of armour, which it loses with its parts; bare, it enters a quicker second phase. When two of its skills have
/// not been broken off, it answers with its last one. Its third skill poisons while it is wound up.
/// </summary>
/// <param name="firstLayerMs">When it puts on the first layer.</param>
/// <param name="nextLayerMs">From one layer to the next.</param>
public abstract class ArmouredBoss(int firstLayerMs, int nextLayerMs) : BossScript
{
    protected const int Phase2PartyBuff = 31041;
    private const int FirstDefensiveBuffId = 31035, Layers = 5, CastingBuff = 31032, Phase2Buff = 31033;
    private const int WipeOutCount = 2;

    private readonly Queue<int> Skill = [];
    private float SkillCoolTime = 10;
    private bool isPhase2;

    /// <summary>The second phase has begun, but has not been shown yet.</summary>
    private bool PhaseStart2;

    /// <summary>A skill is being wound up that counts towards the last one, unless it is broken off.</summary>
    private bool SkillCancelCheck;
    private int SkillCancelCount;
    private bool DotSkillCastingCheck;

    protected static IEnumerable<int> DefensiveBuffs => Enumerable.Range(FirstDefensiveBuffId, Layers);

    /// <summary>The layers that it has yet to lose.</summary>
    protected Queue<int> BossDefensiveBuffRemovingList { get; } = new(DefensiveBuffs);

    protected bool IsPhase2UnderWay => isPhase2 && !PhaseStart2;

    public override void OnBattleStart()
    {
        After(timer: 0, firstLayerMs, () => BossGetDefensiveBuff(0));
        Begin(loopPeriod: 1, cancelPause: 10);
        MActionAngryAnimation(3);
        MActionSpeech(RoofWillFall);
    }

    public override void CallbackSkillCancel(long sourceId, long skillIndex)
    {
        if (SkillCancelCheck) MActionRemoveBuffById(CastingBuff);
        SkillCancelCheck = false;
        if (DotSkillCastingCheck && TakePoison()) DotSkillCastingCheck = false;
    }

    public override void CallbackMonsterDie(long playerId) => MActionSpeed(100);

    protected abstract void GivePoison();

    /// <returns>Whether that is done with for this skill.</returns>
    protected abstract bool TakePoison();

    protected abstract void GivePhase2Buff();

    protected void BeginPhase2()
    {
        Skill.Clear();
        isPhase2 = PhaseStart2 = true;
    }

    protected override void Act()
    {
        if (PhaseStart2) ShowPhase2();
        else if (SkillCancelCount == WipeOutCount) WipeOut();
        else Attack(Next(Skill, 2, isPhase2 ? 4 : 1, 3));
    }

    private void BossGetDefensiveBuff(int layer)
    {
        MActionGiveBuff(FirstDefensiveBuffId + layer);
        if (layer + 1 < Layers) After(timer: 0, nextLayerMs, () => BossGetDefensiveBuff(layer + 1));
    }

    private void ShowPhase2()
    {
        (PhaseStart2, SkillCoolTime) = (false, 7);
        MActionSpeech(Chance(50) ? PlatesAreOff : AwakeAndBurning);
        MActionGiveBuff(Phase2Buff);
        MActionChangeSkyBox(4);
        MActionAngryAnimation(4);
        MActionSpeed(150);
        GivePhase2Buff();
    }

    private void WipeOut()
    {
        CastAtAll(4, rest: 7);
        SkillCancelCount = 0;
        for (var i = 0; i < WipeOutCount; i++) MActionRemoveBuffById(CastingBuff);
    }

    private void Attack(int slot)
    {
        if (slot > 2) MaybeSay(slot == 3 ? BreathIsPoison : LookOutAbove, percent: 49);
        CastAtAll(slot, SkillCoolTime);
        if (slot == 3)
        {
            DotSkillCastingCheck = true;
            GivePoison();
            AfterCasting(timer: 2, slot, () => DotSkillCastingCheck = false);
        }
        if (slot != 4) Count(slot);
    }

    private void Count(int slot)
    {
        MActionGiveBuff(CastingBuff);
        SkillCancelCheck = true;
        AfterCasting(timer: 1, slot, () =>
        {
            if (SkillCancelCheck) SkillCancelCount++;
            SkillCancelCheck = false;
        });
    }
}
