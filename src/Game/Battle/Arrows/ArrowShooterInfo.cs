namespace Game.Battle;

/// <summary>From where a shot leaves.</summary>
public sealed class ArrowShooterInfo
{
    public ShooterType ShooterType;
    /// <summary>From the shooter to the string, along the world's axes.</summary>
    public Vec3 LocalOriginPos;
    public SceneObject ShooterObject = null!;
    public Vec3 WorldUp;
}
