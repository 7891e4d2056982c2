/*
 * Adds an advert button to the chest dialog. refreshUi fetches and preloads the advert module,
 * ShowOffer then updates the button on each frame, and ClickOpenAd starts the advert. Its end
 * comes back to Watched, which sends the request to open the chest or reports that the advert was
 * broken off.
 */
namespace Game.Lobby;

/// <summary>The chest's dialog where the server allows adverts: watching one opens a chest whose wait is short enough.</summary>
public sealed class ArenaChestOpenPopupAds : ArenaChestOpenPopup
{
    private const int UsualLimitSeconds = 3600, NotReadyMillis = 2000;

    /// <summary>The button; in it the word that it is free, or else the time until the next advert.</summary>
    public SceneObject _openAd, _nowFreeAd;
    public Label _enableTimeAd;

    private IntfAdvertise? _advertise;
    private bool isWatching;

    public override EPopUpType Type => EPopUpType.ArenaChestOpenPopupAds;

    private static int iOpenableTimeLimit => l_SystemVariable.GetData(SystemVariable.AdsErasableBoxSecs, UsualLimitSeconds);

    /// <summary>
    /// A chest not yet started is judged by its whole wait, a running one by what is left. With a
    /// limit of 3600 seconds, a locked chest of exactly 3600 qualifies, but a running one only from
    /// 3599 down.
    /// </summary>
    private bool IsShortEnough => _timeBox?.State switch
    {
        TimeBox.cnst_iBoxStateLocked => _boxItem?.CoolTime <= iOpenableTimeLimit,
        TimeBox.cnst_iBoxStateOpening => _timeBox.RemainSecsToOpen() < iOpenableTimeLimit,
        _ => false,
    };

    public void ClickOpenAd()
    {
        if (_advertise is null || !IsShortEnough || AdsManager.I.RemainSecs > 0 || rootMain!.CheckInventoryFull()) return;
        if (!_advertise.isReady())
        {
            SimpleToastPopup.CreateSimpleToastPopup("Please wait a minutes until initializing library.", null, NotReadyMillis);
            return;
        }
        // Hides the button from the next frame on, so that a second advert cannot be started;
        // Watched must clear it again.
        isWatching = true;
        _advertise.show("", "", Watched);
    }

    protected override bool refreshUi()
    {
        if (!base.refreshUi()) return false;
        // Without a module the button stays hidden and clicks are ignored.
        _advertise = Cache.Me.advertiseEnabled ? AdsManager.I.GetModule() : null;
        _advertise?.preLoad();
        ShowOffer();
        return true;
    }

    /// <summary>
    /// Both the chest's remaining time and the wait for the next advert run on, so the button can
    /// appear or change while the dialog stands.
    /// </summary>
    protected override void OnFrame() => ShowOffer();

    private void ShowOffer()
    {
        _openAd.IsActive = _advertise is not null && !isWatching && IsShortEnough;
        if (!_openAd.IsActive) return;
        var wait = AdsManager.I.RemainSecs;
        (_nowFreeAd.IsActive, _enableTimeAd.Owner.IsActive) = (wait <= 0, wait > 0);
        // Hours, minutes and seconds: 3725 reads 1:02:05.
        _enableTimeAd.Text = $"{wait / 3600}:{wait / 60 % 60:D2}:{wait % 60:D2}";
    }

    private void Watched(bool toTheEnd)
    {
        isWatching = false;
        // Send closes the dialog before the request goes out, and does nothing if the dialog was
        // already closed during the advert.
        if (toTheEnd) Send(LobbyArenaBoxUtil.OpenBoxShowAdRpc);
        else
            UIManager.I.ShowLabelOnlyPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.AdvertFailed),
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.AdvertBrokenOff), E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
    }
}
