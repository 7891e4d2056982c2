using System.Text;

namespace ContentBuild;

/// <summary>
/// Packs each folder of content/films/ into a film that ships with the program. Its "film.txt" is written as <see cref="Engine.Movie"/>
/// reads it, and names drawings that lie beside it.
/// </summary>
internal static class Films
{
    private const string Script = "film.txt";

    public static void Make(BuildRun run, OutputFolder files)
    {
        foreach (var script in SourceFile.Files(Path.Combine(run.Content, "films")).Where(file => Path.GetFileName(file) == Script))
            run.Report.Guard(SourceFile.PathIn(run.Content, script), () =>
            {
                var folder = Path.GetDirectoryName(script)!;
                var film = new BundleFile(Path.GetFileName(folder));
                var text = File.ReadAllText(script);
                foreach (var drawing in text.Split().Where(word => word.EndsWith(".svg")).Select(name => Path.Combine(folder, name)))
                {
                    if (!File.Exists(drawing)) throw new FormatException($"there is no '{Path.GetFileName(drawing)}' beside it");
                    film.Add(Path.GetFileNameWithoutExtension(drawing) + ".png", PictureKind.Png(File.ReadAllBytes(drawing), run));
                }
                film.Add(Script, Encoding.UTF8.GetBytes(text.Replace(".svg", ".png")));
                film.Pack();
                files.Add($"assets/Video/{film.Name}.mp4", film.Bytes);
            });
    }
}
