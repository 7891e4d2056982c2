namespace Game.Ui;

/// <summary>Lets a template give some labels the language's font again.</summary>
public class LabelReset : Component
{
    public LocaleConvert[] localeConverts = [];
    public LocaleConvertSimple[] localeConvertSimples = [];

    public void SetFonts()
    {
        foreach (var label in localeConverts) label.SetFont();
        foreach (var label in localeConvertSimples) label.SetFont();
    }
}
