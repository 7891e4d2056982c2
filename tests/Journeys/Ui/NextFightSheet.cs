/*
 * Begins the stage that is next for the rider and holds the picture until the battle has run for
 * 2.5 seconds. The sheets below differ only in LastStage, which decides the map.
 */
namespace Journeys;

/// <summary>A fight as it begins, with its map and its light.</summary>
public abstract class NextFightSheet : SeasonedSheet
{
    protected override IEnumerator ShowNext()
    {
        // Thrown on, as the wait below would not end without a battle.
        StageStart.Begin(StageStart.Next, failure => throw failure);
        yield return Wait.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
        yield return Wait.Seconds(2.5f);
    }
}

public sealed class CrossingSheet : NextFightSheet
{
    protected override int LastStage => 9;
}

public sealed class PinesSheet : NextFightSheet
{
    protected override int LastStage => 11;
}

public sealed class DenSheet : NextFightSheet
{
    protected override int LastStage => 19;
}
