namespace Game.Battle;

/// <summary>Draws the player's own arms over what he sees. Its view stays as wide as it is when the aim draws near.</summary>
public sealed class ArmsCamera : Component
{
    private Camera eyes, arms;
    private CutSceneCameraController? scenes;

    protected override void OnCreated()
    {
        (eyes, arms) = (Transform.Parent!.Owner.Require<Camera>(), this.Require<Camera>());
        scenes = eyes.Get<CutSceneCameraController>();
        arms.CullMask = 1u << Layers.Arms;
        eyes.CullMask &= ~arms.CullMask;
    }

    protected override void OnLateFrame() => (arms.IsOn, arms.Viewport) = (eyes.IsOn && !(scenes && scenes.IsFilming), eyes.Viewport);
}
