using System.Text.Json;

namespace Game.Tests.Server;

/// <summary>The world's running events. Their tasks count what the rider has ever done.</summary>
public sealed class EventService(Member caller) : WorldService(caller), EventAchievementRpc.Iface
{
    private const int StallTab = 13;

    private readonly Dictionary<long, RunningEvent.Progress> progress = [];
    private readonly HashSet<(long Event, int Task)> taken = [];

    public int RewardsWaiting =>
        World.Events.SelectMany(one => GetAchieveEventList(one.Id)).Count(task => task.Completed && !task.IsReward);

    public RunningEvent.Progress ProgressIn(RunningEvent running) =>
        progress.TryGetValue(running.Id, out var known) ? known : progress[running.Id] = new(Caller);

    public List<vv_EventElement> GetEventList() => World.Events.ConvertAll(running => running.Show(ProgressIn(running)));

    public List<vv_EventElement> GetEventBuffList() => World.HotTimes;

    public List<ShopProduct> GetEventProductDisplays(long eventId) =>
        Lobby.Answers<ShopAnswers>().ProductDisplays().Tables.Find(table => table.TabId == StallTab)?.Products
            .FindAll(offer => l_Product.Find(offer.ProductId)!.MoneyType == ItemSubCategory.EventCoin) ?? [];

    public EventResult ActionEvent(long eventId, string jsonParam)
    {
        var running = World.Events.Find(one => one.Id == eventId && one.End > Clock.Local)
            ?? throw Refuse(ContentsErrorCode.ContentDoesNotOpen);
        // An event that needs no word gets none: whatever is there is read.
        var wish = jsonParam is null ? null : JsonSerializer.Deserialize<Dictionary<string, int>>(jsonParam);
        var won = running.Act(ProgressIn(running), wish);
        var shown = running.Show(ProgressIn(running));
        return new() { EventElement = shown, RewardItems = won, HasReward = won.Count > 0, RewardCount = won.Count };
    }

    public List<vv_AchievementEvent> GetAchieveEventList(long evtid) =>
    [
        .. from row in l_AchievementEvent.List
           where row.Evtid == evtid
           let count = CountOf(row)
           select new vv_AchievementEvent
           {
               EvtId = evtid, AchievementId = row.Id, ActionCode = (int)row.Code, GoalCount = row.Data,
               CurrentCount = Math.Min(count, row.Data), Completed = count >= row.Data, IsReward = taken.Contains((evtid, row.Id)),
           },
    ];

    public long CompensateAchieveEvent(long evtid, int achieveId) => CompensateAchieveEventList(evtid, [achieveId]);

    public long CompensateAchieveEventList(long evtid, List<int> achieveId)
    {
        var due = GetAchieveEventList(evtid).Where(task => task.Completed && !task.IsReward).Select(task => task.AchievementId);
        Require(!achieveId.Except(due).Any(), ContentsErrorCode.TaskDontComplete);
        foreach (var row in l_AchievementEvent.List.Where(row => row.Evtid == evtid && achieveId.Contains(row.Id)))
        {
            Post(row.RewardItemId, row.RewardItemStack, UI_MESSAGE.GiftOfTheDay);
            taken.Add((evtid, row.Id));
        }
        return Me.Account.Cash;
    }

    private int CountOf(l_AchievementEvent task) => task.Code == AchievementCode.OtherClear
        ? l_AchievementEvent.List.Count(other => other.Evtid == task.Evtid && other.Code != task.Code && CountOf(other) >= other.Data)
        : Rider.Deeds.Ever.Of(task.Code, Rider);
}
