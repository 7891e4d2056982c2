namespace Game.Support;

/// <summary>Plays the events of the sound banks by their names, as loud as the options say.</summary>
public sealed partial class SoundController : PersistentComponentSingleton<SoundController>
{
    private readonly List<long> _loopSoundList = [];
    /// <summary>Each is told once.</summary>
    private readonly HashSet<string> missed = [];

    public float BGMVolume => OptionInfo.I.BGMVolume;
    public float FXMVolume => OptionInfo.I.FXSVolume;

    /// <param name="paramValue">For the event's first parameter.</param>
    /// <param name="position">None: heard inside the head.</param>
    /// <param name="isLoop">Ends with <see cref="StopLoopSound"/> at the latest.</param>
    /// <returns>The caller stops and releases it; 0 when there is nothing to play.</returns>
    public long playSound(string bankName, string eventName, float paramValue, Vec3? position, bool isLoop = false)
    {
        var sound = SoundBankHelper.Play(LoadEvent(bankName, eventName), FXMVolume, paramValue, position);
        if (sound != 0 && isLoop) AddLoopSoundList(sound);
        return sound;
    }

    public long playSound(MonsterAudioData audio, Transform place) =>
        playSound(SoundBankHelper.ConvertBankName(audio.audioBank), audio.audioName, audio.paramValue,
            audio.isNot3DSound ? null : place.Position, audio.isLoopSound);

    public void playOneShot(string bankName, string eventName, float value, Vec3? position = null) =>
        Mixer.Release(playSound(bankName, eventName, value, position));

    /// <returns>The sound when it has a place in the world; whoever placed it releases it.</returns>
    public long PlayBattleStateSound(StateSoundPlayer.STATE state, Vec3 position, float value) =>
        StateSoundPlayer.PlayBattleStateSound(this, state, position, value);

    /// <returns>Not started yet; 0 when there is no such event.</returns>
    public long GetSoundEvent(string bankName, string eventName) => SoundBankHelper.CreateInstance(LoadEvent(bankName, eventName));

    public void SetParameter(long sound, string paramName, float paramValue) => Mixer.SetParameter(sound, paramName, paramValue);

    public void AddLoopSoundList(long sound) => _loopSoundList.Add(sound);
    public void RemoveLoopSound(long sound) => _loopSoundList.Remove(sound);

    public void StopLoopSound()
    {
        foreach (var sound in _loopSoundList) SoundBankHelper.End(sound, fade: false);
        _loopSoundList.Clear();
    }

    public void PauseLoopSound(bool paused)
    {
        foreach (var sound in _loopSoundList) Mixer.Pause(sound, paused);
    }

    /// <summary>At once, without fading.</summary>
    public void StopAllSound(bool isExcludeBGM)
    {
        foreach (var sound in Instances(isExcludeBGM)) SoundBankHelper.End(sound, fade: false);
    }

    public void PauseAllSound(bool paused)
    {
        foreach (var sound in Instances(isExcludeBGM: false)) Mixer.Pause(sound, paused);
    }

    /// <summary>Heard at once. The caller saves the options.</summary>
    public void SetBGMSoundVolume(float volume)
    {
        OptionInfo.I.BGMVolume = Maths.Clamp01(volume);
        BGMPlayer.I.SetBGMSoundVolume(BGMVolume);
    }

    /// <summary>Heard at once. The caller saves the options.</summary>
    public void SetFXMSoundVolume(float volume)
    {
        OptionInfo.I.FXSVolume = Maths.Clamp01(volume);
        SetVolume(FXMVolume, isExcludeBGM: true);
        // The heartbeat stands in a bank of effects, but is as loud as the music.
        BGMPlayer.I.SetBGMSoundVolume(BGMVolume);
    }

    /// <summary>Of what plays now.</summary>
    public void SetVolume(float volume, bool isExcludeBGM)
    {
        foreach (var sound in Instances(isExcludeBGM)) Mixer.SetVolume(sound, volume);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy) return;
        Initialize();
        Owner.Add<ClickSounds>();
    }

    protected override void OnFrame() => banksUnloader();

    /// <summary>The whole mixer rests, so that sounds which the game has paused itself are still paused afterwards.</summary>
    protected override void OnPaused(bool away)
    {
        if (away) Mixer.Suspend();
        else Mixer.Resume();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!isAwakeDestroy) Alldestory();
    }

    private IEnumerable<long> Instances(bool isExcludeBGM) =>
        _bankInfoList.Values.Where(bank => !(isExcludeBGM && bank.IsMusic)).SelectMany(bank => bank.Instances);

    /// <returns>The event's id; empty when it cannot be played.</returns>
    private string LoadEvent(string bankName, string eventName)
    {
        if (bankName == "" || eventName == "" || _bankInfoList.Count == 0) return "";
        var id = FindSoundAsset(bankName, eventName);
        if (id == "" && missed.Add($"{bankName}/{eventName}"))
            EngineLog.Write(LogKind.Warning, $"There is no sound '{eventName}' in the bank '{bankName}': it stays silent");
        return id != "" && bankLoader(bankName) ? id : "";
    }
}
