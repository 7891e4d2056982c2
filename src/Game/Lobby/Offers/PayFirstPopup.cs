/*
 * Shows the rewards of two recharge sums day by day and claims them one day at a time. Show asks
 * for the server's list, whose arrival selects the first tier; ShowTier then finds the table row,
 * fills the day tabs and opens the first day through DayAction. Tier, day and list together decide
 * which button ShowButtons shows. After a claim the list is first corrected here and then replaced
 * by the server's.
 */
namespace Game.Lobby;

/// <summary>Thanks for the first purchases: two sums to reach, each with rewards over several days.</summary>
public sealed class PayFirstPopup : TwoTierPopup
{
    /// <summary>The sums, by which the table names the tiers.</summary>
    private const int SmallSum = 6, GreatSum = 30;

    public UIDraggablePanel2 TopTabScroll;
    public SceneObject OneClickObj, OffOneClickObj, GotoShopObj;
    public Label OneClickLabel, RechargeCountLabel;

    private RechargeActivityList? infoList;
    private l_RechargeActivity? tier;
    private List<List<PassBuyLevelItem>> dayRewards = [];
    private int dayIndex;
    private bool isClaiming;

    public override EPopUpType Type => EPopUpType.PayFirstPopup;

    private RechargeActivityInfo? Info => infoList?.StateOf(tier);

    public override void Show()
    {
        base.Show();
        Offer.Request(this, RechargeActivityType.FirstPay, list =>
        {
            infoList = list;
            // Called directly, because OnClickFirstTier would do nothing if the first tier were
            // already chosen.
            SetIndexState(true);
        });
    }

    public void DayAction(int index)
    {
        // Must come before the refill, since the tabs compare themselves with dayIndex.
        dayIndex = index;
        TopTabScroll.Refill();
        ShowRewards(dayRewards.ElementAtOrDefault(index) ?? []);
        ShowButtons();
    }

    public void OneClick()
    {
        if (isClaiming || !OneClickObj.IsActive || Info is not { } claimed) return;
        // Kept aside because the player may turn to another day or tier before the answer comes.
        var (day, rewards) = (dayIndex, itemList);
        isClaiming = true;
        // The index counts from 0 and the request from 1, so the first tab asks for day 1.
        RechargeActivityRpcHelper.GetRechargeActivityReward(claimed.RechargeActivityId, day + 1, (isGranted, _) =>
        {
            isClaiming = false;
            if (!isGranted) return;
            Offer.TellReceived(rewards);
            if (!this) return;
            var taken = claimed.HaveGetDays?.Split(';') ?? [];
            // Rebuilds the list of marks, one per day, with this day set and gaps filled with "0".
            // From "1;0" and index 2 comes "1;0;1".
            claimed.HaveGetDays = string.Join(';', Enumerable.Range(0, Math.Max(taken.Length, day + 1))
                .Select(i => i == day ? "1" : taken.ElementAtOrDefault(i) ?? "0"));
            ShowState(infoList!);
            Offer.Request(this, RechargeActivityType.FirstPay, ShowState);
        });
    }

    public void OnClickGotoShop() => Offer.LeaveForShop(this);

    protected override void ShowTier(bool isFirst)
    {
        // A tier pressed before the list has arrived shows no rewards yet; the arrival then
        // selects the first tier.
        if (infoList is null) return;
        var sum = isFirst ? SmallSum : GreatSum;
        RechargeCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RechargeTotal, infoList.HaveRecharge, sum);
        tier = Offer.RowsOf(RechargeActivityType.FirstPay).Find(row => row.Data == sum);
        dayRewards = RewardText.Days(tier?.RewardItem ?? "");
        TopTabScroll.Fill<ShopSubTabItem>(dayRewards.Count, (tab, i) =>
        {
            tab.SetPayActTopTabData((int)UI_MESSAGE.Day1 + i, i, Info ?? new(), DayAction);
            tab.Require<Toggle>().Value = i == dayIndex;
        });
        DayAction(0);
    }

    private void ShowState(RechargeActivityList list)
    {
        infoList = list;
        TopTabScroll.Refill();
        ShowButtons();
    }

    private void ShowButtons()
    {
        var info = Info ?? new();
        // With CanGetDays at 2, the indexes 0 and 1 are due and index 2 is not.
        var isDue = info.ActivityStatus == Offer.Running && dayIndex < info.CanGetDays;
        // A finished tier counts as taken on all its days; otherwise the day's own mark decides,
        // and a missing mark means not taken.
        var isTaken = info.ActivityStatus == Offer.Over || (isDue && info.HaveGetDays?.Split(';').ElementAtOrDefault(dayIndex) == "1");
        GotoShopObj.IsActive = info.ActivityStatus == Offer.Locked;
        OneClickObj.IsActive = isDue && !isTaken;
        OffOneClickObj.IsActive = !GotoShopObj.IsActive && !OneClickObj.IsActive;
        OneClickLabel.Text = UIHelper.GetLocalSwitchUI(isTaken ? UI_MESSAGE.StageAlreadyReceive : UI_MESSAGE.AchievementListItem_01);
    }
}
