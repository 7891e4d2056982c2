namespace Game.Net;

/// <summary>The chapters: progress, battles against their monsters, and what they pay.</summary>
public sealed partial class LobbyOfflineProxy
{
    /// <summary>A stage that was cleared before teaches a tenth of what it did.</summary>
    private const int ExperienceOfRepeats = 10;

    private const int NotEarned = 0, Received = 1, Ready = 2;

    /// <summary>How many of a chapter's stars each of its rewards needs.</summary>
    private static readonly int[] StarSteps = [9, 15, 30];

    /// <summary>The stage battle that is being fought; only its end is paid, and once.</summary>
    private (long Id, l_Stage Stage)? battle;
    private long lastBattleId = Clock.Utc.Ticks;

    public BattlePVESingleStage BattlePVESingleGetLastClearStage() => Me.Selected.LastStage;

    public BattlePVESingleChapter BattlePVESingleGetChapter(int chapterId)
    {
        Me.Selected.BeginDay();
        var stages = Me.Selected.Stages.FindAll(stage => stage.ChapterId == chapterId);
        var stars = Stars(chapterId);
        return new()
        {
            ChapterId = chapterId, Stages = stages, StageClearCount = stages.Count(stage => stage.ClearCount > 0), TotalStar = stars,
            GetStarStatus = [.. StarSteps.Select((needed, step) =>
                Me.Selected.StarRewards.Contains(StarReward(chapterId, step + 1)) ? Received : stars >= needed ? Ready : NotEarned)],
        };
    }

    public BattlePVESingleStartData BattlePVESingleStart(int chapterId, int stageId, List<int> buffItems, List<int> consumableItems)
    {
        var stage = l_Stage.Find(stageId) ?? throw Refuse(ContentsErrorCode.InvalidRequest);
        var monster = l_Monster.Find(stage.MonsterId) ?? throw Refuse(ContentsErrorCode.NotEnoughMonster);
        Me.Selected.BeginDay();
        if (!IsOpen(stage)) throw Refuse(ContentsErrorCode.DiscordModeClearCondition);
        if (stage.Frequency > 0 && Progress(stage).ClearCountToday >= stage.Frequency) throw Refuse(ContentsErrorCode.InvalidRequest);

        var setup = new BattleSetup();
        setup.Add(Me.Selected, 1, consumableItems ?? [], false);
        setup.Add(monster);
        battle = (++lastBattleId, stage);
        var weakPoints = monster.PartsWeakInUse.Count();
        return setup.ForStage(lastBattleId, stage, weakPoints == 0 ? -1 : EngineRandom.Range(0, weakPoints));
    }

    public BattlePVESingleResult BattlePVESingleEnd(
        long battleId, bool isWin, int remainHealth, int accuracyPercent, List<c_BattlePlayerParts> monsterParts, List<int> consumableItems, long wholeBattleTime, int getStar)
    {
        if (battle is not { } fought || fought.Id != battleId) throw Refuse(ContentsErrorCode.InvalidRequest);
        battle = null;
        var (winner, stage) = (Me.Selected, fought.Stage);
        foreach (var used in consumableItems ?? []) TakeOne(winner, used);
        var (cash, level) = (Me.Account.Cash, winner.Player.Level);
        var result = new BattlePVESingleResult { Stage = Progress(stage), Elapsed = wholeBattleTime, Rewards = [], Rewards1 = [], Rewards2 = [], Rewards3 = [] };
        if (isWin) PayStage(winner, stage, getStar, result);
        result.Goldbar = Me.Account.Cash;
        result.IncreaseGoldbar = Me.Account.Cash - cash;
        result.Experience = winner.Player.Exp;
        result.Level = winner.Player.Level;
        result.IncreaseLevel = winner.Player.Level - level;
        Me.Save();
        return result;
    }

