namespace Game.Tutorial;

/// <summary>Shows an effect, with a chime, when its own object goes.</summary>
public sealed class TutorialTargetEffect : Component
{
    public SceneObject? TargetEffect;

    protected override void OnDisabled()
    {
        if (TargetEffect == null) return;
        TargetEffect.IsActive = true;
        SoundController.I.playOneShot("Effect_Battle", "UI_Target_Success", 0);
    }
}
