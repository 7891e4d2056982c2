/*
 * Measures the character's deeds against the goals in l_Achievement, tells the client what has
 * been completed and pays the rewards. Reports raise counts in Rider.Deeds, and completion is not
 * stored but worked out from those counts at each request. Shown decides which rows are in play,
 * and listing, telling and paying all go through it. TallyOf picks the tally for a row's type,
 * which also remembers the ids already told and already paid.
 */
using System.Numerics;

namespace Game.Net;

/// <summary>Achievements and the missions of the pass: goals for the character's <see cref="Deeds"/>, each paid once in its time.</summary>
public sealed class AchievementAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), AchievementRpc.Iface
{
    private const int NoneCompleted = -1, DaysOfAWeek = 7;

    /// <summary>No battle has more of anything.</summary>
    public const int LargestReport = 10_000;

    /// <summary>
    /// Names at most one achievement of the reported code, or -1 if there is none to tell. Only
    /// that one is marked as told; others of the same code wait for a later answer.
    /// </summary>
    public int Action(int code, int count)
    {
        Report(code, count);
        return Tell(Completed().Where(row => (int)row.Code == code).Take(1)).FirstOrDefault(NoneCompleted);
    }

    /// <summary>Answers also what the lobby's own counts have completed since the last time.</summary>
    public List<int> ActionList(List<int> codeList, List<int> countList)
    {
        // Refuses a null list as well as lists of different lengths, because Zip would silently
        // drop the surplus entries.
        Require(codeList is not null && codeList.Count == countList?.Count);
        foreach (var (code, count) in codeList.Zip(countList)) Report(code, count);
        return Tell(Completed());
    }

    /// <summary>The camp's marks show what was completed there. The next battle's result would name it minutes later.</summary>
    public void TellByMark() => Tell(Completed());

    public List<vv_Achievement> GetAccrueAchievements() => Lasting(AchievementType.Accrue);

    public List<vv_Achievement> GetPassAccrueAchievements() => Lasting(AchievementType.PassCurrent);

    public List<vv_AchievementDaily> GetDailyAchievements() => Passing(AchievementType.Daily);

    public List<vv_AchievementDaily> GetPassDailyAchievements() => Passing(AchievementType.PassDaily);

    public List<vv_AchievementDaily> GetPassWeekAchievements() => Passing(AchievementType.PassWeek);

    /// <summary>
    /// Counts only the rows shown now. In a chain of three with the first two paid, those two no
    /// longer count, and the result is 1 or 0 for that chain.
    /// </summary>
    public int CompletedCount(int type) => Shown((AchievementType)type).Count(IsComplete);

    public bool IsRewardWaiting(AchievementType type) => Shown(type).Exists(row => IsComplete(row) && !IsTaken(row));

    public vt_Account Compensate(int achieveId) => CompensateList([achieveId]);

    /// <summary>
    /// Pays the rows one after another; a null list pays nothing. Shown is worked out anew for each
    /// id, so a chain can be paid in one call if its ids come in order: taking the first brings the
    /// second into play.
    /// </summary>
    public vt_Account CompensateList(List<int> achieveId)
    {
        foreach (var id in achieveId ?? [])
        {
            var row = l_Achievement.Find(id) ?? throw Refuse(ContentsErrorCode.InvalidAchievementData);
            Require(!IsTaken(row));
            Require(Shown(row.Type).Contains(row) && IsComplete(row), ContentsErrorCode.TaskDontComplete);
            // Marked before the payment, so an id that appears twice in the list is refused the
            // second time.
            TallyOf(row).Taken.Add(id);
            // The answer shows only the account's own balance.
            if (l_Item.Find(row.RewardItemId)?.SubCategory == ItemSubCategory.Goldbar) Receive(row.RewardItemId, row.RewardItemStack);
            else Post(row.RewardItemId, row.RewardItemStack, UI_MESSAGE.MailTitle_Achievement);
        }

        return Me.Account;
    }

    private void Report(int code, int count)
    {
        var deed = (AchievementCode)code;
        Require(Enum.IsDefined(deed), ContentsErrorCode.InvalidAchievementData);
        Require(count is >= 0 and <= LargestReport);
        // A code that the lobby counts by itself is passed over without an error, or the deed
        // would be counted twice.
        if (!Deeds.CountedByTheLobby.Contains(deed)) Rider.Deeds.Count(deed, count);
    }

    /// <summary>Those that the client has a toast for and was not told of yet.</summary>
    private IEnumerable<l_Achievement> Completed() => Shown(AchievementType.Daily).Concat(Shown(AchievementType.Accrue))
        .Where(row => IsComplete(row) && !IsTaken(row) && !TallyOf(row).Told.Contains(row.Id));

