namespace Game.Data;

/// <summary>
/// A file for each language, "UIMessage/KO/UiMessage_KO". It is read at its first use, and again after a change of language.
/// </summary>
public abstract class BaseTextTable<T>(string fileName)
{
    private List<T>? m_data;
    private string? language;

    /// <summary>None when there is no file for the player's language.</summary>
    public List<T>? data
    {
        get
        {
            if (language != OptionInfo.I.Language) Reset();
            return m_data;
        }
    }

    public void Reset() => m_data = LoadMessage(language = OptionInfo.I.Language);

    protected abstract List<T>? LoadMessage(string language);

    protected string[]? Lines(string language) =>
        BuiltIn.Load<TextFile>($"UIMessage/{language}/{fileName}_{language}").OrNull()?
            .Text.TrimEnd().ReplaceLineEndings("\n").Split('\n');
}
