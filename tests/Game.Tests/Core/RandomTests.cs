namespace Game.Tests;

/// <summary>Battles are repeated from seeds by the server and by recordings, so the draws themselves are the contract.</summary>
public class RandomTests
{
    [Theory]
    [InlineData(0, 1559595546, 1755192844, 1649316166)]
    [InlineData(1, 534011718, 237820880, 1002897798)]
    [InlineData(-1, 534011718, 237820880, 1002897798)]
    public void SharedSourceRepeatsTheSequenceOfItsSeed(int seed, params int[] draws)
    {
        var random = new BRRandom(seed);
        Assert.Equal(draws, draws.Select(_ => random.Next()));
        Assert.Equal(seed, random.Srand(seed));
        Assert.Equal((0, draws[0]), (random.Counter, random.Next()));
    }

    [Fact]
    public void SharedSourceCountsOneSampleForEachDraw()
    {
        var random = new BRRandom(int.MinValue);
        Assert.Equal(new BRRandom(int.MaxValue).Next(), random.Next());
        Assert.Equal((5, 1f, 2), (random.Next(5, 5), random.Rangef(1, 1), random.Counter - 1));
        random.Next(int.MinValue, int.MaxValue);
        random.NextBytes(new byte[3]);
        Assert.Equal(8, random.Counter);
        Assert.Throws<ArgumentOutOfRangeException>("minValue", () => random.Next(6, 5));
        Assert.Throws<ArgumentOutOfRangeException>("minValue", () => random.Rangef(2, 1));
        Assert.Throws<ArgumentOutOfRangeException>("maxValue", () => random.Next(-1));
        Assert.Equal(8, random.Counter);
    }

    [Fact]
    public void BattleStreamRepeatsTheSequenceOfItsSeed()
    {
        var random = new WRandom(1);
        Assert.Equal([0xD05E5822, 0x5181AA6Cu, 0x2BD84684u], Enumerable.Range(0, 3).Select(_ => random.Next()));
        random.SRand(1);
        Assert.Equal([29u, 18, 60, 43, 17], Enumerable.Range(0, 5).Select(_ => random.Next(1, 100)));
        Assert.Equal(1u, random.GetSeed());
        Assert.Equal(0x9C26B331, new WRandom(2).Next(0));
    }

    [Fact]
    public void BattleStreamDrawsForEmptyAndTurnedRanges()
    {
        var (random, twin) = (new WRandom(7), new WRandom(7));
        twin.Next();
        Assert.Equal(5u, random.Next(5, 5));
        Assert.Equal(10 + twin.Next() % 5, random.Next(10, 5));
    }
}
