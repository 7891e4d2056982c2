namespace Game.Lobby;

/// <summary>Getting ready, the count before the start, and the way into the battle.</summary>
public sealed partial class TeamRoomPopup
{
    private const int SearchBegun = 1, SearchEnded = 2, GetReady = 3;

    public SceneObject OwnerControls, AutoMatchButton, PrepareButton, StartEffect;
    public Label AutoMatchLabel, PrepareLabel;

    /// <summary>The last start was called off: a match that still comes is not for this team.</summary>
    private bool IsCancel;

    public bool IsPrepare() => Me?.State == TeamRoomInfo.Ready;

    /// <summary>True while the start is counted; the player has then been told so.</summary>
    public bool IsTooLate() => Refuses(_teamBackRoom.IsStart, UI_MESSAGE.TeamTooLate);

    public void Prepare()
    {
        if (!this || Me is null) return;
        CloseOperate();
        if (IsPrepare()) TeamRpcHelper.RaidMatchChangePlayerState(TeamRoomInfo.NotReady);
        else TeamRpcHelper.RaidMatchChangePlayerState(TeamRoomInfo.Ready, static _ => TeamBackRoom.Instance.OrNull()?.BackRoom());
    }

    /// <summary>Sent also while some are not ready: the server then asks them.</summary>
    public void AutoMatch()
    {
        CloseOperate();
        TeamRpcHelper.RaidMatchTeamStartRequest(GetTeamNumber());
        if (_users.Exists(user => user.State != TeamRoomInfo.Ready)) SimpleToastPopup.Tell(UI_MESSAGE.TeamNotAllReady);
    }

    public void MatchCancel()
    {
        if (_teamBackRoom.IsStart) BattleBossRaidRPCHelper.BattleBossRaidMatchRequestCancel();
    }

    private void OnBattleTeamPlayerReadyStatus(long playerId, int state)
    {
        if (Member(playerId) is not { } member) return;
        member.State = state;
        Seats[_users.IndexOf(member)].ShowState(member);
        ShowControls();
    }

    private void OnBattleTeamInfoChangeToPlayer(int teamInfo)
    {
        if (teamInfo is SearchBegun or SearchEnded) ShowStart(teamInfo == SearchBegun);
        else if (teamInfo == GetReady && !IsPrepare())
        {
            var ready = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TeamReady);
            UIManager.I.ShowLabelOnlyPopupWithPosChanage(ready, UIHelper.GetLocalSwitchUI(UI_MESSAGE.TeamReadyQuestion),
                E_BUTTONSTYLE.BUTTON_GOTOMATERIAL, E_LABELSTYLE.LABEL_ONLY, Prepare, null, ready,
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendRequsetItem_03));
        }
    }

    private void ShowStart(bool isOn)
    {
        (IsCancel, StartEffect.IsActive) = (!isOn, isOn);
        ShowControls();
        if (!isOn)
        {
            _teamBackRoom.SetCloseState();
            return;
        }
        CloseOperate();
        CloseApplyList();
        _teamRecruit.Close();
        _teamBackRoom.StartRaid(GetTeamNumber() == RaidParty.Places);
    }

    private void ShowControls()
    {
        OwnerControls.IsActive = IsRoomOwner();
        AutoMatchButton.IsActive = IsRoomOwner() && !StartEffect.IsActive;
        PrepareButton.IsActive = !IsRoomOwner() && !StartEffect.IsActive;
        AutoMatchLabel.Text = UIHelper.GetLocalSwitchUI(
            GetTeamNumber() == RaidParty.Places ? UI_MESSAGE.StageBattleReadyForm_12 : UI_MESSAGE.TeamFindRiders);
        PrepareLabel.Text = UIHelper.GetLocalSwitchUI(IsPrepare() ? UI_MESSAGE.TeamUnready : UI_MESSAGE.TeamReady);
    }

    /// <summary>The raid is noted only now: a screen that the player opened during the count may have noted a battle of its own.</summary>
    private void OnMatchComplete(GameRoomConnectionInfo info)
    {
        if (IsCancel || l_Raid.Find(_raidId) is not { } raid) return;
        Cache.Me.RAID_CHECK = true;
        stand.Clear();
        RaidParty.Choose(raid);
        RaidParty.RideOut(info);
        OnClose();
    }
}
