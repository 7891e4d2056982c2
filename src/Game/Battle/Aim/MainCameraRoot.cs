namespace Game.Battle;

/// <summary>Holds the player's eyes and the glow of bright lights, which only fast computers show.</summary>
public sealed class MainCameraRoot : ComponentSingleton<MainCameraRoot>
{
    private const int GoodQuality = 2;

    public BloomEffect CameraFx;

    /// <summary>Off behind the result, which has a picture of its own.</summary>
    public void SetEnable(bool isOn) => CameraFx.Owner.IsActive = isOn;

    public void SetBloom(bool isOn, float power, float threshold)
    {
        if (OptionInfo.I.Quality < GoodQuality || !CameraFx) return;
        (CameraFx.IsOn, CameraFx.Strength, CameraFx.Threshold) = (isOn, power, threshold);
    }
}
