namespace Game.Battle;

/// <summary>The place of a mount's coat.</summary>
public sealed class VehicleCostume : Component
{
    public PartsAttachment SkinPoint;
}
