/// <summary>One track of music with one ambience beside it. A track has sections, between which it changes at the next bar.</summary>
public sealed class BGMPlayer : Singleton<BGMPlayer>
{
    private string track = "", surroundings = "";
    private long music, ambience;

    /// <summary>A track that plays already goes on.</summary>
    public void StartBGM(string name)
    {
        if (name == track) return;
        Stop(music);
        (track, music) = (name, Start("BGM_" + name, name));
    }

    /// <param name="name">An event of the current track's bank.</param>
    public void StartAmSound(string name)
    {
        if (name == surroundings) return;
        StopAmSound();
        (surroundings, ambience) = (name, Start("BGM_" + track, name));
    }

    public void StopAmSound()
    {
        Stop(ambience);
        (surroundings, ambience) = ("", 0);
    }

    public void SetBGMTransition(TRANSITION section) => Mixer.SetParameter(music, "Transition", (int)section);

    private static long Start(string bank, string name)
    {
        var sound = SoundController.I.playSound(bank, name, 0, Vec3.Zero);
        Mixer.SetVolume(sound, OptionInfo.I.BGMVolume);
        return sound;
    }

    private static void Stop(long sound)
    {
        Mixer.Stop(sound);
        Mixer.Release(sound);
    }
}

/// <summary>Where in a track the game is.</summary>
public enum TRANSITION
{
    TITLE = 0, LOBBY = 0, BATTLE_INTRO = 0, BATTLE_NORMAL = 101, BATTLE_WIN = 201, BATTLE_WIN_RESULT = 251, BATTLE_LOSE = 301, BATTLE_LOSE_RESULT = 351,
}
