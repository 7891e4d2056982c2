using Engine;

namespace ContentBuild;

/// <summary>Puts the source files into their bundles.</summary>
internal static class Bundles
{
    public static List<BundleFile> Make(BuildRun run)
    {
        var bundles = new SortedDictionary<string, BundleFile>(StringComparer.Ordinal) { [SourceFile.BuiltIn] = new(SourceFile.BuiltIn) };
        var files = SourceFile.Find(run.Content).ToList();
        foreach (var file in files) bundles.TryAdd(file.Bundle, new(file.Bundle));
        RefuseDoubles(files, run.Report);
        Atlases.Make(run, bundles[SourceFile.BuiltIn]);
        Parallel.ForEach(files, file => run.Report.Guard(file.Path, () => Add(file, bundles[file.Bundle], run)));
        return [.. bundles.Values];
    }

    private static void Add(SourceFile file, BundleFile bundle, BuildRun run)
    {
        if (ContentKind.ByEnding.TryGetValue(file.Ending, out var kind)) kind.Build(file, bundle, run);
        else if (AssetReaders.For(file.Path) is not null) bundle.Add(file.Name + file.Ending, file.Bytes);
        else run.Report.Fault(file.Path, 0, $"nothing reads files of the kind '{file.Ending}'");
    }

    /// <summary>Case does not count in names, so that two files may lead to one.</summary>
    private static void RefuseDoubles(List<SourceFile> files, Report report)
    {
        var named = from file in files
                    where file.Ending != ".model"
                    let kind = ContentKind.ByEnding.GetValueOrDefault(file.Ending)
                    from name in kind?.NamesIn(file) ?? [file.Name]
                    select (File: file, Key: (file.Bundle, AssetKey.Of(name), kind?.Makes ?? file.Ending));
        // A model gives a template of its name, too.
        var models = from file in files
                     where file.Ending == ".model"
                     from name in LineWords.NamesIn(file.Bytes, "model")
                     select (File: file, Key: (file.Bundle, AssetKey.Of(name), ".xml"));
        // And whoever asks for a file's name gets its first one, also where another file has a model of that name.
        var meshes = from file in files
                     where file.Ending == ".model"
                     from name in LineWords.NamesIn(file.Bytes, "model").Append(file.Name).Select(AssetKey.Of).Distinct()
                     select (File: file, Key: (file.Bundle, name, ".model"));
        foreach (var same in named.Concat(models).Concat(meshes).GroupBy(n => n.Key).Where(g => g.Count() > 1))
            report.Fault(same.Last().File.Path, 0,
                $"has the same name as {same.First().File.Path}: case and folders do not tell them apart ({same.Key.Item2})");
    }
}
