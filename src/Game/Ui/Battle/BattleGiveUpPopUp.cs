/*
 * Shows a fallen rider what his next life costs and passes his choice to BattleUIManager. Show
 * fills the dialog from the room, the raid table and the player's discount; Price, Reduced and
 * Rounded make the figures. UpdateTimeData starts the count and StopTimer ends it, both keeping
 * IsEndTime in step. The two revivals and watching hide the dialog first, while giving up leaves
 * it open here.
 */
namespace Game.Ui;

/// <summary>Offers a fallen rider to rise again, for gold or for gold bars, or to watch the others.</summary>
public sealed class BattleGiveUpPopUp : FallenDialog
{
    public SceneObject canRevival, notRevival, goldRevival, cashRevival, goldDiscountRevival, cashDiscountRevival;
    public SceneObject Watch, GiveUp, Leave;
    public Label remaincount, cashCount, goldCount, cashOriginalDiscount, goldOriginalDiscount, cashDiscount, goldDiscount;

    public override EPopUpType Type => EPopUpType.BattleGiveUpPopup;

    /// <summary>The seconds that the count began with: -1 before the first, 0 when it was called off.</summary>
    public float IsEndTime { get; private set; } = -1;

    /// <summary>The gold bars for his next life, less his discount.</summary>
    public static long CashToPay => Rounded(Reduced(CashPrice));

    private static ClientRoomCache Room => Cache.Room;
    /// <summary>In percent; a discount is negative.</summary>
    private static int Discount => Cache.Me.GetRaidBuff_ReduceRevivalCost();
    private static long CashPrice => Price(RevivalType.GoldBar, Room.CurRevivalUseCountByGoldBar);

    public override void Show()
    {
        base.Show();
        canRevival.IsActive = GiveUp.IsActive = Room.CurRevivalable;
        notRevival.IsActive = Leave.IsActive = !Room.CurRevivalable;
        Watch.IsActive = Room.AllyList.Count > 0;
        var used = Room.CurRevivalUseCountByGoldBar + Room.CurRevivalUseCountByGoldCoin;
        // Both currencies draw on one allowance: with 3 allowed, one life bought with bars and one
        // with gold leave 1. A mode without an entry counts as 0, and Max keeps the figure from
        // going below that.
        var left = Math.Max((l_Raid.Find(Cache.Status.modeId)?.RevivalCount ?? 0) - used, 0);
        remaincount.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RevivalsLeft, left);

        var (cash, gold) = (CashPrice, Price(RevivalType.Gold, Room.CurRevivalUseCountByGoldCoin));
        // Either the plain or the discounted pair is visible; the labels of both are filled
        // regardless.
        goldRevival.IsActive = cashRevival.IsActive = Discount == 0;
        goldDiscountRevival.IsActive = cashDiscountRevival.IsActive = Discount != 0;
        cashCount.Text = cashOriginalDiscount.Text = $"{cash:N0}";
        goldCount.Text = goldOriginalDiscount.Text = $"{gold:N0}";
        (cashDiscount.Text, goldDiscount.Text) = ($"{CashToPay:N0}", $"{Rounded(Reduced(gold)):N0}");
    }

    public void UpdateTimeData(float seconds)
    {
        (gameOverTimeLabel.Owner.IsActive, IsEndTime) = (true, seconds);
        CountDown(seconds);
    }

    public override void StopTimer()
    {
        base.StopTimer();
        IsEndTime = 0;
    }

    public void OnCashRevival()
    {
        OnHide();
        BattleUIManager.I.RevivalCash((long)Reduced(CashPrice));
    }

    public void OnGoldRevival()
    {
        OnHide();
        BattleUIManager.I.RevivalGold();
    }

    public void OnWatch()
    {
        OnHide();
        BattleUIManager.I.Watch();
    }

    public void Onleave() => RequestGiveUp();
    public void OnGiveup() => BattleUIManager.I.showLastGiveupPopup(curTime);

    /// <summary>
    /// The count bought is per currency, so lives bought with gold are not counted in the price in
    /// bars. SelectedPlayer must be set, as its level goes into the price.
    /// </summary>
    private static long Price(RevivalType type, int bought) =>
        l_Mode.CalculateReviveMoney(Cache.Me.SelectedPlayer!.Level, bought, type, Room.stageId);

    /// <summary>
    /// Dividing by 100.0 keeps the fraction: 250 at -15 gives 250 - 37.5 = 212.5, which Rounded
    /// makes 213.
    /// </summary>
    private static double Reduced(long price) => price + price * Discount / 100.0;
    private static long Rounded(double price) => (long)Math.Round(price, MidpointRounding.AwayFromZero);
}
