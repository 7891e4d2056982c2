namespace Game.Ui;

/// <summary>A short message that goes by itself. Each one is a dialog of its own.</summary>
public sealed class SimpleToastPopup : BaseDialog
{
    /// <summary>Milliseconds.</summary>
    public const int cnst_defaultToastStay = 2300;

    public Label MessageLabel;

    private Action? endingCallback;
    private int m_stayMillis;
    private double m_timeStamp;

    public override EPopUpType Type => EPopUpType.SimpleToastPopup;

    /// <summary>None without a message, or without an interface to show it in; the callback does not run then.</summary>
    /// <param name="stayMillis">Of real time; with 0 it stays until it is closed.</param>
    public static SimpleToastPopup? CreateSimpleToastPopup(string? message, Action? callback = null, int stayMillis = cnst_defaultToastStay)
    {
        if (string.IsNullOrEmpty(message)) return null;
        var toast = Open<SimpleToastPopup>(EPopUpType.SimpleToastPopup);
        if (toast) toast.Initialize(message, callback, stayMillis);
        return toast;
    }

    public static void Tell(UI_MESSAGE text, params object[] values) => CreateSimpleToastPopup(UIHelper.GetLocalSwitchUI(text, values));

    public void Initialize(string message, Action? callback, int stayMillis)
    {
        MessageLabel.Text = message;
        endingCallback = callback;
        m_stayMillis = stayMillis;
        m_timeStamp = Clock.RealNow;
    }

    public override void Show()
    {
        SoundController.I.playOneShot("UI", "UI_ToastPop", 0);
        base.Show();
    }

    public override void OnClose()
    {
        m_stayMillis = 0;
        base.OnClose();
        RunOnce(ref endingCallback);
    }

    protected override void OnFrame()
    {
        if (m_stayMillis > 0 && m_stayMillis < (int)((Clock.RealNow - m_timeStamp) * 1000)) OnClose();
    }
}
