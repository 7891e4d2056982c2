namespace Game.Data;

/// <summary>
/// Brings all tables into memory while the player signs in. A small bundle lists the tables, the bundles that hold them and
/// the checksums by which kept bundles are known to be current; only others are fetched. One loader serves one load.
/// </summary>
public sealed partial class l_TableLoader
{
    /// <summary>Seconds of a frame for reading tables, so that the loading screen keeps moving.</summary>
    private const float FrameShare = 0.03f;

    private readonly Dictionary<string, ContentBundle> AssetBundleDic = [];
    private readonly Dictionary<string, byte[]> DownloadedAssetBundleList = [];
    private readonly Dictionary<string, string> AssetBundleMappingDic = [];

    /// <summary>Checksums by bundle; 0 where none is listed.</summary>
    private readonly Dictionary<string, int> AssetBundleVersionDic = [];
    private byte[]? DownloadedTableInfoBuffer;

    /// <summary>In the order of loading.</summary>
    public List<string> TableList { get; } = [];

    /// <summary>Why the load ended early. The player has been told; the tables that were not read keep their old rows.</summary>
    public string? Error { get; private set; }

    /// <summary>A failure stands on the screen. After one of a download the load goes on with what earlier ones kept.</summary>
    public bool HasFailed { get; private set; }

    private IEnumerable<string> Bundles => TableList.Select(BundleOf).Distinct();

    /// <summary>The whole load in one routine.</summary>
    public IEnumerator LoadData(Component listener, string a_tableinfoUrl)
    {
        yield return VersionCheck(a_tableinfoUrl);
        yield return FileLoadTableinfoAndDatabase(listener, a_tableinfoUrl);
        yield return LoadTableData();
        UnLoadAssetBundles();
    }

    /// <summary>Fetches the list of tables.</summary>
    public IEnumerator VersionCheck(string versionUrl)
    {
        DownloadedTableInfoBuffer = null;
        return WWWTableinfoBundle(versionUrl);
    }

    /// <summary>Reads the list, brings every bundle up to date and opens it.</summary>
    public IEnumerator FileLoadTableinfoAndDatabase(Component listener, string a_tableinfoUrl) =>
        Guard(BringUpToDate(listener, a_tableinfoUrl));

    /// <summary>Reads every listed table. After a broken one no further table is read.</summary>
    public IEnumerator LoadTableData() => Guard(ReadTables());

    /// <summary>Lets go of everything but the rows.</summary>
    public void UnLoadAssetBundles()
    {
        foreach (var bundle in AssetBundleDic.Values) bundle.Unload(true);
        AssetBundleDic.Clear();
        DownloadedAssetBundleList.Clear();
        unkept.Clear();
        DownloadedTableInfoBuffer = null;
    }

    /// <summary>Replaces single rows by those of files that stand in the folder of the saved data.</summary>
    public void LoadFromLocalChange() => TableList.ForEach(LocalChangeLoader.LoadLocalChange);

    /// <summary>Tables that this version of the game does not know are skipped.</summary>
    /// <exception cref="Orin2ClientException">The bundle lacks the table, or it cannot be read; its old rows stay.</exception>
    public static void LoadTableDataFromAssetBundle(string tableName, ContentBundle bundle)
    {
        if (!l_TableLoaderHelper.Loaders.TryGetValue(tableName, out var load)) return;
        try
        {
            load(TextIn(bundle, tableName));
        }
        catch (Exception e)
        {
            throw new Orin2ClientException($"Table Load Error [{tableName}] {e.Message}", e);
        }
    }

    private IEnumerator BringUpToDate(Component listener, string url)
    {
        if (DownloadedTableInfoBuffer is null) yield return WWWTableinfoBundle(url);
        FileLoadTableinfoData();
        yield return listener.StartRoutine(Guard(WWWTableDatabaseBundleList()));
        foreach (var bundle in Bundles) OpenBundle(bundle);
        DownloadedAssetBundleList.Clear();
    }

    private IEnumerator ReadTables()
    {
        var begin = Clock.RealNow;
        for (var i = 0; i < TableList.Count; i++)
        {
            var table = TableList[i];
            LoadTableDataFromAssetBundle(table, AssetBundleDic[BundleOf(table)]);
            LoadingViewerUtil.SetProgress(i == TableList.Count - 1 ? 1 : i / (float)TableList.Count);
            if (Clock.RealNow - begin < FrameShare) continue;
            yield return null;
            begin = Clock.RealNow;
        }
        l_TableLoaderHelper.LoadDictionaries();
        l_Item.IntegrateData();
        l_Item.LoadDictionary();
        KeepFetched();
    }

    /// <summary>A failure ends these steps and the load, and the player is told; whoever waits for them goes on.</summary>
    private IEnumerator Guard(IEnumerator steps)
    {
        while (Error is null)
        {
            try
            {
                if (!steps.MoveNext()) yield break;
            }
            catch (Exception e)
            {
                Error = e.Message;
                ShowFirstFailure(StartText.Unreadable, Error);
                yield break;
            }
            yield return steps.Current;
        }
    }

    /// <summary>Later ones follow from the first.</summary>
    private void ShowFirstFailure(StartText reason, string detail)
    {
        if (!HasFailed) StartFailure.ShowUnfetched(reason, detail);
        HasFailed = true;
    }

    private string BundleOf(string table) =>
        AssetBundleMappingDic.GetValueOrDefault(table) ?? throw new TableException($"The list of tables names no bundle for {table}");

    private static string TextIn(ContentBundle bundle, string name) =>
        bundle.Load<TextFile>(name).OrNull()?.Text ?? throw new TableException($"The bundle '{bundle.Name}' lacks '{name}'");
}
