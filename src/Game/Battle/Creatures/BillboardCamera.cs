namespace Game.Battle;

/// <summary>Turns its object to the player's eyes.</summary>
public sealed class BillboardCamera : Component
{
    public Transform? FacingCamera;
    /// <summary>Degrees, on top of looking at the camera.</summary>
    public Vec3 RelativeAngle;

    public void FindFacingCamera()
    {
        if (Camera.Main is var camera && camera) FacingCamera = camera.Transform;
    }

    protected override void OnStarted()
    {
        if (!FacingCamera) FindFacingCamera();
        Transform.LocalRotation = Quat.None;
    }

    protected override void OnLateFrame()
    {
        if (FacingCamera) Transform.Rotation = Quat.Look(FacingCamera.Position - Transform.Position) * Quat.FromEuler(RelativeAngle);
        else FindFacingCamera();
    }
}
