namespace Game.Lobby;

/// <summary>What a season pays: for the rank at its end, for wins in a row, and for all wins. It only shows.</summary>
public sealed class PVPSeasonRewardPopup : BaseTabForm
{
    public enum E_TAB { RANKING, STREAK, ACCURE }

    public Label RemainTimeLabel, TipLabel;
    public SceneObject RemainTime;

    public override EFormType Type => EFormType.PVPSeasonRewardPopup;
    public override E_STYLE Style => E_STYLE.POPUP;

    /// <summary>None until the answer has come.</summary>
    public vRewardArenaStreak? Streak { get; private set; }
    /// <inheritdoc cref="Streak"/>
    public vRewardArenaAccure? Accure { get; private set; }

    public override void Show()
    {
        base.Show();
        ArenaRpcHelper.GetRewardArenaStreak(this.Then<vRewardArenaStreak>(answer => Take((Streak = answer).SeasonRemainTime)));
        ArenaRpcHelper.GetRewardArenaAccure(this.Then<vRewardArenaAccure>(answer => Take((Accure = answer).SeasonRemainTime)));
    }

    public override void OnSelect() => TipLabel.Text = UIHelper.GetLocalSwitchUI(
        NetworkNevlinController.IsOffline ? UI_MESSAGE.SeasonsNeedServer
        : ShownTab == (int)E_TAB.RANKING ? UI_MESSAGE.PVPSeasonRewardPopupTopTip
        : UI_MESSAGE.ArenaRewardPopupTip);

    public void SetRemainTime(long seconds)
    {
        RemainTimeLabel.Text = UIHelper.TimeLeft(TimeSpan.FromSeconds(seconds));
        RemainTime.IsActive = seconds >= 0 && !NetworkNevlinController.IsOffline;
    }

    private void Take(long secondsLeft)
    {
        SetRemainTime(secondsLeft);
        UpdateData();
    }
}
