namespace Game.Battle;

/// <summary>What is left to a fallen rider who watches the others fight on: to rise after all, or to give up.</summary>
public sealed class UIBattleWatchMode : Component
{
    public SceneObject watchModeObject, confirmPopupObject, ResurrectionButton, gameOverTimeObject;
    public PriceView RevivalPrice;
    public Label gameOverTimeLabel;

    /// <summary>The real time at which the battle is lost; -1 until that is told.</summary>
    public double IsEndTime { get; private set; } = -1;

    public void SetActive(bool isShown)
    {
        Owner.IsActive = isShown;
        if (!isShown) return;
        ShowQuestion(false);
        ResurrectionButton.IsActive = Cache.Room.CurRevivalable;
        RevivalPrice.Show(ItemSubCategory.Goldbar, BattleGiveUpPopUp.CashToPay);
    }

    public void UpdateTimeData(double endTime)
    {
        IsEndTime = endTime;
        ActiveCountDownTime(true);
    }

    public void ActiveCountDownTime(bool isShown) => gameOverTimeObject.IsActive = isShown;

    public void Watch_Revival()
    {
        SetActive(false);
        BattleUIManager.I.RevivalCash(0);
    }

    public void ShowConfirmPopup() => ShowQuestion(true);
    public void Confirm_Giveup() => FallenDialog.RequestGiveUp();

    public void Confirm_Watch()
    {
        if (PlayerManager.I.GetAllyList().Count > 0)
            BattleRevivalRpcHelper.RequestObserver(Cache.Room.MyPlayerId, RpcExceptionHandling.ShowBattleException);
        ShowQuestion(false);
    }

    protected override void OnFrame()
    {
        if (gameOverTimeObject.InScene) gameOverTimeLabel.Text = $"{(int)Math.Max(IsEndTime - Clock.RealNow, 0)}";
    }

    private void ShowQuestion(bool isAsked) => (confirmPopupObject.IsActive, watchModeObject.IsActive) = (isAsked, !isAsked);
}
