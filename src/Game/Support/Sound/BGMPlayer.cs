namespace Game.Support;

/// <summary>One track of music with one ambience beside it. A track has sections, between which it changes at the next bar.</summary>
public sealed class BGMPlayer : Singleton<BGMPlayer>
{
    /// <summary>Percent of his health that the player has lost when he hears his heart.</summary>
    private const float HeartFrom = 80;

    private string track = "", surroundings = "";
    private long music, ambience, heartSound;

    /// <summary>A track that plays already goes on.</summary>
    public void StartBGM(string name)
    {
        if (name == track) return;
        Stop(music);
        StopHeartSound();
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

    /// <summary>Silences what plays now, or lets it be heard again. The player's setting stays as it is.</summary>
    public void Hush(bool isSilent)
    {
        foreach (var sound in (long[])[music, ambience]) Mixer.SetVolume(sound, isSilent ? 0 : OptionInfo.I.BGMVolume);
    }

    public void SetBGMSoundVolume(float volume)
    {
        foreach (var sound in (ReadOnlySpan<long>)[music, ambience, heartSound]) Mixer.SetVolume(sound, volume);
    }

    public void SetBGMTransition(TRANSITION section) => Mixer.SetParameter(music, "Transition", (int)section);

    /// <summary>The music hears how many percent each side has lost; once one has fallen it is calm again.</summary>
    public void ApplyBGMState()
    {
        var room = Cache.Room;
        if (music == 0 || room.Me is not { Status: { } mine, Ability: { } myFull } || room.Enemy is not { Status: { } his, Ability: { } hisFull }) return;
        Mixer.SetParameter(music, room.MyMatchType is MatchType.PvPLeague or MatchType.Survival ? "HP_Enemy" : "HP_Monster", Lost(his.health, hisFull.CalcHealth));
        Mixer.SetParameter(music, "HP_User", Lost(mine.health, myFull.CalcHealth));
        Mixer.SetParameter(music, "Shield", Lost(mine.shield, myFull.CalcShield));
        if (Lost(mine.health, myFull.CalcHealth) > HeartFrom) PlayHeartSound();
        else StopHeartSound();

        float Lost(int left, int full) => mine.health == 0 || his.health == 0 || full == 0 ? 0 : 100 - 100f * left / full;
    }

    public void PlayHeartSound()
    {
        if (heartSound != 0) return;
        heartSound = SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_HeartBeat, Vec3.Zero, 0);
        Mixer.SetVolume(heartSound, OptionInfo.I.BGMVolume);
    }

    public void StopHeartSound()
    {
        Stop(heartSound);
        heartSound = 0;
    }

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
    TITLE = 0, TITLE_SELECT = 51, LOBBY = 0, LOBBY_PVE = 10, BATTLE_INTRO = 0, BATTLE_NORMAL = 101,
    BATTLE_WIN = 201, BATTLE_WIN_RESULT = 251, BATTLE_LOSE = 301, BATTLE_LOSE_RESULT = 351,
}
