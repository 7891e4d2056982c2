namespace Game.Lobby;

/// <summary>A piece of the world's news. It carries no time, so that of its showing stands with it.</summary>
public sealed class ChatSystemItem : UIScrollListBase
{
    public Label MsgLabel, TimeLabel;

    public void OnSetItemData(string text) => (MsgLabel.Text, TimeLabel.Text) = (text, ChatBubble.TimeText(ServerClock.Now));
}
