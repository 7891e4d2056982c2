using System.Text.Json;

namespace Game.Lobby;

using Ledger = Dictionary<string, Dictionary<string, PurchaseParam>>;

/// <summary>Payments by player and product, in a file of its own. Purchases rely on <see cref="PendingPurchases"/> instead.</summary>
public sealed partial class StoreLogic_Sarv
{
    private static string LedgerPath => Path.Combine(Files.Data, "exciteDummy.bin");

    public static Ledger getAllPendingTransactions()
    {
        try
        {
            return JsonSerializer.Deserialize<Ledger>(File.ReadAllText(LedgerPath)) ?? [];
        }
        catch (Exception e) when (PendingPurchases.IsFileFault(e))
        {
            return [];
        }
    }

    public static void addPendingTransaction(PurchaseParam param)
    {
        var (all, player) = (getAllPendingTransactions(), $"{Cache.Me.Account.LastPlayerId}");
        (all[player] = all.GetValueOrDefault(player) ?? [])[param.marketProductId] = param;
        try
        {
            Files.WriteWhole(LedgerPath, JsonSerializer.Serialize(all));
        }
        catch (Exception e) when (PendingPurchases.IsFileFault(e))
        {
            EngineLog.Write(LogKind.Warning, $"{LedgerPath} cannot be written: {e.Message}");
        }
    }
}
