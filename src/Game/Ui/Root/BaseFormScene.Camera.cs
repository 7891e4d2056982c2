namespace Game.Ui;

/// <summary>The camera through which the interface is seen, and which hands it the touches.</summary>
public abstract partial class BaseFormScene
{
    private const uint BattleUI = 1 << 11;

    [Filled] protected EventCamera? uiCamera;

    public EventCamera? UIEventCam => uiCamera ? uiCamera : uiCamera = this.Below<EventCamera>();
    public Camera? UICam => UIEventCam is var events && events ? events.Get<Camera>() : null;

    /// <summary>The point in the plane of the interface that is seen at the same place.</summary>
    public Vec3 ConvertUIPos(Vec3 hitPoint) => UICam!.FromViewport(UICam.ToViewport(hitPoint)) with { Z = 0 };

    /// <summary>Shows the interface and lets touches reach it, or neither; the battle's own controls hear them either way.</summary>
    public void UICamEnable(bool isEnable)
    {
        var events = UIEventCam;
        if (events == null) return;
        events.EventMask = isEnable ? uint.MaxValue : BattleUI;
        if (UICam is var camera && camera) camera.IsOn = isEnable;
    }
}
