namespace Game.Lobby;

/// <summary>The teams that look for riders, or what is said in the player's own.</summary>
public sealed class ChatTeamTab : ChatPage
{
    public TeamChat type = TeamChat.TeamRecruit;
    /// <summary>Offered on an empty page to a rider who has no team.</summary>
    public SceneObject NoTeamObj;

    protected override bool TakesInput => type == TeamChat.TeamChat && TeamRoomPopup.IsAlive;

    public override void Send(string text, Action sent) => Chat.SendTeamMsg(text, sent);

    public void CreateTeam()
    {
        LobbyChatLeftUI.Shut();
        var root = UIManager.BaseScene!;
        if (root.currentForm.OrNull()?.Type != EFormType.WorldRaidReadyForm2) root.ShowFormTypeToAsync(EFormType.WorldRaidReadyForm2, null);
    }

    protected override void Draw()
    {
        if (type == TeamChat.TeamRecruit)
            ScrollContent.Show(Chat.TeamMessageList, static (TeamRecruitItem row, TeamInviteMessage post) => row.OnSetTeamItemData(post));
        else
            ScrollContent.Show(Chat.TeamChatMessageList,
                static (ChatNormalItem row, TeamInviteMessage said) => row.OnSetTeamChatItemData(said));
        NoTeamObj.IsActive = !TeamRoomPopup.IsAlive;
    }

    /// <summary>The team may end while he looks.</summary>
    protected override void OnFrame()
    {
        if (NoTeamObj.IsActive == TeamRoomPopup.IsAlive) UpdateData();
    }
}
