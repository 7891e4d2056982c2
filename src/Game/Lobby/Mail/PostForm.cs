namespace Game.Lobby;

/// <summary>The mailbox: gifts, the letters of other riders and of the game, and a page to write one.</summary>
public sealed class PostForm : BaseTabForm
{
    public const int GiftTab = 0, LetterTab = 1, NewsTab = 2, WritingTab = 3;
    private const int MostMails = 100;

    public SceneObject NewPresentMark, NewReceiveMark, NewGMMark;

    public override EFormType Type => EFormType.PostForm;
    public override E_STYLE Style => E_STYLE.POPUP;
    public List<vt_Mail> listUserMail { get; private set; } = [];
    public List<vt_Mail> listGMMail { get; private set; } = [];
    /// <summary>Something may have been received, a chest perhaps.</summary>
    public bool NewItem { get; set; }

    public override void Show()
    {
        base.Show();
        RequestMailList();
    }

    public void RequestMailList(Action? action = null) => MailRpcHelper.GetMails(0, MostMails, this.Then(() =>
    {
        listGMMail = Cache.Me.ListMail.FindAll(MailText.IsFromTheGame);
        listUserMail = Cache.Me.ListMail.FindAll(mail => !MailText.IsFromTheGame(mail));
        RefreshNewMarks();
        action?.Invoke();
    }));

    public void RefreshNewMarks()
    {
        NewPresentMark.IsActive = Cache.Me.ListGift is { Count: > 0 };
        NewReceiveMark.IsActive = listUserMail.Exists(mail => mail.ReadFlag == 0);
        NewGMMark.IsActive = listGMMail.Exists(mail => mail.ReadFlag == 0);
        Cache.Me.newPostFlag = NewPresentMark.IsActive || NewReceiveMark.IsActive || NewGMMark.IsActive;
    }

    public override void OnClose()
    {
        if (NewItem) LobbyArenaBoxUtil.RequestTimeBoxes();
        if (rootMain) rootMain.topHud.OrNull()?.CheckNewPost(Cache.Me.newPostFlag);
        base.OnClose();
        // Not before: its quest would lead away from the gifts.
        AchievementUtil.IncreaseQuestCount(QuestCode.OpenMail, false, 1);
        // The guide may have sent him here on the way to something else.
        QuestHelper.ReadyQuestUI = QuestHelper.HasSeenMail = true;
    }
}
