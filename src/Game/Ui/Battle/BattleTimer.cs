namespace Game.Ui;

/// <summary>
/// The battle's clock: counts down in real time as minutes, seconds and hundredths, warns in the last minute, and tells when time is out.
/// While the computer sleeps it stands still with the fight, unless a server leads that.
/// </summary>
public class BattleTimer : Component
{
    private const int LastMinute = 59, LastSeconds = 11;

    private static readonly string[] Digits = [.. Enumerable.Range(0, 100).Select(number => $"{number:00}")];

    public Label m_TimerText, m_SmallTimerText;
    /// <summary>Lies over the clock in the last minute, and beats as that begins and in each of the last ten seconds.</summary>
    public Label m_CautionTimerText;
    public SceneObject GameOver01, GameOver02;

    private Tween[] beats = [];
    private (Colour Top, Colour? Bottom) warning;
    private double m_StartTime;
    private float m_TotalTime = 180, m_savedTotalTime = 180, leftTime = 180;
    private int lastsecond, shownSecond = -1;
    private bool isFrozen, isLedElsewhere;
    private Action? OnTimeOut;

    /// <summary>It stands still until the next start.</summary>
    public bool endlesstime { get; private set; }

    public bool IsTimerStarted { get; private set; }

    /// <summary>Seconds that the battle has taken, without its pauses.</summary>
    public float mResultTime => m_savedTotalTime - Math.Max(0, leftTime);

    public bool IsTimeUp => leftTime <= 0;

    /// <summary>Until the battle begins the clock shows how long it will be.</summary>
    public void UpdateTimerData(float totalTime)
    {
        m_TotalTime = m_savedTotalTime = totalTime;
        if (IsTimerStarted) return;
        leftTime = totalTime;
        ShowTime(totalTime);
    }

    public void UpdateSurvivalTimerData(int totalTime) => UpdateTimerData(totalTime);

    public void StartTimer(Action? onTimeOut)
    {
        OnTimeOut = onTimeOut;
        endlesstime = isFrozen = false;
        GameOver01.IsActive = GameOver02.IsActive = false;
        Run();
    }

    public void StopTimer() => IsTimerStarted = isFrozen = false;

    public void DestroyDelegate() => OnTimeOut = null;

    /// <summary>Freezes a running clock; lets only that one go on.</summary>
    public void DoGamePause(bool isPause)
    {
        if (isPause && IsTimerStarted)
        {
            m_TotalTime = leftTime = TimeLeft();
            // It may not have been seen yet.
            ShowTime(leftTime);
            (IsTimerStarted, isFrozen) = (false, true);
        }
        else if (!isPause && isFrozen)
        {
            isFrozen = false;
            Run();
        }
    }

    /// <summary>How the battle ended without a winner, in two steps.</summary>
    public void SetGameOver(int step)
    {
        if (step == 0) GameOver01.IsActive = true;
        else if (step == 1) GameOver02.IsActive = true;
    }

    /// <summary>Stands still until the next start.</summary>
    public void TutorialEndlessTime()
    {
        m_TotalTime = float.MaxValue;
        endlesstime = true;
    }

    protected override void OnCreated()
    {
        beats = m_CautionTimerText.Owner.GetAll<Tween>();
        warning = (m_CautionTimerText.Colour, m_CautionTimerText.Gradient);
        m_CautionTimerText.Owner.IsActive = GameOver01.IsActive = GameOver02.IsActive = false;
    }

    protected override void OnFrame()
    {
        // The window may have been put away while the fight was loaded.
        if (Window.IsAway) OnPaused(true);
        if (!IsTimerStarted || endlesstime) return;
        leftTime = TimeLeft();
        if (!ShowTime(leftTime)) return;
        if (leftTime <= 0)
        {
            StopTimer();
            OnTimeOut?.Invoke();
        }
        else if (leftTime < 60 && (int)leftTime != lastsecond) Warn((int)leftTime);
    }

    /// <summary>Who minimises the window, or lets the computer sleep, comes back to a paused battle.</summary>
    protected override void OnPaused(bool away)
    {
        if (!away || !IsTimerStarted || Cache.Room.MyMatchType != MatchType.PvE) return;
        DoGamePause(true);
        GamePause.I.OnPauseButton();
    }

    private double Now => isLedElsewhere ? Clock.RealNow : Clock.Awake;

    private void Run()
    {
        isLedElsewhere = NetOrin2.NevlinController.Battle.HasSocket;
        (m_StartTime, IsTimerStarted) = (Now, true);
    }

    private float TimeLeft() => m_TotalTime - (float)(Now - m_StartTime);

    /// <summary>False when there are more minutes than the clock has room for: it then stays as it is.</summary>
    private bool ShowTime(float seconds)
    {
        if (seconds >= 100 * 60) return false;
        var second = (int)Math.Max(0, seconds);
        m_SmallTimerText.Text = Digits[(int)(Math.Max(0, seconds) % 1 * 100)];
        if (second == shownSecond) return true;
        shownSecond = second;
        m_TimerText.Text = $"{Digits[second / 60]}:{Digits[second % 60]}";
        return true;
    }

    private void Warn(int second)
    {
        lastsecond = second;
        m_CautionTimerText.Owner.IsActive = true;
        m_CautionTimerText.Text = m_TimerText.Text;
        foreach (var digits in new[] { m_TimerText, m_SmallTimerText }) (digits.Colour, digits.Gradient) = warning;
        if (second is not LastMinute and >= LastSeconds) return;
        foreach (var beat in beats) beat.Restart();
    }
}
