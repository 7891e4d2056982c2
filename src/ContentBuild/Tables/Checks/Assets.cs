using Engine;

namespace ContentBuild.Tables.Checks;

/// <summary>Lists the pictures, models, templates and sounds that tables name and nobody has made yet.</summary>
internal sealed class Assets : TableCheck
{
    private const string Anywhere = "", Sounds = "sounds";

    public override void Run(TableSet tables)
    {
        var made = Made(tables.Content).Select(asset => (asset.Place, AssetKey.Of(asset.Name))).ToHashSet();
        foreach (var (place, name, table) in InColumns(tables).Concat(ByRow()).Distinct())
            if (name is not ("" or "0") && !made.Contains((place, AssetKey.Of(name)))) tables.Report.Missing(place, name, table);
    }

    private static IEnumerable<(string Place, string Name, string Table)> InColumns(TableSet tables) =>
        from table in tables.Tables.Values
        from column in table.Columns.Index()
        where column.Item.Reference is ['@', ..]
        from row in table.Rows
        from name in Builds(row.Cells[column.Index])
        select (column.Item.Reference![1..], name, table.Name);

    /// <summary>What the game finds by more than one column, or by the number of a row.</summary>
    private static IEnumerable<(string Place, string Name, string Table)> ByRow() =>
    [
        .. l_Chapter.List.Select(row =>
            (AssetKey.OfBundle(SystemResourcePath.NewUIAssetBundle), $"MapPlaces_{row.Id:000}", nameof(l_Chapter))),
        .. l_Monster.List.Select(row =>
            (AssetKey.OfBundle(SystemResourcePath.GetChapterAssetBundle(row.AssetGroup)), row.AssetName, nameof(l_Monster))),
        .. l_Weapon.List.Select(row =>
            (AssetKey.OfBundle(SystemResourcePath.GetWeaponAssetBundle(row.AssetGroup)), row.AssetName, nameof(l_Weapon))),
        .. l_Vehicle.List.Select(row => ("vehicle" + BuildOf(row.AssetName), row.AssetName, nameof(l_Vehicle))),
        .. from item in l_Item.List
           where item is { MainCategory: ItemMainCategory.Armor or ItemMainCategory.Costume, SubCategory: not ItemSubCategory.Accessory }
           from name in Builds(item.AssetName)
           select ("armor" + BuildOf(name), name, nameof(l_Item)),
    ];

    public static IEnumerable<(string Place, string Name)> Made(string content)
    {
        foreach (var file in SourceFile.Find(content))
            foreach (var name in Names(file))
            {
                yield return (file.Bundle, name);
                yield return (Anywhere, Path.GetFileName(name));
            }
        foreach (var sprite in SourceFile.Files(Path.Combine(content, "pictures", SourceFile.AtlasFolder)))
            yield return (SourceFile.AtlasFolder, Path.GetFileNameWithoutExtension(sprite));
        foreach (var sound in SourceFile.Files(Path.Combine(content, Sounds))
            .SelectMany(bank => LineWords.NamesIn(File.ReadAllBytes(bank), "event")))
            yield return (Sounds, sound);
    }

    /// <summary>None in a file that cannot be read: whoever builds it tells what is wrong there.</summary>
    private static string[] Names(SourceFile file)
    {
        try
        {
            return ContentKind.ByEnding.TryGetValue(file.Ending, out var kind) ? [.. kind.NamesIn(file)]
                : AssetReaders.For(file.Path) is { HoldsSeveral: true } reader ? [.. reader.NamesIn(file.Bytes)] : [file.Name];
        }
        catch (ContentFault)
        {
            return [];
        }
    }

    /// <summary>One name can stand for a picture of each build.</summary>
    private static string[] Builds(string name) =>
        name.Contains("{bodyType}") ? Array.ConvertAll(["HN", "HB", "HS"], build => name.Replace("{bodyType}", build)) : [name];

    /// <summary>"hn" for "HN_Chest01".</summary>
    private static string BuildOf(string name) => name.Split('_')[0].ToLowerInvariant();
}
