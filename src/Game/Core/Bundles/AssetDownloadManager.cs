namespace Game.Core;

/// <summary>The step before the tables are fetched: notes which set of update files this device has.</summary>
public sealed class AssetDownloadManager : PersistentComponentSingleton<AssetDownloadManager>
{
    public int ZarnFileSetNo;

    public bool Completed { get; private set; }

    public IEnumerator Init()
    {
        Preferences.Set("ZARN_UPDATE_FILE_SET_NO", ZarnFileSetNo);
        Completed = true;
        yield return null;
    }

    public static void CreatePopup(string title, string text, Action? click) =>
        UIManager.I.ShowLabelOnlyPopup(title, text, E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY, click);
}
