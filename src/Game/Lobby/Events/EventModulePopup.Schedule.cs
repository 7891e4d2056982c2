namespace Game.Lobby;

/// <summary>The tabs, and the one module that lives at a time.</summary>
public sealed partial class EventModulePopup
{
    /// <summary>Events whose marks the lobby keeps itself.</summary>
    private const long CalendarEvent = 202208310001, RaidEvent = 202208310002, SurvivalEvent = 202208310003;
    private const int TasksType = 2;
    private const string Bundle = SystemResourcePath.NewUIAssetBundle;

    public UIDraggablePanel2 _scroll;
    public Transform _modulePosition;
    /// <summary>The tabs with what stands below them.</summary>
    public SceneObject Side;
    public SceneObject RequestWaitObj, NeedsServer, NoEvents, NotLoaded;

    private readonly HashSet<long> seen = [];
    /// <summary>Of the group that is shown, and of all groups.</summary>
    private List<vv_EventElement> _eventList = [], running = [];
    private long? selectModule;
    private DateTime nextDay;

    public EventModuleBase? Module { get; private set; }
    public IReadOnlyList<vv_EventElement> Events => _eventList;

    public void RefreshSchedule()
    {
        nextDay = ServerClock.Now.Date.AddDays(1).AddSeconds(1);
        NeedsServer.IsActive = NetworkNevlinController.IsOffline;
        RequestWaitObj.IsActive = !NeedsServer.IsActive && Module == null;
        NoEvents.IsActive = NotLoaded.IsActive = false;
        if (!NeedsServer.IsActive) EventAchievementRpcHelper.GetEventList(UpdateResult);
    }

    public vv_EventElement? GetEventElement(long eventId) => _eventList.Find(element => element.EventId == eventId);

    public void SetChangingEvent(EventResult result)
    {
        var index = _eventList.FindIndex(element => element.EventId == result.EventElement?.EventId);
        if (index >= 0) _eventList[index] = result.EventElement!;
    }

    public void ShowEvent(long eventId)
    {
        if (eventId == selectModule || GetEventElement(eventId) is not { } element) return;
        var module = MakePage<EventModuleBase>(TemplateOf(element));
        if (module == null)
        {
            _eventList.Remove(element);
            setting_TabButton();
            return;
        }
        DropModule();
        seen.Add(eventId);
        (selectModule, Module) = (eventId, module);
        Module.SetEventData(this, element);
        _scroll.Refill();
    }

    /// <summary>The server names the template: none is made of one that is missing, or is something else.</summary>
    public T? MakePage<T>(string? name) where T : Component
    {
        var template = name is not null && ResourceLoader.Has(name, Bundle) ? ResourceLoader.LoadPool(name, Bundle) : null;
        return template && template.Get<T>() ? SceneObjectAllocator.Allocate(template, _modulePosition)!.Require<T>() : null;
    }

    /// <summary>A new day brings new rewards, draws and offers. They are asked for a second late, for the server to have them.</summary>
    protected override void OnFrame()
    {
        if (IsShow && ServerClock.Now >= nextDay) RefreshSchedule();
    }

    private static string TemplateOf(vv_EventElement element) => element.PrefabName?.Trim() ?? "";

    private static bool IsListed(vv_EventElement element, EventTypeEnum group)
    {
        var types = group switch
        {
            EventTypeEnum.SuperBox => SuperBoxType,
            EventTypeEnum.Event => EventType,
            EventTypeEnum.GiftBag => GiftBagType,
            _ => null,
        };
        return types?.Contains(element.EvtType) != false && ResourceLoader.Has(TemplateOf(element), Bundle);
    }

    private static bool HasNews(vv_EventElement element) => element.EventId switch
    {
        CalendarEvent => Cache.Me.newAttendance_Accrue || Cache.Me.newAttendance_Continue,
        RaidEvent => Cache.Me.newRaid,
        SurvivalEvent => Cache.Me.newSurvival,
        _ => element.EvtType == TasksType ? Cache.Me.newAchievementEvent : element.IsNew,
    };

    /// <param name="events">None after a failure: what is shown stays.</param>
    private void UpdateResult(List<vv_EventElement>? events)
    {
        if (!this || !IsShow) return;
        RequestWaitObj.IsActive = false;
        NotLoaded.IsActive = events is null && Module == null;
        if (events is null) return;
        running = events;
        _eventList = [.. events.Where(element => IsListed(element, eventTypeEnum)).DistinctBy(element => element.EventId)];
        if (selectModule is { } shown && GetEventElement(shown) is { } element) Module!.SetEventData(this, element);
        else DropModule();
        setting_TabButton();
    }

    private void setting_TabButton()
    {
        NoEvents.IsActive = _eventList.Count == 0;
        if (Module == null) Side.IsActive = _eventList.Count > 0;
        _scroll.Fill<EventTabItem>(_eventList.Count, (row, index) =>
        {
            var element = _eventList[index];
            row.SetData(this, element, HasNews(element) && !seen.Contains(element.EventId));
            row.SetActiveButton(element.EventId == selectModule);
        });
        if (Module) _scroll.RelocateWithSeq(_eventList.FindIndex(element => element.EventId == selectModule));
        else if (_eventList.Count > 0) ShowEvent(_eventList[0].EventId);
    }

    private void DropModule()
    {
        if (Module)
        {
            Module.Hide();
            Module.Owner.IsActive = false;
            SceneObjectAllocator.Destroy(Module.Owner, true);
        }
        (selectModule, Module) = (null, null);
    }
}
