namespace Game.Tests.Balance;

/// <summary>The rows and beginner.json together give every rider and every opponent what a battle needs.</summary>
public sealed class BeginnerTests : GameTest, IClassFixture<ContentTables>
{
    private readonly OfflineContent content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
    private long lastId;

    [Theory, InlineData(BodyType.Normal), InlineData(BodyType.Big), InlineData(BodyType.Small)]
    public void Every_build_can_ride_out(BodyType body)
    {
        var rider = Make(1, body, content.Beginner);
        Assert.Equal(2, rider.Skills.Count(skill => skill.Equipped > 0));
        Assert.True(rider.Skills.Count <= rider.Book.SkillPoints);
        Assert.True(rider.Items.Count > rider.Costume.Parts.Count(uiid => uiid != 0));
        Assert.Equal(body, l_CharacterProfile.Find(rider.Player.ProfileImage)?.BodyType ?? BodyType.Big);
        Assert.All(rider.Items.Where(item => item.IsEquipment), piece => Assert.Equal(1, piece.Count));
        var setup = new BattleSetup();
        setup.Add(rider, 1, [20007], false);
        var start = setup.ForStage(1, l_Stage.Find(1)!, -1);
        Assert.Equal([20002, 20003, 20005, 20007], start.BattlePlayerSkillList.Select(skill => skill.skillId));
        Assert.True(start.BattlePlayerStatusList[0] is { health: > 500, shield: > 0, speed: > 0 });
    }

    [Fact]
    public void Every_opponent_is_armed_and_hits_somewhere() => Assert.All(content.Opponents, opponent =>
    {
        var rival = Make(-opponent.Arena, opponent.Body, opponent);
        Assert.Equal((opponent.Worn.Count + opponent.Bag.Count, 100), (rival.Items.Count, opponent.Hits.Sum()));
        new BattleSetup().Add(rival, 2, [], true);
    });

    [Fact]
    public void Every_arena_has_riders_enough_to_take_turns_and_each_his_own_name_and_face()
    {
        Assert.All(l_ArenaPvpReward.List, row =>
            Assert.True(content.Opponents.Count(rider => rider.Arena == row.ArenaRank && rider.Stars == 0) >= MatchAnswers.Turns));
        Assert.Equal(content.Opponents.Count, content.Opponents.DistinctBy(rider => rider.Name).Count());
        Assert.Equal(content.Opponents.Count, content.Opponents.DistinctBy(rider => rider.Portrait).Count());
    }

    [Theory, InlineData(BodyType.Normal), InlineData(BodyType.Big), InlineData(BodyType.Small)]
    public void What_is_promised_comes_and_fits_the_rider(BodyType body)
    {
        var starRewards = l_Chapter.List.SelectMany(chapter => new[] { chapter.StarReward1, chapter.StarReward2, chapter.StarReward3 });
        int[] promised =
        [
            .. l_Stage.List.SelectMany(stage => stage.RewardRank.Append(stage.Reward)),
            .. starRewards.SelectMany(Rewards.Groups).Select(rows => rows[0].ItemID),
            .. l_Exchange.List.Select(offer => offer.ItemId), .. l_ProductPackage.List.Select(line => line.ItemId),
            .. l_Quest.List.SelectMany(quest => new[] { quest.RewardItem, quest.SpecialRewardItem }),
        ];
        Assert.All(promised.Where(id => id != 0).Distinct(), id =>
        {
            var goods = Make(1, body, content.Beginner).Receive(id, 1, OfflineAccount.Begin());
            Assert.NotEmpty(goods);
            Assert.All(goods, item => Assert.True(Gear.Fits(item.ItemId, body)));
        });
    }

    [Fact]
    public void Wins_lead_through_every_arena_to_the_last_and_each_pays()
    {
        var rider = Make(1, BodyType.Normal, content.Beginner);
        var wins = 0;
        for (; l_ArenaRank.Find(rider.Player.ArenaRank + 1) is not null && wins < 1000; wins++) rider.MoveInArena(true);
        Assert.Equal(2 * 10 + 3 * 50, wins);
        Assert.All(l_ArenaRank.List, rank =>
            Assert.Contains(l_ArenaPvpReward.List,
                row => row.ArenaRank == ArenaShowUtil.GetArenaId(rank.ArenaRankId) && row.GoldCountGrade3 > 0));
        rider.MoveInArena(false);
        Assert.Equal(l_ArenaRank.List[^1].ArenaRankId, rider.Player.ArenaRank);
        // There is no rank after it into which stars could run over.
        var most = rider.ArenaPoint = (rider.Player.ArenaRank + 1) * ArenaRanks.PointsOfARank - 1;
        rider.MoveInArena(true);
        Assert.Equal(most, rider.ArenaPoint);
    }

    [Theory, InlineData(49, 0), InlineData(50, 1)]
    public void Only_the_last_level_is_always_full(int level, float share) => Assert.Equal(share, l_Character.ExpShare(level, 0));

    private OfflineCharacter Make(long id, BodyType body, OfflineContent.Outfit outfit) =>
        OfflineOutfitter.Make(id, 1, "Maren", body, outfit, () => ++lastId);
}
