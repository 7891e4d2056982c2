using System.Text;
using QEL.AssetBundles;

namespace Game.Login;

/// <summary>
/// Brings the downloaded content up to date before the player signs in. The login scene begins each of three steps and waits for its flag:
/// find out what is due, have it agreed, fetch it. A failure is told here, and the flag stays down until another try has gone well.
/// </summary>
public sealed partial class PatchManager : PersistentComponentSingleton<PatchManager>
{
    /// <summary>Megabytes that must stay free beside the download.</summary>
    private const int SpareDisk = 100;
    /// <summary>Kilobytes from which on the player is asked.</summary>
    private const int LargeDownload = 61 * 1024;

    private AssetBundlePatchCheckOperation? patchCheckOperation;
    private bool isStart;

    /// <summary>Bytes.</summary>
    internal Func<long> FreeDisk { get; set; } = static () => Device.FreeDisk;

    public PatchData? ServerPatchData { get; private set; }
    public bool IsPatchFileCheckComplete { get; private set; }
    public bool IsDownloadSubmitComplete { get; private set; }
    /// <summary>No download is under way or waits for another try.</summary>
    public bool IsCompelete => !isStart;

    private long DueBytes => patchCheckOperation?.NeedDownloadBytes ?? 0;

    /// <summary>Begins anew, whatever an earlier start of the login scene has left.</summary>
    public void CheckFullBuild()
    {
        StopRoutines();
        isStart = IsDownloadSubmitComplete = false;
        StartRoutine(Check());
    }

    public void CheckDiskSpaceForDownload()
    {
        var (files, kilobytes) = (patchCheckOperation!.NeedDownloadFileCount, (int)(DueBytes >> 10));
        if (DueBytes > 0 && FreeDisk() >> 20 < (DueBytes >> 20) + SpareDisk)
            Offer(StartText.NoSpace, Files.Data, CheckDiskSpaceForDownload);
        // What came with the program is only copied, which costs the player nothing.
        else if (kilobytes < LargeDownload || ServerAddresses.I.IsContentShipped)
            OnAgreeDownloadPatchFiles();
        else
            LoadingViewerUtil.ShowMessage(StartText.DownloadQuestion.Text().With(files, CommonUtility.formatBytes(kilobytes)),
                OnAgreeDownloadPatchFiles, StartText.Ok.Text(), StartText.Title.Text());
    }

    private void OnAgreeDownloadPatchFiles()
    {
        if (LoadingViewer.ExistInstance() && !LoadingViewer.I.isProgressShow) LoadingViewer.I.ShowProgress(true);
        IsDownloadSubmitComplete = true;
    }

    private IEnumerator Check()
    {
        (IsPatchFileCheckComplete, patchCheckOperation) = (false, null);
        using var list = new Download(MigrationConfig.URL_PatchfileXml(), bytes => (ServerPatchData = ReadList(bytes)) is not null);
        yield return list;
        if (HasFailed(list.Error)) yield break;

        var bundles = AssetBundleManager.I;
        bundles.BaseDownloadingURL = $"{AppConfig.GetBundleAddress()}/{AppConfig.TargetOs}";
        var manifest = bundles.Initialize(ServerPatchData!);
        yield return manifest;
        if (HasFailed(manifest.Error)) yield break;

        yield return patchCheckOperation = bundles.PatchCheckOperation();
        IsPatchFileCheckComplete = !HasFailed(patchCheckOperation.Error);
    }

    private bool HasFailed(string? error)
    {
        if (error is not null) ShowRetryPopup(error);
        return error is not null;
    }

    private void ShowRetryPopup(string error)
    {
        if (FreeDisk() < DueBytes) Offer(StartText.NoSpace, Files.Data, TryReconnect);
        else Offer(StartFailure.Unfetched(StartText.Incomplete), error, TryReconnect);
    }

    private void TryReconnect()
    {
        // The list was looked for under the built-in version: only the first scene asks for the true one again.
        if (AppCdnDataManager.IsRead) StartRoutine(RetryPatchDownlad());
        else StartFailure.StartAgain();
    }

    /// <summary>What has come stays, so only the rest is found due. A download that had begun goes on without another question.</summary>
    private IEnumerator RetryPatchDownlad()
    {
        yield return Check();
        if (IsPatchFileCheckComplete && isStart) yield return Fetch();
    }

    private static void Offer(StartText reason, string detail, Action again) =>
        StartFailure.Show(reason.Text(), detail, StartText.Retry, () =>
        {
            LoadingViewerUtil.CreateLoadingViewer(true);
            LoadingViewerUtil.SetLoadingProgress(0, StartText.Preparing.Text());
            again();
        });

    private static PatchData? ReadList(byte[] bytes) =>
        XmlLoader.TryDeserialize<PatchData>(Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF'));
}
