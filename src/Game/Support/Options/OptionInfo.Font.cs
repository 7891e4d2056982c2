namespace Game.Support;

public sealed partial class OptionInfo
{
    /// <summary>The letters of the player's language.</summary>
    public FontFace? CurrentFont { get; private set; }

    public void FontSetting() => CurrentFont = LocalSwitch.GetFont(Language);

    /// <summary>After the language has changed, before the texts do. A font is read once, so asking again costs nothing.</summary>
    public void FontReSetting() => FontSetting();

    public void SetFont(Label label)
    {
        if (label.Font != CurrentFont) label.Font = CurrentFont;
        label.RightToLeft = LocalSwitch.CurLocal == LocalLanguage.UG;
    }
}
