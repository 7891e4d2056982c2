namespace Game.Lobby;

/// <summary>What the last rank of a season has earned.</summary>
public sealed class ArenaRewardPopup : BaseDialog
{
    public UIDraggablePanel2 scrollContent;
    public Label SeasonTitleLabel, ArenaNameLabel;

    private Action? _action;

    public override EPopUpType Type => EPopUpType.ArenaRewardPopup;

    public override void Show()
    {
        base.Show();
        SeasonTitleLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SeasonOfMonth, ServerClock.Now.Year, ServerClock.Now.Month);
    }

    /// <param name="closed">Runs also when Back closes it: the lobby waits for it.</param>
    public void SetArenaRewardData(int arenaRank, int localRanking, Action? closed)
    {
        (_action, ArenaNameLabel.Text) = (closed, ArenaShowUtil.GetArenaName(arenaRank));
        var itemList = SeasonRewards.Earned(arenaRank, localRanking);
        scrollContent.Fill<RewardReceiveItem>(itemList.Count, (cell, i) => cell.SetData(itemList[i]));
        scrollContent.CenterSetting();
    }

    public void OnClickReceive() => OnClose();

    public override void OnClose()
    {
        base.OnClose();
        RunOnce(ref _action);
    }
}
