namespace Game.Lobby;

/// <summary>
/// The room of the player's raid team. It lives as long as he is in the team, whatever screen is behind it: folded to its
/// <see cref="TeamBackRoom"/>, it lets him use the lobby.
/// </summary>
public sealed partial class TeamRoomPopup : BaseDialog
{
    public TeamBackRoom _teamBackRoom;
    public TeamRecruit _teamRecruit;
    public Picture Riders, Giant;
    public Label RoomTitle, GoldArrows, ChatMessageLabel;
    public SceneObject ChatNew, ChatHint;

    public long _teamId { get; private set; }
    public int _raidId { get; private set; }
    public int _channelNo { get; private set; }
    /// <summary>With the raid's colour.</summary>
    public string _raidName { get; private set; } = "";

    private BattleBossRaidNotiRpcProcessor notices = null!;
    private PartyStand stand = null!;
    private bool wasConnected;

    public static TeamRoomPopup? Instance => Live<TeamRoomPopup>.Instance;
    public static bool IsAlive => Instance != null;

    /// <summary>True while the player is in a team, who has then been told that no other battle can begin.</summary>
    public static bool Hinders() => Refuses(IsAlive, UI_MESSAGE.InTheTeam);

    /// <summary>True while his team is about to ride out; he has then been told that nothing can be bought.</summary>
    public static bool HindersBuying() => Refuses(TeamBackRoom.Instance.OrNull()?.IsStart == true, UI_MESSAGE.UnableToShop);

    /// <summary>Notices may have been missed. An answer without a team closes the room.</summary>
    /// <param name="isWaitedFor">With the loading view, and a failure is told.</param>
    public static void Refresh(bool isWaitedFor)
    {
        if (isWaitedFor) UIManager.I.ShowLoadingView(false);
        TeamRpcHelper.GetMyTeamInfoRequest((team, failure) =>
        {
            if (isWaitedFor) UIManager.I.HideLoadingView();
            if (failure is null) Instance.OrNull()?.CatchUp(team);
            else if (isWaitedFor) RpcExceptionHandling.ShowCommonPopup(failure);
        });
    }

    public void PlayerEntryInit(vNewPrivateRaidRoom room)
    {
        (_teamId, _raidId, _channelNo) = (room.TeamId, room.RaidId, room.ChannelNo);
        if (LobbyChatLeftUI.Instance is var chat && chat)
        {
            chat.ChangeChannelUI();
            chat.channelUI.EnterTeamChatChannel(_channelNo);
        }
        RoomTitle.Text = LocalSwitch.GetLocalRaidMessage(_raidId).Name;
        _raidName = MainSceneManager.SetRaidNameColor(_raidId, RoomTitle.Text);
        SetChatLine("");
        UIHelper.LoadTexture(Giant, l_Raid.Find(_raidId)?.IconAssetName ?? "", WorldRaidReadyForm.Pictures);
        UpdateGoldArrow();
        if (Cache.Me.SelectedPlayer!.GoldenArrow == 0)
            InventoryRpcHelper.GetStartChargeTime(this.Then<StartChargeTime>(_ => UpdateGoldArrow()));
        RefreshTeamPlayer(room.IsAutoApprove, room.Users);
    }

    /// <summary>What lies on top goes first; at last the room folds. Only its button leaves the team.</summary>
    public override void OnBack()
    {
        if (_teamRecruit.Owner.IsActive) _teamRecruit.Close();
        else if (ListObj.IsActive) CloseApplyList();
        else if (OperateObj.IsActive) CloseOperate();
        else _teamBackRoom.GotoLobby();
    }

    public override void OnClose()
    {
        if (Instance != this) return;
        Live<TeamRoomPopup>.Set(null);
        ChattingManager.I.TeamChatMessageList.Clear();
        Release();
        base.OnClose();
    }

    public void LeaveTeam()
    {
        if (!IsTooLate()) Leave();
    }

    public void UpdateGoldArrow() =>
        GoldArrows.Text = $"{Cache.Me.SelectedPlayer!.GoldenArrow}/{UIHelper.GetSystemVariable(SystemVariable.GoldenArrowMax)}";

