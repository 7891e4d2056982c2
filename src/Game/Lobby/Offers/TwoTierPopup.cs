/*
 * Keeps which of two tiers is chosen and marks it by brightness and a sign. A press goes through
 * Choose to SetIndexState, which records the tier and calls the subclass's ShowTier; that in turn
 * passes its rewards to ShowRewards for the list.
 */
namespace Game.Lobby;

/// <summary>An offer in a smaller and a greater form, of which one is shown with its rewards.</summary>
public abstract class TwoTierPopup : BaseDialog
{
    private const float Unchosen = 0.6f;

    public Widget FirstTier, SecondTier;
    public SceneObject FirstChosen, SecondChosen;
    public UIDraggablePanel2 NormalScroll;

    /// <summary>None before one is shown.</summary>
    protected bool? isFirstTier;
    protected List<PassBuyLevelItem> itemList = [];

    protected virtual Action<vt_PlayerItem>? RewardClicked => null;

    public void OnClickFirstTier() => Choose(true);
    public void OnClickSecondTier() => Choose(false);

    protected abstract void ShowTier(bool isFirst);

    protected void SetIndexState(bool isFirst)
    {
        // Set before ShowTier, so that a subclass can already read the new tier there.
        isFirstTier = isFirst;
        (FirstTier.Alpha, SecondTier.Alpha) = isFirst ? (1f, Unchosen) : (Unchosen, 1f);
        (FirstChosen.IsActive, SecondChosen.IsActive) = (isFirst, !isFirst);
        ShowTier(isFirst);
    }

    protected void ShowRewards(List<PassBuyLevelItem> rewards)
    {
        itemList = rewards;
        NormalScroll.Fill<RewardReceiveItem>(rewards.Count, (row, i) => row.SetData(rewards[i], RewardClicked));
    }

    private void Choose(bool isFirst)
    {
        // Before the first choice the field is null, which differs from both values, so either
        // tier gets through; pressing the chosen one again does nothing.
        if (isFirstTier != isFirst) SetIndexState(isFirst);
    }
}
