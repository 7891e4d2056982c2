namespace Game.Lobby;

/// <summary>The line that shows the last thing said in any channel.</summary>
public sealed partial class LobbyMainForm
{
    private const string Dots = "...";

    /// <summary>Hidden without a server: nobody is there to talk, or to post news. A small button then stands for the line.</summary>
    public SceneObject Chat, News, LoneChat;
    /// <summary>Shown where there is a service of notices.</summary>
    public SceneObject NoticeBoard;
    public Label chatMessageLabel;

    /// <summary>Kept, because a new sign-in brings a new one.</summary>
    private ChattingManager? chat;

    /// <summary>On the tab of the line that was heard last.</summary>
    public void OnShowChattingForm() => LobbyChatLeftUI.Toggle(ChattingManager.I.MessageType switch
    {
        ChatKind.None => null,
        ChatKind.Guild => ChannelUI.LobbyChat_TAB.GUILD,
        ChatKind.TeamRecruit => ChannelUI.LobbyChat_TAB.TEAMRECRUIT,
        ChatKind.TeamChat => ChannelUI.LobbyChat_TAB.TEAMCHAT,
        ChatKind.BroadCast => ChannelUI.LobbyChat_TAB.SYSTEM,
        _ => ChannelUI.LobbyChat_TAB.CHAT,
    });

    public void OnChangeChannel(int channel) => chatMessageLabel.Text = Text(UI_MESSAGE.JoinChat);
    public void OnReceiveSystemMessage(string text) => ShowChat(ChattingManager.Titled(UI_MESSAGE.StealResultMessageSender, text));

    public void OnReceiveChatMessage(ChatMessage said) => ShowSaid(UI_MESSAGE.Channel, said.SenderNumber, chat!.ConvertAllChat(said));

    public void OnReceiveGuildMessage(GuildMessage said)
    {
        if (said.Type == GuildChat.GuildChat) ShowSaid(UI_MESSAGE.ChattingForm_03, said.PlayerId, chat!.ConvertGuildChat(said));
        else if (said.Type == GuildChat.GuildLog) ShowNews(UI_MESSAGE.ChattingForm_03, said.Message);
    }

    public void OnReceiveTeamMessage(TeamInviteMessage said)
    {
        if (said.Type == TeamChat.TeamChat) ShowSaid(UI_MESSAGE.ChattingTitle, said.PlayerId, chat!.ConvertTeamChat(said));
        else if (said.Type == TeamChat.TeamRecruit) ShowNews(UI_MESSAGE.Recruit, said.Text);
    }

    private void InitializeChat()
    {
        LoneChat.IsActive = NetworkNevlinController.IsOffline;
        Chat.IsActive = News.IsActive = !LoneChat.IsActive;
        NoticeBoard.IsActive = ServerAddresses.I.Notices != "";
        OnChangeChannel(0);
        if (ChattingManager.I.IsChatOn && ChattingManager.I.GetLastChatMessage() is not "" and var last) ShowChat(last);
    }

    private void AddChatCallback()
    {
        chat = ChattingManager.I;
        chat.onCallbackChangeChannel += OnChangeChannel;
        chat.onCallbackChatMessage += OnReceiveChatMessage;
        chat.onCallbackBroadCastMessage += OnReceiveSystemMessage;
        chat.onCallbackGuildMessage += OnReceiveGuildMessage;
        chat.onCallbackTeamMessage += OnReceiveTeamMessage;
    }

    private void RemoveChatCallback()
    {
        if (chat is null) return;
        chat.onCallbackChangeChannel -= OnChangeChannel;
        chat.onCallbackChatMessage -= OnReceiveChatMessage;
        chat.onCallbackBroadCastMessage -= OnReceiveSystemMessage;
        chat.onCallbackGuildMessage -= OnReceiveGuildMessage;
        chat.onCallbackTeamMessage -= OnReceiveTeamMessage;
    }

    private void ShowSaid(UI_MESSAGE channel, long sender, string line)
    {
        if (!ChattingManager.IsBlocked(sender)) ShowNews(channel, line);
    }

    private void ShowNews(UI_MESSAGE channel, string line)
    {
        ShowChat(ChattingManager.Titled(channel, line));
        if (!LobbyChatLeftUI.IsOpen) SetActiveChatNewMark(true);
    }

    private void ShowChat(string line)
    {
        chatMessageLabel.Text = line.ReplaceLineEndings(" ");
        CheckOverflowChatMessage();
    }

    /// <summary>A line that does not fit ends in dots.</summary>
    private void CheckOverflowChatMessage()
    {
        var shown = chatMessageLabel.Shown;
        if (shown.Length == 0 || shown.Length >= chatMessageLabel.Text.Length) return;
        do
        {
            shown = shown[..Math.Max(0, shown.Length - GetLobbyChatSubStringLength(shown))];
            chatMessageLabel.Text = shown + Dots;
        } while (shown.Length > 0 && chatMessageLabel.Shown != chatMessageLabel.Text);
    }

    /// <summary>The last letter goes together with as much of a closing colour mark as stands behind it.</summary>
    private static int GetLobbyChatSubStringLength(string text) =>
        text[^1] switch { ']' => 4, '-' => 3, '[' => 2, var last => char.IsLowSurrogate(last) ? 2 : 1 };
}
