namespace Game.Net;

/// <summary>
/// The account of a player without servers, on this computer. Only one running game may have it, or the second would write its old
/// state over what the first has won.
/// </summary>
public sealed class SavedAccount : PersistentComponentSingleton<SavedAccount>
{
    /// <summary>The system frees it when the program ends, however that happens.</summary>
    private FileStream? claim;

    public static string Folder => Path.Combine(Files.Data, "offline");
    public static string LockPath => Path.Combine(Files.Data, "offline.lock");

    /// <summary>False while another running game has the account.</summary>
    public bool TryClaim()
    {
        try
        {
            claim ??= new FileStream(LockPath, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Where no lock can be made, nobody holds one.
            return !File.Exists(LockPath);
        }
    }

    /// <summary>
    /// The step of the start before signing in. False when something is the matter with the account: the player is told, and his
    /// answer begins the start again.
    /// </summary>
    public bool Check()
    {
        var file = NewFile();
        try
        {
            Load(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            StartFailure.Show(TryClaim() ? StartText.Closed : StartText.RunningAlready, Folder);
            return false;
        }

        StartText? news = file.Rescue switch
        {
            AccountRescue.FromCopy => StartText.AccountFromCopy,
            AccountRescue.Mended => StartText.AccountMended,
            AccountRescue.BegunAnew => StartText.AccountBegunAnew,
            _ => null,
        };
        if (news is { } text) StartFailure.Show(text.Text(), Folder, StartText.PlayOn, StartFailure.StartAgain);
        return news is null;
    }

    /// <exception cref="IOException">Another running game has it, or the disk does not give it.</exception>
    public OfflineAccount Load() => Load(NewFile());

    protected override void OnDestroyed()
    {
        claim?.Dispose();
        base.OnDestroyed();
    }

    private static AccountFile NewFile() =>
        new(Folder, static () => SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.NotSaved)));

    private OfflineAccount Load(AccountFile file) => TryClaim() ? file.Load() : throw new IOException("The game is running already.");
}
