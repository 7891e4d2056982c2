/*
 * Blends focal distance and aperture each frame between the two settings of the battle mode, by
 * the camera's current field of view. StartDofEffect picks those settings, and until it has found
 * some, SetEnable cannot switch the effect on.
 */
namespace Game.Battle;

/// <summary>Moves the camera's sharp distance with its zoom, where the quality is high.</summary>
public sealed class DepthOfFieldSettings : Component
{
    private const int GoodQuality = 2;

    /// <summary>Degrees at which the two settings of a mode hold.</summary>
    public float MinZoomFov = 50, MaxZoomFov = 15;
    public ModeSetting[] ModeSettings = [];

    private ModeSetting? activeModeSetting;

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

    private DepthOfFieldEffect Effect => this.Require<DepthOfFieldEffect>();

    /// <summary>Nothing for a mode without settings.</summary>
    public void StartDofEffect(BattleMode mode)
    {
        activeModeSetting = Array.Find(ModeSettings, setting => setting.BattleMode == mode);
        SetEnable(true);
    }

    public void SetEnable(bool enable)
    {
        // Below this quality the effect's switch stays as it was, whichever value is passed.
        if (OptionInfo.I.Quality >= GoodQuality) Effect.IsOn = enable && activeModeSetting is not null;
    }

    protected override void OnFrame()
    {
        var effect = Effect;
        // Filming switches the effect off directly, so its own switch is asked here.
        if (!effect.IsOn || activeModeSetting is not { } chosen) return;
        // With the default angles, 50 degrees gives 0, 15 gives 1, and 32.5 gives 0.5, halfway
        // between both settings.
        var zoom = Maths.InverseLerp(MinZoomFov, MaxZoomFov, this.Require<Camera>().FieldOfView);
        effect.Distance = Maths.Lerp(chosen.MinZoom.FocalDistance, chosen.MaxZoom.FocalDistance, zoom);
        effect.Aperture = Maths.Lerp(chosen.MinZoom.Aperture, chosen.MaxZoom.Aperture, zoom);
    }
}
