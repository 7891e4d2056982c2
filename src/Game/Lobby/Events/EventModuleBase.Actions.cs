namespace Game.Lobby;

/// <summary>Taking part in the event, and buying what it offers.</summary>
public abstract partial class EventModuleBase
{
    /// <summary>A new connection has new notices, so the one that was subscribed is remembered.</summary>
    private EventAchievementNotiRpcProcessor? notices;

    protected bool IsAsking { get; private set; }

    public void Click_RequestAction() => RequestEventAction();

    /// <summary>One at a time: a second press before the answer does nothing.</summary>
    /// <param name="done">Runs after <see cref="Refresh"/>, and only after a success.</param>
    protected void RequestEventAction(string? jsonParam = null, Action? done = null, EventDraw? paid = null)
    {
        if (IsAsking || RefusesAsOver()) return;
        IsAsking = true;
        paid?.NotePrice();
        EventAchievementRpcHelper.ActionEvent(eventElement.EventId, jsonParam, (result, failure) =>
        {
            IsAsking = false;
            // Only the server knows whether he has what some boxes ask for.
            if (paid is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            if (result is null) return;
            EventNotiCallback(result);
            done?.Invoke();
        });
    }

    /// <param name="ShopData">What the shop says of the product, where that is known.</param>
    protected void OnBuy(int pid, ShopProduct? ShopData)
    {
        if (l_Product.Find(pid) is not { } product || RefusesAsOver()) return;
        SetNotiCallback(product.MoneyType == ItemSubCategory.IAP);
        ShopDataHelper.BuyByIapAndOther(product, ShopData, SucCallback, () => SucCallback(null), _ => SetNotiCallback(false));
    }

    /// <summary>Shows a product's price on a button; one that the tables lack takes the button away.</summary>
    protected static void ShowPrice(PriceView view, int pid, ShopProduct? offer = null)
    {
        var product = l_Product.Find(pid);
        view.Owner.IsActive = product is not null;
        if (product is not null) ShopDataHelper.ShowOffer(view, product, offer ?? new());
    }

    /// <summary>When the event is over, the player has been told.</summary>
    protected bool RefusesAsOver()
    {
        if (IsOver) SimpleToastPopup.Tell(UI_MESSAGE.EventOver);
        return IsOver;
    }

    /// <summary>A notice may speak of any event, and an answer may come when the player has turned to another.</summary>
    private void EventNotiCallback(EventResult result)
    {
        LobbyTopHud.Refresh();
        AnalyticsUtil.TrackEvent("Reward_Event", result.RewardItems);
        if (!parentsPopup || result.EventElement is not { } element) return;
        parentsPopup.SetChangingEvent(result);
        if (this && element.EventId == eventElement.EventId) Refresh(result);
    }

    private void SetNotiCallback(bool isSet)
    {
        notices?.OnEventReflesh -= EventNotiCallback;
        notices = isSet ? Rpc.I.eventAchievementNotiRpcProcessor : null;
        notices?.OnEventReflesh += EventNotiCallback;
    }

    private void SucCallback(ShopProduct? _)
    {
        ShopRpcHelper.ProductDisplays();
        RequestEventAction();
    }
}
