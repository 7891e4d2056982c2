using System.Text;

namespace Engine;

/// <summary>The folders of this installation. The host chooses them.</summary>
internal sealed record Folders(string Data, string Cache, string Package);

public static class Files
{
    private const string Unfinished = ".new";
    /// <summary>What Linux and its like answer to a write on a disk that can only be read.</summary>
    private const int ReadOnlyDisk = 30;
    /// <summary>How these, and Windows, tell that a part of the disk has gone bad.</summary>
    private const int BadOnUnix = 5, BadOnWindows = unchecked((int)0x80070017);

    private static readonly EnumerationOptions everything =
        new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    private static Folders Folders => World.Current.Folders;

    /// <summary>Folder of what must be kept.</summary>
    public static string Data => Folders.Data;
    public static string Cache => Folders.Cache;
    /// <summary>What came with the program; read only.</summary>
    public static string Package => Folders.Package;

    /// <summary>
    /// Writes beside the file and then replaces it, so that it is whole or unchanged, also when the power fails. One that this user may
    /// not read stays: nobody would know what was lost.
    /// </summary>
    /// <param name="isSecret">Other users of the computer may not read it.</param>
    public static void WriteWhole(string path, byte[] bytes, bool isSecret = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (File.Exists(path)) File.OpenRead(path).Dispose();
        var beside = $"{path}.{Guid.NewGuid():n}{Unfinished}";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new FileStream(beside, options))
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

    /// <summary>The disk has gone bad there: no right and no other try gives the file back, so its copy has to do.</summary>
    public static bool IsLost(Exception failure) => failure is IOException { HResult: BadOnUnix or BadOnWindows };

    /// <summary>
    /// The first kept folder or file that this user may not use, or none. Whoever is told can open it while the game runs: asked again,
    /// it looks again.
    /// </summary>
    public static string? FindClosed()
    {
        Own(Data);
        var folder = new DirectoryInfo(Data);
        while (!folder.Exists && folder.Parent is { } above) folder = above;
        if (folder.FullName != Path.GetFullPath(Data) || !IsOpen(folder)) return folder.FullName;
        return folder.EnumerateFileSystemInfos("*", everything).FirstOrDefault(entry => !IsOpen(entry))?.FullName
            ?? World.Current.Preferences.Closed;
    }

    /// <summary>Makes the folder, and closes it to other users of the computer. False where this user may not write himself.</summary>
    internal static bool Own(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Some disks know no owners, and can be used all the same.
        }

        return Directory.Exists(folder) && IsOpen(new DirectoryInfo(folder));
    }

    /// <summary>Clears away what a program left that was killed while it wrote. Another one may be writing just now.</summary>
    internal static void RemoveUnfinished(string folder)
    {
        var left = DateTime.UtcNow.AddHours(-1);
        try
        {
            foreach (var file in new DirectoryInfo(folder).GetFiles("*" + Unfinished, everything))
                if (file.LastWriteTimeUtc < left) file.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // They only take room.
        }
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

    private static bool IsOpen(FileSystemInfo entry)
    {
        try
        {
            if (entry is DirectoryInfo)
                File.Create(Path.Combine(entry.FullName, $"{Guid.NewGuid():n}{Unfinished}"), 1, FileOptions.DeleteOnClose).Dispose();
            else File.OpenRead(entry.FullName).Dispose();
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
        catch (IOException e)
        {
            // Full, in use, or gone meanwhile.
            return e.HResult != ReadOnlyDisk;
        }
    }
}
