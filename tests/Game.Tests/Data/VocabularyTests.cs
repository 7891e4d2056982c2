namespace Game.Tests;

public class VocabularyTests
{
    [Fact]
    public void HitPointsTellTheKindOfHit()
    {
        var kinds = Enumerable.Range(0, 256).GroupBy(n => ((HitPoint)n).ToHitType()).ToDictionary(g => g.Key, g => g.ToArray());
        Assert.Equal([1], kinds[HitType.Knock]);
        Assert.Equal([2, 6], kinds[HitType.Hit]);
        Assert.Equal([5], kinds[HitType.HorseKnock]);
        Assert.Equal([7], kinds[HitType.SkillCancel]);
        Assert.Equal([8], kinds[HitType.Weak]);
        Assert.Equal([11, 12, 13, 14, 15], kinds[HitType.DestroyParts]);
        Assert.Equal([100], kinds[HitType.PvpWeak]);
        Assert.Equal([200], kinds[HitType.HitItem]);
        Assert.Equal([0, 16, 17, 18, 19, 20], Enumerable.Range(0, 256).Where(n => ((HitPoint)n).IsMissed()));
    }

    [Fact]
    public void MoneyIsKnownByItsCategory()
    {
        var money = Enum.GetValues<ItemSubCategory>().Where(GameConst.IsInGameMoney).Select(c => (int)c);
        Assert.Equal([12, 13, 14, 15, 16, 19, 20], money);
        var ids = Enum.GetValues<ItemSubCategory>().Where(c => GameConst.GetItemId(c) != 0).Select(c => ((int)c, GameConst.GetItemId(c)));
        Assert.Equal([(12, 1), (13, 2), (15, 4), (16, 5), (17, 20), (19, 7), (20, 8)], ids);
    }

    [Theory]
    [InlineData(540, 180), InlineData(600, 240), InlineData(-181, 179), InlineData(180, 180), InlineData(-180, -180)]
    public void AnglesFoldOnce(float angle, float folded) => Assert.Equal(folded, MathUtil.NormalizeAngle(angle));
}
