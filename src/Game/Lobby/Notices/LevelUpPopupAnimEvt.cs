namespace Game.Lobby;

/// <summary>Lets the clip of the level-up start its sparks.</summary>
public class LevelUpPopupAnimEvt : Component
{
    public Particles levelupParticle;

    public void StartParticle()
    {
        levelupParticle.Play();
        SoundController.I.playOneShot("UI", "UI_LevelUp", 0);
    }
}
