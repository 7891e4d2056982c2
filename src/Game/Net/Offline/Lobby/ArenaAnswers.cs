namespace Game.Net;

/// <summary>The standing in the arena, what a match pays, and the rewards for a day's matches. Rankings and seasons are empty.</summary>
public sealed class ArenaAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), ArenaRPC.Iface
{
    /// <summary>Of the last match; it is not saved.</summary>
    public List<BattleLogInfo> LastLog { get; private set; } = [];

    public static l_ArenaPvpReward RewardsOf(OfflineCharacter rider) =>
        l_ArenaPvpReward.List.Find(row => row.ArenaRank == rider.Arena) ?? new();

    public vArenaInfo GetArenaInfo() => new()
    {
        ArenaPoint = Rider.ArenaPoint, ContinuityWinCount = Rider.WinningStreak,
        LongestContinuityWinCount = Rider.WinningStreak == Rider.LongestStreak, RivalRankingInfo = new(),
    };

    public vEnterArena EnterArena() => new()
    {
        ArenaPoint = Rider.ArenaPoint, TopArenaPoint = Rider.ArenaPoint, ArenaRank = Rider.Player.ArenaRank, WinCount = Rider.ArenaWins,
        ContinuityWinCount = Rider.WinningStreak, DailyTotalCount = Rider.MatchesToday, DailyRewardReceivedIds = Rider.ArenaRewardsToday,
    };

    /// <summary>A rider who has reached the next arena today does not get its first rewards once more.</summary>
    public int RequestDailyReward(int dailyAchievementId)
    {
        // The table's week runs from Monday 1 to Sunday 7.
        var weekday = ((int)Rider.Day.DayOfWeek + 6) % 7 + 1;
        var row = l_ArenaDailyReward.Find(dailyAchievementId);
        Require(row is not null && row.DayOfWeek == weekday && row.Arena == Rider.Arena, ContentsErrorCode.InvalidTaskId);
        Require(Rider.MatchesToday >= row.NeedJoinCount, ContentsErrorCode.TaskDontComplete);
        Require(!Rider.ArenaRewardsToday.Exists(taken => l_ArenaDailyReward.Find(taken)?.NeedJoinCount == row.NeedJoinCount),
            ContentsErrorCode.AlreadyRewardedForAttendance);
        Rider.ArenaRewardsToday.Add(row.Id);
        Post(row.RewardItemId, row.RewardItemCount, UI_MESSAGE.GiftOfTheArena);
        return row.Id;
    }

    /// <summary>Ends a match, and saves: its stars, experience, gold and chest by the columns of the player's arena.</summary>
    public BattleArenaResult FinishMatch(OfflineCharacter opponent, BattleOutcome outcome) => Lobby.Change(() =>
    {
        var (me, reward, isWin) = (Rider, RewardsOf(Rider), outcome.IsWin);
        var (before, rank, stars, streak) = (me.ArenaPoint, me.Player.ArenaRank, me.Chests.Stars, me.WinningStreak);
        var (experience, gold) = isWin ? (reward.ExpGrade1, reward.GoldCountGrade1) : (reward.ExpGrade3, reward.GoldCountGrade3);
        var spoils = isWin ? CountWin(reward) : me.Chests.Show([]);
        me.UseUp(outcome.UsedItems);
        me.MoveInArena(isWin);
        WeaponRecords.Count(me.WeaponRecords, BattleSetup.WeaponOf(me).SubCategory, BattleSetup.WeaponOf(opponent).SubCategory, isWin,
            [.. MyShots(outcome).Select(shot => shot.hitPoint)]);
        Pay(ItemSubCategory.Gold, gold);
        foreach (var mission in outcome.Missions.Select(id => l_PvpMission.Find(id)!))
            Receive(mission.RewardItemIndex, mission.RewardCount);
        var levels = me.Learn(experience);
        LastLog = outcome.Log;
        var result = ResultOf(opponent, outcome);
        (result.BeforeArenaPoint, result.IsPromotion, result.IsLevelUp) = (before, me.Player.ArenaRank > rank, levels > 0);
        (result.EarnedExperience, result.ClearRank, result.RewardBox) = (experience, me.Chests.Stars - stars, spoils);
        result.EarnedMoney = [new() { MoneyCategory = ItemSubCategory.Gold, MoneyAmount = gold }];
        // A defeat names the streak that it has ended.
        if (!isWin) result.WinningStreakCount = streak;
        return result;
    });

