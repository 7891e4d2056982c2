namespace Engine;

/// <summary>
/// A low-pass, high-pass or band-pass filter: lets through what lies below, above or around a frequency, given as a share of the samples a
/// second.
/// </summary>
internal struct Filter
{
    private float first, second, known, g;

    public (float Below, float Around, float Above) Next(float input, float frequency, float width)
    {
        if (frequency != known) (known, g) = (frequency, MathF.Tan(MathF.PI * Math.Clamp(frequency, 0.0004f, 0.45f)));
        float above = (input - (width + g) * first - second) / (1 + g * (g + width));
        float around = g * above + first;
        first = g * above + around;
        float below = g * around + second;
        second = g * around + below;
        return (below, around, above);
    }
}

/// <summary>A throat: three frequencies that ring, by vowel.</summary>
internal struct Formants
{
    private Filter one, two, three;

    public static bool Knows(string vowel) => vowel is "a" or "e" or "i" or "o" or "u";

    /// <param name="size">Times all three, divided by the samples a second.</param>
    public float Next(float input, char vowel, float size)
    {
        var (a, b, c) = vowel switch
        {
            'a' => (800, 1150, 2900),
            'e' => (400, 1600, 2700),
            'i' => (300, 2200, 3000),
            'o' => (450, 800, 2830),
            _ => (325, 700, 2530),
        };
        return one.Next(input, a * size, 0.12f).Around * 0.5f + two.Next(input, b * size, 0.1f).Around * 0.3f
            + three.Next(input, c * size, 0.08f).Around * 0.12f;
    }
}
