/// <summary>What a monster throws or shoots.</summary>
public sealed class ProjectileEffectData : Component
{
    /// <summary>Seconds from the shot on, at the creature's plain speed.</summary>
    public float ShowDelayTime, MoveDelayTime;
    public float Velocity;
    /// <summary>How much faster than usual the creature is.</summary>
    public float SpeedUpRate { get; set; } = 1;
}
