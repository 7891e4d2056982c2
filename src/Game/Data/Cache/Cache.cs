namespace Game.Data;

/// <summary>
/// The client's state: the player's account, those met in a match, the battle and the session. The tutorial's battle has its
/// own, made up, which answers while that battle runs; so ask here each time instead of keeping a reference.
/// </summary>
public static partial class Cache
{
    private static readonly Bank normal = new();
    private static readonly Bank tutorial = new();

    static Cache() => Current.Fill();

    /// <summary>All accounts of the current match, the player's own among them.</summary>
    public static List<UserCache> ListUserCache { get => Current.Users; set => Current.Users = value; }
    public static UserCache Me { get => Current.Me; set => Current.Me = value; }
    public static ClientRoomCache Room { get => Current.Room; set => Current.Room = value; }
    public static c_Status Status { get => Current.Status; set => Current.Status = value; }

    public static PracticeCache Practice { get; } = new();

    /// <summary>0 before a character is chosen.</summary>
    public static long SelectedPlayerid => Me.SelectedPlayer?.PlayerId ?? 0;

    /// <summary>The code of a private raid: as it was copied, and as it last opened a raid.</summary>
    public static string? ClipboardData;
    public static string? RaidPrivateCode;

    /// <summary>When the code ends, as the binary form of a date in universal time.</summary>
    public static long RaidCodeExpire;

    /// <summary>Names that the server keeps for this player during a test period.</summary>
    public static List<string>? cncbtPlayerNames;

    private static Bank Current => BattleTutorial.I.TutorialStart ? tutorial : normal;

    public static UserCache? User(long accountId) => ListUserCache.Find(user => user.Account.AccountId == accountId);

    /// <summary>Ends a battle: the others are forgotten, invitations are welcome again, and the next one begins empty.</summary>
    public static void RemoveAllExceptMe()
    {
        ListUserCache.RemoveAll(user => user.Account.AccountId != Me.Account.AccountId);
        Me.LockMatchInvite = false;
        Room = new();
    }

    public static void ReplaceMe(UserCache user)
    {
        var place = ListUserCache.IndexOf(Me);
        if (place < 0) ListUserCache.Add(user);
        else ListUserCache[place] = user;
        Me = user;
    }

    public static void MakeTutorialCache()
    {
        if (BattleTutorial.I.TutorialStart) tutorial.Fill();
    }

    public static void TutorialCacheClear()
    {
        if (BattleTutorial.I.TutorialStart) tutorial.Clear();
    }

    /// <summary>Takes the next kept name. An empty one is used up too, but is none.</summary>
    public static bool tryGetCbtName(out string name)
    {
        name = "";
        if (cncbtPlayerNames is not { Count: > 0 }) return false;
        name = cncbtPlayerNames[0] ?? "";
        cncbtPlayerNames.RemoveAt(0);
        return name != "";
    }

    private sealed class Bank
    {
        public List<UserCache> Users = null!;
        public UserCache Me = null!;
        public ClientRoomCache Room = null!;
        public c_Status Status = null!;

        public void Fill()
        {
            Me = new();
            Users = [Me];
            Room = new();
            Status = new();
        }

        public void Clear()
        {
            Users = null!;
            Me = null!;
            Room = null!;
            Status = null!;
        }
    }
}
