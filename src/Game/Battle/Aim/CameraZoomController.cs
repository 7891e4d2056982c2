namespace Game.Battle;

/// <summary>Narrows the view while the string is drawn, and opens it after the shot.</summary>
public sealed class CameraZoomController : Component
{
    /// <summary>Degrees without zoom and with all of it; seconds.</summary>
    public float MinZoomFOV = 50, MaxZoomFOV = 7, ZoomInTime = 1.7f, ZoomOutTime = 0.2f;
    /// <summary>The share of the zoom over its time; the middle one is for the gauge around the draw pad.</summary>
    public Curve ZoomInCurve = Curve.Straight(0, 0, 1, 1), ZoomInUiCurve = Curve.Straight(0, 0, 1, 1),
        ZoomOutCurve = Curve.Straight(0, 0, 1, 1);

    private readonly ExclusiveRoutine zooming = new();

    public CameraZoomState State { get; private set; }

    private static Camera Eyes => MainCamera.I.camera;

    public void StartZoomIn()
    {
        if (State == CameraZoomState.ZOOMINING) return;
        Reset();
        State = CameraZoomState.ZOOMINING;
        zooming.Start(this, Zoom(MinZoomFOV, MaxZoomFOV, ZoomInTime, ZoomInCurve, CameraZoomState.ZOOMINED));
    }

    /// <param name="overrideTime">Seconds; 0 for the weapon's own.</param>
    public void StartZoomOut(float overrideTime)
    {
        if (State == CameraZoomState.ZOOMOUTING) return;
        State = CameraZoomState.ZOOMOUTING;
        zooming.Start(this,
            Zoom(Eyes.FieldOfView, MinZoomFOV, overrideTime == 0 ? ZoomOutTime : overrideTime, ZoomOutCurve, CameraZoomState.INIT));
    }

    public void Reset()
    {
        zooming.Stop();
        State = CameraZoomState.INIT;
        Show(MinZoomFOV);
    }

    private IEnumerator Zoom(float from, float to, float seconds, Curve curve, CameraZoomState end)
    {
        for (var passed = Clock.FrameTime; passed < seconds; passed += Clock.FrameTime)
        {
            Show(Maths.Lerp(from, to, curve.At(passed / seconds)));
            yield return null;
        }
        Show(to);
        State = end;
    }

    /// <summary>The hand counts for less the closer the view is.</summary>
    private void Show(float view)
    {
        Eyes.FieldOfView = view;
        AccelerometerCamera.I.SetZoomRatio(Maths.InverseLerp(MinZoomFOV, MaxZoomFOV, view));
    }
}

public enum CameraZoomState { INIT, ZOOMINING, ZOOMINED, ZOOMOUTING }
