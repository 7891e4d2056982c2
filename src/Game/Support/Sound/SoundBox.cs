namespace Game.Support;

/// <summary>Sounds where its object is, as long as it is on.</summary>
public sealed class SoundBox : Component
{
    public string BankName = "", SoundName = "";
    /// <summary>For the event's first parameter.</summary>
    public float ParamValue;
    /// <summary>Heard everywhere alike.</summary>
    public bool isHUD;
    /// <summary>Ends with the battle at the latest.</summary>
    public bool MonsterSound;
    /// <summary>Nobody ends it but itself.</summary>
    public bool IsOneShot;

    private long evt;

    public void SetSoundInfo(MonsterAudioData audioData)
    {
        BankName = SoundBankHelper.ConvertBankName(audioData.audioBank);
        (SoundName, ParamValue) = (audioData.audioName, audioData.paramValue);
        (MonsterSound, isHUD) = (true, audioData.isNot3DSound);
    }

    /// <summary>What plays already is not begun again.</summary>
    public void PlaySound()
    {
        if (Mixer.StateOf(evt) is SoundState.Playing or SoundState.Starting) return;
        StopSound();
        evt = SoundController.I.playSound(BankName, SoundName, ParamValue, isHUD ? null : Transform.Position, MonsterSound);
        if (!IsOneShot) return;
        Mixer.Release(evt);
        evt = 0;
    }

    public void StopSound() => evt = SoundBankHelper.End(evt, fade: false);

    protected override void OnEnabled() => PlaySound();
    protected override void OnDisabled() => StopSound();

    protected override void OnFixedStep()
    {
        if (!isHUD) Mixer.Place(evt, Transform.Position);
    }
}
