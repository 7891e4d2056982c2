using Engine;

namespace ContentBuild.Tables.Checks;

/// <summary>Lists the pictures and templates that tables name and nobody has made yet.</summary>
internal sealed class Assets : TableCheck
{
    public override void Run(TableSet tables)
    {
        var made = (from file in SourceFile.Find(tables.Content) from name in Names(file) select (file.Bundle, AssetKey.Of(name))).ToHashSet();
        var anywhere = made.Select(file => file.Item2).ToHashSet();
        foreach (var table in tables.Tables.Values)
            for (var i = 0; i < table.Columns.Length; i++)
                if (table.Columns[i].Reference is ['@', .. var bundle])
                    foreach (var name in table.Rows.Select(row => row.Cells[i]).Where(name => name is not ("" or "0")).Distinct())
                        foreach (var asset in Builds(name))
                            if (bundle == "" ? !anywhere.Contains(AssetKey.Of(asset)) : !made.Contains((bundle, AssetKey.Of(asset))))
                                tables.Report.Missing(bundle, asset, table.Name);
    }

    private static IEnumerable<string> Names(SourceFile file) =>
        ContentKind.ByEnding.TryGetValue(file.Ending, out var kind) ? kind.NamesIn(file)
        : AssetReaders.For(file.Path) is { HoldsSeveral: true } reader ? reader.NamesIn(file.Bytes) : [file.Name];

    /// <summary>One name can stand for a picture of each build.</summary>
    private static string[] Builds(string name) =>
        name.Contains("{bodyType}") ? Array.ConvertAll(["HN", "HB", "HS"], build => name.Replace("{bodyType}", build)) : [name];
}
