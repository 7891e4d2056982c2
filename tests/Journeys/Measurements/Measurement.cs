namespace Journeys;

/// <summary>
/// One line of <c>./test bench</c>. Found by itself: make a class, and it is measured, in a process of its own.
/// </summary>
public abstract class Measurement
{
    public abstract string Name { get; }
    public abstract string Unit { get; }
    /// <summary>What it must not exceed.</summary>
    public abstract double Limit { get; }
    public abstract double Take();
}
