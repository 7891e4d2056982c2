/*
 * Books a finished run into the rider's season and pays what it earned, and sells the second
 * reward of a kind of goal. Book raises the totals first and then holds the reward table against
 * them. Two records tie booking and purchase together: bonuses tells Book which goals also pay the
 * second reward, and received tells the purchase which goals were reached before it.
 */
namespace Game.Tests.Server;

using static SurviveRewardType;

/// <summary>What a run brings. All of it comes by mail.</summary>
public sealed partial class SurvivalService
{
    private readonly HashSet<SurviveRewardType> bonuses = [];
    /// <summary>How often he has got the reward of a row.</summary>
    private readonly Dictionary<int, int> received = [];

    private vSurviveRewardPage Rewards => new()
    {
        RankReward = Progress(Rank, season.HighRank), KillReward = Progress(Kill, season.AccureKillCnt),
        RecordReward = Progress(Record, season.AccureSurviveRecord), PointReward = Progress(Point, Caller.SurvivalScore),
    };

    public vSurviveRewardPage BuySurvivalAlterReweardOpen(SurviveRewardType _rType)
    {
        // An offset from the Kill settings: those for Record and Point must follow them in this
        // order in SystemVariable. Rank has nothing to buy and is refused.
        var track = _rType switch { Kill => 0, Record => 1, Point => 2, _ => throw Refuse() };
        Require(Setting(SystemVariable.SurvivalKillAlterRewardActive + track) == 1, ContentsErrorCode.ContentDoesNotOpen);
        Require(!bonuses.Contains(_rType));
        Spend(l_Item.find(Setting(SystemVariable.SurvivalKillAlterRewardCostType + track)).SubCategory,
            Setting(SystemVariable.SurvivalKillAlterRewardCostCount + track));
        // Only after Spend, which may refuse: the bonus must not stay open unpaid.
        bonuses.Add(_rType);
        foreach (var row in l_SurvivalReward.List.Where(row => KindOf(row) == _rType && received.ContainsKey(row.Id))) Bonus(row);
        return Rewards;
    }

    /// <summary>The place of every run is paid, and each goal of the season once.</summary>
    public List<vt_PlayerItem> Book(SurvivalRun run)
    {
        foreach (var info in new[] { season, ever }) run.AddTo(info);
        Caller.SurvivalScore += run.Points;
        // The first fitting row wins, so Rank rows must stand in rising order of RewardValue. With
        // bounds of 1, 3 and 10, a second place gets the row of 3.
        var place = l_SurvivalReward.List.Find(row => KindOf(row) == Rank && row.RewardValue >= run.Rank)!;
        var times = received[place.Id] = received.GetValueOrDefault(place.Id) + 1;
        // With a RewardlimitCount of 2, the third time in one row brings the Bonus instead of the
        // Reward.
        var prizes = new List<vt_PlayerItem> { times > place.RewardlimitCount ? Bonus(place) : Reward(place) };
        foreach (var goal in l_SurvivalReward.List.Where(row => !received.ContainsKey(row.Id) && IsReached(row)))
        {
            received[goal.Id] = 1;
            prizes.Add(Reward(goal));
            if (bonuses.Contains(KindOf(goal))) prizes.Add(Bonus(goal));
        }
        return prizes;
    }

    private static SurviveRewardType KindOf(l_SurvivalReward row) => (SurviveRewardType)row.RewardType;

    /// <summary>
    /// The survival record is kept in ticks, its goals in minutes. Rank is not reached here, as
    /// Book pays places itself.
    /// </summary>
    private bool IsReached(l_SurvivalReward goal) => KindOf(goal) switch
    {
        Kill => season.AccureKillCnt >= goal.RewardValue,
        Point => Caller.SurvivalScore >= goal.RewardValue,
        Record => new TimeSpan(season.AccureSurviveRecord).TotalMinutes >= goal.RewardValue,
        _ => false,
    };

    private vSurviveReward Progress(SurviveRewardType kind, long value) => new()
    {
        Value = value, IsOpenAlterReward = bonuses.Contains(kind),
        Rewards = [.. received.Where(reward => KindOf(l_SurvivalReward.Find(reward.Key)!) == kind)
            .Select(reward => new vSurviveRewardItem { Id = reward.Key, CurRecvCnt = reward.Value })],
    };

    private vt_PlayerItem Reward(l_SurvivalReward row) => Prize(row.RewardItemId, row.RewardItemCount);

    private vt_PlayerItem Bonus(l_SurvivalReward row) => Prize(row.AlterRewardItemId, row.AlterRewardItemCount);

    private vt_PlayerItem Prize(int itemId, int count)
    {
        Post(itemId, count, UI_MESSAGE.GiftOfTheArena);
        return vt_PlayerItem.CreateTutorialItem(Caller.PlayerId, itemId, count)!;
    }
}
