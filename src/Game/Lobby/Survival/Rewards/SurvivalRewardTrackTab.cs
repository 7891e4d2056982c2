/*
 * Draws one reward track of the season, chosen by Kind, and sells its second row. Init reads the
 * settings and the player's progress afresh and redraws the whole page, both when the tab is shown
 * and after a purchase. A purchase goes from OnBuyAlter through the price popup to requestBuy, and
 * from there to the server by way of Popup, or to the shop when the money falls short.
 */
namespace Game.Lobby;

/// <summary>
/// The goals of a season by points, riders beaten or time, each with a reward, and with a second one for those who have bought that row.
/// </summary>
public sealed class SurvivalRewardTrackTab : BaseTab
{
    public SurviveRewardType Kind;
    public Label label_Count;
    public UIDraggablePanel2 scroll_View2;
    /// <summary>The second row is for sale, or is the player's; without one neither shows.</summary>
    public SceneObject obj_PremiumLock, obj_PremiumOpen, SecondLane;
    public PriceView Price;
    public Slider ToNext;

    private SurvivalRewardPopup Popup => (SurvivalRewardPopup)parentForm!;
    private vSurviveReward? Progress => SurvivalRewards.ProgressOf(Kind);

    /// <summary>
    /// The names here are those of the kill track; Setting adds 0, 1 or 2 to reach the same setting
    /// for kills, time or points. The three must therefore stay next to each other, in that order,
    /// in SystemVariable.
    /// </summary>
    private bool AlterRewardOn => Setting(SystemVariable.SurvivalKillAlterRewardActive) == 1;
    /// <summary>
    /// While the server has told no progress, the row counts as not bought.
    /// </summary>
    private bool AlterRewardOpen => Progress?.IsOpenAlterReward == true;
    private ItemSubCategory AlterRewardPriceType =>
        l_Item.Find(Setting(SystemVariable.SurvivalKillAlterRewardCostType))?.SubCategory ?? default;
    private int AlterRewardPriceCount => Setting(SystemVariable.SurvivalKillAlterRewardCostCount);

    public override void Show()
    {
        base.Show();
        Init();
    }

    public void OnBuyAlter() => UIManager.I.ShowLabelOnlyPopup(
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.StealResultPopupTitle), UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBonusRewardPopUp),
        E_BUTTONSTYLE.BUTTON_PRICE, E_LABELSTYLE.LABEL_ONLY, requestBuy).OrNull()
        ?.SetPriceButtonString(AlterRewardPriceType, AlterRewardPriceCount, "", false);

    /// <summary>"1,528", "12 beaten" or "03:40:00".</summary>
    public static string Amount(SurviveRewardType kind, long value) => kind switch
    {
        SurviveRewardType.Kill => UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalRewardTab2RewardCount, value),
        SurviveRewardType.Record => new TimeSpan(value) is var time
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalRewardTab3RewardCount)
                .Replace("{HH}", $"{(int)time.TotalHours:00}").Replace("{MM}", $"{time.Minutes:00}").Replace("{SS}", $"{time.Seconds:00}")
            : "",
        _ => UIHelper.TextCommaFormat(value),
    };

    /// <summary>In the measure of the player's progress.</summary>
    public static long GoalOf(l_SurvivalReward reward) =>
        reward.RewardType == (int)SurviveRewardType.Record ? TimeSpan.FromMinutes(reward.RewardValue).Ticks : reward.RewardValue;

    private void Init()
    {
        var (isOn, isOpen, reached) = (AlterRewardOn, AlterRewardOpen, Progress?.Value ?? 0);
        label_Count.Text = Amount(Kind, reached);
        (obj_PremiumOpen.IsActive, SecondLane.IsActive) = (isOn && isOpen, isOn);
        obj_PremiumLock.IsActive = isOn && !isOpen && !NetworkNevlinController.IsOffline;
        Price.Show(AlterRewardPriceType, AlterRewardPriceCount);

        var steps = SurvivalRewards.Of(Kind);
        // The first goal whose reward has not been received, or -1 when none is left.
        var next = steps.FindIndex(step => !SurvivalRewards.IsReceived(step));
        // With all received the last goal is measured; an empty track gets 1, so that the division
        // below holds.
        var goal = steps.Count == 0 ? 1 : GoalOf(steps[next < 0 ? ^1 : next]);
        // Measured from zero, not from the goal before: 900 points towards 1,200 give 0.75, hence
        // "75%". Progress beyond the goal stays at 1.
        ToNext.Value = Math.Min(1, (float)reached / goal);
        ToNext.Owner.Below<Label>()!.Text = $"{ToNext.Value * 100:0}%";
        scroll_View2.Fill<SurvivalRewardRenewalListItem>(steps.Count, (row, i) => row.SetData(steps[i], i == next, isOn, isOpen));
        // Leaves one received row in view above the next goal; when next is 0 or -1 the list
        // starts at the top.
        scroll_View2.RelocateWithSeq(Math.Max(next - 1, 0));
    }

    private void requestBuy()
    {
        if (SurvivalUtil.HoldsPlayer()) return;
        var (money, price) = (AlterRewardPriceType, AlterRewardPriceCount);
        // Init runs only if the server reports no failure and the popup still exists.
        if (UIHelper.IsEnoughGoods(money, price)) Popup.RequestBuy(Kind, Init);
        else
        {
            // Lets the shop close this popup, which may be gone by then; CloseForShop checks that.
            ShopDataHelper.ShopCallback = Popup.CloseForShop;
            ShopDataHelper.ShowGoodsCharge(UIHelper.GetDifferenceGoods(money, price), money);
        }
    }

    /// <param name="ofKills">Those of time and of points follow it.</param>
    private int Setting(SystemVariable ofKills) => UIHelper.GetSystemVariable(
        ofKills + Kind switch { SurviveRewardType.Kill => 0, SurviveRewardType.Record => 1, _ => 2 });
}
