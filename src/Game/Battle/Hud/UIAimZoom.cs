/// <summary>The aim: lines around what would be hit, a circle that closes as the bow is drawn, and the time until the next arrow.</summary>
public sealed class UIAimZoom : Component
{
    private static readonly Colour onEnemy = Colour.Parse("FF6B57");
    private static readonly Vec3 initialScale = new(5, 5, 1);

    /// <summary>Follows the aim point.</summary>
    public Transform moveTr;
    public Sprite[] crossHairs;
    /// <summary>Lets the lines fly apart once the arrow has left.</summary>
    public ClipPlayer Spread;
    public Sprite aimCircleSprite, centerFocus;
    public SceneObject Reload;
    public Sprite ReloadSprite;
    /// <summary>Plays when the bow is fully drawn.</summary>
    public ClipPlayer MaxzoomEffect;

    private ScaleTween tween;
    private float reloadtime, reloadtimer;

    public void PullingStart(Curve curve, float pullingTime)
    {
        (tween.Curve, tween.Duration, tween.From, tween.To) = (curve, pullingTime, initialScale, Vec3.One);
        aimCircleSprite.Owner.IsActive = true;
        tween.Reset();
        tween.PlayForward();
    }

    public void PullingEnd()
    {
        aimCircleSprite.Owner.IsActive = false;
        tween.Reset();
        tween.IsOn = false;
    }

    public void MaxAim()
    {
        MaxzoomEffect.Stop();
        MaxzoomEffect.Play();
    }

    public void ReloadAimStart()
    {
        (reloadtime, reloadtimer) = (PlayerManager.I.RepPlayer is TheLocalBow bow ? bow.calcReloadTime : 0, 0);
        Reload.IsActive = true;
        PullingEnd();
        Spread.Play();
    }

    public void ReloadAimEnd()
    {
        Reload.IsActive = false;
        Spread.Stop();
        Spread.SampleAt("AimApart", 0);
    }

    public void RevivalBow() => ReloadAimEnd();

    protected override void OnCreated()
    {
        tween = aimCircleSprite.Require<ScaleTween>();
        Reload.IsActive = false;
        PullingEnd();
    }

    protected override void OnLateFrame()
    {
        if (!CrosshairsPosition.CanGetInstance()) return;
        var aim = CrosshairsPosition.I;
        var colour = aim.IsEnemyTargeted ? onEnemy : Colour.White;
        foreach (var line in crossHairs) line.Colour = colour.WithAlpha(line.Alpha);
        var screen = this.Above<InterfaceRoot>()!.Size;
        moveTr.LocalPosition = new((aim.ViewportPosition.X - 0.5f) * screen.X, (aim.ViewportPosition.Y - 0.5f) * screen.Y);

        // Faint while it is large, so that it frames the target and does not hide it.
        aimCircleSprite.Alpha = Maths.Lerp(0.3f, 1, tween.Factor);
        centerFocus.Alpha = aimCircleSprite.Owner.IsActive && OptionInfo.I.Quality != 0 ? tween.Factor : 0;
        if (!Reload.IsActive) return;
        reloadtimer += Clock.FrameTime;
        ReloadSprite.FillAmount = reloadtime > 0 ? reloadtimer / reloadtime : 1;
    }
}
