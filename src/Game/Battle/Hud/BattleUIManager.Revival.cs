namespace Game.Battle;

/// <summary>The questions to a rider who has fallen in a raid.</summary>
public sealed partial class BattleUIManager
{
    private BattleGiveUpPopUp? GiveUpPopupDialog;
    private BattleRevivalPopUp? RevivalPopup;

    public void GiveUpPopup(bool isShown)
    {
        if (RevivalPopup) RevivalPopup.OnHide();
        if (GiveUpPopupDialog == null) return;
        GiveUpPopupDialog.OnHide();
        if (isShown) GiveUpPopupDialog.Show();
    }

    public void CloseAllGiveUpPopup()
    {
        if (GiveUpPopupDialog) GiveUpPopupDialog.OnClose();
        if (RevivalPopup) RevivalPopup.OnClose();
        (GiveUpPopupDialog, RevivalPopup) = (null, null);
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
    }

    public void StopGiveUpTimer()
    {
        if (GiveUpPopupDialog) GiveUpPopupDialog.StopTimer();
        if (RevivalPopup) RevivalPopup.StopTimer();
    }

    /// <param name="price">Only for the records: the server charges by its own count.</param>
    public void RevivalCash(long price) => AskToRise(RevivalType.GoldBar);

    public void RevivalGold() => AskToRise(RevivalType.Gold);

    /// <summary>The rising itself comes as a notice of the battle.</summary>
    private void AskToRise(RevivalType type)
    {
        ActiveBattleController(false);
        BattleRevivalRpcHelper.RequestRevival(Cache.Room.MyPlayerId, type, failure =>
        {
            if (failure is null) return;
            RpcExceptionHandling.ShowCommonPopup(failure);
            GiveUpPopup(true);
        });
    }

    private IEnumerator PreLoadGiveUp()
    {
        BaseScene.PreLoadPopupTypeAsync(EPopUpType.BattleGiveUpPopup, dialog => GiveUpPopupDialog = dialog as BattleGiveUpPopUp);
        yield return null;
        BaseScene.PreLoadPopupTypeAsync(EPopUpType.BattleRevivalPopup, dialog => RevivalPopup = dialog as BattleRevivalPopUp);
    }
}
