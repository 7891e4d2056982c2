/// <summary>Blurs what is near or far of the target, the more the closer the camera looks.</summary>
public sealed class DepthOfFieldSettings : Component
{
    /// <summary>The fields of view to which the settings of both ends belong.</summary>
    public float MinZoomFov = 50, MaxZoomFov = 15;
    public ModeSetting[] ModeSettings = [];

    private Camera? cachedCamera;
    private DepthOfFieldEffect? cachedDof;
    private ModeSetting? activeModeSetting;
    private BattleMode battleMode;
    private bool enableEffect;

    [Filled]
    public sealed class ModeSetting
    {
        public BattleMode BattleMode;
        public DofSetting MinZoom = new(), MaxZoom = new();
    }

    [Filled]
    public sealed class DofSetting
    {
        public float FocalDistance, Aperture;
    }

    public void StartDofEffect(BattleMode mode)
    {
        (battleMode, activeModeSetting) = (mode, null);
        (cachedCamera, cachedDof) = (this.Require<Camera>(), this.Require<DepthOfFieldEffect>());
        SetEnable(true);
    }

    /// <summary>Only high quality has it.</summary>
    public void SetEnable(bool enable)
    {
        if (OptionInfo.I.Quality > 1 && cachedDof) cachedDof.IsOn = enableEffect = enable;
    }

    protected override void OnFrame()
    {
        if (!enableEffect || !cachedCamera || !cachedDof) return;
        activeModeSetting ??= Array.Find(ModeSettings, setting => setting.BattleMode == battleMode);
        if (activeModeSetting is not { MinZoom: var far, MaxZoom: var near })
        {
            BattleLog.LogError("No ModeSetting Found");
            SetEnable(false);
            return;
        }
        var zoom = Maths.InverseLerp(MinZoomFov, MaxZoomFov, cachedCamera.FieldOfView);
        cachedDof.Distance = Maths.Lerp(far.FocalDistance, near.FocalDistance, zoom);
        cachedDof.Aperture = Maths.Lerp(far.Aperture, near.Aperture, zoom);
    }
}
