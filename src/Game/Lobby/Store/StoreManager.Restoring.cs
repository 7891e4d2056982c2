using System.Globalization;

namespace Game.Lobby;

using static ContentsErrorCode;

/// <summary>Purchases that an earlier run has left unfinished. The server grants each only once, so asking again is safe.</summary>
public sealed partial class StoreManager
{
    /// <summary>The server knows of no payment yet. They are asked about at each start, but give way to a new purchase.</summary>
    private readonly HashSet<string> unpaidSoFar = [];

    private bool isRestoreDue = true;

    public void OnLoginPlayer() => isRestoreDue = true;

    /// <summary>Once after each sign-in, when there is a screen to tell of it. A billing service reports its own.</summary>
    public void RestorePurchases()
    {
        if (!isRestoreDue || OfflineProxyConfig.I.Enable || storeLogic is StoreLogic_Android) return;
        isRestoreDue = false;
        unpaidSoFar.Clear();
        var records = StorePendingPurchases.GetJsonPendingKeys().Where(product => product != running && IsBuyerHere(product))
            .Select(StorePendingPurchases.Get).ToList();
        if (records.Exists(record => record.purchaseResult.Success)) ShopDataHelper.Toast(UI_MESSAGE.ShopRecoveryStart);
        records.ForEach(Restore);
    }

    private static string BuyerKey(string marketProductId) => $"Buyer_{marketProductId}";

    private static string Buyer => $"{Cache.Me.Account.AccountId}_{Cache.Me.Account.LastPlayerId}";

    private static void NoteBuyer(string marketProductId)
    {
        Preferences.Set(BuyerKey(marketProductId), Buyer);
        Preferences.Save();
    }

    /// <summary>In another's name the server would refuse the purchase, and that would be the end of it.</summary>
    private static bool IsBuyerHere(string marketProductId) => Preferences.Text(BuyerKey(marketProductId), Buyer) == Buyer;

    private void Restore(PendingPurchaseData record)
    {
        var kept = record.purchaseResult;
        var param = new PurchaseParam(record.productId, kept.PriceString, kept.CurrencyCode, record.transactionId, kept.Receipt, "");
        if (!long.TryParse(kept.Payload, out var tid)) StorePendingPurchases.Remove(record.productId);
        else if (kept.Success && double.TryParse(kept.PriceString, CultureInfo.InvariantCulture, out _))
            ConfirmPurchase(param, record, isRestoreMode: true);
        else AskWhetherPaid(param, tid);
    }

    /// <summary>The program has ended while the store was open. Whether money was taken, only the server has heard.</summary>
    private void AskWhetherPaid(PurchaseParam param, long tid) =>
        LobbyRequest.Marking.Send<ShopResult>(end => Rpc.I.IapRpc.QueryThirdPartyIap(tid, end), (result, failure) =>
        {
            if (!this || StorePendingPurchases.Get(param.marketProductId).purchaseResult.Payload != $"{tid}") return;
            var refusal = (failure as Orin2Exception)?.ErrorCode;
            if (failure is null) Deliver(param, result!);
            else if (refusal is IapAlreadyProviedProduct or IapInvalidTransaction or IapCanceled or IapErrorButFinish)
                StorePendingPurchases.Remove(param.marketProductId);
            else if (refusal is not null) unpaidSoFar.Add(param.marketProductId);
        });

    private void PendingListCheck(Dictionary<string, PurchaseParam> unfinished)
    {
        if (unfinished.Count > 0) ShopDataHelper.Toast(UI_MESSAGE.ShopRecoveryStart);
        foreach (var product in StorePendingPurchases.GetJsonPendingKeys())
            if (product != running && !unfinished.ContainsKey(product)) StorePendingPurchases.Remove(product);
    }
}
