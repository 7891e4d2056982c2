using QEL.AssetBundles;
using static Game.Tests.FolderServer.Fault;

namespace Game.Tests;

public sealed class PatchTests() : GameTest(BuiltContent.Folder)
{
    private const string Version = "1.95.5";

    private readonly FolderServer server = new(BuiltContent.Server);
    private readonly PatchSaveData kept = new();
    private PatchData offer = ReadOffer();

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ContentIsFetchedKeptAndUsedAgain(bool isWeb)
    {
        var check = Check(isWeb);
        Assert.Equal(["arena00", "commonui", "locale_en", "locale_ko", "newui", "patchimage"], Names(check));
        Assert.True(check.NeedDownloadBytes > 0);
        var patch = Patch(check);
        Assert.Equal((null, 6, true), (patch.Error, patch.CompletedDownloadCount, patch.IsDownloadedLoadingImageBundle));
        Assert.Empty(Names(Check(isWeb)));
        Assert.Equal(6,
            XmlLoader.Deserialize<PatchSaveData>(File.ReadAllText(Path.Combine(Files.Data, "Patch/patchInfo.xml"))).BundleList.Count);

        File.WriteAllText(Stored("newui") + ".hash", "");
        File.WriteAllText(Stored("commonui"), "cut");
        File.WriteAllBytes(Stored("arena00"), [.. File.ReadAllBytes(Stored("arena00")).Reverse()]);
        Assert.Equal(["arena00", "commonui", "newui"], Names(Check(isWeb)));
    }

    [Fact]
    public void TheSignInFetchesWhatIsNewBehindItsPictures()
    {
        // An earlier start ended after the pictures had come.
        Check(false);
        Wait(AssetBundleManager.I.PatchOperation(["patchimage.assetbundle"], kept));
        var pictures = new HashSet<string?>();
        File.WriteAllText(Path.Combine(Files.Data, "Patch/patchInfo.xml"), "<PatchSave");
        var update = PatchManager.I;
        update.Patience = 0;
        update.VersionCheck();
        update.CheckFullBuild();
        FolderServer.Await(Host, () => update.IsPatchFileCheckComplete);
        update.StartPathDownload();
        FolderServer.Await(Host, () =>
        {
            pictures.Add(Scenes.Find("Now").OrNull()?.Require<Picture>().Texture.OrNull()?.Name);
            return update.IsCompelete;
        });
        Assert.Equal(Version, PatchManager.Version);
        Assert.Contains("Loading01", pictures);
        Assert.Empty(Names(Check(false)));
        Assert.Equal(0, AssetBundleManager.I.GetBundleRef(SystemResourcePath.PatchImageAssetBundle));
    }

    [Fact]
    public void DamagedDownloadsAreRepeatedAndNeverKept()
    {
        File.WriteAllText(Stored("newui"), "the last good file");
        server.Faults["commonui.assetbundle"] = new([Cut, Changed, None]);
        server.Faults["newui.assetbundle"] = new([Changed]);
        Check(true);
        Assert.Null(Wait(AssetBundleManager.I.PatchOperation(["commonui.assetbundle"], kept)).Error);
        Assert.Contains("newui.assetbundle: It came damaged", Wait(AssetBundleManager.I.PatchOperation(["newui.assetbundle"], kept)).Error);
        Assert.Equal("the last good file", File.ReadAllText(Stored("newui")));

        server.Faults.Clear();
        Assert.Null(Patch(Check(true)).Error);
        Assert.True(AssetBundleManager.I.LoadAsset("newui.assetbundle", "Shop", typeof(Template)).GetAsset<Template>().Alive());
    }

    [Fact]
    public void AServerThatCannotBeReachedIsAskedAgain()
    {
        server.Faults["/Android"] = new([Missing]);
        Assert.Contains("Android: Status 404", Manifest(true).Error);
        server.Faults.Clear();
        Assert.Null(Manifest(true).Error);
    }

    [Theory]
    [InlineData("../secret")]
    [InlineData("/etc/secret")]
    [InlineData("a/b")]
    [InlineData("..")]
    public void NamesFromServersStayInTheirFolder(string name)
    {
        Check(false);
        offer.DownList.Add(new() { Name = name, Type = (int)EPatchType.Sound, Size = 1 });
        Assert.Contains(name, Wait(AssetBundleManager.I.PatchCheckOperation()).Error);
        Assert.Contains(name, Wait(AssetBundleManager.I.PatchOperation([name], kept)).Error);
    }

    [Fact]
    public void AFileThatCannotBeWrittenEndsThePatchWithAText()
    {
        Directory.CreateDirectory(Stored("commonui"));
        Assert.Contains("commonui", Patch(Check(false)).Error);
    }

