namespace Game.Ui;

/// <summary>
/// Flies effects from one place of a screen to another: coins into a purse, stars into their slots. The screen calls
/// <see cref="BezierUpdate"/> each frame.
/// </summary>
public sealed class BezierEffect
{
    private readonly List<BreakItem> bezierEffects = [];
    private (float Start, float End) power;
    private float wait, holdingTime, acceleration, lifeTime;
    private string birth = "", run = "", death = "", bundle = "";
    private Action? onArrival;

    /// <summary>The last flight has held its end.</summary>
    public bool IsFinished { get; private set; }
    public int TrailRendererSortingorder { get; set; }
    /// <summary>The piece of interface on which the effects are drawn, in its units.</summary>
    public Transform? Parent { get; set; }

    public void SettingBezier(float startPower, float endPower, float spawnEffectDontmoveTime, float endEffectHoldingTime,
        float acceleration, float lifeTime, string birthEffectName, string runEffectName, string deathEffectName, string assetbundleName,
        Action? onRunEffectCallback)
    {
        (power, wait, holdingTime) = ((startPower, endPower), spawnEffectDontmoveTime, endEffectHoldingTime);
        (this.acceleration, this.lifeTime) = (acceleration, lifeTime);
        birth = birthEffectName;
        run = runEffectName;
        death = deathEffectName;
        bundle = assetbundleName;
        onArrival = onRunEffectCallback;
    }

    public void StartBezier(Vec3 startPos, Vec3 endPos)
    {
        IsFinished = false;
        var item = bezierEffects.Find(i => !i.IsUsing);
        if (item is null) bezierEffects.Add(item = new());
        if (!item.IsCreated)
        {
            (item.SpawnEffect, item.MoveEffect, item.EndEffect) = (Spawn(birth), Spawn(run), Spawn(death));
            item.IsCreated = true;
        }
        BreakItem.Restart(item.SpawnEffect, startPos);
        BreakItem.Place(item.MoveEffect, startPos);
        BreakItem.Place(item.EndEffect, endPos);
        if (item.MoveEffect) SetTrailRendererSortingOrder(item.MoveEffect.Owner);
        item.HoldingEndTime = holdingTime;
        item.Launch(startPos, endPos, power, acceleration, lifeTime, wait);
        if (wait <= 0) SetOut(item);
    }

    public void BezierUpdate()
    {
        foreach (var item in bezierEffects.Where(i => i.IsUsing).ToArray())
        {
            if (item.IsWaitHolding)
            {
                Hold(item);
                continue;
            }
            var step = item.Fly();
            if (step == BreakItem.Step.Starts) SetOut(item);
            else if (step == BreakItem.Step.Arrives) Arrive(item);
        }
    }

    public void SetTrailRendererSortingOrder(SceneObject effect)
    {
        if (effect.Below<Trail>(true) is var trail && trail) trail.SortingOrder = TrailRendererSortingorder;
    }

    /// <summary>Keeps the effect at the beginning of the first flight beside a widget in the order of drawing.</summary>
    public void SetStartReqderq(Widget texture) => Follow(texture, static item => item.SpawnEffect);

    /// <summary>The same for the effect at its end.</summary>
    public void SetEndReqderq(Widget texture) => Follow(texture, static item => item.EndEffect);

    public void SetEffectUnVisible()
    {
        foreach (var item in bezierEffects)
        {
            BreakItem.Show(item.MoveEffect, false);
            BreakItem.Show(item.EndEffect, false);
        }
    }

    public void Destroy()
    {
        foreach (var item in bezierEffects) item.Release();
        bezierEffects.Clear();
    }

    private void Follow(Widget texture, Func<BreakItem, Transform?> chosen)
    {
        if (bezierEffects is [var first, ..] && chosen(first) is var effect && effect)
            effect.Below<ParticleRenderqCtrl>(true).OrNull()?.m_TargetTexture = texture;
    }

    private Transform? Spawn(string name)
    {
        var effect = name == "" ? null : Pools.Spawn(name, bundle, Parent);
        if (effect == null || Parent == null) return effect;
        effect.LocalScale = Vec3.One;
        foreach (var part in effect.AllBelow<Transform>(true)) part.Owner.Layer = Parent.Owner.Layer;
        return effect;
    }

    private static void SetOut(BreakItem item)
    {
        BreakItem.Show(item.SpawnEffect, false);
        BreakItem.Show(item.MoveEffect, true);
    }

    /// <summary>Whoever waits for the arrival is told, whether or not the effects could be had.</summary>
    private void Arrive(BreakItem item)
    {
        item.IsWaitHolding = true;
        BreakItem.Show(item.MoveEffect, false);
        BreakItem.Show(item.EndEffect, true);
        onArrival?.Invoke();
    }

    private void Hold(BreakItem item)
    {
        item.HoldingEndTime -= Clock.FrameTime;
        if (item.HoldingEndTime > 0) return;
        BreakItem.Show(item.EndEffect, false);
        item.IsUsing = false;
        IsFinished = true;
    }
}
