namespace Game.Battle;

/// <summary>The pad on which a finger turns the view, for players who aim that way.</summary>
public sealed class CameraDragUtil : ComponentSingleton<CameraDragUtil>
{
    /// <summary>At this speed setting a pixel turns by a degree.</summary>
    private const float SpeedUnit = 1800;

    public SceneObject DragObj;

    private int RotateSpeed;

    /// <summary>Movement to the right and upwards.</summary>
    public event Action<float, float>? OnMove;

    public bool isDrag { get; private set; }

    public void SetRotateSpeed() => RotateSpeed = OptionInfo.I.JoystickSpeed;

    /// <summary>From now on the pad aims.</summary>
    public void SetListener()
    {
        DragObj.Require<BoxCollider>().IsOn = true;
        SetRotateSpeed();
        AccelerometerCamera.I.AccInput.SetCameraDrag(this);
        var touches = TouchListener.Of(DragObj);
        touches.DragStarted = _ => isDrag = true;
        touches.Dragged = (_, way) => Turn(way);
        touches.DragEnded = _ => isDrag = false;
        Input.AimStart = new(OptionInfo.I.LeftHandMode == 1 ? 0.75f : 0.25f, 0.5f);
    }

    protected override void OnStarted()
    {
        if (BattleTutorial.I.AimsByDragging) SetListener();
        else DragObj.Require<BoxCollider>().IsOn = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Input.AimStart = null;
    }

    /// <summary>A finger that still lies on the pad does not aim in a pause.</summary>
    private void Turn(Vec2 way)
    {
        if (BattleTutorial.I.StopCameraMove || Clock.Scale == 0) return;
        var share = RotateSpeed / SpeedUnit;
        OnMove?.Invoke(way.X * share, way.Y * share);
    }
}
