namespace Game.Lobby;

/// <summary>What the player says. It is shown when the server sends it back, like everybody's.</summary>
public sealed partial class ChattingManager
{
    private readonly SpamLimit worldLimit, guildLimit;

    private static vt_Player Speaker => Cache.Me.SelectedPlayer!;
    private static vt_Profile? Membership => Cache.Me.GetSelectedGuildMemberInfo()?.Profile;
    private static int Ranking => Cache.Me.ArenaRankingInfo?.LocalRanking ?? 0;

    /// <summary>Counts the attempt; true when it is refused.</summary>
    public bool CheckPanalty(string text) => worldLimit.Refuses(text);
    /// <inheritdoc cref="CheckPanalty"/>
    public bool CheckPanaltyForGuild(string text) => guildLimit.Refuses(text);

    public void OnUpdateFromMainSceneManager()
    {
        worldLimit.Step();
        guildLimit.Step();
    }

    /// <param name="sent">Only when the server has taken the line.</param>
    public void SendChatMsg(string text, Action? sent)
    {
        if (CheckPanalty(text)) return;
        if (ChatCommands.IsCheatMessage(text))
        {
            ChatCommands.SendCheatMsg(text);
            sent?.Invoke();
            return;
        }
        var me = Speaker;
        ChatRpcHelper.SendChatMessage(new()
        {
            ChatType = ChatType.User, Text = text, DateTime = ServerClock.Now, AccountId = me.AccountId, SenderNumber = me.PlayerId,
            SenderName = me.PlayerName, Level = me.Level, ArenaLevel = me.ArenaRank, MyRank = Ranking, ProfileImage = me.ProfileImage,
            ProfileFrame = me.ProfileFrame, GuildId = Membership?.GuildId ?? 0, GuildName = Membership?.GuildName ?? "",
        }, After(sent));
    }

    /// <inheritdoc cref="SendChatMsg"/>
    public void SendGuildMsg(string text, Action? sent)
    {
        if (Membership is not { } guild || CheckPanaltyForGuild(text)) return;
        var me = Speaker;
        ChatRpcHelper.SendGuildMessage(new()
        {
            Type = GuildChat.GuildChat, Message = text, DateTime = ServerClock.Now, GuildId = guild.GuildId, GuildName = guild.GuildName,
            AccountId = me.AccountId, PlayerId = me.PlayerId, PlayerName = me.PlayerName, Level = me.Level, ArenaLevel = me.ArenaRank,
            MyRank = Ranking, ProfileImage = me.ProfileImage, ProfileFrame = me.ProfileFrame,
        }, After(sent));
    }

    /// <inheritdoc cref="SendChatMsg"/>
    public void SendTeamMsg(string text, Action? sent)
    {
        if (string.IsNullOrWhiteSpace(text) || !TeamRoomPopup.IsAlive) return;
        var (me, room) = (Speaker, TeamRoomPopup.Instance!);
        ChatRpcHelper.SendTeamInviteMessage(new()
        {
            Type = TeamChat.TeamChat, Text = text, DateTime = ServerClock.Now, TeamId = room._teamId, RaidId = room._raidId,
            ChannelNo = room._channelNo, RaidName = "", RoomTitle = "", AccountId = me.AccountId, PlayerId = me.PlayerId,
            PlayerName = me.PlayerName, Level = me.Level, ArenaLevel = me.ArenaRank, MyRank = Ranking, ProfileImage = me.ProfileImage,
            ProfileFrame = me.ProfileFrame, GuildId = Membership?.GuildId ?? 0, GuildName = Membership?.GuildName ?? "",
        }, After(sent));
    }

    private static Action<Exception?> After(Action? sent) => failure =>
    {
        if (!HasFailed(failure)) sent?.Invoke();
    };
}
