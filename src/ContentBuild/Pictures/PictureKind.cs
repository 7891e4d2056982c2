using System.Xml;
using SkiaSharp;

namespace ContentBuild;

/// <summary>
/// A drawing becomes the texture NAME. The game also asks for its alpha as NAME + "_a" and multiplies both; the texture carries its own alpha,
/// so that one white point stands behind all those names.
/// </summary>
internal sealed class PictureKind : ContentKind
{
    private const string White = ".white.png";
    private static readonly byte[] WhitePoint = MakeWhitePoint();

    public override string[] Endings => [".svg"];

    public override void Build(SourceFile file, BundleFile bundle, BuildRun run)
    {
        bundle.Add(file.Name + ".png", run.Kept.Get("picture1", file.Bytes, () =>
        {
            using var bitmap = new Drawing(file.Bytes).Draw();
            return Drawing.ToPng(bitmap);
        }));
        bundle.Add(White, WhitePoint);
        bundle.AddName(file.Name + "_a", White, 0);
    }

    private static byte[] MakeWhitePoint()
    {
        using var point = new SKBitmap(1, 1);
        point.SetPixel(0, 0, SKColors.White);
        return Drawing.ToPng(point);
    }
}
