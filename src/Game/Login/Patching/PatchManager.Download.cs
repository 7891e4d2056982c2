/*
 * Downloads the asset bundles that an earlier check found due and shows the progress on the
 * loading screen. Both entry methods start Fetch, which needs patchCheckOperation and
 * ServerPatchData to be set by then. It runs the patch, drawing progress each frame until that is
 * done, and only a patch without error reaches OnDownComplete, which keeps the new version and
 * loads the preload bundles.
 */
using QEL.AssetBundles;

namespace Game.Login;

using static SystemResourcePath;

public sealed partial class PatchManager
{
    private static readonly string[] preloadBundles =
    [
        CommonUIAssetBundle, NewUIAssetBundle, ImageAssetBundle, ArmorNAssetBundle, ArmorSAssetBundle, VehicleNAssetBundle,
        CharacterAssetBundle,
    ];

    /// <summary>Seconds of a download before its pictures come: they would only flicker before a short one's end.</summary>
    public float Patience { get; set; } = 1;

    /// <summary>Fetches what the check has found due, behind the loading screen, and closes that.</summary>
    public void StartPathDownload()
    {
        LoadingViewerUtil.CreateLoadingViewer(true);
        StartDownloadPatchFiles();
    }

    /// <summary>The same without opening a loading screen.</summary>
    public void StartDownloadPatchFiles()
    {
        isStart = true;
        StartRoutine(Fetch());
    }

    private IEnumerator Fetch()
    {
        var patch = AssetBundleManager.I.PatchOperation(patchCheckOperation!.NeedDownloadAssetBundles, Record);
        if (!patch.IsDone) yield return ShowProgress(patch);
        // Stopping here leaves the kept version as it was, so the device does not claim content
        // that has not all come.
        if (HasFailed(patch.Error)) yield break;
        if (patch.TotalCount > 0) OptionInfo.I.FontReSetting();
        OnDownComplete();
    }

    private IEnumerator ShowProgress(AssetBundlePatchOperation patch)
    {
        Show(0, SYSTEM_MESSAGE.GAMEUPDATE_1);
        var picturesAt = Clock.RealNow + Patience;
        var fetching = LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.GAMEUPDATE_2);
        for (var shown = 0f; !patch.IsDone;)
        {
            // True when the patch has no picture bundle to wait for, or when that bundle has
            // already come.
            var hasPictures = patch.IsDownloadedLoadingImageBundle == patch.HasPatchImage;
            if (hasPictures && Clock.RealNow >= picturesAt && LoadingViewer.ExistInstance())
            {
                // No time reaches infinity, so the pictures are opened only once.
                picturesAt = float.PositiveInfinity;
                LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Patch);
                LoadingViewer.I.SlideStart();
            }
            // With 3 of 8 bundles complete and the next half done, this gives 3.5 / 8 = 0.4375.
            // Max keeps the bar from running backwards.
            shown = Math.Max(shown, (patch.CompletedDownloadCount + patch.Progress) / patch.TotalCount);
            LoadingViewerUtil.SetLoadingProgress(shown, $"{fetching} ({patch.CompletedDownloadCount}/{patch.TotalCount}) ...  ");
            yield return null;
        }
    }

    private void OnDownComplete()
    {
        IsPatchFileCheckComplete = IsDownloadSubmitComplete = false;
        // Fetch reads this, so another download needs a new check first.
        patchCheckOperation = null;
        KeepVersion(ServerPatchData!);
        foreach (var bundle in preloadBundles)
            if (ServerPatchData!.Find(bundle) is not null) AssetBundleManager.I.LoadAssetBundle(bundle);
        SaveInfo();
        LoadingViewerUtil.CloseLoadingViewer();
        isStart = false;
    }

    private static void Show(float progress, SYSTEM_MESSAGE text) =>
        LoadingViewerUtil.SetLoadingProgress(progress, LocalSwitch.GetLocalSystemMassage(text));
}
