public sealed partial class OptionInfo
{
    /// <param name="isForced">Save also when nothing has changed.</param>
    public void KeepLanguage(string language, bool isForced)
    {
        Language = language;
        FontSetting();
        Save(true, isForced);
    }

    partial void BeginLanguage()
    {
        LocalSwitch.Initialize(Language, Data.ConfirmLang);
        // Read back only after Initialize has run, so that Language holds the name of the locale
        // LocalSwitch settled on.
        Language = LocalSwitch.CurLocal.ToString();
    }
}
