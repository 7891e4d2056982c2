using System.Globalization;

namespace Game.Lobby;

using static ContentsErrorCode;

/// <summary>Purchases that an earlier run has left unfinished. The server grants each only once, so asking again is safe.</summary>
public sealed partial class StoreManager
{
    private bool isRestoreDue = true;

    public void OnLoginPlayer() => isRestoreDue = true;

    /// <summary>Once after each sign-in, when there is a screen to tell of it. A billing service reports its own.</summary>
    public void RestorePurchases()
    {
        if (!isRestoreDue || OfflineProxyConfig.I.Enable || storeLogic is StoreLogic_Android) return;
        isRestoreDue = false;
        var records = StorePendingPurchases.GetJsonPendingKeys().Where(product => product != running && IsBuyerHere(product))
            .Select(StorePendingPurchases.Get).ToList();
        if (records.Exists(record => record.purchaseResult.Success)) SimpleToastPopup.Tell(UI_MESSAGE.ShopRecoveryStart);
        records.ForEach(Restore);
    }

    /// <summary>Names with a dot belong to the texts of notices, which a server chooses.</summary>
    private static string BuyerKey(string marketProductId) => $"Buyer_{marketProductId.Replace('.', '_')}";

    private static string Buyer => $"{Cache.Me.Account.AccountId}_{Cache.Me.Account.LastPlayerId}";

    private static void NoteBuyer(string marketProductId, string buyer)
    {
        Preferences.Set(BuyerKey(marketProductId), buyer);
        Preferences.Save();
    }

    /// <summary>In another's name the server would refuse the purchase, and that would be the end of it.</summary>
    private static bool IsBuyerHere(string marketProductId) => Cache.Me.SelectedPlayer is not null && BuyerOf(marketProductId) == Buyer;

    private static string BuyerOf(string marketProductId) => Preferences.Text(BuyerKey(marketProductId), Buyer);

    /// <summary>An order of which no payment is known hinders no new one. A billing service settles its orders itself.</summary>
    private bool CanGiveWay(string marketProductId) =>
        storeLogic is not StoreLogic_Android && !StorePendingPurchases.Get(marketProductId).purchaseResult.Success;

    /// <summary>The earlier order may yet turn out paid: it is kept under a name of its own, and asked about at each start.</summary>
    private bool MakeRoom(string marketProductId)
    {
        if (!StorePendingPurchases.IsAlreadyhaveProductId(marketProductId)) return true;
        var aside = $"{marketProductId}#{StorePendingPurchases.Get(marketProductId).purchaseResult.Payload}";
        NoteBuyer(aside, BuyerOf(marketProductId));
        return StorePendingPurchases.Rename(marketProductId, aside);
    }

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
            if (failure is null) Deliver(param, tid, result!);
            else if (refusal is IapAlreadyProviedProduct or IapInvalidTransaction or IapCanceled or IapErrorButFinish)
                StorePendingPurchases.Remove(param.marketProductId);
        });

    private void PendingListCheck(Dictionary<string, PurchaseParam> unfinished)
    {
        if (unfinished.Count > 0) SimpleToastPopup.Tell(UI_MESSAGE.ShopRecoveryStart);
        foreach (var product in StorePendingPurchases.GetJsonPendingKeys())
            if (product != running && !unfinished.ContainsKey(product)) StorePendingPurchases.Remove(product);
    }
}
