namespace Game.Ui;

/// <summary>The labels that were given the language's font, and so must be given the next one.</summary>
public static class LocaleConvertSimpleFontRefresher
{
    private static readonly List<LocaleConvertSimple> m_localeConvertSimpleList = [];

    public static void AddLocaleConvertSimple(LocaleConvertSimple label) => m_localeConvertSimpleList.Add(label);
    public static void RemoveLocaleConvertSimple(LocaleConvertSimple label) => m_localeConvertSimpleList.Remove(label);

    public static void Refresh()
    {
        foreach (var label in m_localeConvertSimpleList) label.SetFont();
    }
}
