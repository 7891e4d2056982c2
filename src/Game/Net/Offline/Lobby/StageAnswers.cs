namespace Game.Net;

/// <summary>
/// The chapters: progress, battles against their monsters, sweeps, and what they pay. A battle's spoils always fit into the bag.
/// </summary>
public sealed class StageAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), BattlePVESingleRPC.Iface
{
    /// <summary>A stage that was cleared before teaches a tenth of what it did.</summary>
    private const int ExperienceOfRepeats = 10;

    /// <summary>The stage battle that is being fought; only its end is paid: once, and to the rider who began it.</summary>
    private (long Id, long PlayerId, l_Stage Stage)? battle;
    private long lastBattleId = Clock.Utc.Ticks;

    private static int SweepsOfADay => Setting(SystemVariable.QuickClearLeft);

    public BattlePVESingleStage BattlePVESingleGetLastClearStage() => Rider.LastStage;

    public BattlePVESingleChapter BattlePVESingleGetChapter(int chapterId)
    {
        var stages = Rider.Stages.Where(stage => stage.ChapterId == chapterId).OrderBy(stage => stage.StageId).ToList();
        var stars = Rider.StarsIn(chapterId);
        return new()
        {
            ChapterId = chapterId, Stages = stages, StageClearCount = stages.Count(stage => stage.ClearCount > 0), TotalStar = stars,
            GetStarStatus = [.. StarCode.ChestSteps.Select((needed, step) =>
                Rider.StarRewards.Contains(StarReward(chapterId, step + 1)) ? RewardState.Received
                : stars >= needed ? RewardState.Ready : RewardState.NotEarned)],
            LeftMopUpCount = Math.Max(0, SweepsOfADay - Rider.SweepsToday), MaxMopUpCount = SweepsOfADay,
        };
    }

    public BattlePVESingleStartData BattlePVESingleStart(int chapterId, int stageId, List<int> buffItems, List<int> consumableItems)
    {
        var stage = Enter(stageId);
        var monster = l_Monster.Find(stage.MonsterId) ?? throw Refuse(ContentsErrorCode.NotEnoughMonster);
        var setup = new BattleSetup();
        setup.Add(Rider, 1, Provide(consumableItems), false);
        setup.Add(monster);
        battle = (++lastBattleId, Rider.Player.PlayerId, stage);
        var weakPoints = monster.PartsWeakInUse.Count();
        return setup.ForStage(lastBattleId, stage, weakPoints == 0 ? -1 : EngineRandom.Range(0, weakPoints));
    }

    public BattlePVESingleResult BattlePVESingleEnd(long battleId, bool isWin, int remainHealth, int accuracyPercent,
        List<c_BattlePlayerParts> monsterParts, List<int> consumableItems, long wholeBattleTime, int getStar)
    {
        if (battle is not { } fought || fought.Id != battleId || fought.PlayerId != Rider.Player.PlayerId) throw Refuse();
        Require(StarCode.IsValid(getStar));
        battle = null;
        Rider.UseUp(consumableItems ?? []);
        var result = Settle(fought.Stage, isWin ? result => PayClear(fought.Stage, getStar, result) : null);
        result.Elapsed = wholeBattleTime;
        return result;
    }

    /// <summary>The battle could not be fought, and costs nothing.</summary>
    public void CallOff()
    {
        if (battle is { } failed && failed.PlayerId == Rider.Player.PlayerId) Pay(ItemSubCategory.GoldenArrow, failed.Stage.NeedArrow);
        battle = null;
    }

    /// <summary>A stage with all its stars is cleared again without a battle, and pays the box of its first star besides.</summary>
    public BattlePVESingleResult BattlePVEApplyMopUp(int chapterId, int stageId)
    {
        var stage = Enter(stageId);
        Require(Progress(stage).ClearRank == StarCode.All, ContentsErrorCode.NotEnoughClearRank);
        Require(Rider.SweepsToday++ < SweepsOfADay, ContentsErrorCode.OverRewardedCountForMiniGame);
        Rider.RequireRoomFor(stage.RewardRank[0]);
        return Settle(stage, result =>
        {
            PayClear(stage, StarCode.All, result);
            (result.ItemId, result.Rewards) = (stage.RewardRank[0], Receive(stage.RewardRank[0]));
        });
    }

