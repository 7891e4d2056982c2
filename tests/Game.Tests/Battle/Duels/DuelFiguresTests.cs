/*
 * Checks figures that are shown after a duel, without playing one: the log summed up by category,
 * and the bands and stars between two arena sums.
 */
namespace Game.Tests.Battle.Duels;

using static PVPDetailResultLog.BattleDetailCategory;

public sealed class DuelFiguresTests : WholeContent
{
    private const long Me = 1, Other = 2;

    public DuelFiguresTests() => PlayerEntry.SignIn();

    [Fact]
    public void The_log_is_summed_up_by_category()
    {
        var rows = PVPDetailResultLog.MakeInfoList(
        [
            Line(Me, 20003, HitPoint.Body, 70, 30), Line(Me, 20003, default, 5, 0), Line(Me, 20002, HitPoint.Head, 200, 0),
            Line(Me, 20012, HitPoint.HitItem, 40, 0), Line(Me, 20007, HitPoint.HitItem, -300, 0), Line(Me, 20007, HitPoint.HitItem, 0, 0),
            Line(Other, 20008, HitPoint.HitItem, 0, -90),
        ], Me);
        // A shot with the default hit point is a miss: it counts among the 3 shots, but its 5
        // damage is left out. The total of 340 is 70 + 30 from the body shot, 200 from the head
        // shot and 40 from the arrow rain, which adds damage but no shot. Healing is logged as
        // negative damage and shown as positive, so -300 becomes 300; the second dumpling healed
        // nothing but is counted as used.
        Assert.Equal(
            [
                (Total, 2, 3, 340), (HeadShot, 1, 2, 200), (BodyShot, 1, 2, 100), (FireArrow, 1, 2, 100), (ArrowRain, 1, 10, 40),
                (Dumpling, 2, 10, 300), (Rice, 0, 0, 0),
            ],
            rows.Select(row => (row.Category, row.MyInfo.Count, row.MyInfo.TotalCount, row.MyInfo.NValue)));
        // The opponent's one row, -90 on the shield, lands in the last category, Rice.
        Assert.Equal([0, 0, 0, 0, 0, 0, 90], rows.Select(row => row.EnemyInfo.NValue));

        static BattleLogInfoSimple Line(long source, int skill, HitPoint hit, int health, int shield) =>
            new() { SourceId = source, SkillId = skill, HitPoint = hit, HealthDamage = health, ShieldDamage = shield };
    }

    /// <summary>
    /// A sum leaps at a new arena: 10002 to 11001 differs by 999 but is one star. A fall lists its
    /// bands from the top down and gives negative stars, as 62050 to 61990 gives 62000, 61900 and
    /// -60.
    /// </summary>
    [Theory]
    [InlineData(12001, 12002, 1, new[] { 12000 }), InlineData(10002, 11001, 1, new[] { 10000, 11000 })]
    [InlineData(25000, 24002, -1, new[] { 25000, 24000 }), InlineData(60003, 61120, 120, new[] { 60000, 61000, 61100 })]
    [InlineData(62050, 61990, -60, new[] { 62000, 61900 })]
    public void A_gauge_meets_every_band_between_two_sums(int from, int to, int stars, int[] starts)
    {
        Assert.Equal(starts, ArenaBands.Between(from, to).MinArenaPoints);
        Assert.Equal(stars, ArenaShowUtil.StarsBetween(from, to));
    }
}
