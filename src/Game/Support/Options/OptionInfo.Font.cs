namespace Game.Support;

public sealed partial class OptionInfo
{
    /// <summary>The letters of the player's language.</summary>
    public FontFace? CurrentFont { get; private set; }

    /// <summary>Every label follows, also those that stand on the screen.</summary>
    public void FontSetting()
    {
        CurrentFont = LocalSwitch.GetFont(Language);
        Label.SetDefaults(CurrentFont, IsRightToLeft);
        LocaleConvertSimpleFontRefresher.Refresh();
    }

    /// <summary>After the language has changed, before the texts do. A font is read once, so asking again costs nothing.</summary>
    public void FontReSetting() => FontSetting();

    public void SetFont(Label label)
    {
        if (label.Font != CurrentFont) label.Font = CurrentFont;
        label.RightToLeft = IsRightToLeft;
    }

    private static bool IsRightToLeft => LocalSwitch.CurLocal == LocalLanguage.UG;
}
