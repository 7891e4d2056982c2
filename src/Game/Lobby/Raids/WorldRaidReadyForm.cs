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
    /// <summary>To be turned to when the giants have come: the screen's own question for them may still be under way.</summary>
    private l_Raid? wished;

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
        ShowMode(Normal, again, ridesOut: true);
        if (Cache.Me.RAID_CHECK) ReturnToTeam();
        else MainSceneManager.FindTeam();
    }

    public override void OnClose()
    {
        base.OnClose();
        Live<WorldRaidReadyForm>.Set(null);
    }

    public void ClickMode1() => ShowMode(Normal);

    /// <summary>Heroic giants show themselves only to who has ridden the road to its end.</summary>
    public void ClickMode2()
    {
        var hasLevel = Player.Level >= l_SystemVariable.GetData<int>("HeroicRaidLevelLimit");
        if (!hasLevel || _raidCount is not null && RaidsOf(Heroic).Count == 0) SimpleToastPopup.Tell(UI_MESSAGE.RaidHeroicTooEarly);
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

    /// <summary>Turns to it, in whatever list it stands.</summary>
    public void Choose(l_Raid raid)
    {
        wished = raid;
        ShowMode(raid.RaidType);
    }

    private static bool IsOpen(int index) => index < Player.TopArenaRank;

    /// <param name="chosen">None: the raid of last time.</param>
    /// <param name="ridesOut">The chosen one is searched for at once.</param>
    private void ShowMode(int mode, l_Raid? chosen = null, bool ridesOut = false)
    {
        _nMode = mode;
        RefreshMode();
        RefreshServer(true, chosen, ridesOut);
    }

    private void RefreshMode()
    {
        _NormalOnObj.IsActive = _nMode == Normal;
        _SpecialOnObj.IsActive = _SpecialTitleObj.IsActive = _specialBossTimeObj.IsActive = _nMode == Heroic;
        var left = ServerClock.Now.Date.AddDays(1) - ServerClock.Now;
        _specialBossTimeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidDayLeft, $"{left.Hours:00}", $"{left.Minutes:00}");
    }

    /// <param name="select">Turns to the raid of last time; else the chosen one stays.</param>
    private void RefreshServer(bool select, l_Raid? chosen = null, bool ridesOut = false)
    {
        if (HasRunOut) BattleBossRaidRPCHelper.BattleBossRaidEnter(
            this.ThenQuietly<vEnterBossRaidEx>(raids => SetRaidInfo(raids, select, chosen, ridesOut)));
        else SetRaidInfo(Cache.Me.EnterBossRaid!, select, chosen, ridesOut);
    }

    private void SetRaidInfo(vEnterBossRaidEx raids, bool select, l_Raid? chosen, bool ridesOut)
    {
        var goal = chosen ?? wished;
        wished = null;
        (_raidCount, _uiPartyRaid.IsActive, _nMode) = (raids, raids.CodeRaidOn, goal?.RaidType ?? _nMode);
        RefreshMode();
        var wanted = goal?.Id ?? (select ? Math.Max(raids.LastRaidId, 1) : Selected?.Id);
        _selectRaidList = RaidsOf(_nMode);
        Chosen.IsActive = _selectRaidList.Count > 0;
        _RaidScrollView.Fill<WorldRaidListItem2>(_selectRaidList.Count,
            (row, i) => row.SetItemData(_selectRaidList[i], this, i == _nSelectIndex, IsOpen(i)));
        selectRaid(Math.Max(0, _selectRaidList.FindIndex(raid => raid.Id == wanted)));
        if (ridesOut && chosen is not null && chosen == Selected) StartRoutine(RideAgain());
    }

    private List<l_Raid> RaidsOf(int mode) => l_Raid.List.FindAll(raid => raid.RaidType == mode && BossOf(raid) is not null);
    private vBossRaidMonster? BossOf(l_Raid raid) => _raidCount?.Monsters?.Find(boss => boss.RaidId == raid.Id);
}
