using System.Text;
using ContentBuild;
using static Game.Tests.FolderServer.Fault;

namespace Game.Tests;

/// <summary>Tables come from a server that may be slow, wrong or gone, to a disk that may be full.</summary>
public class TableLoaderTests : GameTest
{
    private const string Bundle = "server/patch/_vask2/Live/Android/62/tables";

    private readonly string built, kept;

    private sealed class Runner : Component;

    public TableLoaderTests()
    {
        built = Directory.CreateDirectory(Path.Combine(Files.Cache, "built")).FullName;
        kept = Path.Combine(Files.Data, "Live/Android/Tables.bundle");
        LocalServer.Serve(built);
        UseServer(new Uri(built).AbsoluteUri + "/");
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        l_TipMessageEn.List = [];
        (l_Enchant.List, l_ItemGroup.List, l_Achievement.List) = ([], [], []);
        (l_Item.List, l_Vehicle.List, l_Weapon.List) = ([], [], []);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TablesAreFetchedOnceAndKept(bool isWeb)
    {
        using var web = new FolderServer(built);
        if (isWeb) UseServer(web.Address);
        Publish("Id,Text\n1,new");
        Load("new");

        var whole = File.ReadAllBytes(kept);
        File.Move(Path.Combine(built, Bundle), Path.Combine(built, "away"));
        Load("new");

        File.Move(Path.Combine(built, "away"), Path.Combine(built, Bundle));
        File.WriteAllBytes(kept, whole[..^1]);
        Load("new");
        Assert.Equal(whole, File.ReadAllBytes(kept));

        Publish("Id,Text\n1,newer");
        Load("newer");
        if (isWeb) Assert.Equal(["l_tableinfo", "tables", "l_tableinfo", "l_tableinfo", "tables", "l_tableinfo", "tables"], web.Asked);
    }

    [Theory]
    [InlineData(2, "new")]
    [InlineData(3, "old")]
    public void DamagedDownloadsAreRepeated(int times, string text)
    {
        Publish("Id,Text\n1,old");
        Load("old");
        using var web = new FolderServer(built);
        web.Faults["/tables"] = new([.. new[] { Cut, Changed, Changed }.Take(times), None]);
        UseServer(web.Address);
        Publish("Id,Text\n1,new");
        Assert.Equal(text == "old", Load(text).HasFailed);
    }

    [Fact]
    public void BrokenTableEndsTheLoadAndKeepsItsRows()
    {
        Publish("Id,Text\n1,good");
        Load("good");
        Publish("Id,Text\n1,new\nx,bad", "l_TipMessageVi");
        l_TipMessageVi.List = [];
        var good = File.ReadAllBytes(kept);
        Assert.Equal("Table Load Error [l_TipMessageEn] l_TipMessageEn line 3, column Id: 'x' is no whole number", Load("good").Error);
        Assert.Empty(l_TipMessageVi.List);
        Assert.Equal(good, File.ReadAllBytes(kept));
    }

    [Fact]
    public void AWeaponWithTheIdOfAnotherItemEndsTheLoadWithAWord()
    {
        (l_Item.List, l_Weapon.List) = ([new() { Id = 7 }], [new() { Id = 7 }]);
        Publish("Id,Text\n1,new");
        Assert.Equal("l_Item: 7 stands in two rows", Load("new").Error);
        Assert.False(File.Exists(kept));
    }

    [Fact]
    public void ServerCannotNameOtherFolders()
    {
        var list = new BundleFile("l_tableinfo");
        (string, string)[] files =
        [
            ("Info", "TableName\nl_TipMessageEn"), ("Mapping", "TableName,AssetBundleName\nl_TipMessageEn,../../../evil"),
            ("Version", "AssetBundleName\n../../../evil"),
        ];
        foreach (var (name, text) in files)
            list.Add((name == "Info" ? "l_Table" : "l_AssetBundle") + name + ".csv", Encoding.UTF8.GetBytes(text));
        list.Pack();
        Files.WriteWhole(Path.Combine(built, Path.GetDirectoryName(Bundle)!, "l_tableinfo"), list.Bytes);
        Assert.Equal("The name '../../../evil.bundle' leads out of its folder", Load(null).Error);
        Assert.Empty(Directory.GetFiles(Files.Data, "evil*", SearchOption.AllDirectories));
    }

    [Fact]
    public void FullDiskDoesNotKeepPlayersOut()
    {
        File.WriteAllText(Path.Combine(Files.Data, "Live"), "in the way");
        Publish("Id,Text\n1,new");
        Load("new");
    }

    [Fact]
    public void KeptTablesServeWithoutAServer()
    {
        UseServer("http://127.0.0.1:9/");
        Assert.Equal("Both Web & Local AssetBundles are not available", Load(null).Error);

        UseServer(new Uri(built).AbsoluteUri + "/");
        Publish("Id,Text\n1,kept");
        Load("kept");
        UseServer("http://127.0.0.1:9/");
        Load("kept");
    }

    private void Publish(string tips, string? next = null)
    {
        var output = new OutputFolder(built);
        var tables = new Dictionary<string, string> { ["l_Unknown"] = "", ["l_TipMessageEn"] = tips };
        if (next is not null) tables[next] = "Id,Text\n1,next";
        new ContentServer(output, null!).AddTables(tables);
        output.Write();
    }

    /// <summary>Loads the tables and compares the first tip.</summary>
    private l_TableLoader Load(string? tip)
    {
        var loader = new l_TableLoader();
        var routine = new SceneObject("login").Add<Runner>()
            .StartRoutine(loader.LoadData(Scenes.First<Runner>()!, MigrationConfig.URL_Tableinfo()));
        FolderServer.Await(Host, () => !routine.Running);
        Assert.Equal(tip, l_TipMessageEn.List.FirstOrDefault()?.Text);
        return loader;
    }

    private static void UseServer(string address)
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{"content":"{{address}}server/patch/"}""");
        ServerAddresses.ReleaseInstance();
    }
}
