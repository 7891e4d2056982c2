namespace Engine;

internal enum Wave { Struck, Sine, Triangle, Saw, Square }

/// <summary>The oscillators, shapes of tones: simple ones by their phase, struck things by the partials that ring in them.</summary>
internal static class Waves
{
    /// <param name="Ratio">Times the pitch.</param>
    /// <param name="Fall">Times the speed at which the whole dies away.</param>
    internal readonly record struct Partial(float Ratio, float Gain, float Fall);

    private static readonly Dictionary<string, Partial[]> struck = new()
    {
        ["bell"] = [new(0.5f, 0.35f, 0.7f), new(1, 1, 1), new(1.19f, 0.4f, 1.3f), new(2, 0.55f, 1.7f),
            new(2.74f, 0.25f, 2.6f), new(4.07f, 0.14f, 4)],
        ["glass"] = [new(1, 1, 1), new(2.32f, 0.35f, 2), new(4.25f, 0.2f, 3.5f), new(6.63f, 0.1f, 6)],
        ["wood"] = [new(1, 1, 1), new(3.93f, 0.4f, 4), new(9.2f, 0.12f, 9)],
        ["metal"] = [new(1, 1, 1), new(1.41f, 0.7f, 1.1f), new(2.09f, 0.6f, 1.4f), new(2.56f, 0.5f, 1.6f), new(3.4f, 0.4f, 2.2f),
            new(4.9f, 0.3f, 3), new(6.3f, 0.2f, 4)],
    };

    public static bool Knows(string name) => ShapeOf(name) != Wave.Struck || struck.ContainsKey(name);
    public static Wave ShapeOf(string name) => Enum.TryParse(name, true, out Wave wave) ? wave : Wave.Struck;
    public static Partial[] PartialsOf(string name) => struck[name];

    /// <param name="phase">0 to 1.</param>
    /// <param name="step">The phase's growth from sample to sample: it rounds the corners, which would else ring out of tune.</param>
    public static float At(Wave wave, float phase, float step) => wave switch
    {
        Wave.Triangle => 1 - 4 * MathF.Abs(phase - 0.5f),
        Wave.Saw => 2 * phase - 1 - Corner(phase, step),
        Wave.Square => (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner((phase + 0.5f) % 1, step),
        _ => MathF.Sin(phase * 2 * MathF.PI),
    };

    private static float Corner(float phase, float step)
    {
        if (phase < step)
        {
            float t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            float t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
