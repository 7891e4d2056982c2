namespace Rules;

/// <summary>
/// The languages of the game. Those above <see cref="_basic_max"/> can be chosen only where the server directory says so.
/// </summary>
public enum LocalLanguage
{
    KO, JA, ZH_CN, ZH_TW, TH, EN, UG, _basic_max, VI,
}
