/*
 * Builds rankings of players and nations, and pays the reward for the last season. Nearly
 * everything goes through Rank, which sorts a set of members by a given score and numbers them,
 * and Mine, which picks the caller's row. The scores are Now, Before and Ever for arena points,
 * ForNation for wins, and the survival score. Calls that the lobby also answers start from its
 * answer and overwrite the places and points with those from the world.
 */
namespace Game.Tests.Server;

/// <summary>The season and all rankings. They are sorted anew for every call, so a match that is won shows in them.</summary>
public sealed class RankingService(Member caller) : WorldService(caller), ArenaRPC.Iface
{
    /// <summary>Of l_ArenaSeasonReward.RewardType.</summary>
    private const int ForStreaks = 1, ForWins = 2;
    /// <summary>Of l_ArenaRankReward.RewardType.</summary>
    private const int ForTiers = 1;
    /// <summary>
    /// How many members GetRivalRankingInfo compares; the caller is counted among them.
    /// </summary>
    private const int Rivals = 10;

    /// <summary>Set it, and the last season has a reward for him.</summary>
    public bool IsRewardWaiting { get; set; }
    /// <summary>While it is set, the lobby tells him how the race among his rivals ended.</summary>
    public bool IsRaceResultWaiting { get; set; }
    public RivalRankingState RivalState { get; set; } = RivalRankingState.Join;

    private ArenaAnswers Own => Lobby.Answers<ArenaAnswers>();
    private int SecondsLeft => (int)(World.SeasonEnd - Clock.Local).TotalSeconds;
    private IEnumerable<Member> Countrymen => World.Riders.Where(rider => rider.Country == Caller.Country);

    public vArenaInfo GetArenaInfo()
    {
        var info = Own.GetArenaInfo();
        (info.GlobalRanking, info.LocalRanking) = (Mine(Rank(World.Riders, Now)).Ranking, Mine(Rank(Countrymen, Now)).Ranking);
        (info.NationScore, info.MyNationScore, info.MySurviveScore) = (Countrymen.Sum(ForNation), ForNation(Caller), Caller.SurvivalScore);
        // Only the state is passed on here; the rows of the rivals come with GetRivalRankingInfo
        // itself.
        info.RivalRankingInfo = GetRivalRankingInfo().StateInfo;
        return info;
    }

    public vEnterArena EnterArena()
    {
        var (arena, places) = (Own.EnterArena(), GetArenaRankingInfo());
        (arena.Duration, arena.GlobalRanking, arena.LocalRanking) = (SecondsLeft, places.GlobalRanking, places.LocalRanking);
        (arena.GlobalAccureRanking, arena.ArenaAccurePoint) = (places.GlobalAccureRanking, places.ArenaAccurePoint);
        (arena.GlobalPrevRanking, arena.ArenaPrevPoint) = (places.GlobalPrevRanking, places.ArenaPrevPoint);
        return arena;
    }

    /// <summary>
    /// The calls with offset 0 and count 0 want only the caller's own place, which is found in the
    /// whole list and not in the page.
    /// </summary>
    public vArenaRankingInfo GetArenaRankingInfo() => new()
    {
        GlobalRanking = Mine(Rank(World.Riders, Now)).Ranking, LocalRanking = Mine(Rank(Countrymen, Now)).Ranking,
        GlobalAccureRanking = Mine(Rank(World.Riders, Ever)).Ranking, ArenaAccurePoint = Ever(Caller),
        GlobalPrevRanking = Mine(Rank(World.Riders, Before)).Ranking, ArenaPrevPoint = Before(Caller),
        NationRanking = GetNationRankings(0, 0).MyRank.Ranking, SurviveRanking = GetSurviveRanking(0, 0).StateInfo.Ranking,
    };

    /// <summary>
    /// The total outranks the other flag: with accure set, passed makes no difference.
    /// </summary>
    public List<vArenaRanking> GetRankings(int offset, int count, bool passed, bool accure, bool local) =>
        Page(Rank(local ? Countrymen : World.Riders, accure ? Ever : passed ? Before : Now), offset, count);

    public vWeaponRankingInfo GetWeaponRankings(int offset, int count, bool passed, bool local, ItemSubCategory weapon)
    {
        // Filtered before ranking, so places start at 1 among those who carry the weapon. A caller
        // who carries another gets place 0.
        var all = Rank(Carrying(weapon, local ? Countrymen : World.Riders), passed ? Before : Now);
        return new() { Rankings = Page(all, offset, count), MyRank = Mine(all) };
    }

    /// <summary>
    /// Ranks by what each has won for the nation, not by arena points, so the order can differ from
    /// that of the local ranking.
    /// </summary>
    public List<vArenaRanking> GetNationalRankings(int offset, int count) => Page(Rank(Countrymen, ForNation), offset, count);

    public List<vArenaRanking> GetNationalWeaponRankings(int offset, int count, ItemSubCategory weapon) =>
        Page(Rank(Carrying(weapon, Countrymen), ForNation), offset, count);

    public vNationRankingInfo GetNationRankings(int offset, int count)
    {
        // Adds up the points per country before sorting: two riders with 4 and 1 wins bring theirs
        // 12 + 3 = 15.
        var all = World.Riders.AggregateBy(rider => rider.Country, 0, (sum, rider) => sum + ForNation(rider))
            .OrderByDescending(sum => sum.Value)
            .Select((sum, i) => new vNationRanking { NationCode = sum.Key, Point = sum.Value, Ranking = i + 1 }).ToList();
        return new() { Rankings = Page(all, offset, count), MyRank = all.Find(nation => nation.NationCode == Caller.Country) };
    }

