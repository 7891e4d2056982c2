/*
 * Binds benchmark functions from the test projects to a name, unit and limit, so that they run as
 * measurements. The base class returns what the function gives without converting it, so the unit
 * named must be the one the function delivers. The shot measurements wrap their bench in a lambda
 * to pick one figure out of its result.
 */
using Engine.Tests;
using Game.Tests.Battle;
using Game.Tests.Net;

namespace Journeys;

/// <summary>What a piece of code costs by itself, without a game around it.</summary>
public abstract class CodeSpeed(string name, string unit, double limit, Func<double> take) : Measurement(name, unit, limit)
{
    public override double Take() => take();
}

public sealed class CrowdFrame() : CodeSpeed("frame of 9,000 working components", "ms", 2, Speed.Frame);
/// <summary>
/// The limit of 0 means that a frame of these components is to allocate nothing.
/// </summary>
public sealed class CrowdGarbage() : CodeSpeed("garbage of that frame", "bytes", 0, Speed.FrameGarbage);
public sealed class TemplateCopy() : CodeSpeed("copy of 100 objects", "ms", 1, Speed.Copy);
public sealed class ScreenCopy() : CodeSpeed("copy of a screen of 100 objects", "ms", 1, Speed.CopyScreen);
public sealed class RayCast() : CodeSpeed("ray among 400 colliders", "microseconds", 20, Speed.Ray);
public sealed class LabelAgain() : CodeSpeed("a label laid out with a text that it had before", "microseconds", 5, Speed.LabelAgain);

public sealed class CallInProcess() : CodeSpeed("a call answered in process", "microseconds", 30, CallSpeed.Call);
public sealed class ShotInProcess() : CodeSpeed("a shot told in process", "microseconds", 30, CallSpeed.Shot);
public sealed class PacketWay() : CodeSpeed("a packet of 1 KB framed, encrypted and heard", "microseconds", 60, PacketSpeed.Notice);
public sealed class QuietPump() : CodeSpeed("the network's frame with nothing to do", "microseconds", 20, PacketSpeed.IdlePump);

/// <summary>
/// The bench yields time and garbage together. This class keeps the time, and the garbage
/// measurement runs the bench again for itself.
/// </summary>
public sealed class ShotTime()
    : CodeSpeed("a shot between two riders with ten special options each", "microseconds", 100, () => ShotBench.Measure().Microseconds);
/// <summary>
/// Dividing by 1024 brings the bytes to the unit of the limit: 2048 bytes read as 2 KB.
/// </summary>
public sealed class ShotGarbage()
    : CodeSpeed("garbage of a shot with ten special options on each side", "KB", 4, () => ShotBench.Measure().Bytes / 1024);
