namespace Game.Lobby;

/// <summary>Sells the premium pass for real money, and shows the season's box and frame, which lie on its track.</summary>
public sealed class PassCollectionTab : BaseTab
{
    /// <summary>The first pass, the full one, and the step from the first to the full.</summary>
    public const int S68ProductId = 592, S128ProductId = 593, S60ProductId = 595;

    private static readonly Vec2 TipOffset = new(-60, 0);

    /// <summary>Of the first pass and of the full one: the button, its price, and what stands in its place.</summary>
    public SceneObject[] ButtonPossible = [];
    public Label[] LabelObjInfo = [], ButtonImPossible = [];

    /// <summary>The offer to those who have the first pass: its button, its price, and the full price beside it.</summary>
    public SceneObject PriceDifferenceInfo;
    public Label DiffLabel, FullPriceLabel;

    public Picture BoxIcon, FrameIcon;
    public Label BoxLabel, FrameLabel;
    public SceneObject[] ClickInfoBtnObj = [];
    public TipsDialog Tip;

    private readonly string[] tips = ["", ""];

    public static PassCollectionTab? Instance => Live<PassCollectionTab>.Instance;
    public static bool IsAlive => Instance != null;

    private PassForm passForm => (PassForm)parentForm!;

    public override void Show()
    {
        base.Show();
        Live<PassCollectionTab>.Set(this);
        passForm.RefreshPassInfo(UpdateData);
    }

    public override void UpdateData()
    {
        tips[0] = ShowItem(passForm.Track.Season?.Boxitemid, BoxIcon, BoxLabel);
        tips[1] = ShowItem(passForm.Track.Season?.Frameitemid, FrameIcon, FrameLabel);
        UpdatePassData();
        ShopDataHelper.OnRequestIapInfo(UpdatePassData);
    }

    public override void Hide()
    {
        base.Hide();
        CloseDetailInfo();
        Live<PassCollectionTab>.Release(this);
    }

    /// <param name="productId">What has just been bought; 0: nothing, so the server need not be asked.</param>
    public void RefreshData(ShopTable? table, int productId)
    {
        if (productId == 0) UpdatePassData();
        else passForm.RequestRewardList(UpdatePassData);
    }

    public void Buy68() => OnBuy(S68ProductId);
    public void Buy128() => OnBuy(S128ProductId);
    public void Buy60() => OnBuy(S60ProductId);

    public void ClickDetailInfo(int item) => Tip.Init(tips[item], ClickInfoBtnObj[item], TipOffset);
    public void CloseDetailInfo() => Tip.ClickInfoClose();

    /// <summary>Answers its description.</summary>
    private static string ShowItem(int? itemId, Picture icon, Label name)
    {
        if (l_Item.Find(itemId ?? 0) is not { } item) return "";
        var texts = ItemMessage.GetItemMessage(item.Id);
        UIHelper.ShowImage(icon, BaseItem.PictureOf(item));
        name.Text = texts.Name;
        return texts.Desc;
    }

    private static bool IsSold(int productId) => l_Product.Find(productId) is { } product && ShopDataHelper.IsSoldHere(product);

    private void OnBuy(int productId)
    {
        CloseDetailInfo();
        ShopDataHelper.BuyByIapAndOther(l_Product.Find(productId), null, null);
    }

    private void UpdatePassData()
    {
        if (!this) return;
        var bought = passForm.Track.Bought;
        var offersUpgrade = bought == PassTrack.FirstPass && IsSold(S60ProductId);
        PriceDifferenceInfo.IsActive = offersUpgrade;
        foreach (var (i, product) in new[] { S68ProductId, S128ProductId }.Index())
        {
            var isOffered = bought == PassTrack.NoPass && IsSold(product);
            ButtonPossible[i].IsActive = isOffered;
            ButtonImPossible[i].Transform.Parent!.Owner.IsActive = !isOffered && !(offersUpgrade && product == S128ProductId);
            ButtonImPossible[i].Text = UIHelper.GetLocalSwitchUI(bought > i ? UI_MESSAGE.PassOwned : UI_MESSAGE.PassNotSold);
            if (isOffered) LabelObjInfo[i].Text = ShopDataHelper.GetProductPrice(product);
        }
        if (offersUpgrade) set_IapPrice_60();
    }

    private void set_IapPrice_60()
    {
        DiffLabel.Text = ShopDataHelper.GetProductPrice(S60ProductId);
        FullPriceLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassFullPrice, ShopDataHelper.GetProductPrice(S128ProductId));
    }
}
