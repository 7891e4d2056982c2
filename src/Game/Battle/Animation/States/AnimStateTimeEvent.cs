namespace Game.Battle;

/// <summary>Happens at a moment of an animation state, once in each pass.</summary>
public abstract class AnimStateTimeEvent
{
    public bool isRun;
    /// <summary>Seconds from the start of the state.</summary>
    public float time;

    public abstract void Run(AnimationSystem system, bool isLoop);
    public virtual void Pause() { }
    public virtual void Resume() { }
    public virtual void Update(AnimationSystem system) { }
    /// <summary>The state was left.</summary>
    public virtual void End() { }
}
