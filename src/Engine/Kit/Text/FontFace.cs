namespace Engine;

/// <summary>
/// The look of a text: families of the system's fonts, best first. Letters that they lack come from other fonts, so that every language
/// can be read.
/// </summary>
public sealed class FontFace : Asset
{
    private readonly FontFile[]?[] chains = new FontFile[]?[2];
    private readonly Dictionary<int, FontFile>[] byLetter = [[], []];

    internal static readonly FontFace Default = new() { Name = "Default" };

    public string[] Families { get; init; } = [];

    internal FontFile For(int codepoint, bool bold)
    {
        var known = byLetter[bold ? 1 : 0];
        return known.TryGetValue(codepoint, out var file) ? file : known[codepoint] = Find(codepoint, bold);
    }

    private FontFile Find(int codepoint, bool bold)
    {
        var chain = chains[bold ? 1 : 0] ??= FontFile.Chain(Families, bold);
        var file = Array.Find(chain, f => f.Has(codepoint)) ?? FontFile.OfSystem(codepoint, bold);
        if (file is null && codepoint <= char.MaxValue && char.IsLetter((char)codepoint))
            EngineLog.WarnOnce("Letters without a font are boxes: please install the Noto fonts (fonts-noto-core, fonts-noto-cjk)");
        return file ?? chain.FirstOrDefault() ?? FontFile.Boxes;
    }
}

/// <summary>A ".font" file lists the families, a line each.</summary>
internal sealed class FontReader : OneAssetReader
{
    public override string[] Endings => [".font"];

    protected override Asset Read(byte[] bytes) => new FontFace
    {
        Families = System.Text.Encoding.UTF8.GetString(bytes)
            .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries),
    };
}
