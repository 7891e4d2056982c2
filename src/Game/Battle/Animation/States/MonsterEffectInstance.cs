namespace Game.Battle;

/// <summary>An effect of a creature's model, from its start until its last speck is gone.</summary>
public sealed class MonsterEffectInstance
{
    public readonly int stateName;
    private readonly SceneObject go;
    private readonly Particles[] particleSystems;
    private bool end;

    public MonsterEffectInstance(AnimStateEffectCache cache)
    {
        (stateName, go, particleSystems) = (cache.stateName, cache.go, cache.LstParticleSys);
        go.GetOrAdd<EffectSoundPlayer>().SetSoundInfo(go.Name, true, true);
        if (particleSystems.Length > 0) go.IsActive = true;
    }

    /// <summary>False when it is over.</summary>
    public bool Update()
    {
        if (end) return false;
        if (particleSystems.Length == 0 || particleSystems.Any(particles => particles.IsPlaying)) return true;
        go.IsActive = false;
        return false;
    }

    /// <summary>What flies already may finish.</summary>
    public void Stop()
    {
        if (particleSystems.Length == 0) (go.IsActive, end) = (false, true);
        foreach (var particles in particleSystems)
            if (particles.IsEmitting) particles.Stop();
    }

    public void ForceStop()
    {
        Stop();
        go.IsActive = false;
    }

    public bool IsEqual(SceneObject other) => go == other;
}
