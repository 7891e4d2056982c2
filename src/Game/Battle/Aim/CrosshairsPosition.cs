namespace Game.Battle;

/// <summary>What the crosshair covers. Blows throw it aside for a moment, and with it the shot.</summary>
public sealed class CrosshairsPosition : AimRay<CrosshairsPosition>
{
    /// <summary>The line around a creature that nobody aims at.</summary>
    private const float PlainOutline = 0.02f;
    /// <summary>Of the marker, for each pace between it and the eyes.</summary>
    private const float IndicatorScale = 0.05f;

    private static readonly Vec2 defaultViewportPosition = new(0.5f, 0.5f);

    /// <summary>How far it jumps over the time of the jump, and back.</summary>
    public Curve BounceGraph = new(new(0, 0), new(0.15f, 1), new(1, 0));
    /// <summary>Seconds.</summary>
    public float BounceTime = 0.5f;
    /// <summary>Percent of half the width of the picture.</summary>
    public float BounceOffsetPercent = 12;

    /// <summary>Stands on whoever is faced while <see cref="ShowTargetIndicator"/> wants it.</summary>
    public Template? TargetIndicatorPrefab;

    private TheCreature? selectedPlayer;
    private SceneObject? targetIndicator;

    public enum RaycastHitType { None, Body, FragilePart, WeakPoint, SkillCancelPoint }

    /// <summary>Off while a buff hides what is aimed at; shots hit all the same.</summary>
    public bool EnableHitCollider { get; set; } = true;

    public Vec2 ViewportPosition { get; private set; } = defaultViewportPosition;

    /// <summary>Casts the aim ray now.</summary>
    public void UpdateRaycast()
    {
        var size = MainCamera.I.camera.PixelSize;
        Cast(new(ViewportPosition.X * size.X, ViewportPosition.Y * size.Y));
    }

    /// <summary>Jumps away from whoever struck.</summary>
    public void StartBounce(Transform enemy) =>
        StartRoutine(Bounce(MainCamera.I.camera.ToViewport(enemy.Position).X > defaultViewportPosition.X ? -1 : 1));

    /// <summary>Draws a line around the rider, or around his mount.</summary>
    public void ShowAimShaderEffect(TheCreature creature, HitPoint hitPoint)
    {
        if (creature == selectedPlayer) return;
        HideAimShaderEffect();
        var look = DrawCustomSetting.PVPAimSelect;
        creature.ChangeAnimSelectShader(look.OutlineColor, look.OutlineSize, hitPoint.IsVehicleHit());
        selectedPlayer = creature;
    }

    public void HideAimShaderEffect()
    {
        if (!selectedPlayer) return;
        selectedPlayer.ChangeAnimSelectShader(Colour.Black, PlainOutline, false);
        selectedPlayer.ChangeAnimSelectShader(Colour.Black, PlainOutline, true);
        selectedPlayer = null;
    }

    /// <summary>As large at any distance.</summary>
    public void ShowTargetIndicator(bool isShown)
    {
        if (!isShown)
        {
            targetIndicator.OrNull()?.Destroy();
            targetIndicator = null;
        }
        else if (!targetIndicator && TargetIndicatorPrefab && AimSpace.I.TargetTr is var target && target)
        {
            targetIndicator = TargetIndicatorPrefab.Copy(target);
            targetIndicator.Transform.LocalScale = Vec3.One * (IndicatorScale * (MainCamera.I.Transform.Position - target.Position).Length);
        }
    }

    protected override void OnFrame()
    {
        if (!MainCamera.ExistInstance()) return;
        UpdateRaycast();
        if (!EnableHitCollider) IsEnemyTargeted = false;
        Classify();
        if (BattleTutorial.I.TutorialStart) TellLesson(BattleTutorial.I);
    }

    private void TellLesson(BattleTutorial lesson)
    {
        if (lesson.IsAimingAtHead && IsEnemyTargeted && PlayerManager.I.AnyEnemy?.Creature is var partner && partner)
            lesson.DidTargetHead |= partner.ContainCollider(LastRaycastHit.Collider)?.partType == HitPoint.Head;
        if (!lesson.IsAimingAtTargets) return;
        lesson.MoveTargetting = Physics.Ray(LastShootRay, out var hit, mask: 1u << Layers.TutorialTarget);
        if (lesson.MoveTargetting) BattleField.I.SetTutorialTargetExplod(hit.Collider.Owner);
    }

    private IEnumerator Bounce(int side)
    {
        for (var start = Clock.Now; Clock.Since(start) <= BounceTime;)
        {
            var offset = BounceGraph.At(Clock.Since(start) / BounceTime) * BounceOffsetPercent * 0.005f * side;
            ViewportPosition = ViewportPosition with { X = defaultViewportPosition.X + offset };
            yield return null;
        }
        ViewportPosition = defaultViewportPosition;
    }
}
