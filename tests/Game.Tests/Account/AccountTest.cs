using Game.Tests.Balance;

namespace Game.Tests.Account;

/// <summary>A new rider and his lobby, with the game's own tables and a folder that outlives a restart. It is Monday noon.</summary>
public abstract class AccountTest : IClassFixture<ContentTables>, IDisposable
{
    protected const int GoldBars = 1, Gold = 2, Horn = 501, FineHorn = 502, Wax = 531, ShortBow = 21000, Helmet = 1001, Dumpling = 20007;

    protected static readonly DateTime Monday = new(2026, 6, 1, 12, 0, 0);

    private HeadlessHost? host;

    protected AccountTest()
    {
        Restart(Monday);
        Ask<AuthAnswers>(auth => auth.CreatePlayer(BodyType.Normal, "Maren"));
    }

    protected string Folder { get; } = Directory.CreateTempSubdirectory().FullName;
    protected AccountRescue Rescue { get; private set; }
    protected LobbyOfflineProxy Lobby { get; private set; } = null!;
    protected OfflineCharacter Rider => Lobby.Me.Selected;

    public void Dispose()
    {
        host?.Dispose();
        Directory.Delete(Folder, true);
    }

    /// <summary>Ends the program and starts it at another time.</summary>
    protected void Restart(DateTime? at = null)
    {
        var time = at ?? Clock.Local;
        host?.Dispose();
        host = new(localTime: time);
        var offline = Directory.CreateDirectory(Path.Combine(Files.Package, "server", "offline")).FullName;
        File.Copy(Path.Combine(ContentTables.Content, "server", "offline", "beginner.json"), Path.Combine(offline, "beginner.json"));
        var file = new AccountFile(Folder);
        Lobby = new(file.Load(), new(), service => throw new NotSupportedException(service.Name));
        Rescue = file.Rescue;
    }

    protected TResult Ask<T, TResult>(Func<T, TResult> call) where T : LobbyAnswers => Lobby.Change(() => call(Lobby.Answers<T>()));

    protected void Ask<T>(Action<T> call) where T : LobbyAnswers => Lobby.Change(() => call(Lobby.Answers<T>()));

    /// <summary>With this code, and with the account as it was, in memory and on the disk.</summary>
    protected void Refused<T>(ContentsErrorCode code, Action<T> call) where T : LobbyAnswers
    {
        Lobby.Change(() => { });
        var before = SavedRecords.Write(Lobby.Me);
        Assert.Equal(code, Assert.Throws<Orin2Exception>(() => Ask(call)).ErrorCode);
        Assert.Equal(before, SavedRecords.Write(Lobby.Me));
        Assert.Equal(before, File.ReadAllBytes(Path.Combine(Folder, "account.json")));
    }

    protected void Prepare(Action<OfflineCharacter> change) => Lobby.Change(() => change(Rider));

    /// <summary>Answers the id of the piece or stack.</summary>
    protected long Give(int itemId, int count = 1) => Lobby.Change(() => Rider.Give(itemId, count, Lobby.Me).ItemUiid);

    protected int Owned(int itemId) => vt_PlayerItem.GetItemCount(itemId, Rider.Items);

    /// <summary>What has come by mail since the rider was made.</summary>
    protected (int ItemId, int Count)[] Mailed => [.. Rider.Gifts.Skip(1).Select(gift => (gift.ItemId, gift.Count))];

    protected void FillBag() => Prepare(rider => rider.Receive(Helmet, rider.Player.Inventory - 1, Lobby.Me));

    protected BattleArenaResult Match(bool isWin) => Lobby.Answers<ArenaAnswers>().FinishMatch(Rider, new(isWin));
}
