namespace Rules;

public static class TableText
{
    /// <summary>The language in which texts are looked up.</summary>
    public static LocalLanguage Language { get; set; } = LocalLanguage.EN;

    /// <summary>
    /// Fills in the values of a text from the tables. Tables are downloaded: one with a stray brace is shown as it stands.
    /// </summary>
    public static string SafeFormat(this string text, params object?[] values)
    {
        try { return string.Format(text, values); }
        catch (FormatException) { return text; }
    }
}
