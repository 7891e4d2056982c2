/// <summary>The small answers that the lobby asks for while it opens.</summary>
public sealed partial class LobbyOfflineProxy
{
    private const int NothingCounted = -1;

    public int Action(int code, int count) => NothingCounted;

    public DateTime CheckTime() => Clock.Local;

    public vt_FriendState GetFriendState() => new() { AccountId = Me.Account.AccountId, LastGiftDateTime = Clock.Local, LastDeleteFriendDateTime = Clock.Local };

    public vArenaInfo GetArenaInfo() => new() { ArenaPoint = Me.Selected.ArenaPoint, ContinuityWinCount = Me.Selected.WinningStreak };

    /// <summary>Nobody else is there, but the chat window opens.</summary>
    public int EnterChatChannel(int channelNo) => 0;

    public void LeaveChatChannel()
    {
    }
}
