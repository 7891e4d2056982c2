using System.Numerics;

namespace Engine;

/// <summary>The synthesiser: makes samples from recipes, off the main thread. The same recipe always gives the same samples.</summary>
/// <param name="rate">Samples a second.</param>
internal sealed class Synth(float rate, Func<string, EventRecipe?> findEvent)
{
    private const int MostNested = 4;
    /// <summary>A sound has died away when it is this many e-folds quieter: 60 dB.</summary>
    private const float Silence = 6.9f;
    private const float LoopOverlap = 0.5f;
    private const int FilterStep = 32;

    /// <summary>The whole event at its loudest just below full scale; a loop fits its own beginning.</summary>
    public short[] Render(EventRecipe recipe) => Raw(recipe, 0).Level().Finish();

    /// <summary>One note of an instrument.</summary>
    public short[] Render(InstrumentRecipe instrument, float frequency, float seconds)
    {
        float length = instrument.Parts.Max(p => p.At + LengthOf(p, p.Fall < 0 ? 0.5f : p.Fall, seconds));
        var samples = new Samples((int)(length * rate) + 1);
        foreach (var part in instrument.Parts)
        {
            using var made = Make(part, part.Fall < 0 ? 0.5f : part.Fall, frequency, seconds, 0);
            Add(samples.All, made.All, part.At, part.Gain, false);
        }
        return samples.Even((int)rate).Finish();
    }

    private Samples Raw(EventRecipe recipe, int depth)
    {
        var samples = new Samples((int)(recipe.Length * rate) + 1);
        foreach (var part in recipe.Parts)
        {
            // Without a fall a part of a loop goes on all the time, and one of a single sound dies away at its end.
            bool endless = recipe.Loops && part.Fall < 0 && part.Kind != SoundKind.Play;
            float fall = part.Fall >= 0 ? part.Fall : Math.Max(0.02f, recipe.Length - part.At - part.Attack - part.Hold);
            using var made = endless
                ? Make(part with { Hold = recipe.Length + LoopOverlap }, 0.01f, 1, 0, depth)
                : Make(part, fall, 1, 0, depth);
            for (int i = 0; i < part.Times; i++)
                if (endless) AddEndless(samples.All, made.All, part.Gain);
                else Add(samples.All, made.All, part.At + i * part.Every, part.Gain, recipe.Loops);
        }
        return samples;
    }

    private Samples Make(SoundPart part, float fall, float note, float noteSeconds, int depth)
    {
        if (part.Kind == SoundKind.Play)
            return depth < MostNested && findEvent(part.What) is { } other
                ? Stretched(Raw(other, depth + 1).Level(), part.Pitch.From)
                : new(0);
        float hold = part.HoldsNote ? Math.Max(0, noteSeconds - part.Attack) : part.Hold;
        var samples = new Samples((int)((part.Attack + hold + fall) * rate) + 1);
        if (part.Kind == SoundKind.Pluck) Pluck(samples.All, part, part.Pitch.From * (part.OfNote ? note : 1));
        else Sound(samples.All, part, part.OfNote ? note : 1, fall);
        Shape(samples.All, part, hold, fall);
        return samples;
    }

