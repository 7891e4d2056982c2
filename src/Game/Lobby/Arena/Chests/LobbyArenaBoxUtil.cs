namespace Game.Lobby;

/// <summary>The chests that arena wins put into a few slots, where they open with time, and the chest for stars.</summary>
public static partial class LobbyArenaBoxUtil
{
    /// <summary>Its timer was just started; the widget that shows this takes it away.</summary>
    public static TimeBox? newOpenningTimeBox;

    /// <summary>For each chest, whether its arrival was shown.</summary>
    private static Dictionary<long, bool> DicBoxChecking = [];

    private static UserCache Me => Cache.Me;

    public static DateTime GetNowServerTime() => ServerClock.Now;

    public static void RequestTimeBoxes() => Live<LobbyMainForm>.Instance.OrNull()?.RequestTimeBoxes();

    public static TimeBox? GetBox(long uiid) => Me.ListTimeBox.Find(box => box.Itemuiid == uiid);

    /// <summary>The price of not waiting: so much for each share of the time that is left, rounded up; at most 0 afterwards.</summary>
    public static DiffMoney CalcChargeForChagne(DateTime openTime, ItemSubCategory money) =>
        new() { MoneyCategory = money, MoneyAmount = TimeBox.PriceOfTime((openTime - GetNowServerTime()).TotalSeconds, money) };

    /// <summary>Those in the slots. The list has the star box too, which everybody always has.</summary>
    public static int HeldChests => Me.ListTimeBox.Count(box =>
        box.State is TimeBox.cnst_iBoxStateLocked or TimeBox.cnst_iBoxStateOpening or TimeBox.cnst_iBoxStateUnLocked);

    public static bool CheckArenaBoxIsFull() => Setting(SystemVariable.ArenaBoxSlotMax) == HeldChests;

    /// <summary>True once while the slots are full: when the next win would bring a chest that finds no place.</summary>
    public static bool CheckArenaBoxWarning()
    {
        if (!CheckArenaBoxIsFull()) return Me.IsShowMaxBoxSlotWarningPopup = false;
        if (Me.IsShowMaxBoxSlotWarningPopup) return false;
        return Me.IsShowMaxBoxSlotWarningPopup = Me.ArenaBoxRewardBattleCount + 1 == Setting(SystemVariable.ConditionWinCountGetArenaBox);
    }

    /// <summary>After the list of chests has changed: those that are gone are forgotten.</summary>
    public static void SetListTimeBoxChecking() => DicBoxChecking = Me.ListTimeBox
        .Where(box => box.State != TimeBox.cnst_iBoxVacancy).Select(box => box.Itemuiid).Distinct()
        .ToDictionary(uiid => uiid, uiid => DicBoxChecking.GetValueOrDefault(uiid));

    /// <summary>Whether the chest's arrival was shown already. Whoever asks shows it.</summary>
    public static bool GetTimeBoxAnimationChecking(long uiid)
    {
        if (DicBoxChecking.TryGetValue(uiid, out var wasShown)) DicBoxChecking[uiid] = true;
        return wasShown;
    }

    /// <summary>
    /// Before a new list takes the place of the old one. In the first list of all nothing is new. What a duel's result has found
    /// waits for the lobby, whose own list brings nothing new then.
    /// </summary>
    public static void CheckNewTimeBox(List<TimeBox> boxes)
    {
        if (Me.ListTimeBox.Count == 0) return;
        var arrived = boxes.Where(box => box.State == TimeBox.cnst_iBoxStateLocked && GetBox(box.Itemuiid) is null);
        Me.newTimeBox = arrived.OrderBy(box => box.OpenTime).LastOrDefault() ?? Me.newTimeBox;
    }

    /// <summary>Marks the star chest as new when these stars are the ones that fill it.</summary>
    public static void CheckNewStarBox(int stars)
    {
        var full = l_SystemVariable.GetData<int>("ConditionCountGetStarBox") * l_SystemVariable.GetData<int>("StarBoxRewardStackCount");
        var had = Me.StarBoxRewardStarCount;
        if (had != full && had + stars >= full && Me.StarBoxRewardCoolTimeStamp < GetNowServerTime()) Me.newStarBox = true;
    }

    private static int Setting(SystemVariable name) => l_SystemVariable.GetData<int>(name);
}
