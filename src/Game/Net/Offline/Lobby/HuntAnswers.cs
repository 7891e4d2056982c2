namespace Game.Net;

using static RewardState;

/// <summary>The patrol hunt: tasks of a character's first week. Each day opens some; what was done before that counts.</summary>
public sealed class HuntAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), PatrolHuntRpc.Iface
{
    public bool IsRunning => l_SevenDayEvent.List.Count > 0 && Day <= GameConst.HuntDays;

    public bool IsRewardWaiting => IsRunning && (l_SevenDayEvent.List.Exists(IsReady) || l_SevenDayEventReward.List.Exists(IsReady));

    private int Day => Math.Max(0, (Rider.Day - Rider.Player.CreateDt.Date).Days) + 1;

    private int Score => l_SevenDayEvent.List.Where(task => Rider.HuntTasksTaken.Contains(task.Id)).Sum(task => task.Integral);

    public PatrolHuntInfo GetPatrolHuntInfo() => new()
    {
        PatrolHuntDay = Day, PatrolHuntScore = Score,
        TaskInfo = [.. Enumerable.Range(1, GameConst.HuntDays).Select(day =>
            new PatrolHuntDayList { PatrolHuntDay = day, TaskDay = TasksOf(day).ConvertAll(Show) })],
        ScoreBonusInfo = l_SevenDayEventReward.List.ConvertAll(bonus => Rider.HuntBonusesTaken.Contains(bonus.Id) ? Received : NotEarned),
    };

    public bool GetPatrolHuntReward(int patrolHuntId) => Claim(l_SevenDayEvent.List.FindAll(task => task.Id == patrolHuntId));

    public bool GetPatrolHuntDayReward(int day) => Claim(TasksOf(day));

    public GetPHScoreBonusResult GetPatrolHuntScoreBonus(int id)
    {
        var bonus = l_SevenDayEventReward.Find(id) ?? throw Refuse(ContentsErrorCode.InvalidTaskId);
        Require(IsReady(bonus), ContentsErrorCode.TaskDontComplete);
        Rider.RequireRoomFor(bonus.RewardItemId);
        Rider.HuntBonusesTaken.Add(id);
        return new() { Result = true, Id = id, Rewards = Receive(bonus.RewardItemId, bonus.RewardItemStack) };
    }

    private static List<l_SevenDayEvent> TasksOf(int day) => l_SevenDayEvent.List.FindAll(task => task.Day == day);

    private int CountOf(l_SevenDayEvent task) => Math.Min(Rider.Deeds.Ever.Of(task.Code, Rider), task.Data);

    private bool IsReady(l_SevenDayEvent task) =>
        IsRunning && task.Day <= Day && CountOf(task) == task.Data && !Rider.HuntTasksTaken.Contains(task.Id);

    private bool IsReady(l_SevenDayEventReward bonus) => Score >= bonus.Cont && !Rider.HuntBonusesTaken.Contains(bonus.Id);

    private PatrolHuntTask Show(l_SevenDayEvent task) => new()
    {
        PatrolHuntId = task.Id, TaskNum = CountOf(task),
        TaskStatus = Rider.HuntTasksTaken.Contains(task.Id) ? Received : IsReady(task) ? Ready : NotEarned,
    };

    private bool Claim(List<l_SevenDayEvent> tasks)
    {
        Require(tasks.Exists(IsReady), ContentsErrorCode.TaskDontComplete);
        foreach (var task in tasks.FindAll(IsReady))
        {
            Rider.HuntTasksTaken.Add(task.Id);
            Post(task.RewardItemId1, task.RewardItemStack1, UI_MESSAGE.GiftOfTheHunt);
            Post(task.RewardItemId2, task.RewardItemStack2, UI_MESSAGE.GiftOfTheHunt);
            Post(task.RewardItemId3, task.RewardItemStack3, UI_MESSAGE.GiftOfTheHunt);
        }

        return true;
    }
}
