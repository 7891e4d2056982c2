namespace Game.Lobby;

/// <summary>What is heard. The lines of blocked riders are not kept, but the listeners are told of them too.</summary>
public sealed partial class ChattingManager
{
    private const int LongestWorldLog = 100;

    public event Action<ChatMessage>? onCallbackChatMessage;
    public event Action<string>? onCallbackBroadCastMessage;
    public event Action<GuildMessage>? onCallbackGuildMessage;
    public event Action<TeamInviteMessage>? onCallbackTeamMessage;

    /// <summary>The riders' lines and the game's own.</summary>
    public ChatLines<ChatMessage> AllMessageList { get; } = new();
    public ChatLines<ChatMessage> AllChatMessageList { get; } = new();
    /// <summary>Fit to be shown as they are.</summary>
    public ChatLines<string> BroadCastMessageList { get; } = new();
    /// <summary>The members' lines, the guild's log and the game's own lines.</summary>
    public ChatLines<GuildMessage> GuildMessageList { get; } = new();
    public ChatLines<GuildMessage> GuildChatMessageList { get; } = new();
    /// <summary>Teams that look for riders.</summary>
    public ChatLines<TeamInviteMessage> TeamMessageList { get; } = new();
    public ChatLines<TeamInviteMessage> TeamChatMessageList { get; } = new();

    /// <summary>Of the line that was heard last.</summary>
    public ChatKind MessageType { get; private set; }

    public void OnReceiveChatMessage(ChatMessage said)
    {
        if (said.ChatType == ChatType.User) said.Text = ConvertBadWord(said.Text);
        else if (said.ChatType == ChatType.System)
            said.Text = Framed(int.TryParse(said.Text, out var id) ? LocalSwitch.GetLocalSystemMassage(id) : said.Text);
        Announce(said);
    }

    public void OnReceiveSystemChatMessage(string text) =>
        Announce(new() { ChatType = ChatType.System, DateTime = ServerClock.Now, Text = Framed(text) });

    public void OnReceiveGuildMessage(GuildMessage said)
    {
        if (said.Type == GuildChat.GuildChat) MessageType = ChatKind.Guild;
        Keep(said);
        onCallbackGuildMessage?.Invoke(said);
    }

    public void OnReceiveGuildSystemMessage(GuildMessage said)
    {
        said.Message = Framed(said.Message);
        GuildMessageList.Push(said);
        onCallbackGuildMessage?.Invoke(said);
    }

    public void OnReceiveTeamMessage(TeamInviteMessage said)
    {
        if (said.Type == TeamChat.TeamRecruit)
        {
            (MessageType, said.Text) = (ChatKind.TeamRecruit, ConvertTeamChat(said));
            TeamMessageList.Push(said);
        }
        else if (said.Type == TeamChat.TeamChat)
        {
            (MessageType, said.Text) = (ChatKind.TeamChat, ConvertBadWord(said.Text));
            if (!IsBlocked(said.PlayerId)) TeamChatMessageList.Push(said);
        }
        onCallbackTeamMessage?.Invoke(said);
    }

    public void OnReceiveBroadCastMessage(BroadCastMessage news)
    {
        if (l_Item.Find(news.ItemId) is null) return;
        var (finder, item) = (ForeignText.Line(news.Name), LocalSwitch.GetLocalItemMessage(news.ItemId).Name);
        EnqueueBroadCastMessageAndCallback(news.Type is BroadCastType.Get or BroadCastType.Evolution
            ? SystemText(SYSTEM_MESSAGE.ChatSystem_Broadcating_LegendaryGet, finder, item)
            : "");
    }

    public void EnqueueBroadCastMessageAndCallback(string text)
    {
        MessageType = ChatKind.BroadCast;
        BroadCastMessageList.Push(text);
        onCallbackBroadCastMessage?.Invoke(text);
    }

    public void OnReceiveInstantSystemMessage(InstantSystemMessage notice) => SystemNoticePopup.ShowNotice(false, notice.Message);

    public void OnReceiveReservedSystemMessage(ReservedSystemMessage notice)
    {
        var (code, values) = ((SYSTEM_MESSAGE)notice.MessageCode, notice.Parameters ?? []);
        SystemNoticePopup.ShowNotice(code == SYSTEM_MESSAGE.UrgentCheckMessage, code, values);
        if (!IsWinStreakBroadcastingMessage(notice.MessageCode) || !int.TryParse(values.FirstOrDefault(), out var rank)) return;
        var arena = LocalSwitch.GetArenaRankMessage(rank).ArenaName;
        EnqueueBroadCastMessageAndCallback(SystemText(code, [arena, .. values.Skip(1).Select(value => ForeignText.Line(value))]));
    }

    /// <summary>What a rider said before he was blocked goes too.</summary>
    public void ForgetBlocked()
    {
        foreach (var lines in new[] { AllMessageList, AllChatMessageList }) lines.RemoveAll(said => IsBlocked(said.SenderNumber));
        foreach (var lines in new[] { GuildMessageList, GuildChatMessageList })
            lines.RemoveAll(said => said.Type == GuildChat.GuildChat && IsBlocked(said.PlayerId));
        TeamChatMessageList.RemoveAll(said => IsBlocked(said.PlayerId));
    }

    public static bool IsWinStreakBroadcastingMessage(int code) => l_WinStreakBroadcasting.List.Exists(row => row.MessageForm == code);

    /// <summary>From now on, until the program ends.</summary>
    public void StopHearing()
    {
        if (Rpc.I.chatNotiRpcProcessor is not { } notices) return;
        notices.OnReceiveChatMessage -= OnReceiveChatMessage;
        notices.OnReceiveBroadCastMessage -= OnReceiveBroadCastMessage;
        notices.OnReceiveGuildMessage -= OnReceiveGuildMessage;
        notices.OnReceiveTeamInviteMessage -= OnReceiveTeamMessage;
        notices.OnReceiveInstantSystemMessage -= OnReceiveInstantSystemMessage;
        notices.OnReceiveReservedSystemMessage -= OnReceiveReservedSystemMessage;
    }

    private void Hear(ChatNotiRpcProcessor notices)
    {
        notices.OnReceiveChatMessage += OnReceiveChatMessage;
        notices.OnReceiveBroadCastMessage += OnReceiveBroadCastMessage;
        notices.OnReceiveGuildMessage += OnReceiveGuildMessage;
        notices.OnReceiveTeamInviteMessage += OnReceiveTeamMessage;
        notices.OnReceiveInstantSystemMessage += OnReceiveInstantSystemMessage;
        notices.OnReceiveReservedSystemMessage += OnReceiveReservedSystemMessage;
    }

    private void Announce(ChatMessage said)
    {
        MessageType = ChatKind.Chat;
        if (AllMessageList.Count == LongestWorldLog) AllMessageList.Clear();
        var isFromRider = said.ChatType == ChatType.User && !IsBlocked(said.SenderNumber);
        if (isFromRider) AllChatMessageList.Push(said);
        if (isFromRider || said.ChatType == ChatType.System) AllMessageList.Push(said);
        onCallbackChatMessage?.Invoke(said);
    }

    private void Keep(GuildMessage said)
    {
        if (said.Type == GuildChat.GuildLog) said.Message = ConvertGuildLog(said);
        else if (said.Type == GuildChat.GuildChat && !IsBlocked(said.PlayerId))
        {
            said.Message = ConvertBadWord(said.Message);
            GuildChatMessageList.Push(said);
        }
        else return;
        GuildMessageList.Push(said);
    }
}
