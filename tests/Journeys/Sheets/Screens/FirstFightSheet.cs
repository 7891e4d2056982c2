namespace Journeys;

/// <summary>The first fight, a moment after it began.</summary>
public sealed class FirstFightSheet : Sheet
{
    public override IEnumerator Show()
    {
        yield return Stage.FirstFight();
        yield return Wait.Seconds(1.5f);
    }
}
