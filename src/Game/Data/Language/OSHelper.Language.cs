public static partial class OSHelper
{
    /// <summary>The game's name of the device's language.</summary>
    public static string NormalizedLangCode => LocalSwitch.AsLocalCode(GetPhoneLanguage());
}
