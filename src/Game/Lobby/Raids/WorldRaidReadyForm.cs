namespace Game.Lobby;

/// <summary>The giants that show themselves: the player picks one, and rides out with strangers or looks for a team.</summary>
public sealed partial class WorldRaidReadyForm : BaseForm
{
    public const int Normal = 0, Heroic = 1;

    public SceneObject _toggleObj, _NormalOnObj, _SpecialOnObj, _SpecialTitleObj, _specialBossTimeObj;
    public Label _specialBossTimeLabel;
    public UIDraggablePanel2 _RaidScrollView;
    /// <summary>What tells of the chosen raid.</summary>
    public SceneObject Chosen;

    private int _nMode, _nSelectIndex;
    private vEnterBossRaidEx? _raidCount;
    private List<l_Raid> _selectRaidList = [];

    public static WorldRaidReadyForm? Instance => Live<WorldRaidReadyForm>.Instance;
    public static bool IsAlive => Instance != null;

    public override EFormType Type => EFormType.WorldRaidReadyForm2;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.TopBar_Raid;
    public l_Raid? Selected => _selectRaidList.ElementAtOrDefault(_nSelectIndex);

    private static vt_Player Player => Cache.Me.SelectedPlayer!;

    /// <summary>The time that the server gave the first giant has passed since it answered.</summary>
    private static bool HasRunOut => Cache.Me.EnterBossRaid?.Monsters is not [var first, ..]
        || Cache.Me.EnterBossRaidTime.AddSeconds(first.RemainTime) < Clock.Local;

    public override void Show()
    {
        base.Show();
        Live<WorldRaidReadyForm>.Set(this);
        BgmUtil.PlayRaidBgm();
        Cache.Status.CurrentBattleMode = BattleMode.DType;
        _toggleObj.IsActive = l_SystemVariable.GetData("HeroicRaidOnOff", 1) == 1;
        // What was wished for holds for this visit alone, whatever becomes of its requests.
        var again = BattleUIManager.I.ReMatch ? l_Raid.Find(Cache.Status.modeId) : null;
        BattleUIManager.I.ReMatch = false;
        ShowMode(Normal, again);
        if (Cache.Me.RAID_CHECK) ReturnToTeam();
        else MainSceneManager.FindTeam();
    }

    public override void OnClose()
    {
        base.OnClose();
        Live<WorldRaidReadyForm>.Set(null);
    }

    public void ClickMode1() => ShowMode(Normal);

    public void ClickMode2()
    {
        if (Player.Level < l_SystemVariable.GetData<int>("HeroicRaidLevelLimit")) SimpleToastPopup.Tell(UI_MESSAGE.RaidHeroicTooEarly);
        else ShowMode(Heroic);
    }

    public void OnHelp() => HelpPopup.GoToHelpPopup(GuideCode.Raid);

    public void selectRaid(int index)
    {
        _nSelectIndex = index;
        _RaidScrollView.Refill();
        if (Selected is { } raid) InitRoomInfo(raid);
    }

    public void MoveScrollRaid(int index)
    {
        if (index < 0 || index >= _selectRaidList.Count) return;
        _RaidScrollView.RelocateWithSeq(index);
        selectRaid(index);
    }

    private static bool IsOpen(int index) => index < Player.TopArenaRank;

    /// <param name="again">Is chosen, and searched for at once.</param>
    private void ShowMode(int mode, l_Raid? again = null)
    {
        _nMode = mode;
        RefreshMode();
        RefreshServer(true, again);
    }

    private void RefreshMode()
    {
        _NormalOnObj.IsActive = _nMode == Normal;
        _SpecialOnObj.IsActive = _SpecialTitleObj.IsActive = _specialBossTimeObj.IsActive = _nMode == Heroic;
        var left = ServerClock.Now.Date.AddDays(1) - ServerClock.Now;
        _specialBossTimeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidDayLeft, $"{left.Hours:00}", $"{left.Minutes:00}");
    }

    /// <param name="select">Turns to the raid of last time; else the chosen one stays.</param>
    private void RefreshServer(bool select, l_Raid? again = null)
    {
        if (HasRunOut) BattleBossRaidRPCHelper.BattleBossRaidEnter(
            this.ThenQuietly<vEnterBossRaidEx>(raids => SetRaidInfo(raids, select, again)));
        else SetRaidInfo(Cache.Me.EnterBossRaid!, select, again);
    }

    private void SetRaidInfo(vEnterBossRaidEx raids, bool select, l_Raid? again)
    {
        (_raidCount, _uiPartyRaid.IsActive, _nMode) = (raids, raids.CodeRaidOn, again?.RaidType ?? _nMode);
        RefreshMode();
        var wanted = again?.Id ?? (select ? Math.Max(raids.LastRaidId, 1) : Selected?.Id);
        _selectRaidList = l_Raid.List.FindAll(raid => raid.RaidType == _nMode && BossOf(raid) is not null);
        Chosen.IsActive = _selectRaidList.Count > 0;
        _RaidScrollView.Fill<WorldRaidListItem2>(_selectRaidList.Count,
            (row, i) => row.SetItemData(_selectRaidList[i], this, i == _nSelectIndex, IsOpen(i)));
        selectRaid(Math.Max(0, _selectRaidList.FindIndex(raid => raid.Id == wanted)));
        if (again is not null && again == Selected) StartRoutine(RideAgain());
    }

    private vBossRaidMonster? BossOf(l_Raid raid) => _raidCount?.Monsters?.Find(boss => boss.RaidId == raid.Id);
}
