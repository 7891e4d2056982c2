namespace Game.Net;

/// <summary>Letters, and the gifts in which rewards wait. There is nobody to write to.</summary>
public sealed class MailAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), MailRpc.Iface
{
    public List<vt_Mail> GetMails(int offset, int count) => [.. Me.Mails.Skip(offset).Take(count)];

    public void ReadMail(long mailId)
    {
        if (Me.Mails.Find(mail => mail.MailId == mailId) is { } mail) mail.ReadFlag = 1;
    }

    public void DeleteMail(long mailId) => Me.Mails.RemoveAll(mail => mail.MailId == mailId);

    public void DeleteMultiMails(int tabKind, bool onlyRead) => Me.Mails.RemoveAll(mail => mail.ReadFlag > 0 || !onlyRead);

    public vt_Player CheckUser(string nickName) => new() { PlayerName = nickName };

    /// <summary>The newest first: what has just been promised must be seen, however many boxes lie there.</summary>
    public List<vt_Gift> GetGifts(int offset, int count) => [.. Rider.Gifts.AsEnumerable().Reverse().Skip(offset).Take(count)];

    public List<vt_PlayerItem> ReceiveGift(long giftId)
    {
        var gift = Gift(giftId);
        Require(l_Item.find(gift.ItemId).SubCategory != ItemSubCategory.ChooseBox);
        return Unwrap([gift]);
    }

    /// <summary>Boxes stay: the player opens each by itself, to see or to choose what comes out.</summary>
    public List<vt_PlayerItem> ReceiveAllGifts() => Unwrap(Rider.Gifts.FindAll(gift => l_Item.find(gift.ItemId).SubCategory
        is not (ItemSubCategory.RandomBox or ItemSubCategory.AllGiveBox or ItemSubCategory.ChooseBox)));

    public List<vt_PlayerItem> ReceiveCanSelectGift(long giftId, int itemid)
    {
        var gift = Gift(giftId);
        var chosen = RewardText.List(l_Item.find(gift.ItemId).ChooseItemID).Find(option => option.Item.Id == itemid) ?? throw Refuse();
        Rider.RequireRoomFor([itemid]);
        Rider.Gifts.Remove(gift);
        return Receive(itemid, chosen.Count * gift.Count);
    }

    private vt_Gift Gift(long giftId) => Rider.Gifts.Find(gift => gift.GiftId == giftId) ?? throw Refuse(ContentsErrorCode.NotFindGiftMail);

    private List<vt_PlayerItem> Unwrap(List<vt_Gift> gifts)
    {
        Rider.RequireRoomFor(gifts.Select(gift => gift.ItemId));
        Rider.Gifts.RemoveAll(gifts.Contains);
        return [.. gifts.SelectMany(gift => Receive(gift.ItemId, gift.Count))];
    }
}
