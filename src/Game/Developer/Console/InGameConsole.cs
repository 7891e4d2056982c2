/*
 * Takes typed lines to the shared CommandList and shows what the engine's log reports. OnFrame
 * opens and closes the console; OnOverlay draws it, reads the editing keys and calls RunCommand,
 * which passes the line to the static Run. Without a listener of the caller's own, Run answers
 * through EngineLog, and whatever EngineLog.Written raises is kept by HandleLogMessage for the
 * next drawing. The typed line, the last line and the scroll position are shared by these steps,
 * so their order within a frame matters.
 */
namespace Game.Developer;

/// <summary>A line for commands across the top of the screen, and below it those that fit, or what the program has logged lately.</summary>
public sealed class InGameConsole : Component
{
    private const int MostMessages = 99;
    private const float LineHeight = 20, Margin = 10;

    private readonly List<LogMessage> msgs = [];
    /// <summary>
    /// Trimmed, and empty until a first line has run. Besides serving the Up key it decides whether
    /// the table of commands stays after 'help'.
    /// </summary>
    private string lastStrCommand = "";
    /// <summary>
    /// Rows skipped from the top, in whichever list is shown. The fraction is kept so that small
    /// turns of the wheel add up.
    /// </summary>
    private float scrolled;

    private readonly record struct LogMessage(string Log, LogKind Type);

    /// <summary>
    /// One list for the whole program: a command added to it later is found by Run, by completion
    /// and by the table alike.
    /// </summary>
    public static CommandList Commands { get; } = new([.. ConsoleCommands.Table, .. CheatCommands.Table]);

    public bool hasFocus { get; private set; }
    /// <summary>The line as it is being typed.</summary>
    public string strCommand { get; set; } = "";

    /// <summary>The newest first.</summary>
    public IEnumerable<string> Messages => msgs.AsEnumerable().Reverse().Select(message => message.Log);

    /// <summary>
    /// Opening and closing both empty the line, but the last command stays and can be brought back
    /// after reopening.
    /// </summary>
    public void ToggleFocus() => (hasFocus, strCommand, scrolled) = (!hasFocus, "", 0);
    public void Clear() => msgs.Clear();

    /// <summary>Whatever is wrong with the line is said in the log, and nothing happens.</summary>
    public void RunCommand()
    {
        var line = strCommand.Trim();
        // A blank line leaves before the last command is overwritten.
        if (line == "") return;
        (lastStrCommand, strCommand, scrolled) = (line, "", 0);
        // The line has been remembered by now, so one that fails can be brought back with Up and
        // corrected.
        Run(line);
    }

    /// <param name="tell">Hears what came of it; otherwise the log does.</param>
    public static void Run(string line, Action<LogKind, string>? tell = null)
    {
        tell ??= EngineLog.Write;
        try
        {
            // A failure handed to this callback is told here; one thrown out of Commands.Run lands
            // in the catches below.
            Commands.Run(line, (command, failure) =>
            {
                if (failure is null) tell(LogKind.Message, $"{command.Name}: done");
                else tell(LogKind.Warning, $"{command.Name}: {Reason(failure)}");
            });
        }
        catch (ArgumentException e)
        {
            // The line itself was refused, for example because no command has that name.
            tell(LogKind.Warning, e.Message);
        }
        catch (Exception e)
        {
            // Goes to the engine's log together with the line; tell is not called for it.
            EngineLog.Write(e, line);
        }
    }

    /// <summary>
    /// Listens while the console is closed too, so earlier messages are there when it opens.
    /// </summary>
    protected override void OnCreated() => EngineLog.Written += HandleLogMessage;
    /// <summary>
    /// The event is static and would otherwise keep a destroyed console alive and filling.
    /// </summary>
    protected override void OnDestroyed() => EngineLog.Written -= HandleLogMessage;

    protected override void OnFrame()
    {
        // Grave works both ways, Escape only closes. The else keeps both keys in one frame from
        // toggling twice.
        if (Input.WentWhileTyping(Key.Grave)) ToggleFocus();
        else if (hasFocus && Input.WentWhileTyping(Key.Escape)) ToggleFocus();
    }

