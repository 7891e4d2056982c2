/// <summary>Where the player looks by himself: towards the opponent.</summary>
public sealed class AimSpace : ComponentSingleton<AimSpace>
{
    public Transform? TargetTr { get; set; }
    /// <summary>Degrees: pitch and yaw.</summary>
    public Vec2 BaseAngle { get; set; }
}
