public static partial class OSHelper
{
    public static string GetPhoneLanguage() => AndroidHelper.GetPhoneLanguage();
    public static string GetTimeClock() => AndroidHelper.GetTimeClock();
}
