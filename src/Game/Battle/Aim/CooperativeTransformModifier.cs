namespace Game.Battle;

/// <summary>
/// Puts the player's eyes together from everybody who moves them: where the opponent stands, the hand, blows and the weapon's kick. It runs
/// after all of them, once a frame. They stand on the camera's object or below it.
/// </summary>
public sealed class CooperativeTransformModifier : Component
{
    /// <summary>Degrees to the right at which the first lesson begins.</summary>
    private const float TutorialYaw = 285;

    /// <summary>The camera's own place and turn count too.</summary>
    public bool PreserveInitialTransform;

    private IModifier[] modifiers = [];
    private (Vec3 Position, Vec3 Rotation) initial;

    /// <summary>Something that moves the view. Turns are degrees and are summed up.</summary>
    public interface IModifier
    {
        bool IsActive { get; }
        Vec3 LocalPosition { get; }
        Vec3 LocalRotation { get; }
    }

    public void TutorialSetting() => Transform.LocalEuler = new(0, TutorialYaw, 0);

    protected override void OnCreated()
    {
        modifiers = this.AllBelow<IModifier>(true);
        if (PreserveInitialTransform) initial = (Transform.LocalPosition, Transform.LocalEuler);
    }

    protected override void OnLateFrame()
    {
        if (BattleTutorial.I.StopCameraMove || ReplayManager.I.Player?.ShowPose() == true) return;
        var (position, rotation) = initial;
        foreach (var modifier in modifiers)
        {
            if (!modifier.IsActive) continue;
            position += modifier.LocalPosition;
            rotation += modifier.LocalRotation;
        }
        Transform.LocalPosition = position;
        Transform.LocalEuler = rotation;
    }
}
