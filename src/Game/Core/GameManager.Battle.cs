namespace Game.Core;

/// <summary>Values that battle screens and actors share.</summary>
public sealed partial class GameManager
{
    /// <summary>Seconds in which a rider who was hit may still answer the shot.</summary>
    public const float NogroggyWaitTime = 0.5f;

    // Flight of the pieces of a broken part: two pulls on their way, then seconds and speed.
    public float PartsBreakStartPower = 1.5f;
    public float PartsBreakEndPower = 0.8f;
    public float PartsBreakLifeTime = 1.3f;
    public float PartsBreakAcceleration = 0.1f;
    public float PartsBreakStoppedTime = 1.3f;

    /// <summary>Between a hit on the player and the end of <see cref="NogroggyWaitTime"/>.</summary>
    public bool nogroggyPossible;
    public StepRoutine? NogroggyCoroutine;
    /// <summary>What the player aimed at when he was hit.</summary>
    public ArrowTargetInfo? NogroggyTargetInfo;

    [Filled] private Vec3 m_skillCancelFontScale = new(1, 1, 1);

    /// <summary>The string is being drawn.</summary>
    public bool IsPulling { get; set; }
    /// <summary>The crossbow is aimed and has not shot yet.</summary>
    public bool IsStartFill { get; set; }

    // Whether the skill's row tells how the point that breaks it off swings, and how it would swing if not.
    public bool UseSkillCancelTable => true;
    public int SkillCancelMoveTime => 2;
    public float SkillCancelMoveLength => 1;
    public int SkillCancelDirection => 90;

    public Vec3 CTypeSkillCancelFontScale => m_skillCancelFontScale;
    public Vec3 DTypeSkillCancelFontScale => m_skillCancelFontScale;
}
