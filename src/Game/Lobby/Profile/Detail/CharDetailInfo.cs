namespace Game.Lobby;

using static PacketHolder._PACKET_TYPE_;

/// <summary>The profile of any rider: what he wears and has learned, and how he has fared in the arena.</summary>
public sealed class CharDetailInfo : FittingForm
{
    private const int DetailTab = 0, StatisticsTab = 1, BattleRecordTab = 2;

    /// <summary>Whose profile is shown; set before the screen opens, see <see cref="Open"/>.</summary>
    public static long CachedPlayerId;
    public static bool CachedBot;

    public Toggle[] Toggles = [];
    public CharacterDetail _CharacterDetail;
    public CharacterStatistics _CharacterStatistics;
    public CharacterBattleRecord _CharacterBattleRecord;
    public SceneObject RecentBattleTab;
    /// <summary>The button that changes the character; the ground of the tab that shows no rider.</summary>
    public SceneObject SeleceCharObj, Backdrop;

    private RiderRecord? rider;
    private List<BattleStatisticsInfo>? BattleStatisticsInfoList;
    private int tab = DetailTab;

    public override EFormType Type => EFormType.CharDetailInfo;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.TopBar_CharacterInfo;
    protected override bool AsksServer => true;

    /// <param name="opened">Runs when the screen stands, as for <see cref="GoToTab"/>.</param>
    public static void Open(long playerId, bool isBot = false, Action? opened = null)
    {
        (CachedPlayerId, CachedBot) = (playerId, isBot);
        UIManager.BaseScene!.ShowFormTypeToAsync(EFormType.CharDetailInfo, opened);
    }

    /// <summary>The player's own last duels.</summary>
    public static void OpenDuels() => Open(Cache.SelectedPlayerid, opened: static () =>
        UIManager.BaseScene!.GetActiveForm<CharDetailInfo>().OrNull()?.OnCharacterBattleRecord());

    public override void Show()
    {
        base.Show();
        RequestWaitObj!.IsActive = true;
        RecentBattleTab.IsActive = SeleceCharObj.IsActive = CachedPlayerId == Cache.SelectedPlayerid;
    }

    public override void InitModel()
    {
        BgmUtil.PlayLobbySubBgm();
        base.InitModel();
        StartRoutine(AskForRider());
    }

    /// <summary>The tab opens as soon as what it shows has come.</summary>
    public void GoToTab(int index)
    {
        tab = index;
        foreach (var (i, toggle) in Toggles.Index()) toggle.Value = i == index;
        if (rider is null) return;
        if (index == DetailTab) ShowDetail(rider);
        else if (index == StatisticsTab) ShowStatistics(rider);
        else if (index == BattleRecordTab) ShowBattleRecords();
    }

    public void OnCharacterDetail() => GoToTab(DetailTab);
    public void OnCharacterStatistics() => GoToTab(StatisticsTab);
    public void OnCharacterBattleRecord() => GoToTab(BattleRecordTab);

    /// <summary>Nothing opens while the player is being taken to another screen.</summary>
    public void OnStatInfo()
    {
        if (rootMain!.ShowFormType(EFormType.CharDetailStatInfo, false) is CharDetailStatInfo stats) stats.SetData(rider!);
    }

    /// <inheritdoc cref="OnStatInfo"/>
    public void OnSkillInfo()
    {
        if (rootMain!.ShowFormType(EFormType.CharDetailSKillInfo, false) is CharDetailSkillInfo skills) skills.SetData(rider!);
    }

    public void ClickCharSelect() => RiderChange.Begin(rootMain!);

    public override void Unlink()
    {
        base.Unlink();
        _CharacterDetail.ReleaseModel();
        RecentBattleRecord.I.ReleaseList();
    }

    protected override void OnCreated() => ModelManager.I.SkeletalObjectDisable();

    protected override void Enter(FittingRoom fitting) => fitting.Open();

    /// <summary>Every time: each level, skill, piece of gear and match would leave a kept record behind the truth.</summary>
    private IEnumerator AskForRider()
    {
        yield return PacketHolder.UntilFree(CHARACTERDETAILINFO);
        CharacterRpcHelper.GetCharacterDetailInfo(CachedPlayerId, CachedBot, this.ThenQuietly<vCharacterDetailInfo>(info =>
        {
            rider = new(info);
            GoToTab(tab);
        }));
    }

    private IEnumerator AskForFigures(RiderRecord shown)
    {
        yield return PacketHolder.UntilFree(LASTBATTLEDETAILINFO);
        if (BattleStatisticsInfoList is not null) yield break;
        CharacterRpcHelper.GetBattleStatisticsInfo(shown.Player.PlayerId, this.ThenQuietly<List<BattleStatisticsInfo>>(list =>
        {
            BattleStatisticsInfoList = list ?? [];
            GoToTab(tab);
        }));
    }

    private void ShowDetail(RiderRecord shown)
    {
        ShowPanel(_CharacterDetail);
        _CharacterDetail.Init(shown, View.Room);
    }

    private void ShowStatistics(RiderRecord shown)
    {
        if (BattleStatisticsInfoList is { } figures)
        {
            ShowPanel(_CharacterStatistics);
            _CharacterStatistics.Init(shown.AllTime, figures);
        }
        else StartRoutine(AskForFigures(shown));
    }

    private void ShowBattleRecords()
    {
        ShowPanel(_CharacterBattleRecord);
        _CharacterBattleRecord.Init();
    }

    private void ShowPanel(Component panel)
    {
        RequestWaitObj!.IsActive = false;
        _CharacterDetail.Owner.IsActive = panel == _CharacterDetail;
        _CharacterStatistics.Owner.IsActive = panel == _CharacterStatistics;
        _CharacterBattleRecord.Owner.IsActive = panel == _CharacterBattleRecord;
        Backdrop.IsActive = panel != _CharacterDetail;
    }
}
