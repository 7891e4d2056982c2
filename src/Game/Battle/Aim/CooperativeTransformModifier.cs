/// <summary>
/// Puts the player's eyes together from everybody who moves them: where the opponent stands, the hand, blows and the weapon's kick. It runs
/// after all of them, once a frame. They stand on the camera's object or below it.
/// </summary>
public sealed class CooperativeTransformModifier : Component
{
    private IModifier[] modifiers = [];

    /// <summary>Something that moves the view. Turns are degrees and are summed up.</summary>
    public interface IModifier
    {
        bool IsActive { get; }
        Vec3 LocalPosition { get; }
        Vec3 LocalRotation { get; }
    }

    protected override void OnCreated() => modifiers = this.AllBelow<IModifier>(true);

    protected override void OnLateFrame()
    {
        var (position, rotation) = (Vec3.Zero, Vec3.Zero);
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