    private void Sound(Span<float> samples, SoundPart part, float note, float fall)
    {
        var random = new Noise(part);
        var wave = Waves.ShapeOf(part.What);
        var partials = part.Kind == SoundKind.Tone && wave == Wave.Struck ? Waves.PartialsOf(part.What) : null;
        if (partials is not null && part is { VibratoRate: 0, Rough: 0 } && part.Pitch.From == part.Pitch.To)
        {
            foreach (var p in partials) Strike(samples, p, part.Pitch.To * note, fall);
            return;
        }
        float over = part.Over > 0 ? part.Over * rate : samples.Length, phase = 0, bend = 0, wander = 0;
        double turns = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            if (part.Kind == SoundKind.Noise)
            {
                samples[i] = random.Next();
                continue;
            }
            float seconds = i / rate,
                pitch = (part.Pitch.From == part.Pitch.To || i >= over ? part.Pitch.To : part.Pitch.At(i / over)) * note;
            if (part.VibratoRate > 0)
                pitch *= 1 + part.VibratoDepth * Math.Min(1, seconds * 3) * MathF.Sin(2 * MathF.PI * part.VibratoRate * seconds);
            if (part.Rough > 0)
            {
                wander += (random.Next() - wander) * 0.01f;
                pitch *= 1 + part.Rough * wander * 2;
            }
            float step = pitch / rate;
            turns += step;
            phase += step;
            phase -= MathF.Floor(phase);
            if (partials is not null)
            {
                foreach (var p in partials)
                {
                    if (pitch * p.Ratio >= rate * 0.45f) continue;
                    float loud = p.Gain * MathF.Exp(-Silence * (p.Fall - 1) * seconds / fall);
                    samples[i] += loud * (float)Math.Sin(Math.Tau * p.Ratio * turns);
                }
                continue;
            }
            float bent = phase;
            if (part.BendAmount > 0)
            {
                bend += step * part.BendRatio;
                bent += part.BendAmount * MathF.Sin(2 * MathF.PI * bend) / (2 * MathF.PI);
                bent -= MathF.Floor(bent);
            }
            samples[i] = Waves.At(wave, bent, step);
        }
    }

    /// <summary>
    /// A partial of a steady tone turns on and dies away by the same factor from sample to sample, which costs a fraction of a sine.
    /// </summary>
    private void Strike(Span<float> samples, Waves.Partial partial, float pitch, float fall)
    {
        if (pitch * partial.Ratio >= rate * 0.45f) return;
        var step = Complex.FromPolarCoordinates(
            Math.Exp(-Silence * (partial.Fall - 1) / fall / rate), Math.Tau * partial.Ratio * pitch / rate);
        var now = partial.Gain * step;
        foreach (ref float sample in samples)
        {
            sample += (float)now.Imaginary;
            now *= step;
        }
    }

    /// <summary>A string: a short noise runs round and loses its edges with every turn.</summary>
    private void Pluck(Span<float> samples, SoundPart part, float pitch)
    {
        var random = new Noise(part);
        // High strings go round so often that half an average each time would choke them.
        float turn = 2 * MathF.PI * pitch / rate, dulls = Math.Min(0.5f, 3 / (pitch * turn * turn)), period = rate / pitch - dulls;
        int whole = (int)(period - 0.1f);
        float between = period - whole, passes = (1 - between) / (1 + between), last = 0, smooth = 0;
        var line = new float[whole + 2];
        // An instrument's strings are pulled at a quarter of their length, so that all keys have the same colour; noise alone has another
        // in each.
        var (pull, rest, hiss) = part.OfNote ? (1, -1 / 3f, 0.4f) : (0, 0, 1);
        for (int i = 0; i < line.Length; i++)
            line[i] = smooth += ((i < line.Length / 4 ? pull : rest) + random.Next() * hiss - smooth) * 0.5f;
        // What does not swing would never die away.
        float middle = line.Average();
        for (int i = 0; i < line.Length; i++) line[i] -= middle;
        for (int i = 0, at = 0; i < samples.Length; i++, at = (at + 1) % line.Length)
        {
            int next = (at + 1) % line.Length, after = (at + 2) % line.Length;
            // Holds back by a part of a sample without taking the edge off, which would shorten some keys more than others.
            float now = line[next] + passes * (line[after] - last);
            samples[i] = line[at];
            line[at] = (now * (1 - dulls) + last * dulls) * 0.9995f;
            last = now;
        }
    }

    /// <summary>Filters, throat, roughness and the rise and fall.</summary>
    private void Shape(Span<float> samples, SoundPart part, float hold, float fall)
    {
        Filter below = default, above = default, band = default;
        Formants throat = default;
        var random = new Noise(part);
        float rough = 0, bandAt = 0, belowAt = 0, aboveAt = 0;
        double left = 1, dies = Math.Exp(-Silence / (fall * rate));
        for (int i = 0; i < samples.Length; i++)
        {
            float share = (float)i / samples.Length, seconds = i / rate, s = samples[i];
            // Filters are costly to move: in steps too small to hear.
            if (i % FilterStep == 0)
                (bandAt, belowAt, aboveAt) = (part.Band.At(share) / rate, part.Below.At(share) / rate, part.Above.At(share) / rate);
            if (part.Rough > 0)
            {
                rough += (random.Next() - rough) * 0.006f;
                s *= 1 - part.Rough * Math.Clamp(0.5f + rough * 8, 0, 1);
            }
            if (part.Drive > 0) s = MathF.Tanh(s * (1 + part.Drive));
            if (part.Vowel != 0) s = throat.Next(s, part.Vowel, part.VowelSize / rate) * 3;
            if (part.Band.IsSet) s = band.Next(s, bandAt, 0.35f).Around;
            if (part.Below.IsSet) s = below.Next(s, belowAt, 1.2f).Below;
            if (part.Above.IsSet) s = above.Next(s, aboveAt, 1.2f).Above;
            if (seconds > part.Attack + hold) left *= dies;
            // The last hundredth runs down to nothing: a cut would click.
            float rise = Math.Min(1, seconds / Math.Max(0.0005f, part.Attack));
            samples[i] = s * rise * (float)left * Math.Min(1, (1 - share) * 100);
        }
    }

    private static float LengthOf(SoundPart part, float fall, float noteSeconds) =>
        (part.HoldsNote ? Math.Max(part.Attack, noteSeconds) : part.Attack + part.Hold) + fall;

    /// <summary>What runs beyond the end of a loop is heard at its beginning.</summary>
    private void Add(Span<float> into, ReadOnlySpan<float> samples, float at, float gain, bool loops)
    {
        int start = (int)(at * rate);
        for (int i = 0; i < samples.Length; i++)
            if (start + i < into.Length) into[start + i] += samples[i] * gain;
            else if (loops) into[(start + i) % into.Length] += samples[i] * gain;
            else break;
    }

    /// <summary>The piece beyond the end fades into the beginning.</summary>
    private static void AddEndless(Span<float> into, ReadOnlySpan<float> samples, float gain)
    {
        int overlap = Math.Min(samples.Length - into.Length, into.Length);
        for (int i = 0; i < into.Length; i++)
        {
            float share = Math.Min(1, (float)i / overlap);
            into[i] += gain * (samples[i] * MathF.Sqrt(share) + (share < 1 ? samples[into.Length + i] * MathF.Sqrt(1 - share) : 0));
        }
    }

    private static Samples Stretched(Samples whole, float pitch)
    {
        if (pitch == 1) return whole;
        using var before = whole;
        var samples = before.All;
        var made = new Samples((int)(samples.Length / pitch));
        var stretched = made.All;
        for (int i = 0; i < stretched.Length; i++)
        {
            float at = i * pitch;
            int first = Math.Min((int)at, samples.Length - 2);
            stretched[i] = samples[first] + (samples[first + 1] - samples[first]) * (at - first);
        }
        return made;
    }

    /// <summary>Even noise from -1 to 1, begun by what the part is, so that a recipe always sounds the same.</summary>
    private struct Noise(SoundPart part)
    {
        private uint seed = (uint)Names.Hash($"{part.Kind} {part.At} {part.Pitch} {part.Below} {part.Above} {part.Band}") | 1;

        public float Next()
        {
            seed ^= seed << 13;
            seed ^= seed >> 17;
            seed ^= seed << 5;
            return seed / 2147483648f - 1;
        }
    }
}
