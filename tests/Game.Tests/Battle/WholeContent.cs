using ContentBuild;
using Game.Tests.Balance;

namespace Game.Tests.Battle;

/// <summary>A test with everything that players have: the built content as if it were downloaded, and the tables.</summary>
public abstract class WholeContent : GameTest, IClassFixture<ContentTables>
{
    private static readonly Lazy<string> built = new(Build);

    protected WholeContent() : base(built.Value)
    {
        var bundle = Directory.GetFiles(built.Value, "character.assetbundle", SearchOption.AllDirectories).Single();
        Directory.CreateSymbolicLink(Path.Combine(Files.Data, "Patch"), Path.GetDirectoryName(bundle)!);
        // Past its title, the program waits for whoever comes next.
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
    }

    private static string Build()
    {
        var folder = Directory.CreateTempSubdirectory("whole-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
        ContentTypes.Register(typeof(GameManager).Assembly);
        var faults = new StringWriter();
        Assert.True(ContentBuilder.Run(ContentTables.Content, folder, typeof(GameManager).Assembly, faults), faults.ToString());
        return Path.Combine(folder, "content");
    }
}
