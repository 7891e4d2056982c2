namespace Game.Support;

/// <summary>Counts frames, and twice a second says how many a second there are.</summary>
public sealed class FrameMeter
{
    private const float Period = 0.5f;

    private double last = double.NegativeInfinity, end;
    private int frames;

    /// <summary>Frames a second.</summary>
    public float Rate { get; private set; }

    /// <summary>For every frame. After a pause or a load the reading begins anew, or it would be far too low.</summary>
    /// <param name="now">Seconds of real time.</param>
    /// <returns>True when there is a new reading.</returns>
    public bool Count(double now)
    {
        var isLate = now - last > Period;
        last = now;
        if (isLate) (frames, end) = (0, now + Period);
        else frames++;
        if (isLate || now < end) return false;
        (Rate, frames, end) = (frames / Period, 0, end + Period);
        return true;
    }
}
