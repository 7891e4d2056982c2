namespace Engine;

/// <summary>One letter of a <see cref="BitmapFont"/>: its place in the texture (pixels, from above) and how the pen moves.</summary>
public sealed class BitmapGlyph
{
    public int X, Y, Width, Height, OffsetX, OffsetY, Advance, Channel = 15;
    /// <summary>Added to the advance of the letter before this one.</summary>
    public readonly Dictionary<int, int> Kerning = [];
}

/// <summary>A font whose letters are pictures in one texture. Code fills in the glyphs and then calls <see cref="MarkChanged"/>.</summary>
public class BitmapFont : Component
{
    public int LineHeight, Base, TextureWidth, TextureHeight;
    /// <summary>Name of the texture as the descriptor has it.</summary>
    public string SpriteName = "";
    public Material? Material;
    public readonly Dictionary<int, BitmapGlyph> Glyphs = [];

    /// <summary>A clock shows the same few numbers again and again.</summary>
    private const int KeptTexts = 200;

    private readonly Dictionary<string, ShapedText> shaped = [];

    internal int Version { get; private set; }

    /// <summary>Made when it is missing.</summary>
    public BitmapGlyph Glyph(int letter)
    {
        if (!Glyphs.TryGetValue(letter, out var glyph)) Glyphs[letter] = glyph = new BitmapGlyph();
        return glyph;
    }

    /// <summary>Takes the letters from this texture, drawn as any widget is.</summary>
    public void Show(Texture letters)
    {
        Material = new Material(Shader.Find(InterfaceShader.Name)!) { MainTexture = letters };
        MarkChanged();
    }

    /// <summary>Labels that use the font are drawn anew.</summary>
    public void MarkChanged()
    {
        Version++;
        shaped.Clear();
        if (World.Existing is { } world) world.Interface.PaintAll();
    }

    internal ShapedText Shape(string text)
    {
        if (shaped.TryGetValue(text, out var known)) return known;
        if (shaped.Count == KeptTexts) shaped.Clear();
        return shaped[text] = Measure(text);
    }

    private ShapedText Measure(string text)
    {
        var glyphs = new ShapedGlyph[text.Length];
        var advances = new float[text.Length];
        for (var i = 0; i < text.Length; i++)
        {
            if (!Glyphs.TryGetValue(text[i], out var glyph) || LineHeight == 0) continue;
            if (i > 0 && glyph.Kerning.TryGetValue(text[i - 1], out var kerning))
                glyphs[i - 1].Advance = advances[i - 1] += kerning / (float)LineHeight;
            glyphs[i] = new ShapedGlyph { Id = text[i], Letter = i, Advance = advances[i] = glyph.Advance / (float)LineHeight };
        }
        ShapedRun[] runs = [new(0, text.Length, 0, 0, text.Length)];
        return new ShapedText { Text = text, Glyphs = glyphs, Advances = advances, RightToLeft = false, Runs = runs };
    }
}
