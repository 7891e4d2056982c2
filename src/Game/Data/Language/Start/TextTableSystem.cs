namespace Game.Data;

/// <summary>
/// The texts that are needed before the tables are there. They ship with the program, in content/files/builtin/UIMessage.
/// </summary>
public sealed class TextTableSystem : Singleton<TextTableSystem>
{
    public LoadingMessageTable loadingMessageTable { get; } = new();
    public UITextMessageTable uiTextMessageTable { get; } = new();
    public IntroCaptionTable introCaptionTable { get; } = new();
    public InitMessageTable initMessageTable { get; } = new();

    /// <summary>Writes the next tip under the bar of the loading screen.</summary>
    public void SetLoadingMessage() => LoadingViewerUtil.SetLoadingLabel(NextLoadingMessage());

    /// <summary>All tips are shown before one comes again. Empty when there are none.</summary>
    public string NextLoadingMessage()
    {
        if (loadingMessageTable.data is not { Count: > 0 } tips) return "";
        var drawn = EngineRandom.Range(0, tips.Count);
        var tip = tips[drawn];
        tips.RemoveAt(drawn);
        if (tips.Count == 0) loadingMessageTable.Reset();
        return tip;
    }
}
