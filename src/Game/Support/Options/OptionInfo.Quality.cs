namespace Game.Support;

/// <summary>How fine the picture is.</summary>
public sealed partial class OptionInfo
{
    private const int TargetResolutionWidth = 1280, LowResolutionWidth = 1024;

    /// <summary>Lower quality draws fewer pixels; the window stays as the player has it.</summary>
    public void ScreenSetting()
    {
        Window.WidestPicture = Quality switch { 0 => LowResolutionWidth, 1 => TargetResolutionWidth, _ => 0 };
        ResetShadows();
    }

    /// <summary>The device is too slow for what the player wished.</summary>
    public void LowSetting()
    {
        IsLowRender = true;
        Quality = 0;
        UseVibration = 0;
        ScreenSetting();
    }

    /// <summary>Dark spots below the riders, or real shadows in high quality.</summary>
    public void ResetShadows() =>
        ShadowManager.I.SetShadowTypeAll(
            Quality is 0 or 1 ? ShadowManager.ShadowControlType.BlobShadow : ShadowManager.ShadowControlType.RealShadow);
}
