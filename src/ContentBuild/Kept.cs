using System.Security.Cryptography;

namespace ContentBuild;

/// <summary>
/// Results that take long to make, by the hash of what they were made from. Those that a run did not use are thrown away.
/// </summary>
internal sealed class Kept(string folder, Report report)
{
    private readonly HashSet<string> used = [];

    /// <param name="version">Another one, when the way of making changed.</param>
    public byte[] Get(string version, byte[] source, Func<byte[]> make)
    {
        var path = Path.Combine(folder, version + "-" + Convert.ToHexStringLower(MD5.HashData(source)));
        lock (used) used.Add(path);
        if (File.Exists(path)) return File.ReadAllBytes(path);
        var made = make();
        // What was made beside a fault may lack a part, and taken from here it would hide the fault in the next run.
        if (report.HasFaults) return made;
        Directory.CreateDirectory(folder);
        var beside = $"{path}.{Environment.CurrentManagedThreadId}";
        File.WriteAllBytes(beside, made);
        File.Move(beside, path, true);
        return made;
    }

    public void ThrowAwayUnused()
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.GetFiles(folder))
            if (!used.Contains(file)) File.Delete(file);
    }
}
