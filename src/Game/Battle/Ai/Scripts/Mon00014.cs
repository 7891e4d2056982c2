namespace Game.Battle;

using static Speech;

/// <summary>A giant that needs longer for its next great skill with every hit on a weak point.</summary>
public sealed class Mon00014() : AlternatingBoss(greeting: HasSeenYou, greetingPercent: 10)
{
    private const int SecsPerHit = 2;

    private int WeakCount;

    public override void CallbackWeakPointHit(long sourceId, int weakIndex)
    {
        // What it winds up already is not delayed any more: whoever hits it then would not see what for.
        if (WeakCount++ == 0) MActionSpeech(NextBlowTakesLonger);
    }

    protected override void UseFirstSkill() => CastAtTargetFor(Announce(1, TakesADeepBreath, percent: 10), MGetCastingTime(1), busy: 9);

    protected override bool UseOtherSkill(int draw)
    {
        var slot = draw switch
        {
            <= 35 => Announce(2, LooksForEasyPrey, percent: 10),
            <= 70 => Announce(3, HitTheMarkFirst),
            _ => Announce(4, GathersAllItsStrength),
        };
        var casting = MGetCastingTime(slot) + WeakCount * SecsPerHit;
        WeakCount = 0;
        CastAtTargetFor(slot, casting, casting + Rest);
        return true;
    }
}
