/*
 * Offers speed functions from the engine's tests as measurements. Each sealed class passes a name,
 * unit, limit and function to the base, which answers Measurement's properties from them.
 */
using Engine.Tests;

namespace Journeys;

public abstract class CoreSpeed(string name, string unit, double limit, Func<double> take) : Measurement
{
    public override string Name => name;
    public override string Unit => unit;
    public override double Limit => limit;
    /// <summary>
    /// The function runs at each Take and not when the object is made; its result must already be
    /// in the stated unit.
    /// </summary>
    public override double Take() => take();
}

public sealed class CrowdFrame() : CoreSpeed("frame of 9,000 working components", "ms", 2, Speed.Frame);
public sealed class CrowdGarbage() : CoreSpeed("garbage of that frame", "bytes", 0, Speed.FrameGarbage);
public sealed class TemplateCopy() : CoreSpeed("copy of 100 objects", "ms", 1, Speed.Copy);
public sealed class ScreenCopy() : CoreSpeed("copy of a screen of 100 objects", "ms", 1, Speed.CopyScreen);
public sealed class RayCast() : CoreSpeed("ray among 400 colliders", "microseconds", 20, Speed.Ray);
public sealed class LabelAgain() : CoreSpeed("a label laid out with a text that it had before", "microseconds", 5, Speed.LabelAgain);
