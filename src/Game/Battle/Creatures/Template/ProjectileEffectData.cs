namespace Game.Battle;

/// <summary>What a monster throws or shoots, and when it is seen and flies.</summary>
public sealed class ProjectileEffectData : Component
{
    /// <summary>Seconds after the shot, for a creature at its usual speed.</summary>
    public float ShowDelayTime, MoveDelayTime;
    public float Velocity;

    /// <summary>How much faster than usual the creature moves.</summary>
    public float SpeedUpRate { get; set; } = 1;
}
