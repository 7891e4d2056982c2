namespace Engine;

/// <summary>From where positioned sounds are heard. With several, the one that was switched on last.</summary>
public class SoundListener : Component
{
    internal override void Register() => World.Current.Sound.Listener = this;

    internal override void Unregister()
    {
        if (World.Current.Sound.Listener == this) World.Current.Sound.Listener = null;
    }
}
