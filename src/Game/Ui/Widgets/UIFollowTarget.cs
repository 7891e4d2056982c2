namespace Game.Ui;

/// <summary>Keeps its object where something of the world is seen.</summary>
public sealed class UIFollowTarget : Component
{
    private Transform? target;
    private Camera? worldCam, guiCam;

    /// <param name="guiCamera">None: the camera of the interface that draws this object.</param>
    public void SetTarget(Transform? followed, Camera? worldCamera, Camera? guiCamera = null)
    {
        (target, worldCam) = (followed, worldCamera);
        guiCam = guiCamera.OrNull() ?? Scenes.All<EventCamera>().Select(events => events.Get<Camera>())
            .FirstOrDefault(camera => camera && (camera.CullMask & 1u << Owner.Layer) != 0);
    }

    protected override void OnLateFrame()
    {
        if (target && worldCam && guiCam) Transform.Position = guiCam.FromViewport(worldCam.ToViewport(target.Position)) with { Z = 0 };
    }
}
