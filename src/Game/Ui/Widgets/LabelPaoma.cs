namespace Game.Ui;

/// <summary>The band on which announcements run across the lobby; hidden while there is none. Template: Marquee.</summary>
public sealed class LabelPaoma : Component
{
    private const string Gap = "      ";
    /// <summary>Letters; in a flood of news the rest is left out.</summary>
    private const int LongestBand = 400;

    /// <summary>As broad as its text, and placed by its left end.</summary>
    public Label textInfo;
    /// <summary>Units a second.</summary>
    public float speed = 80;
    public float startX = 750, endX;

    public static LabelPaoma? Instance => Live<LabelPaoma>.Instance;
    public bool IsPlay { get; private set; }

    /// <summary>Joins what is running already.</summary>
    /// <param name="text">May have colour marks: neutralise what other players wrote.</param>
    public void Show(string text)
    {
        if (string.IsNullOrEmpty(text) || textInfo.Text.Length > LongestBand) return;
        IsPlay = Owner.IsActive = true;
        textInfo.Text += Gap + text;
    }

    public void Reset()
    {
        IsPlay = Owner.IsActive = false;
        (textInfo.Text, textInfo.Transform.LocalPosition) = ("", new(startX, 0));
    }

    protected override void OnCreated()
    {
        Live<LabelPaoma>.Set(this);
        Reset();
    }

    protected override void OnFrame()
    {
        var curX = textInfo.Transform.LocalPosition.X - speed * Clock.FrameTime;
        textInfo.Transform.LocalPosition = new(curX, 0);
        if (curX <= endX - textInfo.Size.X) Reset();
    }
}
