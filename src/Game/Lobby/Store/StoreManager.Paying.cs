namespace Game.Lobby;

using static PacketHolder._PACKET_TYPE_;
using static StoreMessages;

/// <summary>From the press to the store's answer.</summary>
public sealed partial class StoreManager
{
    /// <summary>For each product, the store's id of the last payment that went to the server: a store may tell of one twice.</summary>
    private readonly Dictionary<string, string?> _alreadyProcessedTransactions = [];

    /// <summary>What the player is waiting for. Purchases of an earlier run are completed beside it.</summary>
    private string? running;
    private Action? BuySuccessCallback;

    public bool IsProgress => running is not null;

    private static string MarketCode => $"{AppConfig.CurrentStoreType}";

    /// <param name="callback">Runs when the server has confirmed this purchase, and never for another.</param>
    public void RequestBuy(string marketProductId, Action? callback)
    {
        if (!IsReady || !storeLogic.CanBuy(marketProductId)) return;
        if (IsProgress || PacketHolder.I.isPacketSend(IAP_ISSUETRANSACTIONID))
        {
            SimpleToastPopup.Tell(UI_MESSAGE.ShopPurchaeLoading);
        }
        else if (StorePendingPurchases.IsAlreadyhaveProductId(marketProductId) && !CanGiveWay(marketProductId))
        {
            ShowErrorPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopAlreadyPurchase));
        }
        else
        {
            StartProgress(marketProductId);
            BuySuccessCallback = callback;
            RequestIssueTransactionId(marketProductId);
        }
    }

    private void StartProgress(string marketProductId)
    {
        running = marketProductId;
        UIManager.I.ShowLoadingView(false);
    }

    /// <summary>Does nothing for a purchase that nobody waits for.</summary>
    private void FinishProgress(string marketProductId)
    {
        if (running != marketProductId) return;
        running = null;
        UIManager.I.HideLoadingView();
    }

    private void ErrorSetting(string marketProductId, Exception failure)
    {
        FinishProgress(marketProductId);
        RpcExceptionHandling.ShowCommonPopup(failure);
    }

    private void RequestIssueTransactionId(string marketProductId)
    {
        var token = SocialManager.I.GetChinaLoginData()?.token ?? "";
        LobbyRequest.Plain.OneOf(IAP_ISSUETRANSACTIONID).Send<IapMaterial>(
            end => Rpc.I.IapRpc.IssueIapMaterialEx(MarketCode, GetProductId(marketProductId), marketProductId, token, end),
            (order, failure) =>
            {
                if (!this) return;
                if (failure is null) IssueTransactionIdCallback(marketProductId, $"{order!.Tid}", order.ExtraData);
                else ErrorSetting(marketProductId, failure);
            });
    }

    /// <summary>The store is asked for nothing that is not written down.</summary>
    private void IssueTransactionIdCallback(string marketProductId, string payload, string? extraData)
    {
        if (MakeRoom(marketProductId) && StorePendingPurchases.Set(marketProductId, payload))
        {
            NoteBuyer(marketProductId, Buyer);
            storeLogic.Purchase(marketProductId, payload, extraData);
            return;
        }
        FinishProgress(marketProductId);
        ShowNotSaved(UI_MESSAGE.PurchaseNotBegun, "CashBuyErrorSavingFile");
    }

    private void PurchaseSucceed(PurchaseParam param, bool isRestoreMode)
    {
        var (product, hasId) = (param.marketProductId, !string.IsNullOrEmpty(param.transactionId));
        if (hasId && _alreadyProcessedTransactions.GetValueOrDefault(product) == param.transactionId) return;
        var record = StorePendingPurchases.Get(product);
        record.transactionId = param.transactionId;
        record.purchaseResult = record.purchaseResult with
        {
            Success = true,
            Receipt = param.receipt,
            PayType = hasId ? "C" : "P",
            CurrencyCode = param.currencyCode,
            PriceString = param.price,
        };
        if (!StorePendingPurchases.Set(product, record)) ShowNotSaved(UI_MESSAGE.PurchaseNotSaved, "CashBuyErrorSavingFileGotoCs");
        if (IsBuyerHere(product)) ConfirmPurchase(param, record, isRestoreMode);
        else FinishProgress(product);
    }

    private void PurchaseFailed(string marketProductId, string error, int code)
    {
        // What was paid stays written down, whatever the store says afterwards.
        if (!StorePendingPurchases.Get(marketProductId).purchaseResult.Success) StorePendingPurchases.Remove(marketProductId);
        EngineLog.Write(LogKind.Message, $"{marketProductId} was not bought: {error} ({code})");
        ShowStoreError(code);
        FinishProgress(marketProductId);
    }

    private void PurchaseCancel(string marketProductId) => PurchaseFailed(marketProductId, "cancelled", (int)eErrorCode.UserCancle);
}
