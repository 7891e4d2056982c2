namespace Game.Lobby;

using static SYSTEM_MESSAGE;

/// <summary>Lines as they are shown: what comes out of here is fit for a label.</summary>
public sealed partial class ChattingManager
{
    /// <summary>Letters of a line that are shown: more than this game lets anyone type.</summary>
    public const int LongestLine = 120;

    private const string tip = "[FBE200]{0}[-]";

    /// <summary>The game's own lines have no speaker.</summary>
    public string ConvertAllChat(ChatMessage said) => said.ChatType == ChatType.System ? said.Text : Spoken(said.SenderName, said.Text);
    public string ConvertGuildChat(GuildMessage said) => Spoken(said.PlayerName, said.Message);
    public string ConvertTeamChat(TeamInviteMessage said) => Spoken(said.PlayerName, said.Text);

    /// <summary>An entry of the log is the number of its text; a figure in it stands in the place of the player's id.</summary>
    public string ConvertGuildLog(GuildMessage entry)
    {
        if (!int.TryParse(entry.Message, out var id) || id == 0) return "";
        var (text, name, figure) = ((SYSTEM_MESSAGE)id, ForeignText.Line(entry.PlayerName), entry.PlayerId);
        return text switch
        {
            >= GuildChatLog_Join and <= GuildChatLog_ViceMaster => SystemText(text, name),
            >= GuildChatLog_LevelUp and <= GuildChatLog_ActiveBuff => SystemText(text, figure),
            GuildChatLog_CoinBuy => SystemText(text, name, figure),
            _ => LocalSwitch.GetLocalSystemMassage(text),
        };
    }

    /// <summary>The newest line behind its title; empty when there is none to show.</summary>
    public string GetLastChatMessage() => MessageType switch
    {
        ChatKind.Chat when AllChatMessageList is [var said, ..] && !IsBlocked(said.SenderNumber) =>
            Titled(UI_MESSAGE.Channel, ConvertAllChat(said)),
        ChatKind.Guild when GuildChatMessageList is [var said, ..] && !IsBlocked(said.PlayerId) =>
            Titled(UI_MESSAGE.ChattingForm_03, ConvertGuildChat(said)),
        ChatKind.TeamRecruit when TeamMessageList is [var said, ..] => Titled(UI_MESSAGE.Recruit, said.Text),
        ChatKind.TeamChat when TeamChatMessageList is [var said, ..] && !IsBlocked(said.PlayerId) =>
            Titled(UI_MESSAGE.ChattingTitle, ConvertTeamChat(said)),
        ChatKind.BroadCast when BroadCastMessageList is [var news, ..] => Titled(UI_MESSAGE.StealResultMessageSender, news),
        _ => "",
    };

    public static string Titled(UI_MESSAGE title, string line) => $"{tip.SafeFormat(UIHelper.GetLocalSwitchUI(title))} {line}";

    /// <summary>In the colour of the game's own lines.</summary>
    public static string Framed(string text) => SystemText(ChatSystem_Form, text);

    private static string Spoken(string? name, string? text) =>
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChattingForm_08, ForeignText.Line(name), ForeignText.Line(text, LongestLine));

    private static string SystemText(SYSTEM_MESSAGE id, params object[] values) => LocalSwitch.GetLocalSystemMassage(id).SafeFormat(values);
}
