namespace Engine;

public enum TextOverflow { Shrink, Cut, Free, Grow }
public enum TextAlign { ByPivot, Left, Centre, Right }

/// <summary>
/// A text. Its size is right at once after a change, headless too. Markup: [RRGGBB], [RRGGBBAA] and [-] back.
/// It stands in its area where the pivot says: with the pivot at the top it begins there.
/// </summary>
public partial class Label : Widget
{
    [Filled] private string text = "";
    [Filled] private FontFace? font;
    [Filled] private BitmapFont? bitmapFont;
    [Filled] private int fontSize = 20, maxLines;
    [Filled] private bool bold, rightToLeft;
    [Filled] private Colour outline = Colour.Clear;
    [Filled] private Colour? gradient;
    [Filled] private TextOverflow overflow;
    [Filled] private TextAlign align;
    [Filled] private float lineSpacing;

    private TextLayout? layout, evenLayout;
    private Vec2 laidOutFor;
    private int fontVersion;

    /// <summary>As it was set.</summary>
    public string Text { get => text; set => Set(ref text, value ?? ""); }

    /// <summary>What fits, with the writer's own line breaks only; as long as <see cref="Text"/> when all of it does.</summary>
    public string Shown => Layout is var l && l.End < l.Marked.Plain.Length ? text[..l.Marked.PlaceInSource(l.End)] : text;

    public FontFace? Font { get => font; set => Set(ref font, value); }
    /// <summary>Letters that are pictures, in place of <see cref="Font"/>.</summary>
    public BitmapFont? BitmapFont { get => bitmapFont; set => Set(ref bitmapFont, value); }
    /// <summary>In units; 0 shows nothing.</summary>
    public int FontSize { get => fontSize; set => Set(ref fontSize, Math.Max(0, value)); }
    public bool Bold { get => bold; set => Set(ref bold, value); }
    public bool RightToLeft { get => rightToLeft; set => Set(ref rightToLeft, value); }
    /// <summary>Transparent: none.</summary>
    public Colour Outline { get => outline; set => SetLook(ref outline, value); }
    /// <summary>The colour at the foot of the letters; above they have their own.</summary>
    public Colour? Gradient { get => gradient; set => SetLook(ref gradient, value); }
    /// <summary>
    /// Shrink: smaller letters until all fits. Cut: only what fits. Free: the size follows the text. Grow: the height does.
    /// </summary>
    public TextOverflow Overflow { get => overflow; set => Set(ref overflow, value); }
    public TextAlign Align { get => align; set => SetLook(ref align, value); }
    /// <summary>Added to the height of each line.</summary>
    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }
    /// <summary>0: as many as there are.</summary>
    public int MaxLines { get => maxLines; set => Set(ref maxLines, value); }

    internal override bool FollowsContent => true;

    /// <summary>A size that was left open follows the text.</summary>
    private TextOverflow Flow =>
        DecidesSize(0) ? TextOverflow.Free : DecidesSize(1) && overflow != TextOverflow.Free ? TextOverflow.Grow : overflow;

    internal bool Shrinks => Flow == TextOverflow.Shrink;

    /// <summary>Of its letters where nothing but its own room shrinks them.</summary>
    internal float FittingSize => OwnLayout.FontSize;

    /// <summary>Of its letters beside those of its neighbours: see <see cref="EvenText"/>.</summary>
    internal float MostSize
    {
        get;
        set
        {
            if (field != value) evenLayout = null;
            SetLook(ref field, value);
        }
    } = float.MaxValue;

    internal TextLayout Layout => OwnLayout is var own && (!Shrinks || own.FontSize <= MostSize) ? own
        : evenLayout ??= new TextLayout(own.Marked, Shape, new TextBox(RawSize, (int)MostSize, overflow, maxLines, lineSpacing));

    private TextLayout OwnLayout
    {
        get
        {
            // What follows the text cannot change its lines.
            var flow = Flow;
            var size = flow switch { TextOverflow.Free => default, TextOverflow.Grow => new Vec2(RawSize.X, 0), _ => RawSize };
            var version = bitmapFont ? bitmapFont.Version : Defaults.Version;
            if (layout is not null && laidOutFor.X == size.X && laidOutFor.Y == size.Y && fontVersion == version) return layout;
            (laidOutFor, fontVersion, evenLayout) = (size, version, null);
            layout = new TextLayout(MarkedText.Parse(text), Shape, new TextBox(size, fontSize, flow, maxLines, lineSpacing));
            return layout;
        }
    }

    /// <summary>How all labels write that have no font of their own: those that exist, and those to come.</summary>
    public static void SetDefaults(FontFace? font, bool rightToLeft) => World.Existing?.Interface.SetTextDefaults(font, rightToLeft);

    /// <summary>Its letters are other ones now.</summary>
    internal void Reshape()
    {
        layout = null;
        Change();
        if (Flow is TextOverflow.Free or TextOverflow.Grow) Resized();
    }

    /// <summary>What a text would take on one line.</summary>
    internal float WidthOf(string part) => Shape(part).Advances.Sum() * fontSize;

    /// <summary>A text broken at the label's width, each line with the colour that holds at its beginning.</summary>
    internal string[] LinesOf(string raw)
    {
        var marked = MarkedText.Parse(raw);
        var box = new TextBox(new Vec2(RawSize.X, 0), fontSize, TextOverflow.Grow, 0, 0);
        var lines = new TextLayout(marked, Shape, box).Lines;
        return [.. lines.Select((line, i) =>
        {
            int from = line.ParagraphStart + line.From, to = line.ParagraphStart + line.To;
            var part = raw[(i == 0 ? 0 : marked.PlaceInSource(from))..marked.PlaceInSource(to)];
            return i > 0 && marked.ColourAt(from) is { } colour ? Markup.Begin(colour) + part : part;
        })];
    }

    internal void Redraw() => Change();

    private protected override void Measure()
    {
        var flow = Flow;
        if (flow is not (TextOverflow.Free or TextOverflow.Grow)) return;
        var l = Layout;
        var height = flow == overflow || DecidesSize(1) ? MathF.Ceiling(l.Height) : RawSize.Y;
        SetMeasured(new Vec2(flow == TextOverflow.Free ? MathF.Ceiling(l.Width) : RawSize.X, height));
    }

    private ShapedText Shape(string paragraph) =>
        bitmapFont ? bitmapFont.Shape(paragraph)
        : font ? ShapedText.Of(paragraph, font, bold, rightToLeft)
        : ShapedText.Of(paragraph, Defaults.Font.OrNull() ?? FontFace.Default, bold, rightToLeft || Defaults.RightToLeft);

    private static (FontFace? Font, bool RightToLeft, int Version) Defaults => World.Existing?.Interface.TextDefaults ?? default;

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Reshape();
    }
}
