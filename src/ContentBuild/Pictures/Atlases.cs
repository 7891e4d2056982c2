/*
 * Makes two entries for each atlas folder: a PNG sheet and a text list that gives each picture's
 * name, place and size. Make hashes the sources and goes through Kept, so Pack runs only when one
 * of the two results is not there yet. Pack draws the files in parallel, lets Arrange set each
 * Part's Place, and then paints and lists the parts one after another. Arrange must come before
 * painting, because Paint and the list both read Place.
 */
using System.Text;
using SkiaSharp;

namespace ContentBuild;

/// <summary>
/// Packs the drawings of each folder of pictures/atlas/ into one texture, with a list of where they are. Atlases ship with the program.
/// </summary>
internal static class Atlases
{
    /// <summary>
    /// Pixels between pictures; the innermost one repeats the picture's edge, so that smoothing brings in nothing foreign.
    /// </summary>
    private const int Gap = 4;
    private const int Largest = 4096;

    private sealed record Part(string Name, Drawing Drawing, SKBitmap Bitmap)
    {
        /// <summary>
        /// In pixels on the sheet, without the repeated edge; set by Arrange, which may overwrite
        /// it for each width it tries.
        /// </summary>
        public SKPointI Place;

        public string[] Names => [Name, .. Drawing.Also];
    }

    public static void Make(BuildRun run, BundleFile builtIn)
    {
        var root = Path.Combine(run.Content, "pictures", SourceFile.AtlasFolder);
        if (!Directory.Exists(root)) return;
        foreach (var folder in Directory.GetDirectories(root).Order(StringComparer.Ordinal))
        {
            // The file system promises no order, and the hash below depends on it.
            var files = Directory.GetFiles(folder, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
                .Select(f => (Path: f, Bytes: File.ReadAllBytes(f))).ToArray();
            var name = Path.GetFileName(folder);
            // Both entries come from one packing: Lazy runs Pack at most once, and not at all when
            // both are kept.
            var packed = new Lazy<(byte[] Picture, byte[] List)>(() => Pack(name, files, run));
            // File names count as well as contents, since the list holds them. Gap and the density
            // are not in the hash, so a change to them needs new version names in the two calls
            // below.
            byte[] source = [.. files.SelectMany(f => Encoding.UTF8.GetBytes(name + Path.GetFileName(f.Path)).Concat(f.Bytes))];
            builtIn.Add($"{name}_atlas.png", run.Kept.Get("atlas1", source, () => packed.Value.Picture));
            builtIn.Add($"{name}.atlas", run.Kept.Get("atlaslist1", source, () => packed.Value.List));
        }
    }

    private static (byte[] Picture, byte[] List) Pack(string atlas, (string Path, byte[] Bytes)[] files, BuildRun run)
    {
        // AsOrdered keeps the list in file order although drawing is parallel; OfType drops the
        // null of a drawing that failed.
        var parts = files.AsParallel().AsOrdered().Select(f => Draw(f.Path, f.Bytes, run)).OfType<Part>().ToArray();
        var names = parts.SelectMany(p => p.Names);
        // Names from data-also count too, and case does not tell two names apart.
        foreach (var same in names.GroupBy(name => name, StringComparer.OrdinalIgnoreCase).Where(g => g.Count() > 1))
            run.Report.Fault($"pictures/atlas/{atlas}", 0, $"two pictures are called '{same.Key}'");
        var (width, height) = Arrange(parts);
        if (height > Largest)
            run.Report.Fault($"pictures/atlas/{atlas}", 0, $"the pictures do not fit into {Largest} x {Largest} pixels: split the folder");
        // After the fault above the sheet is cut off at 4096; Kept does not store a result while
        // the report has faults.
        using var page = new SKBitmap(new SKImageInfo(width, Math.Min(height, Largest), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(page);
        var list = new StringBuilder($"texture {atlas}_atlas {Drawing.Density}\n");
        foreach (var part in parts)
        {
            Paint(canvas, part);
            // Slice edges are in interface units while places and sizes are in pixels; the density
            // in the list's first line links the two.
            var slice = part.Drawing.Slice.Any(edge => edge > 0) ? " slice " + string.Join(' ', part.Drawing.Slice) : "";
            foreach (var name in part.Names)
                list.Append($"picture \"{name}\" {part.Place.X} {part.Place.Y} {part.Bitmap.Width} {part.Bitmap.Height}{slice}\n");
            part.Bitmap.Dispose();
        }
        return (Drawing.ToPng(page), Encoding.UTF8.GetBytes(list.ToString()));
    }

    private static Part? Draw(string path, byte[] bytes, BuildRun run)
    {
        // Stays null unless the action gets as far as the assignment, that is, unless the file
        // could be read and drawn.
        Part? part = null;
        run.Report.Guard(SourceFile.PathIn(run.Content, path), () =>
        {
            var drawing = new Drawing(bytes);
            part = new(Path.GetFileNameWithoutExtension(path), drawing, drawing.Draw());
        });
        return part;
    }

    /// <summary>In rows from the tallest to the flattest, in the narrowest sheet that is not higher than wide.</summary>
    private static (int Width, int Height) Arrange(Part[] parts)
    {
        var byHeight = parts.OrderByDescending(p => p.Bitmap.Height).ThenBy(p => p.Name, StringComparer.Ordinal).ToArray();
        // One picture of 64 x 64 does not fit a width of 64 with its gaps, so 128 is tried: it
        // lands at 4, 4, and the height is 4 + 64 + 4 = 72.
        for (var width = 64; ; width *= 2)
        {
            int x = Gap, y = Gap, row = 0;
            foreach (var part in byHeight)
            {
                if (x + part.Bitmap.Width + Gap > width) (x, y, row) = (Gap, y + row + Gap, 0);
                part.Place = new(x, y);
                x += part.Bitmap.Width + Gap;
                row = Math.Max(row, part.Bitmap.Height);
            }
            var height = y + row + Gap;
            // At the largest width the search ends whatever the height is, and Pack reports one
            // that is too great.
            if (width >= Largest || height <= width && parts.All(p => p.Bitmap.Width + 2 * Gap <= width)) return (width, height);
        }
    }

    private static void Paint(SKCanvas canvas, Part part)
    {
        // Src replaces pixels instead of blending, so transparent ones overwrite too. The order
        // matters: corners, then sides, then the picture itself, which must come last to cover the
        // shifted copies.
        using var replace = new SKPaint { BlendMode = SKBlendMode.Src };
        foreach (var (x, y) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1), (-1, 0), (1, 0), (0, -1), (0, 1), (0, 0) })
            canvas.DrawBitmap(part.Bitmap, part.Place.X + x, part.Place.Y + y, SKSamplingOptions.Default, replace);
    }
}
