using Game.Tests.Battle;

namespace Journeys;

public sealed class ShotTime() : CallMeasurement("a shot between two riders with ten special options each", 100, () => ShotBench.Measure().Microseconds);

public sealed class ShotGarbage : Measurement
{
    public override string Name => "garbage of a shot with ten special options on each side";
    public override string Unit => "KB";
    public override double Limit => 4;
    public override double Take() => ShotBench.Measure().Bytes / 1024;
}
