namespace ContentBuild;

/// <summary>How files of one kind get into a bundle. Found by itself: make a class, and the kind is built.</summary>
internal abstract class ContentKind
{
    /// <summary>Endings of the source files, ".svg" and its like.</summary>
    public abstract string[] Endings { get; }

    /// <summary>Adds entries to the bundle; what is wrong goes to <paramref name="report"/> and the build goes on to list the rest.</summary>
    public abstract void Build(SourceFile file, Action<string, byte[]> add, Report report);
}

/// <param name="Path">As faults show it, from the content folder.</param>
/// <param name="Name">The key under which the game asks for it.</param>
internal sealed record SourceFile(string Path, string Bundle, string Name, byte[] Bytes);

internal sealed class Report
{
    public readonly List<string> Faults = [], Missing = [];
    public void Fault(string file, int line, string what) => Faults.Add($"{file}({line}): {what}");
    /// <summary>Not made yet; a plain stand-in is shown.</summary>
    public void NotMade(string what) => Missing.Add(what);
}
