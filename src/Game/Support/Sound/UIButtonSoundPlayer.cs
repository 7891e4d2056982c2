namespace Game.Support;

/// <summary>A button's own sound, in place of the usual one of <see cref="ClickSounds"/>.</summary>
public sealed class UIButtonSoundPlayer : Component
{
    /// <summary>Empty: the button is silent.</summary>
    public string BankName = "UI";
    /// <summary>Empty: what l_InterfaceSound gives the beginning of the object's name.</summary>
    public string SoundName = "";

    public void PlaySound() => SoundController.I.playOneShot(BankName, SoundName, 0);

    protected override void OnCreated()
    {
        if (SoundName == "") SoundName = UISoundPlayer.NamedSound(Owner);
    }
}
