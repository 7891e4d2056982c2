namespace Game.Lobby;

/// <summary>Shows an event's reward and leads to a tab of the shop.</summary>
public sealed class EventModule_Basic : EventModuleBase
{
    public EventShowcase Showcase;

    public override void SetData()
    {
        startEndTimer();
        Showcase.ShowItem(getRewardItemId());
    }

    public void Click_GotoShop() => Click_GotoShopBase(jsonObj.Number("linkTapId"));
}
