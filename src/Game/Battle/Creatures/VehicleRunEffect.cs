using Events;

namespace Game.Battle;

/// <summary>The dust below a running mount and the trail of its rank, or the footprints that the weather puts in their place.</summary>
public sealed class VehicleRunEffect : Component
{
    public Particles? RunEffect;

    /// <summary>The dark spot that stands in for a real shadow.</summary>
    public SceneObject? ShadowFx;

    private SceneObject? addEffect, trail;

    public static void EnableEffect(Particles effect, bool enable)
    {
        effect.Owner.IsActive = enable;
        if (enable) effect.Play();
        else
        {
            effect.Stop();
            effect.Clear();
        }
    }

    /// <summary>Plays it once, and hides it when its last speck is gone.</summary>
    public static IEnumerator ShowEffect(Particles effect)
    {
        EnableEffect(effect, true);
        while (effect.IsPlaying) yield return null;
        EnableEffect(effect, false);
    }

    public void EnableRunEffect(bool enable)
    {
        if (addEffect) addEffect.IsActive = enable;
        else if (RunEffect) EnableEffect(RunEffect, enable);
    }

    /// <summary>It hangs below the dust, and so comes and goes with it.</summary>
    public void SetTrail(Template? template)
    {
        trail.OrNull()?.Destroy();
        trail = template && RunEffect ? template.Copy(RunEffect.Transform) : null;
        if (trail) CommonUtility.ChangeLayersRecursively(trail.Transform, Owner.Layer);
    }

    /// <summary>The footprints show at once, also below a mount that stands.</summary>
    public void ChangeRunEffect(SceneObject template)
    {
        if (addEffect && addEffect.Name == template.Name) return;
        RemoveFootprints();
        EnableRunEffect(false);
        addEffect = SceneObjectAllocator.Allocate(template, RunEffect ? RunEffect.Transform.Parent : Transform);
    }

    public void OnRunEffectChange(RunEffectEvent evt)
    {
        if (!evt.isActive)
        {
            RemoveFootprints();
            EnableRunEffect(evt.isChange);
        }
        else if (evt.isChange && evt.runFxPrefab) ChangeRunEffect(evt.runFxPrefab);
    }

    protected override void OnEnabled()
    {
        EventManager.AddListener<RunEffectEvent>(OnRunEffectChange);
        if (EnvironmentUtil.Footprints is var prints && prints) ChangeRunEffect(prints);
    }

    protected override void OnDisabled()
    {
        EventManager.RemoveListener<RunEffectEvent>(OnRunEffectChange);
        RemoveFootprints();
    }

    private void RemoveFootprints()
    {
        SceneObjectAllocator.DestroyModel(addEffect);
        addEffect = null;
    }
}
