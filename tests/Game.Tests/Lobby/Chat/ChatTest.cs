namespace Game.Tests;

/// <summary>The main screen of a rider with friends and a guild, with the chat's window beside it.</summary>
public abstract class ChatTest : WorldLobbyTest
{
    protected ChatTest()
    {
        Population.Introduce(Player);
        EnterLobby();
    }

    protected static LobbyChatLeftUI Chat => LobbyChatLeftUI.Instance!;
    protected static LobbyMainForm Main => Live<LobbyMainForm>.Instance!;
    protected ChatNotiRpc.Client Notices => Player.Notify<ChatNotiRpc.Client>();

    /// <summary>What the page shows, from the top.</summary>
    protected static List<ChatBubble> Bubbles =>
        [.. Chat.channelUI.curBaseTab.ScrollContent.Rows<ChatNormalItem>().Select(row => row.Bubble)];

    protected override void Settle()
    {
        Server.Settle();
        Pass(0.4f);
    }

    protected void Press(Component control) => Press(control.Owner);

    protected void Open() => Press("LobbyMainForm2/Chat");

    protected void Says(string rider, string text)
    {
        World[rider].Service<ChatService>().Say(text);
        Settle();
    }

    protected void Write(string text)
    {
        Host.Type("msgInput", text);
        Host.Key(Key.Return);
        Settle();
    }
}
