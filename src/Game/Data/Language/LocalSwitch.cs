using System.Text.RegularExpressions;

namespace Game.Data;

/// <summary>The player's language, and the names that the device, web pages and fonts have for it.</summary>
public static partial class LocalSwitch
{
    public const string cnst_DefaultLang = nameof(LocalLanguage.EN);

    private const string DefaultFontName = "Dunmargeombang_KTJ", ChinaFontName = "Dunmargeombang_SC", TaiwanFontName = "Dunmargeombang_TC",
        UyghurFontName = "ALKATIP_BASMA_TOM_BOLD";

    /// <summary>In the order in which a device's language is compared with them.</summary>
    private static readonly l_SupportLang[] supportLangs =
    [
        Language(1, LocalLanguage.EN, "English", "EN", "EN-;EN_"),
        Language(2, LocalLanguage.KO, "한국어", "KO", "KO-;KO_"),
        Language(3, LocalLanguage.JA, "日本語", "JA", "JA-;JA_"),
        Language(4, LocalLanguage.TH, "ภาษาไทย", "TH", "TH-;TH_"),
        Language(5, LocalLanguage.ZH_CN, "简体中文", "ZH_CN;ZH-HANS", "ZH-HANS;ZH_HANS"),
        Language(6, LocalLanguage.ZH_TW, "繁體中文", "ZH_TW;ZH-HANT", "ZH-HANT;ZH_HANT"),
        Language(7, LocalLanguage.VI, "tiếng Việt", "VI", "VI-;VI_"),
        Language(8, LocalLanguage.UG, "ئۇيغۇرچە", "UG", "UG-;UG_"),
    ];

    private static string _curLang = cnst_DefaultLang;

    public static LocalLanguage CurLocal { get => TableText.Language; set => TableText.Language = value; }

    public static LocalLanguage AsLangEnum() => CurLocal == LocalLanguage._basic_max ? LocalLanguage.EN : CurLocal;

    /// <summary>What those who speak it call it.</summary>
    public static string DisplayName(LocalLanguage language) => supportLangs.First(row => row.LocalCode == $"{language}").DisplayStr;

    public static bool IsLocal(string a_lang) => _curLang == a_lang;

    /// <summary>The language of the pages that tell the chances of a draw.</summary>
    public static string AsGachaUrltLang() => CurLocal < LocalLanguage._basic_max ? _curLang : cnst_DefaultLang;

    /// <summary>The language as the pages for paying call it.</summary>
    public static string AsPaywallCode() => _curLang switch { "KO" => "ko", "ZH_CN" or "ZH_TW" => "cn", _ => "en" };

    public static string AsCrossPromotionCode() => AsLangEnum().ToString().ToLowerInvariant();

    /// <summary>The language that a device's "EN-US" and its like mean, or English.</summary>
    public static string AsLocalCode(string a_deviceLang)
    {
        var open = supportLangs.Where(language => language.Support).ToList();
        var meant = open.Find(language => Parts(language.IsoSames).Contains(a_deviceLang))
            ?? open.Find(language => Parts(language.IsoLikes).Any(start => a_deviceLang.StartsWith(start, StringComparison.Ordinal)));
        return meant?.LocalCode ?? cnst_DefaultLang;

        static string[] Parts(string codes) => codes.Split(';', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>Whether a name that was typed in holds only letters and digits of the player's language.</summary>
    /// <param name="checkType">What the name is for; all kinds follow the same rule.</param>
    public static bool CheckValidInput(string checkType, string target) => CurLocal switch
    {
        LocalLanguage.KO or LocalLanguage.EN => !NoKoreanLetter().IsMatch(target),
        LocalLanguage.JA => !NoJapaneseLetter().IsMatch(target),
        LocalLanguage.ZH_CN or LocalLanguage.ZH_TW => !NoChineseLetter().IsMatch(target),
        _ => true,
    };

    public static string GetFontName(string locale) => locale switch
    {
        "CN" or "ZH_CN" => ChinaFontName,
        "TW" or "ZH_TW" => TaiwanFontName,
        "UG" => UyghurFontName,
        _ => DefaultFontName,
    };

    public static FontFace? GetFont(string locale) => ResourceLoader.Load<FontFace>("Fonts/" + GetFontName(locale));

    /// <summary>An unknown name means English.</summary>
    private static void Use(string? name)
    {
        (CurLocal, _curLang) = name is not null && Enum.IsDefined(typeof(LocalLanguage), name)
            ? (Enum.Parse<LocalLanguage>(name), name)
            : (LocalLanguage.EN, cnst_DefaultLang);
    }

    private static l_SupportLang Language(int id, LocalLanguage language, string name, string sames, string likes) => new()
    {
        Id = id,
        LocalCode = language.ToString(),
        DisplayStr = name,
        Support = true,
        IsoSames = sames,
        IsoLikes = likes,
    };

    [GeneratedRegex("[^가-힣a-zA-Z0-9]")]
    internal static partial Regex NoKoreanLetter();

    [GeneratedRegex("[^一-龠ぁ-ゔァ-ヴーa-zA-Z0-9ａ-ｚＡ-Ｚ０-９々〆〤]")]
    internal static partial Regex NoJapaneseLetter();

    [GeneratedRegex("[^\u4e00-\u9fa5a-zA-Z0-9]")]
    internal static partial Regex NoChineseLetter();
}
