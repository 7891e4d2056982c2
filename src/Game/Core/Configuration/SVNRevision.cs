namespace Game.Core;

/// <summary>From which state of the sources a program was made, by whom and when, as its builder may note beside the saved data.</summary>
public static class SVNRevision
{
    private const string ResourcesDirectoryName = "Resources", SVNRevisionFileName = "SVNRevision.bytes";

    public static int Revision { get; private set; }
    public static string Author { get; private set; } = "";
    public static string DateTime { get; private set; } = "";

    /// <summary>The folder in which the note was last written. It is sought anew once that is gone.</summary>
    private static string mPathToLocate = "";

    private static string FilePath
    {
        get
        {
            if (!Directory.Exists(mPathToLocate)) mPathToLocate = FindResourcesDirectory(Files.Data);
            if (mPathToLocate == "") mPathToLocate = Path.Combine(Files.Data, ResourcesDirectoryName);
            return Path.Combine(mPathToLocate, SVNRevisionFileName);
        }
    }

    /// <summary>Without a note, nothing changes.</summary>
    public static void Load()
    {
        if (!File.Exists(FilePath)) return;
        using var reader = new BinaryReader(File.OpenRead(FilePath));
        (Revision, Author, DateTime, mPathToLocate) = (reader.ReadInt32(), reader.ReadString(), reader.ReadString(), reader.ReadString());
    }

    public static void Save(int revision, string? author, string? dateTime)
    {
        (Revision, Author, DateTime) = (revision, author ?? "", dateTime ?? "");
        var path = FilePath;
        using var note = new MemoryStream();
        using var writer = new BinaryWriter(note);
        writer.Write(Revision);
        writer.Write(Author);
        writer.Write(DateTime);
        writer.Write(mPathToLocate);
        Files.WriteWhole(path, note.ToArray());
    }

    /// <summary>The first folder below the root whose name ends so; each is searched before the next. Empty without one.</summary>
    public static string FindResourcesDirectory(string rootDirectory)
    {
        foreach (var folder in Directory.GetDirectories(rootDirectory))
        {
            var found = folder.EndsWith(ResourcesDirectoryName) ? folder : FindResourcesDirectory(folder);
            if (found != "") return found;
        }
        return "";
    }
}
