namespace Game.Net;

/// <summary>
/// The services that need other people, real money or an operator. What a screen asks for when it opens is empty, so that no error
/// greets the player; whatever he then tries is refused.
/// </summary>
public sealed class LonelyAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby),
    FriendRpc.Iface, GuildRpc.Iface, ChatRpc.Iface, EventAchievementRpc.Iface, SocialRpc.Iface, IapRpc.Iface,
    GmRpc.Iface, FriendlyMatchRpc.Iface, ThiefRpc.Iface, SurvivalLobbyRpc.Iface, RechargeActivityRpc.Iface,
    BroadcastRpc.Iface
{
    public vt_FriendState GetFriendState() =>
        new() { AccountId = Me.Account.AccountId, LastGiftDateTime = Clock.Local, LastDeleteFriendDateTime = Clock.Local };

    public List<FriendPresence> GetFriendList(int offset, int count) => [];

    public List<FriendCandidate> GetFriendCandidateList(bool domesticSearch) => [];

    public List<FriendCandidate> GetFriendInviteList(int offset, int count) => [];

    public GuildEntrance EnterGuild() => new() { State = GuildAttendanceRewardState.NotExist, PopupMsgs = [], PopupParams = [] };

    public List<vt_Guild> SubmitGuildList() => [];

    public GuildAttendanceRewardState GetAttedanceReward() => GuildAttendanceRewardState.NotExist;

    public string GuildinPastLife() => "";

    public List<vGuildRanking> GetGuildRankings(int offset, int count, bool passed) => [];

    public vGuildRankingInfo GetGuildRankingInfo(int guildId) => new();

    public int EnterChatChannel(int channelNo) => channelNo;

    public void LeaveChatChannel()
    {
    }

    public ChatMessageHistory GetChatMessageHistory(int channelNo, int length) => new() { Message = [], BlockPlayerId = [] };

    public List<vv_EventElement> GetEventBuffList() => [];

    public vSurvivalDetailInfo GetDetailPage() =>
        new() { Profile = Rider.Profile, SkillPage = GetSkillPage(), SeasonInfo = new(), AccureInfo = new() };

    public vSurvivalRentGearInfo GetRentGearInfo() => new() { GearSetList = [] };

    public SkillPage GetSkillPage() => new() { Skills = [] };

    public RechargeActivityList GetRechargeActivityList(int type) => new() { TaskList = [] };
}
