namespace Game.Tests;

public class ArenaStandingTests : GameTest
{
    [Theory]
    [InlineData(999, 0, 999, 0, 0)]
    [InlineData(1000, 1, 0, 1, 10)]
    [InlineData(10002, 10, 2, 1, 1)]
    [InlineData(15001, 15, 1, 2, 6)]
    [InlineData(60999, 60, 999, 6, 1)]
    [InlineData(61002, 61, 0, 7, 10)]
    [InlineData(75000, 61, 0, 7, 10)]
    public void Points_hold_rank_and_stars(int points, int rank, int stars, int arena, int level)
    {
        Assert.Equal((rank, stars), (ArenaShowUtil.GetArenaRank(points), ArenaShowUtil.GetArenaStar(points)));
        Assert.Equal((arena, level), (ArenaShowUtil.GetArenaId(rank), ArenaShowUtil.GetArenaLevel(rank)));
    }

    /// <summary>On sprites that showed three stars before: lost ones go out.</summary>
    [Theory]
    [InlineData(5000, "* o")]
    [InlineData(5002, "* *")]
    [InlineData(11001, "*oo")]
    [InlineData(60009, "***")]
    [InlineData(61001, "   ")]
    [InlineData(1, "   ")]
    public void Stars_follow_the_points(int points, string shown)
    {
        var stars = Enumerable.Range(0, 3).Select(_ => new SceneObject("Star").Add<Sprite>()).ToList();
        stars.ForEach(star => star.Picture = "Hollow");
        ArenaShowUtil.SetAraneStar(20, 20003, stars);
        ArenaShowUtil.SetAraneStar(ArenaShowUtil.GetArenaRank(points), points, stars);
        Assert.Equal(shown, string.Concat(stars.Select(star => !star.Owner.IsActive ? ' ' : star.Picture == "Hollow" ? 'o' : '*')));
    }

    [Theory, InlineData(60009, false), InlineData(61003, true)]
    public void In_the_last_arena_they_are_counted(int points, bool isCounted)
    {
        var count = new SceneObject("Count").Add<Label>();
        count.Transform.MoveUnder(new SceneObject("Stars").Transform, false);
        ArenaShowUtil.CountStars(count, ArenaShowUtil.GetArenaRank(points), points);
        Assert.Equal(isCounted, count.Owner.InScene);
        if (isCounted) Assert.Equal("x 3", count.Text);
    }
}
