namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The card of a rider who was pressed in the chat, with all that can be done about him. It is hidden, and shown again.</summary>
public sealed class PlayerInfoTips : Component
{
    public ProfileItem profileItem;
    public Label LvLabel, NameLabel, GuildName;
    public SceneObject GuildObj, FriendObj, NoFriendObj, OtherObj, ApplyTeamObj, NoTeamObj;

    private vt_Profile profile = null!;
    private TeamInviteMessage? teamMessage;
    private FriendPresence? friend;
    private Action? refreshFriends;

    public ChatMessage? chatMessage { get; private set; }

    /// <summary>Runs when the server has blocked a rider.</summary>
    public Action? Blocked { get; set; }

    public void SetTeamData(TeamInviteMessage invitation) => teamMessage = invitation;
    public void SetChatMessage(ChatMessage? message) => chatMessage = message;

    /// <param name="refresh">Runs when he is a friend no more.</param>
    public void SetFriend(Action refresh, FriendPresence presence) => (refreshFriends, friend) = (refresh, presence);

    /// <summary>A second press on the same rider hides it. What was set for another rider is forgotten.</summary>
    public void OnSetData(vt_Profile rider, bool isFriend)
    {
        Owner.IsActive = !Owner.IsActive || profile?.PlayerId != rider.PlayerId;
        profile = rider;
        if (teamMessage?.PlayerId != rider.PlayerId) teamMessage = null;
        if (friend?.Friend?.FriendPlayerId != rider.PlayerId) friend = null;
        (OtherObj.IsActive, FriendObj.IsActive, NoFriendObj.IsActive) = (false, isFriend, !isFriend);
        (GuildObj.IsActive, GuildName.Text) = (rider.GuildId > 0, ForeignText.Line(rider.GuildName));
        (LvLabel.Text, NameLabel.Text) = (UIHelper.GetLocalSwitchUI(LevelNum, rider.Level), ForeignText.Line(rider.PlayerName));
        profileItem.SetProfileInfo("", rider.ProfileImage, false, rider.ProfileFrame, rider.ArenaRank, rider.MyRank);
    }

    public void OnClosePlayerInfo()
    {
        if (this) Owner.IsActive = false;
    }

    public void LookPlayer()
    {
        if (!PutTeamRoomAside()) return;
        CloseIfShown<CharDetailInfo>();
        CharDetailInfo.Open(profile.PlayerId, false, () =>
        {
            OnClosePlayerInfo();
            UIManager.BaseScene!.GetActiveForm<CharDetailInfo>().OrNull()?.OnCharacterDetail();
        });
    }

    public void PostChat() => PostSendPopUp.Open(profile.PlayerName ?? "");

    /// <summary>Visits his guild; if he has none, the player's own screen of guilds opens.</summary>
    public void ApplyGuild()
    {
        OnClosePlayerInfo();
        var needed = UIHelper.GetSystemVariable(SystemVariable.GuildJoinNeedLevel);
        if (Cache.Me.SelectedPlayer!.Level < needed) SimpleToastPopup.Tell(ToastPopup_Level, needed);
        else if (!PutTeamRoomAside()) return;
        else if (profile.GuildId != 0) VisitGuild();
        else UIManager.BaseScene!.ShowFormTypeToAsync(EFormType.GuildForm, null);
    }

    public void ApplyFriend()
    {
        OnClosePlayerInfo();
        FriendActions.Propose(profile.AccountId, profile.PlayerId, profile.PlayerName);
    }

    public void DeleteFriend()
    {
        OnClosePlayerInfo();
        if (friend is not null) FriendActions.AskToRemove(friend.Friend, OnRemoveFriendOk);
    }

    public void OnRemoveFriendOk(vv_Friend removed) =>
        FriendRpcHelper.DimissFriends(removed.FriendAccountId, removed.FriendPlayerId, this.Then(() => refreshFriends?.Invoke()));

    public void OnClickFriendlyMatch()
    {
        if (friend is null || FriendActions.Challenge(friend.Friend.FriendPlayerId)) OnClosePlayerInfo();
    }

    public void LookOther()
    {
        OtherObj.IsActive = !OtherObj.IsActive;
        (ApplyTeamObj.IsActive, NoTeamObj.IsActive) = (teamMessage is not null, teamMessage is null);
    }

    public void ApplyTeam()
    {
        OnClosePlayerInfo();
        if (teamMessage is null) return;
        TeamRpcHelper.ApplyEnterRoomRequest(teamMessage.TeamId, teamMessage.RaidId, (hasApplied, _) =>
        {
            if (hasApplied) SimpleToastPopup.Tell(SuccessfulApplication);
        });
    }

    public void SendGift()
    {
        OnClosePlayerInfo();
        FriendActions.SendGift(profile.AccountId, profile.PlayerId);
    }

    public void Blocking()
    {
        OnClosePlayerInfo();
        FriendRpcHelper.AddBlockPlayer(profile.AccountId, profile.PlayerId, (isBlocked, _) =>
        {
            if (!isBlocked) return;
            SimpleToastPopup.Tell(RejectSuccess);
            if (this) Blocked?.Invoke();
        });
    }

    /// <summary>No call takes a report: the player is told where to turn.</summary>
    public void TipOff() =>
        UIManager.I.ShowLabelOnlyPopup("", UIHelper.GetLocalSwitchUI(ReportNumber), E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);

    private void VisitGuild()
    {
        CloseIfShown<GuildForm_AfterJoin>();
        GuildForm_AfterJoin.Visit(profile.GuildId);
    }

    /// <summary>A screen that stands is not opened again, and would go on showing the rider or guild before.</summary>
    private static void CloseIfShown<T>() where T : BaseForm => UIManager.BaseScene!.GetActiveForm<T>().OrNull()?.OnClose();

    /// <summary>False when the room stays in front, as for a player who has said that he is ready.</summary>
    private static bool PutTeamRoomAside()
    {
        if (TeamBackRoom.Instance is var room && !room) return true;
        room.GotoLobby();
        return !room.IsRoomTeamUI;
    }
}
