using System.Reflection;
using Engine;

namespace ContentBuild;

/// <summary>
/// Reads every bundle the way the game does, with the game's own classes, and lists what is wrong: fields and methods that do not exist,
/// paths without a target, and what is named but not made yet. On the way it learns which bundles need which. What was sound the last time
/// and is still the same is not read again.
/// </summary>
internal sealed class ContentCheck : ContentEvents
{
    private readonly Report report;
    private readonly Dictionary<string, string> paths;
    private readonly Dictionary<string, BundleFile> bundles;
    private readonly NullabilityInfoContext nullability = new();
    private bool isSound = true;

    private ContentCheck(List<BundleFile> bundles, BuildRun run)
    {
        report = run.Report;
        this.bundles = bundles.ToDictionary(b => b.Name);
        paths = SourceFile.Find(run.Content).DistinctBy(Key, StringComparer.OrdinalIgnoreCase)
            .ToDictionary(Key, f => f.Path, StringComparer.OrdinalIgnoreCase);

        static string Key(SourceFile file) => $"{file.Bundle}/{file.Name}{file.Ending}";
    }

    public static void Run(List<BundleFile> bundles, BuildRun run)
    {
        using var host = new HeadlessHost();
        var content = World.Current.Content;
        var check = new ContentCheck(bundles, run);
        content.Events = check;
        var changed = run.Read.Changed(bundles).ConvertAll(b => b.Name);
        var open = bundles.ConvertAll(b =>
        {
            var bundle = ContentBundle.Read(new MemoryStream(b.Bytes, false));
            content.Add(bundle, b.Name == SourceFile.BuiltIn);
            return bundle;
        });
        foreach (var bundle in open.Where(b => changed.Contains(b.Name)))
            foreach (var entry in bundle.Entries) bundle.AssetsOf(entry);
        foreach (var bundle in bundles) bundle.Needs.UnionWith(check.NeedsOf(bundle));
        if (check.isSound) run.Read.Write(bundles);
    }

    public override void Fault(string bundle, ContentFault fault)
    {
        isSound = false;
        report.Fault(PathOf(bundle, fault.File), fault.Line, fault.What);
    }

    public override void Missing(string bundle, string reference, Type type) => Missing($"{bundle}: {type.Name} '{reference}'");

    /// <summary>A field that may be null (<c>Label?</c>) is meant to be left out.</summary>
    public override void Empty(Type component, FilledField field, TextPlace place)
    {
        if (field.Info.DeclaringType!.Assembly != typeof(Component).Assembly
            && nullability.Create(field.Info).ReadState != NullabilityState.Nullable)
            Missing($"{PathOf("", place.File)}({place.Line}): {component.Name}.{field.Info.Name} stays empty");
    }

    public override void Asked(string bundle, string reference) => bundles[bundle].Asks.Add(reference);

    private IEnumerable<string> NeedsOf(BundleFile bundle) =>
        bundle.Asks.Select(reference => ReadBundles.Places(bundle.Name, reference)[0].Bundle)
            .Where(other => other != bundle.Name && other != SourceFile.BuiltIn && bundles.ContainsKey(other));

    private void Missing(string what)
    {
        isSound = false;
        report.Missing(what);
    }

    private string PathOf(string bundle, string file) =>
        paths.GetValueOrDefault(file) ?? paths.GetValueOrDefault($"{bundle}/{file}") ?? $"{bundle}/{file}";
}