    /// <summary>Pays nothing and costs nothing.</summary>
    public BattleArenaResult FinishPractice(OfflineCharacter opponent, BattleOutcome outcome)
    {
        var result = ResultOf(opponent, outcome);
        result.MatchStyle = EMatchingStyle.Practice;
        return result;
    }

    public vRewardArenaStreak GetRewardArenaStreak() => new() { ContinuityWinCount = Rider.WinningStreak, Achievements = [] };

    public vRewardArenaAccure GetRewardArenaAccure() => new() { AccureWinCount = Rider.ArenaWins, Achievements = [] };

    public vArenaRankingInfo GetArenaRankingInfo() => new();

    public vRivalRankingInfo GetRivalRankingInfo() => new() { StateInfo = new(), RivalRankings = [] };

    public List<vArenaRanking> GetRankings(int offset, int count, bool passed, bool accure, bool local) => [];

    public vWeaponRankingInfo GetWeaponRankings(int offset, int count, bool passed, bool local, ItemSubCategory weapon) =>
        new() { Rankings = [], MyRank = new() { Profile = Rider.Profile, Level = Rider.Player.Level } };

    public List<vArenaRanking> GetNationalRankings(int offset, int count) => [];

    public List<vArenaRanking> GetNationalWeaponRankings(int offset, int count, ItemSubCategory weapon) => [];

    public vNationRankingInfo GetNationRankings(int offset, int count) => new() { Rankings = [], MyRank = new() { NationCode = "" } };

    public List<vSurvivalRanking> GetSurvivalRankings(int offset, int count) => [];

    public vSurviveRanking GetSurviveRanking(int offset, int count) =>
        new() { RivalRankings = [], StateInfo = new() { Profile = Rider.Profile, Level = Rider.Player.Level } };

    /// <summary>With the rider as he stands now, and no gain.</summary>
    private BattleArenaResult ResultOf(OfflineCharacter opponent, BattleOutcome outcome) => new()
    {
        TotalCount = MyShots(outcome).Count(), HitCount = MyShots(outcome).Count(shot => !shot.hitPoint.IsMissed()),
        Me = Rider.Player, IsWin = outcome.IsWin, IsTimeOut = outcome.IsTimeOut, Elapsed = outcome.Seconds,
        SkillInstanceId = outcome.SkillInstanceId, AccrueWinCount = Rider.ArenaWins, WinningStreakCount = Rider.WinningStreak,
        BeforeArenaPoint = Rider.ArenaPoint, CurrentArenaPoint = Rider.ArenaPoint, RewardBox = Rider.Chests.Show([]),
        Enemy = opponent.Profile, Bot = opponent.Player.AccountId < 0, EnemyArenaPoint = opponent.ArenaPoint,
        EnemyWeaponType = BattleSetup.WeaponOf(opponent).SubCategory, RivalRankingStateInfo = new(),
        EarnedMoney = [], Rewards = [], SeasonRewardIds = [], Buffs = [], Extras = [], BuffedMoney = [], NewRankrewards = [],
    };

    private IEnumerable<c_BattleFiredSkill> MyShots(BattleOutcome outcome) =>
        outcome.Fired.Where(fired => fired.sourceId == Rider.Player.PlayerId && fired.hitPoint != HitPoint.HitItem);

    private GetTimeBoxResult CountWin(l_ArenaPvpReward reward)
    {
        Rider.Deeds.Count(AchievementCode.WinArena);
        // Who was led into the arena wins a chest at once, for the lesson on them.
        var (lessons, first) = ((TutorialCode)Me.Account.FinishedTutorial, Setting(SystemVariable.ArenaBoxTutorialItemId));
        if (lessons.HasFlag(TutorialCode.Arena) && !lessons.HasFlag(TutorialCode.ArenaBox) && Rider.Chests.Boxes.Count == 0)
            return Rider.Chests.CountWin(first, Me, isDueAtOnce: true);
        var chest = Rewards.Draw(reward.ArenaBoxRewardGroupId, Rider.Arena, Rider.Player.BodyType).FirstOrDefault();
        return Rider.Chests.CountWin(chest?.ItemID ?? 0, Me);
    }
}
