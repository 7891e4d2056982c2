namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>The products of the shop's chosen tab, in the server's order. One of them is always chosen.</summary>
public sealed class ShopListTab2 : Component
{
    private const int SparklingRows = 3;
    private const float SparklesAgainBelow = 0.5f, SparklesUpTo = 0.6f;

    public ShopNewForm Parent;
    public UIDraggablePanel2 NormalScroll;
    public Slider ScrollSlider;
    public SceneObject EmptyNotice;
    /// <summary>Korean law wants buyers told how to withdraw from a purchase for real money.</summary>
    public SceneObject WithdrawalButton;

    private List<ShopProduct> lstProducts = [];

    public static int GetFirstKeyIndex(OrderedDictionary<int, List<ShopProduct>>? tabs) => tabs?.Keys.FirstOrDefault() ?? NoneSelect;

    /// <param name="scrollAni">Begins at the start, or at the wanted product; else the list stays where it is.</param>
    public void OnRefresh(bool scrollAni)
    {
        var tabId = ShownTab;
        var isForRealMoney = l_Tab.Find(tabId)?.DirectType == DirectType.Cash;
        lstProducts = Parent.ShopDic.GetValueOrDefault(tabId) ?? [];
        WithdrawalButton.IsActive = isForRealMoney && LocalSwitch.IsLocal("KO");
        EmptyNotice.IsActive = !isForRealMoney && lstProducts.Count == 0;
        if (!scrollAni)
        {
            NormalScroll.Refill(lstProducts.Count);
            return;
        }

        if (SelectbeforeTab != SelectTab) SelectProductId = NoneSelect;
        var wanted = Math.Max(0, lstProducts.FindIndex(product => product.ProductId == SelectProductId));
        if (lstProducts.Count == 0) Parent.HideCommonInfo();
        else Parent.SetCommomInfo(lstProducts[wanted], null);
        NormalScroll.Fill<ShopListItemSmall>(lstProducts.Count, (row, i) =>
        {
            row.SetData(lstProducts[i], tabId);
            row.SetSelectState(lstProducts[i].ProductId == Parent.ShopData?.ProductId);
        });
        NormalScroll.RelocateWithSeq(wanted);
    }

    public void OnSrollSliderClick()
    {
        if (ScrollSlider.Value is > SparklesUpTo or < SparklesAgainBelow) SetParticleSystem(ScrollSlider.Value < SparklesAgainBelow);
    }

    public void SetParticleSystem(bool isActive)
    {
        foreach (var row in NormalScroll.Rows<ShopListItemSmall>().Take(SparklingRows)) row.SetParticleSystem(isActive);
    }

    public void OnWithdrawal() =>
        Parent.Root!.ShowGeneralLabelPopup(UI_MESSAGE.ShopWithdrawal, UI_MESSAGE.ShopWithdrawalText, null, E_BUTTONSTYLE.BUTTON_OKONLY);
}
