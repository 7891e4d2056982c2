/*
 * Fills its scroll list again on each Show, with one row for each entry of the week's table, where
 * row i shows entry i.
 */
namespace Game.Lobby;

/// <summary>What each day of the week forbids.</summary>
public sealed class SurvivalRestrictionPopup : BaseDialog
{
    public UIDraggablePanel2 scroll_View;

    public override EPopUpType Type => EPopUpType.SurvivalRestrictionPopup;

    public override void Show()
    {
        base.Show();
        var limitList = l_SurvivalWeekLimit.List;
        scroll_View.Fill<SurvivalRestrictionListItem>(limitList.Count, (row, i) => row.SetData(limitList[i]));
    }
}
