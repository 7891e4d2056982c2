/*
 * Reads each line of a .layers file as one picture and stacks its drawings on a square of 192
 * pixels. Build looks up the drawings by name, Read turns the words into Layer objects, and Draw
 * paints them in order, but only when Kept has no result for the same words and drawings.
 * Repainting changes a layer's SVG text before anything is drawn, while size and tint take effect
 * in Draw. A fault in one line is reported with its number, and the other lines are still built.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace ContentBuild;

/// <summary>
/// Many small pictures made of other drawings: "Skill_Fire slot_6 skill_fire 0.7" is a line with the picture's name and its layers
/// from the back to the front. After a layer may stand its size (1 fills the picture) and a colour that tints it (RRGGBB);
/// "B0713F=E8EEFC" paints one of its colours in another, or, before the first layer, that of each one that has it. Names joined by
/// commas get the same picture.
/// </summary>
internal sealed class LayerKind : ContentKind
{
    /// <summary>In interface units.</summary>
    private const int Side = 96;

    public override string[] Endings => [".layers"];
    public override string Makes => ".png";

    public override void Build(SourceFile file, BundleFile bundle, BuildRun run)
    {
        // Keyed by file name alone, over all folders below pictures; where two drawings share a
        // name, Read takes the first.
        var drawings = SourceFile.Files(Path.Combine(run.Content, "pictures"))
            .Where(path => path.EndsWith(".svg")).ToLookup(Path.GetFileNameWithoutExtension);
        foreach (var (number, words) in Lines(file))
        {
            try
            {
                var layers = Read(words[1..], drawings);
                // The SVG bytes are taken after repainting, so a changed drawing or colour gives
                // another hash.
                byte[] source = [.. Encoding.UTF8.GetBytes(string.Join(' ', words)), .. layers.SelectMany(layer => layer.Svg)];
                var picture = run.Kept.Get("layers2", source, () => Draw(layers));
                foreach (var name in words[0].Split(',')) bundle.Add(name + ".png", picture);
            }
            catch (Exception e) when (e is FormatException or IOException)
            {
                run.Report.Fault(file.Path, number, e.Message);
            }
        }
    }

    public override IEnumerable<string> NamesIn(SourceFile file) => Lines(file).SelectMany(line => line.Words[0].Split(','));

    /// <summary>
    /// Cuts each line at '#', which starts a remark; that is why colours are written without it and
    /// Repaint puts it back. Lines left empty are skipped but still counted, so that numbers match
    /// the file.
    /// </summary>
    private static IEnumerable<(int Number, string[] Words)> Lines(SourceFile file) =>
        from line in Encoding.UTF8.GetString(file.Bytes).Split('\n').Index()
        let words = line.Item.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        where words.Length > 0
        select (line.Index + 1, words);

    private static List<Layer> Read(string[] words, ILookup<string?, string> drawings)
    {
        var layers = new List<Layer>();
        // These can only be applied at the end, when all layers are known.
        var forAll = words.TakeWhile(word => word.Contains('=')).ToList();
        foreach (var word in words.Skip(forAll.Count))
        {
            // The order of the tests decides what a word means: first a repaint, then six hex
            // digits as a tint, then a size, then a drawing. So 100000 is a colour, and a drawing
            // whose name reads as a number cannot be reached.
            if (layers.Count == 0 && char.IsDigit(word[0])) throw new FormatException($"'{word}' stands before the first layer");
            if (word.Contains('=')) Repaint(word, layers[^1]);
            else if (word.Length == 6 && layers.Count > 0 && uint.TryParse(word, NumberStyles.HexNumber, null, out var colour))
                layers[^1].Tint = new SKColor(colour | 0xFF000000);
            else if (float.TryParse(word, CultureInfo.InvariantCulture, out var size)) layers[^1].Size = size;
            else if (drawings[word].FirstOrDefault() is { } path) layers.Add(new(File.ReadAllBytes(path)));
            else throw new FormatException($"there is no drawing '{word}'");
        }
        // Runs after the paints of single layers and in the order written, so "A=B B=C" turns A
        // into C.
        foreach (var paint in forAll) Repaint(paint, [.. layers]);
        return layers;
    }

    /// <param name="paint">OLD=NEW; one of the layers must have the old colour.</param>
    private static void Repaint(string paint, params ReadOnlySpan<Layer> layers)
    {
        if (paint.Split('=') is not [var old, var replacement]) throw new FormatException($"'{paint}' is not OLD=NEW");
        var isFound = false;
        // The |= does not stop at the first hit, so each layer is repainted.
        foreach (var layer in layers) isFound |= layer.Repaint('#' + old, '#' + replacement);
        if (!isFound) throw new FormatException($"no drawing has the colour {old}");
    }

    private static byte[] Draw(List<Layer> layers)
    {
        const int pixels = Side * Drawing.Density;
        using var picture = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        foreach (var layer in layers)
        {
            var drawing = new Drawing(layer.Svg);
            // The longer side is scaled to Size times 192 pixels. A drawing of 96 x 48 at size 0.5
            // gets density 0.5 * 192 / 96 = 1, becomes 96 x 48 pixels and stands centred at 48,
            // 72.
            using var bitmap = drawing.Draw(layer.Size * pixels / Math.Max(drawing.Width, drawing.Height));
            // Modulate multiplies the colours, so the default white changes nothing.
            using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(layer.Tint, SKBlendMode.Modulate) };
            canvas.DrawBitmap(bitmap, (pixels - bitmap.Width) / 2, (pixels - bitmap.Height) / 2, SKSamplingOptions.Default, paint);
        }
        return Drawing.ToPng(picture);
    }

    /// <summary>
    /// Holds its own copy of the file's bytes, so a drawing used twice in a line can be repainted
    /// differently each time.
    /// </summary>
    private sealed class Layer(byte[] svg)
    {
        public byte[] Svg = svg;
        public float Size = 1;
        public SKColor Tint = SKColors.White;

        /// <summary>
        /// Replaces text, so the case of the hex digits must match the drawing; tells whether the
        /// old colour was there before.
        /// </summary>
        public bool Repaint(string old, string replacement)
        {
            var text = Encoding.UTF8.GetString(Svg);
            Svg = Encoding.UTF8.GetBytes(text.Replace(old, replacement));
            return text.Contains(old);
        }
    }
}
