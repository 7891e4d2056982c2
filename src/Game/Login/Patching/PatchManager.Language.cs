using QEL.AssetBundles;

namespace Game.Login;

/// <summary>
/// Pictures with words in them come in a bundle for each language. A change fetches the new one first, then removes the old.
/// </summary>
public sealed partial class PatchManager
{
    /// <summary>Fetches the bundle of the current language, where the server has such bundles.</summary>
    /// <param name="done">Hears what went wrong, or null. Nothing is lost by a failure, so the old language can be kept.</param>
    public IEnumerator DownLocaleAssetFile(Action<string?> done)
    {
        var patch = CurrentLocaleBundle is null ? null : AssetBundleManager.I.LocalePatchOperation(Record);
        if (patch is not null) yield return patch;
        done(patch?.Error);
    }

    /// <summary>Korean, the master of all texts, stays, and so does the bundle of the current language.</summary>
    public void RemoveLocaleAssetFile()
    {
        var others = Record.BundleList.Select(entry => entry.Name)
            .Where(name => name.Contains("locale_") && !name.Contains("ko") && name != CurrentLocaleBundle).ToList();
        foreach (var name in others)
        {
            ResourceLoader.UnloadBundle(name, DeleteMode.Immidiate);
            if (TryRemove(() => File.Delete(GetAssetBundlePath(name, false)))) Record.Remove(name);
        }
        SaveInfo();
    }

    private static string? CurrentLocaleBundle => AssetBundleManager.I.LocaleBundle(LocalSwitch.CurLocal);
}
