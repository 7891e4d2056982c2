namespace Game.Lobby;

using static TimeBox;

/// <summary>One chest slot of the main screen: empty, waiting to be started, counting down, or ready.</summary>
public sealed class ArenaChestTime : Component
{
    /// <summary>What a slot shows with a chest, and without.</summary>
    public SceneObject Filled, Empty;
    public SceneObject FreeMark, ImmediateIcon, ReadyFrame;
    /// <summary>The whole wait of a chest that was not started, the rest of one that was, and the word for a ready one.</summary>
    public Label OffTime, Ready;
    public Countdown OnTime;
    public Label GradeLabel;
    public ChestAnimation Chest;

    private TimeBox? _boxInfo;
    private l_Item? _arenaBoxItem;
    private LobbyMainForm? _parentForm;

    private bool IsReady =>
        _boxInfo?.State is cnst_iBoxStateUnLocked or cnst_iBoxStateFreeUnLocked or cnst_iBoxStateImediateBufUnLocked;

    /// <param name="box">None empties the slot.</param>
    public void SetTimeBoxInfo(LobbyMainForm parent, TimeBox? box)
    {
        (_parentForm, _boxInfo) = (parent, box?.State == cnst_iBoxVacancy ? null : box);
        _arenaBoxItem = l_Item.Find(_boxInfo?.ItemId ?? 0);
        TimeBoxSetting();
    }

    public void ClickTimeBox()
    {
        if (_boxInfo is not { } box) return;
        if (Chest.Owner.IsActive) Chest.PlayLowJumpAnimation(Rest);
        if (box.State is cnst_iBoxStateUnLocked or cnst_iBoxStateFreeUnLocked)
            LobbyArenaBoxUtil.OpenBoxRpc(box, LobbyArenaBoxUtil.RequestTimeBoxes);
        else if (_arenaBoxItem?.SubCategory != ItemSubCategory.ArenaBox)
            SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.OnStarBoxCoolTime));
        else
            _parentForm!.Root!.ShowPopUpType<ArenaChestOpenPopup>(ArenaChestOpenPopup.TypeInUse).OrNull()
                ?.SetBoxInfo(box, Cache.Me.IsAnyOpeningTimeBox());
    }

    private static string GradeOf(l_Item chest) => chest switch
    {
        { SubCategory: ItemSubCategory.FreeBox } => UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustFree),
        { ArenaRank: > ArenaShowUtil.TopRank } => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaRank8),
        _ => LocalSwitch.GetArenaRankMessage(chest.ArenaRank).ArenaName,
    };

    private void TimeBoxSetting()
    {
        OnTime.Stop();
        (Filled.IsActive, Empty.IsActive) = (_boxInfo is not null, _boxInfo is null);
        if (_boxInfo is not { } box) return;

        LobbyArenaBoxUtil.Ripen(box);
        FreeMark.IsActive = box.State == cnst_iBoxStateFreeOpening;
        Chest.Owner.IsActive = !FreeMark.IsActive;
        // The lid of a ready chest opens where its arena is named.
        GradeLabel.Owner.IsActive = Chest.Owner.IsActive && !IsReady;
        ImmediateIcon.IsActive = box.State == cnst_iBoxStateImediateBufUnLocked;
        if (_arenaBoxItem is { } chest) Chest.SetBoxInfo(chest.AssetName, null);
        GradeLabel.Text = _arenaBoxItem is null ? "" : GradeOf(_arenaBoxItem);
        ShowTime(box);
        if (Chest.Owner.IsActive) Arrive(box);
    }

    private void ShowTime(TimeBox box)
    {
        Ready.Owner.IsActive = ReadyFrame.IsActive = IsReady;
        OffTime.Owner.IsActive = box.State == cnst_iBoxStateLocked;
        OffTime.Text = _arenaBoxItem is null ? "" : LobbyArenaBoxUtil.TimeText(TimeSpan.FromSeconds(_arenaBoxItem.CoolTime), true);
        OnTime.Owner.IsActive = LobbyArenaBoxUtil.IsCountingDown(box);
        if (OnTime.Owner.IsActive) OnTime.Run(box.OpenTime, left => LobbyArenaBoxUtil.TimeText(left, false), TimeBoxSetting);
    }

    /// <summary>A chest jumps once when it is started, and once when it is ready.</summary>
    private void Arrive(TimeBox box)
    {
        var isJustStarted = box.State == cnst_iBoxStateOpening && LobbyArenaBoxUtil.newOpenningTimeBox?.Itemuiid == box.Itemuiid;
        if (isJustStarted) LobbyArenaBoxUtil.newOpenningTimeBox = null;
        if (isJustStarted || (IsReady && !LobbyArenaBoxUtil.GetTimeBoxAnimationChecking(box.Itemuiid))) Chest.PlayJumpAnimation(Rest);
        else if (box.State == cnst_iBoxStateLocked) Chest.PlayLowJumpAnimation(); // It also shuts the lid of the chest that stood here.
        else Rest();
    }

    private void Rest()
    {
        if (IsReady) Chest.PlayOpenAnimation();
        else if (_boxInfo?.State == cnst_iBoxStateOpening) Chest.PlayIdleAnimation();
    }
}
