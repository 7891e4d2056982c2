namespace Game.Core;

/// <summary>Who may be seen by a camera, or hit by a ray.</summary>
public static class Layers
{
    public const int Default = 0;
    /// <summary>The player's own arms, which have a camera to themselves.</summary>
    public const int Arms = 12;
    public const int Shadow = 15;
    public const int Enemy = 19;
    public const int Ally = 23;
    public const int SummonClone = 25;
    public const int EnemyJoystick = 29;
    public const int Cape = 30;
    public const int TutorialTarget = 31;
}
