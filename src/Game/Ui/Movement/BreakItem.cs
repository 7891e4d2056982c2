namespace Game.Ui;

/// <summary>One effect on its curved way: it appears, waits, flies, and may hold at its goal. Its objects are used again.</summary>
public sealed class BreakItem
{
    /// <summary>Flying effects stand this far behind the surface.</summary>
    private const float Depth = 10;
    /// <summary>A pull of 1, in units of the interface. With more, a giant's parts would fly behind the player's own bar.</summary>
    private const float Reach = 200;

    public Transform? SpawnEffect, MoveEffect, EndEffect;

    private Bezier way;
    private float length, firstSpeed, acceleration, elapsed, wait;

    public enum Step { Waiting, Starts, Flying, Arrives }

    public bool IsUsing { get; set; }
    public bool IsCreated { get; set; }
    public bool IsWaitHolding { get; set; }
    public float HoldingEndTime { get; set; }

    /// <param name="power">How hard the curve is pulled at its start and at its end.</param>
    public void Launch(Vec3 start, Vec3 end, (float Start, float End) power, float acceleration, float lifeTime, float wait)
    {
        var pull = new Vec3(EngineRandom.Range(0.5f, 1f), EngineRandom.Range(0.1f, 0.5f), 0);
        way = new(start, pull * power.Start * Reach, new Vec3(0, power.End * Reach, 0), end);
        length = (end - start).Length;
        firstSpeed = lifeTime > 0 ? (length - acceleration * lifeTime * lifeTime / 2) / lifeTime : 0;
        (this.acceleration, this.wait, elapsed) = (acceleration, wait, 0);
        (IsUsing, IsWaitHolding) = (true, false);
    }

    /// <summary>One frame of the flight.</summary>
    public Step Fly()
    {
        if (wait > 0)
        {
            wait -= Clock.FrameTime;
            return wait > 0 ? Step.Waiting : Step.Starts;
        }
        elapsed += Clock.FrameTime;
        var speed = firstSpeed + acceleration * elapsed;
        var share = length > 0 && speed > 0 ? elapsed * speed / length : 1;
        if (share <= 1 && MoveEffect && way.GetPointAtTime(share) is var place) MoveEffect.Position = new(place.X, place.Y, Depth);
        return share >= 1 ? Step.Arrives : Step.Flying;
    }

    /// <summary>Back to the pools.</summary>
    public void Release()
    {
        foreach (var effect in new[] { SpawnEffect, MoveEffect, EndEffect })
            if (effect) Pools.Despawn(effect);
    }

    public static void Show(Transform? effect, bool isShown)
    {
        if (effect) effect.Owner.IsActive = isShown;
    }

    /// <summary>Off and on again: the effect plays from its beginning.</summary>
    public static void Restart(Transform? effect, Vec3 place)
    {
        Place(effect, place);
        Show(effect, true);
    }

    /// <summary>Hidden, until its time comes.</summary>
    public static void Place(Transform? effect, Vec3 place)
    {
        if (effect == null) return;
        effect.Owner.IsActive = false;
        effect.Position = place;
    }
}
