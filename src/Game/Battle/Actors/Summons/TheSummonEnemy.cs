/*
 * Copies the main camera's pose and field of view to a pooled second camera on each Update, turned
 * aside by CloneDistance, until DestroyClone gives up that camera.
 */
namespace Game.Battle;

/// <summary>A double without a body: a second camera shows the same field, turned aside.</summary>
public sealed class TheSummonEnemy : TheBasePlayer
{
    private CameraCloneBehaviour? cloneCamBeh =
        SceneObjectAllocator.AllocatePool("CameraForClone", SystemResourcePath.SceneBattleAssetBundle, BattleField.I.Agent.Transform)!
            .Require<CameraCloneBehaviour>();

    public override void Update()
    {
        // After DestroyClone there is no camera left to move.
        if (!cloneCamBeh) return;
        var (eyes, copy) = (MainCamera.I.camera, cloneCamBeh.Transform);
        (copy.LocalPosition, copy.LocalScale) = (eyes.Transform.LocalPosition, eyes.Transform.LocalScale);
        // Only the turn about the vertical axis differs from the main camera.
        copy.LocalEuler = eyes.Transform.LocalEuler + new Vec3(0, cloneCamBeh.CloneDistance, 0);
        copy.Owner.Require<Camera>().FieldOfView = eyes.FieldOfView;
    }

    public void DestroyClone()
    {
        SceneObjectAllocator.DestroyModel(cloneCamBeh.OrNull()?.Owner);
        // Makes later updates return early.
        cloneCamBeh = null;
    }
}
