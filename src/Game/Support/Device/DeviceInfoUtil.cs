namespace Game.Support;

public static class DeviceInfoUtil
{
    /// <summary>"KR" and its like.</summary>
    public static string GetLocal() => AndroidHelper.GetPhoneLocale().ToUpperInvariant();
}
