namespace Game.Support;

/// <summary>How fine the picture is.</summary>
public sealed partial class OptionInfo
{
    private const int TargetResolutionWidth = 1280, LowResolutionWidth = 1024;

    /// <summary>Lower quality draws fewer pixels in the same shape; the window stays full or not.</summary>
    public void ScreenSetting()
    {
        var start = GameManager.I.OriScreenSize;
        var isChanged = Window.Width != (int)start.X;
        if (Quality is 0 or 1)
        {
            var width = Quality == 0 ? LowResolutionWidth : TargetResolutionWidth;
            if (Quality == 0 || isChanged || Window.Width > width) Resize(width, (int)(start.Y / start.X * width));
            ResetShadows();
        }
        else if (isChanged)
        {
            Resize((int)start.X, (int)start.Y);
            ResetShadows();
        }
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
        ShadowManager.I.SetShadowTypeAll(Quality is 0 or 1 ? ShadowManager.ShadowControlType.BlobShadow : ShadowManager.ShadowControlType.RealShadow);

    private static void Resize(int width, int height) => Window.Resize(width, height, Window.IsFull);
}