    public List<vSurvivalRanking> GetSurvivalRankings(int offset, int count) => GetSurviveRanking(offset, count).RivalRankings;

    public vSurviveRanking GetSurviveRanking(int offset, int count)
    {
        var all = Rank(World.Riders, rider => rider.SurvivalScore);
        return new() { RivalRankings = Page(all.Select(OfSurvival), offset, count), StateInfo = OfSurvival(Mine(all)) };
    }

    /// <summary>His rivals are those who stand nearest to him.</summary>
    public vRivalRankingInfo GetRivalRankingInfo()
    {
        // Two scores are at work: nearness in arena points, where the caller's own distance is 0,
        // chooses the circle, and points from wins then order it.
        var circle = Rank(World.Riders.OrderBy(rider => Math.Abs(Now(rider) - Now(Caller))).Take(Rivals), ForNation);
        var mine = Mine(circle);
        return new()
        {
            StateInfo = new()
            {
                State = RivalState, BeforeMyRank = mine.Ranking, CurMyRank = mine.Ranking, CurMyPoint = mine.Point,
                RemainTime = Clock.Local.Date.AddDays(1),
            },
            RivalRankings = circle.ConvertAll(row =>
                new vRivalRanking { Profile = row.Profile, Rank = row.Ranking, TotalArenaPoint = row.Point }),
        };
    }

    /// <summary>
    /// Goals are measured by the longest streak and not the current one, so a goal once reached
    /// stays complete after a defeat.
    /// </summary>
    public vRewardArenaStreak GetRewardArenaStreak() => new()
    {
        ContinuityWinCount = Rider.WinningStreak, SeasonRemainTime = SecondsLeft, Achievements = Goals(ForStreaks, Rider.LongestStreak),
    };

    public vRewardArenaAccure GetRewardArenaAccure() =>
        new() { AccureWinCount = Rider.ArenaWins, SeasonRemainTime = SecondsLeft, Achievements = Goals(ForWins, Rider.ArenaWins) };

    public vRewardArenaRanking RequestRankReward()
    {
        Require(IsRewardWaiting);
        // Cleared before anything is posted, so a second call is refused until it is set again.
        IsRewardWaiting = false;
        var tiers = l_ArenaRankReward.List.FindAll(row => row.RewardType == ForTiers);
        // Takes the first tier whose value is above the rank, and the last tier if none is. With
        // values 10, 20 and 30, rank 10 gets the tier of 20 and rank 35 that of 30. This needs the
        // rows in rising order.
        var (reward, places) = (tiers.Find(row => row.RewardValue > Rider.Player.ArenaRank) ?? tiers[^1], GetArenaRankingInfo());
        foreach (var entry in RewardText.List(reward.RewardItem)) Post(entry.Item.Id, entry.Count, UI_MESSAGE.GiftOfTheArena);
        return new()
        {
            RankRewardId = reward.Id, ArenaPoint = Before(Caller), GlobalRanking = places.GlobalPrevRanking,
            LocalRanking = Mine(Rank(Countrymen, Before)).Ranking, NationRanking = places.NationRanking,
        };
    }

    private static int Now(Member member) => member.Rider.ArenaPoint;

    /// <summary>Up to three ranks lower, so that the last season had another order.</summary>
    private static int Before(Member member) => Math.Max(1000, Now(member) - (int)(member.AccountId % 4) * 1000);

    /// <summary>
    /// For account 6 with 4500 points, Before takes off 2 * 1000 and gives 2500, so the total is
    /// 7000.
    /// </summary>
    private static int Ever(Member member) => Now(member) + Before(member);

    private static int ForNation(Member member) => member.Rider.ArenaWins * 3;

    /// <summary>
    /// Goes by the weapon in each rider's present battle setup, for last season's ranking as well.
    /// </summary>
    private static IEnumerable<Member> Carrying(ItemSubCategory weapon, IEnumerable<Member> riders) =>
        riders.Where(rider => BattleSetup.WeaponOf(rider.Rider).SubCategory == weapon);

    /// <summary>
    /// Equal points do not share a place: the sort is stable, so 50, 50 and 30 become places 1, 2
    /// and 3, with the tied two in the order they came in.
    /// </summary>
    private static List<vArenaRanking> Rank(IEnumerable<Member> riders, Func<Member, int> points) =>
    [
        .. riders.OrderByDescending(points).Select((rider, i) =>
            new vArenaRanking { Profile = rider.Profile, Level = rider.Rider.Player.Level, Ranking = i + 1, Point = points(rider) }),
    ];

    private static vSurvivalRanking OfSurvival(vArenaRanking row) =>
        new() { Profile = row.Profile, Level = row.Level, Ranking = row.Ranking, Point = row.Point };

    /// <summary>With place 0 where he is not ranked.</summary>
    private vArenaRanking Mine(List<vArenaRanking> all) =>
        all.Find(row => row.Profile.PlayerId == Caller.PlayerId) ?? new() { Profile = Caller.Profile, Level = Rider.Player.Level };

    /// <summary>
    /// Completion and reward both follow from the count reached, and a count equal to the goal is
    /// enough. No claim is stored.
    /// </summary>
    private List<vv_ArenaAchievement> Goals(int type, int reached) =>
    [
        .. l_ArenaSeasonReward.List.Where(row => row.RewardType == type).Select(row => new vv_ArenaAchievement
        {
            PlayerId = Caller.PlayerId, AchievementId = row.Id, Type = type, CurrentCount = reached, GoalCount = row.RewardValue,
            IsComplete = reached >= row.RewardValue, IsReward = reached >= row.RewardValue,
        }),
    ];
}
