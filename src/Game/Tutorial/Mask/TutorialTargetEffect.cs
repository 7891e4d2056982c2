namespace Game.Tutorial;

/// <summary>Shows an effect, with a chime, when its object is put away; not when a lesson is left and everything goes.</summary>
public sealed class TutorialTargetEffect : Component
{
    public SceneObject? TargetEffect;

    protected override void OnDisabled()
    {
        if (TargetEffect == null || Owner.IsActive) return;
        TargetEffect.IsActive = true;
        SoundController.I.playOneShot("Effect_Battle", "UI_Target_Success", 0);
    }
}
