/*
 * Holds the give-up dialog, the revival popup and, in raids, the watch mode for a rider who is
 * down. PreLoadGiveUp sets them up while the battle's screen is built, and the other methods pass
 * over whichever is missing. RevivalCash and RevivalGold both go through AskToRise, which takes
 * the controls away and brings the give-up dialog back if the request fails while the battle still
 * runs.
 */
namespace Game.Battle;

/// <summary>The questions to a rider who has fallen in a raid.</summary>
public sealed partial class BattleUIManager
{
    private BattleGiveUpPopUp? GiveUpPopupDialog;
    private BattleRevivalPopUp? RevivalPopup;
    private UIBattleWatchMode? watchMode;

    public void GiveUpPopup(bool isShown)
    {
        if (RevivalPopup) RevivalPopup.OnHide();
        if (watchMode) watchMode.SetActive(false);
        // A call that comes before the dialog is loaded is dropped, not remembered.
        if (GiveUpPopupDialog == null) return;
        GiveUpPopupDialog.OnHide();
        if (isShown) GiveUpPopupDialog.Show();
    }

    /// <summary>
    /// The fields are emptied last, so calls that come later find nothing to act on until
    /// PreLoadGiveUp runs again.
    /// </summary>
    public void CloseAllGiveUpPopup()
    {
        if (GiveUpPopupDialog) GiveUpPopupDialog.OnClose();
        if (RevivalPopup) RevivalPopup.OnClose();
        if (watchMode) watchMode.Owner.Destroy();
        (GiveUpPopupDialog, RevivalPopup, watchMode) = (null, null, null);
    }

    /// <summary>He stays down, with the fight in view.</summary>
    public void Watch()
    {
        if (watchMode == null) return;
        watchMode.SetActive(true);
        watchMode.Confirm_Watch();
    }

    public void showLastGiveupPopup(float secondsLeft)
    {
        if (RevivalPopup == null) return;
        RevivalPopup.Show();
        RevivalPopup.SetTime(secondsLeft);
    }

    /// <summary>All have fallen: so long may one of them still rise.</summary>
    public void SetLastTime(float secondsLeft)
    {
        if (GiveUpPopupDialog) GiveUpPopupDialog.UpdateTimeData(secondsLeft);
        if (RevivalPopup) RevivalPopup.SetTime(secondsLeft);
        // Watch mode takes the moment of the end, not the seconds left: with RealNow at 100 and 15
        // seconds left it gets 115.
        if (watchMode) watchMode.UpdateTimeData(Clock.RealNow + secondsLeft);
    }

    public void StopGiveUpTimer()
    {
        if (GiveUpPopupDialog) GiveUpPopupDialog.StopTimer();
        if (RevivalPopup) RevivalPopup.StopTimer();
        if (watchMode) watchMode.ActiveCountDownTime(false);
    }

    /// <param name="price">Only for the statistics: the server charges by its own count.</param>
    public void RevivalCash(long price) => AskToRise(RevivalType.GoldBar, () =>
    {
        if (price != 0) AnalyticsUtil.TrackEvent("Revival", 1, price);
    });

    public void RevivalGold() => AskToRise(RevivalType.Gold);

    /// <summary>The rising itself comes as a notice of the battle.</summary>
    private void AskToRise(RevivalType type, Action? granted = null)
    {
        // No answer gives the controls back here: a failure leads to the dialog, and success
        // leaves them off.
        ActiveBattleController(false);
        BattleRevivalRpcHelper.RequestRevival(Cache.Room.MyPlayerId, type, failure =>
        {
            if (failure is null)
            {
                granted?.Invoke();
                return;
            }
            // The others have won or lost meanwhile.
            if (!ClientBattleController.CheckIsBattleState()) return;
            RpcExceptionHandling.ShowBattleException(failure);
            GiveUpPopup(true);
        });
    }

    private IEnumerator PreLoadGiveUp()
    {
        // The callback fills the field once the dialog arrives, and the cast leaves null for one
        // of another type.
        BaseScene.PreLoadPopupTypeAsync(EPopUpType.BattleGiveUpPopup, dialog => GiveUpPopupDialog = dialog as BattleGiveUpPopUp);
        yield return null;
        BaseScene.PreLoadPopupTypeAsync(EPopUpType.BattleRevivalPopup, dialog => RevivalPopup = dialog as BattleRevivalPopUp);
        // In other battles watchMode stays null, so Watch does nothing there.
        if (Cache.Room.MyMatchType != MatchType.PvERaidBoss) yield break;
        watchMode = CreateComponent<UIBattleWatchMode>(nameof(UIBattleWatchMode), BaseScene.HUD);
        watchMode.OrNull()?.SetActive(false);
    }
}
