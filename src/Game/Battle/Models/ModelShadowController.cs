namespace Game.Battle;

/// <summary>The shadow of one figure.</summary>
public sealed class ModelShadowController : Component
{
    public ShadowManager.ShadowControlType shadowType { get; private set; }
    public BlobShadow? blobShadowProjector { get; set; }

    /// <summary>Without any shadow at first.</summary>
    public void Init()
    {
        blobShadowProjector = this.Child("FX_BlobShadow").OrNull()?.Get<BlobShadow>();
        shadowType = ShadowManager.ShadowControlType.None;
        ShowBlob(false);
        CastShadows(false);
    }

    public void SetShadowType(ShadowManager.ShadowControlType type)
    {
        if (type == shadowType) return;
        shadowType = type;
        ShowBlob(type == ShadowManager.ShadowControlType.BlobShadow);
        SetShadowCast(type == ShadowManager.ShadowControlType.RealShadow);
    }

    protected override void OnDestroyed() => ShadowManager.I.RemoveShadowControlller(this);

    private void ShowBlob(bool isShown)
    {
        if (blobShadowProjector) blobShadowProjector.Owner.IsActive = isShown;
    }

    /// <summary>All figures share the light: whoever is switched last decides for it.</summary>
    private void SetShadowCast(bool isOn)
    {
        ShadowManager.SwitchSun(isOn);
        CastShadows(isOn);
    }

    /// <summary>What shines by itself, as a beast's eyes, never casts one.</summary>
    private void CastShadows(bool isOn)
    {
        foreach (var renderer in this.AllBelow<SkinnedRenderer>())
            renderer.CastsShadow = isOn && renderer.SharedMaterial.OrNull()?.Shader.IsLit != false;
    }
}
