namespace Game.Lobby;

/// <summary>A daily lottery: the player picks one of a row of chests. Which one only decides where his win is shown.</summary>
public sealed class EventModule_Gacha : EventModuleBase
{
    public Transform Chests;
    /// <summary>What stands below the chests: while they are offered, after a draw, and when the draws are over.</summary>
    public SceneObject obj_OffGacha, obj_OnGacha, obj_EndGacha;
    public SceneObject obj_JoinCount, OddsButton;
    public Label label_JoinCount;
    /// <summary>The picture of what is won.</summary>
    public string rewardItemIcon = "";

    private EventDraw? draw;
    private bool isReward;
    private int selectIndex;

    public override void SetData()
    {
        startEndTimer();
        draw = EventDraw.In(jsonObj).FirstOrDefault();
        var state = draw is null ? EventDraw.Closed : isReward ? EventDraw.ShowsResult : draw.Progress.state;
        isReward = false;
        (obj_OffGacha.IsActive, obj_OnGacha.IsActive) = (state == EventDraw.Offered, state == EventDraw.ShowsResult);
        obj_EndGacha.IsActive = !obj_OffGacha.IsActive && !obj_OnGacha.IsActive;
        Chests.Owner.IsActive = draw is not null;
        obj_JoinCount.IsActive = draw is { HasLimit: true };
        OddsButton.IsActive = draw is not null && ShopDataHelper.HasOddsPage(draw.Box.boxItemId);
        if (draw is null) return;
        label_JoinCount.Text = draw.LimitText;
        ShowChests(draw, state);
    }

    public override void Refresh(EventResult result)
    {
        isReward = result.HasReward;
        if (isReward) UISoundPlayer.PlayRewardSound();
        base.Refresh(result);
    }

    public void Click_RequestActionItem(int index)
    {
        if (IsAsking || draw?.CanPay() != true) return;
        selectIndex = index;
        RequestEventAction(paid: draw);
    }

    /// <summary>From the result back to the chests.</summary>
    public void Click_Refresh() => SetEventData(parentsPopup, parentsPopup.GetEventElement(eventElement.EventId) ?? eventElement);

    public void Click_Probability() => ShopDataHelper.ShowOdds(draw!.Box.boxItemId);

    private void ShowChests(EventDraw shown, int state)
    {
        var chests = Chests.AllBelow<Event_GachaItem>(true).ToList();
        var multiples = state == EventDraw.ShowsResult ? shown.Multipliers(chests.Count, selectIndex) : null;
        foreach (var (i, chest) in chests.Index())
        {
            if (multiples is not null)
            {
                var amount = i == selectIndex ? shown.Progress.lotto : (long)multiples[i] * shown.Box.lottoseed;
                chest.ShowOpen(rewardItemIcon, multiples[i], amount, i == selectIndex);
            }
            else if (state == EventDraw.Offered) chest.ShowShut(shown, shown.Progress.dayjoin, () => Click_RequestActionItem(i));
            else chest.ShowShut(shown, shown.Progress.dayjoin - 1, null);
        }
    }
}
