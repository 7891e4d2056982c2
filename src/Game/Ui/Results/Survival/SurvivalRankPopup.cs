namespace Game.Ui;

/// <summary>Everybody of a run with his place. It opens at the player's own row.</summary>
public sealed class SurvivalRankPopup : BaseDialog
{
    private const int RowsBefore = 3;

    public UIDraggablePanel2 scrollView;

    public override EPopUpType Type => EPopUpType.SurvivalRankPopup;

    public void Init(List<vt_Profile> riders)
    {
        scrollView.Fill<SurvivalRankListItem>(riders.Count, (row, i) => row.InitSurvivalRankListItem(riders[i]));
        scrollView.RelocateWithSeq(Math.Max(riders.FindIndex(static rider => rider.PlayerId == Cache.SelectedPlayerid) - RowsBefore, 0));
    }
}
