namespace Game.Support;

public static class OSHelper
{
    /// <summary>The game's name of the device's language.</summary>
    public static string NormalizedLangCode => LocalSwitch.AsLocalCode(GetPhoneLanguage());

    public static string GetPhoneLanguage() => AndroidHelper.GetPhoneLanguage();
    public static string GetTimeClock() => AndroidHelper.GetTimeClock();
}
