namespace Game.Lobby;

/// <summary>A product that is bought once and then brings a reward each day.</summary>
public sealed class EventModule_AttProduct : EventModuleBase
{
    public EventShowcase Showcase;
    public Label label_RemainDay;
    public PriceView label_Price;

    private int pid => jsonObj.Number("pid");

    public override void SetData()
    {
        Showcase.ShowProduct(pid);
        ShowPrice(label_Price, pid);
        label_RemainDay.Owner.IsActive = eventElement.State != EEventJoinStatus.BeforeJoin;
        label_RemainDay.Text = EventText(EVENT_MESSAGE.DaysLeft, Math.Max(0, new TimeSpan(jsonObj.Long("stepRemainTick")).Days));
    }

    public void Click_Buy() => OnBuy(pid, null);
    public void Click_Receive() => RequestEventAction(done: () => SimpleToastPopup.Tell(UI_MESSAGE.ItemSendToPost));
}
