namespace Game.Ui;

/// <summary>Particles among the widgets of a screen, with the sound that l_EffectSound gives the name of their object.</summary>
public sealed class UIEffectSystem : Component
{
    private ParticleRenderqCtrl control = null!;
    private Particles system = null!;
    private EffectSoundPlayer effectSoundPlayer = null!;

    public bool IsPlaying => system.IsPlaying && !IsPaused;
    public bool IsPaused => system.IsPlaying && system.Speed == 0;
    public bool IsStopped => !system.IsPlaying;
    public bool PlayOnAwake { get => system.PlayOnShow; set => system.PlayOnShow = value; }

    protected override string? FaultInTemplate =>
        this.Below<ParticleRenderqCtrl>(true).OrNull()?.Get<Particles>() == null ? "needs particles with a ParticleRenderqCtrl" : null;

    public void Play(bool withChildren = true)
    {
        Owner.IsActive = true;
        system.Play(withChildren);
        effectSoundPlayer.Play();
    }

    public void Stop(bool withChildren = true)
    {
        system.Stop(withChildren);
        effectSoundPlayer.Stop();
    }

    /// <summary>The particles are drawn beside this widget.</summary>
    public void SetTargetLabel(Label label) => control.m_TargetLabel = label;

    /// <inheritdoc cref="SetTargetLabel"/>
    public void SetTargetSprite(Sprite sprite) => control.m_TargetSprite = sprite;

    /// <inheritdoc cref="SetTargetLabel"/>
    public void SetTargetTexture(Picture picture) => control.m_TargetTexture = picture;

    protected override void OnCreated()
    {
        control = this.Below<ParticleRenderqCtrl>(true)!;
        system = control.Require<Particles>();
        effectSoundPlayer = Owner.GetOrAdd<EffectSoundPlayer>();
        effectSoundPlayer.SetSoundInfo(Owner.Name, false, false);
    }

    protected override void OnStarted()
    {
        if (PlayOnAwake) Play();
    }
}
