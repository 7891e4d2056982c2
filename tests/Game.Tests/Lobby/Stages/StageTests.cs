namespace Game.Tests;

public class StageTests : GameTest
{
    private static UserCache Me => Cache.Me;

    public StageTests()
    {
        l_Stage.List = [.. Enumerable.Range(1, 80)
            .Select(id => new l_Stage { Id = id, ChapterId = (id + 9) / 10, NextStage = id == 80 ? 0 : id + 1 })];
        Me.ListPlayer = [new() { PlayerId = 1, BodyType = BodyType.Normal, TopArenaRank = 2 }];
        Me.Account = new() { AccountId = 1234, LastPlayerId = 1 };
        Me.ChapterInfoList[1] = new() { Stages = [new() { StageId = 10, ClearCount = 1 }, new() { StageId = 9 }] };
        Me.ChapterInfoList[2] = new() { Stages = [new() { StageId = 11, ClearCount = 2 }] };
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(3, 1, true)]
    [InlineData(2, 11, true)]
    [InlineData(1, 11, true)]
    [InlineData(2, 12, true)]
    [InlineData(1, 10, false)]
    [InlineData(2, 13, false)]
    public void StageOpensAfterTheOneBefore(int chapter, int stage, bool isOpen) =>
        Assert.Equal(isOpen, PVEDataHelper.GetStageIsOpen(chapter, stage));

    [Theory]
    [InlineData(0, 1)]
    [InlineData(20, 21)]
    [InlineData(80, 80)]
    public void PlayerGoesOnWhereTheLastVictoryWas(int cleared, int next)
    {
        Me.LastClearStage = new() { StageId = cleared };
        Assert.Equal(next, Assert.Single(l_Stage.List, PVEDataHelper.IsLastClearStage).Id);
    }

    [Fact]
    public void NextChapterNeedsItsRank()
    {
        Assert.Equal((1, 1, 1),
            (PVEDataHelper.GetSaveChapterID(), PVEDataHelper.GetLastClearStageID(), PVEDataHelper.GetLastClearChapterID()));
        Assert.Equal((true, true, false, false), (PVEDataHelper.SetSaveChapterID(9), PVEDataHelper.SetLastClearStageID(1, 20),
            PVEDataHelper.SetLastClearStageID(2, 20), PVEDataHelper.SetLastClearChapterID(2)));
        Assert.Equal((2, 20), (PVEDataHelper.GetLastClearChapterID(), Preferences.Number("PVE_LastClearStageID_1234Normal")));
        Me.ListPlayer[0].TopArenaRank = 3;
        Assert.Equal(3, PVEDataHelper.GetLastClearChapterID());
        PVEDataHelper.SetLastClearStageID(8, 80);
        Assert.Equal(8, PVEDataHelper.IsPossibleNextChapter(8));
    }

    [Theory]
    [InlineData(ClearRankCode.BattleTime, 60, 1)]
    [InlineData(ClearRankCode.BattleTime, 59, 0)]
    [InlineData(ClearRankCode.HitRateValue, 80, 1)]
    [InlineData(ClearRankCode.PassLevelWithHPabove, 50, 0)]
    [InlineData(ClearRankCode.PassLevelWithHPabove, 49, 1)]
    [InlineData(ClearRankCode.WinNoDamage, 0, 0)]
    [InlineData(ClearRankCode.WinMonsterDamageCount, 4, 1)]
    [InlineData(ClearRankCode.WinMonsterDamageCount, 3, 0)]
    [InlineData(ClearRankCode.SmashAllPartsTargetArmor, 0, 0)]
    [InlineData(ClearRankCode.CompleteHeadShotCount, 3, 1)]
    [InlineData(ClearRankCode.CompleteHeadShotCount, 4, 0)]
    [InlineData(ClearRankCode.KillMonsterShotCount, 3, 1)]
    [InlineData(ClearRankCode.KillMonsterShotCount, 2, 0)]
    [InlineData(ClearRankCode.KillByHeadShotMonster, 1, 1)]
    [InlineData(ClearRankCode.Breaktarget, 1, 0)]
    public void StarsAreWonByTheirCondition(ClearRankCode code, int data, int star)
    {
        l_ClearRankCode.List =
        [
            new() { Id = (int)ClearRankCode.CompleteHeadShotCount, CodeDesc = "{0} head shots" },
            new() { Id = (int)ClearRankCode.KillMonsterShotCount, CodeDesc = "{0} 内" },
            new() { Id = (int)ClearRankCode.KillByHeadShotMonster, CodeDesc = "last shot" },
        ];
        l_Stage.List[0].ClearCode2 = code;
        l_Stage.List[0].Data2 = data;
        var room = Cache.Room;
        room.stageId = room.mapId = 1;
        room.MyPlayerId = 1;
        room.BattlePlayerList = [new() { playerId = 1, teamId = 1 }, new() { playerId = -1, teamId = -1, castCount = 4 }];
        room.BattlePlayerStatusList = [new() { playerId = 1, health = 499, shield = 5 }];
        room.BattlePlayerAbilityList = [new() { playerId = 1, CalcHealth = 1000, CalcShield = 5 }];
        room.BattleBreakablePartsList = [new() { playerId = -1, iniPartsHP = 9 }];
        room.BattlePlayerSkillList = [];
        room.UpdateContainer();
        (AchievementUtil.Tally.Hits, AchievementUtil.Tally.Misses) = (81, 19);
        AchievementUtil.IncreaseBattleChatperStar(ClearRankCode.CompleteHeadShotCount, 1);
        AchievementUtil.IncreaseBattleChatperStar(ClearRankCode.CompleteHeadShotCount, 2);
        AchievementUtil.IncreaseBattleChatperStar(ClearRankCode.KillMonsterShotCount, 3);
        AchievementUtil.IncreaseBattleChatperStar(ClearRankCode.KillByHeadShotMonster, 1);

        PVECharterStarUtil.BattleResult(true, 59.5f);
        Assert.Equal([0, star, 0], Me.GetStar);
        Assert.Empty(AchievementUtil.cachedChapterStarCode);
        PVECharterStarUtil.BattleResult(false, 1);
        Assert.Equal([0, 0, 0], Me.GetStar);
    }
}
