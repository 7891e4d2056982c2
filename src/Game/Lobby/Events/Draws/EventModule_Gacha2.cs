namespace Game.Lobby;

/// <summary>Two boxes whose prices grow with each draw of the day, and the best that the second one holds.</summary>
public sealed class EventModule_Gacha2 : EventModuleBase
{
    /// <summary>Events list their finds for this arena only.</summary>
    private const int Arena = 1;

    public UIGachaProduct First, Second;
    /// <summary>The best finds, with the way to all of them.</summary>
    public SceneObject Finds;

    private List<EventDraw> draws = [];
    private Event_GachaDetailView? detailView;
    private int requestBoxId;

    private EventGachaBox? BetterBox => draws.ElementAtOrDefault(1)?.Box;

    public override void SetData()
    {
        draws = EventDraw.In(jsonObj);
        First.Show(draws.ElementAtOrDefault(0));
        Second.Show(draws.ElementAtOrDefault(1));
        Finds.IsActive = BetterBox is not null;
        var best = l_ItemGroup.GetGroup(BetterBox?.predictChoosen ?? 0, Arena);
        foreach (var (i, slot) in Finds.AllBelow<CardSlot>(true).Index())
        {
            slot.HasToolTip = jsonObj.Number("tooltipon") == 1;
            if (i < best.Count) slot.Show(best[i].ItemID, best[i].Count);
            else slot.Clear();
        }
        startEndTimer();
        if (QuestHelper.GetCurrentQuestCode() == (int)QuestCode.MakeFriendArranged)
            QuestHelper.ShowIndicator(Second.obj_OnButton.Get<Button>());
    }

    public override void Refresh(EventResult result)
    {
        base.Refresh(result);
        if (result.RewardItems is { Count: > 0 } won) ShopGatchyaPopup.Reveal(won, requestBoxId, null);
    }

    public override void Hide()
    {
        if (detailView) SetInfoObject(true);
    }

    public void Click_Price1() => Draw(draws[0]);
    public void Click_Price2() => Draw(draws[1]);

    public void Click_OpenGachaInfo()
    {
        if (detailView || BetterBox is not { } box) return;
        detailView = parentsPopup.MakePage<Event_GachaDetailView>(jsonObj.Text("GoldEventBDetailName"));
        if (detailView == null) return;
        SetInfoObject(false);
        detailView.SetData(this, l_ItemGroup.GetGroup(box.predictNormal, Arena), box.boxItemId);
    }

    /// <summary>The list of all finds takes the room of the module and of the centre's tabs.</summary>
    public void SetInfoObject(bool isShown)
    {
        Owner.IsActive = parentsPopup.Side.IsActive = isShown;
        if (!isShown || detailView == null) return;
        SceneObjectAllocator.Destroy(detailView.Owner, true);
        detailView = null;
    }

    private void Draw(EventDraw draw)
    {
        if (IsAsking || TeamRoomPopup.HindersBuying() || UIManager.BaseScene!.CheckInventoryFull() || !draw.CanPay()) return;
        requestBoxId = draw.Box.boxItemId;
        RequestEventAction($$"""{"box":{{requestBoxId}}}""", paid: draw);
    }
}
