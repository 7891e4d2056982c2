using System.Text.Json;

namespace Game.Lobby;

/// <summary>
/// The page of one event in the <see cref="EventModulePopup"/>. The server names its template, which is made of newui:EventModule, and
/// sends its settings as JSON. A kind fills its view in <see cref="SetData"/>.
/// </summary>
public abstract partial class EventModuleBase : Component
{
    public Label? label_Title;
    /// <summary>Its ground is hidden until a kind starts it.</summary>
    public Countdown? label_EndTimer;
    /// <summary>One for each state of the event: not joined, under way, achieved, over.</summary>
    public SceneObject? obj_BeforeState, obj_OffState, obj_OnState, obj_EndState;
    /// <summary>All below the banner. It gives way to <see cref="obj_EndState"/>, where there is one.</summary>
    public SceneObject Body;

    protected vv_EventElement eventElement = new();
    protected EventModulePopup parentsPopup = null!;
    /// <summary>The last settings that were readable. Anything in them may be missing: use <see cref="JsonReading"/>.</summary>
    protected JsonElement jsonObj;

    private bool startObj;
    /// <summary>An end of the player's own, in the server's time.</summary>
    private DateTime remainTime;

    protected bool IsOver => eventElement.State == EEventJoinStatus.CannotJoin;

    public static string EventText(int id, params object[] values) =>
        id == 0 ? "" : values.Length == 0 ? LocalSwitch.GetLocalEventUIString(id) : EventText(id).SafeFormat(values);

    public static string EventText(EVENT_MESSAGE id, params object[] values) => EventText((int)id, values);

    /// <summary>Called on the module's first frame, and for each new state of the event.</summary>
    public abstract void SetData();

    /// <summary>The module is about to be destroyed.</summary>
    public virtual void Hide() { }

    public void SetEventData(EventModulePopup parents, vv_EventElement element)
    {
        (parentsPopup, eventElement) = (parents, element);
        var settings = JsonReading.ObjectIn(element.Extension);
        jsonObj = settings ?? jsonObj;
        if (settings?.Long("remaintime") is > 0 and <= int.MaxValue and var seconds) remainTime = ServerClock.Now.AddSeconds(seconds);
        Setting_ActiveState();
        label_Title.OrNull()?.Text = EventText(element.TitleTopId);
        if (startObj) SetData();
    }

    public virtual void Refresh(EventResult result)
    {
        SetNotiCallback(false);
        SetEventData(parentsPopup, result.EventElement);
        InventoryRpcHelper.GetStartChargeTime(parentsPopup.Then<StartChargeTime>(_ => parentsPopup.UpdateGoodsValue()));
    }

    public void Click_GotoShopBase(int tabIndex) => LeaveForShop(ShopDataHelper.GetShopMainTabIndex(tabIndex));
    public void Click_GotoShopBase(DirectType type) => LeaveForShop(ShopDataHelper.GetShopMainTabIndex(type));

    protected override void OnStarted()
    {
        startObj = true;
        SetData();
    }

    protected override void OnDestroyed()
    {
        SetNotiCallback(false);
        ShopDataHelper.BuyCallback -= SucCallback;
    }

    /// <summary>Counts down to the event's end, in place of any count before.</summary>
    protected void startEndTimer()
    {
        if (label_EndTimer == null) return;
        label_EndTimer.Transform.Parent!.Owner.IsActive = true;
        label_EndTimer.Run(remainTime > ServerClock.Now ? remainTime : eventElement.EndTime, TimeLeft, OnTimeUp);
    }

    /// <summary>Words in the place of the count.</summary>
    protected void ShowEndText(string text)
    {
        if (label_EndTimer == null) return;
        (label_EndTimer.Text, label_EndTimer.Transform.Parent!.Owner.IsActive) = (Markup.Neutral(text), text != "");
    }

    /// <summary>The item that stands for the event's reward; 0 for none.</summary>
    protected int getRewardItemId() => eventElement.RewardTable switch
    {
        ERewardTable.Item => eventElement.RewardId,
        ERewardTable.RewardGroup => l_ItemGroup.GetGroup(eventElement.RewardId, 0).FirstOrDefault()?.ItemID ?? 0,
        ERewardTable.Product => l_Product.Find(eventElement.RewardId)?.ItemId ?? 0,
        _ => 0,
    };

    private static string TimeLeft(TimeSpan left) => left.TotalHours < 1
        ? EventText(EVENT_MESSAGE.LastHour, 0, left.Minutes)
        : EventText(EVENT_MESSAGE.TimeLeft,
            EventText(left.Days >= 1 ? EVENT_MESSAGE.DaysAndHours : EVENT_MESSAGE.Hours, DaysAndHours(left)));

    private static object[] DaysAndHours(TimeSpan left) => left.Days >= 1 ? [left.Days, left.Hours] : [left.Hours];

    private void OnTimeUp()
    {
        eventElement.State = EEventJoinStatus.CannotJoin;
        ShowEndText("");
        Setting_ActiveState();
    }

    private void Setting_ActiveState()
    {
        var state = eventElement.State;
        obj_BeforeState.OrNull()?.IsActive = state == EEventJoinStatus.BeforeJoin;
        obj_OffState.OrNull()?.IsActive = state == EEventJoinStatus.Joined;
        obj_OnState.OrNull()?.IsActive = state == EEventJoinStatus.Achieved;
        obj_EndState.OrNull()?.IsActive = state is EEventJoinStatus.Completed or EEventJoinStatus.CannotJoin;
        Body.IsActive = obj_EndState == null || !obj_EndState.IsActive;
    }

    private void LeaveForShop(int mainTab)
    {
        parentsPopup.OnClose();
        ShopDataHelper.OpenShop(mainTab);
    }
}
