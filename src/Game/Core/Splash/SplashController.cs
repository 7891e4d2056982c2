/// <summary>What is shown before the sign-in: the title, and on the first run a film.</summary>
public sealed partial class SplashController : Component
{
    private const string IntroVideoPlayed = "IntroVideoPlayed";

    [Filled] private ChinaSplash m_ChinaNotice;

    private bool isStarted;

    public bool IsSplashFinish { get; private set; }

    /// <summary>Once for each scene.</summary>
    public IEnumerator StartSplash()
    {
        if (isStarted) yield break;
        isStarted = true;
        yield return Wait.Seconds(0.2f);
        m_ChinaNotice.Owner.IsActive = true;
        m_ChinaNotice.EndCallback = ChinaEndCallback;
        m_ChinaNotice.PlaySplash();
    }

    private void ChinaEndCallback()
    {
        m_ChinaNotice.Owner.IsActive = false;
        var isPlaying = false;
        if (Preferences.Number(IntroVideoPlayed) == 0) PlayIntro(ref isPlaying);
        if (!isPlaying) finishSplash();
    }

    private void finishSplash() => IsSplashFinish = true;

    /// <summary>Whoever plays the film calls <see cref="finishSplash"/> at its end.</summary>
    partial void PlayIntro(ref bool isPlaying);
}
