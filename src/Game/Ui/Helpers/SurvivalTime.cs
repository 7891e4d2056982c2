namespace Game.Ui;

/// <summary>Times of a survival as players read them.</summary>
public static class SurvivalTime
{
    /// <summary>75 minutes stay 75 minutes. What is over shows as zero.</summary>
    /// <param name="form">A text with {MM} and {SS}.</param>
    public static string Text(TimeSpan time, UI_MESSAGE form = UI_MESSAGE.SurvivalCommonTimeCount) =>
        Fill(form, Math.Max(0, (int)time.TotalMinutes), Math.Max(0, time.Seconds));

    /// <summary>Whole seconds and hundredths, for the moments in which every one of them counts.</summary>
    public static string Short(TimeSpan time)
    {
        var hundredths = Math.Max(0, (long)(time.TotalSeconds * 100));
        return Fill(UI_MESSAGE.SurvivalCommonTimeCount, hundredths / 100, hundredths % 100);
    }

    private static string Fill(UI_MESSAGE form, long first, long second) =>
        StringUtilEx.Replace(LocalSwitch.GetLocalUIString(form), new { MM = $"{first:00}", SS = $"{second:00}" });
}
