using System.Globalization;

namespace Engine;

/// <summary>
/// A number over time, such as the easing of a tween: exact at its keys, constant before the first and after the last, cubic by the slopes
/// between them.
/// </summary>
[Filled]
public sealed class Curve
{
    public struct Key(float time, float value)
    {
        public float Time = time, Value = value;
        /// <summary>Slopes on both sides; none means a straight line.</summary>
        public float? In, Out;
    }

    public Curve() => Keys = [];
    public Curve(params Key[] keys) => Keys = [.. keys];

    /// <summary>In the order of time.</summary>
    [field: Filled]
    public List<Key> Keys { get; }
    public float Duration => Keys.Count == 0 ? 0 : Keys[^1].Time;
    public bool IsEmpty => Keys.Count == 0;

    public float At(float time)
    {
        var next = 0;
        while (next < Keys.Count && Keys[next].Time <= time)
            next++;
        if (next == 0)
            return Keys.Count == 0 ? 0 : Keys[0].Value;
        var a = Keys[next - 1];
        if (next == Keys.Count || a.Time == time)
            return a.Value;

        var b = Keys[next];
        float span = b.Time - a.Time, t = (time - a.Time) / span;
        if (a.Out == null && b.In == null)
            return Maths.Lerp(a.Value, b.Value, t);
        var straight = (b.Value - a.Value) / span;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * (a.Out ?? straight)
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * (b.In ?? straight);
    }

    public static Curve Straight(float fromTime, float from, float toTime, float to) => new(new(fromTime, from), new(toTime, to));

    /// <summary>"time value [slope in, out]; ..."</summary>
    public static Curve Parse(string keys)
    {
        var curve = new Curve();
        foreach (var key in keys.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var numbers = key.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
                .Select(n => float.Parse(n, CultureInfo.InvariantCulture)).ToArray();
            if (numbers.Length is not (2 or 4))
                throw new FormatException($"'{key}' is no key of a curve: it needs a time and a value, and may have two slopes");
            if (numbers[0] < curve.Duration)
                throw new FormatException($"the key '{key}' stands behind a later one");
            var found = new Key(numbers[0], numbers[1]);
            if (numbers.Length == 4) (found.In, found.Out) = (numbers[2], numbers[3]);
            curve.Keys.Add(found);
        }
        return curve;
    }
}