    /// <summary>The reward for the stars of a chapter, once for each of its three steps.</summary>
    public GetChapterStarResult GetBattlePVEChapterBonus(int chapterId, int level)
    {
        var (owner, reward) = (Me.Selected, StarReward(chapterId, level));
        if (level < 1 || level > StarSteps.Length || l_Chapter.Find(chapterId) is not { } chapter || Stars(chapterId) < StarSteps[level - 1])
            throw Refuse(ContentsErrorCode.NotEnoughClearRank);
        if (owner.StarRewards.Contains(reward)) throw Refuse(ContentsErrorCode.InvalidRequest);
        owner.StarRewards.Add(reward);
        var pack = l_RewardGroupPack.Find(level switch { 1 => chapter.StarReward1, 2 => chapter.StarReward2, _ => chapter.StarReward3 });
        var first = pack is null ? [] : Rewards.Groups(pack).Select(group => l_ItemGroup.List.Find(row => group != 0 && row.RewardGroup == group)).OfType<l_ItemGroup>();
        var items = first.Select(row => owner.Give(row.ItemID, row.Count, Me)).ToList();
        Me.Save();
        return new() { Result = true, Rewards = items };
    }

    private static int StarReward(int chapterId, int step) => chapterId * 10 + step;

    private int Stars(int chapterId) => Me.Selected.Stages.Where(stage => stage.ChapterId == chapterId).Sum(stage => OfflineCharacter.StarsOf(stage.ClearRank));

    /// <summary>A stage opens when the one before it on the way was cleared. Those for practice, outside the chapters, are always open.</summary>
    private bool IsOpen(l_Stage stage) =>
        l_Stage.List.Find(row => row.NextStage == stage.Id) is not { } before || Progress(before).ClearCount > 0;

    private BattlePVESingleStage Progress(l_Stage stage) =>
        Me.Selected.Stages.Find(known => known.StageId == stage.Id) ?? new() { ChapterId = stage.ChapterId, StageId = stage.Id };

    private void PayStage(OfflineCharacter winner, l_Stage stage, int stars, BattlePVESingleResult result)
    {
        winner.BeginDay();
        var progress = result.Stage;
        var isFirst = progress.ClearCount == 0;
        if (isFirst) winner.Stages.Add(progress);
        var known = progress.ClearRank;
        progress.ClearRank = OfflineCharacter.JoinStars(known, stars);
        progress.ClearCount++;
        progress.ClearCountToday++;

        result.Rank = stars;
        result.IncreaseExperience = isFirst ? stage.Exp : stage.Exp / ExperienceOfRepeats;
        winner.Learn(result.IncreaseExperience);
        winner.Pay(ItemSubCategory.Goldbar, stage.GoldBar, Me);
        if (isFirst) (result.ItemId, result.Rewards) = (stage.Reward, Open(winner, stage.Reward, 1));
        if (IsNew(100)) (result.ItemId1, result.Rewards1) = (stage.RewardRank[0], Open(winner, stage.RewardRank[0], stage.Count1));
        if (IsNew(10)) (result.ItemId2, result.Rewards2) = (stage.RewardRank[1], Open(winner, stage.RewardRank[1], stage.Count2));
        if (IsNew(1)) (result.ItemId3, result.Rewards3) = (stage.RewardRank[2], Open(winner, stage.RewardRank[2], stage.Count3));

        bool IsNew(int star) => known / star % 10 == 0 && stars / star % 10 == 1;
    }

    private List<vt_PlayerItem> Open(OfflineCharacter winner, int boxId, int count) =>
    [
        .. Enumerable.Range(0, boxId == 0 ? 0 : count)
            .SelectMany(_ => Rewards.Open(boxId, ArenaShowUtil.GetArenaId(winner.Player.ArenaRank)))
            .Select(content => winner.Give(content.ItemId, content.Count, Me)),
    ];

    private static void TakeOne(OfflineCharacter owner, int itemId)
    {
        if (owner.Items.Find(item => item.ItemId == itemId) is { } item && --item.Count <= 0) owner.Items.Remove(item);
    }
}
