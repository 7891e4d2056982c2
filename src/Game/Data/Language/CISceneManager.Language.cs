public sealed partial class CISceneManager
{
    partial void DecideLanguage() => LocalSwitch.DecideLocalLanguage();
}
