namespace Game.Lobby;

/// <summary>The news of the world: rare finds, and long rows of wins.</summary>
public sealed class ChatSystemTab : ChatPage
{
    protected override void Draw() =>
        ScrollContent.Show(Chat.BroadCastMessageList, static (ChatSystemItem row, string news) => row.OnSetItemData(news));
}
