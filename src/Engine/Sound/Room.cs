namespace Engine;

/// <summary>A reverb: the echo of a middle-sized hall, in stereo.</summary>
internal sealed class Room
{
    private static readonly int[] combs = [1215, 1293, 1390, 1476, 1548, 1623, 1695, 1760], passes = [605, 480, 371, 245];
    private const int Apart = 25;
    private const float Kept = 0.8f, Dull = 0.35f;

    private readonly Side left = new(0), right = new(Apart);

    public (float Left, float Right) Next(float input) => (left.Next(input), right.Next(input));

    private sealed class Side(int apart)
    {
        private readonly float[][] loops = [.. combs.Select(c => new float[c + apart])];
        private readonly float[][] spreads = [.. passes.Select(p => new float[p + apart])];
        private readonly float[] dulled = new float[combs.Length];
        private readonly int[] loopAt = new int[combs.Length], spreadAt = new int[passes.Length];

        public float Next(float input)
        {
            float sum = 0;
            input *= 0.03f;
            for (int i = 0; i < loops.Length; i++)
            {
                ref float slot = ref loops[i][loopAt[i]];
                float old = slot;
                sum += old;
                dulled[i] = old * (1 - Dull) + dulled[i] * Dull;
                slot = input + dulled[i] * Kept;
                if (++loopAt[i] == loops[i].Length) loopAt[i] = 0;
            }
            for (int i = 0; i < spreads.Length; i++)
            {
                ref float slot = ref spreads[i][spreadAt[i]];
                float old = slot;
                slot = sum + old * 0.5f;
                sum = old - sum;
                if (++spreadAt[i] == spreads[i].Length) spreadAt[i] = 0;
            }
            return sum;
        }
    }
}
