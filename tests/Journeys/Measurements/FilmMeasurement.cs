/*
 * Fights stage 80 with its cut scenes switched on and records the work of each frame for as long
 * as the ending panel exists. Take sorts these readings, prints the longest, and returns the one
 * at 95 percent.
 */
namespace Journeys;

/// <summary>The film at the road's end, in the window: no frame of it may be late.</summary>
public sealed class HomecomingFrame() : Measurement("frame of the film at the road's end (95 of 100)", "ms", 33)
{
    public override double Take()
    {
        var readings = new List<double>();
        Stage.InWindow("", Steps());
        readings.Sort();
        Console.WriteLine($"{readings.Count} frames, the longest {readings[^1]:0} and {readings[^4]:0} ms");
        return readings[readings.Count * 95 / 100];

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return Stage.EnterGame();
            new OfflineProxyBattleLoader { StageId = 80, CutScenes = 1 }.Begin();
            yield return Wait.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
            // With one point of health left the fight is soon over and the film can begin.
            Cache.Room.Enemy!.Status!.health = 1;
            AutoAttack.I.PlayAutoAttack(true);
            yield return FightMeasurement.Aim(() => Scenes.First<EndingPanel>());
            // Set only once the panel is there, so the fight's own frames stay out.
            World.Current.Worked = seconds => readings.Add(seconds * 1000);
            yield return Wait.Until(() => !Scenes.First<EndingPanel>());
        }
    }
}
