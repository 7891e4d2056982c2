public sealed partial class OptionInfo
{
    /// <summary>The letters of the player's language.</summary>
    public FontFace? CurrentFont { get; private set; }

    /// <summary>After the language has changed, before the texts do.</summary>
    public void FontReSetting() => FontSetting();

    public void SetFont(Label label)
    {
        if (label.Font != CurrentFont) label.Font = CurrentFont;
        label.RightToLeft = LocalSwitch.CurLocal == LocalLanguage.UG;
    }

    partial void FontSetting() => CurrentFont = BuiltIn.Load<FontFace>("Fonts/" + LocalSwitch.GetFontName(Language));
}
