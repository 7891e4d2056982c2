/*
 * Answers the cheats for stages, arena and chests by writing straight into the rider's own state.
 * Numbers are checked with Require before anything is written. The way in is Cheated, whose getter
 * refuses outside the developer build; Rider is the same character without that check. Stage
 * records come from ProgressOf, which adds a missing one.
 */
namespace Game.Developer;

/// <summary>The way through the chapters and the arena.</summary>
public sealed partial class CheatAnswers
{
    /// <summary>As if every stage had been won once, without a star.</summary>
    public void SendCheatOpenStage()
    {
        // Only raises the count: a stage won 5 times keeps 5, one never won gets 1, and ClearRank
        // stays as it was.
        foreach (var progress in l_Stage.List.Where(row => row.ChapterId != 0).Select(ProgressOf))
            progress.ClearCount = Math.Max(1, progress.ClearCount);
    }

    public void SendCheatCloseStage()
    {
        Cheated.Stages.Clear();
        Rider.StarRewards.Clear();
    }

    public void SendCheatClearStage(int chapter, int stage, int clearRank)
    {
        // Comes before ProgressOf, which would otherwise add a record for a stage that is then
        // refused.
        Require(l_Stage.Find(stage) is { } row && row.ChapterId == chapter && StarCode.IsValid(clearRank));
        var progress = ProgressOf(l_Stage.Find(stage)!);
        (progress.ClearRank, progress.ClearCount) = (clearRank, Math.Max(1, progress.ClearCount));
    }

    public void SendCheatArenaPoint(int arenaPoint)
    {
        // Whole ranks pick the row and the rest are stars: if a rank spans 1000 points, 3002 finds
        // row 3 and leaves 2.
        var rank = l_ArenaRank.Find(arenaPoint / ArenaRanks.PointsOfARank) ?? throw Refuse();
        // A PromotionArenaStar of 0 sets no limit to the stars.
        Require(rank.PromotionArenaStar == 0 || arenaPoint % ArenaRanks.PointsOfARank <= rank.PromotionArenaStar);
        (Cheated.ArenaPoint, Rider.Player.ArenaRank) = (arenaPoint, rank.ArenaRankId);
        Rider.Player.TopArenaRank = Math.Max(Rider.Player.TopArenaRank, rank.ArenaRankId);
    }

    public void SendCheatArenaWinninStreak(int count)
    {
        Require(count is >= 0 and <= MostGoods);
        Cheated.WinningStreak = count;
        Rider.LongestStreak = Math.Max(Rider.LongestStreak, count);
    }

    public void SendCheatArenaWinCount(int count)
    {
        Require(count is >= 0 and <= MostGoods);
        Cheated.ArenaWins = count;
    }

    public void SendCheatArenaToken(int count)
    {
        Require(count is >= 0 and <= MostGoods);
        Cheated.Pay(ItemSubCategory.ArenaToken1, count, Me);
    }

    /// <summary>The wins towards the next chest, and the stars in the star box.</summary>
    public void SendCheatTimeBoxCount(int arena, int star)
    {
        // Wins must stay below their limit, while stars may reach theirs.
        Require(arena >= 0 && arena < Setting(SystemVariable.ConditionWinCountGetArenaBox, int.MaxValue));
        Require(star >= 0 && star <= ChestShelf.StarsOfAStep * ChestShelf.StarSteps);
        (Cheated.Chests.Wins, Rider.Chests.Stars) = (arena, star);
    }

    /// <summary>
    /// Hands out the record in the rider's list itself, so what a caller sets on it stays.
    /// </summary>
    private BattlePVESingleStage ProgressOf(l_Stage stage)
    {
        if (Cheated.Stages.Find(known => known.StageId == stage.Id) is { } known) return known;
        Rider.Stages.Add(new() { ChapterId = stage.ChapterId, StageId = stage.Id });
        return Rider.Stages[^1];
    }
}
