namespace Game.Ui;

/// <summary>Writes the label of its object in one of the fonts of pictures.</summary>
public sealed class FontSetting_Image : Component
{
    public FontSettingUtil.IMAGE_FONT fontName;

    protected override void OnCreated() => SetFont();

    // The font's bundle may have come since.
    protected override void OnStarted() => SetFont();

    private void SetFont() => this.Require<Label>().BitmapFont = FontSettingUtil.GetFont(fontName);
}
