namespace Game.Battle;

/// <summary>Turns its object to whoever looks.</summary>
public sealed class FacingCamera : Component, IPooled
{
    private static readonly Vec3 objectInitialOrientation = new(0, 0, -1);
    private Camera? facingCamera;

    /// <summary>Without a camera it switches itself off.</summary>
    public void Init()
    {
        if (!facingCamera) facingCamera = Camera.Main;
        if (!facingCamera) facingCamera = (Scenes.Find("Main Camera").OrNull() ?? Scenes.Find("MainCamera")).OrNull()?.Get<Camera>();
        if (!facingCamera) SetDisable();
    }

    public void SetEnable(Camera camera) => (facingCamera, IsOn) = (camera, true);
    public void SetDisable() => (facingCamera, IsOn) = (null, false);

    public void OnSpawned() => Init();
    public void OnDespawned() => (facingCamera, IsOn) = (null, true);

    protected override void OnStarted() => Init();

    protected override void OnLateFrame()
    {
        if (!facingCamera) return;
        var view = facingCamera.Transform.Rotation;
        Transform.Rotation = Quat.Look(view * objectInitialOrientation, view * Vec3.Up);
    }
}
