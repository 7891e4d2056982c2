/*
 * Shows the recharge tiers and the daily gift from one list that the server sends. SetData asks
 * for the list, and its answer is stored in infoList before ShowDay and setting_Scroll read it.
 * Claims for tiers go through Claim and the daily gift through ReceiveDayReward; both share the
 * counter underWay, so neither starts while the other waits. Granted tiers lead to a new request,
 * whereas the daily gift is just marked as taken here.
 */
namespace Game.Lobby;

/// <summary>The event that rewards the sum of a player's purchases in tiers, and gives him something each day.</summary>
public sealed class EventModule_CumulativeRecharge : EventModuleBase
{
    private const RechargeActivityType type = RechargeActivityType.AccumulatedCharge;

    public UIDraggablePanel2 NormalScroll;
    public Button ClaimAll;
    public SceneObject DayRewardObj, ReceiveObj;
    public GameUITexture IconTexture;
    public Label CountLabel, NameLabel, ReceiveLabel;

    private RechargeActivityList infoList = new() { TaskList = [] };
    private List<l_RechargeActivity> tiers = [];
    private RechargeActivityInfo? dayInfo;
    private PassBuyLevelItem? dayReward;
    /// <summary>Claims that are not answered yet. A press meanwhile does nothing.</summary>
    private int underWay;

    /// <summary>
    /// Without day info this is true as well, since null differs from "0".
    /// </summary>
    private bool IsDayTaken => dayInfo?.HaveGetDays != "0";
    private List<l_RechargeActivity> Claimable => tiers.FindAll(tier => infoList.StateOf(tier)?.ActivityStatus == Offer.Running);

    public override void SetData()
    {
        ShowEndText(jsonObj.Text("endtime") ?? "");
        RequestRechargeActivity();
    }

    /// <summary>
    /// Searching among the claimable tiers means that a locked or finished id yields an empty list
    /// and sends nothing.
    /// </summary>
    public void RecviceAction(int activityId) => Claim(Claimable.FindAll(tier => tier.Id == activityId));
    public void OnOneClickReceive() => Claim(Claimable);

    public void ReceiveDayReward()
    {
        if (underWay > 0 || dayInfo is not { } today || dayReward is not { } reward) return;
        if (IsDayTaken)
        {
            SimpleToastPopup.Tell(UI_MESSAGE.StageAlreadyReceive);
            return;
        }
        underWay++;
        RechargeActivityRpcHelper.GetRechargeActivityReward(today.RechargeActivityId, 0, (isGranted, _) =>
        {
            underWay--;
            if (!isGranted) return;
            // Marks the gift as taken in the list at hand, so ShowDay is right without asking the
            // server again.
            today.HaveGetDays = "1";
            Offer.TellReceived([reward]);
            // The reward is told even if the screen has gone; only the redrawing needs it.
            if (this) ShowDay();
        });
    }

    private void RequestRechargeActivity() => Offer.Request(this, type, list =>
    {
        infoList = list;
        ShowDay();
        setting_Scroll();
    });

    private void setting_Scroll()
    {
        tiers = Offer.RowsOf(type).FindAll(row => row.Code == RechargeActivityCode.AccumulatedRecharge);
        NormalScroll.Fill<CumRechargeRewardItem>(tiers.Count,
            (row, i) => row.SetData(this, tiers[i], infoList.StateOf(tiers[i])?.ActivityStatus ?? Offer.Locked, infoList.HaveRecharge));
        // Depends on the tiers and infoList set before it, because Claimable reads both.
        ClaimAll.IsOn = Claimable.Count > 0;
    }

    /// <summary>After the last day of its list, that day's gift goes on.</summary>
    private void ShowDay()
    {
        var gifts = Offer.RowsOf(type).Find(row => row.Code == RechargeActivityCode.logOn);
        var days = RewardText.Days(gifts?.RewardItem ?? "");
        dayInfo = infoList.StateOf(gifts);
        // Days count from 1 and the list from 0. With 7 gifts, day 3 takes index 2 and day 9 is
        // held to index 6; day 0 gives index -1, which finds nothing and hides the gift.
        dayReward = days.ElementAtOrDefault(Math.Min(days.Count, dayInfo?.CanGetDays ?? 0) - 1)?.FirstOrDefault();
        DayRewardObj.IsActive = dayReward is not null;
        if (dayReward is not var (item, count)) return;
        UIHelper.ShowImage(IconTexture, BaseItem.PictureOf(item));
        (CountLabel.Text, NameLabel.Text) = (UIHelper.TextCommaFormat(count), LocalSwitch.GetLocalItemMessage(item.Id).Name);
        (ReceiveObj.IsActive, ReceiveLabel.Text) = (IsDayTaken, EventText(IsDayTaken ? EVENT_MESSAGE.Claimed : EVENT_MESSAGE.Claim));
    }

    /// <summary>Tells of what was granted when all have been answered.</summary>
    private void Claim(List<l_RechargeActivity> wanted)
    {
        if (underWay > 0) return;
        List<l_RechargeActivity> granted = [];
        // Set to the full number before the first request goes out, as each answer takes one off.
        underWay = wanted.Count;
        foreach (var tier in wanted)
            RechargeActivityRpcHelper.GetRechargeActivityReward(tier.Id, 0, (isGranted, _) =>
            {
                if (isGranted) granted.Add(tier);
                // Only the last answer goes on, and only if something was granted. With three
                // claims of which one is refused, the count falls 3, 2, 1, 0 and the two granted
                // tiers are told together.
                if (--underWay > 0 || granted.Count == 0) return;
                Offer.TellReceived([.. granted.SelectMany(taken => RewardText.List(taken.RewardItem))]);
                if (this) RequestRechargeActivity();
            });
    }
}