    [Fact]
    public void TheBundleOfAnotherLanguageCanBeFetchedAlone()
    {
        Check(false);
        LocalSwitch.CurLocal = LocalLanguage.JA;
        Assert.Null(Wait(AssetBundleManager.I.LocalePatchOperation(kept)).Error);
        LocalSwitch.CurLocal = LocalLanguage.TH;
        Assert.Null(Wait(AssetBundleManager.I.LocalePatchOperation(kept)).Error);
        Assert.Equal(["locale_ja.assetbundle", "locale_en.assetbundle"], kept.BundleList.Select(b => b.Name));
    }

    [Fact]
    public void AChangeOfLanguageLosesNothingBeforeTheNewBundleHasCome()
    {
        Check(true);
        Assert.Null(ChangeTo(LocalLanguage.KO));
        Assert.Null(ChangeTo(LocalLanguage.EN));
        server.Faults["locale_ja.assetbundle"] = new([Missing]);
        Assert.Contains("404", ChangeTo(LocalLanguage.JA));
        Assert.Equal([true, true, false], Kept());
        server.Faults.Clear();
        Assert.Null(ChangeTo(LocalLanguage.JA));
        Assert.Equal([true, false, true], Kept());

        static IEnumerable<bool> Kept() => ((string[])["ko", "en", "ja"]).Select(language => File.Exists(Stored("locale_" + language)));

        string? ChangeTo(LocalLanguage language)
        {
            LocalSwitch.CurLocal = language;
            string? error = null;
            var change = PatchManager.I.StartRoutine(PatchManager.I.DownLocaleAssetFile(failure => error = failure));
            FolderServer.Await(Host, () => !change.Running);
            if (error is null) PatchManager.I.RemoveLocaleAssetFile();
            return error;
        }
    }

    /// <summary>Also what is only open since another bundle refers to it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void ARestartOpensWhatHasChangedMeanwhile(bool isReferred)
    {
        Patch(Check(false));
        if (isReferred) Assert.NotNull(AssetBundleManager.I.LoadAsset("newui.assetbundle", "Shop", typeof(Template)).GetAsset<Template>());
        else Assert.False(HasNews());
        Files.WriteWhole(Stored("commonui"), File.ReadAllBytes(Stored("newui")));
        Scenes.Load("Main");
        Host.Run();
        NetworkExceptionPolicyUtil.RestartApplication();
        Host.Until(() => Scenes.Find("Guest").Alive(), "the title");
        Assert.True(HasNews());

        static bool HasNews() => AssetBundleManager.I.HasAsset("commonui.assetbundle", "Shop");
    }

    [Fact]
    public void RemovingTheDownloadsSparesPaidPurchases()
    {
        Patch(Check(false));
        var purchases = PatchManager.GetAssetBundlePath("PendingPurchaseData.dat", false);
        Files.WriteWhole(purchases, "paid");
        Files.WriteWhole(PatchManager.GetAssetBundlePath("UI.bank", true), "sounds");
        PatchManager.RemoveDLS();
        Assert.Equal([purchases], Directory.GetFileSystemEntries(PatchManager.GetAssetBundleFolderPath()));
    }

    private static PatchData ReadOffer() =>
        XmlLoader.Deserialize<PatchData>(File.ReadAllText(Path.Combine(BuiltContent.Server,
            $"patch/_vask2/Live/Android/{Version}/patchfile.xml")));

    private static string Stored(string bundle)
    {
        Directory.CreateDirectory(PatchManager.GetAssetBundleFolderPath());
        return PatchManager.GetAssetBundlePath(bundle + ".assetbundle", false);
    }

    private static string[] Names(AssetBundlePatchCheckOperation check) =>
        [.. check.NeedDownloadAssetBundles.Select(name => Path.GetFileNameWithoutExtension(name)).Order(StringComparer.Ordinal)];

    private AssetBundleLoadManifestOperation Manifest(bool isWeb)
    {
        AssetBundleManager.I.BaseDownloadingURL = (isWeb ? server.Address + "patch/bundle" : AppConfig.GetBundleAddress()) + "/Android";
        return Wait(AssetBundleManager.I.Initialize(offer));
    }

    private AssetBundlePatchCheckOperation Check(bool isWeb)
    {
        Assert.Null(Manifest(isWeb).Error);
        var check = Wait(AssetBundleManager.I.PatchCheckOperation());
        Assert.Null(check.Error);
        return check;
    }

    private AssetBundlePatchOperation Patch(AssetBundlePatchCheckOperation check) =>
        Wait(AssetBundleManager.I.PatchOperation(check.NeedDownloadAssetBundles, kept));

    private T Wait<T>(T operation) where T : AssetBundleLoadOperation
    {
        FolderServer.Await(Host, () => operation.IsDone);
        return operation;
    }
}
