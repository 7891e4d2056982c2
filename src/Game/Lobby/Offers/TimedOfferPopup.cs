namespace Game.Lobby;

/// <summary>An offer that the server makes to one player for a time.</summary>
public abstract class TimedOfferPopup : BaseDialog
{
    public Countdown EndTimeLabel;

    protected abstract RechargeActivityType Kind { get; }

    public static void Open(EPopUpType dialog, RechargeActivityInfo? offer)
    {
        if (offer is not null) UIManager.BaseScene!.ShowPopUpType<TimedOfferPopup>(dialog).OrNull()?.Init(offer);
    }

    /// <summary>An offer that the tables do not know leaves the dialog empty.</summary>
    public void Init(RechargeActivityInfo? info)
    {
        EndTimeLabel.Text = TimeLeft(TimeSpan.Zero);
        if (info is null || Offer.RowsOf(Kind).Find(row => row.Id == info.RechargeActivityId) is not { } act) return;
        Fill(info, act);
        EndTimeLabel.Run(info.BeginTime.AddSeconds(act.TimeLimit), TimeLeft);
    }

    protected virtual void Fill(RechargeActivityInfo offer, l_RechargeActivity act) { }

    private static string TimeLeft(TimeSpan left) =>
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.PayTimeLimit, (long)left.TotalHours, left.Minutes);
}
