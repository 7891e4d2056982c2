namespace Game.Battle;

/// <summary>The aim: lines around what would be hit, a circle that closes as the bow is drawn, and the time until the next arrow.</summary>
public sealed partial class UIAimZoom : Component
{
    private static readonly Colour onEnemy = Colour.Parse("FF5A48"), onCancelPoint = new(157 / 255f, 98 / 255f, 52 / 255f);
    private static readonly Vec3 initialScale = new(5, 5, 1), finalScale = Vec3.One;

    /// <summary>Follows the aim point.</summary>
    public Transform moveTr;
    public Sprite[] crossHairs;
    /// <summary>Lets the lines fly apart once the arrow has left.</summary>
    public ClipPlayer Spread;
    public Sprite aimCircle;
    public AimZoomCenterFocus centerFocus;
    public SceneObject Reload;
    public Sprite ReloadSprite;
    /// <summary>Plays when the bow is fully drawn.</summary>
    public ClipPlayer MaxzoomEffect;

    /// <summary>How the circle moves, and how far it has come.</summary>
    private Curve curve = Curve.Straight(0, 0, 1, 1);
    private Vec3 from, to;
    private float aimtime, aimtimer, aimShare;
    private bool isOpening;

    private float reloadtime, reloadtimer;

    /// <summary>How far the next arrow is on its way to the string; 0 while none is taken.</summary>
    public float ReloadShare => Reload.IsActive ? ReloadSprite.FillAmount : 0;

    /// <summary>How far the circle has closed; 0 while there is none.</summary>
    public float AimShare => aimCircle.Owner.IsActive ? aimShare : 0;

    public void PullingStart(Curve curve, float pullingTime)
    {
        this.curve = curve;
        Move(initialScale, finalScale, pullingTime);
    }

    /// <summary>Goes on from where a draw that began earlier would be.</summary>
    public void PullingDelay(float elapsed, float total) => Move(ScaleAt(elapsed, total), finalScale, total - elapsed);

    /// <summary>Opens again as slowly as it has closed.</summary>
    public void PullingCancel(float elapsed, float total)
    {
        Move(ScaleAt(elapsed, total), initialScale, elapsed);
        centerFocus.ResetCenterFocus();
        isOpening = true;
    }

    /// <summary>A crossbow keeps its circle until it is empty.</summary>
    public void PullingEnd()
    {
        if (!IsCrossbow) HideCircle();
    }

    public void MaxAim()
    {
        if (!IsCrossbow) MaxzoomEffect.Restart();
    }

    public void ReloadAimStart()
    {
        (reloadtime, reloadtimer) = (PlayerManager.I.RepPlayer?.calcReloadTime ?? 0, 0);
        (Reload.IsActive, ReloadSprite.FillAmount) = (true, 0);
        HideCircle();
        ShowBolts(0);
        Spread.Restart();
    }

    public void ReloadAimEnd()
    {
        Reload.IsActive = false;
        GatherLines();
        ShowBolts(magazine);
        if (IsCrossbow) MaxzoomEffect.Restart();
    }

    public void RevivalBow()
    {
        if (!IsCrossbow) ReloadAimEnd();
    }

    protected override void OnCreated()
    {
        Reload.IsActive = aimCircle.Owner.IsActive = false;
        BattleAllEvent.EvtBattleStart += SetAimType;
    }

    protected override void OnDestroyed() => BattleAllEvent.EvtBattleStart -= SetAimType;

    protected override void OnLateFrame()
    {
        if (aimCircle.Owner.IsActive) MoveOn(Clock.FrameTime);
        if (Reload.IsActive)
        {
            reloadtimer += Clock.FrameTime;
            ReloadSprite.FillAmount = reloadtime > 0 ? reloadtimer / reloadtime : 1;
        }
        else centerFocus.SetZoomRate(aimShare, IsCrossbow);
        if (!CrosshairsPosition.CanGetInstance()) return;
        var (aim, screen) = (CrosshairsPosition.I, this.Above<InterfaceRoot>()!.Size);
        moveTr.LocalPosition = new((aim.ViewportPosition.X - 0.5f) * screen.X, (aim.ViewportPosition.Y - 0.5f) * screen.Y);
        var isRed = aim.IsEnemyTargeted || BattleTutorial.I.IsAimingAtTargets;
        foreach (var line in crossHairs) line.Colour = (isRed ? onEnemy : Colour.White).WithAlpha(line.Alpha);

        // Faint while it is large, so that it frames the target and does not hide it.
        aimCircle.Colour = CircleColour(aim.AimTargetType).WithAlpha(Maths.Lerp(0.45f, 1, aimShare));
    }

    private static Colour CircleColour(CrosshairsPosition.RaycastHitType target) => target switch
    {
        CrosshairsPosition.RaycastHitType.WeakPoint => onEnemy,
        CrosshairsPosition.RaycastHitType.SkillCancelPoint => onCancelPoint,
        _ => Colour.White,
    };

    private static Vec3 ScaleAt(float elapsed, float total) => Vec3.Lerp(initialScale, finalScale, total > 0 ? elapsed / total : 1);

    private void HideCircle()
    {
        aimCircle.Owner.IsActive = false;
        aimShare = 0;
        centerFocus.ResetCenterFocus();
    }

    private void GatherLines()
    {
        Spread.Stop();
        Spread.SampleAt("AimApart", 0);
    }

    private void Move(Vec3 from, Vec3 to, float seconds)
    {
        this.from = from;
        this.to = to;
        aimtime = seconds;
        aimtimer = 0;
        isOpening = false;
        aimCircle.Owner.IsActive = true;
        MoveOn(0);
    }

    /// <summary>In game time, as the string is drawn: neither goes on in a pause.</summary>
    private void MoveOn(float seconds)
    {
        aimtimer += seconds;
        aimShare = aimtime > 0 ? Maths.Clamp01(aimtimer / aimtime) : 1;
        aimCircle.Transform.LocalScale = Vec3.LerpFree(from, to, curve.At(aimShare));
        if (isOpening && aimShare == 1) PullingEnd();
    }
}
