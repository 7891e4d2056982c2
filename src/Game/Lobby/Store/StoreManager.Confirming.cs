/*
 * Takes a paid purchase to the server and, by the answer, closes it at the store, asks again, or
 * leaves it written down. ConfirmPurchase builds the receipt and requestConfirm sends it; a
 * success goes to Deliver, a failure to IAPExceptionPopup. Closing runs through
 * CallFinishTransaction, which notes the outcome in FinishConfirm for ConsumeSucceed to read when
 * the store replies. While the server still waits for the store, confirmPending hands the request
 * to OnFrame, which sends it again.
 */
using System.Globalization;

namespace Game.Lobby;

using static ContentsErrorCode;
using static StoreMessages;

/// <summary>From the payment to the goods. A purchase stays written down until the server has given its last word on it.</summary>
public sealed partial class StoreManager
{
    /// <summary>
    /// Success must stay the zero value: ConsumeSucceed gets it for a product without an entry in
    /// FinishConfirm.
    /// </summary>
    public enum eFinishConfirmType { Success, PayloadNullorEmpty, ErrorButFinish, ErrorVerify }

    /// <summary>
    /// The first request goes out at count 0, and wait answers at counts 0 to 4 each cause another,
    /// so the sixth such answer brings the question. If the player agrees, OnFrame raises the count
    /// to 1 before sending, so the next question comes after five.
    /// </summary>
    private const int RetriesBeforeAsking = 5, WaitToastMillis = 2000;

    /// <summary>How each purchase has ended that the store is still closing.</summary>
    private readonly Dictionary<string, eFinishConfirmType> FinishConfirm = [];

    private int confirmRetryCount;
    /// <summary>To be sent again in the next frame.</summary>
    private (PurchaseParam Param, Receipt Receipt)? confirmPending;

    protected override void OnFrame()
    {
        if (confirmPending is not var (param, receipt)) return;
        // Cleared before sending, so that one wait answer causes one request and not one in each
        // frame.
        confirmPending = null;
        confirmRetryCount++;
        requestConfirm(param, receipt, isRestoreMode: false);
    }

    private void ConfirmPurchase(PurchaseParam param, PendingPurchaseData record, bool isRestoreMode)
    {
        var (product, payload) = (param.marketProductId, record.purchaseResult.Payload);
        // Noted before the server answers, so that PurchaseSucceed drops a second report with the
        // same id.
        _alreadyProcessedTransactions[product] = param.transactionId;
        if (product == "")
        {
            CallFinishTransaction(param, eFinishConfirmType.Success);
            return;
        }

        var receipt = new Receipt
        {
            IsComplete = true, MarketCode = MarketCode,
            AccountId = Cache.Me.Account.AccountId, PlayerId = Cache.Me.SelectedPlayer!.PlayerId,
            ProductId = GetProductId(product), Currency = param.currencyCode ?? "", Receipt_ = param.receipt ?? "",
            Signature = param.signature ?? "",
        };
        try
        {
            // A missing price becomes an empty text and throws, as does one with a currency sign
            // such as $4.99. An empty payload leaves TransactionId at its default.
            receipt.Price = double.Parse(param.price ?? "", CultureInfo.InvariantCulture);
            if (!string.IsNullOrEmpty(payload)) receipt.TransactionId = long.Parse(payload);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            ShowUnconfirmed(product, e);
            return;
        }
        if (!isRestoreMode) confirmRetryCount = 0;
        requestConfirm(param, receipt, isRestoreMode);
    }

    private void requestConfirm(PurchaseParam param, Receipt receipt, bool isRestoreMode) =>
        LobbyRequest.Marking.Send<ShopResult>(end => Rpc.I.IapRpc.ConfirmTransaction(receipt, end), (result, failure) =>
        {
            if (!this) return;
            if (failure is null) Deliver(param, receipt.TransactionId, result!);
            else IAPExceptionPopup(failure, param, receipt, isRestoreMode);
        });