    public void BuyGoldArrow()
    {
        if (!HindersBuying()) UIManager.BaseScene!.topHud.OrNull()?.HonorShopOpen();
    }

    public void SetChatNewActive(bool active) => ChatNew.IsActive = _teamBackRoom.HasChatNew.IsActive = active;

    public void OnClickChat()
    {
        CloseOperate();
        SetChatNewActive(false);
        SetChatLine("");
        LobbyChatLeftUI.Toggle(ChannelUI.LobbyChat_TAB.TEAMCHAT);
    }

    /// <summary>The newest line of the team's chat, unless the player reads it in the chat's window.</summary>
    public void ShowChatLine(string line)
    {
        SetChatLine(LobbyChatLeftUI.IsOpen ? "" : line);
        if (!LobbyChatLeftUI.IsOpen) SetChatNewActive(true);
    }

    protected override void OnCreated()
    {
        Live<TeamRoomPopup>.Set(this);
        stand = SceneObjectAllocator.Allocate(nameof(PartyStand), SystemResourcePath.ModelUIAssetBundle)!.Require<PartyStand>();
        stand.ShowIn(Riders);
        notices = Rpc.I.battleBossRaidNotiRpcProcessor;
        notices.NotifySomeoneApplyMyTeam += OnBattleApplyMyTeam;
        notices.NotifyMyTeamPlayerChange += OnBattleTeamPlayerChange;
        notices.NotifyTeamSendToPlayer += OnBattleTeamSendToPlayer;
        notices.NotifyTeamPlayerReadyStatus += OnBattleTeamPlayerReadyStatus;
        notices.NotifyTeamInfoChangeToPlayer += OnBattleTeamInfoChangeToPlayer;
        notices.OnBattleRaidCompleteNoti += OnMatchComplete;
    }

    /// <summary>A member only waits and the room's requests fail quietly: nothing else would notice that the line is gone.</summary>
    protected override void OnFrame()
    {
        if (NetOrin2.NevlinController.LobbyConnected) wasConnected = true;
        // An open dialog may be the server's last word, and without a lobby the game is starting anew.
        else if (wasConnected && Instance == this && UIManager.BaseScene.OrNull()?.IsAsking() == false)
        {
            wasConnected = false;
            NetworkExceptionPolicyUtil.FireByCommonRpcException(static (_, _) => { });
        }
    }

    /// <summary>Nobody sees the riders of a folded room.</summary>
    protected override void OnLateFrame()
    {
        if (stand) stand.Eye.IsOn = _teamBackRoom.IsRoomTeamUI;
    }

    protected override void OnDestroyed() => Release();

    private static bool Refuses(bool isRefused, UI_MESSAGE why)
    {
        if (isRefused) SimpleToastPopup.Tell(why);
        return isRefused;
    }

    private void SetChatLine(string line) => (ChatMessageLabel.Text, ChatHint.IsActive) = (line, line == "");

    private void CatchUp(vNewPrivateRaidRoom? team)
    {
        if (team?.Users is { Count: > 0 })
        {
            ChatRpcHelper.EnterChatChannel(_channelNo);
            OnBattleTeamPlayerChange(team.TeamId, team.RaidId, team.Users, team.IsAutoApprove);
        }
        else
        {
            OnClose();
            SimpleToastPopup.Tell(UI_MESSAGE.TeamLost);
        }
    }

    private void Leave() => TeamRpcHelper.PlayerLeaveRaidRoom((_, _) =>
    {
        TeamFindPopup.Instance.OrNull()?.RequestTeamRpc();
        if (this) OnClose();
    });

    private void Release()
    {
        notices.NotifySomeoneApplyMyTeam -= OnBattleApplyMyTeam;
        notices.NotifyMyTeamPlayerChange -= OnBattleTeamPlayerChange;
        notices.NotifyTeamSendToPlayer -= OnBattleTeamSendToPlayer;
        notices.NotifyTeamPlayerReadyStatus -= OnBattleTeamPlayerReadyStatus;
        notices.NotifyTeamInfoChangeToPlayer -= OnBattleTeamInfoChangeToPlayer;
        notices.OnBattleRaidCompleteNoti -= OnMatchComplete;
        if (!stand) return;
        stand.Clear();
        stand.Owner.Destroy();
    }
}
