namespace Game.Battle;

/// <summary>A hand that turns once through its angles for as long as an aim lasts, and is gone after that.</summary>
public sealed class UIAimGauge : Component
{
    /// <summary>Degrees over one whole aim.</summary>
    public float rotationSpeedX, rotationSpeedY, rotationSpeedZ = 70;

    private Transform gaugeTargetTr;
    private Quat initRotation;
    private Vec3 speed;
    private float checkTime;

    /// <summary>Whole aims in a second.</summary>
    public float normalizeSpeed { set => speed = new Vec3(rotationSpeedX, rotationSpeedY, rotationSpeedZ) * value; }

    public void StartAim(float seconds)
    {
        if (seconds <= 0) return;
        Owner.IsActive = true;
        (checkTime, normalizeSpeed, gaugeTargetTr.LocalRotation) = (seconds, 1 / seconds, initRotation);
    }

    public void StopAim() => (gaugeTargetTr.LocalRotation, checkTime, Owner.IsActive) = (initRotation, 0, false);

    protected override void OnCreated()
    {
        gaugeTargetTr = this.Child("Center/Target").OrNull() ?? throw new EngineException($"'{Owner.Path}' has no Center/Target");
        initRotation = gaugeTargetTr.LocalRotation;
    }

    protected override void OnFrame()
    {
        if (checkTime <= 0) return;
        checkTime -= Clock.FrameTime;
        gaugeTargetTr.LocalEuler += speed * Clock.FrameTime;
        if (checkTime <= 0) StopAim();
    }
}
