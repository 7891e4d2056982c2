namespace Game.Data;

/// <summary>Which language it is: the one that the player chose, or at the first start that of the device.</summary>
public static partial class LocalSwitch
{
    /// <summary>Takes the language of the saved settings.</summary>
    /// <param name="a_confirmLang">It was settled at an earlier start; else the device decides.</param>
    public static void Initialize(string? a_lang, bool a_confirmLang) =>
        Use(string.IsNullOrEmpty(a_lang) || !a_confirmLang ? OSHelper.NormalizedLangCode : a_lang);

    /// <summary>Settles the language when the first scene starts.</summary>
    public static void DecideLocalLanguage()
    {
        var options = OptionInfo.I;
        var isFirstStart = !options.Data.ConfirmLang;
        options.Data.ConfirmLang = true;
        setLangImpl(isFirstStart ? OSHelper.NormalizedLangCode : options.Language, isFirstStart);
    }

    /// <summary>The player chose another language.</summary>
    public static void SetLocalLanguageState(string a_lang) => setLangImpl(a_lang, false);

    /// <param name="a_forcely">Save also when nothing has changed.</param>
    public static void setLangImpl(string a_lang, bool a_forcely)
    {
        // First, since settings that are read only now bring their own language.
        var options = OptionInfo.I;
        Use(a_lang);
        options.Language = _curLang;
        options.FontReSetting();
        options.Save(true, a_forcely);
    }

    /// <summary>A picture with words in it, as it was drawn for the player's language; in English where that has none.</summary>
    public static Texture? GetImage(string ImageName)
    {
        return In(OptionInfo.I.Language).OrNull() ?? In(nameof(LocalLanguage.EN));

        Texture? In(string language) => ResourceLoader.LoadType<Texture>(ImageName, GetAssetNameConvert($"Locale_{language}"));
    }

    public static string GetAssetNameConvert(string assetName) => assetName.ToLowerInvariant() + ".assetbundle";
}
