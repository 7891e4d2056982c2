namespace Game.Support;

/// <summary>The sounds of the lobby's buttons, bars, wheels and counters.</summary>
public static class UISoundPlayer
{
    private const string EffectLobbyBank = "Effect_Lobby", UIBank = "UI";

    private static long progressEvent, rulletEvent;

    public static void Play(UI_Sound sound) => SoundController.I.playOneShot(UIBank, $"{sound}", 0);

    public static void PlayRewardSound() => SoundController.I.playOneShot(UIBank, "UI_Reward", 0);

    /// <summary>All running bars share one sound.</summary>
    public static void PlayProgressSound()
    {
        if (progressEvent == 0) progressEvent = SoundController.I.playSound(EffectLobbyBank, "UIACTION_ProgressBar", 0, Vec3.Zero);
    }

    public static void StopProgressSound() => Stop(ref progressEvent, fade: false);

    public static void PlayRouletteSound()
    {
        StopRouletteSound();
        rulletEvent = SoundController.I.playSound(EffectLobbyBank, "Animation_Roulette", 0, Vec3.Zero);
    }

    public static void StopRouletteSound() => Stop(ref rulletEvent, fade: true);

    /// <summary>Coins that come or go.</summary>
    public static void PlayLadelUpDownSound(float before, float after)
    {
        if (before != after) SoundController.I.playOneShot(UIBank, before > after ? "UI_Gold_Down" : "UI_Gold_Up", 0);
    }

    private static void Stop(ref long sound, bool fade)
    {
        Mixer.Stop(sound, fade);
        Mixer.Release(sound);
        sound = 0;
    }
}
