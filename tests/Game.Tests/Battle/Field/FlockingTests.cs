namespace Game.Tests.Battle.Field;

public sealed class FlockingTests : GameTest
{
    private readonly FlockingGroup pack;

    public FlockingTests()
    {
        BattleField.I.EnemyAgent = new("EnemyAgent");
        pack = BattleField.I.EnemyAgent.Add<FlockingGroup>();
        (pack.MinDistance, pack.MaxDistance, pack.Bound, pack.IndividualModeChangeInterval) = (2, 5, 8, 1000);
    }

    [Theory, InlineData(0, 1.5f, -1), InlineData(0, 4f, 1), InlineData(0, 7f, 1), InlineData(9, null, -1), InlineData(7, null, 0)]
    public void A_member_keeps_its_distance_and_its_bounds(float own, float? other, int way)
    {
        var (member, second) = (Join(), Join());
        (member.LocalPosition, second.LocalPosition) = (new(own, 0, 0), new(other ?? 0, 0, 0));
        if (other is null) BattleField.I.RemoveFromEnemyGroup(second);
        Host.Run(3);
        Assert.Equal(own + way * 0.1f, member.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void They_start_in_rows_and_one_breaks_away_for_a_while()
    {
        var members = Enumerable.Range(0, 10).Select(_ => Join()).ToArray();
        Assert.Equal([new(-1, 0, 1), new(1, 0, -1), Vec3.Zero], new[] { 0, 8, 9 }.Select(i => members[i].LocalPosition));

        pack.IndividualModeChangeInterval = 1;
        Host.Until(() => Away() == 1, "a breakaway", 2);
        pack.IndividualModeChangeInterval = 1000;
        Host.Until(() => Away() == 0, "its end", 6);

        int Away() => members.Count(member => member.Require<FlockingBehaviour>().indiMode == FlockingBehaviour.IndividualMode.RandomMove);
    }

    private static Transform Join()
    {
        var member = new SceneObject("Wolf").Transform;
        BattleField.I.AddEnemyInGroup(member);
        return member;
    }
}
