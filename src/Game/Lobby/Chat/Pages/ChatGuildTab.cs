namespace Game.Lobby;

/// <summary>What the members of the player's guild say; its log stands on the guild's own screen.</summary>
public sealed class ChatGuildTab : ChatPage
{
    /// <summary>One of them is shown.</summary>
    public SceneObject Lines, NoGuildObj;

    protected override bool TakesInput => IsMember;

    private static bool IsMember => Cache.Me.GetSelectedGuildInfo() is not null;

    public override void Show()
    {
        base.Show();
        if (Cache.ControlTower is { NeedToRefreshChat: true }) Fetch();
    }

    public override void UpdateData()
    {
        var hasJoined = IsMember && !Lines.IsActive;
        (Lines.IsActive, NoGuildObj.IsActive) = (IsMember, !IsMember);
        base.UpdateData();
        if (hasJoined) Fetch();
    }

    public override void Fetch()
    {
        if (IsMember) Chat.GetGuildMessage(OnFetched);
    }

    public override void Send(string text, Action sent) => Chat.SendGuildMsg(text, sent);

    protected override void Draw()
    {
        if (!IsMember) return;
        ScrollContent.Show(Chat.GuildChatMessageList, static (ChatNormalItem row, GuildMessage said) => row.OnSetGuildChatItemData(said));
    }

    /// <summary>The guild may throw him out, or take him in, while he looks.</summary>
    protected override void OnFrame()
    {
        if (Lines.IsActive != IsMember) UpdateData();
    }
}
