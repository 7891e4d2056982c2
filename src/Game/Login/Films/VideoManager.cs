namespace Game.Login;

/// <summary>Plays a film on the surface of an object as soon as it starts, and hides its panel afterwards.</summary>
public class VideoManager : Component
{
    /// <summary>The name of a folder in content/films.</summary>
    public string Film = "";
    public Movie mediaPlayerCtrler;
    public SceneObject videoPanel;
    public Renderer screenRenderer;
    /// <summary>The surface goes from the first colour to the second in so many seconds.</summary>
    public bool m_useBlend;
    public float m_colorBlendMax = 2;
    public Colour readyColor = Colour.Black, enableColor = Colour.White;

    private double m_playStartTime;

    public Material? screenMaterial { get; private set; }
    public bool colorBlendStart { get; private set; }

    public virtual void OnPlayEnd()
    {
        mediaPlayerCtrler.Unload();
        videoPanel.IsActive = false;
    }

    public void HandleException(Exception e)
    {
        UIManager.ErrorCodePopup(e);
        OnPlayEnd();
    }

    /// <summary>Without a surface or a film it ends at once, so that nobody waits for it.</summary>
    protected virtual void OnStart()
    {
        screenMaterial = screenRenderer.Material;
        mediaPlayerCtrler.Ended += OnPlayEnd;
        mediaPlayerCtrler.Owner.IsActive = true;
        if (screenMaterial == null) OnPlayEnd();
        else if (mediaPlayerCtrler.Open(OpeningFilm.PathOf(Film))) StartPlay();
    }

    protected virtual void OnVideoPlayed() { }

    /// <summary>Each frame from the first picture on, until the colour is settled.</summary>
    protected virtual void UpdatePlay()
    {
        var share = Clock.Since(m_playStartTime) / m_colorBlendMax;
        colorBlendStart = m_useBlend && share < 1;
        Paint(!m_useBlend ? Colour.White : share < 1 ? Colour.Lerp(readyColor, enableColor, share) with { A = 1 } : enableColor);
    }

    protected void Paint(Colour colour)
    {
        if (screenMaterial) screenMaterial.Set(ShaderPropertyIDs._Color, colour);
    }

    protected sealed override void OnStarted() => Guard(OnStart);

    protected sealed override void OnFrame()
    {
        if (colorBlendStart && mediaPlayerCtrler.IsPlaying && screenMaterial!.MainTexture) Guard(UpdatePlay);
    }

    protected override void OnDestroyed()
    {
        Paint(readyColor);
        if (mediaPlayerCtrler) mediaPlayerCtrler.Unload();
    }

    private void StartPlay()
    {
        mediaPlayerCtrler.Volume = OptionInfo.I.FXSVolume;
        mediaPlayerCtrler.Play();
        OnVideoPlayed();
        (m_playStartTime, colorBlendStart) = (Clock.Now, true);
        if (m_useBlend) Paint(readyColor);
    }

    private void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            HandleException(e);
        }
    }
}
