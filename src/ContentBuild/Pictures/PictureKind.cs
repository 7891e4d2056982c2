namespace ContentBuild;

/// <summary>A drawing becomes a texture.</summary>
internal sealed class PictureKind : ContentKind
{
    public override string[] Endings => [".svg"];
    public override string Makes => ".png";

    public override void Build(SourceFile file, BundleFile bundle, BuildRun run) => bundle.Add(file.Name + ".png", run.Kept.Get("picture1", file.Bytes, () =>
    {
        using var bitmap = new Drawing(file.Bytes).Draw();
        return Drawing.ToPng(bitmap);
    }));
}
