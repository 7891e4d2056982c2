namespace Game.Support;

/// <summary>The sounds of the lobby's buttons, bars, wheels and counters.</summary>
public static class UISoundPlayer
{
    private const string EffectLobbyBank = "Effect_Lobby", UIBank = "UI";

    private static long progressEvent, rulletEvent;

    public static void Play(UI_Sound sound) => SoundController.I.playOneShot(UIBank, sound == UI_Sound.UI_None ? "" : $"{sound}", 0);

    /// <summary>What l_InterfaceSound gives a button whose name begins so; else empty.</summary>
    public static string NamedSound(SceneObject button) =>
        l_InterfaceSound.List?.Find(row => button.Name.StartsWith(row.ButtonName, StringComparison.Ordinal))?.AudioName ?? "";

    public static void PlayRewardSound() => SoundController.I.playOneShot(UIBank, "UI_Reward", 0);

    /// <summary>All running bars share one sound.</summary>
    public static void PlayProgressSound()
    {
        if (Mixer.StateOf(progressEvent) != SoundState.Stopped) return;
        StopProgressSound();
        progressEvent = SoundController.I.playSound(EffectLobbyBank, "UIACTION_ProgressBar", 0, Vec3.Zero);
    }

    public static void StopProgressSound() => progressEvent = SoundBankHelper.End(progressEvent, fade: false);

    public static void PlayRouletteSound()
    {
        StopRouletteSound();
        rulletEvent = SoundController.I.playSound(EffectLobbyBank, "Animation_Roulette", 0, Vec3.Zero);
    }

    public static void StopRouletteSound() => rulletEvent = SoundBankHelper.End(rulletEvent);

    /// <summary>Coins that come or go.</summary>
    public static void PlayLadelUpDownSound(float before, float after)
    {
        if (before != after) SoundController.I.playOneShot(UIBank, before > after ? "UI_Gold_Down" : "UI_Gold_Up", 0);
    }
}
