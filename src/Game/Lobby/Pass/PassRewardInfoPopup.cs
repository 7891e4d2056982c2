/*
 * Pages through the levels by arrows or by dragging. SetDetailItem fills the list and turns to the
 * pressed level; both ways of turning end in ShowArrows, which keeps _SelectIndex and the arrows
 * in step.
 */
namespace Game.Lobby;

/// <summary>The rewards of the pass at length, a level a page.</summary>
public sealed class PassRewardInfoPopup : BasePopupForm
{
    public UIDraggablePanel2 _passRewardInfo;
    public CentreOnChild _childCenter;
    public SceneObject _LeftArrow, _RightArrow;

    private int _SelectIndex;

    public override EFormType Type => EFormType.PassRewardInfoPopup;

    public void SetDetailItem(PassForm host, l_BattlePass level)
    {
        var track = host.Track;
        // Filled before turning, because TurnTo bounds the page by the number of items.
        _passRewardInfo.Fill<PassRewardInfoPopup_Item>(track.Levels.Count, (page, i) => page.SetData(track, i));
        TurnTo(track.Levels.FindIndex(row => row.Id == level.Id));
    }

    public void OnLeftArrow() => TurnTo(_SelectIndex - 1);
    public void OnRightArrow() => TurnTo(_SelectIndex + 1);
    public void OnStartDrag() => _LeftArrow.IsActive = _RightArrow.IsActive = false;
    /// <summary>
    /// If no page is centred, the former one stays chosen.
    /// </summary>
    public void OnFinishDrag() => ShowArrows(_childCenter.Centred.OrNull()?.Require<UIScrollListBase>().ListItem?.Index ?? _SelectIndex);

    private void TurnTo(int page)
    {
        // The lower bound comes last: an empty list gives -1, then 0. A level not found also opens
        // page 0.
        ShowArrows(Math.Max(0, Math.Min(page, _passRewardInfo.ItemCount - 1)));
        _passRewardInfo.StartSetPosition(_SelectIndex);
    }

    private void ShowArrows(int page) =>
        (_SelectIndex, _LeftArrow.IsActive, _RightArrow.IsActive) = (page, page > 0, page < _passRewardInfo.ItemCount - 1);
}
