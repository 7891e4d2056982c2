namespace Game.Lobby;

/// <summary>Of several products the server chooses one for the player, anew each day.</summary>
public sealed class EventModule_Gacha3 : EventModuleBase
{
    public UIDraggablePanel2 Offers;
    public Countdown label_DayRemainTime;
    public PriceView label_Price;

    private int pid => jsonObj.Number("selectedId");

    /// <summary>At midnight the centre asks for the events again, which brings it here.</summary>
    public override void SetData()
    {
        startEndTimer();
        var isJoined = eventElement.State == EEventJoinStatus.Joined;
        var products = jsonObj.ListOf<int>("pids").Select(l_Product.Find).OfType<l_Product>().ToList();
        Offers.Fill<EventOfferItem>(products.Count, (row, i) => row.Show(products[i], isJoined && products[i].ProductId == pid));
        ShowPrice(label_Price, pid);
        label_DayRemainTime.Run(ServerClock.Now.Date.AddDays(1), left => EventText(EVENT_MESSAGE.UntilMidnight)
            .Replace("{hh}", $"{(int)left.TotalHours:D2}").Replace("{mm}", $"{left.Minutes:D2}").Replace("{ss}", $"{left.Seconds:D2}"));
    }

    public void Click_Buy() => OnBuy(pid, null);
}
