namespace Game.Developer;

/// <summary>The plain style of all panels: rows from the top down, each a name with a value, a button or a switch.</summary>
public sealed class Page
{
    public static readonly Colour Ground = Colour.Parse("141B2DC0"), Strong = Colour.Parse("FFD873"), Quiet = Colour.Parse("9AA8C7"),
        Right = Colour.Parse("8BE6AE"), Wrong = Colour.Parse("FF7A66");

    public const float TitleHeight = 22;

    private const float Top = 28, Margin = 10, Row = 22, Gap = 3;
    /// <summary>The share of a row that its name takes.</summary>
    private const float NameShare = 0.42f;

    private readonly Overlay overlay;
    private readonly float width;
    private float y = Top;

    /// <param name="height">Of the ground on which the rows are read.</param>
    public Page(Overlay overlay, float width, float height)
    {
        (this.overlay, this.width) = (overlay, width);
        overlay.Quad(new(0, TitleHeight, width, height - TitleHeight), Ground);
    }

    /// <summary>What the rows so far need.</summary>
    public float Height => y + Margin - Gap;

    public void Head(string text)
    {
        if (y > Top) y += Gap * 2;
        overlay.Label(Next(), text, Strong);
    }

    public void Text(string text, Colour? colour = null) => overlay.Label(Next(), text, colour ?? Quiet);

    public void Value(string name, string value, Colour? colour = null)
    {
        var (left, right) = Split(Next());
        overlay.Label(left, name, Quiet);
        overlay.Label(right, value, colour);
    }

    /// <summary>A row of a table: a name, and a value for each of two sides.</summary>
    public void Sides(string name, string left, string right)
    {
        var row = Next();
        var wide = row.Width / 3;
        overlay.Label(row with { Width = wide }, name, Quiet);
        overlay.Label(new(row.X + wide, row.Y, wide, row.Height), left);
        overlay.Label(new(row.X + 2 * wide, row.Y, wide, row.Height), right);
    }

    public bool Toggle(string text, bool value) => overlay.Toggle(Next(), value, text);

    /// <summary>Side by side; answers the number of the one that was pressed, or -1.</summary>
    public int Buttons(params ReadOnlySpan<string> texts)
    {
        var (row, pressed) = (Next(), -1);
        var wide = (row.Width + Gap) / texts.Length;
        for (var i = 0; i < texts.Length; i++)
            if (overlay.Button(new(row.X + i * wide, row.Y, wide - Gap, row.Height), texts[i])) pressed = i;
        return pressed;
    }

    public bool Button(string text) => Buttons(text) == 0;

    /// <summary>Its buttons change it by a step, or with a Shift key by ten.</summary>
    public float Number(string name, float value, float step)
    {
        var (left, right) = Split(Next());
        overlay.Label(left, name, Quiet);
        overlay.Label(right, $"{value:0.###}");
        var by = step * (Input.Held(Key.Shift) || Input.Held(Key.RightShift) ? 10 : 1);
        var side = right.Height;
        if (overlay.Button(new(right.Right - 2 * side - Gap, right.Y, side, side), "-")) value -= by;
        if (overlay.Button(new(right.Right - side, right.Y, side, side), "+")) value += by;
        return value;
    }

    /// <summary>A name, and one of a few values, the chosen one lit.</summary>
    public T Choice<T>(string name, T chosen, params ReadOnlySpan<(string Text, T Value)> values)
    {
        var (left, right) = Split(Next());
        overlay.Label(left, name, Quiet);
        var wide = (right.Width + Gap) / values.Length;
        for (var i = 0; i < values.Length; i++)
        {
            var (text, value) = values[i];
            var place = new Rect(right.X + i * wide, right.Y, wide - Gap, right.Height);
            if (overlay.Button(place, text)) chosen = value;
            if (!EqualityComparer<T>.Default.Equals(chosen, value)) continue;
            overlay.Quad(place with { Y = place.Y + place.Height - 2, Height = 2 }, Strong);
        }
        return chosen;
    }

    private Rect Next()
    {
        var row = new Rect(Margin, y, width - 2 * Margin, Row);
        y += Row + Gap;
        return row;
    }

    private static (Rect Name, Rect Value) Split(Rect row)
    {
        var name = row.Width * NameShare;
        return (row with { Width = name - Gap }, new(row.X + name, row.Y, row.Width - name, row.Height));
    }
}
