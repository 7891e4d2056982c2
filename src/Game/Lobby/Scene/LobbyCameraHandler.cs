namespace Game.Lobby;

/// <summary>The camera that shows the lobby's land. It is off while the scene loads; screens give it its place.</summary>
public sealed class LobbyCameraHandler
{
    private readonly Transform rootCamera = Scenes.Find("MainCameraRoot")!.Transform;
    private readonly BackgroundBlurEffect? BlurOpti;

    public LobbyCameraHandler()
    {
        MainCamera = Scenes.Find("MainCamera")!.Require<Camera>();
        MainCamera.Transform.Parent = rootCamera;
        BlurOpti = MainCamera.Get<BackgroundBlurEffect>();
        SetBlur(false);
        SetActive(false);
    }

    public Camera MainCamera { get; }

    public void SetActive(bool isActive) => MainCamera.Owner.IsActive = isActive;

    /// <summary>The lowest quality has none.</summary>
    public void SetBlur(bool isOn)
    {
        if (BlurOpti && (!isOn || OptionInfo.I.Quality >= 1)) BlurOpti.IsOn = isOn;
    }

    public void SetTransform(Transform place) =>
        (MainCamera.Transform.Position, MainCamera.Transform.Rotation) = (place.Position, place.Rotation);

    public void SetRootTransform(Transform place) => (rootCamera.Position, rootCamera.Rotation) = (place.Position, Quat.None);
}
