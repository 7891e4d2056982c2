namespace Game.Lobby;

/// <summary>A copy of the channel's lines, for as long as the game is away. It is never read back: the server has the history.</summary>
public sealed partial class ChattingManager
{
    public const string ChatHistoryFileName = "backup.log";

    public static string ChatHistoryDirectoryPath => Path.Combine(Files.Data, "Chat");

    private static string HistoryFile => Path.Combine(ChatHistoryDirectoryPath, ChatHistoryFileName);

    public void SaveHistoryOnPause(bool paused)
    {
        if (!paused || AllChatMessageList.Count == 0 || channelNo == 0) return;
        Quietly(() => Files.WriteWhole(HistoryFile, $"{channelNo}\n{string.Concat(AllChatMessageList.Select(said => said.Text + "\n"))}"));
    }

    private static void LoadChatData() => Quietly(() =>
    {
        Directory.CreateDirectory(ChatHistoryDirectoryPath);
        if (Preferences.Number(PLAYERPREF_CHAT_CHANNEL) != 0) File.Delete(HistoryFile);
    });

    private static void Quietly(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Message, $"The chat goes on without its history file: {e.Message}");
        }
    }
}
