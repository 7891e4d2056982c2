namespace Game.Login;

/// <summary>
/// Plays the film of content/films/Intro with its captions, until it ends or is skipped: by the button, Back, Enter or Space.
/// </summary>
public abstract class OpeningFilm : Component
{
    private const string MusicBank = "BGM_Title";

    [Filled] private Movie m_player;
    [Filled] private SceneObject m_skipBtn;
    [Filled] private Label m_skipLabel, m_caption;

    /// <summary>The keys that end any film.</summary>
    public static bool IsSkipped => Input.Went(Key.Escape) || Input.Went(Key.Return) || Input.Went(Key.Space);

    /// <summary>Where the build puts a folder of content/films.</summary>
    public static string PathOf(string film) => Path.Combine(Files.Package, "assets", "Video", film + ".mp4");

    public void OnVideoPlayed()
    {
        m_player.Ended -= OnPlayEnd;
        m_player.Ended += OnPlayEnd;
        // One that cannot be played ends by itself.
        if (!m_player.Open(PathOf("Intro"))) return;
        SoundController.I.bankLoader(MusicBank);
        m_player.Volume = OptionInfo.I.BGMVolume;
        m_player.Play();
        this.Require<VideoCaptionController>().StartCaption(TextTableSystem.I.introCaptionTable, m_caption);
        (m_skipLabel.Text, m_skipBtn.IsActive) = (StartText.Skip.Text(), true);
    }

    public void OnPlaySkip()
    {
        if (!m_player.IsPlaying) return;
        m_player.Stop();
        OnPlayEnd();
    }

    protected abstract void OnPlayEnd();

    protected override void OnFrame()
    {
        if (IsSkipped) OnPlaySkip();
    }
}
