namespace Game.Ui;

/// <summary>Bars that show a value between two bounds, and that run through several levels.</summary>
public static partial class UIHelper
{
    private const float RestAtEnd = 0.2f;

    /// <summary>
    /// Where a value lies between two bounds, 0 at the lower and 1 at the upper one; 0 when there is no way between them.
    /// </summary>
    public static float Ratio(float value, float min, float max) => max == min ? 0 : (value - min) / (max - min);

    /// <param name="usePercentLabel">Else the label shows the value.</param>
    public static void SetSliderAndLabel(Slider? slider, Label? label, float value, int minValue, int maxValue, bool usePercentLabel)
    {
        if (slider == null) return;
        slider.Value = maxValue == 0 ? 0 : Ratio(value, minValue, maxValue);
        if (!label) return;
        label.Text = usePercentLabel ? GetLocalSwitchUI(UI_MESSAGE.JustPercent, (int)(slider.Value * 100)) : TextCommaFormat(Whole(value));
    }

    /// <summary>When both amounts are above 0, the bar moves only between them: for bars whose ends are hidden.</summary>
    public static void SetSliderAndLabel(
        Slider? slider, Label? label, float value, int minValue, int maxValue, float minAmount, float maxAmount)
    {
        if (slider == null) return;
        var share = Ratio(value, minValue, maxValue);
        slider.Value = maxValue == 0 ? 0 : minAmount > 0 && maxAmount > 0 ? minAmount + (maxAmount - minAmount) * share : share;
        if (label) label.Text = TextCommaFormat(Whole(value));
    }

    /// <summary>Runs a bar through steps (levels, grades), each with its own bounds.</summary>
    /// <param name="onChangedStep">Gets the number of each further step.</param>
    public static IEnumerator AnimationCommonSlider(
        int[] minValues, int[] maxValues, int prevValue, int afterValue, Slider? slider, Label? valueLabel, bool usePercentLabel,
        float seconds, bool isUp, Action<int>? onChangedStep, Action? onFinish, bool isPlaySound) =>
        RunThroughSteps(
            (value, step) => SetSliderAndLabel(slider, valueLabel, value, minValues[step], maxValues[step], usePercentLabel),
            minValues, maxValues, prevValue, afterValue, seconds, isUp, onChangedStep, onFinish, isPlaySound);

    /// <inheritdoc cref="AnimationCommonSlider"/>
    public static IEnumerator AnimationSlider(
        int[] minValues, int[] maxValues, int prevValue, int afterValue, Slider? slider, Label? valueLabel,
        float seconds, bool isUp, Action<int>? onChangedStep, Action? onFinish, bool isPlaySound, float minAmount, float maxAmount) =>
        RunThroughSteps(
            (value, step) => SetSliderAndLabel(slider, valueLabel, value, minValues[step], maxValues[step], minAmount, maxAmount),
            minValues, maxValues, prevValue, afterValue, seconds, isUp, onChangedStep, onFinish, isPlaySound);

    private static int Whole(float value) => (int)MathF.Round(value);

    private static IEnumerator RunThroughSteps(
        Action<float, int> show, int[] minValues, int[] maxValues, float from, int to,
        float seconds, bool isUp, Action<int>? onChangedStep, Action? onFinish, bool isPlaySound)
    {
        yield return null;
        var (starts, ends) = isUp ? (minValues, maxValues) : (maxValues, minValues);
        var last = minValues.Length - 1;
        var stepSeconds = last == 0 ? seconds : seconds / (minValues.Length + 1);
        if (isPlaySound) UISoundPlayer.PlayProgressSound();
        try
        {
            show(from, 0);
            for (var step = 0; step < last; step++)
            {
                yield return Run(step, ends[step]);
                show(from = starts[step + 1], step + 1);
                onChangedStep?.Invoke(step + 1);
                yield return null;
            }
            yield return Run(last, to);
        }
        finally
        {
            // Also when the screen closes half-way: the sound would never end.
            if (isPlaySound) UISoundPlayer.StopProgressSound();
        }
        yield return Wait.Seconds(RestAtEnd);
        onFinish?.Invoke();
        yield return null;

        IEnumerator Run(int step, int target)
        {
            for (var gone = 0f; ;)
            {
                gone += Clock.FrameTime;
                var arrived = gone >= stepSeconds || (isUp ? from >= target : from <= target);
                show(arrived ? target : Maths.Lerp(from, target, gone / stepSeconds), step);
                yield return null;
                if (arrived) yield break;
            }
        }
    }
}
