using System.Xml;

namespace ContentBuild;

/// <summary>Collects what a run finds, so that one list shows all of it. Any thread may write.</summary>
internal sealed class Report
{
    private readonly SortedSet<string> faults = new(StringComparer.Ordinal), missing = new(StringComparer.Ordinal);

    public bool HasFaults => faults.Count > 0;

    /// <summary>Stops the build once everything has been looked at.</summary>
    public void Fault(string file, int line, string what) => Fault($"{file}({line}): {what}");
    public void Fault(string text) => Add(faults, text);

    /// <summary>Not made yet, or left empty: the game runs without it.</summary>
    public void Missing(string what) => Add(missing, what);

    /// <summary>A file that tables name; where it must be a picture, a plain one stands in for it.</summary>
    public void Missing(string bundle, string asset, string namedBy)
    {
        Missing($"{(bundle == "" ? "any bundle" : bundle)}: {asset} ({namedBy})");
        lock (missing) MissingAssets.Add((bundle, asset));
    }

    public HashSet<(string Bundle, string Name)> MissingAssets { get; } = [];

    /// <summary>Runs the work on one file; what stops it is a fault of that file.</summary>
    public void Guard(string file, Action work)
    {
        try
        {
            work();
        }
        catch (XmlException e)
        {
            Fault(file, e.LineNumber, e.Message);
        }
        catch (Exception e) // the picture library fails in its own ways
        {
            Fault(file, 1, e.Message);
        }
    }

    public void Write(TextWriter output, string missingFile)
    {
        File.WriteAllLines(missingFile, missing);
        foreach (var fault in faults) output.WriteLine(fault);
        if (missing.Count > 0) output.WriteLine($"{missing.Count} things are not made yet: {missingFile}");
        if (faults.Count > 0) output.WriteLine($"{faults.Count} faults in the content");
    }

    private static void Add(SortedSet<string> list, string text)
    {
        lock (list) list.Add(text);
    }
}
