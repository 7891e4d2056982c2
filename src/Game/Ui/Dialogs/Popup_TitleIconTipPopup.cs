namespace Game.Ui;

/// <summary>One or two items under a headline, with a tip.</summary>
public sealed class Popup_TitleIconTipPopup : BaseDialog
{
    public Label TitleLabel, SubTitleLabel, TipLabel;
    public CardSlot First, Second;
    /// <inheritdoc cref="CardSlot.Times"/>
    public Label FirstTimes, SecondTimes;

    private Action? closeCallback, okCallBack;

    public override EPopUpType Type => EPopUpType.Popup_TitleIconTipPopup;

    public static Popup_TitleIconTipPopup? CreateIconTipPopup(string title, string subTitle, string tip, vt_PlayerItem item1,
        vt_PlayerItem? item2 = null)
    {
        var dialog = Open<Popup_TitleIconTipPopup>(EPopUpType.Popup_TitleIconTipPopup);
        if (dialog) dialog.Initialize(title, subTitle, tip, item1, item2);
        return dialog;
    }

    public void Initialize(string title, string subTitle, string tip, vt_PlayerItem item1, vt_PlayerItem? item2)
    {
        (TitleLabel.Text, SubTitleLabel.Text, TipLabel.Text) = (title, subTitle, tip);
        var body = Cache.Me.SelectedPlayer!.BodyType;
        First.Show(item1, body);
        Second.Owner.IsActive = item2 is not null;
        if (item2 is not null) Second.Show(item2, body);
        (FirstTimes.Text, SecondTimes.Text) = (First.Times, Second.Times);
    }

    /// <summary>Runs before the dialog closes, however it is left.</summary>
    public void SetCloseCallback(Action? callback) => closeCallback = callback;

    /// <summary>Runs after the dialog has closed, however it is left.</summary>
    public void SetOKCallback(Action? callback) => okCallBack = callback;

    public override void OnClose()
    {
        RunOnce(ref closeCallback);
        if (rootMain) rootMain.RefreshNewMark(true);
        base.OnClose();
        RunOnce(ref okCallBack);
    }
}
