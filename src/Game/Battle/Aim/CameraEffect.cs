/// <summary>Shakes the view and zooms it.</summary>
public sealed class CameraEffect : ComponentSingleton<CameraEffect>
{
    public void Initialize(float minZoomFOV, float maxZoomFOV, float zoomInTime, float zoomOutTime) => throw new NotImplementedException();
    public void ChangedPullingTime(float seconds) => throw new NotImplementedException();
    public Curve GetZoomInUiAnimationCurve() => throw new NotImplementedException();
    public void StartZoomIn() => throw new NotImplementedException();
    /// <param name="overrideTime">Seconds; 0 for the weapon's own.</param>
    public void StartZoomOut(float overrideTime) => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();

    public void StartShake(ShakeStyle type, float powerScale = 1, float timeScale = 1, float timeLimitScale = 1, int subIndex = 0,
        int aimCancelAngle = 0, int aimCancelTime = 0, float timeLimit = 0) => throw new NotImplementedException();
    public void StartShakeEx(ShakeStyle type, int aimCancelAngle = 0, int aimCancelTime = 0, float timeLimit = 0) => throw new NotImplementedException();
    /// <summary>The aim is steady again at once.</summary>
    public void RecorverShake() => throw new NotImplementedException();
    public void StopUnstableShake() => throw new NotImplementedException();
    public void DoBuffShake(float power) => throw new NotImplementedException();
}
