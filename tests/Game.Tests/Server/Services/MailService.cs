/*
 * Puts letters and gifts into the recipient's box and marks his mail as new. Letters lie with the
 * account and gifts with the rider, and Deliver and Present are static so that other services can
 * send without an instance. The calls from the game find the recipient by id or name and pass the
 * caller on as sender.
 */
namespace Game.Tests.Server;

/// <summary>Letters and gifts between riders. Reading and unwrapping them is the business of each one's own lobby.</summary>
public sealed class MailService(Member caller) : WorldService(caller), MailRpc.Iface
{
    private const int DaysKept = 7;

    /// <param name="from">None for a letter of the game's makers.</param>
    public static vt_Mail Deliver(Member? from, Member to, string title, string contents)
    {
        // Newest first; the return below relies on it when it takes the letter at index 0.
        to.Account.Mails.Insert(0, new()
        {
            MailId = to.Account.NextId(), AccountId = to.AccountId, PlayerId = to.PlayerId, Title = title, Contents = contents,
            SenderName = from?.Name ?? "", SenderAccountId = from?.AccountId ?? 0, SenderPlayerId = from?.PlayerId ?? 0,
            CreateDt = Clock.Local, ExpireDt = Clock.Local.AddDays(DaysKept),
        });
        to.Mark(EUINewBasic.Mail);
        return to.Account.Mails[0];
    }

    public static void Present(Member from, Member to, string title, int itemId, int count)
    {
        to.Rider.Gifts.Add(new()
        {
            GiftId = to.Account.NextId(), AccountId = to.AccountId, PlayerId = to.PlayerId, GiftType = GiftType.PlayerGift, Title = title,
            SenderName = from.Name, SenderAccountId = from.AccountId, SenderPlayerId = from.PlayerId, ItemId = itemId, Count = count,
            CreateDt = Clock.Local, ExpireDt = Clock.Local.AddDays(DaysKept),
        });
        to.Mark(EUINewBasic.Mail);
    }

    /// <summary>
    /// Sender account 0 makes a letter a GM one, any other a received one, and any other tab
    /// deletes nothing. With onlyRead set, letters whose ReadFlag is 0 stay.
    /// </summary>
    public void DeleteMultiMails(int tabKind, bool onlyRead) => Caller.Account.Mails.RemoveAll(mail =>
        (EMailTab)tabKind == (mail.SenderAccountId == 0 ? EMailTab.GM : EMailTab.Receive) && (!onlyRead || mail.ReadFlag > 0));

    public vt_Player CheckUser(string nickName) => World[nickName].Rider.Player;

    public void WriteMail(long accountId, long playerId, string title, string contents) =>
        Deliver(Caller, World[playerId], title, contents);

    public void WriteMail2(string name, string title, string contents) => Deliver(Caller, World[name], title, contents);

    public void SendGift(long accountId, long playerId, string title, string contents, int itemId, int itemCount, GiftType giftType)
    {
        // The item is taken first, so if that throws no gift is made out of nothing.
        Rider.Take(itemId, itemCount);
        Present(Caller, World[playerId], title, itemId, itemCount);
    }
}
