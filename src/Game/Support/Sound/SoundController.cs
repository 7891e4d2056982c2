namespace Game.Support;

/// <summary>Plays the events of the sound banks. A bank is loaded when something of it is first asked for.</summary>
public sealed class SoundController : PersistentComponentSingleton<SoundController>
{
    /// <summary>All music plays on what this bank holds.</summary>
    private const string Instruments = "Master_bank";

    private readonly Dictionary<string, long> banks = [];
    private readonly List<long> loops = [];

    /// <param name="paramValue">For the event's first parameter.</param>
    /// <param name="isLoop">Ends with <see cref="StopLoopSound"/> at the latest.</param>
    /// <returns>The caller stops and releases it; 0 when there is nothing to play.</returns>
    public long playSound(string bankName, string eventName, float paramValue, Vec3 position, bool isLoop = false)
    {
        if (bankName == "" || eventName == "") return 0;
        Prepare(bankName);
        var sound = Mixer.Create(Mixer.FindEvent($"event:/{bankName}/{eventName}"));
        if (sound == 0) return 0;
        Mixer.Place(sound, position);
        Mixer.SetParameter(sound, 0, paramValue);
        Mixer.SetVolume(sound, OptionInfo.I.FXSVolume);
        Mixer.Start(sound);
        if (isLoop) loops.Add(sound);
        return sound;
    }

    /// <summary>Makes the events of a bank playable.</summary>
    public void Prepare(string bankName)
    {
        Load(Instruments);
        Load(bankName);
    }

    public void playOneShot(string bankName, string eventName, float value, Vec3 position = default) =>
        Mixer.Release(playSound(bankName, eventName, value, position));

    public void SetBGMSoundVolume(float volume) => BGMPlayer.I.SetBGMSoundVolume(OptionInfo.I.BGMVolume = Maths.Clamp01(volume));

    public void SetFXMSoundVolume(float volume) => OptionInfo.I.FXSVolume = Maths.Clamp01(volume);

    /// <summary>At once, without fading.</summary>
    public void StopAllSound(bool isExcludeBGM)
    {
        var heard = banks.Where(bank => !(isExcludeBGM && bank.Key.StartsWith("BGM", StringComparison.Ordinal)));
        foreach (var sound in heard.SelectMany(bank => Mixer.EventsOf(bank.Value)).SelectMany(Mixer.InstancesOf))
        {
            Mixer.Stop(sound, false);
            Mixer.Release(sound);
        }
    }

    public void StopLoopSound()
    {
        foreach (var sound in loops)
        {
            Mixer.Stop(sound, false);
            Mixer.Release(sound);
        }
        loops.Clear();
    }

    /// <returns>The sound when it has a place in the world; whoever placed it releases it.</returns>
    public long PlayBattleStateSound(StateSoundPlayer.STATE state, Vec3 position, float value) =>
        StateSoundPlayer.PlayBattleStateSound(this, state, position, value);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (isAwakeDestroy) return;
        foreach (var bank in banks.Values) Mixer.UnloadBank(bank);
        BGMPlayer.ReleaseInstance();
    }

    /// <summary>Instruments and the title's music come with the program, all others by download.</summary>
    private void Load(string bank)
    {
        if (banks.ContainsKey(bank)) return;
        var shipped = Path.Combine(Files.Package, "assets", "Sound", bank + ".bank");
        banks[bank] = Mixer.LoadBank(File.Exists(shipped) ? shipped : PatchManager.GetAssetBundlePath(bank + ".bank", true));
    }
}
