namespace Game.Battle;

/// <summary>Plays all its particles once.</summary>
public sealed class EffectOne : EffectBase
{
    private Particles[] particles = [];

    public override bool ShouldBeManaged => false;

    public override IEnumerator StartEffect(float delay = 0)
    {
        // The frame of the hit itself shows the arrow alone.
        yield return null;
        Sound.Play();
        foreach (var part in particles) Show(part);
        do yield return null;
        while (particles.Any(part => part && part.IsPlaying));
        onFinished?.Invoke(this);
    }

    public override IEnumerator EndEffect()
    {
        Sound.Stop();
        DeactivateAllEffects();
        yield break;
    }

    public override void DeactivateAllEffects()
    {
        foreach (var part in particles) Hide(part);
    }

    /// <summary>What the template has switched off stays so.</summary>
    protected override void FindChildEffects() => particles = this.AllBelow<Particles>();
}
