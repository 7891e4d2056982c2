namespace Engine;

public enum TextOverflow { Shrink, Cut, Free, Grow }
public enum TextAlign { Left, Centre, Right }

/// <summary>A text. Its size is right at once after a change, headless too. Markup: [RRGGBB], [RRGGBBAA] and [-] back.</summary>
public partial class Label : Widget
{
    /// <summary>As it was set.</summary>
    public string Text { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>What fits, with the writer's own line breaks only.</summary>
    public string Shown => throw new NotImplementedException();
    public FontFace? Font { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int FontSize { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool Bold { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Colour Outline { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Colour? Gradient { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool RightToLeft { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public TextOverflow Overflow { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public TextAlign Align { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float LineSpacing { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int MaxLines { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}

public sealed partial class FontFace : Asset;

public static class Markup
{
    /// <summary>Takes the meaning out of colour marks in text that others wrote.</summary>
    public static string Neutral(string text) => throw new NotImplementedException();
    /// <summary>The text without its marks.</summary>
    public static string Strip(string text) => throw new NotImplementedException();
}
