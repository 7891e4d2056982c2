namespace Game.Battle;

/// <summary>Marks the camera of a <see cref="TheSummonEnemy"/>.</summary>
public sealed class CameraCloneBehaviour : Component
{
    /// <summary>Degrees to the right of the player's own view.</summary>
    public int CloneDistance;
}
