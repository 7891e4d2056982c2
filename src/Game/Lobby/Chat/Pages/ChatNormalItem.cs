namespace Game.Lobby;

/// <summary>A line of talk: the player's own stands on the right, another rider's on the left, where his badge leads to him.</summary>
public sealed class ChatNormalItem : UIScrollListBase
{
    public ChatBubble LeftChatObj, RightChatObj;

    private vt_Profile profile = null!;
    /// <summary>None for a line of the guild or the team.</summary>
    private ChatMessage? _message;

    public ChatBubble Bubble => RightChatObj.Owner.IsActive ? RightChatObj : LeftChatObj;

    public void OnSetAllChatItemData(ChatMessage said) => Show(said.DateTime, said.Text, said, said.Sender());
    public void OnSetGuildChatItemData(GuildMessage said) => Show(said.DateTime, said.Message, null, said.Sender());
    public void OnSetTeamChatItemData(TeamInviteMessage said) => Show(said.DateTime, said.Text, null, said.Sender());

    public void ShowPlayerInfo()
    {
        if (profile.PlayerId == 0 || profile.AccountId == 0) return;
        var card = LobbyChatLeftUI.Instance!.TipPlayerInfo;
        card.SetChatMessage(_message);
        card.OnSetData(profile, false);
    }

    private void Show(DateTime time, string? text, ChatMessage? line, vt_Profile who)
    {
        (profile, _message) = (who, line);
        var isOwn = who.PlayerId == Cache.SelectedPlayerid;
        (LeftChatObj.Owner.IsActive, RightChatObj.Owner.IsActive) = (!isOwn, isOwn);
        Bubble.Show(who, time, text, isOwn ? null : ShowPlayerInfo);
    }
}
