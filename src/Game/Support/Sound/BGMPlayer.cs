namespace Game.Support;

/// <summary>One track of music with one ambience beside it. A track has sections, between which it changes at the next bar.</summary>
public sealed class BGMPlayer : Singleton<BGMPlayer>
{
    /// <summary>Percent of his health that the player has lost when he hears his heart.</summary>
    private const float HeartFrom = 80;

    private string track = "", surroundings = "";
    private long music, fadingMusic, ambience, heartSound;

    public TRANSITION Section { get; private set; }
    public bool IsHushed { get; private set; }

    private string BGMBankName => "BGM_" + track;

    /// <summary>A track that plays already goes on. Another fades out, with its ambience and the banks of its place.</summary>
    public void StartBGM(string name)
    {
        if (name == track && Mixer.StateOf(music) != SoundState.Stopped || !SoundController.I.banksLoader("BGM_" + name)) return;
        StopBGM();
        StopAmSound();
        (track, Section) = (name, default);
        music = Start(BGMBankName, name);
    }

    public void StopBGM()
    {
        fadingMusic = music;
        music = SoundBankHelper.End(music);
        StopHeartSound();
    }

    /// <summary>Ends the track, or begins the last one anew.</summary>
    public void CheckBGMSoundEnable(bool enable)
    {
        if (enable) StartBGM(track);
        else StopBGM();
    }

    /// <param name="name">An event of the current track's bank.</param>
    public void StartAmSound(string name)
    {
        if (name == surroundings) return;
        StopAmSound();
        (surroundings, ambience) = (name, Start(BGMBankName, name));
    }

    public void StopAmSound() => (surroundings, ambience) = ("", SoundBankHelper.End(ambience));

    /// <summary>Silences the music, also one that begins meanwhile, or lets it be heard again. The player's setting stays.</summary>
    public void Hush(bool isSilent)
    {
        IsHushed = isSilent;
        SetBGMSoundVolume(OptionInfo.I.BGMVolume);
    }

    public void SetBGMSoundVolume(float volume)
    {
        foreach (var sound in (ReadOnlySpan<long>)[music, fadingMusic, ambience, heartSound]) Mixer.SetVolume(sound, Heard(volume));
    }

    public void SetBGMTransition(TRANSITION section) => SetBGMParameter("Transition", (int)(Section = section));
    public void SetBGMParameter(string paramName, float value) => Mixer.SetParameter(music, paramName, value);

    /// <summary>The music hears how many percent each side has lost; once one has fallen it is calm again.</summary>
    public void ApplyBGMState()
    {
        var room = Cache.Room;
        if (music == 0 || room.Me is not { Status: { } mine, Ability: { } myFull }) return;
        if (room.Enemy is not { Status: { } his, Ability: { } hisFull }) return;
        var isDuel = room.MyMatchType is MatchType.PvPLeague or MatchType.Survival;
        SetBGMParameter(isDuel ? "HP_Enemy" : "HP_Monster", Lost(his.health, hisFull.CalcHealth));
        SetBGMParameter("HP_User", Lost(mine.health, myFull.CalcHealth));
        SetBGMParameter("Shield", Lost(mine.shield, myFull.CalcShield));
        if (Lost(mine.health, myFull.CalcHealth) > HeartFrom) PlayHeartSound();
        else StopHeartSound();

        float Lost(int left, int full) => mine.health == 0 || his.health == 0 || full == 0 ? 0 : 100 - 100f * left / full;
    }

    public void PlayHeartSound()
    {
        if (heartSound != 0) return;
        heartSound = SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_HeartBeat, Vec3.Zero, 0);
        Mixer.SetVolume(heartSound, Heard(OptionInfo.I.BGMVolume));
    }

    public void StopHeartSound() => heartSound = SoundBankHelper.End(heartSound);

    private float Heard(float volume) => IsHushed ? 0 : volume;

    private long Start(string bank, string name)
    {
        var sound = SoundController.I.GetSoundEvent(bank, name);
        Mixer.SetVolume(sound, Heard(OptionInfo.I.BGMVolume));
        Mixer.Start(sound);
        return sound;
    }
}
