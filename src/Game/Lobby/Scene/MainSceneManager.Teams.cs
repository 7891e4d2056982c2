namespace Game.Lobby;

/// <summary>Invitations to a raid's team, which reach the player anywhere in the lobby.</summary>
public sealed partial class MainSceneManager
{
    private static readonly string[] RaidColours = ["B8151D", "1EB41F", "0359B9"];

    private BattleBossRaidNotiRpcProcessor? teamNotices;
    private int _raidId;
    private long _teamId;

    /// <summary>The box of the last invitation.</summary>
    public Popup_LabelOnlyPopup? Popup { get; private set; }

    public static string SetRaidNameColor(int raidId, string raidName) =>
        raidId % 3 < 0 ? raidName : $"[{RaidColours[raidId % 3]}]{raidName}[-]";

    private static bool IsHeldElsewhere =>
        SurvivalUtil.bInnerBattle || SurvivalUtil.IsMatchingAlreadyRequested || TutorialManager.I.IsPlaying
        || LoadingViewerUtil.IsBattleLoading || PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.CHAR_SELECT);

    /// <summary>For a request whose answer may name no team.</summary>
    public static void EnterTeam(vNewPrivateRaidRoom? room, Exception? failure)
    {
        if (room?.Users is { Count: > 0 }) Instance.OrNull()?.CreateTeamRoom(room);
    }

    /// <summary>
    /// Opens the room of a team of which he has not heard: it may have taken him in during a battle, or while his line was gone.
    /// </summary>
    public static void FindTeam()
    {
        if (!Instance || TeamRoomPopup.IsAlive) return;
        TeamRpcHelper.GetMyTeamInfoRequest(static (room, failure) =>
        {
            if (!TeamRoomPopup.IsAlive) EnterTeam(room, failure);
        });
    }

    public void OnBattleInviteFriendJoinTeam(int raidId, long teamId, vt_Player invitePlayer)
    {
        (_raidId, _teamId) = (raidId, teamId);
        var raid = SetRaidNameColor(raidId, LocalSwitch.GetLocalRaidMessage(raidId).Name);
        Popup = UIManager.I.ShowLabelOnlyPopupWithPosChanage(UIHelper.GetLocalSwitchUI(UI_MESSAGE.HuntingInvitation),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.HuntingInvitationTxt, NameOf(invitePlayer), raid),
            E_BUTTONSTYLE.BUTTON_GOTOMATERIAL, E_LABELSTYLE.LABEL_ONLY, AgreeEnter, RefuseEnter,
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendRequsetItem_02), UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendRequsetItem_03));
    }

    public void OnBattleFromTeamMessage(int raidId, long teamId, vt_Player? player, int operation)
    {
        if (operation == TeamReply.Agreed) TeamRpcHelper.GetMyTeamInfoRequest(EnterTeam);
        else if (operation is TeamReply.Declined or TeamReply.TurnedAway)
            SimpleToastPopup.CreateSimpleToastPopup(
                UIHelper.GetLocalSwitchUI(operation == TeamReply.Declined ? UI_MESSAGE.Refused2 : UI_MESSAGE.Refused, NameOf(player)));
    }

    public void AgreeEnter()
    {
        if (_raidId != 0 && _teamId != 0) TeamRpcHelper.FriendReplyInviteJoinTeam(_teamId, TeamReply.Agreed, EnterTeam);
    }

    /// <summary>The box closes by its button; by the time of the answer it may show another message.</summary>
    public void RefuseEnter()
    {
        if (_raidId != 0 && _teamId != 0) TeamRpcHelper.FriendReplyInviteJoinTeam(_teamId, TeamReply.Declined);
    }

    /// <summary>Opens the team's room, or fills the one that is open anew. Who is held elsewhere finds it when he is free.</summary>
    public void CreateTeamRoom(vNewPrivateRaidRoom room)
    {
        var search = MainStorage.PVPMatchingRoomForm;
        // As long as the lobby has found no opponent, the search for one is called off.
        if (search && search.CancleButton.IsActive) search.MatchCancel(false);
        if (search || IsHeldElsewhere) return;
        Root.ClearDialog();
        TeamFindPopup.Instance.OrNull()?.OnClose();
        if (Root.currentForm is var screen && screen && screen.Type is not (EFormType.LobbyMainForm2 or EFormType.WorldRaidReadyForm2))
            GotoLobby();
        if (!TeamRoomPopup.IsAlive)
            UIManager.Allocate(nameof(TeamRoomPopup), SystemResourcePath.NewUIAssetBundle, Root.popupPanel)!
                .Require<TeamRoomPopup>().Show();
        TeamRoomPopup.Instance!.PlayerEntryInit(room);
    }

    private static string NameOf(vt_Player? player) => TeamTexts.Highlighted(player?.PlayerName);

    private void HearTeams()
    {
        teamNotices = Rpc.I.battleBossRaidNotiRpcProcessor;
        teamNotices.NotifyInviteFriendJoinTeam += OnBattleInviteFriendJoinTeam;
        teamNotices.NotifyFromTeamMessage += OnBattleFromTeamMessage;
    }

    private void StopHearingTeams()
    {
        if (teamNotices is null) return;
        teamNotices.NotifyInviteFriendJoinTeam -= OnBattleInviteFriendJoinTeam;
        teamNotices.NotifyFromTeamMessage -= OnBattleFromTeamMessage;
    }
}
