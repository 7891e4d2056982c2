namespace Game.Data;

/// <summary>
/// The texts that are needed before the tables are there. They ship with the program, a file "UIMessage/KO/UiMessage_KO" for
/// each language, and are asked for by the number of their line.
/// </summary>
public sealed class TextTableSystem : Singleton<TextTableSystem>
{
    private readonly List<string> tips = [];

    public UITextMessageTable uiTextMessageTable { get; } = new();

    /// <summary>A tip for the loading screen. All are shown before one comes again.</summary>
    public string NextLoadingMessage()
    {
        if (tips.Count == 0) tips.AddRange(Lines("LoadingMessage") ?? [""]);
        var drawn = EngineRandom.Range(0, tips.Count);
        var tip = tips[drawn];
        tips.RemoveAt(drawn);
        return tip;
    }

    /// <summary>In the player's language, or else in English; null when there is neither.</summary>
    internal static string[]? Lines(string file)
    {
        return Read(OptionInfo.I.Language) ?? Read(LocalSwitch.cnst_DefaultLang);

        string[]? Read(string language) => BuiltIn.Load<TextFile>($"UIMessage/{language}/{file}_{language}").OrNull()?.Text.TrimEnd().Split('\n');
    }
}

public sealed class UITextMessageTable
{
    /// <param name="line">The first one is 1. One that is missing is empty.</param>
    public string GetUIMessage(int line) =>
        TextTableSystem.Lines("UiMessage") is { } lines ? lines.ElementAtOrDefault(line - 1)?.Replace("{n}", "\n") ?? "" : "ui Text is not ready!";
}
