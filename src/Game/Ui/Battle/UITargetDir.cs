/// <summary>An arrow in the middle of the screen that points at something out of sight.</summary>
public class UITargetDir : Component
{
    private static readonly Vec3 initDir = new(1, 0, 0);

    [Filled] private Transform directionTr;
    [Filled] private Sprite? dirSprite;
    [Filled] private ScaleTween? tweenScl;

    private Transform? targetTr;

    /// <summary>Followed while no place is set.</summary>
    public TheCreature? targetCreature { get; set; }

    public void SetTargetTransform(Transform? target) => targetTr = target;

    /// <summary>Without a place to point at too: the arrow is then not needed.</summary>
    public bool CalcTargetInViewPort(Camera camera)
    {
        if (targetTr == null) return true;
        var seen = camera.ToViewport(targetTr.Position);
        return seen.X is >= 0 and <= 1 && seen.Y is >= 0 and <= 1;
    }

    public void NavigationArrowEnable(bool on)
    {
        if (dirSprite == null) return;
        if (on && !dirSprite.IsOn && tweenScl)
        {
            tweenScl.Reset();
            tweenScl.PlayForward();
        }
        dirSprite.IsOn = on;
    }

    protected override void OnCreated()
    {
        if (tweenScl == null && dirSprite) tweenScl = dirSprite.GetOrAdd<ScaleTween>();
    }

    protected override void OnFrame()
    {
        if (!MainCamera.ExistInstance() || Target() is not { } target) return;
        var seen = MainCamera.I.camera.Transform.ToLocal(target);
        directionTr.LocalRotation = Quat.Between(initDir, new Vec3(seen.X, seen.Y, 0));
    }

    private Vec3? Target() => targetTr ? targetTr.Position : targetCreature ? targetCreature.rendererCenter : null;
}
