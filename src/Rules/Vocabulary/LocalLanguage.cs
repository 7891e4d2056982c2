namespace Rules;

/// <summary>The languages of the game. Some pages of the makers know only those below <see cref="_basic_max"/>.</summary>
public enum LocalLanguage
{
    KO = 0, JA = 1, ZH_CN = 2, ZH_TW = 3, TH = 4, EN = 5, UG = 6, _basic_max = 7, VI = 8,
}
