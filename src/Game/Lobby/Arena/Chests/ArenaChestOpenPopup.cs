namespace Game.Lobby;

using static TimeBox;

/// <summary>One chest from close by: starts its wait, cuts the wait short, or opens it.</summary>
public partial class ArenaChestOpenPopup : BaseDialog
{
    public Label Title, ItemName, Description, OpenNowLabel;
    /// <summary>Says why this chest cannot be started.</summary>
    public SceneObject BusyNote;
    public SceneObject _openNow, _openCash, _openBuff, _openBuffMarker, CoolTimeObj;
    public Countdown _openTime;
    public PriceView Cost;
    public ChestAnimation Chest;

    protected TimeBox? _timeBox;
    protected l_Item? _boxItem;

    private bool _bAlreadyOpen;
    private Action? _closeCallback;

    public static EPopUpType TypeInUse => Cache.Me.advertiseEnabled ? EPopUpType.ArenaChestOpenPopupAds : EPopUpType.ArenaChestOpenPopup;

    public override EPopUpType Type => EPopUpType.ArenaChestOpenPopup;

    private bool IsReady => _timeBox?.State is cnst_iBoxStateUnLocked or cnst_iBoxStateImediateBufUnLocked;

    /// <param name="bAlreadyOpen">No further chest may count down.</param>
    /// <param name="closeCallback">Runs once, however the dialog closes and whatever comes of its request.</param>
    public void SetBoxInfo(TimeBox box, bool bAlreadyOpen, Action? closeCallback = null)
    {
        _timeBox = box;
        _boxItem = l_Item.Find(box.ItemId);
        _bAlreadyOpen = bAlreadyOpen;
        _closeCallback = closeCallback;
        Title.Text = Say(box.State == cnst_iBoxStateStarBox ? UI_MESSAGE.StarChestTitle : UI_MESSAGE.ChestTitle);
        refreshUi();
    }

    public void ClickOpenNow()
    {
        if (IsReady)
        {
            Send(LobbyArenaBoxUtil.OpenBoxRpc);
        }
        else if (_timeBox?.State == cnst_iBoxStateStarBox)
        {
            Send((box, _) => LobbyArenaBoxUtil.OpenBoxStartTimeRpc(box, CollectStarBox));
        }
        else
        {
            LobbyArenaBoxUtil.newOpenningTimeBox = _timeBox;
            SoundController.I.playOneShot("SoundBox", "UI_Box_Timer", 0);
            Send(LobbyArenaBoxUtil.OpenBoxStartTimeRpc);
        }
    }

    public override void OnClose()
    {
        base.OnClose();
        RunOnce(ref _closeCallback);
    }

    /// <summary>False for a chest that the tables lack.</summary>
    protected virtual bool refreshUi()
    {
        if (_timeBox is null || _boxItem is null) return false;
        var texts = LocalSwitch.GetLocalItemMessage(_boxItem.Id);
        (ItemName.Text, Description.Text) = (texts.Name, texts.Desc);
        Chest.SetBoxInfo(_boxItem.AssetName, null);
        Chest.PlayLowJumpAnimation();
        stateBoxSetting();
        return true;
    }

    /// <summary>The dialog does not wait for the answer; the slots are read anew after it.</summary>
    protected void Send(Action<TimeBox, Action?> request)
    {
        if (!IsShow || _timeBox is null) return;
        OnClose();
        request(_timeBox, LobbyArenaBoxUtil.RequestTimeBoxes);
    }

    /// <summary>It has no wait, so its place on the main screen pays out as soon as it is started.</summary>
    private static void CollectStarBox() => Live<LobbyMainForm>.Instance.OrNull()?.StarBox.OnGetStarBox();

    private static string Say(UI_MESSAGE text, params object[] values) => UIHelper.GetLocalSwitchUI(text, values);

    private void stateBoxSetting()
    {
        LobbyArenaBoxUtil.Ripen(_timeBox!);
        var state = _timeBox!.State;
        var isLocked = state == cnst_iBoxStateLocked;
        BusyNote.IsActive = isLocked && _bAlreadyOpen;
        _openCash.IsActive = state == cnst_iBoxStateOpening || BusyNote.IsActive;
        _openNow.IsActive = !_openCash.IsActive;
        _openBuff.IsActive = _openCash.IsActive && (Cache.Me.IsBuyOpenBoxBuff || IsKeySold || IsTutorialBox);
        _openBuffMarker.IsActive = Cache.Me.IsBuyOpenBoxBuff;
        OpenNowLabel.Text = Say(isLocked ? UI_MESSAGE.ChestBegin : UI_MESSAGE.ChestOpen);
        CoolTimeObj.IsActive = state != cnst_iBoxStateStarBox;

        if (state == cnst_iBoxStateOpening) _openTime.Run(_timeBox.OpenTime, Tick, stateBoxSetting);
        else if (isLocked) _openTime.Text = LobbyArenaBoxUtil.TimeText(TimeSpan.FromSeconds(_boxItem!.CoolTime), true);
        else _openTime.Text = Say(state == cnst_iBoxStateImediateBufUnLocked ? UI_MESSAGE.ChestKeyOpens : UI_MESSAGE.ChestOpen);
        setPrice();
    }

    private string Tick(TimeSpan left)
    {
        setPrice();
        return LobbyArenaBoxUtil.TimeText(left, false);
    }
}