    /// <summary>
    /// The reward for the stars of a chapter, once for each of its three steps: the first thing of each group, as the map shows.
    /// </summary>
    public GetChapterStarResult GetBattlePVEChapterBonus(int chapterId, int level)
    {
        if (level < 1 || level > StarCode.ChestSteps.Length || l_Chapter.Find(chapterId) is not { } chapter
            || Rider.StarsIn(chapterId) < StarCode.ChestSteps[level - 1])
            throw Refuse(ContentsErrorCode.NotEnoughClearRank);
        Require(!Rider.StarRewards.Contains(StarReward(chapterId, level)));
        Rider.StarRewards.Add(StarReward(chapterId, level));
        var goods = Rewards.Groups(chapter.StarPack(level)).Select(rows => rows[0]).ToList();
        Rider.RequireRoomFor(goods.Select(row => row.ItemID));
        return new() { Result = true, Rewards = [.. goods.SelectMany(row => Receive(row.ItemID, row.Count))] };
    }

    private static int StarReward(int chapterId, int step) => chapterId * 10 + step;

    /// <summary>
    /// Takes the stage's golden arrows. It opens when the one before it on the way was cleared; those for practice are always open.
    /// </summary>
    private l_Stage Enter(int stageId)
    {
        var stage = l_Stage.Find(stageId) ?? throw Refuse();
        Require(l_Stage.List.Find(row => row.NextStage == stage.Id) is not { } before || Progress(before).ClearCount > 0,
            ContentsErrorCode.DiscordModeClearCondition);
        Require(stage.Frequency == 0 || Progress(stage).ClearCountToday < stage.Frequency, ContentsErrorCode.OverRewardedCountForMiniGame);
        Spend(ItemSubCategory.GoldenArrow, stage.NeedArrow);
        return stage;
    }

    private BattlePVESingleStage Progress(l_Stage stage) =>
        Rider.Stages.Find(known => known.StageId == stage.Id) ?? new() { ChapterId = stage.ChapterId, StageId = stage.Id };

    /// <summary>The result with the balances after the payment, and what it has added to them.</summary>
    private BattlePVESingleResult Settle(l_Stage stage, Action<BattlePVESingleResult>? pay)
    {
        var (player, cash, level) = (Rider.Player, Me.Account.Cash, Rider.Player.Level);
        var result = new BattlePVESingleResult { Stage = Progress(stage), Rewards = [], Rewards1 = [], Rewards2 = [], Rewards3 = [] };
        pay?.Invoke(result);
        (result.Goldbar, result.IncreaseGoldbar) = (Me.Account.Cash, Me.Account.Cash - cash);
        (result.Experience, result.Level, result.IncreaseLevel) = (player.Exp, player.Level, player.Level - level);
        return result;
    }

    private void PayClear(l_Stage stage, int stars, BattlePVESingleResult result)
    {
        var progress = result.Stage;
        var (isFirst, known) = (progress.ClearCount == 0, progress.ClearRank);
        if (!Rider.Stages.Contains(progress)) Rider.Stages.Add(progress);
        progress.ClearRank = StarCode.Join(known, stars);
        progress.ClearCount++;
        progress.ClearCountToday++;

        result.Rank = stars;
        result.IncreaseExperience = isFirst ? stage.Exp : stage.Exp / ExperienceOfRepeats;
        Rider.Learn(result.IncreaseExperience);
        Pay(ItemSubCategory.Goldbar, stage.GoldBar);
        if (isFirst) (result.ItemId, result.Rewards) = (stage.Reward, Receive(stage.Reward));
        if (IsNew(0)) (result.ItemId1, result.Rewards1) = (stage.RewardRank[0], Receive(stage.RewardRank[0], stage.Count1));
        if (IsNew(1)) (result.ItemId2, result.Rewards2) = (stage.RewardRank[1], Receive(stage.RewardRank[1], stage.Count2));
        if (IsNew(2)) (result.ItemId3, result.Rewards3) = (stage.RewardRank[2], Receive(stage.RewardRank[2], stage.Count3));

        bool IsNew(int place) => StarCode.Has(stars, StarCode.Stars[place]) && !StarCode.Has(known, StarCode.Stars[place]);
    }
}
