namespace Game.Developer;

/// <summary>How fine the picture is, and how large the window. What the player's options hold too is changed there.</summary>
public sealed class QualitySettingControl : DeveloperPanel
{
    private const int SizesOfARow = 3;

    /// <summary>For a screen that does not tell its own.</summary>
    private static readonly (int Width, int Height)[] usualSizes = [(800, 480), (1280, 720), (1280, 768), (1136, 640), (960, 640)];

    public override string Title => "Picture";
    protected override float Width => 380;

    protected override void Fill(Page page)
    {
        var quality = page.Choice("Quality", OptionInfo.I.Quality, ("Low", 0), ("Middle", 1), ("High", 2));
        if (quality != OptionInfo.I.Quality)
        {
            OptionInfo.I.Quality = quality;
            OptionInfo.I.ScreenSetting();
        }
        var shadows = page.Choice("Figures' shadows", ShadowManager.I.shadowType, ("None", ShadowManager.ShadowControlType.None),
            ("Spots", ShadowManager.ShadowControlType.BlobShadow), ("Real", ShadowManager.ShadowControlType.RealShadow));
        if (shadows != ShadowManager.I.shadowType) ShadowManager.I.SetShadowTypeAll(shadows);
        if (Scenes.First<Light>() is var sun && sun)
        {
            sun.Shadows = page.Toggle("Sun casts shadows", sun.Shadows == ShadowKind.Soft) ? ShadowKind.Soft : ShadowKind.None;
            sun.Strength = page.Number("Sun's strength", sun.Strength, 0.05f);
        }
        var rate = page.Choice("Frames a second", Window.FrameRate, ("30", 30), ("60", 60), ("All", 1000));
        if (rate != Window.FrameRate) Window.FrameRate = rate;
        var waits = page.Toggle("Wait for the screen", Window.VSync);
        if (waits != Window.VSync) Window.VSync = waits;

        page.Head($"Window: {Window.Width} / {Window.Height}");
        var isFull = page.Toggle("Full screen", Window.IsFull);
        if (isFull != Window.IsFull) Window.IsFull = isFull;
        foreach (var row in SizesOf(Window.ScreenSizes).Chunk(SizesOfARow))
            if (page.Buttons([.. row.Select(size => $"{size.Width} / {size.Height}")]) is var pressed and >= 0)
                Window.Resize(row[pressed].Width, row[pressed].Height, isFull);
    }

    private static IEnumerable<(int Width, int Height)> SizesOf(IReadOnlyList<(int Width, int Height)> known) =>
        known.Count > 0 ? known.Distinct() : usualSizes.Prepend((Window.Width, Window.Height));
}