    protected override void OnOverlay(Overlay overlay)
    {
        if (!hasFocus) return;
        var (wide, high) = (Window.Width, Window.Height * 0.6f);
        const string help = "Console: Tab completes, Up brings the last line back, the wheel scrolls";
        overlay.Window(GetHashCode(), new(0, 0, wide, high), help, () =>
        {
            overlay.Quad(new(0, Page.TitleHeight, wide, high - Page.TitleHeight), Page.Ground);
            // The key that opens the console also types a backquote, which must not become part of
            // the command.
            strCommand = overlay.TextField(new(Margin, 28, wide - 2 * Margin, 26), strCommand, isSelected: true).TrimStart('`');
            if (Input.WentWhileTyping(Key.Tab)) strCommand = Commands.Complete(strCommand);
            if (Input.WentWhileTyping(Key.Up)) strCommand = lastStrCommand;
            // Comes after the field and the other keys, so it runs the line as this frame left it.
            // The line is empty afterwards, and the choice below already sees that.
            if (Input.WentWhileTyping(Key.Return)) RunCommand();
            var page = new Rect(Margin, 62, wide - 2 * Margin, high - 66);
            // After 'help' the line is empty, and an empty line fits every command, so the whole
            // table shows until another line is run.
            if (strCommand != "" || lastStrCommand == "help") ShowCommands(overlay, page);
            else ShowMessages(overlay, page);
        });
    }

    /// <summary>As a table: what is typed, with what, and what it does.</summary>
    private void ShowCommands(Overlay overlay, Rect page)
    {
        foreach (var (row, command) in Scroll(overlay, page, [.. Commands.Fitting(strCommand)]))
        {
            overlay.Label(row with { Width = 190 }, command.Name, Page.Strong);
            overlay.Label(new(row.X + 200, row.Y, 420, row.Height), command.Usage);
            overlay.Label(new(row.X + 630, row.Y, row.Width - 630, row.Height), command.About, Page.Quiet);
        }
    }

    private void ShowMessages(Overlay overlay, Rect page)
    {
        foreach (var (row, message) in Scroll(overlay, page, [.. msgs.AsEnumerable().Reverse()]))
            overlay.Label(row, Markup.Neutral(message.Log), message.Type switch
            {
                LogKind.Error => Page.Wrong,
                LogKind.Assertion => Colour.Parse("4DA3FF"),
                LogKind.Warning => Page.Strong,
                LogKind.Exception => Colour.Parse("FF5FD8"),
                _ => Colour.White,
            });
    }

    private IEnumerable<(Rect Row, T Item)> Scroll<T>(Overlay overlay, Rect page, List<T> items)
    {
        var rows = (int)(page.Height / LineHeight);
        // With 30 items and room for 20 rows it stays between 0 and 10. Clamping at each drawing
        // also pulls it back when the list has become shorter.
        scrolled = Math.Clamp(scrolled - overlay.Wheel(page) * 3, 0, Math.Max(0, items.Count - rows));
        return items.Skip((int)scrolled).Take(rows)
            .Select((item, i) => (new Rect(page.X, page.Y + i * LineHeight, page.Width, LineHeight), item));
    }

    /// <summary>
    /// An Orin2Exception tells its own reason, or its error code when that is empty; others give
    /// their message.
    /// </summary>
    private static string Reason(Exception failure) => failure is not Orin2Exception refusal ? failure.Message
        : string.IsNullOrEmpty(refusal.Why) ? $"refused, {refusal.ErrorCode}" : refusal.Why;

    private void HandleLogMessage(string text, string stackTrace, LogKind kind)
    {
        if (kind == LogKind.Exception && GameManager.ExistInstance()) GameManager.I.OnUnhandledException(text, stackTrace);
        msgs.Add(new(text, kind));
        // One message comes in at a time, so dropping the single oldest holds the list at 99.
        if (msgs.Count > MostMessages) msgs.RemoveAt(0);
    }
}
