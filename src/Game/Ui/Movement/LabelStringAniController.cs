namespace Game.Ui;

/// <summary>Steps the label of its object through a list of texts, each for an equal share of the time.</summary>
public sealed class LabelStringAniController : TimedAnimation
{
    /// <summary>Begins again after the last text.</summary>
    public bool isRoop;

    [Filled] private List<string> textList = [];

    protected override bool Repeats => isRoop;

    public void AddString(string text) => textList.Add(text);
    public void SetStringList(IEnumerable<string> texts) => textList = [.. texts];
    public void StartAnimation(float seconds) => Begin(seconds);

    protected override void ShowAt(float share) => Show((int)(share * textList.Count));
    protected override void ShowEnd() => Show(textList.Count - 1);

    private void Show(int index) => this.Require<Label>().Text = textList.ElementAtOrDefault(index) ?? "";
}
