using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Login;

/// <summary>
/// Tells a service for statistics who plays, what is bought and what happens. No desktop has such a service: nothing leaves the computer.
/// </summary>
public sealed class AnalyticsUtil : Component
{
    private const string AppId = "Rw7qTmB2vHsNcLd9Ke";
    private const int Hundredths = 100;

    /// <summary>What a store is called in the statistics, by the name of the package that it sells.</summary>
    private static readonly Dictionary<string, string> channels = new()
    {
        ["com.sarvi.pqlm"] = "taptap", ["com.sarvi.pqlm3.vivo"] = "vivo", ["com.qel.orin2.global.aligames"] = "uc",
        ["com.sarvi.pqlm.mi"] = "xiaomi", ["com.sarvi.pqlm.m4399"] = "4399", ["oppo.golbal.nearme.gamecenter"] = "oppo",
        ["com.appmarket.pqlm.huawei"] = "huawei", ["com.tencent.tmgp.sarvi.pqlm3"] = "tencent",
    };

    /// <summary>For any other package.</summary>
    public string channel = "taptap";

    internal static INativePort? Service { get; set; }

    public static void SetUser(string userId) => Tell("SetUser", userId);
    public static void ClearUser() => Tell("ClearUser");
    public static void SetName(string name) => Tell("SetName", name);
    public static void SetLevel(int level) => Tell("SetLevel", level);
    public static void SetServer(string server) => Tell("SetServer", server);

    /// <summary>Something was bought for the game's own money.</summary>
    public static void TrackEvent(string item, int itemNum, float price) =>
        Track(item, new() { ["#item"] = item, ["#itemNum"] = itemNum, ["#price"] = price });

    public static void TrackEvent(string name, float amount) => Track(name, new() { ["#amount"] = amount });

    /// <summary>Of what the player was given, gold bars count.</summary>
    public static void TrackEvent(string name, List<vt_PlayerItem>? rewards)
    {
        foreach (var item in rewards ?? [])
            if (l_Item.Find(item.ItemId)?.SubCategory == ItemSubCategory.Goldbar) TrackEvent(name, (float)item.Count);
    }

    public static void TrackEvent(string name) => Track(name, new() { ["#state"] = 1 });

    /// <summary>The server has confirmed a payment. A price that is no whole number counts as 0.</summary>
    public static void OnChargeSuccess(string orderId, ProductInfo? product)
    {
        if (product is null) return;
        var sold = l_ProductStore.List.FirstOrDefault(row => row.MarketPid == product.marketProductId);
        int.TryParse(sold?.DefaultPrice, CultureInfo.InvariantCulture, out var price);
        Tell("OnChargeSuccess", orderId, product.title, (long)price * Hundredths, product.priceCurrencyCode, "Sarvi",
            new JsonObject { ["on_sell"] = true }.ToJsonString());
    }

    internal string ChannelOf(string package) => channels.GetValueOrDefault(package, channel);

    protected override void OnCreated() => Tell("Init", AppId, ChannelOf(AppConfig.CNST_APP_BUNDLE_ID), AppConfig.GetBundleVersion(), true);

    private static void Track(string name, JsonObject properties) => Tell("TrackEvent", "#" + name, properties.ToJsonString());

    /// <summary>The game goes on whatever becomes of its statistics.</summary>
    private static void Tell(string method, params object[] arguments)
    {
        try
        {
            Service?.Call(method, arguments);
        }
        catch (Exception e)
        {
            EngineLog.Write(LogKind.Warning, $"The statistics did not take '{method}': {e.Message}");
        }
    }
}
