namespace Game.Login;

/// <summary>What the game asks of the device that it runs on.</summary>
public static partial class AndroidHelper
{
    /// <summary>"KR" and its like.</summary>
    public static string GetPhoneLocale() => Device.Locale.Split('_', '-') is [_, var country, ..] ? country.ToUpperInvariant() : "";

    /// <summary>"KO" and its like; Chinese by its script, "ZH_CN" or "ZH_TW".</summary>
    public static string GetPhoneLanguage() => Device.Locale.Split('_', '-')[0].ToUpperInvariant() is var language && language != "ZH" ? language
        : GetPhoneLocale() is "TW" or "HK" or "MO" or "HANT" ? "ZH_TW" : "ZH_CN";

    public static string GetTimeClock() => Clock.Local.ToString("H:mm");
}