    private List<int> Tell(IEnumerable<l_Achievement> completed)
    {
        // The query is lazy and filters by Told, so it is copied first. Without the copy, the
        // second pass would find the rows already marked and answer with an empty list.
        var rows = completed.ToList();
        foreach (var row in rows) TallyOf(row).Told.Add(row.Id);
        return rows.ConvertAll(row => row.Id);
    }

    /// <summary>Today's draw; for the pass, of each category the one whose turn it is; of each chain the first not paid, or its last.</summary>
    private List<l_Achievement> Shown(AchievementType type)
    {
        var rows = l_Achievement.List.FindAll(row => row.Type == type && !Deeds.InCompany.Contains(row.Code));
        if (type is AchievementType.PassDaily or AchievementType.PassWeek)
        {
            // The calendar's first day was a Monday.
            var day = (Rider.Day - DateTime.MinValue).Days;
            // With three choices in a category, day 16 gives the daily pass 16 % 3 = 1, the second
            // choice, and the weekly pass 16 / 7 = 2, the third. The weekly turn therefore changes
            // on Mondays.
            var turn = type == AchievementType.PassWeek ? day / DaysOfAWeek : day;
            return [.. rows.GroupBy(row => row.Category).Select(choice => choice.ElementAt(turn % choice.Count()))];
        }
        if (type != AchievementType.Daily)
        {
            // In a chain 1, 2, 3 only 1 is shown at first. Once 1 is paid, 2 takes its place; when
            // all are paid, 3 stays because nothing follows it. A BeforetId of 0 marks the start
            // of a chain.
            return rows.FindAll(row => (row.BeforetId == 0 || TallyOf(row).Taken.Contains(row.BeforetId))
                && !(IsTaken(row) && rows.Exists(next => next.BeforetId == row.Id)));
        }

        // The draw is made at the first request that finds the list empty and is stored, so even a
        // plain question can change the rider's data. Later requests see the same draw.
        if (Rider.Deeds.Daily.Count == 0 && rows.Count > 0)
            Rider.Deeds.Daily = l_Achievement.GetRandomDailyAchievement().ConvertAll(row => row.Id);
        return rows.FindAll(row => Rider.Deeds.Daily.Contains(row.Id));
    }

    private Deeds.Tally TallyOf(l_Achievement row) => row.Type switch
    {
        AchievementType.Daily or AchievementType.PassDaily => Rider.Deeds.Today,
        AchievementType.PassWeek => Rider.Deeds.Week,
        AchievementType.PassCurrent => Rider.Deeds.Season,
        _ => Rider.Deeds.Ever,
    };

    /// <summary>
    /// The goal of clearing the daily missions counts the other completed rows of its type. Rows
    /// with its own code must be left out, or IsComplete and CountOf would call each other without
    /// end.
    /// </summary>
    private int CountOf(l_Achievement row) => row.Code == AchievementCode.ClearDailyMission
        ? Shown(row.Type).Count(other => other.Code != row.Code && IsComplete(other))
        : TallyOf(row).Of(row.Code, Rider);

    /// <summary>
    /// For codes that count kinds, the number is a set of bits, one for each kind. A value of 11,
    /// binary 1011, means three kinds: it meets a goal of 3 but not of 4, though 11 is greater.
    /// </summary>
    private bool IsComplete(l_Achievement row) =>
        WeaponCodes.CountsKinds(row.Code) ? BitOperations.PopCount((uint)CountOf(row)) >= row.Data : CountOf(row) >= row.Data;

    private bool IsTaken(l_Achievement row) => TallyOf(row).Taken.Contains(row.Id);

    private List<vv_Achievement> Lasting(AchievementType type) => Shown(type).ConvertAll(row => new vv_Achievement
    {
        AchievementId = row.Id, ActionCode = (int)row.Code, GoalCount = row.Data, CurrentCount = CountOf(row), Completed = IsComplete(row),
        IsReward = IsTaken(row),
    });

    /// <summary>
    /// The count is capped at the goal, so 7 of 5 is sent as 5, while the lasting achievements send
    /// the full count.
    /// </summary>
    private List<vv_AchievementDaily> Passing(AchievementType type) => Shown(type).ConvertAll(row => new vv_AchievementDaily
    {
        AchievementId = row.Id, ActionCode = (int)row.Code, GoalCount = row.Data, CurrentCount = Math.Min(CountOf(row), row.Data),
        Completed = IsComplete(row), IsReward = IsTaken(row),
    });
}
