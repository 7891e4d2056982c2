using SkiaSharp;

namespace Journeys;

/// <summary>Writes the pictures of sheets. One that logs an error is written too, and counts as failed.</summary>
internal static class Gallery
{
    private const int Columns = 4, Rows = 3, TileWidth = 480, TileHeight = 270, Caption = 26, Gap = 6;

    private static readonly string[] Ways = ["wide", "new"];

    private static IEnumerable<string> Languages =>
        Enum.GetNames<LocalLanguage>().Where(name => char.IsUpper(name[0])).Select(name => name.ToLowerInvariant());

    /// <param name="how">
    /// "wide" for a longer window, "new" for a newcomer's account, and the name of a language; all become part of the file's name.
    /// </param>
    public static int Show(string name, string[] how, string folder = "")
    {
        if (Registered<Sheet>.Make(name) is not { } sheet) return Stage.Unknown<Sheet>(name);
        if (Strange(how) is { } word) return Stage.Unknown("language", word, Languages);
        var path = PathOf(name, how, folder);
        var size = how.Contains("wide") ? Stage.Wide : sheet.Size;
        if (sheet is LobbySheet lobby) lobby.IsForNewcomer |= how.Contains("new");
        Stage.Language = how.Except(Ways).FirstOrDefault(Stage.Language).ToUpperInvariant();
        var (taken, isDone, isWell) = (0, false, true);
        sheet.Snap = () => File.WriteAllBytes(Path.ChangeExtension(path, $"{++taken}.png"), World.Current.Picture!.Capture());
        Stage.InWindow(sheet.Scene, Picture(), sheet.IsStepped);
        Console.WriteLine(isDone ? path : $"{name} ended without its picture");
        return isDone && isWell ? 0 : 1;

        IEnumerator Picture()
        {
            EngineLog.Written += (_, _, kind) => isWell &= kind is LogKind.Warning or LogKind.Message;
            Downloads.Pretend();
            Window.Resize(size.Width, size.Height, false);
            yield return sheet.Show();
            yield return null;
            yield return Wait.FrameEnd;
            File.WriteAllBytes(path, World.Current.Picture!.Capture());
            isDone = true;
        }
    }

    /// <summary>Every sheet's picture in artifacts/sheets, and pages that show twelve of them side by side.</summary>
    /// <param name="asked">As for one sheet; words that begin with a capital choose the sheets that have them in their name.</param>
    public static int ShowAll(string[] asked)
    {
        const string folder = "sheets";
        var words = asked.Where(word => word is [>= 'A' and <= 'Z', >= 'a' and <= 'z', ..]).ToList();
        var how = asked.Except(words).ToArray();
        if (Strange(how) is { } strange) return Stage.Unknown("language", strange, Languages);
        var names = Registered<Sheet>.All.Keys.Where(name => words.Count == 0 || words.Exists(name.Contains)).ToList();
        if (names.Count == 0) return Stage.Unknown<Sheet>(string.Join(' ', words));
        var place = Path.Combine(Stage.Artifacts, folder);
        if (Directory.Exists(place)) Directory.Delete(place, true);
        Directory.CreateDirectory(place);
        var complaints = Stage.SideBySide(names, 1, one => ["picture", folder, one[0], .. how]);
        Console.Error.Write(complaints);
        foreach (var (page, some) in names.Chunk(Columns * Rows).Index())
        {
            var path = Path.Combine(place, $"_overview-{page + 1:00}.png");
            WritePage(path, some, name => PathOf(name, how, folder));
            Console.WriteLine(path);
        }
        return complaints == "" ? 0 : 1;
    }

    /// <summary>The first word that is neither a way to show a sheet nor a language: its picture would be in English.</summary>
    private static string? Strange(string[] how) => how.Except(Ways).Except(Languages, StringComparer.OrdinalIgnoreCase).FirstOrDefault();

    private static string PathOf(string name, string[] how, string folder) =>
        Path.Combine(Stage.Artifacts, folder, string.Join('-', how.Prepend(name)) + ".png");

    private static void WritePage(string path, string[] names, Func<string, string> pathOf)
    {
        const int width = TileWidth + Gap, height = TileHeight + Caption + Gap;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * width + Gap, Rows * height));
        using var font = new SKFont(SKTypeface.Default, 17);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        surface.Canvas.Clear(SKColors.Black);
        foreach (var (i, name) in names.Index())
        {
            var (x, y) = (Gap + i % Columns * width, i / Columns * height + Caption);
            surface.Canvas.DrawText(name, x, y - Gap, SKTextAlign.Left, font, ink);
            if (!File.Exists(pathOf(name))) continue;
            using var picture = SKImage.FromEncodedData(pathOf(name));
            var tile = SKRect.Create(x, y, TileWidth, TileHeight).AspectFit(new(picture.Width, picture.Height));
            surface.Canvas.DrawImage(picture, tile, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var png = surface.Snapshot().Encode();
        File.WriteAllBytes(path, png.ToArray());
    }
}
