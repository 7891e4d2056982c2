using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Net;

/// <summary>What had to be done to get an account from the disk.</summary>
public enum AccountRescue
{
    None, FromCopy, Mended, BegunAnew,
}

/// <summary>
/// An account in a folder: its file, and a copy of it to fall back on. A damaged file is kept under another name before anything is
/// written.
/// </summary>
/// <param name="told">
/// Hears of each change whether the disk has taken it. If not, the files stay as they were, and the next change tries again.
/// </param>
public sealed class AccountFile(string folder, Action<bool>? told = null)
{
    private readonly string path = Path.Combine(folder, "account.json"), copy = Path.Combine(folder, "account.copy.json");
    private bool isRefusing;

    /// <summary>Of the last <see cref="Load"/>.</summary>
    public AccountRescue Rescue { get; private set; }

    /// <summary>The account, which from now on saves itself here. Needs the tables.</summary>
    /// <param name="accountId">Of a new one, where there is none.</param>
    /// <exception cref="IOException">The disk does not give what is there. Nothing was overwritten.</exception>
    /// <exception cref="InvalidDataException">A later program has written it, and this one knows only a part. The same holds.</exception>
    public OfflineAccount Load(long accountId = 1)
    {
        string[] found = [.. new[] { path, copy }.Where(File.Exists)];
        (var account, Rescue) =
            Read(path, isLenient: false) is { } sound ? (sound, AccountRescue.None)
            // Above the copy, which may still be of the old form after an update.
            : found.Any(IsLater) ? throw new InvalidDataException("A later version of the game has written the account.")
            : Read(copy, isLenient: false) is { } spare ? (spare, AccountRescue.FromCopy)
            : (Read(path, isLenient: true) ?? Read(copy, isLenient: true)) is { } mended ? (mended, AccountRescue.Mended)
            : (OfflineAccount.Begin(accountId), found.Length == 0 ? AccountRescue.None : AccountRescue.BegunAnew);

        if (Rescue != AccountRescue.None)
            foreach (var damaged in found.Where(file => file == path || Rescue != AccountRescue.FromCopy)) KeepAside(damaged);
        account.Keeper = Write;
        // What was rescued or carried over is written down at once, and a copy that is missing is made.
        var saved = SavedRecords.Write(account);
        var isCurrent = Rescue == AccountRescue.None && found.Length != 1 && found.All(file => BytesOf(file)?.SequenceEqual(saved) == true);
        if (!isCurrent) Write(saved);
        return account;
    }

    private static bool IsLater(string file)
    {
        try
        {
            return (int?)JsonNode.Parse(BytesOf(file))?[nameof(OfflineAccount.Version)] > EarlierSaves.CurrentVersion;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            return false;
        }
    }

    private static OfflineAccount? Read(string file, bool isLenient)
    {
        if (!File.Exists(file)) return null;
        try
        {
            var account = EarlierSaves.Read(BytesOf(file) ?? throw new JsonException("The disk has gone bad there."), isLenient);
            return !AccountRepair.Mend(account) || isLenient ? account : throw new JsonException("Its parts do not agree.");
        }
        catch (Exception e) when (e is not (IOException or UnauthorizedAccessException))
        {
            // Damage can take any shape, and so can what it makes the reading code raise.
            EngineLog.Write(LogKind.Warning, $"{file} is damaged: {e.Message}");
            return null;
        }
    }

    private static void KeepAside(string file)
    {
        var aside = $"{file}.{Clock.Local:yyyyMMdd-HHmmss}.{Guid.NewGuid().ToString()[..4]}.damaged";
        if (BytesOf(file) is null) File.Move(file, aside);
        else File.Copy(file, aside);
    }

    /// <summary>None where the disk has gone bad.</summary>
    private static byte[]? BytesOf(string file)
    {
        try
        {
            return File.ReadAllBytes(file);
        }
        catch (IOException e) when (Files.IsLost(e))
        {
            return null;
        }
    }

    private bool Write(byte[] saved)
    {
        try
        {
            Files.WriteWhole(path, saved);
            Files.WriteWhole(copy, saved);
            isRefusing = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!isRefusing) EngineLog.Write(LogKind.Warning, $"The account was not saved: {e.Message}");
            isRefusing = true;
        }

        told?.Invoke(!isRefusing);
        return !isRefusing;
    }
}
