using System.Text;

namespace Engine;

/// <summary>The folders of this installation. The host chooses them.</summary>
internal sealed record Folders(string Data, string Cache, string Package);

public static class Files
{
    private const string Unfinished = ".new";

    private static Folders Folders => World.Current.Folders;

    /// <summary>Folder of what must be kept.</summary>
    public static string Data => Folders.Data;
    public static string Cache => Folders.Cache;
    /// <summary>What came with the program; read only.</summary>
    public static string Package => Folders.Package;

    /// <summary>Writes beside the file and then replaces it, so that it is whole or unchanged, also when the power fails.</summary>
    public static void WriteWhole(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var beside = $"{path}.{Guid.NewGuid():n}{Unfinished}";
        try
        {
            using (var file = File.Create(beside))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }

            File.Move(beside, path, true);
        }
        finally
        {
            File.Delete(beside);
        }
    }

    public static void WriteWhole(string path, string text) => WriteWhole(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Clears away what a program left that was killed while it wrote. Nobody else may be writing in the folder.</summary>
    public static void RemoveUnfinished(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.GetFiles(folder, "*" + Unfinished)) File.Delete(file);
    }

    /// <summary>The path of a name inside the folder; refuses names that would leave it.</summary>
    public static string Inside(string folder, string name)
    {
        var whole = Path.GetFullPath(folder).TrimEnd(Path.DirectorySeparatorChar) + Path.DirectorySeparatorChar;
        var plain = name.Replace('\\', '/');
        var path = Path.GetFullPath(Path.Combine(whole, plain));
        if (plain.Contains('\0') || Path.IsPathRooted(plain) || plain.Contains(':') || plain.Split('/').Contains("..")
            || !path.StartsWith(whole) || path.Length == whole.Length)
            throw new EngineException($"The name '{name}' leads out of its folder");
        return path;
    }
}
