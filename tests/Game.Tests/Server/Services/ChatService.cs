namespace Game.Tests.Server;

/// <summary>Whoever speaks hears his own line as a notice, as the others do.</summary>
public sealed class ChatService(Member caller) : WorldService(caller), ChatRpc.Iface
{
    /// <summary>The world's channels are this and its multiples.</summary>
    public const int FirstChannel = 100;

    /// <summary>0 while he is in none.</summary>
    public int Channel { get; private set; }
    public int TeamChannel { get; private set; }
    public DateTime SilencedUntil { get; set; }

    private bool IsSilenced => SilencedUntil > Clock.Local;

    public static ChatMessage LineOf(Member member, string text, DateTime time)
    {
        var who = member.Profile;
        return new()
        {
            ChatType = ChatType.User, Text = text, DateTime = time, CodePage = who.Country, AccountId = who.AccountId,
            SenderNumber = who.PlayerId, SenderName = who.PlayerName, Level = who.Level, ArenaLevel = who.ArenaRank, MyRank = who.MyRank,
            ProfileImage = who.ProfileImage, ProfileFrame = who.ProfileFrame, GuildId = who.GuildId, GuildName = who.GuildName,
        };
    }

    /// <summary>In his channel, or in the first.</summary>
    public void Say(string text) => Say(text, Clock.Local);

    private void Say(string text, DateTime time)
    {
        Require(!IsSilenced);
        var (channel, line) = (Math.Max(Channel, FirstChannel), LineOf(Caller, text, time));
        World.Chat.Add((channel, line));
        foreach (var listener in In(channel)) listener.Notify<ChatNotiRpc.Client>().OnReceiveChatMessage(line);
    }

    /// <summary>His team's channel he hears beside that of the world.</summary>
    public int EnterChatChannel(int channelNo)
    {
        if (channelNo == Caller.Team?.Record.ChannelNo) return TeamChannel = channelNo;
        var channels = Enumerable.Range(1, l_SystemVariable.GetData("NumberOfChannels", 1)).Select(number => number * FirstChannel);
        return Channel = channels.Contains(channelNo) ? channelNo : FirstChannel;
    }

    public void LeaveChatChannel() => Channel = TeamChannel = 0;

    /// <summary>It stands in the others' windows with the time that its speaker has given it.</summary>
    public void SendChatMessage(ChatMessage message) => Say(message.Text, message.DateTime);

    public ChatMessageHistory GetChatMessageHistory(int channelNo, int length) => new()
    {
        Message = [.. World.Chat.Where(said => said.Channel == channelNo).Select(said => said.Line).TakeLast(length)],
        IsProhibit = IsSilenced ? 1 : 0, EndTime = SilencedUntil, BlockPlayerId = Caller.Service<FriendService>().Blocked,
    };

    public void SendTeamInviteMessage(TeamInviteMessage message)
    {
        var team = Caller.Team ?? throw Refuse(ContentsErrorCode.TeamNotExist);
        var listeners = message.Type == TeamChat.TeamChat
            ? team.Members.Where(member => member.Service<ChatService>().TeamChannel == team.Record.ChannelNo)
            : In(Math.Max(Channel, FirstChannel));
        foreach (var listener in listeners)
            listener.Notify<ChatNotiRpc.Client>().OnReceiveTeamInviteMessage(message);
    }

    public void SendGuildMessage(GuildMessage message) =>
        (Caller.Guild ?? throw Refuse(ContentsErrorCode.GuildNotFound)).Say(Caller, message.Message);

    public List<GuildMessage> GetGuildBoard(int offset, int length) => Page(Enumerable.Reverse(Caller.Guild?.Board ?? []), offset, length);

    /// <summary>It stands among the server's calls, and that is all.</summary>
    public void ReportOtherPlayer(ChatMessage message, int reason) { }

    private IEnumerable<Member> In(int channel) =>
        World.Members.Where(member => member.Line is not null && member.Service<ChatService>().Channel == channel);
}
