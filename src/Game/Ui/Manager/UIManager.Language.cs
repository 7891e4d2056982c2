namespace Game.Ui;

public sealed partial class UIManager
{
    private readonly List<Action> LanguageChangeCallback = [];

    public void AddLanguageChangeList(Action callback) => LanguageChangeCallback.Add(callback);
    public void RemoveLanguageChangeList(Action callback) => LanguageChangeCallback.Remove(callback);

    /// <summary>The player chose another language: everything on the screen follows.</summary>
    public void LanguageChangeStart()
    {
        foreach (var callback in LanguageChangeCallback.ToArray()) callback();
    }

    /// <summary>Fills {HH}, {MM} and {SS} of a text; 90 minutes become an hour and a half.</summary>
    public string SetHMSTimeSpen(int hours, int minutes, int seconds, UI_MESSAGE msg)
    {
        var time = new TimeSpan(hours, minutes, seconds);
        return StringUtilEx.Replace(LocalSwitch.GetLocalUIString(msg),
            new { HH = $"{time.Hours:00}", MM = $"{time.Minutes:00}", SS = $"{time.Seconds:00}" });
    }

    public string SetMSTimeSpen(int minutes, int seconds, UI_MESSAGE msg) => SetHMSTimeSpen(0, minutes, seconds, msg);
}
