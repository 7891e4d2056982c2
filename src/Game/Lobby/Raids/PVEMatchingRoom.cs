namespace Game.Lobby;

/// <summary>The room in which a party waits for its host, the first of them, to start.</summary>
public sealed class PVEMatchingRoom : BaseModelForm
{
    public List<Label> PlayerName = [], PlayerLv = [];
    /// <summary>Shown at the places that nobody has taken yet.</summary>
    public List<SceneObject> Gap = [];
    public SceneObject StartButton;
    public Picture Riders;

    private PartyStand? stand;
    private PvERoomNotiRpcProcessor? notices;

    public override EFormType Type => EFormType.PVEMatchingRoom;

    private static List<MatchUserInfo> Users => Cache.Status.ListBossRoommUserInfo;

    public override void Show()
    {
        base.Show();
        notices = Rpc.I.pvERoomNotiRpcProcessor;
        notices.OnPvEMatchUserJoinNoti += UserEnter;
        notices.OnPvEMatchUserQuitNoti += LeavePlayer;
        notices.OnPvEMatchStartNoti += BattleStart;
        UpdatePlayerData();
        PvERoomRpcHelper.PvEMatchReady(static failure => RpcExceptionHandling.ShowCommonPopup(failure));
    }

    public override void InitModel()
    {
        stand = modelGo!.Require<PartyStand>();
        stand.ShowIn(Riders);
        UpdatePlayerData();
    }

    public override void Unlink() => stand.OrNull()?.Clear();

    /// <summary>The screen goes only when the server has let the player out.</summary>
    public override bool OnBack()
    {
        if (notices is null) return true;
        Exit();
        return false;
    }

    public void EntryBattle() => PvERoomRpcHelper.PvEMatchStart(static failure => RpcExceptionHandling.ShowCommonPopup(failure));

    public void Exit() => PvERoomRpcHelper.PvEMatchQuit(this.Then(() =>
    {
        StopHearing();
        rootMain!.OnForceBack();
    }));

    protected override void OnDestroyed() => StopHearing();

    private static bool IsMe(MatchUserInfo user) => user.player.AccountId == Cache.Me.Account.AccountId;

    private static void BattleStart(GameRoomConnectionInfo room)
    {
        ModelManagerUtil.CreateAllyModels(Users);
        MainSceneManager.Instance.OrNull()?.GotoBattle(room);
    }

    private void UserEnter(MatchUserInfo user)
    {
        if (!Users.Exists(known => known.player.AccountId == user.player.AccountId)) Users.Add(user);
        UpdatePlayerData();
    }

    private void LeavePlayer(long accountId)
    {
        if (Users.RemoveAll(user => user.player.AccountId == accountId && !IsMe(user)) > 0) UpdatePlayerData();
    }

    private void UpdatePlayerData()
    {
        StartButton.IsActive = Users is [var host, ..] && IsMe(host);
        stand.OrNull()?.Clear();
        for (var place = 0; place < PlayerName.Count; place++)
        {
            var user = Users.ElementAtOrDefault(place);
            PlayerName[place].Owner.IsActive = PlayerLv[place].Owner.IsActive = user is not null;
            Gap[place].IsActive = user is null;
            if (user is null) continue;
            PlayerName[place].Text = UIHelper.GetNationalAthleteName(user.player);
            PlayerLv[place].Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, user.player.Level);
            stand.OrNull()?.Put(place, user.player.BodyType, user.playerLook);
        }
    }

    private void StopHearing()
    {
        if (notices is null) return;
        notices.OnPvEMatchUserJoinNoti -= UserEnter;
        notices.OnPvEMatchUserQuitNoti -= LeavePlayer;
        notices.OnPvEMatchStartNoti -= BattleStart;
        notices = null;
    }
}
