namespace Engine;

/// <summary>A number over time: exact at its keys, constant before the first and after the last, cubic by the slopes between them.</summary>
[Filled]
public sealed class Curve
{
    public struct Key(float time, float value)
    {
        public float Time = time, Value = value;
        /// <summary>Slopes on both sides; none means a straight line.</summary>
        public float? In, Out;
    }

    public Curve(params Key[] keys) => Keys = [.. keys];
    public List<Key> Keys { get; }
    public float Duration => Keys.Count == 0 ? 0 : Keys[^1].Time;
    public bool IsEmpty => Keys.Count == 0;
    public float At(float time) => throw new NotImplementedException();
    public static Curve Straight(float fromTime, float from, float toTime, float to) => new(new(fromTime, from), new(toTime, to));
    /// <summary>"time value [slope in, out]; ..."</summary>
    public static Curve Parse(string keys) => throw new NotImplementedException();
}
