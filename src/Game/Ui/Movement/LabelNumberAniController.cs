namespace Game.Ui;

/// <summary>Counts the label of its object from one number to another.</summary>
public sealed class LabelNumberAniController : TimedAnimation
{
    /// <summary>With separators between the thousands.</summary>
    public bool isNumUnit = true;

    private long startNum, targetNum;
    private Action<long>? parseFunc;

    /// <param name="write">Writes the label in place of the plain number.</param>
    public void SetStringParseFuncLink(Action<long>? write) => parseFunc = write;

    public void StartNumAnimation(long begin, long after, float seconds)
    {
        (startNum, targetNum) = (begin, after);
        SetValue(begin);
        Begin(seconds);
    }

    public void SetValue(long number)
    {
        if (parseFunc is not null) parseFunc(number);
        else SetValue(isNumUnit ? GameInfoParser.NumberUnitParse(number) : $"{number}");
    }

    public void SetValue(string text) => this.Require<Label>().Text = text;

    protected override void ShowAt(float share) => SetValue(startNum + (long)(share * (targetNum - startNum)));
    protected override void ShowEnd() => SetValue(targetNum);
}
