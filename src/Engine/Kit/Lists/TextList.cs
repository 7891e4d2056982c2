namespace Engine;

/// <summary>
/// Lines of text, newest at the end. Scroll 0 is the newest end; an added line does not move the view unless it stands there.
/// </summary>
public class TextList : Component, IDrag
{
    private const int WheelLines = 3;

    /// <summary>Shows the lines; its size is the view.</summary>
    public Label? Label;
    public Slider? Bar;
    /// <summary>Older entries are dropped.</summary>
    public int MostLines = 100;

    private readonly List<string[]> entries = [];
    /// <summary>Lines between the view and the newest end.</summary>
    private float below;

    public float Scroll
    {
        get => Hidden == 0 ? 0 : below / Hidden;
        set
        {
            below = Maths.Clamp01(value) * Hidden;
            Show();
        }
    }

    private int Count => entries.Sum(e => e.Length);
    private int Room => Label ? Math.Max(1, (int)(Label.Size.Y / (Label.FontSize * TextLayout.LineHeight + Label.LineSpacing) + 0.25f)) : 1;
    private int Hidden => Math.Max(0, Count - Room);

    public void Add(string line)
    {
        if (!Label) return;
        entries.Add(Label.LinesOf(line));
        if (below > 0) below += entries[^1].Length;
        if (entries.Count > MostLines) entries.RemoveAt(0);
        Show();
    }

    public void Clear()
    {
        entries.Clear();
        below = 0;
        Show();
    }

    public void OnDragStart() { }
    public void OnDragEnd() { }

    public void OnDrag(Vec2 movement)
    {
        if (!Label) return;
        below = Math.Clamp(below - InterfaceRoot.ToUnits(this, movement).Y / (Label.FontSize * TextLayout.LineHeight), 0, Hidden);
        Show();
    }

    internal void Roll(Vec2 steps)
    {
        below = Math.Clamp(below + steps.Y * WheelLines, 0, Hidden);
        Show();
    }

    internal override void Register()
    {
        if (Bar) Bar.Changed.Add(FollowBar);
    }

    internal override void Unregister()
    {
        if (Bar) Bar.Changed.Remove(FollowBar);
    }

    private void FollowBar() => Scroll = Bar!.Value;

    private void Show()
    {
        if (!Label) return;
        below = Math.Min(below, Hidden);
        var all = entries.SelectMany(e => e).ToList();
        var end = all.Count - (int)MathF.Round(below);
        var from = Math.Max(0, end - Room);
        Label.Text = string.Join('\n', all.GetRange(from, end - from));
        if (!Bar) return;
        Bar.Changed.Remove(FollowBar);
        Bar.ThumbShare = all.Count > Room ? Room / (float)all.Count : 1;
        Bar.Value = Scroll;
        Bar.Changed.Add(FollowBar);
    }
}
