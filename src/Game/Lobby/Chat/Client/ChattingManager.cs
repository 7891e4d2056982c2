namespace Game.Lobby;

/// <summary>
/// The chat without its window: enters channels, sends, and keeps what is heard. It lasts as long as the lobby's services. What players
/// wrote is kept with banned words masked, but is still foreign: show it through <see cref="ForeignText"/> or the conversions here.
/// </summary>
public sealed partial class ChattingManager : Singleton<ChattingManager>
{
    /// <summary>The world's channels are this and its multiples; the player reads 1, 2, 3.</summary>
    public const int FirstChannel = 100;
    public const string PLAYERPREF_CHAT_CHANNEL = "RecentChatChannel";

    private const int HistoryLength = 50, BoardLength = 100;

    private readonly WordFilter filter = new(l_Prohibited.List ?? []);

    public ChattingManager()
    {
        worldLimit = new(why => OnReceiveChatMessage(new() { ChatType = ChatType.System, Text = SystemText(why) }));
        guildLimit = new(why => OnReceiveGuildSystemMessage(new() { Message = SystemText(why) }));
        LoadChatData();
        if (Rpc.I.chatNotiRpcProcessor is { } notices) Hear(notices);
    }

    public event Action<int>? onCallbackChangeChannel;
    public event Action? onCallbackLeaveChatChannel;

    /// <summary>0 until one has been entered.</summary>
    public int channelNo { get; private set; }
    public bool IsChatOn { get; set; }

    public static int ChannelCount => l_SystemVariable.GetData("NumberOfChannels", 0);

    /// <summary>That of last time, if it still exists.</summary>
    public static int RecentChannel => Preferences.Number(PLAYERPREF_CHAT_CHANNEL) is var channel
        && channel % FirstChannel == 0 && channel >= FirstChannel && channel / FirstChannel <= ChannelCount ? channel : FirstChannel;

    public static bool IsBlocked(long playerId) => Cache.Me.BlockPlayerIds.Contains(playerId);

    public string ConvertBadWord(string? text) => filter.Mask(text ?? "");
    public bool IncludeBadWordForName(string name) => filter.Forbids(name);

    /// <summary>The server may lead into another channel than the one asked for.</summary>
    public void EnterChatChannel(int channel, Action? entered = null) => ChatRpcHelper.EnterChatChannel(channel, (reached, failure) =>
    {
        if (failure is not null) return;
        var isOther = reached != channelNo;
        (channelNo, IsChatOn) = (reached, true);
        Preferences.Set(PLAYERPREF_CHAT_CHANNEL, reached);
        if (isOther)
        {
            AllMessageList.Clear();
            AllChatMessageList.Clear();
            onCallbackChangeChannel?.Invoke(reached);
        }
        entered?.Invoke();
    });

    /// <summary>It is heard beside the world's channel.</summary>
    public void EnterTeamChatChannel(int channel) => ChatRpcHelper.EnterChatChannel(channel, (_, failure) =>
    {
        if (failure is null) TeamChatMessageList.Clear();
    });

    public void LeaveChatChannel() => ChatRpcHelper.LeaveChatChannel(failure =>
    {
        if (failure is not null) return;
        IsChatOn = false;
        onCallbackLeaveChatChannel?.Invoke();
    });

    /// <summary>Fetches the channel's last lines in place of those that are kept.</summary>
    public void GetAllMessage(int channel, Action<int>? fetched) =>
        ChatRpcHelper.GetAllChatHistory(channel, HistoryLength, (history, failure) =>
        {
            if (HasFailed(failure)) return;
            AllChatMessageList.Clear();
            foreach (var said in history!.Message ?? [])
            {
                if (said.ChatType != ChatType.User || IsBlocked(said.SenderNumber)) continue;
                said.Text = ConvertBadWord(said.Text);
                AllChatMessageList.Push(said);
            }
            fetched?.Invoke(channel);
        });

    /// <summary>Fetches the guild's board in place of the lines that are kept.</summary>
    public void GetGuildMessage(Action? fetched) => ChatRpcHelper.GetGuildBoard(0, BoardLength, (board, failure) =>
    {
        if (HasFailed(failure)) return;
        Cache.ControlTower?.TimeStamp_Chat = Clock.RealNow;
        GuildMessageList.Clear();
        GuildChatMessageList.Clear();
        foreach (var said in SortRecentlyBoardId(board ?? [])) Keep(said);
        fetched?.Invoke();
    });

    /// <summary>The player has another guild, or none: what was said in the one before is not for him.</summary>
    public void ForgetGuild()
    {
        GuildMessageList.Clear();
        GuildChatMessageList.Clear();
        Cache.ControlTower?.TimeStamp_Chat = cAppControl.LongAgo;
    }

    public static List<GuildMessage> SortRecentlyBoardId(List<GuildMessage> board)
    {
        board.Sort((a, b) => a.BoardID.CompareTo(b.BoardID));
        return board;
    }

    /// <summary>The player is told of a failure.</summary>
    private static bool HasFailed(Exception? failure)
    {
        RpcExceptionHandling.ShowCommonPopup(failure);
        return failure is not null;
    }
}
