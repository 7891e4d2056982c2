namespace Game.Ui;

/// <summary>Offers a fallen rider to rise again, for gold or for gold bars.</summary>
public sealed class BattleGiveUpPopUp : FallenDialog
{
    public SceneObject canRevival, notRevival, goldRevival, cashRevival, goldDiscountRevival, cashDiscountRevival;
    public Label remaincount, cashCount, goldCount, cashOriginalDiscount, goldOriginalDiscount, cashDiscount, goldDiscount;

    public override EPopUpType Type => EPopUpType.BattleGiveUpPopup;

    /// <summary>The seconds that the count began with: -1 before the first, 0 when it was called off.</summary>
    public float IsEndTime { get; private set; } = -1;

    private static ClientRoomCache Room => Cache.Room;
    /// <summary>In percent; a discount is negative.</summary>
    private static int Discount => Cache.Me.GetRaidBuff_ReduceRevivalCost();
    private static long CashPrice => Price(RevivalType.GoldBar, Room.CurRevivalUseCountByGoldBar);

    public override void Show()
    {
        base.Show();
        (canRevival.IsActive, notRevival.IsActive) = (Room.CurRevivalable, !Room.CurRevivalable);
        var used = Room.CurRevivalUseCountByGoldBar + Room.CurRevivalUseCountByGoldCoin;
        var left = Math.Max((l_Raid.Find(Cache.Status.modeId)?.RevivalCount ?? 0) - used, 0);
        remaincount.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RevivalsLeft, left);

        var (cash, gold) = (CashPrice, Price(RevivalType.Gold, Room.CurRevivalUseCountByGoldCoin));
        goldRevival.IsActive = cashRevival.IsActive = Discount == 0;
        goldDiscountRevival.IsActive = cashDiscountRevival.IsActive = Discount != 0;
        cashCount.Text = cashOriginalDiscount.Text = $"{cash:N0}";
        goldCount.Text = goldOriginalDiscount.Text = $"{gold:N0}";
        (cashDiscount.Text, goldDiscount.Text) = (Rounded(Reduced(cash)), Rounded(Reduced(gold)));
    }

    public void UpdateTimeData(float seconds)
    {
        (gameOverTimeLabel.Owner.IsActive, IsEndTime) = (true, seconds);
        CountDown(this, seconds);
    }

    public override void StopTimer()
    {
        base.StopTimer();
        IsEndTime = curTime = 0;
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

    public void Onleave() => RequestGiveUp();
    public void OnGiveup() => BattleUIManager.I.showLastGiveupPopup(curTime);

    private static long Price(RevivalType type, int bought) =>
        l_Mode.CalculateReviveMoney(Cache.Me.SelectedPlayer!.Level, bought, type, Room.stageId);

    private static double Reduced(long price) => price + price * Discount / 100.0;
    private static string Rounded(double price) => $"{Math.Round(price, MidpointRounding.AwayFromZero):N0}";
}
