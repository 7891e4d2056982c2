namespace Game.Lobby;

/// <summary>
/// Rewards above a button: those for a chapter's stars, or what the pass has just paid. The claim itself is its opener's.
/// </summary>
public sealed class RewardReceivePopup : BasePopupForm
{
    public UIDraggablePanel2 scrollContent;
    public Label TopTitleLabel, ReceiveBtnLabel;

    /// <summary>Says why there is no button.</summary>
    public Label ReceiveAfterLabel;

    public SceneObject ReceiveBtnObj, CloseBtnObj;

    /// <summary>Rays and sparks, for rewards that are the player's to take.</summary>
    public SceneObject Joy;

    /// <summary>On rewards that were taken before.</summary>
    public SceneObject Stamp;

    private Action? receive;

    public override EFormType Type => EFormType.RewardReceivePopup;

    public override void Show()
    {
        base.Show();
        ReceiveBtnObj.IsActive = ReceiveAfterLabel.Owner.IsActive = Joy.IsActive = Stamp.IsActive = false;
    }

    /// <param name="state">0 not earned, 1 received, 2 earned.</param>
    /// <param name="claim">Gets the index.</param>
    public void SetPVEStarData(int state, int starRewardIndex, List<PassBuyLevelItem> entries, Action<int>? claim)
    {
        ShowEntries(UI_MESSAGE.StarRewardsTitle, entries);
        if (state == RewardState.Ready) Offer(UI_MESSAGE.PostForm_11, () => claim?.Invoke(starRewardIndex));
        else ReceiveBtnObj.IsActive = Joy.IsActive = false;
        Stamp.IsActive = state == RewardState.Received;
        ReceiveAfterLabel.Owner.IsActive = state is RewardState.NotEarned or RewardState.Received;
        ReceiveAfterLabel.Text =
            UIHelper.GetLocalSwitchUI(state == RewardState.Received ? UI_MESSAGE.StageAlreadyReceive : UI_MESSAGE.StageNotToReceive);
    }

    /// <param name="isLast">They end a round of the pass.</param>
    public void SetPassReceiveData(List<PassBuyLevelItem> entries, Action<List<PassBuyLevelItem>>? followUp, bool isLast = false)
    {
        CloseBtnObj.IsActive = false;
        ShowEntries(isLast ? UI_MESSAGE.PassRoundComplete : UI_MESSAGE.BattlePassDraw, entries);
        Offer(UI_MESSAGE.AttendentPop_05, () => followUp?.Invoke(entries));
    }

    /// <summary>Once: the button is still there while the popup goes.</summary>
    public void ClickReceiveReward()
    {
        if (receive is not { } action) return;
        receive = null;
        action();
        if (this) OnClose();
    }

    private void Offer(UI_MESSAGE caption, Action action)
    {
        ReceiveBtnObj.IsActive = Joy.IsActive = true;
        (ReceiveBtnLabel.Text, receive) = (UIHelper.GetLocalSwitchUI(caption), action);
        UISoundPlayer.PlayRewardSound();
    }

    private void ShowEntries(UI_MESSAGE title, List<PassBuyLevelItem> entries)
    {
        TopTitleLabel.Text = UIHelper.GetLocalSwitchUI(title);
        scrollContent.Fill<RewardReceiveItem>(entries.Count, (row, i) => row.SetData(entries[i]));
        scrollContent.CenterSetting();
    }
}
