namespace Engine.Tests;

public sealed class MathsTests
{
    private readonly Random random = new(1);
    private float Any() => (float)(random.NextDouble() * 2000 - 1000);

    private static void Near(Vec3 expected, Vec3 actual, float most = 1e-3f) =>
        Assert.True(Vec3.Distance(expected, actual) < most, $"{actual} in place of {expected}");

    [Fact]
    public void Turns_follow_the_left_handed_rules()
    {
        Near(new(0.866f, -0.5f, 0), Quat.FromEuler(30, 90, 0) * Vec3.Forward);
        foreach (var (set, read) in ((Vec3, Vec3)[])[(new(-10, 0, 0), new(350, 0, 0)), (new(20, 200, 300), new(20, 200, 300)),
            (new(90, 30, 0), new(90, 30, 0)), (default, default)])
            Near(read, Quat.FromEuler(set).Euler, 0.05f);
        Near(Vec3.Right, Quat.Look(Vec3.Right) * Vec3.Forward);
        Near(Vec3.Up, Quat.Look(Vec3.Up, Vec3.Up) * Vec3.Forward);
        Near(Vec3.Forward, Quat.Look(Vec3.Zero) * Vec3.Forward);
        Near(Vec3.Forward, Quat.Between(Vec3.Right, -Vec3.Right) * Vec3.Forward);
        for (var i = 0; i < 1000; i++)
        {
            Vec3 a = new(Any(), Any(), Any()), b = new(Any(), Any(), Any());
            Near(b.Normalised, Quat.Between(a, b) * a.Normalised);
            Near(a.Normalised, Quat.Look(a, b) * Vec3.Forward);
            var turn = Quat.Look(a, b);
            Near(turn * Vec3.Up, Quat.FromEuler(turn.Euler) * Vec3.Up, 1e-2f);
        }
    }

    [Fact]
    public void Ends_are_exact_and_never_passed()
    {
        for (var i = 0; i < 1000; i++)
        {
            float a = Any(), b = Any();
            Assert.Equal(b, Engine.Maths.Lerp(a, b, 1));
            Assert.Equal(b, Engine.Maths.Lerp(a, b, 2));
            Vec3 from = new(a, b, Any()), to = new(b, a, Any());
            Assert.True(Vec3.Slerp(from, to, 1).Equals(to) && Vec3.MoveTowards(from, to, 9999).Equals(to)
                && Vec3.RotateTowards(from, to, 4, 9999).Equals(to));
            Assert.Equal(0.1f, Vec3.Angle(from, Vec3.RotateTowards(from, to, 0.1f * Engine.Maths.Radians, 0)), 0.02f);
        }
        Assert.Equal((350, 10, -20), ((int)Engine.Maths.LerpAngle(10, 330, 0.5f) + 360, (int)Engine.Maths.AngleBetween(350, 0),
            (int)Engine.Maths.AngleBetween(10, 350)));
        Assert.Equal((2, 2, -4), (Engine.Maths.Round(1.5f), Engine.Maths.Round(2.5f), Engine.Maths.Round(-3.5f)));
        Assert.Equal((1f, 3f, 1f), (Engine.Maths.Repeat(-3, 4), Engine.Maths.PingPong(3, 4), Engine.Maths.PingPong(7, 4)));
        Assert.True(new Vec3(1, 1, 1) == new Vec3(1.000005f, 1, 1) && new Vec3(1, 1, 1) != new Vec3(1.00002f, 1, 1));
    }

    [Fact]
    public void Curves_are_exact_at_their_keys()
    {
        var curve = Curve.Parse("0 0; 0.6 1.1 0 0; 1 1");
        Assert.Equal([0f, 1.1f, 1f, 1f, 0f], new[] { 0, 0.6f, 1, 5, -1 }.Select(curve.At));
        Assert.Equal(0.25f, Curve.Straight(0, 0, 2, 1).At(0.5f));
        Assert.InRange(curve.At(0.5f), 1.0f, 1.1f);
        Assert.Equal((1f, true, 0f), (curve.Duration, new Curve().IsEmpty, new Curve().At(3)));
        Assert.Throws<FormatException>(() => Curve.Parse("1 0; 0 1"));
    }
}
