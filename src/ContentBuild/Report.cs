using System.Text.RegularExpressions;
using System.Xml;

namespace ContentBuild;

/// <summary>Collects what a run finds, so that one list shows all of it. Any thread may write.</summary>
internal sealed partial class Report
{
    private readonly SortedSet<string> faults = new(StringComparer.Ordinal), missing = new(StringComparer.Ordinal);

    public bool HasFaults => faults.Count > 0;

    /// <summary>What the files of later chapters lack has a list of its own: no player sees them yet.</summary>
    public int LastChapter { get; set; } = int.MaxValue;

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
        foreach (var fault in faults) output.WriteLine(fault);
        var lists = missing.ToLookup(line => Chapter().Match(line) is { Success: true } of && int.Parse(of.Groups[1].Value) > LastChapter);
        List(missingFile, lists[false], "not made yet");
        List(Path.ChangeExtension(missingFile, "later.txt"), lists[true], "texts of later chapters not written yet");
        if (faults.Count > 0) output.WriteLine($"{faults.Count} {(faults.Count == 1 ? "fault" : "faults")} in the content");

        void List(string file, IEnumerable<string> lines, string what)
        {
            File.WriteAllLines(file, lines);
            if (lines.Any()) output.WriteLine($"{lines.Count()} {what}: {file}");
        }
    }

    private static void Add(SortedSet<string> list, string text)
    {
        lock (list) list.Add(text);
    }

    [GeneratedRegex(@"^texts/(?:\w+/)?Chapter(\d+)\.")]
    private static partial Regex Chapter();
}
