namespace Game.Ui;

/// <summary>
/// A label that counts down to a time of the server. Starting it again replaces the count that runs, so a row of a list may do so each time
/// it is filled. It rests while hidden, and is right again when shown.
/// </summary>
public class Countdown : Label
{
    private DateTime? end;
    private Func<TimeSpan, string> format = Digits;
    private Action? ended;
    private long shownSeconds;

    public bool IsRunning => end is not null;

    /// <summary>"51:04:09": the hours go on beyond a day.</summary>
    public static string Digits(TimeSpan left) => $"{(long)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";

    /// <param name="text">Gets whole seconds, rounded up; none: <see cref="Digits"/>.</param>
    /// <param name="onEnd">Runs once, and never inside this call, so it may fill the list that holds the label.</param>
    public void Run(DateTime serverTime, Func<TimeSpan, string>? text = null, Action? onEnd = null)
    {
        end = serverTime;
        format = text ?? Digits;
        ended = onEnd;
        shownSeconds = -1;
        ShowLeft(serverTime);
    }

    /// <inheritdoc cref="Run(DateTime, Func{TimeSpan, string}?, Action?)"/>
    public void Run(TimeSpan left, Func<TimeSpan, string>? text = null, Action? onEnd = null) => Run(ServerClock.Now + left, text, onEnd);

    /// <summary>Ends a second into the server's next day, so that what is asked then belongs to it.</summary>
    public void RunToMidnight(Func<TimeSpan, string>? text, Action onEnd) =>
        Run(ServerClock.Now.Date.AddDays(1).AddSeconds(1), text, onEnd);

    /// <summary>The text stays as it is.</summary>
    public void Stop() => (end, ended) = (null, null);

    protected override void OnFrame()
    {
        if (end is not { } time) return;
        ShowLeft(time);
        if (shownSeconds > 0) return;
        var told = ended;
        Stop();
        told?.Invoke();
    }

    private void ShowLeft(DateTime time)
    {
        var seconds = (long)Math.Ceiling(Math.Max(0, (time - ServerClock.Now).TotalSeconds));
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        Text = format(TimeSpan.FromSeconds(seconds));
    }
}
