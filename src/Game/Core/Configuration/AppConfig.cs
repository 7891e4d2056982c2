using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Core;

/// <summary>The store through which a product is sold.</summary>
public enum StoreType
{
    Sarv = 16,
}

/// <summary>What this build is, and the addresses that it asks.</summary>
public static partial class AppConfig
{
    public const int BuildVersion = 1;
    public const bool IsChinaBuild = true;
    public const MarketType GameMarketType = MarketType.AndroidChina;
    public const MarketType QelServicePlatform = MarketType.AndroidChina;
    public const StoreType CurrentStoreType = StoreType.Sarv;
    public const OSType CurrentOsType = OSType.Android;
    /// <summary>The folder of this build on the content server.</summary>
    public const string TargetOs = Device.Platform;
    public const string APP_BUNDLE_ID_PLAYSTORE_CHINA = "com.qel.orin2.gl.cn";
    public const string APP_BUNDLE_ID_PLAYSTORE_UYGHUR = "com.sarvi.pqlm.xb";
    public const string StorePriceString = "{1} {0}";

    private const int APP_CHINASSN = 1010;

    private static readonly JsonSerializerOptions Compact =
        new() { IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    private static string? _codeVersion;

    /// <summary>What the server directory is asked with.</summary>
    private sealed class ServerInfo
    {
        public string? bundle_id;
        public byte market_type;
        public string? version;
    }

    /// <summary>The game's number at the web services.</summary>
    public static int APP_SSN => APP_CHINASSN;
    public static string CNST_APP_BUNDLE_ID => APP_BUNDLE_ID_PLAYSTORE_CHINA;
    public static bool IsUyghur => CNST_APP_BUNDLE_ID == APP_BUNDLE_ID_PLAYSTORE_UYGHUR;
    public static int ServicePlatformByOS => (int)MarketType.Google;

    /// <summary>The version of the program, "1.0.0".</summary>
    public static string GetBundleVersion() => Assembly.GetExecutingAssembly().GetName().Version!.ToString(3);
    public static string GetZARNBundleVersion() => GetBundleVersion();

    /// <summary>Empty until <see cref="DisplayVersion"/> was asked.</summary>
    public static string CodeVersion => _codeVersion ?? "";

    /// <summary>The given version with the build's own mark, "1.0.3(r52)".</summary>
    public static string DisplayVersion(string tag)
    {
        _codeVersion ??= ReadCodeVersion();
        return $"{tag}({CodeVersion})";
    }

    public static byte[] GetZARNPostData() => JsonSerializer.SerializeToUtf8Bytes(
        new ServerInfo { bundle_id = CNST_APP_BUNDLE_ID, market_type = (byte)MarketType.Google, version = GetZARNBundleVersion() },
        Compact);

    private static string? ReadCodeVersion()
    {
        var file = BuiltIn.Load<TextFile>("envconfig");
        if (file == null) return null;
        try
        {
            return JsonDocument.Parse(file.Text).RootElement.GetProperty("codeuiid").ToString();
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return "";
        }
    }
}
