namespace Game.Login;

/// <summary>What the game asks of the device that it runs on. Where the device cannot be reached, nothing happens.</summary>
public static class AndroidHelper
{
    /// <summary>The version of a phone's system from which on permissions are asked for while the game runs.</summary>
    private const int AsksPermissions = 23;
    private const int PermissionRequest = 1;

    private static readonly string[] permissions = ["android.permission.ACCESS_FINE_LOCATION", "android.permission.READ_EXTERNAL_STORAGE"];

    private static bool isInitialized;
    private static int SDKVersion;

    /// <summary>Another one is greeted anew.</summary>
    internal static INativePort Port { get; set => (field, isInitialized, SDKVersion) = (value, false, 0); } = new DesktopDevice();

    /// <summary>The device is greeted once, and only that first call can fail.</summary>
    public static bool Initialize()
    {
        if (isInitialized) return true;
        isInitialized = true;
        try
        {
            Port.Call("Initialize");
            return true;
        }
        catch (Exception e)
        {
            EngineLog.Write(LogKind.Warning, $"The device's services cannot be reached: {e.Message}");
            return false;
        }
    }

    /// <summary>"KR" and its like.</summary>
    public static string GetPhoneLocale() => Device.Locale.Split('_', '-') is [_, var country, ..] ? country.ToUpperInvariant() : "";

    /// <summary>"KO" and its like; Chinese by its script, "ZH_CN" or "ZH_TW".</summary>
    public static string GetPhoneLanguage() =>
        Device.Locale.Split('_', '-')[0].ToUpperInvariant() is var language && language != "ZH" ? language
        : GetPhoneLocale() is "TW" or "HK" or "MO" or "HANT" ? "ZH_TW" : "ZH_CN";

    public static string GetTimeClock() => Call("GetClockString") as string ?? "0:0";

    /// <summary>Servers want a token with every sign-in, though they can push nothing to this one.</summary>
    public static string GetGCMToken() => "demo_PushCode";

    public static void SetOption(string name, int value) => Call("SetOption", name, value);
    public static void SetClipboard(string text) => Call("SetClipboard", text);

    /// <summary>The version of a phone's system; 0 on a desktop.</summary>
    public static int GetSDKInt() => SDKVersion != 0 ? SDKVersion : SDKVersion = Port.Call("SDK_INT") as int? ?? 0;

    public static void RequestPermission()
    {
        if (GetSDKInt() >= AsksPermissions) Call("RequestPermission", permissions, PermissionRequest);
    }

    public static bool CheckEnablePermission() =>
        GetSDKInt() >= AsksPermissions && Call("CheckPermission", permissions, PermissionRequest) is true;

    /// <summary>To be shown after so many hours, minutes and seconds.</summary>
    public static void SendLocalNotification(string title, string message, int hour, int minute, int second) =>
        Call("SendAlarmNotification", title, message, hour, minute, second);

    public static void RemoveLocalNotification() => Call("RemoveAlarmNotification");
    public static void AllClearPush() => Call("AllClearPush");

    /// <summary>As it is dialled at home: "+82-10-1234" becomes "0101234". None for an empty one.</summary>
    public static string? CheckPhoneNumber(string? number) => string.IsNullOrEmpty(number) ? null
        : (number[0] == '+' ? "0" + number[Math.Min(3, number.Length)..] : number).Replace("-", "");

    /// <summary>Pixels that a keyboard on the screen covers; 0 where that cannot be told.</summary>
    public static int GetKeyboardHeight()
    {
        try
        {
            return Port.Call("GetKeyboardHeight") as int? ?? 0;
        }
        catch (Exception)
        {
            return 0;
        }
    }

    private static object? Call(string method, params object[] arguments) => Initialize() ? Port.Call(method, arguments) : null;
}
