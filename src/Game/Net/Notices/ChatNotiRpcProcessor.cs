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

    void Notices.OnReceiveChatMessage(ChatMessage message) => Tell(OnReceiveChatMessage, message);
    void Notices.OnReceiveBroadCastMessage(BroadCastMessage message) => Tell(OnReceiveBroadCastMessage, message);
    void Notices.OnReceiveGuildMessage(GuildMessage message) => Tell(OnReceiveGuildMessage, message);
    void Notices.OnInstantSystemMessage(InstantSystemMessage message) => Tell(OnReceiveInstantSystemMessage, message);
    void Notices.OnReservedSystemMessage(ReservedSystemMessage message) => Tell(OnReceiveReservedSystemMessage, message);
    void Notices.OnReceiveTeamInviteMessage(TeamInviteMessage message) => Tell(OnReceiveTeamInviteMessage, message);

    private static void Tell<T>(Action<T>? listeners, T? message)
    {
        if (message is not null) ServiceClient.Guard(typeof(T).Name, () => listeners?.Invoke(message));
    }
}
