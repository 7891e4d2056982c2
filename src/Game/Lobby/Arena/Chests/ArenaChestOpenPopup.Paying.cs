namespace Game.Lobby;

/// <summary>Not waiting: for money, or by the key, a buff that opens chests at once.</summary>
public partial class ArenaChestOpenPopup
{
    private const int KeyShopTab = 16;

    /// <summary>No button leads to a shop that has no key.</summary>
    private static bool IsKeySold => l_Tab.Find(KeyShopTab) is not null;

    private static string KeyName => Say(UI_MESSAGE.ChestKey);

    private bool IsTutorialBox => _timeBox!.ItemId == UIHelper.GetSystemVariable(SystemVariable.ArenaBoxTutorialItemId);

    /// <summary>A chest that was not started costs its whole time, however long the dialog has stood.</summary>
    private int Price => _timeBox!.State == TimeBox.cnst_iBoxStateLocked
        ? TimeBox.PriceOfTime(_boxItem!.CoolTime, _boxItem.SellCoinType)
        : Math.Max(0, LobbyArenaBoxUtil.CalcChargeForChagne(_timeBox.OpenTime, _boxItem!.SellCoinType).MoneyAmount);

    public void ClickOpenCash()
    {
        if (!NeedsAsking(TimeBox.ByMoney)) return;
        var money = _boxItem!.SellCoinType;
        if (!UIHelper.IsEnoughGoods(money, Price)) ShopDataHelper.ShowGoodsCharge(UIHelper.GetDifferenceGoods(money, Price), money);
        else if (money != ItemSubCategory.Goldbar || !IsKeySold) Ask(Say(UI_MESSAGE.ChestAskOpen), () => OpenAtOnce(TimeBox.ByMoney));
        else
            UIManager.I.ShowLabelOnlyPopupWithPosChanage(Say(UI_MESSAGE.NoResourcesPopup_01), Say(UI_MESSAGE.ChestAskOpen),
                E_BUTTONSTYLE.BUTTON_GOTOMATERIAL, E_LABELSTYLE.LABEL_ONLY, () => OpenAtOnce(TimeBox.ByMoney), GotoShop,
                Say(UI_MESSAGE.AttendentPop_05), Say(UI_MESSAGE.Passive_SpecialNum, KeyName)).OrNull()?.SetOnlyClose();
    }

    public void ClickOpenBuff()
    {
        if (!NeedsAsking(TimeBox.ByKey)) return;
        if (Cache.Me.IsBuyOpenBoxBuff) Ask(Say(UI_MESSAGE.ChestKeyOpens), () => OpenAtOnce(TimeBox.ByKey));
        else Ask(Say(UI_MESSAGE.SurvivalGearPopUpBuyConfirm1, KeyName), GotoShop);
    }

    private static void GotoShop() => ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(KeyShopTab));

    private static void Ask(string question, Action yes) => UIManager.I.Ask(question, E_BUTTONSTYLE.BUTTON_OKCLOSE, yes);

    /// <summary>The chest of the lesson opens without a question, and with a full bag none does.</summary>
    private bool NeedsAsking(int choice)
    {
        if (!IsTutorialBox) return !rootMain!.CheckInventoryFull();
        OpenAtOnce(choice);
        return false;
    }

    /// <summary>The wait may have ended while the question stood.</summary>
    private void OpenAtOnce(int choice) =>
        Send(IsReady ? LobbyArenaBoxUtil.OpenBoxRpc : (box, done) => LobbyArenaBoxUtil.OpenBoxCashRpc(Price, choice, box, done));

    private void setPrice()
    {
        if (_openCash.IsActive) Cost.Show(_boxItem!.SellCoinType, IsTutorialBox ? 0 : Price);
    }
}
