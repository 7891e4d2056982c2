namespace Game.Lobby;

/// <summary>The event centre: the running events of one group as tabs, and the <see cref="EventModuleBase"/> of the chosen one.</summary>
public sealed partial class EventModulePopup : EventPopupBase
{
    public enum EventTypeEnum { None, SuperBox, Event, GiftBag }

    /// <summary>The groups that may open by themselves, in this order.</summary>
    private static readonly EventTypeEnum[] offers = [EventTypeEnum.GiftBag, EventTypeEnum.SuperBox];

    public Label Title;
    /// <summary>Switches the group's opening by itself off for the day.</summary>
    public Toggle _checkObj;

    /// <summary>Outlives the dialog: one that is opened by its type shows the group of the last.</summary>
    public static EventTypeEnum eventTypeEnum { get; private set; }

    public static EventModulePopup? Instance => Live<EventModulePopup>.Instance;
    public static bool IsAlive => Live<EventModulePopup>.IsAlive;

    public override EPopUpType Type => EPopUpType.EventModulepopup;

    /// <summary>Of the groups that open by themselves.</summary>
    private static EPopUpType? OfferType => eventTypeEnum switch
    {
        EventTypeEnum.SuperBox => EPopUpType.SuperBoxPopup,
        EventTypeEnum.GiftBag => EPopUpType.GiftBagPopup,
        _ => null,
    };

    /// <summary>Opens a group for which nobody has asked: only if it has something, and the player is still on the main screen.</summary>
    public static void Offer(EventTypeEnum group) => EventAchievementRpcHelper.GetEventList(events =>
    {
        var isFree = UIManager.BaseScene is var root && root && root.currentForm.OrNull() is LobbyMainForm && !root.IsDialog();
        if (isFree && events?.Exists(element => IsListed(element, group)) == true) CreateEventPopup(group);
    });

    public static EventModulePopup? CreateEventPopup(EventTypeEnum group)
    {
        LobbyChatLeftUI.Shut();
        UIManager.BaseScene!.ClearDialog();
        eventTypeEnum = group;
        return UIManager.BaseScene.ShowPopUpType<EventModulePopup>(EPopUpType.EventModulepopup);
    }

    public override void Show()
    {
        base.Show();
        Live<EventModulePopup>.Set(this);
        if (eventTypeEnum == EventTypeEnum.None)
            eventTypeEnum = Cache.Me.newAttendance_Accrue || Cache.Me.newAttendance_Continue ? EventTypeEnum.Event : offers.FirstOrDefault(MayOffer);
        Title.Text = UIHelper.GetLocalSwitchUI(eventTypeEnum switch
        {
            EventTypeEnum.SuperBox => UI_MESSAGE.MainLuckyBox,
            EventTypeEnum.GiftBag => UI_MESSAGE.MainGifts,
            _ => UI_MESSAGE.MainEvents,
        });
        setting_NotOpeing();
        InitGoodsValue();
        RefreshSchedule();
    }

    /// <summary>
    /// The first centre that the player closes leads on to the next group that has something. One that gives way to a screen leads nowhere.
    /// </summary>
    public override void OnBack()
    {
        var following = !IsShowFirst ? [] : eventTypeEnum switch
        {
            EventTypeEnum.Event => offers,
            EventTypeEnum.GiftBag => offers[1..],
            _ => [],
        };
        var next = following.FirstOrDefault(group => MayOffer(group) && running.Exists(element => IsListed(element, group)));
        OnClose();
        if (next != EventTypeEnum.None) CreateEventPopup(next);
    }

    public override void OnClose()
    {
        IsShowFirst = false;
        Live<EventModulePopup>.Release(this);
        DropModule();
        base.OnClose();
    }

    public void OnCheckNotOpening()
    {
        if (OfferType is { } type) SetNotOpenPopup(type, _checkObj.Value);
    }

    private static bool MayOffer(EventTypeEnum group) => group == EventTypeEnum.GiftBag
        ? CanOpenPopup(EPopUpType.GiftBagPopup)
        : CanOpenPopup(EPopUpType.SuperBoxPopup) && Cache.Me.SelectedPlayer is { ArenaRank: not 0 };

    private void setting_NotOpeing()
    {
        _checkObj.Owner.IsActive = OfferType is not null && !NetworkNevlinController.IsOffline;
        if (OfferType is { } type) _checkObj.Value = IsOffForToday(type);
    }
}
