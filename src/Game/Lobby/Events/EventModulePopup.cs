namespace Game.Lobby;

/// <summary>The event centre: the running events of one group as tabs, and the <see cref="EventModuleBase"/> of the chosen one.</summary>
public sealed partial class EventModulePopup : EventPopupBase
{
    public enum EventTypeEnum { None, SuperBox, Event, GiftBag }

    public Label Title;
    /// <summary>Switches the group's opening by itself off for the day.</summary>
    public Toggle _checkObj;

    /// <summary>Outlives the dialog: one that is opened by its type shows the group of the last.</summary>
    public static EventTypeEnum eventTypeEnum { get; private set; }

    public static EventModulePopup? Instance => Live<EventModulePopup>.Instance;
    public static bool IsAlive => Live<EventModulePopup>.IsAlive;

    public override EPopUpType Type => EPopUpType.EventModulepopup;

    /// <summary>None: all types.</summary>
    private static IReadOnlyList<int>? currentType => eventTypeEnum switch
    {
        EventTypeEnum.SuperBox => SuperBoxType,
        EventTypeEnum.Event => EventType,
        EventTypeEnum.GiftBag => GiftBagType,
        _ => null,
    };

    /// <summary>Of the groups that open by themselves.</summary>
    private static EPopUpType? OfferType => eventTypeEnum switch
    {
        EventTypeEnum.SuperBox => EPopUpType.SuperBoxPopup,
        EventTypeEnum.GiftBag => EPopUpType.GiftBagPopup,
        _ => null,
    };

    private static bool MayOfferGifts => CanOpenPopup(EPopUpType.GiftBagPopup);
    private static bool MayOfferBoxes => CanOpenPopup(EPopUpType.SuperBoxPopup) && Cache.Me.SelectedPlayer is { ArenaRank: not 0 };

    private static EventTypeEnum FirstOffer =>
        MayOfferGifts ? EventTypeEnum.GiftBag : MayOfferBoxes ? EventTypeEnum.SuperBox : EventTypeEnum.None;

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
            eventTypeEnum = Cache.Me.newAttendance_Accrue || Cache.Me.newAttendance_Continue ? EventTypeEnum.Event : FirstOffer;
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

    /// <summary>The first centre that the player closes leads on to the next group. One that gives way to a screen leads nowhere.</summary>
    public override void OnBack()
    {
        var next = !IsShowFirst ? EventTypeEnum.None : eventTypeEnum switch
        {
            EventTypeEnum.Event => FirstOffer,
            EventTypeEnum.GiftBag when MayOfferBoxes => EventTypeEnum.SuperBox,
            _ => EventTypeEnum.None,
        };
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

    private void setting_NotOpeing()
    {
        _checkObj.Owner.IsActive = OfferType is not null && !NetworkNevlinController.IsOffline;
        if (OfferType is { } type) _checkObj.Value = IsOffForToday(type);
    }
}
