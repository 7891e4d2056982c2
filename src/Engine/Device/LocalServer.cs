namespace Engine;

/// <summary>
/// Answers "file:" addresses, so that a server can be a folder. Only folders that the installation names are served: an address in a reply
/// cannot reach other files.
/// </summary>
public static class LocalServer
{
    /// <summary>Serves a folder beside that of the program's own content.</summary>
    public static void Serve(string folder) => World.Current.Served.Add(folder);

    internal static WebReply Answer(string address)
    {
        if (!Uri.TryCreate(address.Split('?', '#')[0], UriKind.Absolute, out var uri))
            return new(404, []);
        var path = Path.GetFullPath(uri.LocalPath);
        var isServed = World.Current.Served.Append(Files.Package)
            .Any(folder => path.StartsWith(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar));
        return isServed && File.Exists(path) ? new(200, File.ReadAllBytes(path)) : new(404, []);
    }
}
