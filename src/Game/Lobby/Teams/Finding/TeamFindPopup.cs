namespace Game.Lobby;

/// <summary>The teams that look for riders. The list renews itself; the player asks to join one, or makes his own.</summary>
public sealed class TeamFindPopup : BaseTabForm
{
    public Label AutoRefreshTimeLabel;
    /// <summary>What only a server can do, and beside it the search for anybody, which is the main way without one.</summary>
    public SceneObject Refreshing, Create, Quick, QuickAlone;

    private int _raidId, _intervalTime, _autoIntervalTime;
    /// <summary>Seconds since the list was asked for, and until the player may ask again.</summary>
    private float _autoTime, _time;

    public static TeamFindPopup? Instance => Live<TeamFindPopup>.Instance;
    public static bool IsAlive => Instance != null;

    public override E_STYLE Style => E_STYLE.POPUP;
    public override EFormType Type => EFormType.TeamFindPopup;

    /// <param name="raidId">The raid for which he would make a team.</param>
    public void Init(int raidId) => _raidId = raidId;

    public override void Show()
    {
        base.Show();
        Live<TeamFindPopup>.Set(this);
        QuickAlone.IsActive = NetworkNevlinController.IsOffline;
        Refreshing.IsActive = Create.IsActive = Quick.IsActive = !QuickAlone.IsActive;
        _intervalTime = l_SystemVariable.GetData<int>("RaidReturnTimeSelf");
        _autoIntervalTime = l_SystemVariable.GetData<int>("RaidReturnTime");
    }

    public override void OnClose()
    {
        base.OnClose();
        Live<TeamFindPopup>.Set(null);
    }

    public void RequestTeamRpc()
    {
        _autoTime = 0;
        UpdateData();
    }

    public void RefreshTeam()
    {
        if (_time > 0) SimpleToastPopup.Tell(UI_MESSAGE.RefreshFrequently);
        else
        {
            RequestTeamRpc();
            if (_autoIntervalTime != 0) _time = _intervalTime;
        }
    }

    public void CreateTeam()
    {
        if (TeamBackRoom.Instance is var bar && bar) bar.BackRoom();
        else TeamRpcHelper.CreateRaidRoomRequest(_raidId, MainSceneManager.EnterTeam);
    }

    public void AutoMatchTeam()
    {
        if (TeamBackRoom.Instance is var bar && bar) bar.BackRoom();
        else WorldRaidReadyForm.Instance.OrNull()?.BattleStart();
    }

    protected override void OnFrame()
    {
        if (_intervalTime == 0 || _autoIntervalTime == 0 || !Refreshing.IsActive || Instance != this) return;
        _time -= Clock.FrameTime;
        var shown = (int)(_autoIntervalTime - _autoTime);
        if ((_autoTime += Clock.FrameTime) >= _autoIntervalTime) RequestTeamRpc();
        if ((int)(_autoIntervalTime - _autoTime) is var left && left != shown)
            AutoRefreshTimeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TeamNewListIn, left);
    }
}
