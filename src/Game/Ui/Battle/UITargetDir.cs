namespace Game.Ui;

/// <summary>An arrow in the middle of the screen that points at something out of sight.</summary>
public class UITargetDir : Component
{
    /// <summary>At rest the arrow points to the right.</summary>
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
        if (on && !dirSprite.IsOn && tweenScl) tweenScl.Restart();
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
        directionTr.LocalEuler = new(0, 0, float.RadiansToDegrees(MathF.Atan2(seen.Y, seen.X)));
    }

    private Vec3? Target() => targetTr ? targetTr.Position : targetCreature ? targetCreature.rendererCenter : null;
}
