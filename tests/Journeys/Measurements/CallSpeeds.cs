/*
 * Offers speed functions from the network tests as measurements in microseconds. Each sealed class
 * hands a name, a limit and a function to the shared base, whose Take runs that function and
 * returns its result unconverted.
 */
using Game.Tests.Net;

namespace Journeys;

public abstract class CallMeasurement(string name, double limit, Func<double> take) : Measurement
{
    public override string Name => name;
    public override string Unit => "microseconds";
    public override double Limit => limit;
    public override double Take() => take();
}

public sealed class CallInProcess() : CallMeasurement("a call answered in process", 30, CallSpeed.Call);
public sealed class ShotInProcess() : CallMeasurement("a shot told in process", 30, CallSpeed.Shot);
public sealed class PacketWay() : CallMeasurement("a packet of 1 KB framed, encrypted and heard", 60, PacketSpeed.Notice);
public sealed class QuietPump() : CallMeasurement("the network's frame with nothing to do", 20, PacketSpeed.IdlePump);
