/*
 * Lists the guild's messages and sends the player's own. Creation subscribes to new messages and
 * asks the chat manager for the stored ones. That answer, opening the tab and a change of filter
 * all rebuild the list through ShowLines, while a message that comes in later is only appended.
 * Both ways pass CheckSort, which reads the filter in _BoardSort, so ShowLines stores the new
 * filter before it draws.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>What the members have written and what has happened in the guild, the newest last.</summary>
public sealed class GuildBoardTab : BaseTab
{
    public enum BoardSort { ALL, OnlyBoard, OnlyLog }

    private const string Happening = "[9AA8C7]{0}[-]";

    public TextInput MsgInput;
    public Label MsgInputNum;
    public TextList GuildMessageTextLst;
    public Choice Filter;

    /// <summary>Kept, because a new sign-in brings a new one.</summary>
    private ChattingManager chat = null!;
    private BoardSort _BoardSort;

    public override void Show()
    {
        base.Show();
        OnChange();
        ShowLines(_BoardSort);
    }

    public void ShowLines(BoardSort sort)
    {
        Filter.Show((int)(_BoardSort = sort));
        GuildMessageTextLst.Clear();
        // The chat holds its messages newest first, so they are reversed to put the newest at the
        // bottom, where Add also puts later ones.
        foreach (var line in chat.GuildMessageList.Reverse().Where(CheckSort)) Add(line);
    }

    public void OnChange() => MsgInputNum.Text =
        string.IsNullOrWhiteSpace(MsgInput.Value) ? "" : $"{l_SystemVariable.GetData<int>("ChatTxtCountdown") - MsgInput.Value.Length}";

    public void OnSendGuildMsg()
    {
        if (string.IsNullOrWhiteSpace(MsgInput.Value)) Say(Text(UI_MESSAGE.ChattingInputPopup));
        else chat.SendGuildMsg(MsgInput.Value, OnSubmit);
    }

    protected override void OnCreated()
    {
        MsgInput.Placeholder = Text(UI_MESSAGE.GuildWriteHere);
        (chat = ChattingManager.I).onCallbackGuildMessage += OnReceiveGuildMessage;
        // The chat knows the board only if the player has read it there.
        chat.GetGuildMessage(() =>
        {
            if (this) ShowLines(_BoardSort);
        });
    }

    protected override void OnDestroyed() => chat.onCallbackGuildMessage -= OnReceiveGuildMessage;

    private void OnSubmit()
    {
        // The box is emptied when the chat calls back and not on the press, and the tab may be
        // gone by then.
        if (this) (MsgInput.Value, MsgInputNum.Text) = ("", "");
    }

    private void OnReceiveGuildMessage(GuildMessage line)
    {
        if (!CheckSort(line)) return;
        Add(line);
        // Only the player's own line moves the list; a line from someone else leaves him where he
        // is reading.
        if (line.PlayerId == Cache.SelectedPlayerid) GuildMessageTextLst.Scroll = 0;
    }

    private bool CheckSort(GuildMessage line) => line.Type switch
    {
        GuildChat.GuildChat => _BoardSort != BoardSort.OnlyLog && !ChattingManager.IsBlocked(line.PlayerId),
        GuildChat.GuildLog => _BoardSort != BoardSort.OnlyBoard,
        _ => _BoardSort == BoardSort.ALL,
    };

    private void Add(GuildMessage line) => GuildMessageTextLst.Add(
        line.Type == GuildChat.GuildChat ? chat.ConvertGuildChat(line) : Happening.SafeFormat(line.Message));
}
