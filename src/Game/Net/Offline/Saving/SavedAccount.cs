namespace Game.Net;

/// <summary>
/// The account of a player without servers, on this computer. Only one running game may have it, or the second would write its old
/// state over what the first has won.
/// </summary>
public sealed class SavedAccount : PersistentComponentSingleton<SavedAccount>
{
    /// <summary>Seconds after which a player is told again of what could not be saved since.</summary>
    private const float Reminder = 30;
    private const int MillisToRead = 5000;

    /// <summary>The system frees it when the program ends, however that happens.</summary>
    private FileStream? claim;

    private SimpleToastPopup? warning;
    private bool isBehind, isUntold;
    private double silentUntil;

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
        catch (InvalidDataException)
        {
            StartFailure.Show(StartText.Outdated, Folder);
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

    /// <summary>Tries again what the disk has refused. False while it still does.</summary>
    public bool CatchUp()
    {
        if (isBehind) Rpc.I.LobbyOfflineProxy?.Me.Save();
        return !isBehind;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Window.MayClose = MayClose;
    }

    protected override void OnFrame()
    {
        if (!isUntold || warning || Clock.RealNow < silentUntil || !IsRead()) return;
        warning = SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.NotSaved), () =>
        {
            if (IsRead()) (isUntold, silentUntil) = (false, Clock.RealNow + Reminder);
        }, MillisToRead);

        // A loading screen may cover it before its time is over, and a fight leaves no eye for it.
        static bool IsRead() => !LoadingViewerUtil.IsBattleLoading
            && (UIManager.BaseScene is not BattleSceneUI || GameStateManager.I.NowState == GameStateManager.GameState.RESULT);
    }

    protected override void OnDestroyed()
    {
        claim?.Dispose();
        base.OnDestroyed();
    }

    /// <summary>Who closes the window is told first what he would lose. A second press closes it, like the answer.</summary>
    private bool MayClose()
    {
        if (GameClosePopup.closePopup || CatchUp()) return true;
        StartRoutine(GameClosePopup.CreateClosePopup());
        return !GameClosePopup.closePopup;
    }

    private AccountFile NewFile() => new(Folder, isSaved => isBehind = isUntold = !isSaved);

    private OfflineAccount Load(AccountFile file) => TryClaim() ? file.Load() : throw new IOException("The game is running already.");
}
