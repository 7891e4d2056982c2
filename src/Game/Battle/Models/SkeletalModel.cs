/// <summary>A rider's figure.</summary>
public sealed class SkeletalModel
{
    public SceneObject SkeletalSceneObject { get; private set; } = null!;
    public BodyType ModelBodyType { get; private set; }
    public VehicleModel? vehicleModel;
    /// <summary>The weapon in his hand.</summary>
    public CharacterPartsData? bowPartsInfo;
}
