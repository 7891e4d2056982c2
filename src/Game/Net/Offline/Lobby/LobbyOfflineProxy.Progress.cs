namespace Game.Net;

/// <summary>The small answers that the lobby asks for while it opens.</summary>
public sealed partial class LobbyOfflineProxy
{
    private const int NothingCounted = -1;

    public int Action(int code, int count) => NothingCounted;

    public DateTime CheckTime() => Clock.Local;

    /// <summary>It is shown, but not kept.</summary>
    public vt_PlayerItem GetAttendanceReward() => vt_PlayerItem.CreateItem(Me.Account.LastPlayerId, 1, 1, false)!;

    public BattlePVESingleImmediateResult BattlePVESingleImmediateEnd(int chapterId, int stageId, List<int> buffItems, int immediateCount) =>
        new() { Gold = 100, Level = 1, Rank = 1 };

    public vt_FriendState GetFriendState() => new()
    {
        AccountId = Me.Account.AccountId, LastGiftDateTime = Clock.Local, LastDeleteFriendDateTime = Clock.Local, SendGiftCount = 1, DeleteFriendCount = 1, FriendCount = 1,
    };

    public bool SubmitGuildMember(int guildId) => true;

    public GuildAttendanceRewardState GetAttedanceReward() => GuildAttendanceRewardState.NotExist;

    public vArenaInfo GetArenaInfo() => new() { ArenaPoint = Me.Selected.ArenaPoint, ContinuityWinCount = Me.Selected.WinningStreak };

    /// <summary>Nobody else is there, but the chat window opens.</summary>
    public int EnterChatChannel(int channelNo) => 0;

    public void LeaveChatChannel()
    {
    }
}
