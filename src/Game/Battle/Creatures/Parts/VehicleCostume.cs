namespace Game.Battle;

/// <summary>The place of a mount's coat.</summary>
public sealed class VehicleCostume : Component
{
    public PartsAttachment SkinPoint;

    /// <summary>Worn until it is given another.</summary>
    public VehiclePartsData? defaultSkin;

    private readonly LowMaterials low = new();

    public void ChangeMaterialLow() => low.PutOn(SkinPoint.AttachedRenderer is var skin && skin ? [skin] : []);
    public void ResetMaterial() => low.TakeOff();

    protected override void OnCreated()
    {
        if (SkinPoint && defaultSkin) SkinPoint.Attach(defaultSkin);
    }
}
