namespace Game.Lobby;

/// <summary>What a season of the survival mode pays, by points, places, riders beaten and time. The rewards come by mail.</summary>
public sealed class SurvivalRewardPopup : BaseTabForm
{
    private const int KillTab = 2, TimeTab = 3;

    public Label label_Time, Tip;
    public SceneObject RemainTime;

    public override EFormType Type => EFormType.SurvivalRewardPopup;
    public override E_STYLE Style => E_STYLE.POPUP;

    public override void Show()
    {
        base.Show();
        toggles[KillTab].Owner.IsActive = UIHelper.GetSystemVariable(SystemVariable.SurvivalKillRewardActive) == 1;
        toggles[TimeTab].Owner.IsActive = UIHelper.GetSystemVariable(SystemVariable.SurvivalTimeRewardActive) == 1;
        label_Time.Text = UIHelper.TimeLeft(SurvivalUtil.Get_SeasonTimer());
        RemainTime.IsActive = label_Time.Text != "" && !NetworkNevlinController.IsOffline;
        Tip.Text = UIHelper.GetLocalSwitchUI(
            NetworkNevlinController.IsOffline ? UI_MESSAGE.SurvivalNeedsServer : UI_MESSAGE.SurvivalRewardsByMail);
    }

    /// <summary>The player may have closed it himself, and gone shopping later.</summary>
    public void CloseForShop()
    {
        if (this) OnClose();
    }

    /// <summary>Opens the second row of a page.</summary>
    public void RequestBuy(SurviveRewardType kind, Action bought) => SurvivalLobbyRpcHelper.BuySurvivalAlterReweardOpen(kind, failure =>
    {
        if (failure is not null) return;
        LobbyTopHud.Refresh();
        if (this) bought();
    });
}
