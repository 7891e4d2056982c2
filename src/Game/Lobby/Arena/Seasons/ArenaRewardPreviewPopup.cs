namespace Game.Lobby;

/// <summary>All that the end of a season can bring.</summary>
public sealed class ArenaRewardPreviewPopup : BaseDialog
{
    public UIDraggablePanel2 scrollContent;
    public Label CurArenaLevelLabel, Note;

    public override EPopUpType Type => EPopUpType.ArenaRewardPreviewPopup;

    public override void Show()
    {
        base.Show();
        CurArenaLevelLabel.Text = ArenaShowUtil.GetArenaName(Cache.Me.SelectedPlayer!.ArenaRank);
        Note.Text = UIHelper.GetLocalSwitchUI(
            NetworkNevlinController.IsOffline ? UI_MESSAGE.SeasonsNeedServer : UI_MESSAGE.PVPSeasonRewardPopupTopTip);
        var rows = l_ArenaRankReward.List;
        scrollContent.Fill<ArenaRewardPreviewItem>(rows.Count, (cell, i) => cell.SetArenaRewardData(rows[i]));
    }
}
