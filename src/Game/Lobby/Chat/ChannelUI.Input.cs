namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The field into which the player writes, shared by the pages.</summary>
public sealed partial class ChannelUI
{
    public SceneObject SendChatMsgObj, ShutupObj, TestButton;
    public TextInput msgInput;
    /// <summary>How many letters are left.</summary>
    public Label msgInputNum;
    public Label ShutupTime;

    private static int maxTextNum => l_SystemVariable.GetData("ChatTxtCountdown", 30);

    private bool IsBlank => string.IsNullOrWhiteSpace(msgInput.Value);

    /// <summary>A rider who is muted reads for how long, in place of the field.</summary>
    public void SetMsgInputActive(bool isShown)
    {
        var banLeft = Cache.Me.ShutupEndTime - ServerClock.Now;
        var isBanned = Cache.Me.IsProhibit == 1 && banLeft > TimeSpan.Zero;
        (SendChatMsgObj.IsActive, ShutupObj.IsActive) = (isShown && !isBanned, isShown && isBanned);
        if (isBanned) SetTimeLabel(banLeft);
        (msgInput.Limit, msgInput.Placeholder) = (maxTextNum, UIHelper.GetLocalSwitchUI(ChatWriteHere));
        OnChange();
    }

    public void OnChange() => (msgInputNum.Owner.IsActive, msgInputNum.Text) = (!IsBlank, $"{maxTextNum - msgInput.Value.Length}");

    /// <summary>Return sends, and leaves the field ready for the next line.</summary>
    public void OnSubmitMsg()
    {
        if (IsBlank) return;
        OnSendMsg();
        msgInput.Selected = true;
    }

    public void OnSendMsg()
    {
        var text = msgInput.Value;
        if (IsBlank) ChatWindow.ShowWarningInputMessage();
        else curBaseTab.Send(text, () => OnSubmitAfter(text));
    }

    /// <summary>For developers: has the server announce the text to everybody.</summary>
    public void SendTestSystemMessage()
    {
        if (!IsBlank) ChatRpcHelper.TestSystemMessage(msgInput.Value, 0);
    }

    /// <summary>What the player has typed behind the line meanwhile stays.</summary>
    private void OnSubmitAfter(string sent)
    {
        if (!this) return;
        if (msgInput.Value.StartsWith(sent, StringComparison.Ordinal)) msgInput.Value = msgInput.Value[sent.Length..];
        OnChange();
    }

    /// <summary>To the end it tells of a minute.</summary>
    private void SetTimeLabel(TimeSpan left) => ShutupTime.Text = UIHelper.GetLocalSwitchUI(
        CantTalkTime, UIHelper.TimeLeft(left.TotalMinutes < 1 ? TimeSpan.FromMinutes(1) : left));
}
