namespace Game.Tests.Battle.Fights;

/// <summary>Plays as a player does: aims with the mouse, draws with Space, and lets go when the crosshair covers what it wants.</summary>
public sealed class Hand(HeadlessHost host)
{
    /// <summary>Share of the way to the point that the mouse moves in a frame: the view follows with a delay.</summary>
    private const float Haste = 0.12f;

    /// <summary>The first touch of the goal may be over before the shot goes.</summary>
    private const int FramesToBeSure = 3;

    private bool isHolding;
    private int steadyFrames;

    /// <summary>What it goes for; None is the sky above the opponent.</summary>
    public HitPoint Goal { get; set; } = HitPoint.Head;

    public static TheLocalBow Bow => (TheLocalBow)PlayerManager.I.RepPlayer!;

    public static TheLocalCrossbow Crossbow => (TheLocalCrossbow)PlayerManager.I.RepPlayer!;

    /// <summary>Shoots with the left button in place of Space.</summary>
    public bool UsesButton { get; set; }

    private static TheCreature Opponent => PlayerManager.I.AnyEnemy!.Creature!;

    /// <summary>The collider that the middle of the picture shows.</summary>
    public static Collider? Covered()
    {
        var eyes = MainCamera.I.camera;
        return Physics.Ray(eyes.RayAt(eyes.PixelSize / 2), out var hit, mask: 1u << Layers.Enemy) ? hit.Collider : null;
    }

    public static HitPoint ZoneOf(Collider? collider) => collider ? Opponent.ContainCollider(collider)!.partType : HitPoint.None;

    /// <summary>Pixels that the mouse should move now.</summary>
    public static Vec2 MoveTowards(HitPoint goal)
    {
        var zone = Opponent.FindColliderByHitpoint(goal == HitPoint.None ? HitPoint.Head : goal)
            .Find(zone => zone.IsOn && zone.Owner.InScene);
        if (!zone) return Vec2.Zero;
        var eyes = MainCamera.I.camera;
        var seen = eyes.ToScreen(zone.Bounds.Centre + (goal == HitPoint.None ? Vec3.Up * 2 : Vec3.Zero));
        return (new Vec2(seen.X, seen.Y) - eyes.PixelSize / 2) * Haste;
    }

    /// <summary>What it does before the next frame.</summary>
    public void Move()
    {
        if (!ClientBattleController.CheckIsBattleState())
        {
            Rest();
            return;
        }
        host.Steer(MoveTowards(Goal));
        var isThrownOff = (CrosshairsPosition.I.ViewportPosition - new Vec2(0.5f, 0.5f)).Length > 0.002f;
        steadyFrames = ZoneOf(Covered()) == Goal && !isThrownOff ? steadyFrames + 1 : 0;
        var isSure = steadyFrames > FramesToBeSure;
        if (PlayerManager.I.RepPlayer is TheLocalCrossbow crossbow)
        {
            Hold(crossbow.CanFire && isSure);
            return;
        }
        var state = Bow.GetCurState();
        if (state == TheLocalBow.SkillState.IDLE) Hold(true);
        else if (state != TheLocalBow.SkillState.PULLING && (state != TheLocalBow.SkillState.MAX_ZOOM || isSure)) Hold(false);
    }

    public void Rest()
    {
        steadyFrames = 0;
        Hold(false);
        host.EndSteering();
    }

    private void Hold(bool isHeld)
    {
        if (isHeld == isHolding) return;
        isHolding = isHeld;
        if (UsesButton) host.HoldButton(isHeld);
        else host.Hold(Key.Space, isHeld);
    }
}
