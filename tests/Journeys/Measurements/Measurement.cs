namespace Journeys;

/// <summary>
/// One line of <c>./test bench</c>. Found by itself: make a class, and it is measured, in a process of its own.
/// </summary>
/// <param name="limit">What it must not exceed.</param>
public abstract class Measurement(string name, string unit, double limit)
{
    public string Name => name;
    public string Unit => unit;
    public double Limit => limit;
    /// <summary>See <see cref="OwnProcess"/>.</summary>
    public virtual bool HasCard => false;

    public abstract double Take();
}
