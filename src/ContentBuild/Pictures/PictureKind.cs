/*
 * Draws an SVG at the usual density and encodes it as PNG; Png goes through Kept, so an unchanged
 * drawing is not drawn again, whoever asks.
 */
namespace ContentBuild;

/// <summary>A drawing becomes a texture.</summary>
internal sealed class PictureKind : ContentKind
{
    public override string[] Endings => [".svg"];
    public override string Makes => ".png";

    public override void Build(SourceFile file, BundleFile bundle, BuildRun run) => bundle.Add(file.Name + ".png", Png(file.Bytes, run));

    public static byte[] Png(byte[] svg, BuildRun run) => run.Kept.Get("picture1", svg, () =>
    {
        using var bitmap = new Drawing(svg).Draw();
        return Drawing.ToPng(bitmap);
    });
}
