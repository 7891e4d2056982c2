using System.Text.Json.Serialization;

namespace Game.Net;

/// <summary>All that a lobby keeps of one player. It changes whole or not at all, and every change is saved at once.</summary>
public sealed class OfflineAccount
{
    private const long IdsOfAnAccount = 1_000_000;

    /// <summary>New accounts count as having had the first battle: for tests and pictures of other things.</summary>
    public static bool BeginsTaught;

    private bool isUnsaved;

    /// <summary>Of the saved form; see <see cref="EarlierSaves"/>.</summary>
    public int Version { get; set; } = EarlierSaves.CurrentVersion;
    [JsonRequired] public vt_Account Account { get; set; } = new();
    [JsonRequired] public List<OfflineCharacter> Characters { get; set; } = [];
    public List<vt_Mail> Mails { get; set; } = [];
    public vt_Attendance? Attendance { get; set; }
    /// <summary>The chests that he was last given for days in a row, one for each.</summary>
    public List<vt_Attendance> ChestDays { get; set; } = [];
    /// <summary>The last id that a character, an item, a chest or a gift got.</summary>
    public long LastId { get; set; }

    /// <summary>Takes the saved form, and answers whether it has it safe. An account without one lives in memory.</summary>
    [JsonIgnore] public Func<byte[], bool>? Keeper { get; set; }

    /// <summary>The character in play; a service error before one was chosen.</summary>
    public OfflineCharacter Selected => Find(Account.LastPlayerId);

    /// <summary>An account without characters. What accounts with different ids own never shares an id.</summary>
    public static OfflineAccount Begin(long accountId = 1)
    {
        var account = vt_Account.CreateAccount(accountId);
        account.LastPlayerId = 0;
        account.IsFinishedTutorial = BeginsTaught;
        return new() { Account = account, LastId = (accountId - 1) * IdsOfAnAccount };
    }

    public OfflineCharacter Find(long playerId) =>
        Characters.Find(character => character.Player.PlayerId == playerId) ?? throw Refusal.Of(ContentsErrorCode.UnknownUser);

    public long NextId() => ++LastId;

    /// <summary>Brings about what the clock owes.</summary>
    public void CatchUp()
    {
        Attendance?.LastRewardTimeStamp = SavedTime.Believe(Attendance.LastRewardTimeStamp);
        foreach (var day in ChestDays) day.LastRewardTimeStamp = SavedTime.Believe(day.LastRewardTimeStamp);
        foreach (var character in Characters) character.CatchUp();
    }

    /// <summary>Saves what the work has changed. When it fails, wherever that is, the account is again as it was.</summary>
    public void Change(Action work)
    {
        var before = SavedRecords.Write(this);
        try
        {
            work();
        }
        catch
        {
            if (!SavedRecords.Write(this).SequenceEqual(before)) Become(SavedRecords.Read(before));
            throw;
        }

        var after = SavedRecords.Write(this);
        if (isUnsaved || !after.SequenceEqual(before)) Keep(after);
    }

    public void Save() => Keep(SavedRecords.Write(this));

    private void Keep(byte[] saved) => isUnsaved = Keeper?.Invoke(saved) == false;

    private void Become(OfflineAccount other)
    {
        Account = other.Account;
        Characters = other.Characters;
        Mails = other.Mails;
        Attendance = other.Attendance;
        ChestDays = other.ChestDays;
        LastId = other.LastId;
    }
}
