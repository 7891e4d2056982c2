namespace Game.Lobby;

/// <summary>The line that shows the last thing said in any channel.</summary>
public sealed partial class LobbyMainForm
{
    private const string tip = "[FBE200]{0}[-]", Dots = "...";

    /// <summary>Hidden without a server: nobody is there to talk, or to post news.</summary>
    public SceneObject Chat, News;
    public Label chatMessageLabel;

    public void OnShowChattingForm() => Refuse(UI_MESSAGE.NotOpenYet);

    public void OnChangeChannel(int channel) => chatMessageLabel.Text = Text(UI_MESSAGE.JoinChat);
    public void OnReceiveSystemMessage(string text) => ShowChat(UI_MESSAGE.StealResultMessageSender, text);

    public void OnReceiveChatMessage(ChatMessage said) => ShowSaid(UI_MESSAGE.Channel, said.SenderNumber, said.SenderName, said.Text);

    public void OnReceiveGuildMessage(GuildMessage said)
    {
        if (said.Type == GuildChat.GuildChat) ShowSaid(UI_MESSAGE.ChattingForm_03, said.PlayerId, said.PlayerName, said.Message);
        else if (said.Type == GuildChat.GuildLog) ShowNews(UI_MESSAGE.ChattingForm_03, said.Message);
    }

    public void OnReceiveTeamMessage(TeamInviteMessage said)
    {
        if (said.Type == TeamChat.TeamChat) ShowSaid(UI_MESSAGE.ChattingTitle, said.PlayerId, said.PlayerName, said.Text);
        else if (said.Type == TeamChat.TeamRecruit) ShowNews(UI_MESSAGE.Recruit, said.Text);
    }

    private void InitializeChat()
    {
        Chat.IsActive = News.IsActive = !NetworkNevlinController.IsOffline;
        OnChangeChannel(0);
    }

    private void ShowSaid(UI_MESSAGE channel, long sender, string? name, string? text)
    {
        if (!Me.BlockPlayerIds.Contains(sender)) ShowNews(channel, $"{name}: {text}");
    }

    private void ShowNews(UI_MESSAGE channel, string? foreign)
    {
        ShowChat(channel, Markup.Neutral(foreign ?? ""));
        SetActiveChatNewMark(true);
    }

    private void ShowChat(UI_MESSAGE channel, string body)
    {
        chatMessageLabel.Text = $"{tip.SafeFormat(Text(channel))} {body.ReplaceLineEndings(" ")}";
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
