namespace Game.Battle;

/// <summary>Turns the upper body to whom the figure faces, on top of whatever it does.</summary>
public sealed class PlayerTargetSpine : Component, IPooled
{
    /// <summary>The bone that turns; its Y axis runs up the back.</summary>
    public Transform? billboardTransform;
    public Vec3 relativeAngle;
    /// <summary>Off for figures that never turn.</summary>
    public bool useAngle;
    /// <summary>The bone looks straight at the target, whatever the movement does with it.</summary>
    public bool ignoreAnimation;

    private StateAnimator? anim;
    private Transform? facingTarget;

    public bool EnableAngle { get; set; }

    /// <summary>The figure is shown with left and right exchanged, so its bones must turn the other way.</summary>
    public bool IsMirrored { get; set; }

    private bool IsTurning => useAngle && EnableAngle && billboardTransform;

    /// <param name="target">None: whoever looks.</param>
    public void SetFacingTarget(Transform? target) => facingTarget = target ? target : Camera.Main.OrNull()?.Transform;

    public void OnSpawned() => SetFacingTarget(null);
    public void OnDespawned() => IsMirrored = false;

    protected override void OnCreated() => anim = this.Get<StateAnimator>();

    protected override void OnStarted()
    {
        if (!facingTarget) SetFacingTarget(null);
    }

    /// <summary>The controller hears where the target is: degrees clockwise from the figure's front, 0 to 360.</summary>
    protected override void OnFixedStep()
    {
        if (!IsTurning) return;
        if (!facingTarget)
        {
            SetFacingTarget(null);
            return;
        }
        var (front, direction) = (Transform.Forward, AsBonesSeeIt(facingTarget.Position - Transform.Position).Normalised);
        var angle = Vec3.Angle(front, direction);
        anim.OrNull()?.Set(AnimationConstants.stringHash_Angle, Vec3.Dot(Vec3.Cross(front, direction), Vec3.Up) < 0 ? 360 - angle : angle);
    }

    protected override void OnLateFrame()
    {
        if (!IsTurning || !facingTarget) return;
        var bone = billboardTransform!;
        var look = AsBonesSeeIt(facingTarget.Position - bone.Position);
        if (ignoreAnimation)
        {
            bone.Rotation = Quat.Look(new(look.X, 0, look.Z)) * Quat.FromEuler(relativeAngle);
            return;
        }
        var above = bone.Parent ? bone.Parent.Rotation : Quat.None;
        bone.Rotation = Transform.Rotation.Inverse * above * Quat.FromEuler(bone.LocalEuler + new Vec3(0, Quat.Look(look).Euler.Y, 0));
    }

    private Vec3 AsBonesSeeIt(Vec3 way) => IsMirrored ? way - Transform.Right * (2 * Vec3.Dot(way, Transform.Right)) : way;
}
