namespace Game.Net;

/// <summary>Items, equipment, skills and mail.</summary>
public sealed partial class LobbyOfflineProxy
{
    public InventoryResult GetInventoryItem() => new() { PlayerCostume = [Me.Selected.Costume], ItemList = Me.Selected.Items };

    public AccountInventoryResult GetInventoryAccountItems() => new()
    {
        Costumes = Me.Characters.ConvertAll(character => character.Costume),
        Players = Me.Characters.ConvertAll(character => character.Player),
        Items = [.. Me.Characters.SelectMany(character => character.Items)],
    };

    public SellResult SellItem(long itemuiid) => SellItemList([itemuiid]);

    /// <summary>All of them or none.</summary>
    public SellResult SellItemList(List<long> SellItemList)
    {
        var seller = Me.Selected;
        var sold = SellItemList.Distinct().Select(seller.Item).ToList();
        if (sold.Exists(item => item.IsLocked)) throw Refuse(ContentsErrorCode.InvalidRequest);
        foreach (var item in sold)
        {
            vt_PlayerCostume.UnEquip(seller.Costume, item);
            seller.Items.Remove(item);
            seller.Pay(item.Item.SellCoinType, item.Item.SellCoinCount * item.Count, Me);
        }

        Me.Save();
        return new() { Account = Me.Account, Player = seller.Player };
    }

    public vt_PlayerItem SetItemLock(long itemUiid, bool isLock)
    {
        var item = Me.Selected.Item(itemUiid);
        item.IsLocked = isLock;
        Me.Save();
        return item;
    }

    public EquipResult Equip(long itemuiid) => Dress(vt_PlayerCostume.Equip, itemuiid);

    public EquipResult UnEquip(long itemuiid) => Dress((costume, item) => vt_PlayerCostume.UnEquip(costume, item), itemuiid);

    public StartChargeTime GetStartChargeTime() => new() { Account = Me.Account, Player = Me.Selected.Player };

    public void HideNewMark(List<long> items)
    {
        foreach (var item in Me.Selected.Items.Where(item => items.Contains(item.ItemUiid))) item.IsNew = false;
        Me.Save();
    }

    public GetTimeBoxResult GetTimeBoxes() => new() { Boxes = [], Buffs = [], Extras = [] };

    public SkillBook EnterSkillStatPage() => Me.Selected.Book;

    public void SelectSkillStatPage(int pageIndex)
    {
        _ = Page(pageIndex);
        Me.Selected.Player.CurrentSkillPages = pageIndex;
        Me.Save();
    }

    public SaveSkillPageResult SaveSkillStatPage(int pageIndex, SkillPage page)
    {
        _ = Page(pageIndex);
        Store(pageIndex, page.Skills ?? []);
        return new() { SkillPage = page };
    }

    void SkillStatRpc.Iface.SaveSkillStat(int pageIndex, vt_StatOption skill) =>
        Store(pageIndex, [.. Page(pageIndex).Where(known => known.StatType != skill.StatType), skill]);

    /// <summary>Each slot holds one skill.</summary>
    void SkillStatRpc.Iface.SetUsableSkillStat(int pageIndex, vt_StatOption skill)
    {
        foreach (var known in Page(pageIndex))
            if (known.StatType == skill.StatType) known.Equipped = skill.Equipped;
            else if (known.Equipped == skill.Equipped) known.Equipped = 0;
        Me.Save();
    }

    void SkillStatRpc.Iface.ClearSkillStatPage(int pageIndex) => Store(pageIndex, []);

    public List<vt_Mail> GetMails(int offset, int count) => [.. Me.Mails.Skip(offset).Take(count)];

    public void ReadMail(long mailId)
    {
        if (Me.Mails.Find(mail => mail.MailId == mailId) is { } mail) mail.ReadFlag = 1;
        Me.Save();
    }

    public void DeleteMail(long mailId) => RemoveMails(mail => mail.MailId == mailId);

    public List<vt_PlayerItem> ReceiveGift(long giftId)
    {
        DeleteMail(giftId);
        return [];
    }

    public void DeleteMultiMails(int tabKind, bool onlyRead) => RemoveMails(mail => mail.ReadFlag > 0);

    public vt_Player CheckUser(string nickName) => new() { PlayerName = nickName };

    private void RemoveMails(Predicate<vt_Mail> isMeant)
    {
        if (Me.Mails.RemoveAll(isMeant) > 0) Me.Save();
    }

    private EquipResult Dress(Action<vt_PlayerCostume, vt_PlayerItem> change, long itemuiid)
    {
        var wearer = Me.Selected;
        change(wearer.Costume, wearer.Item(itemuiid));
        Me.Save();
        return new() { PlayerCostume = wearer.Costume };
    }

    private List<vt_StatOption> Page(int index) =>
        Me.Selected.SkillPages.ElementAtOrDefault(index) ?? throw Refuse(ContentsErrorCode.InvalidRequest);

    /// <summary>A page may cost no more than the character's points.</summary>
    private void Store(int pageIndex, List<vt_StatOption> skills)
    {
        var cost = l_StatOption.List.Where(row => skills.Exists(skill => skill.StatType == row.StatType && row.StatOptionLevel <= skill.StatOptionLevel)).Sum(row => row.NeedSp);
        if (cost > Me.Selected.Book.SkillPoints) throw Refuse(ContentsErrorCode.NotEnoughStatPoint);
        Me.Selected.SkillPages[pageIndex] = skills;
        Me.Save();
    }
}
