namespace Game.Battle;

/// <summary>Plays an effect that is part of the creature's model.</summary>
public sealed class AnimStateEffectCache(SceneObject effect, int stateName, MonsterFxData? data) : AnimStateTimeEvent
{
    public readonly SceneObject go = effect;
    public readonly int stateName = stateName;
    public readonly MonsterFxData? data = data;
    public readonly Particles[] LstParticleSys = effect.AllBelow<Particles>(true);

    /// <summary>In a new pass the effect begins anew; a loop lets the old one fade.</summary>
    public override void Run(AnimationSystem system, bool isLoop)
    {
        system.Effects.RemoveAll(running =>
        {
            if (!running.IsEqual(go)) return false;
            if (!isLoop) running.ForceStop();
            return true;
        });
        system.Effects.Add(new(this));
    }

    public void SetStartDelayByRatio(float ratio)
    {
        foreach (var particles in LstParticleSys) particles.Speed = ratio;
    }
}
