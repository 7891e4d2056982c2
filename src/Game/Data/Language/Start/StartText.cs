/*
 * Names the built-in start texts by line number, so a line inserted in the text files shifts the
 * meaning of those after it. Text passes the number on: Retry is 2 and reads the entry at index 1.
 */
namespace Game.Data;

/// <summary>The texts that ship with the program, by their line in content/files/builtin/UIMessage.</summary>
public enum StartText
{
    ConnectionLost = 1, Retry = 2, Quit = 3, Ok = 4, Title = 5, NoSpace = 8, NoServer = 9, Incomplete = 10, Leave = 12, Skip = 13,
    Permissions = 14,
    DownloadQuestion = 32, Notice = 33, Outdated = 34, Maintenance = 35,
    Entering = 36, Unreadable = 37, Preparing = 38, Fetching = 39, Saddling = 40,
    Damaged = 41, NoAddresses = 42, PlayOffline = 43, ServerFailure = 44, NoEntry = 45,
    PlayOn = 46, RunningAlready = 47, Closed = 48, AccountFromCopy = 49, AccountMended = 50, AccountBegunAnew = 51,
}

public static class StartTexts
{
    public static string Text(this StartText line) => TextTableSystem.I.uiTextMessageTable.GetUIMessage((int)line);
}
