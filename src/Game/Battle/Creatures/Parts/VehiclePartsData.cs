namespace Game.Battle;

/// <summary>A mount's coat.</summary>
public sealed class VehiclePartsData : PartsData
{
    public VehicleBodyType ModelType;

    /// <summary>What a mount of high rank leaves behind as it runs.</summary>
    public Template? RunTrail;
}
