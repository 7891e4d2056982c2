using System.Text;
using System.Xml.Linq;
using Engine;

namespace ContentBuild;

/// <summary>
/// Lays out what the game asks of its content server, so that a plain web server, or the folder itself by "file:" addresses, answers it:
/// <code>
/// patch/bundle/Android/VERSION/NAME              bundles and their manifest
/// patch/_vask2/Live/Android/VERSION/patchfile.xml    what there is to download
/// patch/_vask2/Live/Android/TABLES/NAME          tables and the list of them
/// patch/game/...  and  directory/api/ServerInfo  as they stand in content/server/
/// </code>
/// The versions are the ones that the game assumes before it has asked. What changed is told by hashes and checksums, not by them.
/// </summary>
internal sealed class ContentServer(OutputFolder output, BuildRun run)
{
    private const string Platform = "Android", Environment = "Live", TableVersion = "62", TableList = "l_tableinfo";
    private const int PatchVersion = 95, SubVersion = 5;
    private static readonly string Version = $"1.{PatchVersion}.{SubVersion}";

    private enum PatchType { Normal, Locale, Stage, Sound, First, Etc = 9 }

    private readonly List<XElement> downloads = [];
    private readonly List<string> soundHashes = [];

    public void AddBundles(List<BundleFile> bundles)
    {
        foreach (var bundle in bundles)
            AddDownload(FileName(bundle.Name), bundle.Bytes,
                bundle.Name.StartsWith("locale_") ? PatchType.Locale : bundle.Name == "patchimage" ? PatchType.First : PatchType.Normal);

        var manifest = new BundleFile(Platform);
        var lines = bundles.Select(b => string.Join(' ', [FileName(b.Name), b.Hash.ToString(), .. b.Needs.Select(FileName)]));
        manifest.Add(BundleManifest.AssetName + ".manifest", Encoding.UTF8.GetBytes(string.Join('\n', lines.Concat(soundHashes))));
        manifest.Pack();
        AddDownload(Platform, manifest.Bytes, PatchType.Etc);
    }

    /// <summary>Before the bundles: their manifest lists the banks too, since a changed bank may well keep its size.</summary>
    public void AddSound(string name, byte[] bytes)
    {
        AddDownload(name, bytes, PatchType.Sound);
        soundHashes.Add($"{name} {ContentHash.Of(bytes)}");
    }

    /// <summary>
    /// All tables stand in one bundle. The list tells so, and the checksum by which a stored bundle is known to be current.
    /// </summary>
    public void AddTables(Dictionary<string, string> tables)
    {
        var bundle = Pack("Tables", tables);
        output.Add(TablePath(bundle), bundle.Bytes);
        var list = Pack(TableList, new()
        {
            ["l_TableInfo"] = string.Join('\n', tables.Keys.Prepend("TableName")),
            ["l_AssetBundleMapping"] = string.Join('\n',
                tables.Keys.Select(t => $"{t},{bundle.Name}").Prepend("TableName,AssetBundleName")),
            ["l_AssetBundleVersion"] = $"AssetBundleName,Crc\n{bundle.Name},{(int)OrinCrc32.Compute(bundle.Bytes)}"
        });
        output.Add(TablePath(list), list.Bytes);

        static string TablePath(BundleFile file) =>
            $"server/patch/_vask2/{Environment}/{Platform}/{TableVersion}/{file.Name.ToLowerInvariant()}";
    }

    /// <param name="gameVersion">The version of the program that these answers are for.</param>
    public void AddAnswers(string gameVersion)
    {
        output.Add($"server/patch/_vask2/{Environment}/{Platform}/{Version}/patchfile.xml", new XElement("PatchInfo",
            new XAttribute("Version", 1), new XAttribute("Migration", Environment),
            new XAttribute("PatchVersion", PatchVersion), new XAttribute("SubVersion", SubVersion),
            new XElement("DownList", downloads)).ToString());

        foreach (var file in SourceFile.Files(Path.Combine(run.Content, "server")))
        {
            var path = SourceFile.PathIn(run.Content, file);
            var isGameInfo = Path.GetFileName(file) == "cdndata.xml";
            run.Report.Guard(path,
                () => output.Add(path, isGameInfo ? GameInfo(File.ReadAllText(file), gameVersion) : File.ReadAllBytes(file)));
        }
    }

    private static BundleFile Pack(string name, Dictionary<string, string> texts)
    {
        var bundle = new BundleFile(name);
        foreach (var (entry, text) in texts) bundle.Add(entry + ".csv", Encoding.UTF8.GetBytes(text));
        bundle.Pack();
        return bundle;
    }

    private static byte[] GameInfo(string text, string gameVersion)
    {
        var document = XDocument.Parse(text, LoadOptions.SetLineInfo);
        foreach (var info in document.Root!.Elements("GameInfo"))
        {
            info.SetAttributeValue("Version", gameVersion);
            info.SetAttributeValue("Ver", Version);
            info.SetAttributeValue("Table", TableVersion);
            info.SetAttributeValue("Migration", Environment);
        }
        return Encoding.UTF8.GetBytes(document.ToString());
    }

    private static string FileName(string bundle) => bundle + AssetKey.BundleEnding;

    private void AddDownload(string name, byte[] bytes, PatchType type)
    {
        output.Add($"server/patch/bundle/{Platform}/{Version}/{name}", bytes);
        downloads.Add(new("DownloadInfo", new XAttribute("Name", name),
            new XAttribute("Version", PatchVersion), new XAttribute("subVersion", SubVersion),
            new XAttribute("Size", bytes.Length), new XAttribute("Type", (int)type)));
    }
}
