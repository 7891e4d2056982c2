namespace Game.Battle;

/// <summary>A giant that needs longer for its next great skill with every hit on a weak point.</summary>
public sealed class Mon00014() : AlternatingBoss(greeting: 7, greetingPercent: 10)
{
    private const int SecsPerHit = 2;

    private int WeakCount;

    public override void CallbackWeakPointHit(long sourceId, int weakIndex)
    {
        // What it winds up already is not delayed any more: whoever hits it then would not see what for.
        if (WeakCount++ == 0) MActionSpeech(63);
    }

    protected override void UseFirstSkill() => CastAtTargetFor(Announce(1, speech: 8, percent: 10), MGetCastingTime(1), busy: 9);

    protected override bool UseOtherSkill(int draw)
    {
        var slot = draw switch
        {
            <= 35 => Announce(2, speech: 9, percent: 10),
            <= 70 => Announce(3, speech: 43),
            _ => Announce(4, speech: 11),
        };
        var casting = MGetCastingTime(slot) + WeakCount * SecsPerHit;
        WeakCount = 0;
        CastAtTargetFor(slot, casting, casting + Rest);
        return true;
    }
}
