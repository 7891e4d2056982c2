namespace Game.Tests.Battle;

/// <summary>Numbers that the server gives too, bit for bit.</summary>
public class ShotTests
{
    [Theory]
    [InlineData(HitPoint.Head, 1000, "shield 300/1587 health 317/317 left 0/1683 drawn 100 Knock break cancel")]
    [InlineData(HitPoint.Body, 500, "shield 300/499 health 99/99 left 0/1901 drawn 50 Hit break")]
    [InlineData(HitPoint.MissTopLeft, 500, "shield 0/0 health 0/0 left 300/2000 drawn 50 None")]
    public void Arrow_hits(HitPoint at, int drawMs, string expected)
    {
        var duel = new Duel();
        Assert.Equal(expected, Duel.Describe(duel.Shoot(at, drawMs)));

        // A miss draws as well: the next numbers of both sources tell how many were taken.
        Assert.Equal(1, duel.Random.Counter);
        var stream = new WRandom(1);
        for (var i = at == HitPoint.Head ? 2 : 1; i > 0; i--) stream.Next();
        Assert.Equal(stream.Next(), duel.Shooter.damageRand.Next());
    }
}
