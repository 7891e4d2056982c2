namespace Game.Core;

public static partial class AppConfig
{
    /// <summary>Languages as the notice services count them.</summary>
    public enum LanguageCode
    {
        COMMON = 1, KO, EN, VI, ID, ZH_CN, ZH_TW, JA, FR, DE, IT, PT, TR, ES, TH,
    }

    /// <summary>"KR" and its like, of the device.</summary>
    public static string GetCountryCode() => AndroidHelper.GetPhoneLocale();

    public static LanguageCode GetLanguageCodeForOutgame() => CodeOf(OSHelper.GetPhoneLanguage());

    /// <summary>"zh-cn" and its like.</summary>
    public static string GetNoticeLanguageCode() =>
        (GetLanguageCodeForOutgame() is var code and not LanguageCode.COMMON ? code : LanguageCode.EN).ToString()
            .Replace('_', '-').ToLowerInvariant();

    internal static LanguageCode CodeOf(string deviceLanguage) => deviceLanguage switch
    {
        "CN" or "ZH-HANS" => LanguageCode.ZH_CN,
        "TW" or "ZH-HANT" => LanguageCode.ZH_TW,
        _ when Enum.IsDefined(typeof(LanguageCode), deviceLanguage) => Enum.Parse<LanguageCode>(deviceLanguage),
        _ => LanguageCode.COMMON,
    };
}
