using ContentBuild;
using ContentBuild.Tables;

namespace Game.Tests.Balance;

/// <summary>The rows of content/tables, as long as it lives: other tests find the tables empty.</summary>
public sealed class ContentTables : IDisposable
{
    public ContentTables() => Load(Content);

    public static string Content { get; } = Path.Combine(Root(), "content");
    public static string Artifacts => Directory.CreateDirectory(Path.Combine(Root(), "artifacts")).FullName;

    public void Dispose() => Load(Path.Combine(Root(), "no content"));

    private static void Load(string content)
    {
        TableBuild.Run(content, new Report());
        l_Item.LoadDictionary();
        l_Enchant.LoadDictionary();
        l_ItemGroup.DicTable = null;
        l_ItemGroup.LoadDictionary();
        l_SystemVariable.TryCache(true);
    }

    private static string Root()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content", "tables")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("content/tables");
        return folder;
    }
}
