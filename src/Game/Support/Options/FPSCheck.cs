namespace Game.Support;

/// <summary>Watches for a while how fast the game is drawn, and lowers its picture on a device that is too slow.</summary>
public sealed class FPSCheck : ComponentSingleton<FPSCheck>
{
    private const float LowestMean = 25, Lowest = 5;

    private readonly FrameMeter meter = new();
    private readonly List<float> readings = [];
    private int wanted;

    public bool IsCheck { get; private set; }

    /// <summary>One that runs already goes on.</summary>
    /// <param name="count">Readings, of half a second each.</param>
    public void StartCheck(int count)
    {
        if (IsCheck) return;
        readings.Clear();
        (wanted, IsCheck) = (count, true);
    }

    /// <summary>Judges by what has been read so far.</summary>
    public void Stop()
    {
        if (IsCheck && readings.Count > 0 && (readings.Average() < LowestMean || readings.Min() < Lowest))
        {
            OptionInfo.I.LowSetting();
            // Only the first battle measures: the next start has to know.
            OptionInfo.I.Save(false, false);
        }
        IsCheck = false;
    }

    protected override void OnFrame() => Count(Clock.RealNow);

    internal void Count(double now)
    {
        if (!IsCheck || !meter.Count(now)) return;
        readings.Add(meter.Rate);
        if (readings.Count >= wanted) Stop();
    }
}
