namespace Game.Lobby;

/// <summary>The chat window's pages of talk. What is heard goes to the page in view, and marks the tab of any other.</summary>
public sealed partial class ChannelUI : BaseTab
{
    public enum LobbyChat_TAB { CHAT, GUILD, TEAMRECRUIT, TEAMCHAT, SYSTEM }

    private const float StripSeconds = 5;

    /// <summary>By <see cref="LobbyChat_TAB"/>.</summary>
    public Toggle[] toggles = [];
    /// <inheritdoc cref="toggles"/>
    public ChatPage[] TabControls = [];
    /// <inheritdoc cref="toggles"/>
    public SceneObject[] NewMarks = [];
    public SceneObject FriendNewMarks;
    /// <summary>The strip on which the game's own lines stand for a moment, such as why a line was held back.</summary>
    public SceneObject BroadCastObj;
    public Label BroadCastText;

    /// <summary>Kept, because a new sign-in brings a new one.</summary>
    private ChattingManager chat = null!;
    private double stripEnd;

    public int chatCurrentType { get; set; }
    public ChatPage curBaseTab => TabControls[chatCurrentType];

    private static LobbyChatLeftUI ChatWindow => LobbyChatLeftUI.Instance!;
    private LobbyChat_TAB Current => (LobbyChat_TAB)chatCurrentType;

    public override void Show()
    {
        base.Show();
        SelectTab(chatCurrentType);
    }

    public void SelectTab(int tab)
    {
        ChatWindow.TipPlayerInfo.OnClosePlayerInfo();
        chatCurrentType = tab;
        foreach (var page in TabControls.Where(page => page != curBaseTab)) page.Hide();
        curBaseTab.Show();
        RefreshTab();
    }

    public void OnChangeToggle() => SelectTab(Array.FindIndex(toggles, toggle => toggle.Value));

    /// <summary>The page comes into view: a guild or a team may have been joined or left since it was last seen.</summary>
    public void RefreshTab()
    {
        toggles[chatCurrentType].Value = true;
        if (IsSeen(Current)) SetNewMarkActive(Current, false);
        curBaseTab.UpdateData();
    }

    /// <summary>Fetches the page's lines anew, as after a rider has been blocked.</summary>
    public void RefreshChatMessage()
    {
        chat.ForgetBlocked();
        curBaseTab.Fetch();
    }

    public void EnterTeamChatChannel(int channelNo)
    {
        chat.EnterTeamChatChannel(channelNo);
        curBaseTab.UpdateData();
    }

    public void SetNewFriendMarkActive(bool isNew) => FriendNewMarks.IsActive = isNew;

    public void SetNewMarkActive(LobbyChat_TAB tab, bool isNew)
    {
        Cache.Me.IsHasChatInfo |= isNew;
        NewMarks[(int)tab].IsActive = isNew;
    }

    /// <summary>What is still unread stays marked on the main screen.</summary>
    public void CloseChatUI()
    {
        Cache.Me.IsHasChatInfo = Array.Exists(NewMarks, mark => mark.IsActive);
        Live<LobbyMainForm>.Instance.OrNull()?.SetActiveChatNewMark(Cache.Me.IsHasChatInfo);
        (curBaseTab as ChatAllTab).OrNull()?.PlayChannelListTween();
        msgInput.Selected = false;
    }

    protected override void OnCreated()
    {
        chat = ChattingManager.I;
        chat.onCallbackChatMessage += OnReceiveChatMessage;
        chat.onCallbackGuildMessage += OnReceiveGuildMessage;
        chat.onCallbackTeamMessage += OnReceiveTeamMessage;
        chat.onCallbackBroadCastMessage += OnReceiveBCMessage;
        TestButton.IsActive = DeveloperBuild.IsOn;
    }

    protected override void OnFrame()
    {
        BroadCastObj.IsActive = Clock.RealNow < stripEnd;
        if (ShutupObj.IsActive) SetMsgInputActive(true);
    }

    protected override void OnDestroyed()
    {
        chat.onCallbackChatMessage -= OnReceiveChatMessage;
        chat.onCallbackGuildMessage -= OnReceiveGuildMessage;
        chat.onCallbackTeamMessage -= OnReceiveTeamMessage;
        chat.onCallbackBroadCastMessage -= OnReceiveBCMessage;
    }

    private void OnReceiveChatMessage(ChatMessage said)
    {
        if (said.ChatType == ChatType.System) ShowOnStrip(said.Text);
        else if (said.ChatType == ChatType.User && !ChattingManager.IsBlocked(said.SenderNumber)) Deliver(LobbyChat_TAB.CHAT);
    }

    private void OnReceiveGuildMessage(GuildMessage said)
    {
        if (said.Type is not (GuildChat.GuildChat or GuildChat.GuildLog)) ShowOnStrip(said.Message);
        else if (said.Type == GuildChat.GuildChat && !ChattingManager.IsBlocked(said.PlayerId)) Deliver(LobbyChat_TAB.GUILD);
    }

    private void OnReceiveTeamMessage(TeamInviteMessage said)
    {
        if (said.Type != TeamChat.TeamChat) Deliver(LobbyChat_TAB.TEAMRECRUIT);
        else if (!ChattingManager.IsBlocked(said.PlayerId))
        {
            Deliver(LobbyChat_TAB.TEAMCHAT);
            TeamRoomPopup.Instance.OrNull()?.ShowChatLine(chat.ConvertTeamChat(said));
        }
    }

    private void OnReceiveBCMessage(string text)
    {
        Deliver(LobbyChat_TAB.SYSTEM);
        if (ChatWindow.Root!.currentForm is LobbyMainForm) LabelPaoma.Instance.OrNull()?.Show(text);
    }

    private void Deliver(LobbyChat_TAB tab)
    {
        TabControls[(int)tab].Redraw();
        if (!IsSeen(tab)) SetNewMarkActive(tab, true);
        if (!IsShow) ChatWindow.friendUI.SetChannelNewMarkActive(true);
    }

    private bool IsSeen(LobbyChat_TAB tab) => ChatWindow.IsShow && IsShow && tab == Current;

    private void ShowOnStrip(string text) => (BroadCastText.Text, stripEnd) = (text, Clock.RealNow + StripSeconds);
}
