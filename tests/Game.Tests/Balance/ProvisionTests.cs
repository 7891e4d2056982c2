namespace Game.Tests.Balance;

/// <summary>What is paid for and carried into a fight must help there, against each kind of opponent.</summary>
public sealed class ProvisionTests : GameTest, IClassFixture<ContentTables>
{
    private const int Fights = 120;

    private readonly OfflineContent content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));

    /// <summary>Its arrows do more than the rider would have done with his bow meanwhile.</summary>
    [Theory, InlineData(1), InlineData(9), InlineData(10), InlineData(18), InlineData(20)]
    public void Arrow_rain_shortens_a_fight(int stageId)
    {
        var archer = new Archer(BodyType.Normal, content.Beginner);
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0 && stage.Id < stageId)) archer.Earn(stage);
        var without = SecondsToWin();
        archer.Bag = [SkillIds.ArrowRain];
        Assert.InRange(without - SecondsToWin(), 1, 15);

        double SecondsToWin() => Enumerable.Range(1, Fights)
            .Select(seed => new StageFight(Host, archer, l_Stage.Find(stageId)!, (uint)seed))
            .Where(fight => fight.Play()).Average(fight => fight.Seconds);
    }

    /// <summary>The opponent whom the program plays has no eyes, and yet a decoy fools him and a spurred mount outruns him.</summary>
    [Theory, InlineData(SkillIds.Spur), InlineData(SkillIds.Clone)]
    public void Spur_and_decoy_spare_blows_in_a_duel(int provision)
    {
        var archer = new Archer(BodyType.Normal, content.Beginner);
        var without = BlowsInTenSeconds();
        archer.Bag = [provision];
        Assert.InRange(BlowsInTenSeconds() / without, 0.4, 0.9);

        double BlowsInTenSeconds() => Enumerable.Range(1, Fights).Sum(seed =>
        {
            var duel = new Duel(Host, archer, content.Opponents[0], (uint)seed) { Longest = 10 };
            duel.Play();
            return (double)duel.Blows;
        });
    }
}
