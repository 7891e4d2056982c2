/*
 * Switches between the pages of the friend view, and holds the letters that ChatMailTab draws.
 * Toggles and pages share one index, so both arrays must keep the same order, with the mail page
 * at 1. Show brings back the last tab at once and then asks for the mail, whose answer renews the
 * mark.
 */
namespace Game.Lobby;

/// <summary>The chat window's other view: friends, and the letters of other riders.</summary>
public sealed class FriendUI : BaseTab
{
    private const int MailTab = 1, MostMails = 100;

    public Toggle[] toggles = [];
    public BaseTab[] TabControls = [];
    public SceneObject NewMailMark, NewChannelMark;

    private int friendCurrentType;

    /// <summary>Of the last fetch; those of the game itself are left to the mailbox.</summary>
    public List<vt_Mail> listUserMail { get; private set; } = [];

    public override void Show()
    {
        base.Show();
        SelectTab(friendCurrentType);
        RequestMailList();
    }

    public void SelectTab(int tab)
    {
        LobbyChatLeftUI.Instance!.TipPlayerInfo.OnClosePlayerInfo();
        (friendCurrentType, toggles[tab].Value) = (tab, true);
        foreach (var page in TabControls.Where(page => page != TabControls[tab])) page.Hide();
        TabControls[tab].Show();
        ShowMailMark();
    }

    public void OnChangeToggle() => SelectTab(Array.FindIndex(toggles, toggle => toggle.Value));

    public void SetChannelNewMarkActive(bool isNew) => NewChannelMark.IsActive = isNew;

    public void RequestMailList() => MailRpcHelper.GetMails(0, MostMails, this.Then(() =>
    {
        listUserMail = Cache.Me.ListMail.FindAll(mail => !MailText.IsFromTheGame(mail));
        ShowMailMark();
        // Another page need not be told, since the mail page reads the list itself when it is
        // shown.
        if (friendCurrentType == MailTab) TabControls[MailTab].UpdateData();
    }));

    private void ShowMailMark() => NewMailMark.IsActive = friendCurrentType != MailTab && listUserMail.Exists(mail => mail.ReadFlag == 0);
}
