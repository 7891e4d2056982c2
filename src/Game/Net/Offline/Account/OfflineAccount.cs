using System.Text.Json;

namespace Game.Net;

/// <summary>
/// The one account of a player without servers, in one file. Every change is saved at once, so that nothing is lost however the program ends.
/// </summary>
public sealed class OfflineAccount
{
    private const long AccountId = 1;

    public vt_Account Account { get; set; } = new();
    public List<OfflineCharacter> Characters { get; set; } = [];
    public List<vt_Mail> Mails { get; set; } = [];
    /// <summary>The last id that an item or a character got.</summary>
    public long LastId { get; set; }

    private static string FilePath => Path.Combine(Files.Data, "offline", "account.json");

    /// <summary>The character in play; a service error before one was chosen.</summary>
    public OfflineCharacter Selected => Find(Account.LastPlayerId);

    /// <summary>A file that cannot be read is put aside, never overwritten, and the player starts anew.</summary>
    public static OfflineAccount Load()
    {
        if (!File.Exists(FilePath)) return Begin();
        try
        {
            return JsonSerializer.Deserialize<OfflineAccount>(File.ReadAllText(FilePath), SavedRecords.Options) is { Account: not null, Characters: not null } account
                ? account
                : throw new JsonException("It holds no account.");
        }
        catch (Exception e) when (e is JsonException or NotSupportedException)
        {
            var aside = $"{FilePath}.{Clock.Utc:yyyyMMdd-HHmmss}.damaged";
            File.Move(FilePath, aside, true);
            EngineLog.Write(LogKind.Warning, $"The saved account cannot be read and was kept as {aside}: {e.Message}");
            return Begin();
        }
    }

    public OfflineCharacter Find(long playerId) =>
        Characters.Find(character => character.Player.PlayerId == playerId) ?? throw new Orin2Exception { ErrorCode = ContentsErrorCode.UnknownUser };

    public long NextId() => ++LastId;

    /// <summary>When the disk refuses, the player is told and plays on: the file stays as it was, and the next change writes everything.</summary>
    public void Save()
    {
        try
        {
            Files.WriteWhole(FilePath, JsonSerializer.SerializeToUtf8Bytes(this, SavedRecords.Options));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"The account was not saved: {e.Message}");
            SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.NotSaved));
        }
    }

    private static OfflineAccount Begin()
    {
        var account = vt_Account.CreateAccount(AccountId);
        account.LastPlayerId = 0;
        account.IsFinishedTutorial = true;
        return new() { Account = account };
    }
}
