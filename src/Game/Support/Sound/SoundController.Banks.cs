namespace Game.Support;

// The music tells where the player is. The banks of that place are loaded with it; those of the place before go when they have fallen
// silent. Any other bank is loaded when something of it is asked for, and stays until the music changes.
public sealed partial class SoundController
{
    /// <summary>Empty while there is no sound at all.</summary>
    private readonly Dictionary<string, SoundBankInfo> _bankInfoList = [];
    private readonly List<SoundBankInfo> leaving = [];

    public BANKTYPE CurBankType { get; private set; }
    public IReadOnlyDictionary<string, SoundBankInfo> BankInfoList => _bankInfoList;

    /// <summary>Reads the list of sounds and loads the instruments that all music plays on.</summary>
    public void Initialize()
    {
        if (_bankInfoList.Count > 0) return;
        var list = BuiltIn.Load<SceneObject>(SystemResourcePath.SoundPath + nameof(SoundList));
        if (!list) return;
        foreach (var (index, events) in list.Require<SoundList>().SoundAssetList.Index())
            _bankInfoList.Add(events.bankname, new(events, index));
        foreach (var master in SoundBankHelper.GetBankList().Where(SoundBankHelper.IsMaster)) bankLoader(master);
    }

    /// <summary>Ends every sound. Nothing plays until <see cref="Initialize"/>.</summary>
    public void Alldestory()
    {
        foreach (var bank in _bankInfoList.Values) SoundBankHelper.UnloadBank(ref bank.Bank);
        _bankInfoList.Clear();
        _loopSoundList.Clear();
        leaving.Clear();
        CurBankType = BANKTYPE.NONE;
        BGMPlayer.ReleaseInstance();
    }

    /// <summary>Makes the events of a bank playable. One that was not there is tried again the next time.</summary>
    public bool bankLoader(string bankName)
    {
        if (!_bankInfoList.TryGetValue(bankName, out var bank)) return false;
        leaving.Remove(bank);
        return bank.UseBank || SoundBankHelper.LoadBank(bankName, out bank.Bank);
    }

    /// <summary>Goes to the place of this music.</summary>
    /// <returns>False when there is no such bank: everything stays as it is.</returns>
    public bool banksLoader(string musicBank)
    {
        if (!_bankInfoList.TryGetValue(musicBank, out var music)) return false;
        CurBankType = music.IsMusic ? music.Mode : BANKTYPE.NONE;
        leaving.Clear();
        foreach (var bank in _bankInfoList.Values)
            if (bank == music || bank.BankType == CurBankType) bankLoader(bank.BankName);
            else if (bank.UseBank && bank.BankType != BANKTYPE.MASTER) leaving.Add(bank);
        return true;
    }

    /// <summary>Makes the sounds of the place where this track plays, while those of the present one are still heard.</summary>
    public void Prepare(string track)
    {
        if (Info("BGM_" + track) is not { } music) return;
        foreach (var bank in _bankInfoList.Values)
            if (bank.BankType == music.Mode) bankLoader(bank.BankName);
        Mixer.Release(GetSoundEvent(music.BankName, track));
    }

    /// <summary>Begins to make a creature's sound before it is heard, if its place has such sounds: in the camp nobody roars.</summary>
    public void Prepare(MonsterAudioData audio)
    {
        var bank = SoundBankHelper.ConvertBankName(audio.audioBank);
        if (Info(bank) is { UseBank: true }) Mixer.Release(GetSoundEvent(bank, audio.audioName));
    }

    /// <summary>Whether the bank belongs to the present place.</summary>
    public bool CheckBankType(string bankName) => CurBankType != BANKTYPE.NONE && Info(bankName)?.Mode == CurBankType;

    public BANKTYPE GetBankType(string bankName) => Info(bankName)?.BankType ?? BANKTYPE.NONE;
    public SoundAssetList? FindAssetList(string bankName) => Info(bankName)?.Events;

    /// <returns>The event's id; empty when it is not listed.</returns>
    public string FindSoundAsset(string bankName, string eventName) => FindAssetList(bankName)?.GetAssetGUID(eventName) ?? "";

    /// <returns>-1 when it is not listed.</returns>
    public int GetBankIndex(string bankName) => Info(bankName)?.BankIndex ?? -1;

    /// <returns>-1 when it is not listed.</returns>
    public int GetEventIndex(string bankName, string eventName) =>
        FindAssetList(bankName)?.list.FindIndex(sound => sound.assetName == eventName) ?? -1;

    private SoundBankInfo? Info(string bankName) => _bankInfoList.GetValueOrDefault(bankName);

    /// <summary>Unloading would cut off what still fades or rings out.</summary>
    private void banksUnloader()
    {
        for (var i = leaving.Count - 1; i >= 0; i--)
        {
            if (!leaving[i].IsSilent) continue;
            SoundBankHelper.UnloadBank(ref leaving[i].Bank);
            leaving.RemoveAt(i);
        }
    }
}
