namespace Game.Battle;

/// <summary>A mount's coat.</summary>
public sealed class VehiclePartsData : PartsData
{
    public VehicleBodyType ModelType;
}
