/*
 * Measures loudness from samples that come in pieces of any even length. Add sends each channel
 * through its own Weighting, a chain of Stage filters, and gathers the squared results into one
 * mean power for each tenth of a second. Value works out the result anew from these steps at each
 * reading, so it can be read between two pieces; a step not yet full is left out.
 */
namespace Journeys;

/// <summary>How loud a recording is to an ear: ITU-R BS.1770 with its gates, in LUFS.</summary>
/// <param name="isLaptop">Only what a laptop's speakers give of it: above 200 Hz.</param>
internal sealed class Loudness(bool isLaptop = false)
{
    private const int Step = SoundWork.Rate / 10, StepsOfBlock = 4;
    private const double Silence = -70, BelowTheMiddle = 10;

    private readonly Weighting left = new(isLaptop), right = new(isLaptop);
    private readonly List<double> steps = [];
    private double sum;
    private int count;

    public double Value
    {
        get
        {
            // Blocks overlap by three steps, so 10 steps give 7 blocks. Fewer than 4 give none,
            // and the result is then that of the smallest power, about -120.7.
            var blocks = Enumerable.Range(0, Math.Max(0, steps.Count - StepsOfBlock + 1))
                .Select(from => steps.Skip(from).Take(StepsOfBlock).Average()).Where(power => InLufs(power) > Silence).ToList();
            var middle = InLufs(blocks.DefaultIfEmpty().Average());
            // Averages are taken of powers, not of decibels. With a middle of -20, blocks at -30
            // or below drop out.
            return InLufs(blocks.Where(power => InLufs(power) > middle - BelowTheMiddle).DefaultIfEmpty().Average());
        }
    }

    /// <param name="samples">Left and right in turn.</param>
    public void Add(float[] samples)
    {
        for (var i = 0; i < samples.Length; i += 2)
        {
            sum += Math.Pow(left.Next(samples[i]), 2) + Math.Pow(right.Next(samples[i + 1]), 2);
            if (++count < Step) continue;
            steps.Add(sum / Step);
            (sum, count) = (0, 0);
        }
    }

    private static double InLufs(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    /// <summary>The standard's two filters, made for 48000 samples a second, and for a laptop a steep third.</summary>
    private sealed class Weighting(bool isLaptop)
    {
        private readonly Stage[] stages =
        [
            new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585),
            new(1, -2, 1, -1.99004745483398, 0.99007225036621),
            .. isLaptop ? new[] { Above(200, 0.5412), Above(200, 1.3066) } : [],
        ];

        public double Next(double sample)
        {
            foreach (var stage in stages) sample = stage.Next(sample);
            return sample;
        }

        /// <summary>
        /// A high-pass of second order; two in a row with sharpness 0.5412 and 1.3066 make a
        /// Butterworth filter of fourth order.
        /// </summary>
        private static Stage Above(double frequency, double sharpness)
        {
            var (sin, cos) = Math.SinCos(Math.Tau * frequency / SoundWork.Rate);
            var (wide, all) = (sin / (2 * sharpness), 1 + sin / (2 * sharpness));
            return new((1 + cos) / 2 / all, -(1 + cos) / all, (1 + cos) / 2 / all, -2 * cos / all, (1 - wide) / all);
        }
    }

    private sealed class Stage(double now, double last, double before, double lastOut, double beforeOut)
    {
        private double first, second;

        public double Next(double sample)
        {
            var made = now * sample + first;
            // This needs the old second, so it has to come before the next line.
            first = last * sample - lastOut * made + second;
            second = before * sample - beforeOut * made;
            return made;
        }
    }
}
