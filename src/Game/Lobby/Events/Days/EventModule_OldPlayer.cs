namespace Game.Lobby;

/// <summary>A player who has come back gets the gold bars that he once bought again, day by day.</summary>
public sealed class EventModule_OldPlayer : EventDaysModule
{
    public Label label_RechargeCount;
    /// <summary>Hidden; its text is the table of the days.</summary>
    public Label RewardItem;

    public override void SetData()
    {
        var rechargeCount = jsonObj.Number("rechargeCount");
        label_RechargeCount.Text = $"{rechargeCount:#,0}";
        var items = OldPlayerItem.CutTo(OldPlayerItem.Parse(RewardItem.Text), rechargeCount);
        ShowDays<EventOldPlayerItem>(items.Count, (row, day, state) => row.SetData(items[day], state, OwnBody, Click_RequestAction));
    }
}
