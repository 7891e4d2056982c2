namespace Game.Lobby;

/// <summary>A page of the chat: it shows what <see cref="ChattingManager"/> keeps of one place, newest first.</summary>
public abstract class ChatPage : BaseTab
{
    public LineList ScrollContent;

    private bool isStale;

    protected static ChattingManager Chat => ChattingManager.I;
    protected static ChannelUI channelUI => LobbyChatLeftUI.Instance!.channelUI;

    /// <summary>The player has a say here at the moment.</summary>
    protected virtual bool TakesInput => false;

    public override void UpdateData()
    {
        if (IsShow) channelUI.SetMsgInputActive(TakesInput);
        Redraw();
    }

    /// <summary>At the end of the next frame in which the page is in view, however many lines come until then.</summary>
    public void Redraw() => isStale = true;

    /// <summary>Asks the server for the lines, where it keeps them.</summary>
    public virtual void Fetch() => Redraw();

    /// <param name="sent">Only when the server has taken the line.</param>
    public virtual void Send(string text, Action sent) { }

    protected abstract void Draw();

    /// <summary>An answer may come after the lobby has been left.</summary>
    protected void OnFetched()
    {
        if (this) UpdateData();
    }

    protected override void OnLateFrame()
    {
        if (!isStale) return;
        isStale = false;
        Draw();
    }
}
