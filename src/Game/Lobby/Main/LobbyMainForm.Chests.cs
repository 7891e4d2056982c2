namespace Game.Lobby;

/// <summary>What the arena has brought: chests in their slots, the wins towards the next one, the streak, and running buffs.</summary>
public sealed partial class LobbyMainForm
{
    private const int ShortestStreak = 2;

    /// <summary>Slides in once the chests are known.</summary>
    public PositionTween ArenaBoxObj;
    public Transform[] _timeBoxesPosition = [];
    public Slider _ArenaBoxRewardBattleCount;
    public Label WinCount, _WinningSteakLabel;
    /// <summary>The next win would bring a chest that finds no slot.</summary>
    public SceneObject _winCountMax;
    public SceneObject _hotBuffButton;
    public UIDraggablePanel2 _bufferScroll;
    public LobbyStarBox StarBox;

    private ArenaChestTime[]? _timeBoxes;

    public void RequestTimeBoxes()
    {
        if (!Me.LOBBYINITCOMPLETE) _ArenaBoxRewardBattleCount.Value = 0;
        InventoryRpcHelper.GetTimeBoxes(failure =>
        {
            if (failure is null) AttendanceRpcHelper.CheckTime(this.ThenQuietly<DateTime>(_ => OnServerTimeCallback(), OpenArena));
            else if (this) OpenArena();
        });
    }

    public void OnShowArenaDaily() => rootMain!.ShowFormType(EFormType.ArenaDailyPopup, false);

    public void RefreshHotTimeBuff() => EventAchievementRpcHelper.GetEventBuffList(buffs =>
    {
        if (this) _hotBuffButton.IsActive = buffs.Count > 0;
    });

    public void RequestArenaInfo()
    {
        if (Me.ArenaInfo is not { ContinuityWinCount: var wins }) return;
        _WinningSteakLabel.Owner.IsActive = wins >= ShortestStreak;
        _WinningSteakLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.VictoryNum_02, wins);
    }

    private void OnServerTimeCallback()
    {
        RefreshTimeBoxes();
        ArenaBoxObj.PlayForward();
        RefreshHotTimeBuff();
        RequestArenaInfo();
        OpenArena();
    }

    /// <summary>Also where nothing could be learned of its chests.</summary>
    private static void OpenArena() => Me.LOBBYINITCOMPLETE = true;

    private void RefreshTimeBoxes()
    {
        var (wins, needed) = (Me.ArenaBoxRewardBattleCount, UIHelper.GetSystemVariable(SystemVariable.ConditionWinCountGetArenaBox));
        _ArenaBoxRewardBattleCount.Value = UIHelper.Ratio(wins, 0, needed);
        WinCount.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.MainWinsToChest, wins, needed);
        _winCountMax.IsActive = wins + 1 == needed && LobbyArenaBoxUtil.CheckArenaBoxIsFull();
        Me.IsBuyOpenBoxBuff = Me.Buffers.Exists(buff => buff.BuffId == UserCache.ChestKey);
        BuffItem.Fill(_bufferScroll, Me.Buffers.FindAll(buff => l_Buff.Find(buff.BuffId) is { NameMsgId: not 0, BuffForManage: not 1 }));
        StarBox.SetStarBoxInfo();

        _timeBoxes ??= [.. _timeBoxesPosition.Select(InitializeTimeBox)];
        var chests = Me.ListTimeBox.FindAll(box => box.State != TimeBox.cnst_iBoxStateStarBox);
        foreach (var (i, slot) in _timeBoxes.Index()) slot.SetTimeBoxInfo(this, chests.ElementAtOrDefault(i));
        TutorialManager.I.Tell(LessonSignal.CompleteRpc);
    }

    private static ArenaChestTime InitializeTimeBox(Transform place, int index)
    {
        var slot = LobbyArenaBoxUtil.GetArenaChestBox(place);
        slot.Owner.Name = $"ArenaChestTime{index}";
        return slot;
    }
}
