namespace Game.Lobby;

/// <summary>Sells one more page of skills and gear.</summary>
public sealed class SkillPointBuyPopup : BaseDialog
{
    public PriceView Cost;

    /// <summary>The page to turn to afterwards.</summary>
    private int BuyPageNum;

    public override EPopUpType Type => EPopUpType.SkillPointBuyPopup;

    private static ItemSubCategory CoinType => (ItemSubCategory)l_SystemVariable.GetData<int>(SystemVariable.BuyStatPointPageCoinType);
    private static int Price => l_SystemVariable.GetData<int>(SystemVariable.BuyStatPointPageCoinCount);

    public override void Show()
    {
        base.Show();
        BuyPageNum = PresetDataHelper.PageInfoList.Count;
        Cost.Show(CoinType, Price);
    }

    public void Init(int page) => BuyPageNum = page;

    public void OnBuy()
    {
        if (!IsShow) return;
        OnClose();
        if (UIHelper.IsEnoughGoods(CoinType, Price)) SkillStatRpcRpcHelper.BuySkillStatPage(BuyPageNum, Answered);
        else ShopDataHelper.ShowGoodsCharge(UIHelper.GetDifferenceGoods(CoinType, Price), CoinType);
    }

    private static void Answered(BuySkillPageResult? bought, Exception? failure)
    {
        if (failure is not null) return;
        AnalyticsUtil.TrackEvent("Skill_Page", 1, Price);
        if (SkillStatForm.Instance is var skills && skills) skills.Init();
        else UIManager.BaseScene.OrNull()?.GetActiveForm<InventoryForm>().OrNull()?.RefreshInventorySlot();
    }
}
