namespace Game.Lobby;

/// <summary>What came out of a box: the box bursts, the cards are turned one by one, and then all lie side by side.</summary>
public sealed partial class ShopGatchyaPopup : BaseDialog
{
    public SceneObject RetryButtonObj, OkButtonObj, SkipBtnObj, _checkObject;
    public PriceView RetryPrice;

    private List<vt_PlayerItem> _ResultList = [];
    private l_Product? _ReTryProductData;
    private Action? CloseCallback;
    private bool isClosePossible;

    public override EPopUpType Type => EPopUpType.ShopGatchyaPopup;

    /// <summary>Opens the dialog. With no things, or no place to show them, <paramref name="onClose"/> runs at once.</summary>
    public static void Reveal(List<vt_PlayerItem>? items, int boxItemId, Action? onClose, l_Product? buyAgain = null)
    {
        var popup = items is { Count: > 0 } ? Open<ShopGatchyaPopup>(EPopUpType.ShopGatchyaPopup) : null;
        if (popup) popup.OnInit(items!, boxItemId, buyAgain, onClose);
        else onClose?.Invoke();
    }

    public override void Show()
    {
        base.Show();
        (_CardIndex, isClosePossible) = (0, false);
        CardEffect.animation.Owner.IsActive = SingleResult.Parent.IsActive = ManyResult.Parent.IsActive = false;
        RetryButtonObj.IsActive = OkButtonObj.IsActive = false;
        _checkObject.IsActive = !CanPlayAnim(Type);
    }

    /// <param name="closeCallback">None: the bag is fetched again.</param>
    public void OnInit(List<vt_PlayerItem> resultList, int boxItemId, l_Product? retryProductData, Action? closeCallback)
    {
        (_ResultList, _ReTryProductData) = (resultList, retryProductData);
        CloseCallback = closeCallback ?? (() => InventoryRpcHelper.GetInventoryItem());
        PlayCutScene(boxItemId);
    }

    public void ClickBg()
    {
        if (isClosePossible) OnClose();
        else if (CardEffect.animation.Owner.IsActive) OnNext();
    }

    public void OnCheckPlayAnim()
    {
        SetNotPlayAnim(Type, CanPlayAnim(Type));
        _checkObject.IsActive = !CanPlayAnim(Type);
    }

    /// <summary>Closes first: the answer may come at once, and opens the next dialog of this kind.</summary>
    public void OnReBuy()
    {
        if (!IsShow || _ReTryProductData is null || rootMain!.CheckInventoryFull()) return;
        OnClose();
        ShopDataHelper.RequestBuy(_ReTryProductData);
    }

    public void OnCustomClose() => OnBack();

    public override void OnBack()
    {
        if (isClosePossible) base.OnBack();
    }

    public override void OnClose()
    {
        base.OnClose();
        RunOnce(ref CloseCallback);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (ManyCutScene) ManyCutScene.Owner.Destroy();
    }

    private void ShowEndButtons()
    {
        isClosePossible = true;
        var again = _ReTryProductData is { MoneyType: not ItemSubCategory.None } product ? product : null;
        (RetryButtonObj.IsActive, OkButtonObj.IsActive) = (again is not null, again is null);
        if (again is not null) RetryPrice.Show(again.MoneyType, ShopDataHelper.PriceOf(again, RequestProductDisplays(again.ProductId)));
    }
}
