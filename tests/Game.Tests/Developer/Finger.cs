namespace Game.Tests.Developer;

/// <summary>Reads the developers' panels without a window, and presses what has a given text.</summary>
public sealed class Finger : Overlay
{
    private string? wanted;

    public List<string> Texts { get; } = [];

    /// <summary>Draws all open panels once, and answers what they say.</summary>
    public static string Read() => string.Join('\n', new Finger().Touch(null));

    /// <summary>Only the first control with that text.</summary>
    public static void Press(string text) => new Finger().Touch(text);

    public override void Label(Rect area, string text, Colour? colour = null) => Texts.Add(text);
    public override bool Button(Rect area, string text) => IsPressed(text);
    public override bool Toggle(Rect area, bool value, string text) => value ^ IsPressed(text);
    public override string TextField(Rect area, string text, bool isSelected = false) => text;
    public override float Wheel(Rect area) => 0;
    public override int List(Rect area, IReadOnlyList<string> items, int chosen) => chosen;
    public override void Group(Rect area, Action content) => content();
    public override void Quad(Rect area, Colour colour) { }
    public override void Line(Vec2 from, Vec2 to, Colour colour) { }

    public override Rect Window(int id, Rect area, string title, Action content)
    {
        content();
        return area;
    }

    private List<string> Touch(string? text)
    {
        wanted = text;
        foreach (var panel in DeveloperRoom.Current!.Panels.Where(panel => panel.IsOpen)) panel.Draw(this);
        if (text is not null) Assert.True(wanted is null, $"There is no '{text}'");
        return Texts;
    }

    private bool IsPressed(string text)
    {
        Texts.Add(text);
        if (text != wanted) return false;
        wanted = null;
        return true;
    }
}
