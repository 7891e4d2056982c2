namespace Game.Battle;

/// <summary>
/// An effect of particles that is used again and again. Its steps run on the <see cref="EffectPlayer"/>, so they go on while the effect's
/// own object is hidden.
/// </summary>
public abstract class EffectBase : Component, IPooled
{
    private bool initialized;

    /// <summary>Under which the player keeps it.</summary>
    public string KeyName { get; set; } = "";
    /// <summary>Called once for each start, when the last speck is gone.</summary>
    public Action<EffectBase>? onFinished { get; set; }
    /// <summary>Starts of the same effect on the same target share one that lasts.</summary>
    public abstract bool ShouldBeManaged { get; }

    protected EffectSoundPlayer Sound { get; private set; }

    /// <summary>A child "Run" makes an effect that lasts until it is ended; all others play once.</summary>
    public static EffectBase AttachEffectScript(SceneObject effect) =>
        effect.Child(EffectConst.RUN_NAME) ? effect.Add<EffectTriad>() : effect.Add<EffectOne>();

    /// <summary>Finds its particles and hides them; later calls do nothing.</summary>
    public void Initialize(string effectName)
    {
        if (initialized) return;
        FindChildEffects();
        DeactivateAllEffects();
        Sound = this.GetOrAdd<EffectSoundPlayer>();
        Sound.SetSoundInfo(effectName, false, true);
        initialized = true;
    }

    public abstract IEnumerator StartEffect(float delay = 0);
    public abstract IEnumerator EndEffect();
    public abstract void DeactivateAllEffects();
    protected abstract void FindChildEffects();

    /// <summary>Ends at once.</summary>
    public virtual void ForceDestroy()
    {
        DeactivateAllEffects();
        onFinished?.Invoke(this);
    }

    /// <summary>From now on it is seen through whatever stands before it.</summary>
    public void ReplaceShader()
    {
        foreach (var surface in this.AllBelow<Particles>(true).Select(static particles => particles.Material).OfType<Material>())
            surface.Shader = Shader.Find(surface.Shader.Name + "_NoZTest").OrNull() ?? surface.Shader;
    }

    public virtual void OnSpawned()
    {
        onFinished = null;
        DeactivateAllEffects();
    }

    public void OnDespawned()
    {
    }

    protected override void OnCreated() => Initialize(Owner.Name);

    protected static void Hide(Particles particles)
    {
        if (!particles) return;
        particles.Owner.IsActive = false;
        particles.Stop(false);
        particles.Clear(false);
    }

    protected static void Show(Particles particles)
    {
        if (!particles) return;
        particles.Owner.IsActive = true;
        particles.Play(false);
    }
}
