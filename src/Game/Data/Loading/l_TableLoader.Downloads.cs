namespace Game.Data;

/// <summary>Fetching and keeping. Nothing replaces a kept file before all tables have been read: the last good ones stay.</summary>
public sealed partial class l_TableLoader
{
    /// <summary>What was fetched, and where it will be kept.</summary>
    private readonly List<(string Path, byte[] Bytes)> unkept = [];

    private IEnumerator WWWTableinfoBundle(string metaUrl) => Fetch(metaUrl, IsBundle, bytes => DownloadedTableInfoBuffer = bytes);

    private IEnumerator WWWTableDatabaseBundleList()
    {
        foreach (var bundle in Bundles)
        {
            var path = MigrationConfig.GetDataFilePath(bundle);
            if (!AssetBundleVersionDic.TryGetValue(bundle, out var checksum))
                throw new TableException($"The list of tables does not list the bundle {bundle}");
            if (checksum != 0 && File.Exists(path) && File.ReadAllBytes(path) is var kept && Checksum(kept) == checksum)
                DownloadedAssetBundleList[bundle] = kept;
            else
                yield return Fetch(MigrationConfig.URL_TableDatabaseBundle(bundle),
                    bytes => checksum != 0 ? Checksum(bytes) == checksum : IsBundle(bytes),
                    bytes => unkept.Insert(0, (path, DownloadedAssetBundleList[bundle] = bytes)));
        }
    }

    private IEnumerator Fetch(string address, Predicate<byte[]> isWhole, Action<byte[]> take)
    {
        using var download = new Download(address, isWhole);
        yield return download;
        if (download.Error is null) take(download.Bytes);
        else ShowFirstFailure(download.IsUnanswered ? StartText.NoServer : StartText.Incomplete, download.Error);
    }

    /// <summary>The lists as they were fetched, or as they were kept when that failed.</summary>
    private void FileLoadTableinfoData()
    {
        var path = MigrationConfig.GetTableinfoBundlePath();
        var fetched = DownloadedTableInfoBuffer;
        if (fetched is null && !File.Exists(path)) throw new Orin2ClientException("Both Web & Local AssetBundles are not available");
        LoadMetaCollection(Open(fetched ?? File.ReadAllBytes(path), "list of the tables"));
        if (fetched is not null) unkept.Add((path, fetched));
        DownloadedTableInfoBuffer = null;
    }

    private void LoadMetaCollection(ContentBundle list)
    {
        TableList.AddRange(Rows("l_TableInfo").Select(row => row["TableName"]));
        foreach (var row in Rows("l_AssetBundleMapping")) AssetBundleMappingDic.Add(row["TableName"], row["AssetBundleName"]);
        foreach (var row in Rows("l_AssetBundleVersion"))
            AssetBundleVersionDic.Add(row["AssetBundleName"], row.TryGetValue("Crc", out var checksum) ? Listed(int.Parse(checksum)) : 0);
        list.Unload(true);

        List<CSVReader.CSVRow> Rows(string name) => new CSVReader(TextIn(list, name)).Rows;
    }

    private void OpenBundle(string name)
    {
        var path = MigrationConfig.GetDataFilePath(name);
        if (!DownloadedAssetBundleList.TryGetValue(name, out var bytes))
            bytes = File.Exists(path)
                ? File.ReadAllBytes(path)
                : throw new Orin2ClientException($"The tables '{name}' could not be fetched");
        AssetBundleDic.Add(name, Open(bytes, $"tables '{name}'"));
    }

    private static ContentBundle Open(byte[] bytes, string what) =>
        ContentBundle.Open(bytes)
            ?? throw new Orin2ClientException($"The {what} on this computer cannot be read, and no others could be fetched");

    private static bool IsBundle(byte[] bytes)
    {
        var bundle = ContentBundle.Open(bytes);
        bundle?.Unload(true);
        return bundle is not null;
    }

    /// <summary>
    /// The list comes last, so that it never names what is not there. The game goes on without the files: the next start fetches them
    /// again.
    /// </summary>
    private void KeepFetched()
    {
        if (HasFailed) return;
        try
        {
            foreach (var (path, bytes) in unkept) Files.WriteWhole(path, bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"The tables could not be kept: {e.Message}");
        }
    }

    private static int Checksum(byte[] bytes) => Listed((int)OrinCrc32.Compute(bytes));

    /// <summary>0 says that there is no checksum, so a checksum of 0 counts as 1.</summary>
    private static int Listed(int checksum) => checksum == 0 ? 1 : checksum;
}
