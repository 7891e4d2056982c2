namespace Game.Core;

public enum eSplashType
{
    None, TavikSplash, DunmarSplash, Intro, ChinaNotice,
}

/// <summary>What is shown before the sign-in. Each step begins the next one when it ends.</summary>
public sealed class SplashController : Component
{
    [Filled] private InterfaceRoot m_Root;
    /// <summary>Only editions with a publisher have one.</summary>
    [Filled] private TavikSplash? m_TavikSplash;
    [Filled] private ChinaSplash m_ChinaNotice;
    [Filled] private IntroVideoManager? m_IntroVideoPanel;

    private bool isStarted;

    public bool IsSplashFinish { get; private set; }

    /// <summary>Once for each scene.</summary>
    public IEnumerator StartSplash()
    {
        if (isStarted) yield break;
        isStarted = true;
        yield return Wait.Seconds(0.2f);
        RunSplash(eSplashType.ChinaNotice);
    }

    public void RunSplash(eSplashType step)
    {
        switch (step)
        {
            case eSplashType.ChinaNotice:
                m_ChinaNotice.Owner.IsActive = true;
                m_ChinaNotice.EndCallback = ChinaEndCallback;
                m_ChinaNotice.PlaySplash();
                break;
            case eSplashType.TavikSplash when m_TavikSplash:
                (m_Root.FitWidth, m_Root.FitHeight) = (false, true);
                m_TavikSplash.Owner.IsActive = true;
                m_TavikSplash.PlaySplash(tavikSplashEndCallback);
                break;
            case eSplashType.Intro when m_IntroVideoPanel && Preferences.Number(IntroVideoManager.IntroVideoPlayed) == 0:
                m_IntroVideoPanel.Owner.IsActive = true;
                m_IntroVideoPanel.EndCallback = intorEndCallback;
                m_IntroVideoPanel.OnVideoPlayed();
                break;
            case eSplashType.Intro:
                IsSplashFinish = true;
                break;
        }
    }

    /// <summary>Plays a film without captions or controls, as large as fits into the window.</summary>
    public IEnumerator playMovie(string path, Colour background, Action? done)
    {
        var cinema = SceneObjectAllocator.ResAllocate("Prefab/UI/Cinema", m_Root.Transform)!;
        cinema.Below<Sprite>()!.Colour = background;
        var film = cinema.Below<Movie>()!;
        film.Open(path);
        film.Play();
        yield return Wait.Until(() => !film.IsPlaying);
        cinema.Destroy();
        done?.Invoke();
    }

    private void intorEndCallback()
    {
        m_IntroVideoPanel!.Owner.IsActive = false;
        IsSplashFinish = true;
    }

    private void ChinaEndCallback()
    {
        m_ChinaNotice.Owner.IsActive = false;
        RunSplash(eSplashType.Intro);
    }

    private void tavikSplashEndCallback()
    {
        (m_Root.FitWidth, m_Root.FitHeight) = (true, false);
        m_TavikSplash!.Owner.IsActive = false;
        RunSplash(eSplashType.Intro);
    }
}
