using HarfBuzzSharp;
using SkiaSharp;
using Font = HarfBuzzSharp.Font;

namespace Engine;

/// <summary>One opened font of the system: HarfBuzz shapes with it, Skia draws its glyphs.</summary>
internal sealed class FontFile
{
    /// <summary>Glyph positions come in this many parts of the font size.</summary>
    public const int Em = 4096;

    /// <summary>
    /// Asked in this order for a character that the label's own font lacks. The later ones stand in for them on other systems.
    /// </summary>
    private static readonly string[] Common =
    [
        "Noto Sans", "Noto Sans CJK KR", "Noto Sans Thai", "Noto Sans Arabic", "Noto Sans Symbols2", "Noto Sans Symbols", "Noto Sans Math",
        "Segoe UI", "Malgun Gothic", "Leelawadee UI", "Helvetica Neue", "DejaVu Sans",
    ];

    private static readonly Dictionary<(string, bool), FontFile?> opened = [];
    private static readonly List<FontFile> all = [];

    private readonly Face? face;

    private FontFile(SKTypeface? typeface)
    {
        Typeface = typeface;
        Index = (byte)all.Count;
        all.Add(this);
        if (typeface is null) return;
        face = new Face((_, tag) => Table(typeface, tag)) { UnitsPerEm = typeface.UnitsPerEm };
        Shaper = new Font(face);
        Shaper.SetScale(Em, Em);
        Shaper.SetFunctionsOpenType();
    }

    public byte Index { get; }
    /// <summary>None for the stand-in that draws a box for every letter.</summary>
    public SKTypeface? Typeface { get; }
    public Font? Shaper { get; }

    public static FontFile At(byte index) => all[index];

    /// <summary>For a computer without any font.</summary>
    public static FontFile Boxes => field ??= new FontFile(null);

    /// <summary>The fonts for a list of wished families, best first.</summary>
    public static FontFile[] Chain(string[] families, bool bold)
    {
        if (families.Length > 0 && families.All(f => Open(f, bold) is null))
            EngineLog.WarnOnce($"The font '{families[0]}' is missing: another one stands in for it");
        return [.. families.Concat(Common).Distinct().Select(f => Open(f, bold)).OfType<FontFile>()];
    }

    /// <summary>Whichever font the system takes for a character that no listed one has.</summary>
    public static FontFile? OfSystem(int codepoint, bool bold)
    {
        var typeface = SKFontManager.Default.MatchCharacter(null, bold ? SKFontStyle.Bold : SKFontStyle.Normal, null, codepoint);
        if (typeface is null || all.Count > byte.MaxValue) return null;
        var file = opened.GetValueOrDefault((typeface.FamilyName, bold)) ?? (opened[(typeface.FamilyName, bold)] = new FontFile(typeface));
        return file.Has(codepoint) ? file : null;
    }

    public bool Has(int codepoint) => Shaper is null || Shaper.TryGetNominalGlyph(codepoint, out _);

    private static FontFile? Open(string family, bool bold)
    {
        if (opened.TryGetValue((family, bold), out var file)) return file;
        var typeface = SKFontManager.Default.MatchFamily(family, bold ? SKFontStyle.Bold : SKFontStyle.Normal);
        // Some systems answer with their default font when the family is missing.
        var right = typeface is not null && typeface.FamilyName.StartsWith(family, StringComparison.OrdinalIgnoreCase);
        return opened[(family, bold)] = right ? new FontFile(typeface) : null;
    }

    private static Blob Table(SKTypeface typeface, Tag tag)
    {
        if (!typeface.TryGetTableData(tag, out var data)) return Blob.Empty;
        unsafe
        {
            var copy = Marshal.AllocHGlobal(data.Length);
            data.CopyTo(new Span<byte>((void*)copy, data.Length));
            return new Blob(copy, data.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(copy));
        }
    }
}
