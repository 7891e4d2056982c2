namespace Game.Lobby;

/// <summary>All that an event's box can hold.</summary>
public sealed class Event_GachaDetailView : Component
{
    public UIDraggablePanel2 scroll;
    public EventShowcase Showcase;
    public SceneObject OddsButton;

    private EventModule_Gacha2? parentModule;
    private List<l_ItemGroup> finds = [];
    private int boxItemId;

    /// <summary>The list is filled on the first frame, when it knows how broad it is.</summary>
    public void SetData(EventModule_Gacha2 module, List<l_ItemGroup> rows, int boxId)
    {
        (parentModule, finds, boxItemId) = (module, rows, boxId);
        Showcase.ShowItem(boxItemId);
        OddsButton.IsActive = ShopDataHelper.HasOddsPage(boxItemId);
    }

    public void Click_Return() => parentModule.OrNull()?.SetInfoObject(true);
    public void Click_Probability() => ShopDataHelper.ShowOdds(boxItemId);

    protected override void OnStarted() => scroll.Fill<CardSlot>(finds.Count, (slot, i) => slot.Show(finds[i].ItemID, finds[i].Count));
}
