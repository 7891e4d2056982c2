/*
 * Reads, writes and deletes letters, and sends and receives presents. The lists last fetched stay
 * in Me.ListMail and Me.ListGift, each replaced as a whole by the next fetch, whatever its offset.
 * CheckNewPost builds on both: it asks for presents first, goes on to letters only when there are
 * none, and leaves the result in Me.newPostFlag.
 */
namespace Game.Net;

using static LobbyRequest;

/// <summary>Letters and presents.</summary>
public static class MailRpcHelper
{
    /// <summary>
    /// The limit for GetGifts alone; CheckNewPost brings its own count and fills the same ListGift.
    /// </summary>
    private const int MostGifts = 100;

    private static MailRpc.Client Client => Rpc.I.MailRpc;
    private static UserCache Me => Cache.Me;

    public static void GetMails(int offset, int count, Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vt_Mail>>(end => Client.GetMails(offset, count, end), callback, mails => Me.ListMail = mails);

    /// <summary>
    /// The flag is set in the cache after the server has confirmed, which spares another GetMails.
    /// A letter outside the cached page is passed over.
    /// </summary>
    public static void ReadMail(long mailID, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.ReadMail(mailID, end), callback, () => Me.ListMail.Find(mail => mail.MailId == mailID)?.ReadFlag = 1);

    public static void WriteMail(long targetAccId, long targetPlayerId, string title, string contents,
        Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.WriteMail(targetAccId, targetPlayerId, title, contents, end), callback);

    public static void WriteMail2(string name, string title, string contents, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.WriteMail2(name, title, contents, end), callback);

    public static void DeleteMail(long mailID, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.DeleteMail(mailID, end), callback, () => Me.ListMail.RemoveFirst(mail => mail.MailId == mailID));

    /// <summary>The cached lists stay as they are until they are asked for anew.</summary>
    public static void DeleteMultiMails(EMailTab tab, bool onlyRead, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.DeleteMultiMails((int)tab, onlyRead, end), callback);

    public static void GetGifts(Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vt_Gift>>(end => Client.GetGifts(0, MostGifts, end), callback, gifts => Me.ListGift = gifts);

    public static void SendGift(long accountId, long playerId, string title, string contents, int itemId, int itemCount, GiftType giftType,
        Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.SendGift(accountId, playerId, title, contents, itemId, itemCount, giftType, end), callback);

    /// <summary>
    /// The items go into the cached inventory, but the present stays in Me.ListGift until GetGifts
    /// is asked again.
    /// </summary>
    public static void ReceveGift(long mailID, Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.ReceiveGift(mailID, end), callback, items => Me.AddNewItems(items));

    public static void ReceiveAllGifts(Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.ReceiveAllGifts(end), callback, items => Me.AddNewItems(items));

    /// <summary>For a present that lets the player choose.</summary>
    public static void ReceiveCanSelectGift(long giftId, int itemid, Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.ReceiveCanSelectGift(giftId, itemid, end), callback);

    /// <summary>Whatever fails, the callback hears that nobody has this name.</summary>
    public static void CheckUser(string userNickName, Action<vt_Player?, Exception?>? callback = null) =>
        Plain.Send<vt_Player>(end => Client.CheckUser(userNickName, end), (player, failure) =>
            callback?.Invoke(player, failure is null ? null : new Orin2Exception { ErrorCode = ContentsErrorCode.UnknownUser }));

    /// <summary>Sets the mark "new" for a present or an unread letter, and tells it to the callback. A failure counts as no post.</summary>
    public static void CheckNewPost(int offset, int count, Action<bool, Exception?>? callback = null)
    {
        // ListGift is stored before LookOn runs, so it is up to date even when the search goes on
        // to the letters.
        Plain.Send<List<vt_Gift>>(end => Client.GetGifts(offset, count, end), LookOn, gifts => Me.ListGift = gifts);

        void LookOn(List<vt_Gift>? gifts, Exception? failure)
        {
            // Only an empty list leads on to the letters. After a failure gifts is null, which
            // does not match, and End gets true together with the failure. GetMails has filled
            // ListMail by the time its callback looks for a ReadFlag of 0.
            if (gifts is { Count: 0 }) GetMails(offset, count, noMails => End(Me.ListMail.Exists(mail => mail.ReadFlag == 0), noMails));
            else End(true, failure);
        }

        void End(bool hasPost, Exception? failure)
        {
            // Both must hold: two presents give true, no presents and one unread letter give true,
            // and a failure gives false even where LookOn passed true. The flag is set before the
            // callback, which may therefore redraw from the cache.
            Me.newPostFlag = hasPost && failure is null;
            callback?.Invoke(Me.newPostFlag, failure);
        }
    }
}
