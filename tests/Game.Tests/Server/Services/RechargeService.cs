namespace Game.Tests.Server;

/// <summary>The offers around purchases, which run while the world has events. Purchases count by their price.</summary>
public sealed class RechargeService(Member caller) : WorldService(caller), RechargeActivityRpc.Iface
{
    private const int NotReached = 0, Waiting = 1, Claimed = 2;

    private readonly HashSet<(int Activity, int Day)> taken = [];
    private readonly DateTime began = Clock.Local;

    public int Recharged { get; private set; }
    /// <summary>Of the activities, from 1.</summary>
    public int Day { get; set; } = 2;

    /// <summary>For <see cref="UINew.RechargeActive"/>, which has the codes of a status.</summary>
    public int FirstPurchaseMark => GetRechargeActivityList((int)RechargeActivityType.FirstPay).TaskList switch
    {
        var all when all.Exists(info => info.ActivityStatus == Waiting) => Waiting,
        var all => all.TrueForAll(info => info.ActivityStatus == Claimed) ? Claimed : NotReached,
    };

    private RechargeActivityNotiRpc.Client Notices => Caller.Notify<RechargeActivityNotiRpc.Client>();

    /// <summary>As if he had paid so much.</summary>
    public void Recharge(int amount) => Notices.RechargeAmountNotify(Recharged += amount);

    /// <summary>The first gold bars that are bought while a wealth offer runs bring its gift.</summary>
    public void ThankForGoldBars()
    {
        foreach (var offer in GetRechargeActivityList((int)RechargeActivityType.WealthComes).TaskList)
            if (Clock.Local < offer.BeginTime.AddSeconds(l_RechargeActivity.Find(offer.RechargeActivityId)!.TimeLimit))
                GetRechargeActivityReward(offer.RechargeActivityId, 1);
    }

    /// <summary>Makes an offer open by itself.</summary>
    public void Push(int activityId)
    {
        var info = Show(l_RechargeActivity.Find(activityId)!);
        (info.ActivityStatus, info.IsPush) = (Waiting, true);
        Notices.RechargeActivityNotify(info);
    }

    public RechargeActivityList GetRechargeActivityList(int type) => new()
    {
        HaveRecharge = Recharged,
        TaskList = World.Events.Count == 0 ? [] : [.. l_RechargeActivity.List.Where(row => (int)row.Type == type).Select(Show)],
    };

    public bool GetRechargeActivityReward(int activityId, int day)
    {
        var row = l_RechargeActivity.Find(activityId) ?? throw Refuse(ContentsErrorCode.InvalidTaskId);
        var days = Days(row);
        if (day == 0) day = Math.Min(Day, days.Length);
        if (Show(row).ActivityStatus != Waiting || day < 1 || day > Math.Min(Day, days.Length)) return false;
        if (!taken.Add((activityId, day))) return false;
        foreach (var entry in RewardText.List(days[day - 1])) Receive(entry.Item.Id, entry.Count);
        return true;
    }

    private static string[] Days(l_RechargeActivity row) => row.RewardItem.Split('|');

    private RechargeActivityInfo Show(l_RechargeActivity row)
    {
        var flags = Days(row).Select((_, i) => taken.Contains((row.Id, i + 1)) ? 1 : 0).ToList();
        // The daily gift tells only of today.
        if (row.Code == RechargeActivityCode.logOn) flags = [flags[Math.Min(Day, flags.Count) - 1]];
        var isReached = row.Data <= (row.Code == RechargeActivityCode.ArenalvlReached ? Rider.Player.ArenaRank : Recharged);
        var isOver = !flags.Contains(0) || Rider.Sales.ContainsKey(row.ProductId);
        return new()
        {
            RechargeActivityId = row.Id, ActivityStatus = isOver ? Claimed : isReached ? Waiting : NotReached,
            HaveGetDays = string.Join(';', flags), CanGetDays = isReached ? Day : 0, BeginTime = began,
        };
    }
}
