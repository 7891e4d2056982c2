using System.Text.Json;

namespace Game.Lobby;

/// <summary>
/// The purchases that were begun and not finished, one for each product at most. Every change is on the disk when the call returns, so
/// that what was paid outlives the program.
/// </summary>
public sealed class PendingPurchases
{
    /// <summary>Room for the receipt is taken before the payment, so that a full disk shows while nothing is lost.</summary>
    public const int CapacityToReserve = 10240;

    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    private readonly OrderedDictionary<string, PendingPurchaseData> _PendingPurchases = [];

    public PendingPurchases() => Load();

    public static string DataPath => Path.Combine(Files.Data, "PendingPurchaseData.dat");
    /// <summary>The file before the change, while that is being written.</summary>
    public static string BackupDataPath => DataPath + ".bak";

    public static string GetZeroPadding(int length) => new('0', length);

    public List<string> GetJsonPendingKeys() => [.. _PendingPurchases.Keys];

    public bool IsAlreadyhaveProductId(string productId) => _PendingPurchases.ContainsKey(productId);

    /// <summary>The kept record itself, or else a new one that is not kept.</summary>
    public PendingPurchaseData Get(string productId) => _PendingPurchases.GetValueOrDefault(productId) ?? new() { productId = productId };

    /// <summary>Before the payment. A purchase that cannot be saved is not kept either.</summary>
    public bool Set(string productId, string payload)
    {
        var isNew = !IsAlreadyhaveProductId(productId);
        var record = Get(productId);
        record.purchaseResult.Payload = payload;
        record.purchaseResult.Receipt = GetZeroPadding(CapacityToReserve);
        record.transactionId = "";
        if (Set(productId, record)) return true;
        if (isNew) _PendingPurchases.Remove(productId);
        return false;
    }

    public bool Set(string productId, PendingPurchaseData record)
    {
        _PendingPurchases[productId] = record;
        return Save();
    }

    public bool Rename(string productId, string name)
    {
        var record = Get(productId);
        _PendingPurchases.Remove(productId);
        record.productId = name;
        return Set(name, record);
    }

    public void Remove(string productId)
    {
        _PendingPurchases.Remove(productId);
        if (!Save()) StoreMessages.ShowNotSaved(UI_MESSAGE.PurchaseNotSaved, "CashBuyErrorSavingFile");
    }

    public void RemoveAll()
    {
        _PendingPurchases.Clear();
        Save();
    }

    /// <summary>A damaged file is put aside, since it may be the only proof of a payment. Without a sound file the backup counts.</summary>
    public void Load()
    {
        if (Read(DataPath) is { } records)
        {
            Take(records);
            return;
        }
        if (File.Exists(DataPath)) Try(() => File.Move(DataPath, DataPath + ".damaged", true));
        Recover();
    }

    /// <summary>After a failure the file is as it was before.</summary>
    public bool Save()
    {
        var isSaved = Try(() =>
        {
            if (File.Exists(DataPath)) File.Move(DataPath, BackupDataPath, true);
            if (_PendingPurchases.Count > 0) Files.WriteWhole(DataPath, JsonSerializer.Serialize(_PendingPurchases.Values, Fields));
            File.Delete(BackupDataPath);
        });
        if (!isSaved) Recover();
        return isSaved;
    }

    /// <summary>Goes back to the backup, if that holds anything.</summary>
    public void Recover()
    {
        if (!File.Exists(BackupDataPath)) return;
        if (Read(BackupDataPath) is not { Count: > 0 } records) Try(() => File.Delete(BackupDataPath));
        else if (Try(() => File.Move(BackupDataPath, DataPath, true))) Take(records);
    }

    internal static bool IsFileFault(Exception e) => e is IOException or UnauthorizedAccessException or JsonException;

    /// <summary>None when the file is missing or damaged.</summary>
    private static List<PendingPurchaseData?>? Read(string path)
    {
        List<PendingPurchaseData?>? records = null;
        if (File.Exists(path))
            Try(() => records = File.ReadAllText(path) is { Length: > 0 } text
                ? JsonSerializer.Deserialize<List<PendingPurchaseData?>>(text, Fields) ?? []
                : []);
        return records;
    }

    private static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e) when (IsFileFault(e))
        {
            EngineLog.Write(LogKind.Warning, $"The list of unfinished purchases: {e.Message}");
            return false;
        }
    }

    private void Take(List<PendingPurchaseData?> records)
    {
        _PendingPurchases.Clear();
        foreach (var record in records)
            if (record is { productId.Length: > 0 }) _PendingPurchases[record.productId] = record;
    }
}