    private void Deliver(PurchaseParam param, long tid, ShopResult result)
    {
        // Read before closing: if the store replies within that call, ConsumeSucceed clears
        // running and the comparison would fail.
        var completed = running == param.marketProductId ? BuySuccessCallback : null;
        CallFinishTransaction(param, eFinishConfirmType.Success);
        AnalyticsUtil.OnChargeSuccess(
            $"{tid}", ProductInfoList.Find(sold => sold.marketProductId == param.marketProductId));
        ShopDataHelper.TakeTable(result.Table);
        PassCollectionTab.Instance.OrNull()?.RefreshData(result.Table, GetProductId(param.marketProductId));
        completed?.Invoke();
    }

    private void IAPExceptionPopup(Exception failure, PurchaseParam param, Receipt receipt, bool isRestoreMode)
    {
        // The isRestoreMode guard covers only its own line of codes: a refused receipt is closed
        // without a text in a restore, and with an error text after a live purchase. A failure
        // that is no Orin2Exception falls to null, which keeps the record.
        switch ((failure as Orin2Exception)?.ErrorCode)
        {
            case IapAlreadyProviedProduct:
                CallFinishTransaction(param, eFinishConfirmType.Success);
                break;
            case IapErrorButFinish:
            case IapInvalidTransaction or IapNotVerifiedReceipt or IapCanceled when isRestoreMode:
                CallFinishTransaction(param, eFinishConfirmType.ErrorButFinish);
                break;
            case IapInvalidTransaction or IapNotVerifiedReceipt:
                CallFinishTransaction(param, eFinishConfirmType.PayloadNullorEmpty);
                break;
            case IapCanceled:
                // Record and store transaction stay open here; a later restore that gets the same
                // code closes both.
                FinishProgress(param.marketProductId);
                ShowErrorPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ToastPopup_Cancel));
                break;
            case IapWaitStoreResponse:
                if (!isRestoreMode) WaitForStore(param, receipt);
                break;
            case null:
                ShowUnconfirmed(param.marketProductId, failure);
                break;
            default:
                ErrorSetting(param.marketProductId, failure);
                break;
        }
    }

    private void ShowUnconfirmed(string marketProductId, Exception failure)
    {
        FinishProgress(marketProductId);
        ShowErrorPopup($"{TextOf(IapNotVerifiedReceipt)}\n{UIHelper.GetLocalSwitchUI(UI_MESSAGE.PurchaseNextStart)}",
            () => RpcExceptionHandling.ShowCommonPopup(failure));
    }

    /// <summary>Who will wait no longer, however he leaves the question, gets his goods after the next start.</summary>
    private void WaitForStore(PurchaseParam param, Receipt receipt)
    {
        if (confirmRetryCount < RetriesBeforeAsking)
        {
            SimpleToastPopup.CreateSimpleToastPopup(TextOf(IapWaitStoreResponse), null, WaitToastMillis);
            confirmPending = (param, receipt);
            return;
        }
        FinishProgress(param.marketProductId);
        Ask(TextOf(IapAskWaiting), () =>
        {
            StartProgress(param.marketProductId);
            (confirmRetryCount, confirmPending) = (0, (param, receipt));
        });
    }

    private void CallFinishTransaction(PurchaseParam param, eFinishConfirmType type)
    {
        // The outcome must be in place before FinishTransaction, since ConsumeSucceed chooses its
        // text by it.
        FinishConfirm[param.marketProductId] = type;
        storeLogic.FinishTransaction(param);
        StorePendingPurchases.Remove(param.marketProductId);
    }

    private void ConsumeSucceed(PurchaseParam param)
    {
        LobbyTopHud.Refresh();
        FinishConfirm.Remove(param.marketProductId, out var type);
        if (type == eFinishConfirmType.PayloadNullorEmpty) ShowErrorPopup($"{TextOf(IapNotVerifiedReceipt)}\ntransaction Null or Empty");
        else if (type != eFinishConfirmType.ErrorButFinish) SimpleToastPopup.Tell(UI_MESSAGE.BuyResultPopup_02);
        FinishProgress(param.marketProductId);
    }

    private void ConsumeFailed(string error)
    {
        ShowStoreError(0);
        // The error names no product, so the running one is released only if it was already being
        // closed.
        if (running is not null && FinishConfirm.Remove(running)) FinishProgress(running);
    }
}
