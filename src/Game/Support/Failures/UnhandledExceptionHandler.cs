namespace Game.Support;

/// <summary>
/// Reports every exception in the log to the collector. On a server for testers it also shows it, in a box and behind a button in the
/// corner; players see nothing of it.
/// </summary>
public sealed class UnhandledExceptionHandler : PersistentComponentSingleton<UnhandledExceptionHandler>
{
    private const string Title = "Error";

    /// <summary>Whether there is the button in the corner.</summary>
    public bool showScreenLog;

    private CustomPopup? customWidgetPopupMethod;
    private string uguiErrorMessage = "";
    private bool hasNewMessage, isOpened;

    /// <summary>An exception that comes every frame is reported once; the length of its text tells it from the next.</summary>
    private int prevLogLength;

    public delegate void CustomPopup(string title, string message, Action? onClose);

    /// <summary>Who has never chosen a server is a player too.</summary>
    private static bool IsTester => OptionInfo.isAlive() && OptionInfo.I.Server is not (nameof(ServerName.Live) or "");

    /// <summary>Takes the place of the message box.</summary>
    public void RegisterCustomWidgetPopupMethod(CustomPopup method) => customWidgetPopupMethod += method;
    public void UnregisterCustomWidgetPopupMethod(CustomPopup method) => customWidgetPopupMethod -= method;

    public void Disable() => NamedLogger.LogMessageReceived -= Hear;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) NamedLogger.LogMessageReceived += Hear;
    }

    protected override void OnDestroyed()
    {
        Disable();
        base.OnDestroyed();
    }

    protected override void OnOverlay(Overlay overlay)
    {
        if (!showScreenLog || uguiErrorMessage == "" || !IsTester) return;
        var side = Window.Height / 10;
        if (isOpened)
        {
            var page = new Rect(0, 0, Window.Width, Window.Height - side);
            overlay.Quad(page, new(1, 0, 0, 0.5f));
            overlay.Label(page, uguiErrorMessage);
            isOpened = !overlay.Button(new(0, page.Height, page.Width, side), "Close");
            return;
        }

        var corner = new Rect(0, 0, side, side);
        if (overlay.Button(corner, "")) (isOpened, hasNewMessage) = (true, false);
        overlay.Label(new(side * 0.45f, 0, side, side), "E", hasNewMessage ? new(1, 0, 0) : new(0.5f, 0.5f, 0.5f));
    }

    /// <summary>The log does not tell of what its listeners log, so a box that fails does not lead back here.</summary>
    private void Hear(string message, string stackTrace, LogKind kind)
    {
        if (kind != LogKind.Exception) return;
        Report(message, stackTrace);
        if (IsTester) Show(message, stackTrace);
    }

    private void Report(string message, string stackTrace)
    {
        if (!GameManager.ExistInstance() || !OptionInfo.isAlive() || message.Length == prevLogLength) return;
        HttpLoggingUtil.ReportClientLog("Exception", Cache.Me?.Account.AccountId ?? 0, message, stackTrace);
        prevLogLength = message.Length;
    }

    private void Show(string message, string stackTrace)
    {
        (uguiErrorMessage, hasNewMessage) = ($"{message}\n{stackTrace}", true);
        if (customWidgetPopupMethod is not null) customWidgetPopupMethod(Title, message, null);
        else UIManager.I.ShowLabelOnlyPopup(Title, Markup.Neutral(message), E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
    }
}
