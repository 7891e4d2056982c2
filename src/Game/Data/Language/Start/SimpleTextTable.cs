namespace Game.Data;

/// <summary>Texts that are asked for by the number of their line; "{n}" breaks a text. English stands in for a missing language.</summary>
public abstract class SimpleTextTable(string fileName) : BaseTextTable<string>(fileName)
{
    /// <param name="line">The first one is 1. One that is missing is empty.</param>
    protected string Line(int line) => data?.ElementAtOrDefault(line - 1) ?? "";

    protected override List<string>? LoadMessage(string language) =>
        (Lines(language) ?? Lines(LocalSwitch.cnst_DefaultLang))?.Select(line => line.Replace("{n}", "\n")).ToList();
}

public sealed class UITextMessageTable() : SimpleTextTable("UiMessage")
{
    public string GetUIMessage(int line) => data is null ? "ui Text is not ready!" : Line(line);
}

public sealed class LoadingMessageTable() : SimpleTextTable("LoadingMessage")
{
    public string GetLoadingMessage(int line) => Line(line);
}

public sealed class InitMessageTable() : SimpleTextTable("InitMessage")
{
    public string GetInitMessage(int line) => Line(line);
}
