namespace Game.Tests;

public class CacheTests : GameTest
{
    [Fact]
    public void TutorialLeavesTheRealStateAlone()
    {
        var (me, room, status) = (Cache.Me, Cache.Room, Cache.Status);
        Cache.MakeTutorialCache();
        Cache.TutorialCacheClear();
        Assert.Same(me, Cache.Me);

        BattleTutorial.I.TutorialStart = true;
        Cache.MakeTutorialCache();
        var hero = new UserCache { Account = new() { AccountId = 5 } };
        Cache.ReplaceMe(hero);
        Assert.Same(hero, Assert.Single(Cache.ListUserCache));
        Assert.NotSame(room, Cache.Room);
        Cache.TutorialCacheClear();
        Assert.Null(Cache.Me);

        BattleTutorial.I.TutorialStart = false;
        Assert.Equal((me, room, status, null), (Cache.Me, Cache.Room, Cache.Status, Cache.User(5)));
    }

    [Fact]
    public void BattleEndsWithOnlyMe()
    {
        var (room, me) = (Cache.Room, Cache.Me);
        me.Account.AccountId = 1;
        Cache.ListUserCache.AddRange([new() { Account = new() { AccountId = 2 } }, new() { Account = new() { AccountId = 1 } }]);
        Assert.Equal(2, Cache.User(2)?.Account.AccountId);
        Cache.RemoveAllExceptMe();
        Assert.Equal([1L, 1L], Cache.ListUserCache.Select(user => user.Account.AccountId));
        Assert.NotSame(room, Cache.Room);

        Cache.ListUserCache = [new()];
        Cache.ReplaceMe(new());
        Assert.Equal((2, Cache.Me), (Cache.ListUserCache.Count, Cache.ListUserCache[1]));
    }

    [Fact]
    public void KeptNamesAreUsedUp()
    {
        Cache.cncbtPlayerNames = ["", "Robin"];
        Assert.Equal((false, ""), (Cache.tryGetCbtName(out var first), first));
        Assert.Equal((true, "Robin"), (Cache.tryGetCbtName(out var second), second));
        Assert.False(Cache.tryGetCbtName(out _));
    }

    [Fact]
    public void MagazineIsNeverEmpty()
    {
        Cache.Room.arrowMaxMagazine = 3;
        Cache.Room.arrowCount = 2;
        Cache.Room.DecArrowCount();
        Assert.Equal(1, Cache.Room.arrowCount);
        Cache.Room.DecArrowCount();
        Assert.Equal(3, Cache.Room.arrowCount);
        Cache.Room.arrowCount = 1;
        Cache.Room.SetArrowFull();
        Assert.Equal(3, Cache.Room.arrowCount);
    }

    [Fact]
    public void RoomTellsFriendFromFoe()
    {
        var room = Cache.Room;
        Assert.Equal((null, false), (room.Enemy, room.IsEnemy(3)));
        room.BattlePlayerList = [Player(1, 1), Player(2, 1), Player(3, 2)];
        room.MyPlayerId = 1;
        Assert.Equal((3L, 2L), (room.Enemy!.playerId, Assert.Single(room.AllyList).playerId));
        Assert.Equal([(true, false, false), (false, true, false), (false, false, true), (false, false, false)],
            new[] { 1, 2, 3, 4 }.Select(id => (room.IsMe(id), room.IsAlly(id), room.IsEnemy(id))));

        // A server draws in the same order: each player's cast stream, then its damage stream.
        room.RandSync(new(7));
        var draws = new BRRandom(7);
        Assert.Equal(Enumerable.Range(0, 6).Select(_ => (uint)draws.Next()),
            room.BattlePlayerList.SelectMany(player => new[] { player.castRand.GetSeed(), player.damageRand.GetSeed() }));

        static c_BattlePlayer Player(long id, int team) => new() { playerId = id, teamId = team };
    }

    [Theory]
    [InlineData(MatchType.PvERaidBoss, 0, BattleMode.DType)]
    [InlineData(MatchType.PvPLeague, 0, BattleMode.PvP)]
    [InlineData(MatchType.PvE, 1, BattleMode.BType)]
    [InlineData(MatchType.PvE, 2, BattleMode.DType)]
    public void BattleHasTheModeOfItsStage(MatchType match, int stage, BattleMode mode)
    {
        l_Stage.List =
            [new() { Id = 1, StageMonsterType = 0 }, new() { Id = 2, StageMonsterType = 2 }, new() { Id = 3, StageMonsterType = 3 }];
        (Cache.Room.MyMatchType, Cache.Room.stageId) = (match, stage);
        Assert.Equal(mode, Cache.Room.BattleMode);
        Cache.Room.MyMatchType = MatchType.PvE;
        Cache.Room.stageId = 3;
        Assert.Throws<ArgumentException>(() => Cache.Room.BattleMode);
    }
}
