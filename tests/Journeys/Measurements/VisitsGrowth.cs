namespace Journeys;

/// <summary>What is still in use after each round through the lobby's screens; the first two rounds load what stays.</summary>
public sealed class VisitsGrowth() : Measurement("growth of living memory over ten visits to every lobby screen", "MB", 1)
{
    private const int Rounds = 10;

    public override double Take()
    {
        var readings = new List<double>();
        Stage.InWindow("", Steps());
        return readings.Count == Rounds ? readings[^1] - readings[1] : double.PositiveInfinity;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return new LobbyPlaceOnlineSheet().Show();
            for (var round = 0; round < Rounds; round++)
            {
                foreach (var screen in ScreenOpenings.Screens) yield return ScreenOpenings.Visit(screen, []);
                yield return Wait.RealSeconds(0.5f);
                readings.Add(GC.GetTotalMemory(true) / (1024d * 1024));
            }
        }
    }
}
