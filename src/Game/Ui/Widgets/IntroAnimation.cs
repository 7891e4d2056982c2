namespace Game.Ui;

/// <summary>Each character may choose never to see the opening animation of a screen or dialog again.</summary>
internal static class IntroAnimation
{
    public static bool MayPlay(Enum window) => Preferences.Number(Key(window)) != 1;
    public static void Forbid(Enum window, bool isForbidden) => Preferences.Set(Key(window), isForbidden ? 1 : 0);

    private static string Key(Enum window) => $"{window}_{Cache.SelectedPlayerid}";
}
