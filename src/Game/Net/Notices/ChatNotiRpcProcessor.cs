/*
 * Receives chat, guild, team and system messages from the lobby and hands each to the listeners of
 * its event. All go through Guarded, which also drops a message that is null. Nothing is stored
 * but the mark for guild news.
 */
namespace Game.Net;

using Notices = ChatNotiRpc.Iface;

/// <summary>What others say. A listener that fails is logged, and the next line is heard as ever.</summary>
public sealed class ChatNotiRpcProcessor : Notices
{
    public event Action<ChatMessage>? OnReceiveChatMessage;
    public event Action<BroadCastMessage>? OnReceiveBroadCastMessage;
    public event Action<GuildMessage>? OnReceiveGuildMessage;
    public event Action<InstantSystemMessage>? OnReceiveInstantSystemMessage;
    public event Action<ReservedSystemMessage>? OnReceiveReservedSystemMessage;
    public event Action<TeamInviteMessage>? OnReceiveTeamInviteMessage;

    void Notices.OnReceiveChatMessage(ChatMessage message) => Guarded(OnReceiveChatMessage, message);
    void Notices.OnReceiveBroadCastMessage(BroadCastMessage message) => Guarded(OnReceiveBroadCastMessage, message);
    void Notices.OnInstantSystemMessage(InstantSystemMessage message) => Guarded(OnReceiveInstantSystemMessage, message);
    void Notices.OnReservedSystemMessage(ReservedSystemMessage message) => Guarded(OnReceiveReservedSystemMessage, message);
    void Notices.OnReceiveTeamInviteMessage(TeamInviteMessage message) => Guarded(OnReceiveTeamInviteMessage, message);

    void Notices.OnReceiveGuildMessage(GuildMessage message)
    {
        // Set before the listeners are told, so the mark is there even if nobody listens or a
        // listener fails. Other guild messages leave it as it is.
        if (message?.Type == GuildChat.GuildLog) Cache.Me.HasGuildNews = true;
        Guarded(OnReceiveGuildMessage, message);
    }

    /// <summary>
    /// The name of the message's type labels the guarded call, and one guard covers all listeners
    /// of that message.
    /// </summary>
    private static void Guarded<T>(Action<T>? listeners, T? message) where T : class =>
        ServiceClient.Guard(typeof(T).Name, () => listeners.Tell(message));
}
