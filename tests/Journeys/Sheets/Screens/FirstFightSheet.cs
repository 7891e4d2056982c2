namespace Journeys;

/// <summary>The first fight, a moment after it began; reached the way that a new player takes.</summary>
public sealed class FirstFightSheet : Sheet
{
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        yield return Wait.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
        yield return Wait.Seconds(1.5f);
    }
}
