namespace Game.Developer;

/// <summary>
/// Cheats that are typed into the chat, several at once: "/cm level/30, ShortBow/2". What is no command is an item. The answers stand in
/// the chat, where only the developer reads them.
/// </summary>
public static class ChatCommands
{
    private const string Mark = "/cm";

    private static readonly Dictionary<string, string> korean = new()
    {
        ["스테이지열기"] = "openstage", ["스테이지닫기"] = "closestage", ["초기화"] = "reset", ["레벨"] = "level",
        ["치트매칭온"] = "cheat matching on", ["치트매칭오프"] = "cheat matching off", ["봇매칭"] = "bot matching",
        ["아레나포인트"] = "arenapoint", ["미러"] = "mirror",
    };

    public static bool IsCheatMessage(string text) => DeveloperBuild.IsOn && text.StartsWith(Mark, StringComparison.OrdinalIgnoreCase);

    public static void SendCheatMsg(string text)
    {
        foreach (var part in text[Mark.Length..].Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            InGameConsole.Run(Translate(part.Split('/', StringSplitOptions.TrimEntries)), Answer);
    }

    private static void Answer(LogKind kind, string text) => ChattingManager.I.OnReceiveSystemChatMessage(text);

    private static string Translate(string[] pieces)
    {
        var name = korean.GetValueOrDefault(pieces[0], pieces[0]);
        var command = InGameConsole.Commands.Find(name);
        if (command is null) return $"item \"{name}\" {pieces.ElementAtOrDefault(1) ?? "1"}";
        var isBare = pieces.Length == 1 && name == command.Name && command.NeedsNumber;
        return string.Join(' ', isBare ? [name, "1"] : [name, .. pieces[1..].Select(piece => korean.GetValueOrDefault(piece, piece))]);
    }
}
