/*
 * Sends the player's chat calls to the server: login, channels, messages, the guild board and
 * reports. They go out through Plain, which has no kind and no loading view, so two equal calls
 * may be under way together and neither is dropped. Answers pass straight to the callback; only
 * GetAllChatHistory also writes to the player's cache, and does so before its callback runs.
 */
namespace Game.Net;

using static LobbyRequest;

/// <summary>Talk in a channel, a guild or a team. What others say is heard by <see cref="ChatNotiRpcProcessor"/>.</summary>
public static class ChatRpcHelper
{
    /// <summary>
    /// Read inside the lambda given to Send, and so within its try: an exception from here reaches
    /// the callback as a failure instead of the caller.
    /// </summary>
    private static ChatRpc.Client Client => Rpc.I.ChatRpc;

    public static void ChatLogin(Action<ChatLoginResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.ChatLogin(end), callback);

    public static void TestSystemMessage(string message, int type, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.TestSystemMessage(message, type, end), callback);

    /// <param name="callback">Hears which channel it has become.</param>
    public static void EnterChatChannel(int channelNo, Action<int, Exception?>? callback = null) =>
        Plain.Send(end => Client.EnterChatChannel(channelNo, end), callback);

    public static void LeaveChatChannel(Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.LeaveChatChannel(end), callback);

    public static void SendChatMessage(ChatMessage message, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.SendChatMessage(message, end), callback);

    public static void SendGuildMessage(GuildMessage message, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.SendGuildMessage(message, end), callback);

    public static void SendTeamInviteMessage(TeamInviteMessage message, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.SendTeamInviteMessage(message, end), callback);

    public static void GetGuildBoard(int offset, int length, Action<List<GuildMessage>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetGuildBoard(offset, length, end), callback);

    /// <summary>Also learns whether the player may talk, and whom he does not want to hear.</summary>
    public static void GetAllChatHistory(int channelNo, int length, Action<ChatMessageHistory?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetChatMessageHistory(channelNo, length, end), callback, history =>
        {
            // An exception while this is stored turns the answer into a failure, and the callback
            // then gets no history.
            var me = Cache.Me;
            (me.IsProhibit, me.ShutupEndTime) = (history.IsProhibit, history.EndTime);
            // An answer without a list leaves the known one in place, while an empty list replaces
            // it and so clears it. AddBlockPlayer in FriendRpcHelper adds to this same list.
            me.BlockPlayerIds = history.BlockPlayerId ?? me.BlockPlayerIds;
        });

    public static void ReportOtherPlayer(ChatMessage message, int reason, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.ReportOtherPlayer(message, reason, end), callback);
}
