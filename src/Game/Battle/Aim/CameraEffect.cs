/*
 * Gives battle code one place to zoom and shake the view, handing each call to the controller that
 * does the work. Initialize loads the angles and times that StartZoomIn and StartZoomOut then run
 * on. Shakes go to one of two controllers, so what stops or blocks one leaves the other going.
 */
namespace Game.Battle;

/// <summary>Shakes the view and zooms it.</summary>
public sealed class CameraEffect : ComponentSingleton<CameraEffect>
{
    /// <summary>Buffs shake on their own: a blow does not end it.</summary>
    public CameraShakeController ShakeController, BuffShakeController;
    public CameraZoomController ZoomController;

    public void Initialize(float minZoomFOV, float maxZoomFOV, float zoomInTime, float zoomOutTime)
    {
        SetFov(minZoomFOV, maxZoomFOV);
        (ZoomController.ZoomInTime, ZoomController.ZoomOutTime) = (zoomInTime, zoomOutTime);
        MainCamera.I.camera.FieldOfView = minZoomFOV;
    }

    /// <summary>
    /// Min and max mean the amount of zoom, so min is the wider angle, such as 50 against 7. A zoom
    /// under way keeps its end angles.
    /// </summary>
    public void SetFov(float minZoomFOV, float maxZoomFOV) =>
        (ZoomController.MinZoomFOV, ZoomController.MaxZoomFOV) = (minZoomFOV, maxZoomFOV);
    public (float Min, float Max) GetFov() => (ZoomController.MinZoomFOV, ZoomController.MaxZoomFOV);
    /// <summary>
    /// Holds from the next StartZoomIn; a running zoom took its time when it began.
    /// </summary>
    public void ChangedPullingTime(float seconds) => ZoomController.ZoomInTime = seconds;
    public Curve GetZoomInUiAnimationCurve() => ZoomController.ZoomInUiCurve;
    public CameraZoomState GetZoomState() => ZoomController.State;
    public void StartZoomIn() => ZoomController.StartZoomIn();
    /// <param name="overrideTime">Seconds; 0 for the weapon's own.</param>
    public void StartZoomOut(float overrideTime) => ZoomController.StartZoomOut(overrideTime);
    public void Reset() => ZoomController.Reset();

    /// <summary>
    /// A nonzero timeLimit replaces both pass length and limit, so timeScale and timeLimitScale
    /// then change nothing.
    /// </summary>
    public void StartShake(ShakeStyle type, float powerScale = 1, float timeScale = 1, float timeLimitScale = 1, int subIndex = 0,
        int aimCancelAngle = 0, int aimCancelTime = 0, float timeLimit = 0) =>
        ShakeController.Shake(type, powerScale, timeScale, timeLimitScale, subIndex, aimCancelAngle, aimCancelTime, timeLimit);

    /// <summary>All shakes of the kind at once.</summary>
    public void StartShakeEx(ShakeStyle type, int aimCancelAngle = 0, int aimCancelTime = 0, float timeLimit = 0) =>
        ShakeController.ShakeEx(type, aimCancelAngle, aimCancelTime, timeLimit);

    /// <summary>
    /// Also lifts the block that a knock-back puts on new shakes.
    /// </summary>
    public void StopUnstableShake() => ShakeController.StopUnstableShake();
    /// <summary>The player shoots.</summary>
    public void RecorverShake() => ShakeController.RecorverShake();
    public void DoBuffShake(float power) => BuffShakeController.Shake(ShakeStyle.Buff, power);
}
