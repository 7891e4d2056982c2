namespace Game.Support;

/// <summary>A listed bank, loaded or not.</summary>
public sealed class SoundBankInfo(SoundAssetList events, int index)
{
    /// <summary>0 while it is not loaded.</summary>
    public long Bank;

    public SoundAssetList Events => events;
    public string BankName => events.bankname;
    public BANKTYPE BankType => (BANKTYPE)events.bankType;
    public int BankIndex => index;
    public bool UseBank => Bank != 0;
    public bool IsMusic => BankType is BANKTYPE.BGM_BATTLE or BANKTYPE.BGM_LOBBY or BANKTYPE.BGM_TITLE;

    /// <summary>The place that it belongs to.</summary>
    public BANKTYPE Mode => BankType switch
    {
        BANKTYPE.BGM_BATTLE => BANKTYPE.BATTLE,
        BANKTYPE.BGM_LOBBY => BANKTYPE.LOBBY,
        BANKTYPE.BGM_TITLE => BANKTYPE.TITLE,
        var own => own,
    };

    public IEnumerable<long> Instances => Mixer.EventsOf(Bank).SelectMany(Mixer.InstancesOf);
    public bool IsSilent => Instances.All(sound => Mixer.StateOf(sound) == SoundState.Stopped);
}
