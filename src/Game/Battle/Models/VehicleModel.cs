/// <summary>A mount's figure.</summary>
public sealed class VehicleModel
{
    public SceneObject SkeletalSceneObject { get; private set; } = null!;
}
