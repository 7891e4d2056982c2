namespace Game.Developer;

/// <summary>
/// What the cheats mean to the lobby inside the program, in the developer build only. Those that are left out need other people, and are
/// refused like all their calls.
/// </summary>
public sealed partial class CheatAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), CheatRpc.Iface
{
    /// <summary>Every piece of gear is rolled by itself.</summary>
    private const int MostGear = 100, MostGoods = 1_000_000_000;

    /// <summary>The character in play, as a cheat may change him.</summary>
    private OfflineCharacter Cheated
    {
        get
        {
            Require(DeveloperBuild.IsOn, ContentsErrorCode.InvalidAuthorization);
            return Rider;
        }
    }

    public void SendCheatItem(List<CheatItem> itemList)
    {
        Require(itemList is { Count: > 0 });
        foreach (var given in itemList)
        {
            var row = l_Item.Find(given.ItemId) ?? throw Refuse(ContentsErrorCode.ItemDoesNotExist);
            Require(given.Count > 0 && given.Count <= (row.Stack > 1 ? row.Stack : MostGear), ContentsErrorCode.NotEnoughItemCount);
            Cheated.Receive(row.Id, given.Count, Me);
        }
    }

    public void SendCheatGoods(CheatGoods goods)
    {
        Require(goods is not null);
        foreach (var (kind, amount) in new[]
                 {
                     (ItemSubCategory.Gold, goods.Gold), (ItemSubCategory.Goldbar, goods.Cash), (ItemSubCategory.Honor, goods.Honor),
                 })
        {
            Require(amount is >= 0 and <= MostGoods);
            Cheated.Pay(kind, amount, Me);
        }
    }

    /// <summary>Skills for which a lower level has no points are forgotten.</summary>
    public void SendCheatChangeLevel(int level)
    {
        Require(l_Character.List.Exists(row => row.Level == level));
        (Cheated.Player.Level, Rider.Player.Exp) = (level, 0);
        var points = Rider.Book.SkillPoints;
        foreach (var page in Rider.SkillPages)
            if (SkillAnswers.Cost(page) > points) page.Clear();
    }

    public void SendCheatCharacterExp(int count)
    {
        Require(count is > 0 and <= MostGoods);
        Cheated.Learn(count);
    }

    /// <summary>The account is as empty as at the first start.</summary>
    public void SendCheatResetAccount()
    {
        _ = Cheated;
        var empty = OfflineAccount.Begin(Me.Account.AccountId);
        (Me.Account, Me.Attendance) = (empty.Account, null);
        Me.Characters.Clear();
        Me.Mails.Clear();
    }

    /// <summary>The first piece of that kind in the bag.</summary>
    public void SendCheatItemEnchant(int itemId, int level, int exp)
    {
        var piece = Cheated.Items.Find(item => item.ItemId == itemId && item.IsEquipment);
        Require(piece is not null, ContentsErrorCode.ItemDoesNotExist);
        Require(level >= 0 && exp is >= 0 and <= MostGoods);
        Gear.SetLevel(piece, level);
        Require(Gear.LevelRow(piece) is not null);
        piece.Exp = exp;
    }

    public void SendCheatClearStat()
    {
        foreach (var page in Cheated.SkillPages) page.Clear();
    }

    /// <summary>The first battle and all lessons.</summary>
    public void SendCheatClearTutorial()
    {
        _ = Cheated;
        Me.Account.IsFinishedTutorial = true;
        foreach (var lesson in Enum.GetValues<TutorialCode>()) Me.Account.FinishedTutorial |= (int)lesson;
    }

    /// <summary>What is worn or locked stays.</summary>
    public void SendCheatClearInven()
    {
        foreach (var item in Cheated.Items.ToArray())
            if (!item.IsLocked && !Rider.Costumes.Exists(page => page.Parts.Contains(item.ItemUiid))) Rider.Drop(item, item.Count);
    }
}
