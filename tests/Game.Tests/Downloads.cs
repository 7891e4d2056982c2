namespace Game.Tests;

/// <summary>For what is shown without a sign-in before it: all content stands where the game's downloads go.</summary>
public static class Downloads
{
    public static void Pretend()
    {
        var folder = Path.Combine(Files.Data, "Patch");
        if (Directory.Exists(folder)) return;
        Directory.CreateDirectory(Path.Combine(folder, "Sound"));
        foreach (var file in Directory.GetFiles(Path.Combine(Files.Package, "server/patch/bundle"), "*", SearchOption.AllDirectories))
        {
            var link = Path.Combine(folder, file.EndsWith(".bank") ? "Sound" : "", Path.GetFileName(file));
            File.CreateSymbolicLink(link, Path.GetFullPath(file));
        }
    }
}
